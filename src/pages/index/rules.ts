import type { HotelTopic, IndexGame } from '@/backend/home'
import type { SetMealCard } from '@/backend/setMeal'
import type { Address } from '@/routes'
import { momentOf } from '@/rules/days'

/** A tile of the menu; its index says where it leads. */
export interface MenuTile {
  icon: string
  text: string
  /** The label while the app is under store review. */
  reviewText?: string
  index: number
  /** Tab of the course list. */
  tabbar?: number
}

export const menuTiles: MenuTile[] = [
  { icon: 'flag-pennant-fill', text: '高尔夫订场', index: 3, tabbar: 0 },
  { icon: 'ticket-duotone', text: '打球套票', reviewText: '打球', index: 1 },
  { icon: 'bed-duotone', text: '酒店', reviewText: '会员', index: 17 },
  { icon: 'cloud-sun-duotone', text: '球场天气', index: 2 },
  { icon: 'suitcase-rolling-duotone', text: '行程定制', index: 5 },
  { icon: 'chalkboard-teacher', text: '找教练', index: 13 },
  { icon: 'bag', text: '球具装备', index: 14 },
  { icon: 'monitor-play', text: '模拟球馆', index: 3, tabbar: 3 },
  { icon: 'target', text: '练习场', index: 3, tabbar: 2 },
  { icon: 'users-three', text: '俱乐部', index: 4 },
]

export interface Switches {
  /** 1 while the app is under store review. */
  examineState: number
  /** 1 while the college shows its agreement first. */
  isShowHtml?: number
}

/** Where a menu tile or a card leads: the route and its query. */
export function menuTarget(
  index: number,
  { examineState, isShowHtml }: Switches,
  { tabbar, id }: { tabbar?: number; id?: string | number } = {},
): [path: Address, query?: Record<string, unknown>] | undefined {
  const reviewed = examineState === 1
  switch (index) {
    case 1:
      return [reviewed ? '/packageGolf/pages/Courselist/Courselist' : '/packageGolf/pages/Coursepackage/Coursepackage']
    case 2:
      return ['/packageA/pages/orderWeather/orderWeather']
    case 3:
      return ['/packageGolf/pages/Courselist/Courselist', { tabbarIndex: tabbar }]
    case 4:
      return ['/packageScore/pages/club/club']
    case 5:
      return ['/packageOther/pages/travelindex/travelindex']
    case 10:
      return ['/packageScore/pages/gameDetail2/gameDetail2', { matchCode: id }]
    case 11:
      return ['/packageScore/pages/order/pitchDetail/index', { id }]
    case 13:
      return isShowHtml === 1 ? ['/pages/agreement/agreement', { type: 5 }] : ['/packageCollege/pages/index/index']
    case 14:
      return ['/packageScore/pages/guardian/home/index']
    case 17:
      return [reviewed ? '/packageScore/pages/newcomerWelfare/newcomerWelfare' : '/packageA/pages/hotel/index']
  }
}

export interface FloatFlags {
  /** The user has coupons that can be used; true until counted. */
  hasCoupon: boolean
  /** False fades all floats. */
  isVisible: boolean
  /** False removes the coupon red packet. */
  hasPacket: boolean
  /** The third wave has looked who is here. */
  isReady: boolean
  /** Nobody is logged in. */
  isGuest: boolean
  /** The newcomer gift waits, says one call; it is on offer, says the other. */
  isShowCoupon: boolean
  isShowCouponApi: boolean
}

/** Which of the three red packets are there. */
export const floats = (flags: FloatFlags) => ({
  coupon: flags.hasCoupon && flags.hasPacket && flags.isReady && !flags.isShowCoupon && !flags.isGuest,
  login: flags.isGuest && flags.isReady,
  gift: flags.isShowCouponApi && flags.isShowCoupon && flags.isReady,
})

export interface GuideFlags {
  /** The service guide may show in this run of the app. */
  isGuideShow: boolean
  /** The user has not closed it. */
  isguide: boolean
  searchGuide: boolean
  showHotelTip: boolean
  showLoginModal: boolean
}

/** Guides take turns: the service guide, then the search guide, then the hotel tip. */
export function guides(flags: GuideFlags) {
  const service = flags.isGuideShow && flags.isguide
  return {
    service: service && !flags.showLoginModal,
    search: flags.searchGuide,
    hotel: flags.showHotelTip && !flags.searchGuide && !service && !flags.showLoginModal,
  }
}

/** Whole days until a flash sale ends: 0 on the last day and the day after, then negative. */
export const getSeckillDay = (end: string, now = Date.now()) =>
  Math.trunc((momentOf(end).getTime() - now) / 86400000) || 0

export type ShowcaseCard = SetMealCard & { day?: number; name2: string }

export const showcaseCard = (card: SetMealCard, now?: number): ShowcaseCard => ({
  ...card,
  ...(card.seckillEndTime ? { day: getSeckillDay(card.seckillEndTime, now) } : {}),
  name2: card.label ? (card.name ?? '').replace('·' + card.label, '') : card.name,
})

/** The month that the seasonal cities are asked for: the first half of the year counts as June. */
export function getMonth(now = new Date()): string | number {
  const month = now.getMonth() + 1
  if (month < 6) return 6
  return month < 10 ? `0${month}` : month
}

/** "2027·1·5", the same on every phone whatever its language. */
export const dateMark = (now = new Date()) => [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('·')
const monthOf = (mark: string) => mark.slice(0, mark.lastIndexOf('·'))
export const sameMonth = (mark: string, other: string) => monthOf(mark) === monthOf(other)

/** "低温 16℃" and "高温 23℃" make "16℃-23℃"; nothing when either has no such second word. */
export function temperatures({ low, high }: Pick<IndexGame, 'low' | 'high'>) {
  const [lowest, highest] = [low, high].map(text => text?.split(' ')[1])
  return lowest && highest ? `${lowest}-${highest}` : ''
}

/** The first entry of each name, in order; entries without one are left out. */
export function firstOfEach<T>(entries: T[], nameOf: (entry: T) => string | null | undefined) {
  const named = new Map<string, T>()
  for (const entry of entries) {
    const name = nameOf(entry)
    if (name && !named.has(name)) named.set(name, entry)
  }
  return [...named.values()]
}

export const hotelPages = (topics: HotelTopic[]) =>
  Array.from({ length: Math.ceil(topics.length / 5) }, (_, page) => ({
    dataList: topics.slice(page * 5, page * 5 + 5),
  }))

/** "2027-01-09" gives "01-09", "07:32:00" gives "07:32". */
export const shortDate = (date?: string | null) => (date ?? '').slice(5, 10)
export const shortTime = (time?: string | null) => (time ?? '').slice(0, 5)
