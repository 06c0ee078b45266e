import type { TripCard, TripCardDay, TripCardQuote, TripCardSummary } from '@/backend/tripCard'
import { addDays, localDate, today, weekday } from '@/rules/days'

type Card = Pick<TripCardSummary, 'adminState' | 'lastDate'>

/** The service has set a price: the plan is fixed and can be paid. */
export const isQuoted = ({ adminState }: Pick<Card, 'adminState'>) => Number(adminState) > 2
/** Others are booked here and paid on site. */
export const isPaidOnline = ({ priceOnline }: TripCardQuote) => Number(priceOnline) > 0
export const canDelete = ({ adminState }: Pick<Card, 'adminState'>) => Number(adminState) < 2
/** The last day of a trip still belongs to it. */
export const isOver = ({ lastDate }: Pick<Card, 'lastDate'>, now = today()) => !!lastDate && lastDate < now

/** What is said about a day; a plan without a departure has empty days. */
export function dateOf(departure: string | null | undefined, index: number) {
  if (!departure) return { date: '', day: '', week: '' }
  const date = addDays(departure, index)
  const at = localDate(date)
  return { date, day: `${at.getMonth() + 1}月${at.getDate()}日`, week: weekday(date) }
}

/** Numbers the places through all days, and names the cities of each day. */
export function numberPlaces(days: TripCardDay[]) {
  let no = 0
  for (const day of days) {
    const cities: string[] = []
    for (const place of day.list) {
      place.no = ++no
      place.city = (place.city ?? '').replace(/市$/, '')
      if (place.city && !cities.join().includes(place.city)) cities.push(place.city)
    }
    day.city = cities.join()
    day.lastNo = no
  }
}

/** What a plan says about its days as a whole. */
export const summaryOf = (days: TripCardDay[]): Pick<TripCard, 'firstDate' | 'lastDate' | 'dayNum' | 'productNum'> => ({
  firstDate: days[0]?.date ?? '',
  lastDate: days.at(-1)?.date ?? '',
  dayNum: days.length,
  productNum: days.reduce((total, { list }) => total + list.length, 0),
})
