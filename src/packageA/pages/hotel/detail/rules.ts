import type { HotelNight, HotelType, RoomFacilities } from '@/backend/hotel'
import { readJson, readList } from '@/flow/openPage'
import { addDays, localDate, twoDigits, weekday } from '@/rules/days'
import { splitText } from '../hotel'
import type { Stay } from '../stay'

const isDay = (text: string | undefined): text is string => /^\d{4}-\d\d-\d\d$/.test(text ?? '')

/**
 * The stay that a link names. It lasts one night when the link does not say more; without one, and when its first day is
 * past, it begins in two days.
 */
export function linkedStay(from: string | undefined, to: string | undefined, today: string): Stay {
  if (!isDay(from) || from < today) return { checkInDate: addDays(today, 2), checkOutDate: addDays(today, 3) }
  return { checkInDate: from, checkOutDate: isDay(to) && to > from ? to : addDays(from, 1) }
}

/** All days of a stay with that of departure; none while it is not complete. */
export function stayDays({ checkInDate: from, checkOutDate: to }: Stay): string[] {
  const days: string[] = []
  if (from && to) for (let day = from; day <= to && days.length < 400; day = addDays(day, 1)) days.push(day)
  return days
}

/** "3月05日" */
export function dayName(day: string) {
  const date = localDate(day)
  return day && `${date.getMonth() + 1}月${twoDigits(date.getDate())}日`
}

/** How the booking form is told a day. */
export const labelled = (day: string) => ({ date: dayName(day), week: weekday(day) })

/** The choice after a tap on a day of the calendar: arrival, then departure, then another arrival. */
export function tapped({ checkInDate, checkOutDate }: Stay, day: string): Stay {
  const isDeparture = checkInDate && !checkOutDate && day > checkInDate
  return isDeparture ? { checkInDate, checkOutDate: day } : { checkInDate: day, checkOutDate: '' }
}

export interface CheapNight {
  date: string
  next: string
  price: number
  word: '' | '最近可预订' | '最低价'
}

/** The next free night, and the first ones at the three lowest prices. It stands there twice when it is the cheapest. */
export function cheapNights(nights: HotelNight[]): CheapNight[] {
  const priced = nights.filter(({ price }) => price > 0)
  const lowest = [...new Set(priced.map(({ price }) => price))].sort((a, b) => a - b).slice(0, 3)
  const firsts = lowest.map(lowest => priced.find(({ price }) => price === lowest)!)
  return priced.flatMap((night, index) => {
    const entry = (word: CheapNight['word']) => ({ ...night, next: addDays(night.date, 1), word })
    const isCheapest = night === firsts[0]
    return [
      ...(index === 0 ? [entry('最近可预订')] : []),
      ...(firsts.includes(night) && (index > 0 || isCheapest) ? [entry(isCheapest ? '最低价' : '')] : []),
    ]
  })
}

/** A kind of room with its lists read. The booking form is handed it like this. */
export interface Room extends Omit<HotelType, 'roomFacilitiesJson' | 'carousel' | 'content' | 'label'> {
  roomFacilitiesJson?: RoomFacilities
  carousel: string[]
  content: string[]
  label?: string[]
}

export const readRoom = ({ roomFacilitiesJson, carousel, content, label, ...room }: HotelType): Room => ({
  ...room,
  roomFacilitiesJson: readJson<RoomFacilities | null>(roomFacilitiesJson) ?? undefined,
  carousel: splitText(carousel, ','),
  content: splitText(content, '|'),
  label: label ? readList<string>(label) : undefined,
})

/** The lowest price of the rooms that can be had; 0: none can. */
export const lowestPrice = (rooms: Room[]) => {
  const prices = rooms.map(({ priceAvg }) => Number(priceAvg) || 0).filter(price => price > 0)
  return prices.length ? Math.min(...prices) : 0
}
