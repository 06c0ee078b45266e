import { momentOf } from './days'

/** How long ago a time was; past `dayLimit` days the text comes back as it is. */
export function beforeAt(text: string | null | undefined, dayLimit?: number, now = Date.now()) {
  if (!text) return ''
  const seconds = Math.floor(now / 1000) - Math.floor(momentOf(text).getTime() / 1000)
  const days = Math.floor(seconds / 86400)
  if (days !== 0) return dayLimit !== undefined && days > dayLimit ? text : `${days}天前`
  const hours = Math.floor(seconds / 3600)
  if (hours !== 0) return `${hours}小时前`
  const minutes = Math.floor(seconds / 60)
  return minutes !== 0 ? `${minutes}分钟前` : '刚刚'
}

/** When an article came out: "3小时前", from the second day on "03月05日", with its year when that is another one. */
export function dateLabel(time: string | null | undefined, now = new Date()) {
  const ago = beforeAt(time, 1, now.getTime())
  // Only a date, or a time that is still to come, has a "-".
  if (!time || !ago.includes('-')) return ago
  const [year, month, day] = time.slice(0, 10).split('-')
  return `${Number(year) === now.getFullYear() ? '' : `${year}年`}${month}月${day}日`
}

/** The same, with the time of day behind a date. */
export function timeLabel(time: string | null | undefined, blank = ' ', now = new Date()) {
  const label = dateLabel(time, now)
  return label.endsWith('日') ? label + blank + time!.slice(11, 16) : label
}
