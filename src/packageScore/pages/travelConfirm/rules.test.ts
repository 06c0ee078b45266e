import { expect, it } from 'vitest'
import { extrasOf, followed, sentExtras, totalOf, withNumbers } from './rules'

const table = { type: 4, id: 7, price: 500, isOnlinePay: 0 }
const boat = { type: 3, id: 8, price: '200', isOnlinePay: 1 }
const journeyJson = JSON.stringify([
  { dataList: [{ type: 1, id: 1 }, table] },
  {},
  { dataList: [boat, { type: 2, id: 2 }] },
])

it('bills travellers, rooms alone and what is paid online, less the coupon', () => {
  const extras = extrasOf({ journeyJson }).map(extra => ({ ...extra, num: 2 }))
  expect(extras.map(({ id, day }) => [id, day])).toEqual([
    [7, 1],
    [8, 3],
  ])
  const bill = { unit: 100_000, count: 2, needPrice: 300, extras, coupon: 100 }
  expect(totalOf(bill)).toBe(2600)
  expect(totalOf({ ...bill, coupon: 9000 })).toBe(0)
  expect(totalOf({ unit: 29_990, count: 3, needPrice: 0, extras: [], coupon: null })).toBe(899.7)
  expect(sentExtras(extras)).toEqual([{ count: 2, day: 3, id: 8, name: '', type: 3, price: '200' }])
})

it('lets everybody who joins take what the others take, and nothing else', () => {
  const [first, second] = extrasOf({ journeyJson })
  const nums = (change: 1 | -1) => followed([{ ...first, num: 1 }, second], change).map(({ num }) => num)
  expect([nums(1), nums(-1)]).toEqual([
    [2, 0],
    [0, 0],
  ])
})

it('keeps the numbers of lunch and dinner apart when the journey is loaded again', () => {
  const meals = extrasOf({ journeyJson: JSON.stringify([{ dataList: [table, table, boat] }]) })
  const before = meals.map((extra, index) => ({ ...extra, num: index }))
  expect(withNumbers(meals, before).map(({ num }) => num)).toEqual([0, 1, 2])
})

it.each([null, '{', '{}', '[null]', '[{"dataList":[null]}]'])(
  'finds nothing in the damaged journey %s',
  journeyJson => {
    expect(extrasOf({ journeyJson })).toEqual([])
  },
)
