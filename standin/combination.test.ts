/*
 * Tests the ordering of a trip that several players pay for with coupons, from the price check to
 * payment and cancelling. The builders at the top make rounds, nights, players and request bodies,
 * and a test changes only the part it is about. Every test gets a server of its own, because
 * orders and used coupons would otherwise spoil the next one. The token and the coupons are read
 * again after each start.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import type { CombinationItem, CombinationPlayer } from '@/backend/combination'
import { addDays, isWeekend, today } from '@/rules/days'
import { createServer } from './server'

/**
 * Replaced before each test, so the helpers must read it when they are called and not keep a copy.
 */
let server: Awaited<ReturnType<typeof createServer>>
/**
 * The token of the user who books. It is the default for ask, and a default is evaluated at each
 * call, so requests always use the present login.
 */
let me: string
/**
 * The unused coupons at the start of a test. The builders below give out the first three, so the
 * sample user must own at least that many.
 */
let coupons: number[]
/**
 * Another user's token can be passed as the third argument, as the friend does when he joins the
 * order.
 */
const ask = async (path: string, payload: object = {}, token = me) =>
  (await server.inject({ method: 'POST', url: `/api/${path}`, payload: { token, ...payload } })).json()
/** The user's coupons of the kind that is used here. */
const usable = async () =>
  (await ask('user/centre/getGolfCouponByUser', { id: 451 })).data.list.flatMap(
    ({ couponId, state }: { couponId: number; state: number }) => (state ? [] : couponId),
  )
/**
 * Gives back the token alone, so the booking user and the friend can be logged in side by side.
 */
const logIn = async (phone: string) =>
  (await ask('user/centre/app/doLogin', { type: 0, phone, code: '1234' })).data.token
// The order matters: the server first, then the login on it, then the coupons, which are asked for
// with the new token.
beforeEach(async () => {
  server = await createServer({ payDelay: 0 })
  me = await logIn('13800000001')
  coupons = await usable()
})
afterEach(() => server.close())

/** A weekday with a weekday after it. */
const from = [10, 11, 12, 13, 14, 15, 16]
  .map(days => addDays(today(), days))
  .find(day => new Date(day).getUTCDay() === 2)!
/**
 * Type 1 is a round on the course with the given id, at eight o'clock; a night has type 2 and no
 * time.
 */
const round = (useId: number, date: string): CombinationItem => ({ type: 1, useId, name: '', date, time: '08:00:00' })
/**
 * Every night is at the same hotel, so a trip differs only in its dates and courses.
 */
const night = (date: string): CombinationItem => ({ type: 2, useId: 42, name: '三亚椰风湾度假酒店', date })
/**
 * Two days, each with a night and a round, on two different courses. The first day is a Tuesday:
 * seven days in a row contain exactly one, so the search above always finds it, and the day after
 * it is a Wednesday.
 */
const trip = [night(from), round(1031, from), night(addDays(from, 1)), round(1032, addDays(from, 1))]
/**
 * Defaults for a player: shares a room and has isBehalf 1. The given fields come last and win.
 */
const player = (given: Partial<CombinationPlayer>): CombinationPlayer => ({
  id: 0,
  realName: '球友',
  isShareRoom: 1,
  isBigBed: 0,
  isBehalf: 1,
  ...given,
})
/**
 * The extra fields come last, so a test can replace the trip or any other part. The order code is
 * the same each time, which is why a second booking after payment meets the order that is already
 * there.
 */
const body = (players: CombinationPlayer[], more: object = {}) => ({
  combinationInfoDTOS: trip,
  combinationUserDTOS: players,
  couponOrderId: coupons[0],
  couponId: 451,
  orderCode: 'ZH2701010900000000001',
  type: 0,
  ...more,
})
/**
 * A function, so each call reads the coupons of the present test; a constant would be built before
 * there are any. The third player has no userId and sleeps alone: he is an invited guest whose
 * place a friend can take later.
 */
const three = () => [
  player({ userId: 1001, couponId: coupons[0] }),
  player({ userId: 1002, couponId: coupons[1] }),
  player({ couponId: coupons[2], isShareRoom: 0 }),
]
/**
 * Asks for the prices without placing an order, so a test can call it as often as it likes.
 */
const check = async (players: CombinationPlayer[], more?: object) =>
  ask('user/centre/beforeAddCombinationOrder', body(players, more))

