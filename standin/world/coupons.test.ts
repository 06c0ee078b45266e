/*
 * Takes sample coupons through two courses of life: one changes hands as a gift, the other is used
 * up and refunded. The coupons are live objects, so take, spend and giveBack change the very ones
 * that usable returned earlier.
 */
import { expect, it } from 'vitest'
import { createWorld } from '.'

const now = new Date(2027, 0, 1, 12)

it('a gift goes to whoever takes it first, whichever card it came with', () => {
  const { coupons, users, today } = createWorld('2027-01-01')
  const [giver, taker, late] = users
  const coupon = coupons.usable(giver.id, today).find(({ givable }) => givable)!
  const [first, second] = [coupons.offer(coupon.id, giver, today), coupons.offer(coupon.id, giver, today)]
  expect(() => coupons.take(first, giver, now)).toThrow('自己')
  coupons.take(second, taker, now)
  expect(coupon.userId).toBe(taker.id)
  expect(() => coupons.take(first, late, now)).toThrow('已被其他球友领取')
  expect(coupons.gift(first).takerId).toBe(taker.id)
  expect(() => coupons.offer(coupon.id, giver, today)).toThrow('没有找到')

  const card = coupons.usable(giver.id, today).find(({ type }) => type === 2)!
  expect(() => coupons.offer(card.id, giver, today)).toThrow('仅限本人')
})

it('a count card is used up round by round, and a refund gives the round back', () => {
  const { coupons, users, today } = createWorld('2027-01-01')
  const card = coupons.usable(users[0].id, today, 'golf', 1).find(({ type }) => type === 2)!
  for (let round = card.left; round > 0; round--) coupons.spend([card.id], now)
  // The loop has brought left from 3 to 0, which stateOf answers with 1 and usable leaves out.
  expect([coupons.stateOf(card, today), coupons.usable(users[0].id, today)]).toEqual([
    1,
    expect.not.arrayContaining([card]),
  ])
  // One return lifts left from 0 to 1, and that alone makes the card usable again.
  coupons.giveBack([card.id])
  expect([card.left, coupons.stateOf(card, today)]).toEqual([1, 0])
})
