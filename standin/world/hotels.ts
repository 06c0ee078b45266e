/*
 * Turns a table of text rows into hotels with rooms, and prices those rooms for given nights.
 * hotels parses each row and passes it to aHotel, which fills in whatever the row doesn't say from
 * chances seeded by the hotel's id, so a hotel looks the same at every start. A hotel linked to a
 * course is placed beside that course. roomRates later works from the weekday and weekend prices
 * stored in a room and keeps no state; booking code compares its results with the price a customer
 * sends.
 */
import type { HotelStockOption } from '@/backend/hotel'
import { addDays, localDate } from '@/rules/days'
import { addressOf, cityOf, type Place } from './places'
import { seeded, turn } from './seed'

export interface Room {
  /**
   * Hotel id times ten plus the position from 1, so hotel 4 has rooms 41 to 44. The last digit
   * tells the kind of room, and isTaken in hotelStays.ts relies on it; more than nine kinds would
   * make ids collide.
   */
  id: number
  hotelId: number
  name: string
  bed: '大床' | '双床' | '大床/双床'
  square: number
  floors: string
  guests: number
  breakfasts: number
  window: boolean
  pictures: string[]
  /** Yuan a night. */
  weekdayPrice: number
  /**
   * Charged for the nights of Friday and Saturday; see isBusy.
   */
  weekendPrice: number
  /** Rooms of this kind that can be sold for one night. */
  stock: number
}

export interface Hotel extends Place {
  id: number
  name: string
  englishName: string
  address: string
  district: string
  phone: string
  /** 3 to 5 stars */
  level: number
  /** "豪华型" */
  kind: string
  labels: string[]
  facilities: string[]
  pictures: string[]
  rooms: Room[]
  /** The cheapest room on a weekday; 0: it sells none here. */
  price: number
  score: number
  opened: number
  roomCount: number
  /** One sentence. */
  summary: string
  /** HTML */
  introduction: string
  /** The course that the hotel stands at; 0 for a hotel in town. */
  courseId: number
}

