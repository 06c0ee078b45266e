import type { SetMealInfo } from '@/backend/setMeal'
import { afterCoupon, cents, isPriced } from '../money'

type Prices = Pick<
  SetMealInfo,
  'realPrice' | 'seckillPrice' | 'extensionPrice' | 'isNowSeckill' | 'spellNeedNum' | 'isEnd' | 'minCount'
>

/** Flags may come as texts: "0" is none. */
export const isFlashSale = ({ isNowSeckill }: Pick<SetMealInfo, 'isNowSeckill'>) => Number(isNowSeckill) > 0

/** The flash price is for a whole group. */
export const isSoldToGroups = (deal: Prices) => isFlashSale(deal) && Number(deal.spellNeedNum) > 0

/** Cents for one share, as orders are priced; 0 for a package that is priced on request. */
export function unitPrice(deal: Prices) {
  const { realPrice, extensionPrice, seckillPrice } = deal
  if (!isPriced(realPrice)) return 0
  return cents([extensionPrice, isFlashSale(deal) ? seckillPrice : 0].find(price => isPriced(price)) ?? realPrice)
}

/** Cents for one share on the order page: `isBuy` is "1" for buying alone and "0" for starting a group. */
export function sharePrice(deal: Prices, isBuy?: string) {
  const alone = isBuy === '1' || (isBuy !== '0' && isSoldToGroups(deal))
  return unitPrice(alone ? { ...deal, isNowSeckill: 0 } : deal)
}

/** How many shares an order starts with. */
export const leastShares = (deal: Pick<SetMealInfo, 'minCount'> | null | undefined) =>
  Math.max(1, Number(deal?.minCount) || 0)

/** So many shares with a coupon, in yuan; nothing for a package that is priced on request. */
export function estimate(deal: Prices, coupon: number, shares = 1) {
  const unit = sharePrice(deal)
  return unit ? afterCoupon((unit * shares) / 100, coupon) : undefined
}

/** With the coupon that newcomers are given. */
export const welfarePrice = (price: number | null | undefined) => afterCoupon(price, 50)
