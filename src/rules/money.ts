/**
 * The backend speaks in yuan, as numbers or texts. What is reckoned with them is reckoned in whole cents:
 * 459 × 0.7 is 321.3, not 321.29999999999995.
 */
export type Yuan = number | string | null | undefined

export const cents = (yuan: Yuan) => Math.round((Number(yuan) || 0) * 100)

/** "300", "321.3": no padding, no grouping. */
export const yuan = (cents: number) => String(cents / 100)

export const sum = (...amounts: Yuan[]) => amounts.reduce<number>((total, amount) => total + cents(amount), 0) / 100
export const minus = (amount: Yuan, less: Yuan) => (cents(amount) - cents(less)) / 100
/** Rounded to the cent; the detour by text takes off what binary fractions add. */
export const times = (amount: Yuan, factor: number) =>
  Math.round(Number((cents(amount) * factor).toPrecision(12))) / 100

/**
 * No price, no sale: one that is missing, 0 or negative is none. Look at prices before coupons: they may cover all of
 * it. What is paid partly at the club has a price when the sum has one.
 */
export const isPriced = (...prices: Yuan[]) => prices.length > 0 && prices.every(price => cents(price) > 0)

/** "￥980+现付￥150": what is paid online, and what at the club; empty for neither. */
export const priceText = ({ priceOnline, priceOffline }: { priceOnline?: Yuan; priceOffline?: Yuan }) =>
  [Number(priceOnline) > 0 && `￥${priceOnline}`, Number(priceOffline) > 0 && `现付￥${priceOffline}`]
    .filter(Boolean)
    .join('+')

/** What a price comes to with the user's largest coupon; a coupon never gives money back. */
export const afterCoupon = (price: Yuan, coupon: Yuan) => Math.max(0, minus(price, coupon))
export const saving = (price: Yuan, coupon: Yuan) => Math.min(cents(price), cents(coupon)) / 100
