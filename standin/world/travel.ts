/*
 * Makes the travel notes that golfers wrote and the ready-made trips, each from its own text
 * table, and holds the themes that notes are listed under. The notes are dated back from the day
 * passed in and handed out to the given people in turn, while the trips depend on nothing but
 * their rows. Numbers of interested people are seeded by id. Themes don't store their notes: each
 * has a test that is applied to a finished note, on the province, the country or the length of the
 * trip.
 */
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

/**
 * title | city | days | scenery | paragraphs. Each further bar starts another paragraph.
 */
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
万宁：上午打球，下午看人冲浪|万宁|3|sea|神州的海风准时在十点起来，前九洞要抢着打。|日月湾的教练说推杆和冲浪一样，腿先稳住。
陵水的早晨，果岭边全是鹭|陵水|2|palms|六点半的第一组，草上还有露水，球滚得慢半拍。|疍家鱼排上吃午饭，自己挑，按斤称。
琼海住三天，把万泉河走成熟路|琼海|3|lake|球道贴着河，右手曲球的人要多带几颗球。|晚上在河边吃嘉积鸭，隔壁桌也是打球的。
`

/**
 * Needs at least one person, since every note takes its userId from the list. The dates go back
 * nine days a row: 3 days before today, then 12, then 21, so the newest note comes first.
 */
export const travelNotes = (today: string, people: { id: number }[]): TravelNote[] =>
  noteRows
    .trim()
    .split('\n')
    .map((row, index) => {
      const [title, city, days, scenery, ...paragraphs] = row.split('|')
      const { country, province, latitude, longitude } = cityOf(city)
      // Three picture numbers belong to each id: note 601 has 1803 to 1805 and note 602 goes on
      // with 1806, so no two notes share a number.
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

/**
 * The tests are independent of each other. A note may pass several, as a two-day trip abroad
 * passes 16 and 17, or none at all.
 */
interface Theme {
  id: number
  name: string
  desc: string
  holds: (note: TravelNote) => boolean
}

/** What notes are listed under. */
export const travelThemes: Theme[] = [
  {
    id: 14,
    name: '海南 四季都能开球',
    desc: '火山岩、椰林和海风，一座岛打不完',
    // Compares with the province that cityOf gave the note, so both have to be spelt alike.
    holds: ({ province }) => province === '海南',
  },
  {
    id: 15,
    name: '云南 打得远也走得慢',
    desc: '雪山脚下和洱海边上的十八洞',
    holds: ({ province }) => province === '云南',
  },
  { id: 16, name: '出国打球', desc: '一人一球童，住到海边去', holds: ({ country }) => country !== '中国' },
  { id: 17, name: '周末两天就够', desc: '周五出发，周日晚上到家', holds: ({ days }) => days <= 2 },
]

/** A ready-made trip. */
export interface TravelRoute {
  id: number
  title: string
  subhead: string
  price: number
  courseIds: number[]
  /** The city that it starts from. */
  startPlace: string
  picture: string
  video: string
  wanted: number
}

/**
 * title | line below | yuan | course ids | scenery | city of departure. The ids are parted by
 * plain commas.
 */
const routeRows = `
海南东线四天三场：从海崖打到椰林|含接送与三晚海景房|4280|3,4,20|palms-golden|北京
云南双城五天：昆明的松林，丽江的雪山|高铁往返，行李先到|5680|7,8,9|hills-morning|上海
大湾区周末两天两场|灯光夜场加早场|1980|1,12|lake-noon|深圳
海口三天两场：落地就开球|机场到球场二十分钟|2980|5,6|palms-morning|广州
芭提雅五天三场：一人一球童|免签直飞，含中文领队|5280|55,56,57|sea-golden|上海
腾冲四天两场：打球，泡汤，看火山|每晚温泉酒店|4680|11|hills-golden|北京
岘港长滩五天：海边的沙丘球道|会安古镇留一个整晚|4980|60,61|sea-noon|广州
三亚带娃四天：一人打球，全家看海|亲子房，球场有托管|5980|3,20|sea-morning|北京
大理丽江六天：苍山洱海慢慢打|含古城客栈一晚|6280|10,9|lake-golden|深圳
胶东海岸自驾五天三场|一路右手边是海|3680|38,39,40|sea-dusk|北京
杭州茶山两天一场|高铁一小时，收杆喝茶|1680|33|hills-noon|上海
清远泡汤两天两场|周五晚上出发|1480|18|lake-dusk|广州
厦门福州四天：闽海两城|沙茶面与鱼丸都算行程|3280|26,27|sea-noon|深圳
成都重庆五天：打球吃火锅|晚上不安排，因为会吃撑|3880|47,49|lake-morning|北京
`

export const travelRoutes = (): TravelRoute[] =>
  routeRows
    .trim()
    .split('\n')
    .map((row, index) => {
      const [title, subhead, price, courses, scene, startPlace] = row.split('|')
      // Ids follow the order of the rows and are part of the picture, the film and the seed. Films
      // go by the row as well: rows 2, 7 and 12 have one, which are trips 3, 8 and 13, and the
      // others get an empty string.
      const id = index + 1
      return {
        id,
        title,
        subhead,
        price: Number(price),
        courseIds: courses.split(',').map(Number),
        startPlace,
        picture: `/files/photos/${scene}-route-${id}.png`,
        video: index % 5 === 2 ? `/files/travel/route-${id}.mp4` : '',
        wanted: seeded(`route ${id}`).number(3, 380),
      }
    })
