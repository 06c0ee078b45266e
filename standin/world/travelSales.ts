/*
 * Checks the rooms for a guided trip and turns an order for it into a kept one that can be paid.
 * sellTrip runs checkRooms again, whatever the app asked before, then reckons extras, coupon and
 * one share for each traveller. The order is kept only after the totals that the app sent match
 * the reckoned one. Prices of rooms are in yuan and shares in cents, with cents() between them.
 * The code counts on refuse not returning: the steps after it take the checked values for granted.
 */
import type { JourneyDay } from '@/backend/setMeal'
import type { NewTravelOrder, TravelRoomAsk, TravelRooms } from '@/backend/travel'
import { addDays } from '@/rules/days'
import { cents } from '@/rules/money'
import type { World } from '.'
import { refuse } from '../answer'
import { stageOf, timeText } from './orders'
import type { Package } from './packages'
import { checkSale, letPay, priceNow } from './packageSales'
import { aShare, planOf } from './setMealOrders'
import type { User } from './users'

/** Guided trips, sold by the traveller. Rooms and prices are reckoned here: the app has to come to the same. */

/** The trips with a leader of their own leave on the day that the app names beside him. */
const ledTrips = [1262, 1263]
const ledStart = '02-23'

/** The day on which the next group leaves. */
export function departure({ id }: Package, today: string) {
  // Between 14 and 22 days ahead, depending on the trip's id.
  if (!ledTrips.includes(id)) return addDays(today, 14 + (id % 9))
  const year = Number(today.slice(0, 4))
  // Month and day compare correctly as text because both have two digits. On 02-23 itself the trip
  // of next year is meant.
  return `${today.slice(5) < ledStart ? year : year + 1}-${ledStart}`
}

/** What a room alone adds for one traveller, in yuan. */
const alonePrice = ({ nights, hotelIds }: Package, { hotels }: World) => {
  const room = hotels.find(({ id }) => id === hotelIds[0])?.rooms[1]
  // Half the weekday price of the first hotel's second room, rounded to tens, for each night: 500
  // yuan and 3 nights make 250 * 3 = 750. Without such a room, or when the half rounds to 0, a
  // night counts 100.
  return (Math.round((room?.weekdayPrice ?? 0) / 20) * 10 || 100) * nights
}

/** Rooms that the hotels of the trip keep for its group and that nobody has taken. */
function roomsLeft(deal: Package, { hotels, orders }: World, now: Date) {
  const kept = deal.hotelIds.map(id => {
    const rooms = hotels.find(hotel => hotel.id === id)?.rooms ?? []
    // A quarter of the hotel's stock, rounded up: 9 rooms keep 3. A hotel that isn't found keeps
    // none, which leaves the whole trip without rooms.
    return Math.ceil(rooms.reduce((sum, { stock }) => sum + stock, 0) / 4)
  })
  const taken = orders.all
    .filter(order => order.subjectId === deal.id && order.tour && stageOf(order, now) !== 'closed')
    .reduce((sum, order) => sum + order.tour!.rooms, 0)
  // The hotel with the fewest rooms sets the limit. For a trip without hotels Math.min gives
  // Infinity, so nothing is limited.
  return Math.max(0, Math.min(...kept) - taken)
}

export function checkRooms(ask: TravelRoomAsk, world: World, now: Date): TravelRooms {
  const deal = world.packages.find(({ id, type }) => id === Number(ask.setMealId) && type === 2)
  if (!deal) return refuse('该行程已下架')
  // Rooms may come in halves, for a traveller who shares with a stranger. Three travellers can ask
  // for 1.5, 2, 2.5 or 3 rooms.
  const [count, rooms] = [Number(ask.count), Number(ask.roomCount)]
  if (!Number.isInteger(count) || count < 1) refuse('请选择出行人数')
  if (!Number.isInteger(rooms * 2) || rooms < count / 2 || rooms > count) refuse('房间数与出行人数不符，请重新选择')
  const left = roomsLeft(deal, world, now)
  // Half a room still takes a whole one from the hotel, so 1.5 counts as 2.
  if (Math.ceil(rooms) > left) {
    refuse(left ? `这一团只剩${left}间房，请减少房间数或出行人数` : '这一团的房间已订满，请联系客服')
  }
  // With 3 travellers, 2 rooms leave 2 * 2 - 3 = 1 of them alone and 2 sharing. With 2.5 rooms 2
  // are alone and 1 shares, and that odd one gets a stranger.
  const aloneRoom = rooms * 2 - count
  const housePrice = alonePrice(deal, world)
  const shareRoom = count - aloneRoom
  return { housePrice, needPrice: housePrice * aloneRoom, aloneRoom, shareRoom, shareWithStranger: shareRoom % 2 }
}

