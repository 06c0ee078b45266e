import type { SetMealInfo } from '@/backend/setMeal'
import { afterCoupon, cents } from '../money'

type Prices = Pick<
  SetMealInfo,
  'realPrice' | 'seckillPrice' | 'extensionPrice' | 'isNowSeckill' | 'spellNeedNum' | 'isEnd'
>

/** The flash price is for a whole group. */
export const isSoldToGroups = ({ isNowSeckill, spellNeedNum }: Prices) =>
  Boolean(isNowSeckill) && Number(spellNeedNum) > 0

/** Cents for one share, as orders are priced. */
export const unitPrice = ({ extensionPrice, isNowSeckill, seckillPrice, realPrice }: Prices) =>
  cents(extensionPrice) || (isNowSeckill ? cents(seckillPrice) : 0) || cents(realPrice)

/** Cents for one share on the order page: `isBuy` is "1" for buying alone and "0" for starting a group. */
export function sharePrice(deal: Prices, isBuy?: string) {
  const alone = isBuy === '1' || (isBuy !== '0' && isSoldToGroups(deal))
  return unitPrice(alone ? { ...deal, isNowSeckill: 0 } : deal)
}

/** What the buy bar shows, in yuan; nothing for a package that is priced on request. */
export function barPrice(deal: Prices, userMaxPrice: number) {
  if (!(Number(deal.realPrice) > 0)) return undefined
  return afterCoupon(deal.extensionPrice || (deal.isNowSeckill ? deal.seckillPrice : deal.realPrice), userMaxPrice)
}

/** What cards and welfare panels show, in yuan: everybody has this coupon. */
export const welfarePrice = (price: number | null | undefined) => afterCoupon(price, 50)
