import { expect, it } from 'vitest'
import { couponPrice, upToTen } from './couponPrice'

it.each([
  { rule: 'the coupon is taken off', price: 300, coupon: 50, paid: 1, shown: [250, 50, 0] },
  { rule: 'a coupon above the price makes it free', price: 30, coupon: 50, paid: 0, shown: [0, 30, 0] },
  { rule: 'a first order comes back', price: 300, coupon: 50, paid: 0, shown: [250, 50, 250] },
  { rule: 'what comes back has a limit', price: 25000, coupon: 50, paid: 0, shown: [24950, 50, 20000] },
  { rule: 'cents stay whole', price: 329.9, coupon: 50.1, paid: 0, shown: [279.8, 50.1, 279.8] },
  { rule: 'a missing price is none', price: null, coupon: 50, paid: 0, shown: [0, 0, 0] },
])('$rule', ({ price, coupon, paid, shown }) => {
  const { estimated, saved, cashBack } = couponPrice(price, coupon, paid, 20000)
  expect([estimated, saved, cashBack]).toEqual(shown)
})

it('raises a price to the next ten yuan', () => {
  expect([450, 450.2, 0.5, null].map(upToTen)).toEqual([450, 460, 10, 0])
})
