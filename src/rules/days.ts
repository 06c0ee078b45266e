/** Calendar days as "yyyy-MM-dd", reckoned from numbers: `new Date('2026-05-01')` would be midnight in London. */

/** Whole numbers only: what is behind the point goes. */
export const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')

export const dayText = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`
export const today = (now = new Date()) => dayText(now)

const numbersIn = (text: string | null | undefined) => ((text ?? '').match(/\d+/g) ?? []).map(Number)

/** A day, or a time "yyyy-MM-dd HH:mm[:ss]" with "-" or "/", in the phone's own zone. iOS reads neither by itself. */
export function localDate(text: string | null | undefined) {
  const [year, month = 1, day = 1, hour = 0, minute = 0, second = 0] = numbersIn(text)
  return new Date(year, month - 1, day, hour, minute, second)
}

/**
 * The moment that a time of the backend means. It writes China's, wherever the phone is: take it for what has passed.
 */
export function momentOf(text: string | null | undefined) {
  const [year, month = 1, day = 1, hour = 0, minute = 0, second = 0] = numbersIn(text)
  return new Date(Date.UTC(year, month - 1, day, hour - 8, minute, second))
}

/** When a time at a course is over for everybody: courses lie in China or where the phone is. */
export const lastMomentOf = (text: string) => Math.max(localDate(text).getTime(), momentOf(text).getTime())

export function addDays(day: string, days: number) {
  const date = localDate(day)
  return dayText(new Date(date.getFullYear(), date.getMonth(), date.getDate() + days))
}

/** Summer time makes some days shorter. */
export const daysBetween = (from?: string | null, to?: string | null) =>
  Math.round((localDate(to).getTime() - localDate(from).getTime()) / 86_400_000)

/** "2027-01-07 14:00:00" is 01月07日. */
export const monthDay = (time?: string | null) => (time ?? '').replace(/^\d+\D(\d+)\D(\d+).*$/, '$1月$2日')

/** "2027-01-15 00:00:00" is 01/15. */
export const shortDay = (time?: string | null) => (time ?? '').slice(5, 10).replace('-', '/')

/** "2027-01", or a day of it, is 2027年1月. */
export const monthText = (month: string) => {
  const [year, number] = month.split('-')
  return `${year}年${Number(number)}月`
}

/** Nothing for a text that is no day. */
export function weekday(day: string) {
  const name = '日一二三四五六'[localDate(day).getDay()]
  return name ? `周${name}` : ''
}
export const isWeekend = (day: string) => [0, 6].includes(localDate(day).getDay())

/** The days of a month ("yyyy-MM") in whole weeks from Sunday, with empty texts for what belongs to its neighbours. */
export function monthGrid(month: string): string[] {
  const [year, index] = month.split('-').map(Number)
  const leading = new Date(year, index - 1, 1).getDay()
  const days = new Date(year, index, 0).getDate()
  const trailing = (7 - ((days + leading) % 7)) % 7
  return [
    ...Array<string>(leading).fill(''),
    ...Array.from({ length: days }, (_, day) => `${year}-${twoDigits(index)}-${twoDigits(day + 1)}`),
    ...Array<string>(trailing).fill(''),
  ]
}
