import { expect, it } from 'vitest'
import type { SetMealOrderInfo } from '@/backend/setMealOrder'
import { daysOf, overReason } from '@/flow/orderedPackage'
import { costsOf, hasPrices, hoursAndMinutes, itemLines, orderTotal, tripDue } from './rules'

it.each([
  [3724, '01', '02'],
  [89999, '24', '59'],
  [0, '00', '00'],
])('%i seconds are %s hours and %s minutes', (seconds, hours, minutes) =>
  expect(hoursAndMinutes(seconds)).toEqual({ hours, minutes }),
)

it.each([undefined, null, '', '{', 'null', '3', '{"list":null}', '{"list":[null]}'])(
  'an order without a readable plan or costs has none: %s',
  text => {
    const order = { infoJson: text, costArrJson: text } as SetMealOrderInfo
    expect([daysOf(order), costsOf(order)]).toEqual([[], []])
  },
)

it.each([
  [{ payState: 4 }, '该订单已关闭！'],
  [{ payState: 1, infoJson: '{"list":[[{"day":"2027-01-01"}],[{"day":"2027-01-02"}]]}' }, ''],
  [{ payState: 1, infoJson: '{"list":[[{"day":"2027-01-01"}]]}' }, '行程已结束'],
  // Its coupons are there, and friends may still buy some.
  [{ payState: 3, infoJson: null }, ''],
])('an order %j takes somebody more unless it is over: %s', (order, reason) =>
  expect(overReason(order as SetMealOrderInfo, '2027-01-02')).toBe(reason),
)

it('tells when a round starts and which room a night is in', () => {
  const round = { type: 1, day: '2027-01-19', dayTime: '08:12', dayBigTitle: '上午场', dayTitle: '18洞' }
  expect(itemLines(round)).toEqual(['2027-01-19 08:12 开球', '上午场 18洞'])
  const night = { type: 2, day: '2027-01-19', roomTitle: '海景双床房', boardName: null }
  expect(itemLines(night)).toEqual(['2027-01-19 入住', '海景双床房'])
})

it.each([
  [{ price: 880, count: 2 }, 1760],
  [{ price: 1280.5, count: 2, roomPayPrice: 300, projectPayPrice: null }, 2861],
  [{ price: 880, count: 2, roomPayPrice: 300, projectPayPrice: 99.9 }, 2159.9],
  [{ price: null, count: null }, 0],
])('an order %j comes to ￥%d in all', (order, total) => expect(orderTotal(order as SetMealOrderInfo)).toBe(total))

it('asks for the open shares of a guided trip, if all of them have a price', () => {
  const order = (...userList: object[]) => ({ userList }) as SetMealOrderInfo
  const covered = { payState: 0, reservePrice: 200, totalPrice: 0 }
  const open = order({ payState: 1, totalPrice: 900 }, { payState: 0, totalPrice: 2850 }, covered)
  expect([tripDue(open), hasPrices(open)]).toEqual([2850, true])
  expect(hasPrices(order({ payState: 0, totalPrice: 2850 }, { payState: 0 }))).toBe(false)
})
