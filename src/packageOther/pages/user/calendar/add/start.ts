import { localDate } from '@/rules/days'
import { formatTime } from '@/rules/times'

/** When a new entry begins: on a day, or in a month on the day that it is today, if that is this month, else on the 1st. */
export function startOf(date: string | undefined, now = new Date()) {
  const start = localDate(date)
  if (!date || isNaN(start.getTime())) return now
  if (date.length < 8 && start.getMonth() === now.getMonth()) start.setDate(now.getDate())
  if (!date.includes(':')) start.setHours(now.getHours(), now.getMinutes())
  return start
}

/** 2027年1月5日 09:07 */
export const momentText = (date: Date) =>
  `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日 ${formatTime(date).slice(-5)}`
