import type { TripCardAmounts, TripCardPayer, TripCardQuote } from '@/backend/tripCard'
import { cents } from './money'

type Row = Pick<TripCardPayer, 'toPay' | 'isShareRoom' | 'couponMoney'>

const nothing: TripCardAmounts = {
  priceOnline: 0,
  priceOnlineSingle: 0,
  priceOnlineTotal: 0,
  priceOffline: 0,
  priceOfflineSingle: 0,
  priceOfflineTotal: 0,
}
const names = Object.keys(nothing) as (keyof TripCardAmounts)[]

/** Whoever has not chosen a room of his own shares one. */
export const sharesRoom = ({ isShareRoom }: Pick<TripCardPayer, 'isShareRoom'>) => isShareRoom !== 0

/** Cents. A coupon never gives money back. */
function amountsOf(row: Row, quote: TripCardQuote): TripCardAmounts {
  const alone = sharesRoom(row) ? 0 : 1
  const priceOnline = cents(quote.priceOnline)
  const priceOnlineSingle = alone * cents(quote.priceOnlineSingle)
  const priceOffline = cents(quote.priceOffline)
  const priceOfflineSingle = alone * cents(quote.priceOfflineSingle)
  return {
    priceOnline,
    priceOnlineSingle,
    priceOnlineTotal: Math.max(0, priceOnline + priceOnlineSingle - cents(row.couponMoney)),
    priceOffline,
    priceOfflineSingle,
    priceOfflineTotal: priceOffline + priceOfflineSingle,
  }
}

const each = (value: (name: keyof TripCardAmounts) => number) =>
  Object.fromEntries(names.map(name => [name, value(name)])) as unknown as TripCardAmounts

/** What each traveller costs, in yuan, and all together who are paid for now. Others keep what they had. */
export function priced<R extends Row>(rows: R[], quote: TripCardQuote): { rows: R[]; total: TripCardAmounts } {
  const chosen = rows.map(row => (row.toPay ? amountsOf(row, quote) : undefined))
  return {
    rows: rows.map((row, index) => {
      const own = chosen[index]
      return own ? { ...row, ...each(name => own[name] / 100) } : row
    }),
    total: each(name => chosen.reduce((sum, own) => sum + (own?.[name] ?? 0), 0) / 100),
  }
}

/** What coupons take off, in yuan. */
export const discountOf = (amounts: Partial<Record<keyof TripCardAmounts, number | null>>) =>
  (cents(amounts.priceOnline) + cents(amounts.priceOnlineSingle) - cents(amounts.priceOnlineTotal)) / 100

/**
 * Rooms are shared by two. Somebody without a partner can be paid for only while another one waits, on the list or
 * among the members, who may share with him later.
 */
export function leavesSomebodyAlone(rows: TripCardPayer[], payers: TripCardPayer[], isAwaited = false) {
  const paid = payers.filter(({ payState, isShareRoom }) => payState === 1 && isShareRoom === 1)
  const sharers = paid.length + rows.filter(row => row.toPay && sharesRoom(row)).length
  return sharers % 2 === 1 && !isAwaited && !rows.some(({ toPay, isDel }) => !toPay && !isDel)
}
