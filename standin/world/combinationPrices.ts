import type { CombinationItem, Surcharge } from '@/backend/combination'
import { isWeekend, localDate } from '@/rules/days'
import type { Course } from './courses'
import type { Hotel } from './hotels'

/** What a combination order is made of, besides its players. */
export interface CombinationTrip {
  /** The coupon that it was opened with; 0 for a package with fixed days. */
  couponOrderId: number
  /** The package; 0 for a coupon. */
  packageId: number
  name: string
  rounds: number
  nights: number
  /** Clubs and hotels to choose from; no clubs: all of them. */
  courseIds: number[]
  hotelIds: number[]
  /** "yyyy-MM-dd" */
  endDate: string
  /** Cents that a package costs one person. Coupons have been paid for. */
  unit: number
  items: CombinationItem[]
}

interface Places {
  courses: Course[]
  hotels: Hotel[]
}

const tens = (yuan: number) => Math.round(yuan / 10) * 10

export const clubOf = ({ courses }: Places, courtId: unknown) =>
  courses.find(({ courts }) => courts.some(({ id }) => id === Number(courtId)))
export const hotelOf = ({ hotels }: Places, roomId: unknown) =>
  hotels.find(({ rooms }) => rooms.some(({ id }) => id === Number(roomId)))
export const roomOf = (places: Places, roomId: unknown) =>
  hotelOf(places, roomId)?.rooms.find(({ id }) => id === Number(roomId))

const isBusyNight = (night: string) => [5, 6].includes(localDate(night).getDay())

/** What a round or night adds for each player, and for a player who has a room alone. */
export function surchargeOf({ type, useId, date }: CombinationItem, places: Places): Surcharge {
  const thing = type === 1 ? clubOf(places, useId) : roomOf(places, useId)
  const busy = type === 1 ? isWeekend(date) : isBusyNight(date)
  const { weekdayPrice = 0, weekendPrice = 0 } = thing ?? {}
  return {
    type,
    useId,
    date,
    extraPrice: busy ? tens((weekendPrice - weekdayPrice) / 4) : 0,
    onePrice: type === 2 ? tens(weekdayPrice * 0.3) : 0,
  }
}

/** What one player pays, in cents. Without a coupon he buys his rounds and his half of the rooms at the usual price. */
export function playerCents(trip: CombinationTrip, places: Places, { covered = true, single = false }) {
  const items = trip.items.map(item => {
    const { extraPrice = 0, onePrice = 0 } = surchargeOf(item, places)
    const usual =
      item.type === 1 ? clubOf(places, item.useId)?.weekdayPrice : (roomOf(places, item.useId)?.weekdayPrice ?? 0) / 2
    return extraPrice! + (single ? onePrice! : 0) + (covered ? 0 : tens(usual ?? 0))
  })
  return trip.unit + items.reduce((sum, yuan) => sum + yuan, 0) * 100
}
