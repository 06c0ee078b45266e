import type { CouponId, GolfCoupon, GolfOrderUser, PriceRow, QuickPick } from '@/backend/golfOrder'
import { sameId, type Id } from '@/rules/ids'
import { invitedPlace, type Link } from '@/rules/invitedPlace'

/** A price row less the player's coupons. */
export interface PriceInfo extends PriceRow {
  specialPrice: number
  /** The block it was taken from. */
  priceIndex: number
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
const identity = ({ userId, name, realName, headPortrait, isSelf }: QuickPick) => ({
  userId,
  name,
  realName,
  headPortrait,
  isSelf,
})

export const invitation = /微信邀请|通知球友/

export const orderedPlayers = (shares: GolfOrderUser[] | null | undefined, mySelf: Id, invitedPicture: string) =>
  (shares ?? []).map(share => {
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

/** The players after the order was loaded again: what was chosen stays for those who can still be paid for. */
export function withShares(players: Player[], loaded: Player[]): Player[] {
  const idOf = ({ share }: Player) => share?.childOrderId
  const left = [...loaded]
  const known = players.flatMap(player => {
    const at = left.findIndex(now => (idOf(player) ? idOf(now) === idOf(player) : sameId(now.userId, player.userId)))
    if (at < 0) return player.share ? [] : player
    const [now] = left.splice(at, 1)
    if (!isOpen(now)) return { ...now, key: player.key }
    const { userId, name, realName, headPortrait } = now
    return { ...player, ...(userId ? { userId, name, realName, headPortrait } : {}), share: now.share }
  })
  return [...known, ...left]
}

const isClosed = ({ share }: Player) => [3, 4, 5].includes(Number(share?.payState))

/** Gives the user a place: the one that he is invited to, else a new one. `taken` is the share that the backend has to hear of. */
export function withUser(players: Player[], me: QuickPick, link: Link) {
  const own = players.filter(({ userId }) => sameId(userId, me.userId))
  if (own.some(player => !isClosed(player))) return { players }
  const place = invitedPlace(
    players.filter(player => !isClosed(player)),
    me.userId,
    link,
  )
  // Who was refunded comes back by an invitation, or pays for others.
  if (!place && own.length) return { players }
  if (!place) return { players: [...players, aPlayer({ ...identity(me), ...paidByUser })] }
  const mine = { ...place, ...identity(me), ...(isOpen(place) ? paidByUser : {}) }
  return { players: players.map(player => (player === place ? mine : player)), taken: place.share }
}

/** Somebody else was faster: the place is his, and the user gets a new one. */
export const withoutClaim = (players: Player[], taken: GolfOrderUser, me: QuickPick) => [
  ...players.map(player => {
    if (player.share !== taken) return player
    const { userId, headPortrait, wxCode } = taken
    return aPlayer({ userId, name: shownName({ name: taken.userName }), headPortrait, wxCode, share: taken })
  }),
  aPlayer({ ...identity(me), ...paidByUser }),
]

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
    .filter(({ key }) => key !== player.key)
    .flatMap(({ checkPay, coupons, unsure, share }) =>
      checkPay ? (unsure ?? coupons.map(({ couponId }) => couponId)) : storedCoupons(share),
    )

/** Some friend will have to pay his own share. */
export const paysApart = (players: Player[]) =>
  players.some(({ userId, checkPay, isSelf }) => Boolean(userId) && !checkPay && !isSelf)
