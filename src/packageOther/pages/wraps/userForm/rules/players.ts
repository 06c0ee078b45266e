import type { CombinationOrderUser } from '@/backend/combination'
import { sameId, type Id } from '@/rules/ids'

/** Somebody who comes along. */
export interface Player {
  /** Tells rows apart: invited friends have no other sign yet. */
  key: number
  /** The line in an existing order, else 0. */
  id: number
  /** None for a place that a friend was invited to by WeChat. */
  userId?: number | string
  name: string
  /** As in the identity card, for the hotel. */
  realname: string
  englishSurname: string
  englishName: string
  /** The coupon that pays for him; for a package the cash coupon. */
  couponId?: number | string
  couponName: string
  couponmoney: number
  /** Came with the order: another coupon can't be chosen. */
  disabled: boolean
  /** Shares a room; unset for those who were added with one tap. */
  spell?: boolean
  isBigBed: boolean
  /** The user pays for him. */
  isBehalf: boolean
  /** Above 0: paid. */
  payId: number
}

/** The players, and which of them has no one to share a room with (-1: nobody). */
export interface Party {
  users: Player[]
  currentSwitch: number
}

let last = 0

export const aPlayer = (given: Partial<Player> & { name: string }): Player => ({
  id: 0,
  realname: '',
  englishSurname: '',
  englishName: '',
  couponName: '',
  couponmoney: 0,
  disabled: false,
  isBigBed: false,
  isBehalf: false,
  payId: 0,
  ...given,
  key: ++last,
})

/** An even number shares rooms in pairs; of an odd one the last stays alone. */
function paired(users: Player[]): Party {
  const odd = users.length % 2 === 1
  const alone = odd ? users.length - 1 : -1
  return {
    users: users.map((user, index) => ({ ...user, spell: index !== alone })),
    currentSwitch: users.length > 1 ? alone : -1,
  }
}

/** Nobody comes along twice. */
export function withPlayers({ users, ...party }: Party, added: Player[]): Party {
  const fresh = added.filter(({ userId }) => !users.some(user => sameId(user.userId, userId)))
  return fresh.length ? paired([...users, ...fresh]) : { users, ...party }
}

/** For those who were added with one tap, the others keep their rooms. */
export const withOneMore = (party: Party, player: Player): Party => ({ ...party, users: [...party.users, player] })

export const withoutPlayer = ({ users }: Party, key: number) => paired(users.filter(user => user.key !== key))

/** Turns room sharing on or off for one. Once all but one share, that one is marked. */
export function spellChanged({ users, currentSwitch }: Party, key: number): Party {
  const before = users.find(user => user.key === key)?.spell
  const now = users.map(user => (user.key === key ? { ...user, spell: !user.spell } : user))
  const sharing = now.filter(({ spell }) => spell).length
  if (before) return { users: now, currentSwitch: -1 }
  const oneLeft = before === false && sharing > 0 && sharing % 2 === 0 && sharing === now.length - 1
  return { users: now, currentSwitch: oneLeft ? now.findIndex(({ spell }) => !spell) : currentSwitch }
}

/** `paidFor` are those whom the user wanted to pay for besides himself. */
export const orderedPlayers = (
  users: CombinationOrderUser[] | null | undefined,
  userId: Id,
  paidFor: CombinationOrderUser[] = [],
): Player[] =>
  (users ?? []).map(user =>
    aPlayer({
      id: user.id,
      userId: user.userId ?? undefined,
      name: user.userName ?? '',
      realname: user.realName ?? '',
      englishSurname: user.englishSurname ?? '',
      englishName: user.englishName ?? '',
      couponId: user.couponId ?? undefined,
      couponName: user.couponName ?? '',
      couponmoney: user.couponMoney ?? 0,
      disabled: Boolean(user.couponId),
      spell: Number(user.isShareRoom) === 1,
      isBigBed: Number(user.isBigBed) === 1,
      isBehalf: sameId(user.userId, userId) || paidFor.includes(user),
      payId: user.payId ?? 0,
    }),
  )
