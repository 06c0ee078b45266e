/** What the editors put together: rankings of packages, sets of hotels, campaigns. All ids are of sample records. */

export interface Ranking {
  id: number
  title: string
  label: string
  points: string[]
  /**
   * In the order of the ranking and not by number: 637 stands before 4.
   */
  packageIds: number[]
  scenery: string
}

/**
 * Ids 11 to 13 occur in newYearTopics too, so an id means something only together with its list.
 */
export const rankings: Ranking[] = [
  {
    id: 10,
    title: '冬季海岛榜',
    label: '海南',
    points: ['海景球道', '二十六度', '落地就能打'],
    packageIds: [2, 801, 805, 637, 4, 799, 1104, 5],
    scenery: 'palms',
  },
  {
    id: 11,
    title: '打球泡汤榜',
    label: '温泉',
    points: ['球后一泡', '私汤别墅'],
    packageIds: [8, 13, 5, 15],
    scenery: 'hills',
  },
  {
    id: 12,
    title: '周末近郊榜',
    label: '大湾区',
    points: ['一小时车程', '当天来回'],
    packageIds: [1, 3, 9, 11, 10, 14, 12],
    scenery: 'lake',
  },
  {
    id: 13,
    title: '云南慢打榜',
    label: '云南',
    points: ['四季如春', '看雪山开球'],
    packageIds: [6, 7, 37, 38, 36, 35],
    scenery: 'hills',
  },
  {
    id: 14,
    title: '出国畅打榜',
    label: '东南亚',
    points: ['免签出行', '球童中文'],
    packageIds: [39, 41, 33, 34, 28, 44],
    scenery: 'palms',
  },
]

export interface HotelSet {
  id: number
  title: string
  sub: string
  /**
   * A word for the scene, such as palms or hotel-dusk, not a path to a picture.
   */
  scenery: string
  hotelIds: number[]
}

// title | line below | scenery | hotels
const hotelRows = `
海边醒来，下楼开球|三亚 · 陵水 · 万宁|palms|4 5 7 11
温泉酒店 · 球后一泡|腾冲 · 清远 · 海口|hotel-dusk|18 24 8
亲子度假 · 孩子也有课|海口 · 厦门 · 青岛|hotel-noon|9 25 33
城市夜景 · 灯光球场|深圳 · 广州 · 上海|hotel-golden|3 20 28
球场景观房 · 推窗见果岭|昆明 · 丽江 · 大理|room|13 14 16 17
湖畔慢住 · 一湖一场球|苏州 · 杭州 · 上海|lake|30 29 27
雪山脚下 · 离天近一点|丽江 · 腾冲|hills-morning|16 17
骑楼老街 · 打完球逛吃|海口 · 广州|hotel-morning|10 20
带老人出行 · 一步都不赶|三亚 · 琼海 · 清远|palms-morning|12 24 4
公司年会 · 百人同场|东莞 · 惠州 · 珠海|hotel-golden-hall|22 23 21
别墅整栋 · 十二个人的周末|三亚 · 惠州|hotel-noon-palms|5 23
早餐很好 · 值得早起|深圳 · 昆明|food|1 13
海岛新开 · 开业价|万宁 · 琼海|sea|7 12
山里安静 · 手机没信号|黄山 · 腾冲|hills|32 18
球会自营 · 走路去发球台|深圳 · 昆明 · 万宁|lake-golden|1 14 7
`

/**
 * The id is the row's place counted from 1, so new sets belong at the end if the existing ids are
 * to stay. The first row becomes set 1 with hotels 4, 5, 7 and 11.
 */
export const hotelSets: HotelSet[] = hotelRows
  .trim()
  .split('\n')
  .map((row, index) => {
    // Spaces separate the hotel ids, while the line below the title may contain spaces and dots of
    // its own, because the fields are split at the bars first.
    const [title, sub, scenery, hotels] = row.split('|')
    return { id: index + 1, title, sub, scenery, hotelIds: hotels.split(' ').map(Number) }
  })

/**
 * Used for the ordinary campaigns and for the new-year ones. Their ids, 1 to 4 and 11 to 13, don't
 * overlap.
 */
export interface Campaign {
  id: number
  title: string
  subTitle: string
  scenery: string
  /**
   * A page of the app, or empty, as it is for campaign 1 and the new-year ones.
   */
  path: string
  packageIds: number[]
  /** 0 a file, 1 a post of the video channel. */
  videoType?: number
  /**
   * What it holds depends on videoType: a file path for 0, the name of a post for 1. It can be
   * empty although videoType is 0, as in topic 13, so the type alone doesn't tell that there is a
   * film.
   */
  videoUrl?: string
}

/**
 * Campaigns 2, 3 and 4 all open this page, also the one about restaurants, so a change here moves
 * the three together.
 */
const springs = '/packageScore/pages/hotSpring/hotSpring'

/** Campaign 1 fills the start page's showcase. */
export const campaigns: Campaign[] = [
  {
    id: 1,
    title: '新球友首单全额返',
    subTitle: '',
    scenery: 'lake',
    path: '',
    packageIds: [1, 2, 3, 5, 805, 8, 39],
  },
  {
    id: 2,
    title: '新年第一杆',
    subTitle: '12 家球场 元旦特价',
    scenery: 'lake-morning',
    path: springs,
    packageIds: [1187, 1185, 1186, 1184, 1196, 1197],
  },
  {
    id: 3,
    title: '冬天就要泡着打',
    subTitle: '温泉球场 9 选 1',
    scenery: 'hotel-dusk',
    path: springs,
    packageIds: [8, 13, 5, 15],
  },
  {
    id: 4,
    title: '打完球吃什么',
    subTitle: '球友票选的果岭餐厅',
    scenery: 'food',
    path: springs,
    packageIds: [26, 25, 27, 15],
  },
]

/** The new-year campaign: a film that plays in its page, one of the video channel, and none. */
export const newYearTopics: Campaign[] = [
  {
    id: 11,
    title: '海南过年',
    subTitle: '',
    scenery: 'palms-morning',
    path: '',
    packageIds: [1185, 1189, 1193, 1196, 1198],
    videoType: 0,
    videoUrl: '/files/round.mp4',
  },
  {
    id: 12,
    title: '云南看雪',
    subTitle: '',
    scenery: 'hills-morning',
    path: '',
    packageIds: [1186, 1190, 1194, 1197],
    videoType: 1,
    videoUrl: 'feed-snow',
  },
  {
    id: 13,
    title: '湾区贺岁',
    subTitle: '',
    scenery: 'lake-noon',
    path: '',
    packageIds: [1187, 1191, 1195],
    videoType: 0,
    videoUrl: '',
  },
]
