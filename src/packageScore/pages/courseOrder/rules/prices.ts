import type { GolfCoupon, PriceRow } from '@/backend/golfOrder'
import { minus, sum, type Yuan } from '@/rules/money'
import { discount } from './coupons'
import { isOpen, type Player } from './players'
import { priceRows, type TeeTime } from './teeTimes'

/** Always reckoned from the row, so doing it twice changes nothing. A price without an online part takes no coupons. */
export function priced(
  player: Player,
  row: PriceRow,
  priceIndex: number,
  chosen: GolfCoupon[] = player.coupons,
): Player {
  const coupons = row.priceOnline > 0 ? chosen : []
  const specialPrice = discount(row, coupons)
  const priceOnline = minus(row.priceOnline, specialPrice)
  return { ...player, coupons, priceInfo: { ...row, priceOnline, specialPrice, priceIndex } }
}

/** The price that an order has kept for a share that waits to be paid. */
const bookedRow = ({ share, priceInfo }: Player, rows: PriceRow[]) =>
  priceInfo ? undefined : rows.find(({ priceName }) => priceName && priceName === share?.priceName)

/** The row that a player's price was taken from. */
export const rowOf = (player: Player | undefined, teeTime: TeeTime) =>
  priceRows(teeTime).find(({ userRole }) => userRole === player?.priceInfo?.userRole)

/**
 * Prices the open players. Who has a price of this block, or was booked at one, keeps its role; the others start with
 * the page's. A role that the block lacks becomes that of its first row, also for the players after him.
 */
export function repriced(players: Player[], teeTime: TeeTime, userRole: number) {
  const rows = priceRows(teeTime)
  if (!rows.length) return { players, userRole }
  let role = userRole
  const all = players.map(player => {
    if (!isOpen(player)) return player
    const kept = player.priceInfo?.priceIndex === teeTime.priceIndex ? rowOf(player, teeTime) : undefined
    const own = kept ?? bookedRow(player, rows)
    const row = own ?? rows.find(one => one.userRole === role) ?? rows[0]
    if (!own) role = row.userRole
    return priced(player, row, teeTime.priceIndex)
  })
  return { players: all, userRole: userRole || role }
}

export function withRole(player: Player, teeTime: TeeTime, userRole: number) {
  const row = priceRows(teeTime).find(one => one.userRole === userRole)
  return row ? priced(player, row, teeTime.priceIndex) : player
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
