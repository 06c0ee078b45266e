import { afterCoupon, cents, saving, type Yuan } from './money'

/**
 * What a card says about a price: what is left to pay with the user's largest coupon, what that saves, and what comes
 * back after a first order (0: nothing, so no line).
 */
export function couponPrice(price: Yuan, userMaxPrice: Yuan, hasPayMoney: number, most = Infinity) {
  const estimated = afterCoupon(price, userMaxPrice)
  return {
    estimated,
    saved: saving(price, userMaxPrice),
    cashBack: hasPayMoney <= 0 ? Math.min(estimated, most) : 0,
  }
}

/** 450 stays, 450.2 becomes 460: what a first order of a hotel gives back starts from there. */
export const upToTen = (price: Yuan) => Math.ceil(cents(price) / 1000) * 10
