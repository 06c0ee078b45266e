import { dayText, localDate, addDays, twoDigits } from '@/rules/days'
import type { Course } from './courses'
import { roomRates, type Hotel } from './hotels'
import type { Place } from './places'
import { seeded, turn } from './seed'
import { personPrice } from './trips'

/** 1 a coupon package that is used any time, 2 a guided trip, 3 an itinerary with dated days. */
export type PackageKind = 1 | 2 | 3

export interface Package extends Place {
  id: number
  type: PackageKind
  name: string
  /** "3球2晚" */
  label: string
  rounds: number
  nights: number
  /** The clubs, one entry a round; the same club may stand there twice. */
  courseIds: number[]
  /** The hotels, in the order of the stay. */
  hotelIds: number[]
  /** Yuan for one person; 0: on request. */
  price: number
  marketPrice: number
  /** The price while a flash sale runs, else 0. */
  flashPrice: number
  /** When the flash sale ends, in ms. */
  flashEnd: number
  /** People who have to join for the group price; 0: no group. */
  groupSize: number
  /** The first order is returned whole as cash coupons. */
  refund: boolean
  /** When set, the price in place of the others. */
  promoPrice: number
  /** Fewest shares in one order. */
  minCount: number
  /** Shares in all; 0: no limit. */
  stock: number
  /** All of them are gone, before a flash sale ends. */
  soldOut: boolean
  /** Has to be shared before it is ordered. */
  shareFirst: boolean
  /** Days with a coach and a round at their end: the golf college offers them. */
  isCamp: boolean
  /** Days from today until it is taken off sale. */
  saleDays: number
  /** What the cost contains, by heading. */
  includes: string[]
  excludes: string[]
  pictures: string[]
  /** One sentence. */
  summary: string
  wanted: number
  sold: number
}

