import { expect, it } from 'vitest'
import { estimate, leastShares, sharePrice, unitPrice, welfarePrice } from './price'

const flash = { realPrice: 800, seckillPrice: 600, isNowSeckill: 1 }
const group = { ...flash, spellNeedNum: 3 }

it.each([
  { rule: 'the usual price', deal: { realPrice: 800, seckillPrice: 600 }, unit: 800, bar: 600 },
  { rule: 'a flash sale', deal: flash, unit: 600, bar: 400 },
  { rule: 'a promotion before a flash sale', deal: { ...flash, extensionPrice: 1000 }, unit: 1000, bar: 800 },
  { rule: 'a flash sale without a price', deal: { ...flash, extensionPrice: 0, seckillPrice: 0 }, unit: 800, bar: 600 },
  {
    rule: 'a flag that comes as a text',
    deal: { ...flash, isNowSeckill: '0' as unknown as number },
    unit: 800,
    bar: 600,
  },
  { rule: 'on request', deal: { ...flash, realPrice: 0 }, unit: 0, bar: undefined },
  { rule: 'sold from two shares on', deal: { realPrice: 800, minCount: 2 }, unit: 800, bar: 1400 },
  { rule: 'a price below nothing', deal: { realPrice: -5 }, unit: 0, bar: undefined },
])('$rule: $unit, and $bar with a coupon', ({ deal, unit, bar }) => {
  expect([unitPrice(deal), estimate(deal, 200, leastShares(deal as { minCount?: number }))]).toEqual([unit * 100, bar])
})

it.each([
  { rule: 'alone in a flash sale', deal: flash, isBuy: '1', price: 800 },
  { rule: 'in a flash sale', deal: flash, isBuy: undefined, price: 600 },
  { rule: 'for a group', deal: group, isBuy: '0', price: 600 },
  { rule: 'alone, from a page that knows of no group', deal: group, isBuy: undefined, price: 800 },
])('$rule a share costs $price', ({ deal, isBuy, price }) => expect(sharePrice(deal, isBuy)).toBe(price * 100))

it('never shows less than nothing', () => expect([welfarePrice(880), welfarePrice(30)]).toEqual([830, 0]))
