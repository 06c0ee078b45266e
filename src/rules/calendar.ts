import { localDate, monthGrid, today } from './days'

/** A day as `day-grid` and `month-calendar` draw it. All of it can be tapped. */
export interface CalendarDay {
  /** "2027-01-07" */
  date: string
  /** Small, over the number, behind a little picture that `$picture` knows: arrival, weather. */
  above?: string
  icon?: string
  /** Small, under the number: a holiday. */
  under?: string
  price?: number | string
  /** Booked by phone. */
  help?: boolean
  /** Grey: not offered. */
  off?: boolean
  /** Something happens on that day. */
  dot?: boolean
}

export interface CalendarMonth<Day extends CalendarDay = CalendarDay> {
  /** "2027-01" */
  month: string
  /** "2027年01月" */
  title: string
  days: Day[]
}

/** The month of a day and those that follow it. `about` says what is known of a day. */
export function monthsFrom<About extends Omit<CalendarDay, 'date'>>(
  first: Date,
  count: number,
  about: (date: string) => About,
): CalendarMonth<About & { date: string }>[] {
  return Array.from({ length: count }, (_, index) => {
    const month = today(new Date(first.getFullYear(), first.getMonth() + index, 1)).slice(0, 7)
    const dates = monthGrid(month).filter(Boolean)
    return { month, title: `${month.replace('-', '年')}月`, days: dates.map(date => ({ ...about(date), date })) }
  })
}

/** How many cells of the week stand empty before a day. */
export const daysBefore = (date: string | undefined) => (date ? localDate(date).getDay() : 0)