// id | type | clubs, one a round | nights | name | price for one, empty: reckoned | marks
const rows = `
1|1|1 1|1|云栖湖 2球1晚湖景房|1280|refund flash
2|1|3 3 20|2|椰风湾度假 3球2晚|2680|refund
3|1|2|0|碧岭山 平日单球场|680|refund stock
4|1|4 4|1|听潮屿 悬崖沙丘两场畅打||refund stock flash
5|3|5 6 5|2|海口椰湾 3天2晚||refund
6|1|7 8|2|昆明双湖 2球2晚||refund flash
7|2|7 8 9 10|4|云南四城 昆明丽江大理慢打||refund
8|1|11 11|2|腾冲火山温泉 2球2晚||refund
9|1|12|0|广州枕溪 周末单球场|980|
10|1|12 13|1|广州江海湖畔 2球1晚||refund group pair
11|1|15 16|1|东莞双场 2球1晚||refund pair
12|1|17 17|1|棠梨湾海边 2球1晚||refund hours
13|1|18 18|1|清远泉畔 打球泡汤||refund flash
14|1|14 19|1|珠海中山 环湾两场||flash pair
15|3|26 27|2|厦门福州 闽海两城||refund
16|1|28|1|桂林峰林里的一场球||minutes
17|3|29 30|2|北海南宁 银沙绿城||
18|1|31|0|上海燕回湖 平日单球场|1180|flash
19|1|31 35|1|上海苏州 湖岸双场||refund share
20|1|33|1|杭州茶山 1球1晚||refund promo
21|3|34 33|2|宁波杭州 湖山两场||
22|3|36 37|2|南京黄山 梧桐与云海||share
23|2|38 39 40|3|胶东海岸 青岛烟台威海||refund
24|1|45 45|2|大连樱湾 开春早鸟||closed
25|1|47|1|成都竹影溪 1球1晚||refund ended
26|1|49 47|2|重庆成都 双城打球吃火锅||
27|3|50 51|2|武汉长沙 江湖两场||
28|2|65 65 66|4|吉隆坡亚庇 雨树与夕照||
29|2|67 67|3|济州火山 2球3晚||ask
30|2|63 63|3|札幌白桦 夏日预售||ask
31|2|64 64|3|静冈茶麓 看富士山打球||
32|2|62 62|3|冲绳琉璃海 2球3晚||refund
33|2|68 68 68|4|巴厘岛稻浪崖 3球4晚||refund
34|2|60 60 61|4|岘港芽庄 3球4晚||refund group
637|1|3 20|2|三亚海湾日落 2球2晚|2180|refund
39|2|56 55 56|3|芭提雅暖冬 3球3晚||refund
35|1|7|1|昆明松林 1球1晚||refund
799|1|3 3|2|椰风湾避寒 2球2晚||refund
801|1|20 21|2|三亚陵水 海崖珊瑚||refund
805|1|4 21|2|万宁陵水 冲浪海岸||refund flash
36|1|8 8|2|澄月湖花开 2球2晚||refund
37|1|9|2|丽江看雪山打球||refund
831|1|24|1|西双版纳雨林 1球1晚||flash gone
38|1|10 10|2|大理风起湖 2球2晚||refund
41|2|57 57|3|普吉蓝岬 2球3晚||refund
880|2|54 55 56|4|曼谷芭提雅 过年打球||refund
44|2|58 58|3|清迈稻香谷 2球3晚||refund
45|2|60 60|3|岘港长滩 2球3晚||refund
955|1|13|0|白鹭洲 新人单球场|630|refund
958|1|1|0|云栖湖 新人单球场|630|refund
962|1|5|0|鹿回溪 新人单球场|730|refund
963|1|6|0|椰湾 新人单球场|570|refund
978|1|16|0|半山晴 新人单球场|510|refund
979|1|18|0|清远泉畔 新人单球场|430|refund
980|1|19|0|中山青禾 新人单球场|470|refund
981|1|23|0|椰语林 新人单球场|510|refund
40|2|55 55 56|3|金凤花与暹湾 3球3晚||refund
984|1|29|0|银沙 新人单球场|410|refund
985|1|50|0|荷风湖 新人单球场|570|refund
986|1|51|0|橘洲湾 新人单球场|510|refund
43|2|61 61|3|芽庄椰岛 2球3晚||refund
42|2|65 65|3|吉隆坡雨树 2球3晚||refund
682|2|4 4 21|3|万宁陵水 逐浪三场||refund
796|1|6|1|海口椰湾 1球1晚||refund
809|1|5 5|2|鹿回溪温泉 2球2晚||refund
829|1|5|1|鹿回溪火山岩 1球1晚||refund
834|1|6 5|2|海口老街 两场灯光球||refund
878|2|22 22|3|万泉里河畔 2球3晚||refund
903|2|21 3|3|陵水三亚 雨林与海||refund
934|2|5 6|3|海口西线 自驾两场||refund
982|2|22 22 4|3|琼海万宁 沿海三场||refund
1014|2|3 21|3|三亚陵水 泡汤打球||refund
1023|2|20 3|3|落日崖与椰风湾 2球3晚||refund
1104|2|3 20 21|3|海南团圆 三场看海||refund
1184|1|5 6|1|海口贺岁 2球1晚||refund
1185|1|3 20|1|三亚贺岁 2球1晚||refund
1186|1|7 8|1|昆明贺岁 2球1晚||refund
1187|1|1 2|1|深圳贺岁 2球1晚||refund
1188|1|5 6 5|2|海口贺岁 3球2晚||refund
1189|1|3 20 3|2|三亚贺岁 3球2晚||refund
1190|1|7 8 7|2|昆明贺岁 3球2晚||refund
1191|1|1 2 1|2|深圳贺岁 3球2晚||refund
1192|1|5 6 5 6|3|海口贺岁 4球3晚||refund
1193|1|3 20 3 20|3|三亚贺岁 4球3晚||refund
1194|1|7 8 7 8|3|昆明贺岁 4球3晚||refund
1195|1|1 2 1 2|3|深圳贺岁 4球3晚||refund
1196|1|4 22|2|琼东海岸 开年第一杆||refund
1197|2|9 10|3|丽江大理 初一看雪山||refund
1198|2|5 4 3|4|海南环岛 年夜饭在球会||refund
1262|2|5 22 4 3|4|百佳海南站 定制路线一||refund
1263|2|6 23 21 20|4|百佳海南站 定制路线二||refund
1408|1|1|0|新人专享 580元现金券礼包|99|coupons
1409|1|3|0|海南现金券礼包 900元|199|coupons
1410|1|7|0|云南现金券礼包 900元|199|coupons
1411|1|12|0|大湾区夜场券包 600元|149|coupons
1501|1|2|0|碧岭山 青少年冬令营|1680|camp
1502|1|13|0|白鹭洲 成人入门训练营|1280|camp
1503|1|20|1|三亚海湾 短杆特训营|2380|camp
`

