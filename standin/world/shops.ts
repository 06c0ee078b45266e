/*
 * Builds the sample golf shops from a small text table, together with the news that their owners
 * post and fresh empty lists for visits, settlements and claims. A row's position matters as much
 * as its text: it decides whether a shop is claimed, which hours it keeps and who owns it, so
 * moving a row changes several shops. The claim in turn decides whether a shop has a phone,
 * pictures, a merchant and goods. shopNews takes the finished list and goes by merchantId to leave
 * out the unclaimed ones.
 */
import type { BusinessContact } from '@/backend/college'
import type { ShopVisit, VenueClaim } from '@/backend/shops'
import { addDays } from '@/rules/days'
import { photo, type Evaluation } from './evaluations'
import { addressOf, cityOf, type Place } from './places'
import { seeded, turn } from './seed'

/** A shop that sells and mends clubs. */
export interface Shop extends Place {
  id: number
  name: string
  address: string
  /**
   * Empty while nobody has claimed the shop, as are pictures, mpId and goods.
   */
  phone: string
  openFrom: string
  openUntil: string
  /** Day of the week on which it stays closed, from Sunday; -1: never. */
  closedOn: number
  pictures: string[]
  /** Its merchant on the platform; 0: nobody has claimed it. */
  merchantId: number
  mpId: string
  /** The user who writes for it. */
  ownerId: number
  /** What is made to measure has no price. */
  goods: { id: number; title: string; pictures: string[]; price: number | null }[]
}

/**
 * id | city | name | district | road | day closed. The city stands before the name here, unlike in
 * the records.
 */
const rows = `
1086|深圳|远山球杆工坊 深圳湾店|南山区|海滨路18号球具中心|1
1087|深圳|青杉推杆定制|福田区|景田路66号|-1
1088|深圳|老陈修杆铺|罗湖区|翠竹路20号|0
1089|深圳|果岭边球具店|龙岗区|云栖湖路92号|1
1090|深圳|握把先生|宝安区|海秀路8号|2
1091|广州|珠江球杆实验室|天河区|体育东路150号|1
1092|广州|白云球具|白云区|云麓路30号|-1
1093|东莞|松湖球杆工坊|松山湖|松湖路5号|3
1094|珠海|海风球具|香洲区|情侣中路70号|1
1095|海口|椰城球具中心|龙华区|国贸路50号|-1
1096|三亚|海棠湾球具|海棠区|椰风湾大道9号|2
1097|上海|静安球杆定制|静安区|南京西路1620号|1
1098|北京|朝阳球具工坊|朝阳区|林萃东路16号|1
1099|杭州|西溪推杆工作室|西湖区|茶云坞12号|-1
1100|昆明|滇池球具|西山区|滇池路400号|1
`

/**
 * The position in this list becomes the last digit of a goods id: shop 1086 gets 10860 to 10866.
 * An eleventh entry would get 10870, which is the first id of shop 1087.
 */
const sold: [title: string, picture: string, price: number | null][] = [
  ['远山 D-1 一号木', 'gear-driver-101', 2680],
  ['远山 F-2 锻造铁杆组 5号至P杆', 'gear-iron-102', 5980],
  ['青杉 M 半圆推杆', 'gear-putter-103', 1680],
  ['按身高臂长定制一号木', 'gear-driver-107', null],
  ['远山 铜面挖起杆 56°', 'gear-iron-104', 980],
  ['云杉 碳纤维杆身 R 硬度', 'gear-driver-105', 1280],
  ['平湖 直背推杆', 'gear-putter-106', 1380],
]

export const shops = () =>
  rows
    .trim()
    .split('\n')
    .map((row, index): Shop => {
      const [id, city, name, district, road, closedOn] = row.split('|')
      // Seeding with the shop's id ties its offset from the city centre to the shop and not to its
      // row.
      const any = seeded(`shop ${id}`)
      const place = cityOf(city)
      // Two of three shops are claimed: rows 0 and 1 are, row 2 is not, row 3 is again.
      const claimed = index % 3 !== 2
      // The offsets are thousandths of a degree, so a shop lies at most 0.05 degrees from its
      // city's coordinates. Inside goods, place is the position in sold and hides the city's
      // place.
      return {
        id: Number(id),
        name,
        country: place.country,
        province: place.province,
        city: place.name,
        latitude: Math.round((place.latitude + any.number(-50, 50) / 1000) * 10000) / 10000,
        longitude: Math.round((place.longitude + any.number(-50, 50) / 1000) * 10000) / 10000,
        address: addressOf(city, district, road),
        phone: claimed ? `0755-8620${id}` : '',
        openFrom: turn(['09:00', '10:00'], index),
        openUntil: turn(['18:00', '21:00'], index),
        closedOn: Number(closedOn),
        pictures: claimed ? [0, 1, 2].map(picture => `/files/photos/gear-shop-${id}-${picture}.png`) : [],
        merchantId: claimed ? 700 + index : 0,
        mpId: claimed ? `gh_shop${id}` : '',
        ownerId: 1006 + (index % 8),
        goods: claimed
          ? sold.map(([title, picture, price], place) => ({
              id: Number(id) * 10 + place,
              title,
              pictures: [picture, `gear-${id}-${place}`].map(photo => `/files/photos/${photo}.png`),
              price,
            }))
          : [],
      }
    })

const told: (Pick<Evaluation, 'title' | 'content' | 'pictures'> & { topics: string[] })[] = [
  {
    title: '冬天铁杆变“硬”？先看看握把',
    content: '<p>气温低，橡胶握把发硬打滑。换一套新握把只要四十分钟，到店可以先试三种手感。</p>',
    topics: ['#冬季保养#', '#换握把#'],
    pictures: ['gear-iron-111', 'gear-iron-112', 'gear-driver-113'],
  },
  {
    title: '推杆长度怎么选',
    content: '<p>站好姿势，眼睛在球正上方，量手腕到地面的距离。</p>',
    topics: [],
    pictures: ['gear-putter-114'],
  },
]

/** What claimed shops tell their customers, the newest first. */
export const shopNews = (today: string, list: Shop[]) =>
  list
    .filter(({ merchantId }) => merchantId)
    .flatMap(({ id, ownerId }, shop) =>
      told.map(({ topics, pictures, ...news }, index): Evaluation => {
        // The seed names both shop and piece, so two pieces of one shop differ in readers and
        // likes. The ids below count claimed shops in tens: the first has 8501 and 8502, the
        // second 8511 and 8512.
        const any = seeded(`news ${id} ${index}`)
        return {
          ...news,
          topics: topics.map(gambit => ({ gambit })),
          pictures: pictures.map(photo),
          rating: 5,
          id: 8501 + shop * 10 + index,
          userId: ownerId,
          shopId: id,
          time: `${addDays(today, -2 - 3 * index)} 10:${any.number(10, 50)}:00`,
          readers: any.number(40, 400),
          likes: [1002, 1003, 1004].slice(0, any.number(0, 3)),
        }
      }),
    )

/** What people have asked of shops, and of the platform about theirs. */
export const shopRequests = () => ({
  visits: [] as (ShopVisit & { userId: number })[],
  settlements: [] as BusinessContact[],
  claims: [] as VenueClaim[],
})
