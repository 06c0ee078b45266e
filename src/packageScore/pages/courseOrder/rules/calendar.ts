import type { GolfTtimeDay } from '@/backend/golfOrder'
import { addDays, monthGrid, today } from '@/rules/days'

export interface CalendarDay extends Partial<Omit<GolfTtimeDay, 'date'>> {
  day: number
  dateStr: string
  /** Too soon for the app: booked by phone. */
  showHelp: boolean
}

export interface CalendarMonth {
  /** "2027年01月" */
  date: string
  /** "2027-01" */
  date2: string
  /** Empty cells before the first day and after the last. */
  week: number
  append: number
  list: CalendarDay[]
}

/** The current month and six more. */
export const mostMonths = 7

const monthAfter = (now: Date, months: number) =>
  today(new Date(now.getFullYear(), now.getMonth() + months, 1)).slice(0, 7)

/** How many months the calendar needs to show a day. */
export function monthsUpTo(date: string, now: Date) {
  const [year, month] = date.split('-').map(Number)
  const needed = (year - now.getFullYear()) * 12 + month - now.getMonth()
  return Math.min(mostMonths, Math.max(2, needed || 0))
}

export function calendar(now: Date, months: number, prices: GolfTtimeDay[]): CalendarMonth[] {
  const byDate = new Map(prices.map(price => [price.date, price]))
  const byPhone = [today(now)]
  if (now.getHours() >= 17) byPhone.push(addDays(byPhone[0], 1))

  return Array.from({ length: months }, (_, index) => {
    const date2 = monthAfter(now, index)
    const cells = monthGrid(date2)
    const list = cells.filter(Boolean).map((dateStr, day): CalendarDay => ({
      ...byDate.get(dateStr),
      day: day + 1,
      dateStr,
      showHelp: byPhone.includes(dateStr),
    }))
    const week = cells.findIndex(Boolean)
    return { date: `${date2.replace('-', '年')}月`, date2, week, append: cells.length - week - list.length, list }
  })
}

/** The day before or after one of the calendar's days; empty at its ends. */
export function neighbour(daylist: CalendarMonth[], date: string, days: 1 | -1) {
  const dates = daylist.flatMap(({ list }) => list.map(({ dateStr }) => dateStr))
  const position = dates.indexOf(date)
  return position < 0 ? undefined : (dates[position + days] ?? '')
}