export function aPackage(given: Partial<Package> & { id: number }, clubs: Course[], stays: Hotel[]): Package {
  const any = seeded(`package ${given.id}`)
  const rounds = given.rounds ?? clubs.length
  const nights = given.nights ?? 0
  const stay = stays.reduce((sum, hotel) => sum + hotel.price, 0) / Math.max(1, stays.length)
  const marketPrice =
    given.marketPrice ?? ten(clubs.reduce((sum, club) => sum + club.weekdayPrice, 0) + (nights * stay) / 2)
  const price = given.price ?? ten(marketPrice * 0.78)
  const { country, province, city, latitude, longitude } = clubs[0]
  const names = [...new Set(clubs.map(club => club.name))]
  return {
    type: 1,
    name: names[0],
    label: nights ? `${rounds}球${nights}晚` : `${rounds}球`,
    rounds,
    nights,
    courseIds: clubs.map(({ id }) => id),
    hotelIds: nights ? stays.map(({ id }) => id) : [],
    country,
    province,
    city,
    latitude,
    longitude,
    price,
    marketPrice: Math.max(marketPrice, price),
    flashPrice: 0,
    flashEnd: 0,
    groupSize: 0,
    refund: false,
    promoPrice: 0,
    minCount: 1,
    stock: 0,
    soldOut: false,
    shareFirst: false,
    isCamp: false,
    saleDays: 120,
    includes: [
      `${rounds}场18洞果岭费、球车、球童费`,
      ...(nights
        ? [`${stays.map(({ name }) => name).join('、')}共${nights}晚（两人一间）`, `每日双人早餐`]
        : ['会所更衣柜、练习球一筐']),
      ...(nights > 2 ? ['球场与酒店之间的接送'] : []),
    ],
    excludes: ['球童小费', '往返大交通', '个人消费'],
    pictures: [
      ...clubs.slice(0, 3).map((club, index) => turn(club.pictures, index + given.id)),
      ...(nights ? stays.slice(0, 2).map(hotel => hotel.pictures[0]) : []),
    ],
    summary: nights
      ? `${names.join('、')}，住${stays[0].name}，早餐后慢慢去打球。`
      : `${names[0]}一场18洞，含球车球童，工作日周末都能用。`,
    wanted: any.number(36, 980),
    sold: any.number(12, 460),
    ...given,
  }
}

/** It sells at its flash price. */
export const isOnSale = ({ flashPrice, flashEnd, groupSize }: Package, now: Date) =>
  flashPrice > 0 && flashEnd > now.getTime() && !groupSize

/** 2 a flash sale runs, 1 it is over, 0 there is none. */
export const saleStage = ({ flashPrice, flashEnd }: Package, now: Date) =>
  flashPrice > 0 ? (flashEnd > now.getTime() ? 2 : 1) : 0

/** "yyyy-MM-dd HH:mm:ss" */
export function flashEndText({ flashEnd }: Package) {
  const end = new Date(flashEnd)
  return `${dayText(end)} ${[end.getHours(), end.getMinutes(), end.getSeconds()].map(twoDigits).join(':')}`
}

/** The flash price is for a whole group. */
export const isSoldToGroups = ({ flashPrice, groupSize }: Package) => flashPrice > 0 && groupSize > 0

/** The numbers that advertisements know some lengths by. */
const labelIds: Record<string, number> = { '3球2晚': 21, '4球3晚': 27, '2球1晚': 14 }

/** "3球2晚" and the like, with a number each. */
export const packageLabels = (deals: Package[]) =>
  [...new Set(deals.filter(({ rounds }) => rounds > 0).map(({ label }) => label))]
    .sort()
    .map((label, index) => ({ id: labelIds[label] ?? 101 + index, label }))

/** The same place at several prices, cheapest first. */
const grades: [name: string, id: number][][] = [
  [
    ['轻松', 637],
    ['经典', 2],
    ['畅打', 1193],
  ],
  [
    ['轻松', 1184],
    ['经典', 1188],
    ['畅打', 1192],
  ],
  [
    ['轻松', 1186],
    ['经典', 1190],
    ['畅打', 1194],
  ],
  [
    ['轻松', 1187],
    ['经典', 1191],
    ['畅打', 1195],
  ],
  [
    ['舒适', 40],
    ['豪华', 39],
    ['奢享', 880],
  ],
]
export const gradesOf = (deal: Package, deals: Package[]) =>
  (grades.find(family => family.some(([, id]) => id === deal.id)) ?? [['标准', deal.id] as const]).map(
    ([name, id]) => ({
      name,
      deal: deals.find(deal => deal.id === id)!,
    }),
  )