// name | english | city | district | road | stars | price | kind of place | course
const rows = `
云栖湖度假酒店|Cloudrest Lake Resort|深圳|龙岗区|云栖湖路86号|5|810|湖景|1
碧岭山居酒店|Jade Ridge Lodge|深圳|坪山区|碧岭东路18号|4|520|山景|2
深圳望海棠酒店|Sea Crabapple Hotel|深圳|南山区|望海路1260号|5|980|城市|
三亚椰风湾度假酒店|Palm Breeze Bay Resort|三亚|海棠区|椰风湾大道2号|5|1180|海景|3
三亚落日崖别墅酒店|Sunset Cliff Villas|三亚|吉阳区|落日崖路7号|5|1680|海景|20
三亚小渔湾酒店|Little Fisher Bay Hotel|三亚|天涯区|渔湾路35号|4|460|海景|
听潮屿海岸酒店|Tidesong Coast Hotel|万宁|礼纪镇|听潮路7号|5|920|海景|4
海口鹿回溪温泉酒店|Deer Creek Spa Hotel|海口|龙华区|火山大道25号|5|760|温泉|5
海口椰湾酒店|Coconut Bay Hotel|海口|美兰区|椰湾路64号|4|480|海景|6
海口骑楼老街酒店|Arcade Street Hotel|海口|龙华区|中山路78号|4|380|城市|
陵水珊瑚海度假酒店|Coral Sea Resort|陵水|英州镇|珊瑚海大道1号|5|1080|海景|21
万泉里滨河酒店|Myriad Springs Riverside|琼海|博鳌镇|万泉里滨河路12号|4|520|河景|22
拾光岭花园酒店|Gleaming Hills Garden Hotel|昆明|安宁市|拾光岭5号|5|720|山景|7
澄月湖度假酒店|Clear Moon Lake Resort|昆明|宜良县|澄月湖环湖路6号|5|980|湖景|8
昆明翠堤酒店|Green Dike Hotel|昆明|五华区|翠堤路12号|4|420|城市|
丽江望雪台酒店|Snowgaze Terrace Hotel|丽江|玉龙县|望雪台路1号|5|880|雪山|9
大理风起湖客栈|Windrise Lake Inn|大理|大理市|风起湖西路20号|4|560|湖景|10
腾冲温汤谷温泉酒店|Hot Spring Vale Onsen Hotel|腾冲|清水乡|温汤谷16号|5|860|温泉|11
广州枕溪山庄|Pillow Brook Manor|广州|增城区|枕溪大道99号|5|680|湖景|12
广州榕树下酒店|Under the Banyan Hotel|广州|天河区|临江大道500号|5|880|城市|
珠海望洋角酒店|Oceanview Cape Hotel|珠海|金湾区|望洋角路3号|4|560|海景|14
东莞松隐湖酒店|Hidden Pine Lake Hotel|东莞|塘厦镇|松隐湖路20号|5|580|湖景|15
惠州棠梨湾酒店|Pear Blossom Bay Hotel|惠州|惠东县|棠梨湾滨海路28号|5|720|海景|17
清远泉畔温泉酒店|Springside Onsen Hotel|清远|清城区|泉畔路68号|4|480|温泉|18
厦门鹭影湾酒店|Egret Shadow Bay Hotel|厦门|翔安区|鹭影湾路23号|5|780|海景|26
桂林叠翠湾酒店|Emerald Peaks Hotel|桂林|阳朔县|叠翠湾路8号|4|520|山景|28
上海燕回湖酒店|Swallow Return Lake Hotel|上海|青浦区|燕回湖路166号|5|1080|湖景|31
上海江岸酒店|Riverbank Hotel|上海|浦东新区|滨江大道1688号|5|1280|城市|
杭州茶云坞山房|Tea Cloud Hollow Lodge|杭州|西湖区|茶云坞2号|5|1180|茶山|33
苏州荻花岛度假酒店|Reed Isle Resort|苏州|吴中区|荻花岛环岛路5号|5|980|湖景|35
南京梧桐坞酒店|Plane Tree Hollow Hotel|南京|江宁区|梧桐坞路79号|4|560|山景|36
黄山徽月谷酒店|Moonlit Vale Hotel|黄山|屯溪区|徽月谷路3号|5|680|山景|37
青岛浪花屿酒店|Surf Isle Hotel|青岛|黄岛区|浪花屿路31号|5|720|海景|38
烟台葡园酒庄酒店|Vineyard Coast Chateau|烟台|蓬莱区|葡园海岸路4号|5|880|酒庄|39
北京榆林庄园酒店|Elm Manor Hotel|北京|昌平区|榆林庄路102号|5|880|山景|41
大连樱湾酒店|Cherry Bay Hotel|大连|金州区|樱湾滨海路3号|5|780|海景|45
成都竹影溪酒店|Bamboo Brook Hotel|成都|都江堰市|竹影溪路38号|5|680|竹林|47
重庆雾岭酒店|Misty Ridge Hotel|重庆|渝北区|雾岭路62号|4|520|山景|49
武汉荷风湖酒店|Lotus Wind Lake Hotel|武汉|江夏区|荷风湖路12号|4|460|湖景|50
曼谷莲影酒店|Lotus Shadow Hotel|曼谷|邦纳|莲影路31号|5|620|城市|54
芭提雅金凤花度假村|Golden Flame Tree Resort|芭提雅|是拉差|金凤花路98号|5|580|花园|55
芭提雅暹湾海滩酒店|Siam Cove Beach Hotel|芭提雅|挽腊茫|暹湾路10号|5|760|海景|56
普吉蓝岬度假村|Blue Cape Resort|普吉|他朗|蓝岬路57号|5|980|海景|57
清迈稻香谷度假村|Rice Valley Resort|清迈|杭东|稻香谷路19号|5|520|稻田|58
岘港长滩酒店|Long Strand Hotel|岘港|五行山郡|长滩路3号|5|780|海景|60
芽庄椰岛度假村|Coconut Isle Resort|芽庄|金兰|椰岛路8号|5|820|海景|61
冲绳琉璃海酒店|Glass Sea Hotel|冲绳|恩纳村|琉璃海路14号|5|1180|海景|62
札幌白桦原酒店|Birch Plain Hotel|札幌|北广岛|白桦原3号|4|780|森林|63
静冈茶麓温泉旅馆|Tea Foothill Ryokan|静冈|裾野|茶麓路11号|5|1380|温泉|64
吉隆坡雨树酒店|Rain Tree Hotel|吉隆坡|八打灵|雨树路47号|5|520|花园|65
亚庇夕照湾度假村|Afterglow Bay Resort|亚庇|加雅街|夕照湾路4号|5|680|海景|66
济州石垣酒店|Stone Wall Hotel|济州|西归浦|石垣路79号|5|880|海景|67
北海银沙酒店|Silver Sand Hotel|北海|银海区|银沙大道11号|4|420|海景|29
雨林谷度假酒店|Rainforest Vale Resort|西双版纳|景洪市|雨林谷路17号|5|620|雨林|24
巴厘岛稻浪崖度假村|Rice Wave Cliff Resort|巴厘岛|乌鲁瓦图|稻浪崖路3号|5|980|海景|68
三亚听椰酒店|Listening Palms Hotel|三亚|吉阳区|听椰路18号|4|520|花园|
三亚月川湾公寓酒店|Moon River Bay Residence|三亚|吉阳区|月川湾路66号|3|320|城市|
三亚白鹭公园酒店|Egret Park Hotel|三亚|吉阳区|白鹭公园路9号|4|430|城市|
三亚海坡沙滩酒店|Gentle Slope Beach Hotel|三亚|天涯区|海坡路101号|5|880|海景|
三亚鹿回山顶酒店|Deer Hilltop Hotel|三亚|吉阳区|山顶路1号|5|1080|海景|
三亚渔火青年旅舍|Fishing Lights Hostel|三亚|天涯区|渔火巷12号|3|180|海景|
三亚林旺温泉酒店|Prosperous Woods Spa Hotel|三亚|海棠区|林旺路55号|4|560|温泉|
丽江云杉里客栈|Spruce Lane Inn|丽江|古城区|云杉里6号|4|0|雪山|
`

