import type { GroupMember, HistoryPartner, LinkMan, UserGroup } from '@/backend/friends'
import { friendName } from '@/rules/friendName'
import { handicap } from '@/rules/game/handicap'
import { hasId, sameId, type Id } from '@/rules/ids'

/** A golf friend as the list shows him: `name` with the user's remark, the bare one in `oname`. */
export interface Friend extends LinkMan {
  oname: string
  chadian: string
}

export type Member = GroupMember & { chadian: string }
export type Partner = HistoryPartner & { chadian: string }

export interface LinkManSection {
  /** "我", an index letter or "#". */
  group: string
  list: Friend[]
}

export const plainHandicap = (value: string | number | null | undefined) => String(value ?? '--')

/** What the user calls a member, or he himself. */
export const memberName = (member: GroupMember) => member.remark || friendName(member) || '球友'

const nameWithRemark = (name: string, remark?: string | null) =>
  name && remark && remark !== name ? `${name}(${remark})` : name || remark || ''

/** The user first, then friends by letter, then those without one. Some lists show handicaps as they come. */
export function sections(friends: LinkMan[], handicapOf = handicap): LinkManSection[] {
  const known = friends.map(friend => ({
    ...friend,
    oname: friendName(friend),
    name: friend.isSelf ? friendName(friend) : nameWithRemark(friendName(friend), friend.remark),
    chadian: handicapOf(friend.chadian),
  }))
  const me = known.filter(({ isSelf }) => isSelf).at(-1)
  const others = known.filter(friend => friend !== me)
  const letterOf = ({ namePY }: LinkMan) => (namePY && /[a-z]/i.test(namePY) ? namePY : '#')
  const letters = [...new Set(others.map(letterOf))].filter(letter => letter !== '#').sort()
  return [
    { group: '我', list: me ? [me] : [] },
    ...[...letters, '#'].map(group => ({ group, list: others.filter(friend => letterOf(friend) === group) })),
  ].filter(({ list }) => list.length)
}

/** The checked ids after a tap; without `many` only one can be checked. */
export function toggled(checked: Id[], id: Id, many: boolean) {
  if (hasId(checked, id)) return checked.filter(one => !sameId(one, id))
  return many ? [...checked, id] : [id]
}

/** Who made a group stands first, then who owns it. Their handicaps keep their sign. */
export function members(list: GroupMember[]): Member[] {
  const rank = ({ creator, groupOwner }: GroupMember) => (Number(creator) === 1 ? 0 : Number(groupOwner) === 1 ? 1 : 2)
  return list
    .map(member => ({
      ...member,
      name: nameWithRemark(friendName(member), member.remark),
      chadian: plainHandicap(member.chadian),
    }))
    .sort((a, b) => rank(a) - rank(b))
}

export const hasNews = ({ isShow, isshow }: UserGroup) => Boolean(isShow || isshow)

/** A user who stands in several lists is picked once. */
export const once = <T extends { userId: number }>(users: T[]) =>
  users.filter(({ userId }, index) => users.findIndex(user => sameId(user.userId, userId)) === index)

/** What an invitation brings along. */
export interface InviteLanding {
  /** It was sent by a button. */
  showShare?: 1
  /** The player known by name only who is invited. */
  showUserId?: string | number
  fromUserId?: string | number
  addMemberFromGid?: string | number
}
