import type { HotelTopic, IndexGame } from '@/backend/home'
import type { SetMealCard } from '@/backend/setMeal'
import { momentOf } from '@/rules/days'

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
