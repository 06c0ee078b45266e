/*
 * Runs package purchases end to end against an in-process server: ordering, paying, sharing an
 * order with a friend and booking a dated trip. Each test starts with a new server and two fresh
 * logins, held in module variables that the request helpers read, so those helpers work only once
 * `beforeEach` has run. An order reply carries its code in `data`; `pay` exchanges that code for a
 * prepayment id and then reports the id as paid. Refusals are matched on their `msg` text, so
 * rewording one on the server breaks a test.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import type { GolfOption, HotelOption, PlanCalendarEntry, UsableEntry } from '@/backend/setMeal'
import type { ItineraryItem, SetMealCoupon, SetMealOrderUser } from '@/backend/setMealOrder'
import { createServer } from './server'

let server: Awaited<ReturnType<typeof createServer>>
let me: string
let friend: string
/**
 * The default `token = me` is evaluated on each call, so it follows the current login. During the
 * first login of a test it is still undefined or left from the previous test.
 */
const ask = async (path: string, payload: object = {}, token = me, scene = '') => {
  const headers = { 'x-scene': scene }
  return (await server.inject({ method: 'POST', url: `/api/${path}`, payload: { token, ...payload }, headers })).json()
}
const logIn = async (phone: string) =>
  (await ask('user/centre/app/doLogin', { type: 0, phone, code: '1234' })).data.token
beforeEach(async () => {
  server = await createServer({ payDelay: 0 })
  ;[me, friend] = [await logIn('13800000001'), await logIn('13800000002')]
})
afterEach(() => server.close())

/**
 * `given` is spread last, so even an explicit `userId: undefined` replaces 1001 and then drops out
 * of the JSON.
 */
const slot = (given: Partial<SetMealOrderUser> = {}) => ({ userId: 1001, checkPay: 1, ...given })
/**
 * `more` comes last so that a caller can replace the empty `orderCode` and buy within an existing
 * order.
 */
const buy = (setMealId: number, userList: object[], more: object = {}, token = me, scene = '') =>
  ask(
    'search/setMeal/json/addSetMail220617',
    { orderCode: '', setMealId, count: userList.length, userList, isSpell: 0, isPrivate: 0, spellId: 0, ...more },
    token,
    scene,
  )
/**
 * Gives the refusal text when no prepayment id comes back, otherwise the numeric HTTP status of
 * the paid callback.
 */
const pay = async (code: string, token = me) => {
  const { prepayid, msg } = await ask('trade/wxpay/createqccode', { orderCode: code, orderType: 8, payType: 1 }, token)
  if (!prepayid) return msg
  return (await server.inject({ method: 'POST', url: `/files/sandbox/paid/${prepayid}` })).statusCode
}

it('refuses what it can not sell, and says why', async () => {
  const { realPrice } = (await ask('search/setMeal/getSetMealInfo', { id: 2 })).data
  const own = slot({ totalPrice: realPrice })
  expect((await buy(2, [slot({ totalPrice: realPrice - 1 })])).msg).toBe('价格已更新，请重新打开页面确认')
  expect((await buy(2, [own], {}, me, 'overtaken')).msg).toBe('该套餐刚刚售罄，请选择其他套餐')
  // The same request succeeds here without the scene header, and must do so before the next line
  // can be refused as a duplicate.
  expect((await buy(2, [own])).data).toMatch(/^TC\d+_1$/)
  expect((await buy(2, [own])).msg).toBe('订单已提交，请勿重复提交')
  // Seven places, one more than the six the refusal reports as left.
  const seven = Array.from({ length: 7 }, () => slot({ userId: undefined, checkPay: 0 }))
  expect((await buy(4, seven)).msg).toContain('库存仅剩6套')
  expect((await buy(11, [own])).msg).toBe('特惠套餐2份起购')
  expect((await buy(24, [own])).msg).toBe('该套餐已停止预订，请咨询客服')
})

