import type { CombinationOrderInfo, Surcharge } from '@/backend/combination'
import type { CouponPlace, CouponRoom } from '@/backend/coupons'
import type { JourneyCourse, JourneyHotel } from '@/backend/setMeal'
import { addDays, dayText, localDate, monthDay, weekday } from '@/rules/days'
import { sameId, type Id } from '@/rules/ids'

/** What is booked: a combination coupon, a package for fixed days, or an order of either. */
export interface BookedCoupon {
  couponId?: number | string | null
  couponOrderId?: number | string | null
  couponName: string
  endDate?: string | null
  golfList?: CouponPlace[] | null
  hotelList?: CouponPlace[] | null
  golfCount?: number | null
  hotelCount?: number | null
  usableCourt?: string | number | null
  usableHotel?: string | number | null
  orderCode: string
  /** Of an existing order. */
  state?: number | null
  stateName?: string | null
}

/** The package that is booked; days are written 2025/3/5. */
export interface BookedPackage {
  id?: number | string | null
  realPrice?: number | string | null
  startTime?: string | null
  endTime?: string | null
  /** 1: abroad, names as in the passport are needed. */
  countryState?: number | null
}

/** Where a course or hotel is, as its card tells. */
type Spot = Partial<Pick<JourneyCourse, 'distance' | 'province' | 'city' | 'latitude' | 'longitude' | 'showPic'>>

export interface ChosenCourse extends Spot {
  id: number | string
  name: string
  /** "yyyy-MM-dd" and "HH:mm" */
  startDate: string
  startTime: string
  stockId?: number | null
}

/** A kind of room and how many of it; rooms of an existing order come without numbers. */
export type ChosenRoom = Pick<CouponRoom, 'id' | 'type' | 'stock' | 'roomPrice'> & { limit?: number; num?: number }

export interface ChosenHotel
  extends Spot, Partial<Pick<JourneyHotel, 'distanceGolf' | 'checkInTime' | 'checkOutTime'>> {
  id: number | string
  hotelTypeId?: number | string | null
  name: string
  spec?: string | null
  types?: ChosenRoom[]
  startDate: string
}

export interface Day {
  /** "一" */
  chineseOrdinal: string
  showCourt: boolean
  showHotel: boolean
  /** "yyyy-MM-dd" where the days are fixed, else empty. */
  fixed: string
  course?: ChosenCourse
  hotel?: ChosenHotel
}

const digits = '零一二三四五六七八九'

/** 3 is 三, 12 is 十二, 20 is 二十. */
export function chineseNumber(number: number): string {
  const [tens, units] = [Math.floor(number / 10), number % 10]
  if (!tens) return digits[units]
  return `${tens > 1 ? digits[tens] : ''}十${units ? digits[units] : ''}`
}

/** "01月09日 周六" */
export const dayLabel = (date: string) => `${monthDay(date)} ${weekday(date)}`

export const roomTypeId = ({ id, hotelTypeId, types }: Pick<ChosenHotel, 'id' | 'hotelTypeId' | 'types'>) =>
  Number(hotelTypeId) > 0 ? hotelTypeId! : (types?.[0]?.id ?? id)

function emptyDays({ golfCount, hotelCount }: Pick<BookedCoupon, 'golfCount' | 'hotelCount'>): Day[] {
  const [rounds, nights] = [Number(golfCount) || 0, Number(hotelCount) || 0]
  return Array.from({ length: Math.max(rounds, nights) }, (_, index) => ({
    chineseOrdinal: chineseNumber(index + 1),
    showCourt: index < rounds,
    showHotel: index < nights,
    fixed: '',
  }))
}

/** The days of a new booking. A package has its dates, and its hotel when there is only one. */
export function newDays(coupon: BookedCoupon, { startTime }: BookedPackage): Day[] {
  const first = startTime ? dayText(localDate(startTime)) : ''
  const [hotel, ...others] = coupon.hotelList ?? []
  return emptyDays(coupon).map((day, index) => {
    const fixed = first && addDays(first, index)
    const isSet = fixed && day.showHotel && hotel && !others.length
    return { ...day, fixed, hotel: isSet ? { ...hotel, startDate: fixed } : undefined }
  })
}

/** The days of an existing order. */
export function orderedDays(order: CombinationOrderInfo): Day[] {
  const items = order.combinationInfoDTOS ?? []
  const rounds = items.filter(({ type }) => Number(type) === 1)
  const nights = items.filter(({ type }) => Number(type) !== 1)
  const counts = { golfCount: order.golfCount ?? rounds.length, hotelCount: order.hotelCount ?? nights.length }
  return emptyDays(counts).map((day, index): Day => {
    const [round, night] = [rounds[index], nights[index]]
    return {
      ...day,
      course:
        day.showCourt && round
          ? {
              id: round.useId,
              name: round.name,
              startDate: round.date,
              startTime: (round.time ?? '').slice(0, 5),
              stockId: round.stockId,
            }
          : undefined,
      hotel:
        day.showHotel && night
          ? {
              id: night.useId,
              hotelTypeId: night.useId,
              name: night.name,
              spec: order.combinationTypeVOS?.find(({ hotelTypeId }) => sameId(hotelTypeId, night.useId))?.name,
              startDate: night.date,
              checkOutTime: night.time,
            }
          : undefined,
    }
  })
}

/**
 * Who chooses rounds and nights: the form that books a journey, the older page that redeems a coupon for one golfer, or
 * the one that completes an order.
 */
export type TripForm = 'booking' | 'redemption' | 'completion'

const leastApart = 4.5 * 3600_000
const start = ({ startDate, startTime }: Pick<ChosenCourse, 'startDate' | 'startTime'>) =>
  localDate(`${startDate} ${startTime}`).getTime()

/** The number of a day whose tee time lies less than four and a half hours from this one; 0: none. */
export const tooClose = (days: Day[], index: number, time: Pick<ChosenCourse, 'startDate' | 'startTime'>) =>
  days.findIndex(
    ({ course }, other) => course && other !== index && Math.abs(start(course) - start(time)) < leastApart,
  ) + 1

/** "云栖湖高尔夫俱乐部 - A场" is shown as A场. */
export const courtName = (name: string) => name.split(' - ')[1] ?? name

export interface DaySurcharges {
  course?: Surcharge
  hotel?: Surcharge
}

/** What the price check says about the course and the hotel of each day. */
export function daySurcharges(days: Day[], list: Surcharge[] | null | undefined): DaySurcharges[] {
  const find = (kind: 1 | 2, useId: Id, day: string) =>
    list?.find(({ type, useId: id, date }) => Number(type) === kind && sameId(id, useId) && date === day)
  return days.map(({ course, hotel }) => ({
    course: course && find(1, course.id, course.startDate),
    hotel: hotel && find(2, roomTypeId(hotel), hotel.startDate),
  }))
}

/** Two places behind the point at most. */
export const rounded = (km: unknown) =>
  km === null || km === undefined || km === '' ? undefined : Number(Number(km).toFixed(2))
