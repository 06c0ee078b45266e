import { afterCoupon, cents, minus, saving, sum, type Yuan } from './money'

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

/** What a coupon takes off a hotel's price: nothing where it is worth as much or more, since no room is free. */
export const hotelSaving = (price: Yuan, coupon: Yuan) => (cents(price) > cents(coupon) ? cents(coupon) / 100 : 0)
export const afterHotelCoupon = (price: Yuan, coupon: Yuan) => minus(price, hotelSaving(price, coupon))

/** What cash coupons are worth together, in yuan. Among others they are those of type 3. */
export const cashWorth = (coupons: { type?: Yuan; money?: Yuan }[] = []) =>
  sum(...coupons.filter(({ type = 3 }) => Number(type) === 3).map(({ money }) => money))

/** 450 stays, 450.2 becomes 460: what a first order of a hotel gives back starts from there. */
export const upToTen = (price: Yuan) => Math.ceil(cents(price) / 1000) * 10
