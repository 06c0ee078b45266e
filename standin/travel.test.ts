/*
 * Follows a trip from the division of rooms through the order to the payment. Each test gets a new
 * server, and so a new world and a new login, which keeps orders and used coupons from reaching
 * the next test. With no payment delay an order is settled before the payment call answers, so its
 * details can be read right afterwards.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import type { SetMealCoupon } from '@/backend/setMealOrder'
import { createServer } from './server'

let server: Awaited<ReturnType<typeof createServer>>
let token: string
/**
 * The payload is spread last, so a call may replace the token.
 */
const ask = async (path: string, payload: object = {}) =>
  (await server.inject({ method: 'POST', url: `/api/${path}`, payload: { token, ...payload } })).json()
beforeEach(async () => {
  server = await createServer({ payDelay: 0 })
  token = (await ask('user/centre/app/doLogin', { type: 0, phone: '13800000001', code: '1234' })).data.token
})
afterEach(() => server.close())

const rooms = async (count: number, roomCount: number, setMealId = 39) =>
  ask('search/setMeal/json/addSetMailTravelBefore', { count, roomCount, setMealId })

// The spread counts people, not rooms: alone plus shared gives the travellers, and alone plus half
// of shared gives the rooms. For 4 travellers in 2.5 rooms that is 1 + 3 people and 1 + 1.5 rooms,
// where the half room is a bed beside a stranger.
it.each([
  [3, 1.5, { aloneRoom: 0, shareRoom: 3, shareWithStranger: 1 }],
  [3, 2, { aloneRoom: 1, shareRoom: 2, shareWithStranger: 0 }],
  [4, 2.5, { aloneRoom: 1, shareRoom: 3, shareWithStranger: 1 }],
  [1, 1, { aloneRoom: 1, shareRoom: 0, shareWithStranger: 0 }],
])('puts %i travellers into %d rooms', async (count, roomCount, spread) => {
  const { data } = await rooms(count, roomCount)
  expect(data).toMatchObject(spread)
  // Only those who sleep alone pay for it, so 3 travellers in 1.5 rooms owe nothing more.
  expect(data.needPrice).toBe(data.housePrice * spread.aloneRoom)
})

it('sells a trip at its own price only, and no more rooms than there are', async () => {
  // 60 people do fit into 30 rooms, so this can fail only for want of rooms; 3 people in 1 room
  // fail by the division itself.
  expect((await rooms(60, 30)).msg).toMatch(/^这一团只剩\d+间房/)
  expect((await rooms(3, 1)).msg).toContain('房间数与出行人数不符')

  const deal = (await ask('search/setMeal/getSetMealInfo', { id: 39 })).data
  const days: { dataList: { type: number; id: number; price: number; isOnlinePay: number }[] }[] = JSON.parse(
    deal.journeyJson,
  )
  const extra = days[0].dataList.find(({ isOnlinePay }) => isOnlinePay === 1)!
  const offered: SetMealCoupon[] = (await ask('search/setMeal/getSetMealCoupon', { userId: 1001 })).data
  const coupon = offered.find(({ state, type }) => !state && type === 3)!
  const { needPrice } = (await rooms(3, 2)).data
  // Three travellers in two rooms leave one alone, whose surcharge is in needPrice. Two extras are
  // added and the coupon is taken off the whole sum.
  const price = deal.realPrice * 3 + needPrice + 2 * extra.price - coupon.money!
  const order = {
    ...{ setMealId: '39', count: 3, roomCount: 2, couponId: coupon.couponId, couponName: '', payWay: 1 },
    payProjectList: [{ ...extra, day: 1, count: 2, name: '', price: 1 }],
    ...{ setMealName: '', price, payPrice: price },
  }
  const send = (change: object = {}) => ask('search/setMeal/json/addSetMailTravel', { ...order, ...change })
  expect((await send({ price: price - 1, payPrice: price - 1 })).msg).toBe('价格已更新，请重新确认总价')
  const { data: code, msg } = await send()
  expect([code, msg]).toEqual([expect.stringMatching(/^TC\d+_1$/), '成功'])

  // The payment has to name the type that fits the order: 8 is refused for this one and 5 is
  // taken.
  const pay = (orderType: number) => ask('trade/wxpay/createqccode', { orderCode: code, orderType, payType: 1 })
  expect((await pay(8)).msg).toBe('订单类型不符')
  const { prepayid } = await pay(5)
  await server.inject({ method: 'POST', url: `/files/sandbox/paid/${prepayid}` })
  const info = (await ask('search/setMeal/getSetMealOrderInfo', { orderCode: code })).data
  expect(info).toMatchObject({
    payPrice: price,
    price: deal.realPrice,
    roomPayPrice: needPrice,
    projectPayPrice: 2 * extra.price,
  })
})
