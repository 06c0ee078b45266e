import type { ItineraryItem, ItineraryPlan } from '@/backend/setMealOrder'
import { addDays, weekday } from '@/rules/days'
import type { Course } from './courses'
import type { Hotel } from './hotels'
import type { Package } from './packages'
import type { User } from './users'

/** One player's place in a package order. */
export interface Share {
  /** Set when the order takes it. */
  id: number
  /** 0 while nobody has taken it. */
  userId: number
  name: string
  realName: string
  headPortrait: string
  wxCode: string
  /** Cents, with a room alone and before the coupon. */
  price: number
  /** What the coupon takes off. */
  off: number
  couponName: string
  couponId: number
  /** Has a room alone. */
  single: boolean
  /** 0 to be paid, 1 paid, 2 refunded, 3 closed. */
  state: 0 | 1 | 2 | 3
  /** Whoever sent the order last wanted to pay for it: 1, or 0. */
  checkPay: number
  payerId?: number
  /** Combinations: wants a double bed, and the name as in the passport. */
  bigBed?: boolean
  englishSurname?: string
  englishName?: string
}

export const aShare = (user: User | undefined, given: Partial<Share> & Pick<Share, 'price'>): Share => ({
  id: 0,
  userId: user?.id ?? 0,
  name: user?.name ?? '微信邀请',
  realName: user?.realName ?? '',
  headPortrait: user?.headPortrait ?? '/files/xcx/weixin.png',
  wxCode: '',
  off: 0,
  couponName: '',
  couponId: 0,
  single: false,
  state: 0,
  checkPay: 0,
  ...given,
})

const halves = ['上午场', '下午场']

/** A round a day from `firstDate` on, and a night after each day but the last. */
export function planOf(deal: Package, firstDate: string, courses: Course[], hotels: Hotel[]): ItineraryPlan {
  let infoId = 0
  const days = Array.from({ length: Math.max(deal.rounds, deal.nights + 1) }, (_, index): ItineraryItem[] => {
    const day = addDays(firstDate, index)
    const item = { day, week: weekday(day), isOk: true }
    const club = courses.find(({ id }) => id === deal.courseIds[index])
    const hotel = hotels.find(({ id }) => id === deal.hotelIds[Math.min(index, deal.hotelIds.length - 1)])
    const round = club && {
      ...item,
      infoId: ++infoId,
      type: 1,
      id: club.id,
      name: club.name,
      price: club.weekdayPrice,
      dayTime: ['08:12', '12:40', '07:36'][index % 3],
      dayBigTitle: halves[index % 3 === 1 ? 1 : 0],
      dayTitle: '18洞果岭、球车、球童',
    }
    const night = index < deal.nights &&
      hotel && {
        ...item,
        infoId: ++infoId,
        type: 2,
        id: hotel.id,
        name: hotel.name,
        price: hotel.rooms[1].weekdayPrice,
        roomTitle: hotel.rooms[1].name,
        boardName: '含双早',
      }
    return [round, night].filter(entry => !!entry)
  })
  return { firstDate, secondDate: addDays(firstDate, 1), list: days.filter(({ length }) => length > 0) }
}
