/*
 * Checks sums, coupons and prices in yuan, which are reckoned in whole cents so that results can
 * be compared exactly.
 */
import { expect, it } from 'vitest'
import { afterCoupon, isPriced, minus, saving, sum, times, yuan } from './money'

// For half a cent: 1005 cents × 0.9 is 904.5, which rounds to 905.
it.each([
  { rule: 'no binary fractions in a product', is: times(459, 0.7), yuan: 321.3 },
  { rule: 'half a cent counts as one', is: times('10.05', 0.9), yuan: 9.05 },
  { rule: 'no binary fractions in a sum', is: sum('0.1', 0.2, null, ''), yuan: 0.3 },
  { rule: 'no binary fractions in a difference', is: minus(0.3, 0.1), yuan: 0.2 },
  { rule: 'a coupon never gives money back', is: afterCoupon(100, 300), yuan: 0 },
  { rule: 'a coupon saves no more than the price', is: saving(100, 300), yuan: 100 },
  { rule: 'a text that is no amount counts as nothing', is: sum('--', 5), yuan: 5 },
])('$rule', ({ is, yuan }) => expect(is).toBe(yuan))

it('writes amounts without padding', () => expect([30000, 32130, 5].map(yuan)).toEqual(['300', '321.3', '0.05']))

it('sells nothing without a price', () => {
  // `isPriced` takes any number of prices, so passed bare to `filter` it would read the index as
  // one, too.
  expect([null, undefined, '', 0, '0.00', -5, '--'].filter(price => isPriced(price))).toEqual([])
  expect([isPriced('0.01'), isPriced(680, 450), isPriced(680, null), isPriced()]).toEqual([true, true, false, false])
})
