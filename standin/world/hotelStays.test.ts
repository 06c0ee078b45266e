/*
 * Checks the sale of hotel rooms against a whole world that is rebuilt before each test, so orders
 * and spent coupons don't leak between tests. The book helper sends a valid request through
 * sellStay, and each test overrides just the part it is about.
 */
import { beforeEach, expect, it } from 'vitest'
import type { HotelStockOption, NewHotelOrder } from '@/backend/hotel'
import { addDays, localDate } from '@/rules/days'
import { createWorld, type World } from '.'
import { roomRates } from './hotels'
import { freeRooms, nightsOf, sellStay } from './hotelStays'

const today = '2027-01-01'
const now = localDate(`${today} 10:00`)
let world: World
beforeEach(() => {
  world = createWorld(today)
})

/**
 * Saturday 2027-01-30 to Tuesday 2027-02-02: three nights, the first at the weekend price.
 */
const [from, to] = [addDays(today, 29), addDays(today, 32)]
const nights = nightsOf(from, to)
/**
 * Room 12, the second kind of the first hotel. isTaken spares ids ending in 2, so random bookings
 * by others can't disturb the counts.
 */
const roomOf = () => world.hotels[0].rooms[1]

function book(rooms = 1, more: Partial<NewHotelOrder> = {}, rate: Partial<HotelStockOption> = {}) {
  const [user] = world.users
  const room = roomOf()
  // Only the first guest carries the user's id, which sellStay demands when a coupon is used.
  const guests = Array.from({ length: rooms }, (_, index) => ({
    no: index + 1,
    name: '',
    id: index ? '' : user.id,
    headPortrait: '',
    realName: `客人${index}`,
  }))
  const ask: NewHotelOrder = {
    hotelId: 1,
    hotelTypeId: room.id,
    checkInDate: from,
    checkOutDate: to,
    dateArr: nights,
    roomNum: rooms,
    couponOrderId: 0,
    couponMoney: 0,
    userRemark: '',
    personInfo: JSON.stringify(guests),
    priceInfo: JSON.stringify({ ...roomRates(room, nights, rooms)[0], ...rate }),
    ...more,
  }
  return sellStay(ask, user, world, now, false)
}

it('keeps sold rooms for their nights, until the order closes', () => {
  const room = roomOf()
  const order = book(room.stock)
  expect(freeRooms(room, nights, world, now)).toBe(0)
  // The day of departure is not a night of the stay, so it remains free.
  expect(freeRooms(room, [to], world, now)).toBe(room.stock)
  expect(() => book()).toThrow('您选择的房型刚刚订满')
  world.orders.cancel(order)
  expect(freeRooms(room, nights, world, now)).toBe(room.stock)
})

it('refuses other prices, guests without a name, foreign coupons and days that are over', () => {
  expect(() => book(1, {}, { net: 1 })).toThrow('房价已更新')
  expect(() => book(1, { personInfo: '[{"no":1}]' })).toThrow('请填写每间房的入住人证件名')
  expect(() => book(1, { personInfo: '?' })).toThrow('房间数与入住人不符')
  expect(() => book(1, { couponOrderId: 1 })).toThrow('优惠券已失效')
  // Swapped dates give no nights at all, which is refused with the same message as a past day.
  expect(() => book(1, { checkInDate: to, checkOutDate: from })).toThrow('入住日期已过')
})

it('takes a coupon off once, and spends it with the payment', () => {
  const [user] = world.users
  const coupon = world.coupons.usable(user.id, today, 'hotel').find(({ type }) => type === 3)!
  const order = book(1, { couponOrderId: coupon.id })
  expect(order.cents).toBe((roomRates(roomOf(), nights)[0].net - coupon.money) * 100)
  // Still unpaid, the first order already holds the coupon back.
  expect(() => book(1, { couponOrderId: coupon.id })).toThrow('优惠券已失效')
  world.payables.settle(order.code, now)
  expect([coupon.left, user.paid > 0]).toEqual([0, true])
})
