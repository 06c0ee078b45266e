import type { PriceRow } from '@/backend/golfOrder'
import { minus, sum, type Yuan } from '@/rules/money'
import { discount } from './coupons'
import { isOpen, type Player } from './players'
import { priceRows, type TeeTime } from './teeTimes'

/** Always reckoned from the row, so doing it twice changes nothing. A price without an online part takes no coupons. */
function priced(player: Player, row: PriceRow): Player {
  const coupons = row.priceOnline > 0 ? player.coupons : []
  const specialPrice = discount(row, coupons)
  const priceOnline = minus(row.priceOnline, specialPrice)
  return { ...player, coupons, priceInfo: { ...row, priceOnline, specialPrice } }
}

/** The row that a player's price was taken from. */
export const rowOf = (player: Player | undefined, teeTime: TeeTime) =>
  priceRows(teeTime).find(({ userRole }) => userRole === player?.priceInfo?.userRole)

/**
 * Prices the open players: each at the role that was chosen for him or that he was booked at, the others at the page's.
 * A block without that role has its first one for them, and the next block may have it again.
 */
export function repriced(players: Player[], teeTime: TeeTime, userRole: number) {
  const rows = priceRows(teeTime)
  if (!rows.length) return players
  return players.map(player => {
    if (!isOpen(player)) return player
    const { share, userRole: own } = player
    const row =
      rows.find(one => one.userRole === own) ??
      rows.find(({ priceName }) => priceName && priceName === share?.priceName) ??
      rows.find(one => one.userRole === userRole) ??
      rows[0]
    return priced(player, row)
  })
}

/** Another day: prices and coupons start over. */
export const unpriced = (players: Player[]) => players.map(player => ({ ...player, priceInfo: undefined, coupons: [] }))

/** Before coupons, online and at the club together, for everybody whose price is known. */
export const fullPrices = (players: Player[]): Yuan[] =>
  players.flatMap(player => {
    const { priceInfo: price } = player
    return isOpen(player) && price ? sum(price.priceOnline, price.specialPrice, price.priceOffline) : []
  })

/** What the user pays now, and at the club. */
export function totals(players: Player[]) {
  const paid = players.filter(({ checkPay }) => checkPay).map(({ priceInfo }) => priceInfo)
  return {
    totalPriceOnline: sum(...paid.map(price => price?.priceOnline)),
    totalPriceOffline: sum(...paid.map(price => price?.priceOffline)),
    specialPrice: sum(...paid.map(price => price?.specialPrice)),
  }
}
