import type { HotelGuest, HotelStockOption, NewHotelOrder } from '@/backend/hotel'
import { addDays, dayText, localDate } from '@/rules/days'
import { cents, minus, sum } from '@/rules/money'
import type { World } from '.'
import { refuse } from '../answer'
import { roomRates, type Hotel, type Room } from './hotels'
import { stageOf } from './orders'
import { seeded } from './seed'
import type { User } from './users'

/** What an order of hotel rooms keeps. */
export interface HotelStay {
  roomId: number
  /** "yyyy-MM-dd", the day of departure too. */
  from: string
  to: string
  rooms: number
  /** JSON of the guests and of the chosen price, as they were sent. */
  guests: string
  rate: string
  couponId: number
  /** Cents that the coupon has taken off. */
  off: number
}

const minute = 60_000
const bookableDays = 120

export function nightsOf(from: string, to: string) {
  const nights: string[] = []
  for (let day = from; day < to && nights.length < 180; day = addDays(day, 1)) nights.push(day)
  return nights
}

/** What others have taken. Of every hotel the second kind of room is left to those who ask here. */
const isTaken = (room: Room, night: string) => room.id % 10 !== 2 && seeded(`${room.id} ${night}`).chance(0.12)

/** Rooms that are free in all these nights. */
export function freeRooms(room: Room, nights: string[], { orders }: World, now: Date) {
  const last = addDays(dayText(now), bookableDays)
  if (!nights.length || nights.some(night => night < dayText(now) || night > last || isTaken(room, night))) return 0
  const stays = orders.all.flatMap(order =>
    order.stay?.roomId === room.id && stageOf(order, now) !== 'closed' ? order.stay : [],
  )
  const booked = nights.map(night =>
    stays.reduce((count, { from, to, rooms }) => count + (from <= night && night < to ? rooms : 0), 0),
  )
  return room.stock - Math.max(...booked)
}

/** The nights from today on, each at the price of the cheapest room that is free. */
export const nightPrices = ({ rooms }: Hotel, world: World, now: Date) =>
  nightsOf(dayText(now), addDays(dayText(now), bookableDays)).map(date => {
    const free = rooms.filter(room => freeRooms(room, [date], world, now) > 0)
    return { date, price: free.length ? Math.min(...free.map(room => roomRates(room, [date])[0].net)) : 0 }
  })

export const roomOf = ({ hotels }: World, id: unknown) =>
  hotels.flatMap(({ rooms }) => rooms).find(room => room.id === Number(id))

/** Sells rooms at the price of this moment, whatever the app has reckoned, and answers the order. */
export function sellStay(ask: NewHotelOrder, user: User, world: World, now: Date, overtaken: boolean) {
  const room = roomOf(world, ask.hotelTypeId) ?? refuse('该房型已下架，请选择其他房型')
  const hotel = world.hotels.find(({ id }) => id === room.hotelId)!
  const { checkInDate: from, checkOutDate: to } = ask
  const nights = nightsOf(from, to)
  if (!nights.length || from < dayText(now)) refuse('入住日期已过，请重新选择日期')
  const guests = read<HotelGuest[]>(ask.personInfo) ?? []
  const rooms = guests.length
  if (!rooms || rooms !== Number(ask.roomNum)) refuse('房间数与入住人不符，请重新确认')
  if (guests.some(({ realName }) => !realName?.trim())) refuse('请填写每间房的入住人证件名')
  if (overtaken || freeRooms(room, nights, world, now) < rooms) refuse('您选择的房型刚刚订满，请选择其他房型或日期')

  const wanted = read<HotelStockOption>(ask.priceInfo)
  const rate = roomRates(room, nights, rooms).find(
    ({ boardName, net }) => boardName === wanted?.boardName && cents(net) === cents(wanted.net),
  )
  if (!rate) return refuse('房价已更新，请重新确认价格')
  const couponId = Number(ask.couponOrderId)
  const coupon = couponId
    ? (stayCoupons(hotel.id, user, world, now).find(({ id }) => id === couponId) ?? refuse('优惠券已失效，请重新选择'))
    : undefined
  if (coupon && !guests.some(({ id }) => Number(id) === user.id)) refuse('本人入住才能使用优惠券')
  if (coupon && coupon.money >= rate.net) refuse('该酒店无法使用优惠券！')

  // Nobody loses more than he has paid.
  const terms = wanted!.cancellationPolicies?.map(term =>
    term.amount ? { ...term, amount: Math.max(0, minus(term.amount, coupon?.money)) } : term,
  )

  const order: Parameters<World['orders']['add']>[0] = {
    kind: 11,
    typeName: '酒店订单',
    userId: user.id,
    contact: { name: user.name, phone: user.phone },
    subjectId: hotel.id,
    name: `${hotel.name} ${room.name}`,
    picture: hotel.pictures[0],
    time: `${from.slice(5)} 至 ${to.slice(5)} ${nights.length}晚`,
    cents: cents(minus(rate.net, coupon?.money)),
    madeAt: now.getTime(),
    payUntil: now.getTime() + 30 * minute,
    endsAt: localDate(`${to} 12:00`).getTime(),
    people: rooms,
    remark: ask.userRemark,
    stay: {
      roomId: room.id,
      from,
      to,
      rooms,
      guests: ask.personInfo,
      rate: JSON.stringify({ ...wanted, cancellationPolicies: terms }),
      couponId,
      off: cents(coupon?.money),
    },
  }
  return world.orders.add(order, paidAt => {
    if (coupon) world.coupons.spend([coupon.id], paidAt)
    user.paid = sum(user.paid, minus(rate.net, coupon?.money))
  })
}

/** Cash coupons that the hotel takes, without those that wait in an unpaid order. */
export function stayCoupons(hotelId: number, user: User, { coupons, orders }: World, now: Date) {
  const bound = orders.all.flatMap(order => (stageOf(order, now) === 'unpaid' && order.stay?.couponId) || [])
  return coupons
    .usable(user.id, dayText(now), 'hotel')
    .filter(
      ({ id, type, hotelIds }) => type === 3 && !bound.includes(id) && (!hotelIds.length || hotelIds.includes(hotelId)),
    )
}

function read<T>(json: string): T | undefined {
  try {
    return JSON.parse(json) ?? undefined
  } catch {
    return undefined
  }
}
