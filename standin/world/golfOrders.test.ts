/*
 * Runs bookings against a fresh world for each case and checks refusals, payment and refund. The
 * shop helper builds players, orders and coupon use from the prices in that world, so a test can
 * bend one value and leave the rest right. The first test shows that a refused order leaves the
 * tee time untouched; the other two follow an order through booking, settling, booking again and
 * refund.
 */
import { describe, expect, it } from 'vitest'
import type { GolfCost, NewGolfOrder } from '@/backend/golfOrder'
import { createWorld } from '.'
import { stateOf } from './golfOrders'

/**
 * Months count from 0, so this is 10:00 on 1 January, the day the world begins.
 */
const now = new Date(2027, 0, 1, 10)
const date = '2027-01-12'

function shop() {
  const world = createWorld('2027-01-01')
  const [me] = world.users
  // Read from the first block, which the orders below name with priceIndex 0, so the amounts agree
  // with what book reckons.
  const price = world.teeSheets.blocks(1021, date, world.today)[0].list32![0].priceOnline
  const player = (given: Partial<GolfCost> = {}): GolfCost => ({
    isPay: 1,
    childOrderId: 0,
    userId: me.id,
    userName: me.name,
    priceOnline: price,
    priceOffline: 0,
    specialPrice: 0,
    userRole: 1,
    priceName: '访客',
    ...given,
  })
  const order = (golfCostDTOS: GolfCost[], given: Partial<NewGolfOrder> = {}): NewGolfOrder => {
    const total = (key: 'priceOnline' | 'priceOffline' | 'specialPrice') =>
      golfCostDTOS.reduce((sum, cost) => sum + (cost[key] ?? 0), 0)
    return {
      golfId: 1021,
      name: '',
      reserveDate: date,
      reserveTime: '08:00',
      linkMan: '',
      phone: '',
      remark: '',
      golfCostDTOS,
      showPic: '',
      merchantId: 1,
      merchantName: '平台自营',
      bigTitle: '',
      title: '',
      totalPriceOnline: total('priceOnline'),
      totalPriceOffline: total('priceOffline'),
      totalSpecialPrice: total('specialPrice'),
      priceIndex: 0,
      ...given,
    }
  }
  const [fifty] = world.coupons.usable(me.id, world.today, 'golf')
  // Online price and discount have to add up to the listed price: at 660 with 50 off, book expects
  // 610 and 50.
  const withCoupon = player({ couponIds: [fifty.id], priceOnline: price - 50, specialPrice: 50 })
  const book = (ask: NewGolfOrder, user = me) => world.golfOrders.book(ask, user, now)
  return { world, me, price, player, order, withCoupon, fifty, book }
}
type Shop = ReturnType<typeof shop>

describe('an order', () => {
  it.each<[string, (shop: Shop) => NewGolfOrder, string]>([
    ['price', ({ player, order }) => order([player({ priceOnline: 1 })]), '价格已更新'],
    ['total', ({ player, order }) => order([player()], { totalPriceOnline: 0 }), '价格已更新'],
    ['discount without a coupon', ({ withCoupon, order }) => order([{ ...withCoupon, couponIds: [] }]), '价格已更新'],
    ['coupon used twice', ({ withCoupon, order }) => order([withCoupon, withCoupon]), '不能重复使用'],
    ['time that is not on offer', ({ player, order }) => order([player()], { reserveTime: '08:05' }), '刚刚被订走'],
    ['group that is too large', ({ player, order }) => order(Array(5).fill(player())), '仅剩4个球位'],
  ])('with a wrong %s is refused', (_, ask, msg) => {
    const any = shop()
    expect(() => any.book(ask(any))).toThrow(msg)
    // The four places are still free, since prices are checked before places are taken and a group
    // too large takes none.
    expect(any.world.teeSheets.free(1021, date, '08:00')).toBe(4)
  })

  it('is taken once, and its coupon is gone once it is paid', () => {
    const { world, me, order, withCoupon, fifty, book, price } = shop()
    const { orderCode, childOrderCode } = book(order([withCoupon]))
    expect(() => book(order([withCoupon]))).toThrow('您已提交过该时段的订单')
    expect(world.payables.find(childOrderCode, now)?.cents).toBe((price - 50) * 100)

    const [{ id }] = world.golfOrders.find({ orderCode })!.shares
    // Naming the order and the share completes the same order instead of making a second one. The
    // new payment closes the first, so settling that one gives false.
    const again = book(order([{ ...withCoupon, childOrderId: id }], { orderCode }))
    expect(world.payables.settle(childOrderCode, now)).toBe(false)
    expect(world.payables.settle(again.childOrderCode, now)).toBe(true)
    expect(world.coupons.usable(me.id, world.today).map(coupon => coupon.id)).not.toContain(fifty.id)
    expect(() => book(order([{ ...withCoupon, childOrderId: id }], { orderCode }))).toThrow('已支付')
  })

  it('gives place, coupon and money of one share back', () => {
    const { world, me, order, player, withCoupon, fifty, book } = shop()
    const friend = world.users[1]
    const before = me.paid
    const { orderCode, childOrderCode } = book(order([withCoupon, player({ userId: friend.id })]))
    world.payables.settle(childOrderCode, now)
    const booked = world.golfOrders.find({ orderCode })!
    const [mine, other] = booked.shares

    expect(() => world.golfOrders.refund(mine.id, '有事', friend, now)).toThrow('只能由付款人申请')
    world.golfOrders.refund(mine.id, '有事', me, now)
    expect(() => world.golfOrders.refund(mine.id, '有事', me, now)).toThrow('请勿重复提交')
    expect(stateOf(booked, mine, now)).toBe(4)
    // Exactly one minute after the request is already enough, because stateOf compares with >=.
    expect(stateOf(booked, mine, new Date(now.getTime() + 60_000))).toBe(5)
    expect(stateOf(booked, other, now)).toBe(1)
    // Two of the four places were taken and one came back.
    expect(world.teeSheets.free(1021, date, '08:00')).toBe(3)
    expect(world.coupons.usable(me.id, world.today)).toContain(fifty)
    // Settling added both shares and the refund took mine off again, which leaves the friend's,
    // paid for by me.
    expect(me.paid).toBe(before + other.online)
  })
})