// First the prices for good requests, then one refusal each for a coupon used twice, a course
// outside the package and a time without tee times.
it('prices rooms alone and players without a coupon, and refuses what the coupon does not contain', async () => {
  // Makes sure of the date the builders chose, since a weekend could bring other prices into the
  // sums below.
  expect(isWeekend(from)).toBe(false)
  const { data } = await check(three())
  // All three players have a coupon here, so the total has to be just the sum of the surcharges
  // for a room alone.
  const alone = data.list.reduce((sum: number, { onePrice }: { onePrice: number }) => sum + onePrice, 0)
  expect(data.totalPrice).toBe(alone)
  expect(alone).toBeGreaterThan(0)
  // Taken apart so that one player can be changed while the others stay as they are.
  const [own, friend, invited] = three()
  // An undefined couponId is dropped when the body becomes JSON, so the friend arrives without a
  // coupon and has to be charged in full. With isBehalf 0 his price is also kept apart from that
  // of the user who books.
  const bought = (await check([own, { ...friend, couponId: undefined, isBehalf: 0 }, invited])).data
  // The friend's price is not in the user's own part, which still holds nothing but the surcharge
  // for the room alone.
  expect(bought.allMyPrice).toBe(alone)
  // The friend's price shows up in the total instead. The margin of 1000 tells a real price for
  // rounds and nights from a small surcharge, without tying the test to an exact amount.
  expect(bought.totalPrice).toBeGreaterThan(alone + 1000)
  // Both players name the same coupon, though each coupon would be good by itself.
  expect((await check([own, { ...friend, couponId: own.couponId }])).msg).toBe('同一张票券不能重复使用')
  // A round on course 1011, while the trip that passes uses 1031 and 1032.
  const elsewhere = [round(1011, from)]
  expect((await check([own], { combinationInfoDTOS: elsewhere })).msg).toContain('不适用这张套票')
  // The course and the day are good here; only the time of three in the morning is changed, so the
  // refusal must come from the tee times.
  const late = [{ ...round(1031, from), time: '03:00:00' }]
  expect((await check([own], { combinationInfoDTOS: late })).msg).toContain('球位不足')
})

// Goes through the life of one order. The steps depend on each other: refusals first, then the
// booking, the friend, the payment and the cancelling, with the coupons counted at the end.
it('takes an order at its price, lets a friend join it, and uses the coupons up', async () => {
  // The price comes from the check, as the order is refused if the price sent with it differs from
  // the server's.
  const { allMyPrice: myPrice } = (await check(three())).data
  // Sends the same body as the check plus the price, so a refusal can be traced to the price or to
  // the field changed in more.
  const book = (price: number, more?: object) =>
    ask('user/centre/addCombinationOrder', { ...body(three(), more), myPrice: price })
  // A third user, who is not among the players of the booking.
  const friend = await logIn('13800000003')
  // The friend joins with nothing but the order code. It is kept as a function because he tries
  // once too early and once in time.
  const join = () => ask('user/centre/addCombinationUser', { orderCode: body([]).orderCode }, friend)
  // The code alone is not enough: nobody can join before the order has been placed.
  expect((await join()).msg).toContain('还没有提交订单')
  // One less than the checked price is already refused, so the comparison is exact.
  expect((await book(myPrice - 1)).msg).toContain('价格已更新')
  // Without its first entry the trip lacks the first night, and the order is refused although the
  // price is the right one.
  expect((await book(myPrice, { combinationInfoDTOS: trip.slice(1) })).msg).toBe('请先选好每天的球场和酒店')
  // The refused attempts must have left no order and no used coupons behind, or this one would
  // fail.
  const code = (await book(myPrice)).data

  // Joining answers with the order's id, which the calls below need in place of the code.
  const { id } = (await join()).data
  const { combinationUserVOS: players, state } = (await ask('user/centre/getCombinationOrder', { id }, friend)).data
  expect(state).toBe(1)
  // Still three players: the friend, user 1003, has taken the place of the guest without a userId
  // instead of being added as a fourth.
  expect(players.map(({ userId }: { userId: number }) => userId)).toEqual([1001, 1002, 1003])

  // The payment goes by the order's code, while the order is read by its id. orderType 4 is the
  // kind used for these trips.
  const payment = await ask('trade/wxpay/createqccode', { orderCode: code, orderType: 4, payType: 1 })
  await server.inject({ method: 'POST', url: `/files/sandbox/paid/${payment.prepayid}` })
  const paid = (await ask('user/centre/getCombinationOrder', { id })).data
  // Paying moves the order from state 1 to state 2, where it waits to be confirmed.
  expect([paid.state, paid.stateName]).toEqual([2, '待确认'])
  // All three coupons were given out to the players, so none is left with state 0.
  expect(await usable()).toEqual([])
  // The same body and price that passed before are refused now, because the order with this code
  // is paid.
  expect((await book(myPrice)).msg).toContain('已支付')
  // Cancels the paid order, with an empty reason.
  await ask('user/centre/updateCombinationState', { id, userCancelReason: '' })
  // The cancelled order gives all its coupons back, those of the other players included.
  expect(await usable()).toHaveLength(3)
})
