import type { CouponState, CouponType, HeldCoupon } from '@/backend/coupons'

/** Coupons that look alike and stand on one card; the first one speaks for all. */
export type CouponGroup = HeldCoupon[]

/** Grounds of the tickets by type and state; where a state has none, the usable one serves. Goods show their picture. */
const grounds: Partial<Record<CouponType, Partial<Record<CouponState, string>>>> = {
  1: { 0: 'manjian419b', 1: 'manjianused4201', 3: 'manjianout4201' },
  2: { 0: 'chishu1019', 1: 'chishuout1019', 3: 'chishuout1019' },
  3: { 0: 'xianjin419c', 1: 'xianjinused4201', 3: 'xianjinout4202' },
  5: {},
  9: { 0: 'cishu928', 1: 'cishuused1019', 3: 'cishuused1019' },
}

export function groundOf([{ type, state }, ...more]: CouponGroup) {
  const known = grounds[type]
  const name = known && (known[state] ?? known[0])
  if (!name) return ''
  const stacked = type === 3 && state === 0 && more.length > 0
  return `wraps/${name}${stacked ? 'b' : ''}.png`
}

/** Yuan that a coupon takes off; cards for rounds have no amount. */
export const amountOf = ({ type, subtract, money }: Pick<HeldCoupon, 'type' | 'subtract' | 'money'>) =>
  Number(type === 1 ? subtract : money) || 0

/** The backend's lists for forms may hold used and expired coupons. */
export const isOffered = ({ state }: { state?: number | null }) => !Number(state)

/** The day by which the first coupon of a pile has to be used. */
export const lastDay = (group: CouponGroup) =>
  group
    .flatMap(({ endDate }) => endDate || [])
    .sort()
    .at(0)

/** The coupons of a pile that a friend may get. */
export const givable = (group: CouponGroup) =>
  group.filter(({ state, isPresented }) => state === 0 && Number(isPresented) === 1)

/** Coupons of other types have no card here. */
export const hasCard = ([{ type }]: CouponGroup) => type in grounds

const newestFirst = (groups: Map<string, CouponGroup>) =>
  [...groups.values()].sort(([a], [b]) => String(b.addTime ?? '').localeCompare(String(a.addTime ?? '')))

/** Combinations stand in the strip, all others in the list; only equal cash coupons and reductions share a card there. */
export function grouped(coupons: HeldCoupon[]) {
  const [strip, list] = [new Map<string, CouponGroup>(), new Map<string, CouponGroup>()]
  for (const coupon of coupons) {
    const { type, couponId, couponOrderId } = coupon
    const alike = [1, 3, 4].includes(type)
    const groups = type === 4 ? strip : list
    const key = alike ? `kind ${couponId}` : `own ${couponOrderId}`
    groups.set(key, alike ? [...(groups.get(key) ?? []), coupon] : [coupon])
  }
  return { strip: newestFirst(strip), list: newestFirst(list) }
}

/** What the booking form has to know of a combination. */
export const combinationInfo = (coupon: HeldCoupon) => {
  const { couponId, couponOrderId, couponName, endDate, golfList, hotelList } = coupon
  const { golfCount, hotelCount, signTicket, usableCourt, usableHotel } = coupon
  const places = { golfList, hotelList, golfCount, hotelCount }
  return { couponId, couponOrderId, couponName, endDate, ...places, signTicket, usableCourt, usableHotel }
}
