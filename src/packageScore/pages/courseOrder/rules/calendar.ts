import type { GolfTtimeDay } from '@/backend/golfOrder'
import { monthsFrom, type CalendarMonth } from '@/rules/calendar'
import { addDays, today } from '@/rules/days'

/** The current month and six more. */
export const mostMonths = 7

/** How many months the calendar needs to show a day. */
export function monthsUpTo(date: string, now: Date) {
  const [year, month] = date.split('-').map(Number)
  const needed = (year - now.getFullYear()) * 12 + month - now.getMonth()
  return Math.min(mostMonths, Math.max(2, needed || 0))
}

/** Days with their price and weather. What is too soon for the app is booked by phone. */
export function calendar(now: Date, months: number, prices: GolfTtimeDay[]): CalendarMonth[] {
  const byDate = new Map(prices.map(price => [price.date, price]))
  const byPhone = [today(now)]
  if (now.getHours() >= 17) byPhone.push(addDays(byPhone[0], 1))

  return monthsFrom(now, months, date => {
    const { price, title, iconDay, tempMax } = byDate.get(date) ?? {}
    const help = byPhone.includes(date)
    if (!price && !help) return { off: true, under: title ?? '' }
    const icon = iconDay ? `weather/${iconDay}.svg` : ''
    return { price, help, icon, above: tempMax == null ? '' : `${tempMax}℃`, under: help ? '' : (title ?? '') }
  })
}

/** The day before or after one of the calendar's days; empty at its ends. */
export function neighbour(months: CalendarMonth[], date: string, days: 1 | -1) {
  const dates = months.flatMap(month => month.days.map(day => day.date))
  const position = dates.indexOf(date)
  return position < 0 ? undefined : (dates[position + days] ?? '')
}
