import { localDate, twoDigits } from './days'

const day = (date: Date, separator: string) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join(separator)
const time = (date: Date, ...more: number[]) => [date.getHours(), date.getMinutes(), ...more].map(twoDigits).join(':')

/** yyyy-MM-dd HH:mm */
export const formatTime = (date: Date) => `${day(date, '-')} ${time(date)}`
/** yyyy/MM/dd HH:mm:ss */
export const slashedTime = (date: Date) => `${day(date, '/')} ${time(date, date.getSeconds())}`
/** yyyy-MM-dd HH:mm:ss */
export const exactTime = (date: Date) => `${day(date, '-')} ${time(date, date.getSeconds())}`

/** The next full hour, or one after it, as `formatTime` writes it. */
export const fullHour = (ahead = 1, from = new Date()) =>
  formatTime(new Date(from.getFullYear(), from.getMonth(), from.getDate(), from.getHours() + ahead))

/** Whole seconds between a time and now, in either direction. */
export const secondsBetween = (text: string, now = Date.now()) =>
  Math.abs(Math.round(now / 1000) - Math.floor(localDate(text).getTime() / 1000))