/**
 * aHotel asks for eight of these and puts 球包寄存 in front; its Set drops the second copy when that
 * one is among the eight.
 */
const facilities = [
  '免费停车',
  '室外泳池',
  '健身房',
  '儿童乐园',
  '中餐厅',
  '西餐厅',
  '球包寄存',
  '接送球场',
  '洗衣房',
  '会议室',
  '温泉',
  '酒吧',
]

const times = ['morning', 'noon', 'golden', 'noon', 'morning', 'dusk']
const hotelPicture = (id: number, index = 0) => `/files/photos/hotel-${turn(times, id + index)}-${id}-${index}.png`
const roomPicture = (id: number, index = 0) => `/files/photos/room-${turn(times, id + index)}-${id}-${index}.png`

/**
 * Makes a complete hotel from as little as an id. The given fields are spread last and so replace
 * the generated ones, which means a key passed with the value undefined would wipe out its
 * default.
 */
export function aHotel(given: Partial<Hotel> & { id: number; view?: string }): Hotel {
  // Seeded by the id, so a hotel's random values repeat. Keep the order of the draws below when
  // adding one, as later values may depend on it.
  const any = seeded(`hotel ${given.id}`)
  // view only steers texts, labels and room names; taking it out here keeps it from ending up in
  // the Hotel.
  const { id, view = '城市', ...fields } = given
  const place = cityOf(fields.city ?? '深圳')
  const level = fields.level ?? 4
  // Only a missing price becomes 480. A price of 0 is kept and leaves the hotel without rooms.
  const price = fields.price ?? 480
  const name = fields.name ?? `${place.name}青野酒店`
  // Held in a variable, like roomCount, because the introduction quotes the same number as the
  // field.
  const opened = any.number(2006, 2024)
  const roomCount = any.number(80, 360, 4)
  // Tested in order: any view with 海 means the beach, 城市 means town, and the rest name the view
  // itself, with 湖景 shortened to 湖 and 温泉 left as it is.
  const spot = view.includes('海')
    ? '步行三分钟到沙滩'
    : view === '城市'
      ? '步行可到地铁站和老街'
      : `推窗就是${view.replace('景', '')}`
  // Name, bed, square metres, price factor and breakfasts. With a hotel price of 810 the weekday
  // prices, rounded to tens, are 810, 930, 1090 and 1540. The first factor has to stay 1 and the
  // lowest, since the hotel's price stands for its cheapest room.
  const kinds: [string, Room['bed'], number, number, number][] = [
    ['高级大床房', '大床', 32, 1, 1],
    [`${view === '城市' ? '豪华' : view}双床房`, '双床', 38, 1.15, 2],
    [level === 5 ? '球道景观大床房' : '豪华大床房', '大床', 42, 1.35, 2],
    [level === 5 ? '行政套房' : '家庭房', '大床/双床', 68, 1.9, 2],
  ]
  return {
    id,
    name,
    englishName: 'Greenfield Hotel',
    country: place.country,
    province: place.province,
    city: place.name,
    district: '',
    address: '',
    latitude: Math.round((place.latitude + any.number(-150, 150) / 1000) * 10000) / 10000,
    longitude: Math.round((place.longitude + any.number(-150, 150) / 1000) * 10000) / 10000,
    phone: `400-822-${String(1000 + id * 13)}`,
    level,
    kind: level === 5 ? '豪华型' : level === 4 ? '高档型' : '舒适型',
    labels: [...new Set([view === '城市' ? '近地铁' : view, fields.courseId ? '免费接送球场' : '球包寄存', '含双早'])],
    facilities: [...new Set(['球包寄存', ...any.some(facilities, 8)])],
    pictures: [0, 1, 2].map(index => hotelPicture(id, index)).concat(roomPicture(id, 0), roomPicture(id, 1)),
    rooms: (price ? kinds : []).map(([room, bed, square, factor, breakfasts], index) => ({
      id: id * 10 + index + 1,
      hotelId: id,
      name: room,
      bed,
      square,
      floors: `${3 + index * 2}-${8 + index * 2}层`,
      guests: index === 3 ? 3 : 2,
      breakfasts,
      window: true,
      pictures: [0, 1, 2].map(picture => roomPicture(id, index * 3 + picture)),
      weekdayPrice: Math.round((price * factor) / 10) * 10,
      weekendPrice: Math.round((price * factor * 1.25) / 10) * 10,
      stock: any.number(2, 12),
    })),
    price,
    score: any.number(44, 49) / 10,
    opened,
    roomCount,
    summary: `${spot}，离第一洞发球台不远。`,
    introduction:
      `<p>${name}${opened}年开业，共${roomCount}间客房，${spot}。</p>` +
      `<p><img src="${hotelPicture(id, 1)}"></p><p>早餐从六点供应，赶早场的客人可以提前一晚订打包早餐。球包由礼宾部保管，次日直接送到出发台。</p>`,
    courseId: 0,
    ...fields,
  }
}

