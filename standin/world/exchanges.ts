/*
 * Books exchange coupons at stores, either for collection on a chosen day or for delivery by
 * courier. `add` checks a request and stores the booking, `cancel` ends it for its owner, and
 * `shown` turns it into the order that the client sees. No timer runs: the store's answer is
 * worked out from the booking's age whenever it is shown.
 */
import type { PhysicalOrder } from '@/backend/coupons'
import { addDays, dayText, localDate } from '@/rules/days'
import { refuse } from '../answer'
import { exchanged, stores, type Coupon, type Coupons } from './coupons'

/** Goods that somebody gets for an exchange coupon. */
interface Exchange {
  coupon: Coupon
  shopId: number
  /** "yyyy-MM-dd" for goods that are collected. */
  bookDate?: string
  code: string
  /** ms */
  madeAt: number
  /** How many codes the store has been shown. */
  codes: number
  /** 1 cancelled by the user, 2 refused by the store, 5 fetched. */
  end?: 1 | 2 | 5
}

const minute = 60_000

export class Exchanges {
  /**
   * Oldest first, and ended bookings stay: `of` relies on the order, `add` on the growing length.
   */
  private readonly all: Exchange[] = []

  /** The last one, whatever has come of it. */
  of = (couponId: unknown) => this.all.findLast(({ coupon }) => coupon.id === Number(couponId))

  add(coupon: Coupon, how: { shopId: unknown; bookDate?: string; shippingAddressId?: unknown }, now: Date) {
    const store = stores.find(({ id }) => id === Number(how.shopId)) ?? refuse('没有找到这家门店')
    const { bookDate } = how
    // Dates compare as text, and a coupon still counts on its `endDate` itself.
    if (coupon.type !== 5 || coupon.left <= 0 || coupon.endDate < dayText(now)) refuse('这张票券不能兑换')
    const before = this.of(coupon.id)
    // Only a cancelled or refused booking frees the coupon. An open one has no `end` and counts as
    // 0, so it blocks, as does a fetched one.
    if (before && ![1, 2].includes(before.end ?? 0)) refuse('这张票券已预约兑换')
    if (store.ifCourier ? !Number(how.shippingAddressId) : !bookDate)
      refuse(store.ifCourier ? '请选择收货地址' : '请选择到店日期')
    // Tomorrow is the earliest day, the coupon's `endDate` the last.
    if (!store.ifCourier && (bookDate! <= dayText(now) || bookDate! > coupon.endDate)) refuse('这一天不能兑换')
    // The length keeps codes apart within one millisecond: the first two bookings end in 0 and 1.
    const code = `DH${now.getTime()}${this.all.length}`
    // A date sent along for a courier store is dropped, because `shown` takes a booking with a
    // date for one that is collected.
    const day = store.ifCourier ? undefined : bookDate
    const made: Exchange = { coupon, shopId: store.id, bookDate: day, code, madeAt: now.getTime(), codes: 1 }
    this.all.push(made)
    return made
  }

  cancel(code: string, userId: number) {
    const found = this.all.find(one => one.code === code && one.coupon.userId === userId) ?? refuse('没有找到这个预约')
    if (found.end) refuse(found.end === 1 ? '预约已取消' : '这个预约不能取消了')
    found.end = 1
  }

  /** Stores confirm or send within a minute. */
  shown({ coupon, shopId, bookDate, code, madeAt, codes, end }: Exchange, now: Date): PhysicalOrder {
    // At 59,999 ms the state is still 0; from 60,000 ms it is 3 with a date and 4 without, unless
    // `end` overrides it.
    const answered = now.getTime() - madeAt >= minute
    const sent = answered && !bookDate
    return {
      orderCode: code,
      name: coupon.name,
      shopName: stores.find(({ id }) => id === shopId)!.name,
      bookDate: bookDate ?? null,
      remark: bookDate ? '请携带球包，营业时间 09:00-18:00' : null,
      state: end ?? (answered ? (bookDate ? 3 : 4) : 0),
      courierCompany: sent ? '顺达速运' : null,
      waybillNumber: sent ? `SD${code.slice(-10)}` : null,
      qrCode: String((Number(code.slice(-9)) * 7 + codes * 7919) % 100_000_000).padStart(8, '0'),
    }
  }
}

export function sampleExchanges(coupons: Coupons, today: string) {
  const exchanges = new Exchanges()
  const yesterday = localDate(addDays(today, -1))
  // Goes through the checks of `add`, so store 1 must be one for collection and the coupons must
  // last six more days. Booked as of yesterday, they are already answered today.
  const book = (couponId: number) =>
    exchanges.add(coupons.find(couponId)!, { shopId: 1, bookDate: addDays(today, 6) }, yesterday)
  book(exchanged.waiting)
  book(exchanged.refused).end = 2
  book(exchanged.fetched).end = 5
  return exchanges
}
