import { expect, it, vi } from 'vitest'
import { cardPrice, hasJourney } from './rules'

it.each([
  { rule: 'the first price that there is', item: { realPrice: 0, price: 480, minPrice: 300 }, shown: ['priced', 480] },
  {
    rule: 'a flash sale',
    item: { realPrice: 399, isSeckill: 1, seckillPrice: 199 },
    shown: ['priced', 199],
  },
  { rule: 'a flash sale without a price of its own', item: { realPrice: 399, isSeckill: 1 }, shown: ['priced', 399] },
  { rule: 'a hotel by its cheapest room', item: { type: 3, price: 500, minPrice: 350 }, shown: ['hotel', 350] },
  { rule: 'a hotel whose cheapest room is not known', item: { type: 3, realPrice: 500 }, shown: ['hotel', 500] },
  { rule: 'a course without a price', item: { type: 2 }, shown: ['ask', 0] },
  { rule: 'a sight without a price', item: { type: 4 }, shown: ['none', 0] },
  { rule: 'closed, whatever it costs', item: { type: 2, isClosure: 1, minPrice: 680 }, shown: ['winter', 0] },
])('a card shows $rule', ({ item, shown }) => {
  const { kind, amount } = cardPrice({ id: 1, ...item })
  expect([kind, amount]).toEqual(shown)
})

it.each([
  { journeyJson: '[{"dataList":[{"type":1}]}]', marked: true, logged: 0 },
  { journeyJson: '[{"dataList":[]}]', marked: false, logged: 0 },
  { journeyJson: '', marked: false, logged: 0 },
  { journeyJson: '[]', marked: false, logged: 1 },
  { journeyJson: '[{', marked: false, logged: 1 },
])('a plan of $journeyJson: $marked', ({ journeyJson, marked, logged }) => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  expect(hasJourney({ id: 1, journeyJson })).toBe(marked)
  expect(log).toHaveBeenCalledTimes(logged)
  log.mockRestore()
})