/** `courses` gives a hotel at a club the club's position, so that the two lie side by side. */
export const hotels = (courses: { id: number; latitude: number; longitude: number }[]): Hotel[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      // The id comes from the row's position, and the room ids, pictures and random values follow
      // from it. Add rows at the end: one put in between would renumber all after it, and the
      // sample group trip refers to hotel 4.
      const [name, englishName, city, district, road, level, price, view, course] = row.split('|')
      // An empty last column becomes 0 through Number, which is also the courseId of a hotel in
      // town.
      const club = courses.find(({ id }) => id === Number(course))
      // Without a matching club nothing is spread for the position, so the random one near the
      // city's centre stays. With one, the hotel lies a little north-east of the club.
      return aHotel({
        id: index + 1,
        name,
        englishName,
        city,
        district,
        address: addressOf(city, district, road),
        level: Number(level),
        price: Number(price),
        view,
        courseId: Number(course),
        ...(club && { latitude: round(club.latitude + 0.008), longitude: round(club.longitude + 0.007) }),
      })
    })

/** The international name of its class. */
export const gradeOf = ({ level, price }: Hotel) =>
  level === 5
    ? price >= 1000
      ? 'Luxury'
      : price >= 800
        ? 'Platinum'
        : 'Upscale'
    : level === 4
      ? 'Midscale'
      : 'Economy'

const round = (degrees: number) => Math.round(degrees * 10000) / 10000

/**
 * getDay counts from Sunday as 0, so these are Friday and Saturday. The night from Sunday to
 * Monday costs the weekday price.
 */
const isBusy = (night: string) => [5, 6].includes(localDate(night).getDay())

/**
 * What a room costs for these nights, with breakfast first; without nights, what it costs on a usual one. Two suppliers
 * sell it with breakfast, on the same terms at prices of their own.
 */
export function roomRates({ weekdayPrice, weekendPrice }: Room, nights: string[], rooms = 1): HotelStockOption[] {
  // Room-nights, the unit for surcharges and discounts. An empty list counts as one night, to
  // match the single weekday price used below.
  const count = Math.max(1, nights.length) * rooms
  const prices = nights.map(night => (isBusy(night) ? weekendPrice : weekdayPrice))
  // The total for all nights and rooms. Room 12 costs 930 on weekdays and 1160 at weekends, so one
  // room from Saturday 2027-01-30 for three nights comes to 1160 + 930 + 930 = 3020.
  const price = (nights.length ? prices.reduce((sum, price) => sum + price, 0) : weekdayPrice) * rooms
  const from = nights.length ? `${addDays(nights[0], -1)} 18:00` : ''
  // What a late cancellation costs: the first night of every room, not the whole stay. In the
  // example that is 1160, due after 18:00 on 2027-01-29.
  const firstNight = (prices[0] ?? weekdayPrice) * rooms
  // more is yuan per room and night. It enters net once for each room-night, but the cancellation
  // amount only once per room, as that covers a single night.
  const withBreakfast = (more: number): HotelStockOption => {
    const amount = firstNight + more * rooms
    return {
      boardName: '含双早',
      net: price + more * count,
      profitPrice: Math.round(weekdayPrice / 100) * 10 * count,
      cancellationPolicies: [{ isOver: 0, cancellTxt: `${from}前免费取消，之后扣 ￥${amount}`, from, amount }],
    }
  }
  // For the 3020 of the example the nets are 3020, 2840 and 3156.5. The plain breakfast rate has
  // to stay first, because nightPrices reads index 0. Both breakfast rates share a boardName, so
  // sellStay needs the net as well to tell which one was chosen.
  return [
    withBreakfast(0),
    { boardName: '不含早', net: price - 60 * count, cancellationPolicies: [{ isOver: '1' }] },
    withBreakfast(45.5),
  ]
}