/** Answers the code to pay. */
export function sellTrip(
  ask: NewTravelOrder,
  days: (deal: Package) => JourneyDay[],
  user: User,
  world: World,
  now: Date,
  overtaken = false,
) {
  const rooms = checkRooms(ask, world, now)
  // Surely found, because checkRooms has refused an unknown trip.
  const deal = world.packages.find(({ id }) => id === Number(ask.setMealId))!
  const [count, today] = [Number(ask.count), timeText(now.getTime()).slice(0, 10)]
  checkSale(deal, count, { overtaken }, user, world, now)

  const journey = days(deal)
  // Days count from 1. The price comes from the journey and not from the request, and an extra
  // can't have more takers than there are travellers.
  const extras = ask.payProjectList.flatMap(({ count: takers, day, type, id }) => {
    if (!takers) return []
    // The same restaurant may serve a lunch that is paid there.
    const item = journey[Number(day) - 1]?.dataList?.find(
      item => item.type === Number(type) && item.id === Number(id) && item.isOnlinePay === 1,
    )
    if (!item || !(takers > 0 && takers <= count)) return refuse('自费项目已变更，请重新确认')
    return { takers, price: cents(item.price) }
  })
  const coupon = Number(ask.couponId)
    ? (world.coupons
        .usable(user.id, today, 'package')
        .find(({ id, type }) => type === 3 && id === Number(ask.couponId)) ?? refuse('优惠券已失效，请重新选择'))
    : undefined

  const unit = priceNow(deal, true)
  // The buyer comes first. Extras are charged from the front and single rooms from the back: with
  // 3 travellers, 1 alone and an extra for 2, the first two pay the extra and the third pays for
  // the room.
  const shares = Array.from({ length: count }, (_, index) => {
    const single = index >= count - rooms.aloneRoom
    const own = extras.reduce((sum, { takers, price }) => sum + (index < takers ? price : 0), 0)
    const traveller = index ? { name: `同行${index}`, headPortrait: '' } : {}
    const price = unit + (single ? cents(rooms.housePrice) : 0) + own
    return aShare(index ? undefined : user, { price, single, ...traveller })
  })
  const whole = shares.reduce((sum, { price }) => sum + price, 0)
  // A coupon worth more than the trip brings the total to 0, not below. The whole discount goes to
  // the buyer's share.
  const off = Math.min(whole, cents(coupon?.money))
  if (coupon) Object.assign(shares[0], { off, couponId: coupon.id, couponName: coupon.name })
  if ([ask.price, ask.payPrice].some(price => cents(price) !== whole - off)) refuse('价格已更新，请重新确认总价')

  // Once kept, the order counts in roomsLeft through its tour until it is closed, even before it
  // is paid.
  const order = world.orders.keep({
    kind: 2,
    typeName: '旅游订单',
    userId: user.id,
    contact: { name: user.name, phone: user.phone },
    subjectId: deal.id,
    name: deal.name,
    picture: deal.pictures[0],
    time: timeText(now.getTime()),
    people: count,
    madeAt: now.getTime(),
    cents: whole - off,
    marketCents: cents(deal.marketPrice) * count,
    plan: planOf(deal, departure(deal, today), world.courses, world.hotels),
    tour: {
      unitCents: unit,
      extraCents: extras.reduce((sum, { takers, price }) => sum + takers * price, 0),
      rooms: Math.ceil(Number(ask.roomCount)),
    },
    shares,
  })
  return letPay(order, shares, user, world, 5)
}
