import { localDate, twoDigits } from '@/rules/days'

export interface WheelEntry {
  id: number
  name: string
}

/** Year, month, day, hour and minute: the entries of each wheel, and where each stands. */
export interface Wheels {
  wheels: WheelEntry[][]
  index: number[]
}

const labels = [
  (year: number) => `${year}年`,
  (month: number) => `${month}月`,
  (day: number) => `${day}日`,
  (hour: number) => `${twoDigits(hour)}时`,
  (minute: number) => `${twoDigits(minute)}分`,
]

const partsOf = (date: Date) => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
]

/** The month counts from 1. */
const daysOfMonth = (year: number, month: number) => new Date(year, month, 0).getDate()

/** Undefined for a missing, an empty or an unreadable text. */
export function dateOf(text: string | null | undefined): Date | undefined {
  const date = localDate(text)
  return text && !isNaN(date.getTime()) ? date : undefined
}

export function boundsOf(startDate: string | null | undefined, endDate: string | null | undefined) {
  const start = dateOf(startDate)
  const end = dateOf(endDate)
  return {
    start: start ?? localDate(end ? '1900-01-01 00:00' : '1901-01-01 00:00'),
    end: end ?? localDate('2099-12-31 23:59'),
  }
}

/** The wheels around a moment between two bounds: a wheel is cut short only where the moment touches a bound. */
export function wheelsAt(moment: Date, start: Date, end: Date): Wheels {
  const [values, from, to] = [moment, start, end].map(partsOf)
  const least = [from[0], 1, 1, 0, 0]
  const most = [to[0], 12, daysOfMonth(values[0], values[1]), 23, 59]
  let atStart = true
  let atEnd = true
  const wheels = values.map((value, wheel) => {
    const first = atStart ? from[wheel] : least[wheel]
    const last = atEnd ? to[wheel] : most[wheel]
    atStart &&= value === from[wheel]
    atEnd &&= value === to[wheel]
    return Array.from({ length: last - first + 1 }, (_, step) => ({
      id: first + step,
      name: labels[wheel](first + step),
    }))
  })
  return { wheels, index: values.map((value, wheel) => value - wheels[wheel][0].id) }
}

/** The five values at the positions; a position past the end of its wheel is the last entry. */
const chosen = (wheels: WheelEntry[][], index: number[]) =>
  wheels.map((entries, wheel) => (entries[index[wheel]] ?? entries.at(-1)!).id)

/** The moment at the positions. A day that the month lacks is its last one: 31 becomes 30. */
export function momentAt(wheels: WheelEntry[][], index: number[]) {
  const [year, month, day, hour, minute] = chosen(wheels, index)
  return new Date(year, month - 1, Math.min(day, daysOfMonth(year, month)), hour, minute)
}

export const within = (moment: Date, start: Date, end: Date) => (moment > end ? end : moment < start ? start : moment)

/** A moment as the pages want it; `text` is "yyyy-MM-dd HH:mm". */
export function described(date: Date) {
  const [year, ...rest] = partsOf(date)
  const [month, day, time, division] = rest.map(twoDigits)
  return {
    fields: { date, year: String(year), month, day, time, division },
    text: `${year}-${month}-${day} ${time}:${division}`,
  }
}
