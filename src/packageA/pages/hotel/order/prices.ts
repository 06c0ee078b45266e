import type { CancellationPolicy, HotelGuest, HotelStockOption } from '@/backend/hotel'
import { hotelSaving } from '@/rules/couponPrice'
import { cents, minus, sum, times, yuan, type Yuan } from '@/rules/money'

/** A price option as the form shows it. The chosen one is stored with the order, mark included. */
export interface PriceOption extends HotelStockOption {
  selected?: 0 | 1
}

/** What the foot of the form shows. Amounts are texts with two decimals once a coupon has been taken off them. */
export interface Totals {
  /** To pay; 0 while no option is chosen. */
  totalPrice: number | string
  /** The estimate that stands there meanwhile. */
  hotelDefaultPrice: number | string
  /** 0 without a coupon. */
  couponOrderId: number | string
  couponMoney: number
}

export const chosenOf = (options: PriceOption[]) => options.find(({ selected }) => selected === 1)

export const choose = (options: PriceOption[], chosen: PriceOption): PriceOption[] =>
  options.map(option => ({ ...option, selected: option === chosen ? 1 : 0 }))

const isFinal = ({ cancellationPolicies }: PriceOption) =>
  Boolean(cancellationPolicies?.some(({ isOver }) => Number(isOver) === 1))
const deadlines = ({ cancellationPolicies }: PriceOption) => (cancellationPolicies ?? []).map(({ from }) => from).join()

/**
 * The option that was chosen, in another answer: the same board and no other terms of cancellation. Several may have
 * them; then it is the one at the nearest price, for `times` as many rooms.
 */
export function keptOption(options: PriceOption[], chosen: PriceOption, times = 1): PriceOption | undefined {
  const alike = options.filter(option => option.boardName === chosen.boardName && isFinal(option) === isFinal(chosen))
  const same = alike.filter(option => deadlines(option) === deadlines(chosen))
  const change = ({ net }: PriceOption) => Math.abs(cents(net) - cents(chosen.net) * times)
  return (same.length ? same : alike).sort((one, other) => change(one) - change(other))[0]
}

export const estimate = (rooms: number, nights: number, priceAvg: Yuan) => times(priceAvg, rooms * nights)

/** The coupon takes the place of the one before. Nothing when the stay costs no more than it is worth. */
export function withCoupon(totals: Totals, coupon: { couponId: number | string; money?: Yuan }): Totals | undefined {
  const price = cents(totals.totalPrice) ? sum(totals.totalPrice, totals.couponMoney) : totals.hotelDefaultPrice
  if (!hotelSaving(price, coupon.money)) return undefined
  const less = cents(coupon.money) - cents(totals.couponMoney)
  const reduced = (amount: Yuan) => (Math.max(0, cents(amount) - less) / 100).toFixed(2)
  return {
    totalPrice: cents(totals.totalPrice) ? reduced(totals.totalPrice) : 0,
    hotelDefaultPrice: reduced(totals.hotelDefaultPrice),
    couponOrderId: coupon.couponId,
    couponMoney: cents(coupon.money) / 100,
  }
}

/** What as many bookings of one room would save; 0 when they cost the same or more. */
export const splitSaving = (oneRoomPrice: Yuan, rooms: number, net: Yuan) =>
  rooms > 1 && cents(oneRoomPrice) > 0 ? Math.max(0, minus(net, times(oneRoomPrice, rooms))) : 0

/** What a cancellation costs. The coupon covers its part of it. */
export const charge = ({ amount }: CancellationPolicy, couponMoney: Yuan) => Math.max(0, minus(amount, couponMoney))

/** What is asked before the order is made. */
export function confirmation(
  stay: { checkInDate: string; checkOutDate: string },
  guests: HotelGuest[],
  option: PriceOption,
  couponMoney: Yuan,
) {
  const names = guests.map(({ realName }) => realName).join(',')
  const terms = (option.cancellationPolicies ?? []).map(term =>
    Number(term.isOver) === 1
      ? '，预订成功后不可退改'
      : `，${term.from ?? ''}后取消扣￥${yuan(cents(charge(term, couponMoney)))}`,
  )
  return `${stay.checkInDate}入住${stay.checkOutDate}退房，用${guests.length}间，入住人：${names}${terms.join('')}`
}
