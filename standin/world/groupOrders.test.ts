/*
 * Takes one sample order with groups through several bookings: one with a coupon, some that are
 * refused, and at last a payment for two players with a reduction. Once that is settled, paying
 * for or removing the paid share is refused.
 */
import { expect, it } from 'vitest'
import type { GroupCost, GroupOrder } from '@/backend/groupOrder'
import { createWorld } from '.'
import { samples } from './samples'

it('an order in groups is priced here, with coupons or a reduction, and each share is paid once', () => {
  const now = new Date(2027, 0, 1, 10)
  const world = createWorld('2027-01-01')
  const [me, , zhou] = world.users
  const order = world.golfOrders.find(samples.teeTimeInGroups)!
  const [coupon] = world.coupons.usable(me.id, world.today, 'golf', 1)
  const cost = (userId: number, given: Partial<GroupCost> = {}): GroupCost => ({
    stockId: order.id,
    userId,
    group: 1,
    isPay: 1,
    ...given,
  })
  const book = (golfCostDTOS: GroupCost[], fullReductionId?: number) => {
    const ask = { orderCode: order.code, golfCostDTOS, fullReductionId, linkManId: me.id } as GroupOrder
    const { childOrderCode } = world.groupOrders.book(ask, me)
    return world.payables.find(childOrderCode, now)!
  }
  const withCoupon = cost(me.id, { couponId: coupon.id })

  // The price less the subsidy of 20 is 1160, and the second player is sent along without paying.
  expect(book([withCoupon, cost(zhou.id, { isPay: 0 })]).cents).toBe((1160 - coupon.money) * 100)
  expect(() => book([withCoupon, cost(zhou.id, { couponId: coupon.id })])).toThrow('不能重复使用')
  expect(() => book([withCoupon, cost(zhou.id)], 2)).toThrow('满减券不可用')
  expect(() => book([cost(me.id)], 2)).toThrow('满减券不可用')
  const both = book([cost(me.id), cost(zhou.id)], 2)
  // Two players at 1160 make 2320, enough for the offer that starts at 2000; less 120 that is 2200
  // yuan, here in cents.
  expect(both.cents).toBe(220000)
  expect(world.payables.settle(both.childOrderCode, now)).toBe(true)
  expect(() => book([cost(me.id)])).toThrow('已支付')
  expect(() => world.groupOrders.remove(order.shares[0].id, me)).toThrow('已支付')
})