/** What the package is like, as HTML. */
export const explanation = ({ summary, pictures, includes, nights, type }: Package) =>
  [
    `<p>${summary}</p>`,
    `<p><img src="${pictures[0]}"></p>`,
    `<p><strong>怎么用</strong></p>`,
    type === 1
      ? '<p>付款后票券立即到账。提前三天告诉客服日期和同行球友，我们来订球位和房间，节假日请提前七天。</p>'
      : '<p>出发前一周收到行程单和领队电话。航班有变动请马上联系领队，接机时间会跟着改。</p>',
    `<p>${includes.join('；')}。</p>`,
    ...pictures.slice(1, 3).map(picture => `<p><img src="${picture}"></p>`),
    nights
      ? '<p>酒店15:00后入住，12:00前退房。球包可以先寄存在礼宾部。</p>'
      : '<p>请提前四十分钟到会所出发台签到。</p>',
  ].join('')

/** A trip with dated days costs what its rounds and nights cost; this is a start on a Sunday or Monday. */
const usualPrice = (clubs: Course[], stays: Hotel[], nights: number) =>
  personPrice(
    clubs.map(club => club.weekdayPrice),
    Array.from({ length: nights }, (_, night) => roomRates(stays[Math.min(night, stays.length - 1)].rooms[1], [])[0]),
  )

const ten = (yuan: number) => Math.round(yuan / 10) * 10

const minute = 60_000

/** By the word in the row: minutes, hours or days away, or over since yesterday. */
const flashEnds: Record<string, (today: string, now: Date, index: number) => number> = {
  minutes: (_, now) => now.getTime() + 15 * minute,
  hours: (_, now) => now.getTime() + 342 * minute,
  flash: (today, _, index) => localDate(`${addDays(today, 2 + (index % 4))} 23:59:59`).getTime(),
  ended: today => localDate(`${addDays(today, -1)} 23:59:59`).getTime(),
}

export const packages = (courses: Course[], hotels: Hotel[], today: string, now: Date): Package[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      const [id, type, clubIds, nights, name, price, marks] = row.split('|')
      const has = (mark: string) => marks.split(' ').includes(mark)
      const clubs = clubIds.split(' ').map(club => courses.find(course => course.id === Number(club))!)
      const stays = clubs
        .map(club => hotels.find(hotel => hotel.courseId === club.id) ?? hotels.find(hotel => hotel.city === club.city))
        .filter((hotel, position, all): hotel is Hotel => !!hotel && all.indexOf(hotel) === position)
        .slice(0, Math.max(1, Number(nights)))
      const given: Partial<Package> & { id: number } = {
        id: Number(id),
        type: Number(type) as PackageKind,
        name,
        nights: Number(nights),
        refund: has('refund'),
        minCount: has('pair') ? 2 : 1,
        stock: has('stock') ? 6 : 0,
        soldOut: has('gone'),
        shareFirst: has('share'),
        saleDays: has('closed') ? -1 : 120,
      }
      if (has('ask')) given.price = 0
      else if (given.type === 3) given.price = usualPrice(clubs, stays, Number(nights))
      else if (price) given.price = Number(price)
      if (has('camp')) Object.assign(given, camp)
      if (has('coupons')) Object.assign(given, couponPackage(Number(price)))
      const deal = aPackage(given, clubs, stays)
      const endOf = Object.entries(flashEnds).find(([mark]) => has(mark))?.[1]
      if (endOf) {
        const stock = deal.stock || seeded(`stock ${id}`).number(14, 120)
        Object.assign(deal, { flashPrice: ten(deal.price * 0.88), flashEnd: endOf(today, now, index), stock })
      }
      if (has('promo')) deal.promoPrice = ten(deal.price * 0.9)
      if (has('group')) {
        const flashEnd = localDate(`${addDays(today, 5)} 23:59:59`).getTime()
        Object.assign(deal, { flashPrice: ten(deal.price * 0.82), flashEnd, groupSize: 4 })
      }
      return deal
    })

/** No longer sold: only their orders know them. */
export const pastPackages = (courses: Course[], hotels: Hotel[]): Package[] => [
  aPackage({ id: 1601, name: '椰湾 秋日单球场', price: 560, minCount: 1 }, courses.slice(5, 6), hotels.slice(0, 1)),
]

const camp: Partial<Package> = {
  isCamp: true,
  wanted: 12,
  sold: 9,
  includes: ['六次课，每次90分钟，六人一组', '练习球和球杆', '结营日一场18洞，教练同组'],
  summary: '前五次课练挥杆、短杆和推杆，最后一天和教练一起下场。',
}

const couponPackage = (price: number) => ({
  label: '现金券',
  rounds: 0,
  marketPrice: price * 5,
  includes: ['现金券立即到账', '订场、酒店、套餐通用', '有效期一年'],
  excludes: ['不可提现', '不与其他礼包叠加'],
  summary: '付一次，一年里每次订场都能用。',
})