it('lets a friend take the invited place and pay for it', async () => {
  const { realPrice } = (await ask('search/setMeal/getSetMealInfo', { id: 2 })).data
  const offered: SetMealCoupon[] = (await ask('search/setMeal/getSetMealCoupon', { buyerId: 1001, setMealId: 2 })).data
  const coupon = offered.find(({ state, type }) => !state && type === 3)!
  // The total sent is the price after the coupon, not the list price.
  const own = slot({ couponOrderId: coupon.couponId, totalPrice: realPrice - coupon.money! })
  const reply = (await buy(2, [own, { userName: '微信邀请', wxCode: 'abc', checkPay: 0 }])).data
  expect(await pay(reply)).toBe(200)

  const load = async (token: string) =>
    (await ask('search/setMeal/getSetMealOrderInfo', { orderCode: reply, wxCode: 'abc' }, token)).data
  const order = await load(friend)
  // The buyer's place is paid, while the invited one is unpaid and has user id 0 until someone
  // joins.
  expect(order.userList.map(({ payState, userId }: SetMealOrderUser) => [payState, userId])).toEqual([
    [1, 1001],
    [0, 0],
  ])
  const { orderCode, userList } = order
  const { childOrderId } = userList[1]
  const join = (token: string) =>
    ask('search/setMeal/orderUserJoin', { childOrderId, userName: '', orderCode, wxCode: 'abc' }, token)
  expect((await join(friend)).code).toBe(200)
  expect((await join(await logIn('13800000003'))).msg).toBe('该名额已被其他球友领取')

  const states = async (token: string) => {
    const { list } = (await ask('user/centre/getOrderList', { state: -1, type: 0, keyWord: '', pageNum: 1 }, token))
      .data
    return list.find((item: { orderCode: string }) => item.orderCode === orderCode)?.stateName
  }
  expect([await states(me), await states(friend)]).toEqual(['待确认', '待付款'])
  // Reloaded after the join, so the list sent back reflects the friend's claim; the friend then
  // pays the full price, without the coupon.
  const slots = (await load(friend)).userList
  Object.assign(slots[1], { checkPay: 1, totalPrice: realPrice })
  const second = (await buy(2, slots, { orderCode }, friend)).data
  // Array elements are awaited in turn, so the second payment starts only after the first has
  // finished.
  expect([await pay(second, friend), await pay(second, friend)]).toEqual([200, '订单已支付，请勿重复付款'])
  expect(await states(friend)).toBe('待确认')
})

it('sells a dated trip at the price of its days', async () => {
  const usable: UsableEntry[] = JSON.parse((await ask('search/setMeal/getSetMealInfo', { id: 5 })).data.usableJson)
  const golf = usable.flatMap(entry => (entry.type === 1 ? entry.list : [])) as GolfOption[]
  const hotels = usable.filter((entry): entry is HotelOption => entry.type === 2)
  const [start] = usable.flatMap(entry => (entry.type === 4 ? entry.list : [])) as PlanCalendarEntry[]
  // A day the option lacks yields an empty array, which `flatMap` removes.
  const round = (option: GolfOption, day: 1 | 2 | 3): ItineraryItem[] =>
    option[`day${day}`]
      ? [
          {
            type: 1,
            id: option.id,
            day: option[`day${day}`],
            dayTime: option[`day${day}time`],
            price: option[`day${day}price`],
          },
        ]
      : []
  // Returns promises in an array so that `flatMap` can drop missing nights before `Promise.all`
  // looks up the room titles.
  const night = ({ id, profitPrice }: HotelOption, day?: string, price?: number): Promise<ItineraryItem>[] =>
    day
      ? [roomOf(id, day).then(roomTitle => ({ type: 2, id, day, price, profitPrice, roomTitle, boardName: '含双早' }))]
      : []
  const roomOf = async (hotelId: number, day: string) =>
    (await ask('search/hotel/typeList', { hotelId, checkInDate: day, checkOutDate: day })).data[1].type
  const items = [
    ...golf.flatMap(option => [...round(option, 1), ...round(option, 2), ...round(option, 3)]),
    ...(await Promise.all(
      hotels.flatMap(hotel => [
        ...night(hotel, hotel.checkInDate, hotel.price),
        ...night(hotel, hotel.checkInDate2, hotel.price2),
      ]),
    )),
  ]
  expect(items.map(({ type }) => type).sort()).toEqual([1, 1, 1, 2, 2])
  const book = (list: ItineraryItem[], totalPrice: number) =>
    ask('search/setMeal/json/addSetMail221101', {
      orderCode: '',
      setMealId: 5,
      count: 2,
      userList: [slot({ totalPrice }), slot({ userId: 1002, totalPrice })],
      infoJson: JSON.stringify({ list: [list] }),
      remark: '',
    })
  expect((await book(items, start.price - 10)).msg).toContain('价格已更新')
  // Golf rounds come first in `items`, so `items[0]` has a tee time to replace; the price is left
  // correct.
  expect((await book([{ ...items[0], dayTime: '03:00' }], start.price)).msg).toContain('球位售罄')
  const { data } = await book(items, start.price)
  expect(data).toMatch(/^TCAU\d+_1$/)
  expect(await pay(data)).toBe(200)
})
