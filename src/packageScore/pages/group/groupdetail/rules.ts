import type { GroupInfo, GroupMember } from '@/backend/friends'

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
