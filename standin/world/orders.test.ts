/*
 * Checks the half-hour payment limit on both sides of its edge, for a hotel order and for a tee
 * time. Time is never waited for: each call is handed a moment counted from one fixed start.
 */
import { beforeEach, expect, it } from 'vitest'
import { addDays, localDate } from '@/rules/days'
import { createWorld, type World } from '.'
import { stageOf } from './orders'

const today = '2027-01-01'
const now = localDate(`${today} 10:00`)
const later = (minutes: number) => new Date(now.getTime() + minutes * 60_000)
let world: World
// Both tests change orders in the world, so each starts with a new one.
beforeEach(() => {
  world = createWorld(today)
})

it('a hotel order can be paid for half an hour, and waits for the hotel then', () => {
  const [user] = world.users
  const order = () =>
    world.orders.add({
      kind: 11,
      typeName: '酒店订单',
      userId: user.id,
      subjectId: 1,
      name: '云栖湖度假酒店',
      picture: '',
      time: '',
      madeAt: now.getTime(),
      cents: 93000,
    })
  // Two equal orders, one to be paid and one to be left alone.
  const [paid, late] = [order(), order()]
  expect(world.payables.settle(paid.code, later(29))).toBe(true)
  // Paid at minute 29 and confirmed ten minutes later, at 39, so 30 and 40 lie on either side.
  expect([30, 40].map(minutes => stageOf(paid, later(minutes)))).toEqual(['waiting', 'confirmed'])
  expect(world.payables.settle(paid.code, later(29))).toBe(false)
  // The limit itself is already too late: an order is payable only before `payUntil`.
  expect(stageOf(late, later(30))).toBe('closed')
  expect(world.payables.settle(late.code, later(30))).toBe(false)
})

it('a tee time that nobody pays is free again', () => {
  const [user] = world.users
  const court = world.courses[0].courts[0].id
  const date = addDays(today, 5)
  const [block] = world.teeSheets.blocks(court, date, today)
  // The booking repeats a price from the sheet itself instead of an invented one.
  const { priceOnline, priceOffline, userRole, priceName } = block.list32![0]
  const cost = { isPay: 1 as const, childOrderId: 0, userId: user.id, userName: user.name, specialPrice: 0 }
  // A function, because the count has to be read afresh after every step.
  const free = () => world.teeSheets.free(court, date, '08:00')
  const before = free()
  const { orderCode, childOrderCode } = world.golfOrders.book(
    {
      golfId: court,
      name: '',
      reserveDate: date,
      reserveTime: '08:00',
      linkMan: '',
      phone: '',
      remark: '',
      golfCostDTOS: [{ ...cost, priceOnline, priceOffline, userRole, priceName }],
      showPic: '',
      merchantId: 1,
      merchantName: '',
      bigTitle: '',
      title: '',
      totalPriceOnline: priceOnline,
      totalPriceOffline: priceOffline,
      totalSpecialPrice: 0,
      priceIndex: 0,
    },
    user,
    now,
  )
  expect(free()).toBe(before - 1)
  world.golfOrders.runOut(later(29))
  expect(free()).toBe(before - 1)
  // The place comes back at minute 30 exactly, not at 29.
  world.golfOrders.runOut(later(30))
  expect(free()).toBe(before)
  expect(world.payables.settle(childOrderCode, later(30))).toBe(false)
  expect(world.golfOrders.find({ orderCode })?.shares.map(({ state }) => state)).toEqual([3])
})
