import { expect, it } from 'vitest'
import { afterHotelCoupon, cashWorth, couponPrice, hotelSaving, upToTen } from './couponPrice'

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

it.each([
  { price: 300, coupon: 50, left: 250, saved: 50 },
  { price: 180, coupon: 200, left: 180, saved: 0 },
  { price: 200, coupon: 200, left: 200, saved: 0 },
  { price: 200.01, coupon: 200, left: 0.01, saved: 200 },
  { price: null, coupon: 50, left: 0, saved: 0 },
])('a room of ￥$price costs ￥$left with a coupon of ￥$coupon', ({ price, coupon, left, saved }) => {
  expect([afterHotelCoupon(price, coupon), hotelSaving(price, coupon)]).toEqual([left, saved])
})

it('adds up cash coupons only', () => {
  const [round, cash, reduction] = [
    { type: 2, money: 1180 },
    { type: '3', money: '50.5' },
    { type: 1, money: 100 },
  ]
  expect([cashWorth(), cashWorth([{ money: 50 }, { money: null }]), cashWorth([round, cash, reduction])]).toEqual([
    0, 50, 50.5,
  ])
})

it('raises a price to the next ten yuan', () => {
  expect([450, 450.2, 0.5, null].map(upToTen)).toEqual([450, 460, 10, 0])
})
