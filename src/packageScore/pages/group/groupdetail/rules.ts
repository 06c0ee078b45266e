import type { GroupInfo, GroupMember } from '@/backend/friends'
import { localDate, monthDay } from '@/rules/days'

/** The owner first, then who made the group, then everybody else. */
export function inOrder(members: GroupMember[]) {
  const rank = ({ creator, groupOwner }: GroupMember) => (Number(groupOwner) === 1 ? 0 : Number(creator) === 1 ? 1 : 2)
  return [...members].sort((a, b) => rank(a) - rank(b))
}

export const coversOf = ({ showPic }: GroupInfo) => (showPic ?? '').split(',').filter(Boolean)

/**
 * The covers once `url` has taken the place of `old`, or come to them; without an address `old` goes. Nothing when there
 * is no room for another.
 */
export function changedCovers(covers: string[], old?: string, url?: string) {
  const place = covers.findIndex(cover => cover === old)
  if (place >= 0) return covers.flatMap((cover, index) => (index === place ? (url ?? []) : cover))
  if (!url) return covers
  return covers.length < 3 ? [...covers, url] : undefined
}

/** How long ago a trip was announced; from two days on the day and time itself. */
export function ageText(addTime: string, now = new Date()) {
  const seconds = Math.floor((now.getTime() - localDate(addTime).getTime()) / 1000)
  const days = Math.floor(seconds / 86_400)
  if (seconds < 0 || days >= 2) {
    const year = addTime.slice(0, 4)
    return `${year === String(now.getFullYear()) ? '' : `${year}年`}${monthDay(addTime)}${addTime.slice(11, 16)}`
  }
  if (days === 1) return '1天前'
  const minutes = Math.floor(seconds / 60)
  if (minutes >= 60) return `${Math.floor(minutes / 60)}小时前`
  return minutes ? `${minutes}分钟前` : '刚刚'
}
