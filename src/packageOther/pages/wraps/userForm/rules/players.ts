import type { CombinationOrderUser } from '@/backend/combination'
import { hasId, sameId, type Id } from '@/rules/ids'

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
  /** Who was taken off comes back as he was. */
  gone?: Player[]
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
  name: given.name || '微信邀请',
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
  return fresh.length ? { ...party, ...paired([...users, ...fresh]) } : { users, ...party }
}

/** For those who were added with one tap, the others keep their rooms. A coupon that another player has meanwhile is his. */
export function withOneMore({ users, gone = [], ...party }: Party, player: Player): Party {
  const before = gone.find(({ userId }) => sameId(userId, player.userId))
  const isTaken = users.some(({ couponId }) => sameId(couponId, before?.couponId))
  const back = before && { ...before, ...(isTaken && noCoupon), spell: player.spell }
  return { ...party, users: [...users, back ?? player], gone: gone.filter(one => one !== before) }
}

const noCoupon = { couponId: undefined, couponName: '', couponmoney: 0 }

/** Coupons that are no longer offered leave their players; those that came with the order stay. */
export const withOffered = (users: Player[], offered: Id[]) =>
  users.map(user => (user.disabled || hasId(offered, user.couponId) ? user : { ...user, ...noCoupon }))

export const withoutPlayer = ({ users, gone = [] }: Party, key: number): Party => ({
  ...paired(users.filter(user => user.key !== key)),
  gone: [...gone, ...users.filter(user => user.key === key)],
})

/** Whoever shares a room when all others have found their partners: he pays for a room alone. */
export function withoutPartner(users: Player[]): Player | undefined {
  const sharing = users.filter(({ spell }) => spell)
  return sharing.length % 2 ? sharing.at(-1) : undefined
}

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
      name: user.userName || user.realName || '',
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

/**
 * An order that has been loaded again, with what was typed and chosen on the page meanwhile. What somebody has paid is
 * settled, and a place that a friend has taken bears his name.
 */
export function loadedAgain(saved: Player[], { users, currentSwitch, gone = [] }: Party): Party {
  const left = [...users]
  const isSame = (mine: Player, player: Player) =>
    mine.id ? mine.id === player.id : sameId(mine.userId, player.userId)
  // A friend whom the page does not know has come by the invitation.
  const isInvited = ({ id, userId }: Player, player: Player) =>
    !id && !userId && !(player.userId && users.some(mine => isSame(mine, player)))
  const known = saved
    .filter(player => player.payId > 0 || !gone.some(one => isSame(one, player)))
    .map(player => {
      const index = left.findIndex(mine => isSame(mine, player) || isInvited(mine, player))
      if (index < 0) return player
      const [mine] = left.splice(index, 1)
      const { id, userId, name, payId } = player
      if (payId > 0) return { ...player, key: mine.key }
      const disabled = player.disabled && sameId(player.couponId, mine.couponId)
      return { ...mine, id, userId, name, payId, disabled, realname: mine.realname || player.realname }
    })
  return { users: [...known, ...left.filter(({ id }) => !id)], currentSwitch, gone }
}
