/*
 * Translates two older request shapes into the current combination booking. A redemption is
 * reshaped, priced and booked like any other; a change is checked against the stored order, priced
 * by the places left empty, written into the order and then opened for payment or settled at once.
 */
import type { CombinationItem, OrderChange, Redemption } from '@/backend/combination'
import { addDays, dayText } from '@/rules/days'
import { cents } from '@/rules/money'
import type { World } from '.'
import { refuse } from '../answer'
import { roomOf } from './combinationPrices'
import { bookCombination, checkItems, findCombination, letPay, priceCombination } from './combinationSales'
import { stageOf } from './orders'
import type { User } from './users'

/** What older forms send to the same endpoint as the booking form, each in its own shape. */

/** One coupon for one golfer. Courses are type 2 here, hotels 1 with their room as `hotelId`. */
export function redeemCombination(ask: Redemption, user: User, world: World, now: Date) {
  const { couponId, couponOrderId, name, userId, userName: realName } = ask
  // The type numbers mean something else in the booking, so both are mapped: 2 becomes 1, anything
  // else becomes 2 with the room as `useId`.
  const items = ask.combinationInfoDTOS.map(({ type, hotelId, ...item }): CombinationItem =>
    Number(type) === 2 ? { ...item, type: 1 } : { ...item, type: 2, useId: hotelId ?? refuse('请选择房型') },
  )
  const player = {
    id: 0,
    userId,
    couponId: couponOrderId ?? undefined,
    realName,
    isShareRoom: 0,
    isBigBed: 0,
    isBehalf: 1,
  } as const
  // The player carries `couponOrderId` as its coupon, while the order itself keeps both ids.
  const order = {
    combinationInfoDTOS: items,
    combinationUserDTOS: [player],
    couponId,
    couponOrderId,
    name,
    orderCode: `ZH${now.getTime()}${world.orders.all.length}`,
    type: 0,
  }
  const { allMyPrice: myPrice } = priceCombination(order, user, world, now)
  return bookCombination({ ...order, myPrice }, user, world, now)
}

/** Completes an order. One line stands for all nights, and places that nobody fills have to be paid. */
export function changeCombination(ask: OrderChange, user: User, world: World, now: Date) {
  const order = findCombination(ask.orderCode, world) ?? refuse('订单不存在')
  const isOwner = order.userId === user.id
  // Somebody who is not in the order gets the same answer as for an unknown code.
  if (!isOwner && !order.shares.some(({ userId }) => userId === user.id)) refuse('订单不存在')
  if (stageOf(order, now) !== 'unpaid') refuse('订单已支付或已关闭，请重新打开订单')

  const { combinationInfoDTOS: items, combinationTypeDTOS: types, combinationUserDTOS: players } = ask
  const stay = items.find(({ type }) => Number(type) !== 1) ?? refuse('请选择酒店')
  const trip = order.combination!
  // A stay from the 10th with three nights becomes lines for the 10th, 11th and 12th, all with the
  // first room type.
  const nights = Array.from({ length: trip.nights }, (_, night) => ({
    ...stay,
    useId: types[0]?.hotelTypeId ?? stay.useId,
    date: addDays(stay.date, night),
  }))
  // A copy, so the stored trip is still untouched if the check below refuses.
  const changed = { ...trip, items: [...items.filter(({ type }) => Number(type) === 1), ...nights] }
  checkItems(changed, players.length, world, dayText(now))

  const rooms = types.flatMap(({ hotelTypeId, num }) => (num ? { room: roomOf(world, hotelTypeId), num } : []))
  const places = rooms.reduce((sum, { room, num }) => sum + (room?.guests ?? 0) * num, 0)
  // The leading 0 keeps the maximum finite when no rooms are chosen.
  const dearest = Math.max(0, ...rooms.map(({ room }) => emptyPlacePrice(room?.weekdayPrice)))
  const known = isOwner ? order.cents : 0
  // Two double rooms for three golfers leave one place empty: at 680 yuan on weekdays that is 200
  // yuan, so 20000 cents. More golfers than places cost nothing extra.
  const due = rooms.length ? Math.max(0, places - players.length) * dearest * 100 : known
  if (cents(ask.roomPrice) !== due) refuse('价格已更新，请重新打开订单')

  order.combination = changed
  order.shares = players.map(({ id, couponId, realName }, index) => {
    const share = order.shares.find(share => share.id === Number(id)) ?? refuse('打球人已变更，请重新打开订单')
    // The first player carries the whole amount; without rooms the shares keep their prices.
    const price = rooms.length ? { price: index ? 0 : due, off: 0 } : {}
    return Object.assign(share, { couponId: Number(couponId) || 0, realName: realName ?? '' }, price)
  })
  if (!isOwner && !due) return null
  if (rooms.length) order.cents = due
  const code = letPay(order, order.shares, user, world)
  if (due) return code
  // An order with shares counts as unpaid even at 0 cents, so it is settled here instead of being
  // left to run out.
  world.payables.settle(code, now)
  return null
}

/** Yuan a stay. */
export const emptyPlacePrice = (weekdayPrice = 0) => Math.round(weekdayPrice * 0.03) * 10
