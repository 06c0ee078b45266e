import type { CouponId, GolfCoupon, GolfOrderUser, PriceRow, QuickPick } from '@/backend/golfOrder'
import { sameId, type Id } from '@/rules/ids'
import { invitedPlace, isInvited, type Link } from '@/rules/invitedPlace'

/** A price row less the player's coupons. */
export interface PriceInfo extends PriceRow {
  specialPrice: number
}

export interface Player {
  /** Names the entry while others come and go around it. */
  key: number
  /** Nobody or 0: a place that an invited friend can take. */
  userId?: number
  name: string
  realName?: string | null
  headPortrait?: string | null
  isSelf?: number | null
  /** Invitation code of the place. */
  wxCode?: string | null
  /** The user pays for this player now. */
  checkPay: boolean
  /** Unknown until somebody has asked. */
  hasCouponCanUse?: boolean
  /** The kind of price that was chosen for him. */
  userRole?: number
  priceInfo?: PriceInfo
  coupons: GolfCoupon[]
  /** Coupons that he had, until it is known which of them still count. */
  unsure?: CouponId[]
  /** What the backend keeps of a player who is part of an order already. */
  share?: GolfOrderUser
}

/** A settled share stays as the backend has stored it. */
export const isOpen = ({ share }: Player) => !share?.payState
export const shownName = ({ realName, name }: { realName?: string | null; name?: string | null }) =>
  realName || name || ''

let made = 0
export const aPlayer = (given: Partial<Player>): Player => ({
  name: '',
  checkPay: false,
  coupons: [],
  ...given,
  key: ++made,
})

const paidByUser = { checkPay: true, hasCouponCanUse: true }
type Person = Pick<Player, 'userId' | 'name' | 'realName' | 'headPortrait' | 'isSelf'>
const identity = ({ userId, name, realName, headPortrait, isSelf }: Person) => ({
  userId,
  name,
  realName,
  headPortrait,
  isSelf,
})

export const invitation = /微信邀请|通知球友/

/** A free place has the user 0, however the backend writes it. */
const readShare = (share: GolfOrderUser): GolfOrderUser => ({
  ...share,
  childOrderId: Number(share.childOrderId) || 0,
  userId: Number(share.userId) || 0,
})

export const orderedPlayers = (shares: GolfOrderUser[] | null | undefined, mySelf: Id, invitedPicture: string) =>
  (shares ?? []).map(readShare).map(share => {
    const isSelf = sameId(share.userId, mySelf)
    const name = share.userName || share.name || ''
    return aPlayer({
      userId: share.userId,
      name,
      realName: share.realName,
      headPortrait: invitation.test(name) ? invitedPicture : share.headPortrait,
      isSelf: isSelf ? 1 : 0,
      wxCode: share.wxCode,
      share,
      ...(isSelf && !share.payState ? paidByUser : {}),
    })
  })

/**
 * Whom the user pays for when he opens an order: the share that he has `tapped`, else those whom he wanted to pay for
 * `before`, else himself. Who has booked for friends alone comes back to pay for them.
 */
export function firstPaidFor(players: Player[], tapped: Id, before: GolfOrderUser[], isGuest: boolean): Player[] {
  const open = players.filter(isOpen)
  const isTheirs = !isGuest && !players.some(({ isSelf }) => isSelf)
  const choices = [
    open.filter(({ share }) => sameId(share?.childOrderId, tapped)),
    open.filter(({ share }) => before.includes(share!)),
    isTheirs ? open : open.filter(({ isSelf }) => isSelf),
  ]
  return choices.find(({ length }) => length) ?? []
}

/** Refunded and closed places are nobody's any more. */
export const isClosed = ({ share }: Player) => [3, 4, 5].includes(Number(share?.payState))

/** The place that somebody has; he may have given up another one. */
export const placeOf = (players: Player[], userId: Id) =>
  players.find(player => sameId(player.userId, userId) && !isClosed(player))

const withoutPlace = (player: Player) => aPlayer({ ...identity(player), ...paidByUser })

/** The user may not have the place that he has taken: it is as it was, and he gets a new one. */
export const withoutClaim = (players: Player[], place: Player) =>
  players.flatMap(player => {
    const isIt = player.isSelf && player.share?.childOrderId === place.share?.childOrderId
    return isIt ? [{ ...place, key: player.key }, withoutPlace(player)] : player
  })

/**
 * The players after the order was loaded again: what was chosen stays for those who can still be paid for. Where somebody
 * else was faster to take the user's place, that is his, and the user gets a new one.
 */
export function withShares(players: Player[], loaded: Player[]): Player[] {
  const idOf = ({ share }: Player) => share?.childOrderId
  const left = [...loaded]
  const known = players.flatMap(player => {
    const now = idOf(player) ? left.find(one => idOf(one) === idOf(player)) : placeOf(left, player.userId)
    if (!now) return player.share ? [] : player
    left.splice(left.indexOf(now), 1)
    if (player.isSelf && now.userId && !sameId(now.userId, player.userId)) {
      return placeOf(loaded, player.userId) ? now : [now, withoutPlace(player)]
    }
    if (!isOpen(now)) return { ...now, key: player.key }
    const { userId, name, realName, headPortrait } = now
    return { ...player, ...(userId ? { userId, name, realName, headPortrait } : {}), share: now.share }
  })
  return [...known, ...left]
}

/**
 * Gives the user a place: the one that he is invited to, else a new one. The backend has to hear of one that was
 * `taken`. Without an invitation nobody gets a place in an order that exists: who has booked for friends alone pays for
 * them, and who was refunded does not come back by looking.
 */
export function withUser(players: Player[], me: QuickPick, link: Link) {
  if (placeOf(players, me.userId)) return { players }
  const place = invitedPlace(
    players.filter(player => !isClosed(player)),
    me.userId,
    link,
  )
  if (players.length && !isInvited(me.userId, link)) return { players }
  if (!place) return { players: [...players, aPlayer({ ...identity(me), ...paidByUser })] }
  const mine = { ...place, ...identity(me), ...(isOpen(place) ? paidByUser : {}) }
  return { players: players.map(player => (player === place ? mine : player)), taken: place }
}

/** A place for anybody: nobody has been invited to it yet. */
export const isNameless = (player: Player) => !player.userId && !player.wxCode && !isClosed(player)

/**
 * A friend takes a nameless place as it is, paid by the user or not; those of an order are taken by invitations only.
 * Without one he stands right after the first player and pays for himself unless somebody ticks him.
 */
export function withFriend(players: Player[], friend: QuickPick) {
  const place = players.find(player => isNameless(player) && !player.share)
  if (place) return players.map(player => (player === place ? { ...place, ...identity(friend) } : player))
  return [...players.slice(0, 1), aPlayer(identity(friend)), ...players.slice(1)]
}

/** What an order keeps for a share. */
export const storedCoupons = (share: GolfOrderUser | undefined): CouponId[] =>
  String(share?.couponIds || share?.couponId || '')
    .split(',')
    .filter(Boolean)

/** No coupon serves two players. Who is not paid for now keeps what the order has stored for him. */
export const couponsOfOthers = (players: Player[], player: Player) =>
  players
    .filter(other => other.key !== player.key && !isClosed(other))
    .flatMap(({ checkPay, coupons, unsure, share }) =>
      checkPay ? (unsure ?? coupons.map(({ couponId }) => couponId)) : storedCoupons(share),
    )

/** Some friend will have to pay his own share. */
export const paysApart = (players: Player[]) =>
  players.some(({ userId, checkPay, isSelf }) => Boolean(userId) && !checkPay && !isSelf)
