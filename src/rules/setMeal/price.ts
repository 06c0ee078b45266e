import type { SetMealInfo } from '@/backend/setMeal'
import { afterCoupon, cents } from '../money'

type Prices = Pick<
  SetMealInfo,
  'realPrice' | 'seckillPrice' | 'extensionPrice' | 'isNowSeckill' | 'spellNeedNum' | 'isEnd'
>

/** Flags may come as texts: "0" is none. */
export const isFlashSale = ({ isNowSeckill }: Pick<SetMealInfo, 'isNowSeckill'>) => Number(isNowSeckill) > 0

/** The flash price is for a whole group. */
export const isSoldToGroups = (deal: Prices) => isFlashSale(deal) && Number(deal.spellNeedNum) > 0

/** Cents for one share, as orders are priced. */
export const unitPrice = (deal: Prices) =>
  cents(deal.extensionPrice) || (isFlashSale(deal) ? cents(deal.seckillPrice) : 0) || cents(deal.realPrice)

/** Cents for one share on the order page: `isBuy` is "1" for buying alone and "0" for starting a group. */
export function sharePrice(deal: Prices, isBuy?: string) {
  const alone = isBuy === '1' || (isBuy !== '0' && isSoldToGroups(deal))
  return unitPrice(alone ? { ...deal, isNowSeckill: 0 } : deal)
}

/** What the buy bar shows, in yuan; nothing for a package that is priced on request. */
export function barPrice(deal: Prices, userMaxPrice: number) {
  if (!(Number(deal.realPrice) > 0)) return undefined
  return afterCoupon(deal.extensionPrice || (isFlashSale(deal) ? deal.seckillPrice : deal.realPrice), userMaxPrice)
}

/** What cards and welfare panels show, in yuan: everybody has this coupon. */
export const welfarePrice = (price: number | null | undefined) => afterCoupon(price, 50)
