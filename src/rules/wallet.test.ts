import { expect, it } from 'vitest'
import type { HeldCoupon } from '@/backend/coupons'
import { amountOf, grouped, groundOf } from './wallet'

const coupon = (type: number, couponId: number, couponOrderId: number, addTime = '2027-01-01', state = 0) =>
  ({ type, couponId, couponOrderId, addTime, state }) as HeldCoupon

it('puts equal coupons on one card, cards with uses apart, and the newest first', () => {
  const { strip, list } = grouped([
    coupon(3, 7, 1),
    coupon(4, 7, 2),
    coupon(2, 8, 3, '2027-01-03'),
    coupon(3, 7, 4, '2027-01-09'),
    coupon(2, 8, 7, '2027-01-02'),
    coupon(4, 9, 5, '2027-01-05'),
    coupon(4, 7, 6),
  ])
  const ids = (groups: HeldCoupon[][]) => groups.map(group => group.map(one => one.couponOrderId))
  expect(ids(list)).toEqual([[3], [7], [1, 4]])
  expect(ids(strip)).toEqual([[5], [2, 6]])
})

it.each([
  [{ type: 1, subtract: 50, money: 0 }, 50],
  [{ type: 1, subtract: 50, money: null }, 50],
  [{ type: 3, subtract: 0, money: 100 }, 100],
  [{ type: 2, subtract: 0, money: 0 }, 0],
] as const)('%j takes off ￥%d', (coupon, amount) => expect(amountOf(coupon)).toBe(amount))

it.each([
  { what: 'one cash coupon', group: [coupon(3, 1, 1)], ground: 'wraps/xianjin419c.png' },
  { what: 'several', group: [coupon(3, 1, 1), coupon(3, 1, 2)], ground: 'wraps/xianjin419cb.png' },
  { what: 'several used ones', group: [coupon(3, 1, 1, '', 1), coupon(3, 1, 2)], ground: 'wraps/xianjinused4201.png' },
  { what: 'an unknown state', group: [coupon(1, 1, 1, '', 2)], ground: 'wraps/manjian419b.png' },
  { what: 'goods', group: [coupon(5, 1, 1)], ground: '' },
])('$what: $ground', ({ group, ground }) => expect(groundOf(group)).toBe(ground))
