import { addDays } from '@/rules/days'
import { cityOf, type Place } from './places'
import { seeded, turn } from './seed'

/** What a golfer wrote about a trip. */
export interface TravelNote extends Place {
  id: number
  title: string
  userId: number
  days: number
  date: string
  paragraphs: string[]
  pictures: string[]
  wanted: number
}

const noteRows = `
海口两天一晚，打完球喝老爸茶|海口|2|palms|周五晚上落地，周六七点开球。火山岩之间的球道不宽，一号木留在包里反而打得好。|下午去骑楼老街坐着，老板娘问要不要加个菠萝包，我们加了三个。
带爸妈去三亚，我打球他们看海|三亚|3|sea|酒店到球会走路八分钟，爸妈送我到出发台，转身去沙滩。|第三天他们也拿起推杆，爸爸一推进洞，说这个运动不难。
昆明的球飞得远，腿也喘得快|昆明|3|hills|海拔一千九，七号铁多出十码，果岭也更快。|球童说别急，云南的事情都慢慢来。
第一次出国打球：芭提雅四天流水账|芭提雅|4|palms|一人一球童一把伞，球车可以开上球道。|小费每场给三百泰铢，别忘了带现金。
腾冲：十八洞之后一池热水|腾冲|2|hills|上午山里还有雾，第五洞能看见火山口。|泡完汤去吃大救驾，回来倒头就睡。
上海周末怎么打：湖岸早场加本帮菜|上海|1|lake|六点半出门，一路没有车。|收杆一点整，红烧肉刚好上桌。
大理风大，但值得|大理|3|lake|风从洱海来，顶风洞多带两号杆就对了。|骑车环湖的下午，比成绩更值得记。
岘港长滩的沙丘球道|岘港|4|sea|像在海边打林克斯，地面硬，球会滚。|会安晚上的灯笼，要留一个整晚。
东莞松隐湖夜场初体验|东莞|1|lake|七点开球，十一点收杆，灯光比想象的亮。|夜里的水障碍会骗人，宁可打长。
胶东海岸自驾，三个城市三场球|青岛|5|sea|从青岛开到威海，一路右手边是海。|烟台那场打完在酒庄吃饭，司机轮流当。
丽江的果岭和雪山都看不准|丽江|3|hills|所有推杆都往远离雪山的方向跑，球童说了三遍我才信。|十八洞抬头四十次，成绩自然不好。
五个新手的深圳下场日|深圳|1|lake|教练带着我们从女士梯开球，每洞最多打八杆。|最后一洞有人抓了个帕，全组比他还高兴。
`

export const travelNotes = (today: string, people: { id: number }[]): TravelNote[] =>
  noteRows
    .trim()
    .split('\n')
    .map((row, index) => {
      const [title, city, days, scenery, ...paragraphs] = row.split('|')
      const { country, province, latitude, longitude } = cityOf(city)
      const id = 601 + index
      return {
        id,
        title,
        userId: turn(people, index).id,
        ...{ country, province, city, latitude, longitude },
        days: Number(days),
        date: addDays(today, -index * 9 - 3),
        paragraphs,
        pictures: [0, 1, 2].map(
          picture =>
            `/files/photos/${scenery}-${turn(['morning', 'golden', 'noon'], index + picture)}-${id * 3 + picture}.png`,
        ),
        wanted: seeded(`note ${id}`).number(40, 900),
      }
    })

/** A ready-made trip. */
export interface TravelRoute {
  id: number
  title: string
  subhead: string
  price: number
  courseIds: number[]
  picture: string
}

const routeRows = `
海南东线四天三场：从海崖打到椰林|含接送与三晚海景房|4280|3,4,20|palms-golden
云南双城五天：昆明的松林，丽江的雪山|高铁往返，行李先到|5680|7,8,9|hills-morning
大湾区周末两天两场|灯光夜场加早场|1980|1,12|lake-noon
`

export const travelRoutes = (): TravelRoute[] =>
  routeRows
    .trim()
    .split('\n')
    .map((row, index) => {
      const [title, subhead, price, courses, scene] = row.split('|')
      const picture = `/files/photos/${scene}-route-${index + 1}.png`
      return { id: index + 1, title, subhead, price: Number(price), courseIds: courses.split(',').map(Number), picture }
    })
