import type { OrderKind } from '@/backend/orders'
import type { ItineraryPlan } from '@/backend/setMealOrder'
import { addDays, dayText, localDate, twoDigits } from '@/rules/days'
import type { Coach, CollegeClass } from './college'
import { playerCents, type CombinationTrip } from './combinationPrices'
import type { Course } from './courses'
import { roomRates, type Hotel } from './hotels'
import type { HotelStay } from './hotelStays'
import type { Package } from './packages'
import type { Payables } from './payables'
import { sampleClasses, samples, tripInvitation } from './samples'
import { aShare, planOf, type Share } from './setMealOrders'
import { planPrice } from './trips'
import type { User } from './users'
import type { Venue } from './venues'

/** An order of anything but a tee time; those have players and shares of their own. */
export interface Order {
  id: number
  code: string
  kind: Exclude<OrderKind, 1>
  typeName: string
  userId: number
  /** The package, class, coach, venue or hotel. */
  subjectId: number
  name: string
  picture: string
  /** As the list shows it. */
  time: string
  /** What has to be paid online; 0: nothing. */
  cents: number
  marketCents: number
  /** Times in ms from here on. */
  madeAt: number
  /** Unpaid until then, the order closes by itself. */
  payUntil: number
  paidAt?: number
  /** When the other side has confirmed it, and when it is over. */
  confirmedAt?: number
  endsAt?: number
  closed?: '已取消' | '已关闭' | '已退款'
  cancelReason?: string
  contact: { name: string; phone: string }
  people: number
  /** "yyyy-MM-dd HH:mm:ss" of an appointment. */
  reserveTime?: string
  remark: string
  /** What was bought is coupons: the order is done as soon as they are there. */
  coupons?: boolean
  /** Packages: who comes along and what each pays, and the days of a dated trip. */
  shares: Share[]
  /** How often somebody has begun to pay for some of them. */
  payments?: number
  plan?: ItineraryPlan
  /** Guided trips: the price of one traveller, the extras on the way, and rooms that are taken from the group. */
  tour?: { unitCents: number; extraCents: number; rooms: number }
  /** The rounds and nights of a combination. */
  combination?: CombinationTrip
  /** The rooms of a hotel. */
  stay?: HotelStay
}

export type Stage = 'unpaid' | 'waiting' | 'confirmed' | 'done' | 'closed'

const minute = 60_000
const day = 24 * 60 * minute

/** An order of several people waits until the first of them has paid, even when coupons pay for everything. */
const isUnpaid = ({ cents, paidAt, shares }: Order) => !paidAt && (cents > 0 || shares.length > 0)

export function stageOf(order: Order, now: Date): Stage {
  const time = now.getTime()
  if (order.closed) return 'closed'
  if (isUnpaid(order)) return time < order.payUntil ? 'unpaid' : 'closed'
  if (order.endsAt && order.endsAt <= time) return 'done'
  if (!order.confirmedAt || order.confirmedAt > time) return 'waiting'
  return order.coupons ? 'done' : 'confirmed'
}

/** As payments name the kinds. */
const payTypes: Partial<Record<OrderKind, number>> = { 2: 8, 3: 8, 4: 4, 6: 3, 11: 7 }
const codes: Record<Order['kind'], string> = { 2: 'TC', 3: 'MS', 4: 'ZH', 6: 'KC', 7: 'JL', 8: 'LX', 9: 'MN', 11: 'JD' }

type NewOrder = Pick<Order, 'kind' | 'typeName' | 'userId' | 'subjectId' | 'name' | 'picture' | 'time' | 'madeAt'> &
  Partial<Order>

export class Orders {
  readonly all: Order[] = []
  private last = 6000

  constructor(private readonly payables: Payables) {}

  /** Books it and, when there is something to pay, lets it be paid for half an hour. */
  add(given: NewOrder & { isDated?: boolean }, onPaid?: (now: Date) => void): Order {
    const order = this.keep(given)
    if (order.cents > 0 && !order.paidAt && !order.closed) {
      this.payables.register({
        childOrderCode: order.code,
        orderCode: order.code,
        orderType: payTypes[order.kind]!,
        cents: order.cents,
        title: order.name,
        userIds: [order.userId],
        until: order.payUntil,
        settle: now => {
          order.paidAt = now.getTime()
          payShares(order)
          // A class is there at once; hotels and clubs need a moment to confirm.
          order.confirmedAt = now.getTime() + (order.kind === 6 ? 0 : 10 * minute)
          onPaid?.(now)
        },
      })
    }
    return order
  }

  /** Only books it: who pays, and when, is the caller's matter. Trips with dated days are known by their codes. */
  keep({ isDated, ...given }: NewOrder & { isDated?: boolean }): Order {
    const id = given.id ?? ++this.last
    const order: Order = {
      id,
      code: (isDated ? 'TCAU' : codes[given.kind]) + String(id).padStart(6, '0'),
      cents: 0,
      marketCents: 0,
      payUntil: given.madeAt + 30 * minute,
      contact: { name: '', phone: '' },
      people: 1,
      remark: '',
      shares: [],
      ...given,
    }
    order.shares.forEach((share, index) => Object.assign(share, { id: id * 100 + index + 1 }))
    this.all.push(order)
    return order
  }

  cancel(order: Order, reason = '') {
    order.closed = order.paidAt ? '已退款' : '已取消'
    order.cancelReason = reason
    for (const share of order.shares) if (share.state === 1) share.state = 2
    this.payables.close(order.code)
  }
}

function payShares({ shares, userId }: Order) {
  for (const share of shares) if (share.state === 0) Object.assign(share, { state: 1, payerId: userId })
}

interface Shop {
  today: string
  users: User[]
  courses: Course[]
  hotels: Hotel[]
  packages: Package[]
  pastPackages: Package[]
  classes: CollegeClass[]
  coaches: Coach[]
  ranges: Venue[]
  halls: Venue[]
  payables: Payables
}

/** Who comes along on a package order, what a coupon takes off, and when a dated trip starts. */
interface Party {
  others?: (User | undefined)[]
  off?: number
  inDays?: number
}

type Sample = keyof typeof samples

/** The orders of the first user: every kind, in every state that it can have. */
export function sampleOrders(shop: Shop) {
  const { today, users, courses, hotels, packages, pastPackages, classes, coaches, ranges, halls, payables } = shop
  const orders = new Orders(payables)
  const [me, ...friends] = users
  const contact = { name: me.name, phone: me.phone }
  const date = (inDays: number) => addDays(today, inDays)
  const at = (inDays: number, time: string) => localDate(`${date(inDays)} ${time}`).getTime()
  const short = (inDays: number) => date(inDays).slice(5)
  // Sample orders stay payable for two days, so that there is always something to pay.
  const add = (given: Omit<NewOrder, 'userId'> & { isDated?: boolean }) =>
    orders.add({ userId: me.id, contact, payUntil: at(2, '23:59'), ...given })
  const paid = (made: number, more: Partial<Order> = {}) => ({
    paidAt: made + minute,
    confirmedAt: made + day,
    ...more,
  })

  const stay = (
    sample: Sample,
    id: number,
    room: number,
    from: number,
    nights: number,
    made: number,
    more: Partial<Order> = {},
  ) => {
    const hotel = hotels.find(hotel => hotel.id === id)!
    const { id: roomId, name, weekdayPrice } = hotel.rooms[room]
    const { id: guestId, name: guest, headPortrait, realName } = me
    add({
      ...samples[sample],
      kind: 11,
      typeName: '酒店订单',
      subjectId: id,
      name: `${hotel.name} ${name}`,
      picture: hotel.pictures[0],
      time: `${short(from)} 至 ${short(from + nights)} ${nights}晚`,
      cents: weekdayPrice * nights * 100,
      madeAt: made,
      endsAt: at(from + nights, '12:00'),
      stay: {
        roomId,
        from: date(from),
        to: date(from + nights),
        rooms: 1,
        guests: JSON.stringify([{ no: 1, name: guest, id: guestId, headPortrait, realName }]),
        rate: JSON.stringify(roomRates(hotel.rooms[room], [date(from)])[0]),
        couponId: 0,
        off: 0,
      },
      ...more,
    })
  }
  const deal = (
    sample: Sample,
    id: number,
    made: number,
    more: Partial<Order> = {},
    { others = [], off = 0, inDays = 0 }: Party = {},
  ) => {
    const found = [...packages, ...pastPackages].find(item => item.id === id)!
    const flash = found.flashPrice > 0
    const plan = found.type !== 1 ? planOf(found, date(inDays), courses, hotels) : undefined
    const items = (plan?.list ?? []).flat()
    const isDated = found.type === 3
    const price = (isDated ? planPrice(items) : found.flashPrice || found.price) * 100
    const nights = items.filter(({ type }) => type === 2)
    // Two share a room; who is left over pays for the other half.
    const alone = nights.reduce((sum, night) => sum + (night.price ?? 0) * 50, 0)
    const shares = [me, ...others].map((user, index, { length }) => {
      const single = alone > 0 && length % 2 === 1 && index === length - 1
      const coupon = index === 0 && off > 0 ? { off: off * 100, couponName: '套票立减券' } : {}
      // Whoever brings friends along began to pay for all of them.
      return aShare(user, { price: price + (single ? alone : 0), single, checkPay: others.length ? 1 : 0, ...coupon })
    })
    const order = add({
      ...samples[sample],
      kind: flash ? 3 : 2,
      typeName: found.type === 2 ? '旅游订单' : flash ? '秒杀套票' : '套票订单',
      isDated,
      subjectId: id,
      name: found.name,
      picture: found.pictures[0],
      time: timeText(made),
      cents: shares.reduce((sum, share) => sum + share.price - share.off, 0),
      marketCents: found.marketPrice * 100 * shares.length,
      madeAt: made,
      coupons: found.type === 1,
      shares,
      plan,
      ...more,
    })
    if (order.paidAt) payShares(order)
    return order
  }
  const lesson = (sample: Sample, id: number, made: number, more: Partial<Order> = {}) => {
    const found = classes.find(item => item.id === id)!
    add({
      ...samples[sample],
      kind: 6,
      typeName: '课程订单',
      subjectId: id,
      name: found.title,
      picture: found.logo,
      time: timeText(made),
      cents: found.price * 100,
      madeAt: made,
      ...more,
    })
  }
  const visit = (sample: Sample, kind: 8 | 9, id: number, inDays: number, time: string, more: Partial<Order> = {}) => {
    const venue = (kind === 8 ? ranges : halls).find(venue => venue.id === id)!
    add({
      ...samples[sample],
      kind,
      typeName: kind === 8 ? '练习场预约' : '模拟球场预约',
      subjectId: id,
      name: venue.name,
      picture: venue.pictures[0],
      time: `${date(inDays)} ${time}`,
      madeAt: at(Math.min(inDays, 0) - 1, '18:20'),
      confirmedAt: at(Math.min(inDays, 0) - 1, '18:20'),
      endsAt: at(inDays, time) + 2 * 60 * minute,
      ...more,
    })
  }
  /**
   * Rounds and a night from one day on. Its coupons are gone from the wallet; what is left to pay is for rooms alone.
   */
  const combination = (
    sample: Sample,
    name: string,
    courseId: number,
    inDays: number,
    made: number,
    { others = [], ...more }: Partial<Order> & Party = {},
  ) => {
    const club = courses.find(({ id }) => id === courseId)!
    const hotel = hotels.find(hotel => hotel.courseId === courseId)!
    const round = (index: number) => {
      const { id, name } = club.courts[index]
      const stockId = id * 100_000 + 8000
      return {
        type: 1 as const,
        useId: id,
        name: `${club.name} ${name}`,
        date: date(inDays + index),
        time: '08:00:00',
        stockId,
      }
    }
    const night = { type: 2 as const, useId: hotel.rooms[1].id, name: hotel.name, date: date(inDays), time: '14:00' }
    const trip: CombinationTrip = {
      couponOrderId: 79001,
      packageId: 0,
      name,
      rounds: 2,
      nights: 1,
      courseIds: [club.id],
      hotelIds: [hotel.id],
      endDate: date(Math.max(inDays, 0) + 60),
      unit: 0,
      items: [round(0), night, round(1)],
    }
    const price = playerCents(trip, shop, { single: true })
    const shares = [me, ...others].map((user, index) =>
      aShare(user, {
        price: more.cents ?? price,
        single: true,
        couponId: samples[sample].id * 10 + index,
        couponName: name,
      }),
    )
    const order = add({
      ...samples[sample],
      kind: 4,
      typeName: '组合券订单',
      subjectId: 0,
      name,
      picture: '',
      time: timeText(made),
      madeAt: made,
      cents: price * shares.length,
      people: shares.length,
      shares,
      combination: trip,
      ...more,
    })
    if (order.paidAt) payShares(order)
  }
  const appointment = (sample: Sample, id: number, inDays: number, time: string, remark: string) => {
    const coach = coaches.find(coach => coach.id === id)!
    add({
      ...samples[sample],
      kind: 7,
      typeName: '教练预约',
      subjectId: id,
      name: `${coach.name}教练 一对一`,
      picture: coach.portrait,
      time: `${date(inDays)} ${time}`,
      reserveTime: `${date(inDays)} ${time}:00`,
      madeAt: at(Math.min(inDays, 0) - 2, '20:05'),
      confirmedAt: at(Math.min(inDays, 0) - 2, '21:00'),
      endsAt: at(inDays, time) + 60 * minute,
      people: 1,
      remark,
    })
  }

  stay('hotelToPay', 1, 1, 8, 1, at(-1, '21:36'))
  deal('couponsBought', 1, at(-4, '20:15'), paid(at(-4, '20:15')))
  deal('tripToPay', 15, at(-1, '22:10'), {}, { others: friends.slice(0, 2), inDays: 18 })
  deal('couponsToPay', 2, at(-1, '12:42'))
  lesson('lessonToPay', 2, at(-1, '19:08'))
  combination('combinationToPay', '三亚两场一晚 组合券', 3, 18, at(-2, '10:12'), { others: friends.slice(0, 1) })
  combination('combinationDone', '冬季下场券 5次卡', 1, -4, at(-30, '10:26'), {
    ...paid(at(-30, '10:26')),
    cents: 268000,
    endsAt: at(-3, '18:00'),
  })
  combination('combinationWaiting', '海口环岛 组合券', 6, 12, at(-1, '09:30'), {
    cents: 52000,
    paidAt: at(-1, '09:32'),
  })
  visit('rangeBooked', 8, 986, 2, '19:00')
  visit('hallBooked', 9, 3443, 3, '20:00')
  appointment('coachBooked', 2, 4, '10:00', '想改下杆早释放的问题')
  stay('hotelWaiting', 7, 0, 15, 2, at(-1, '08:54'), { paidAt: at(-1, '08:55') })
  deal('couponsOfOneClub', 3, at(-12, '13:20'), paid(at(-12, '13:20')))
  stay('hotelDone', 13, 2, -20, 2, at(-32, '09:41'), paid(at(-32, '09:41')))
  lesson('lessonDone', sampleClasses.bought, at(-40, '11:05'), paid(at(-40, '11:05'), { endsAt: at(-12, '18:00') }))
  appointment('coachDone', 1, -9, '15:30', '')
  visit('rangeDone', 8, 987, -6, '18:30')
  visit('hallCancelled', 9, 3444, -15, '21:00', { closed: '已取消' })
  deal('couponsClosed', 12, at(-55, '16:48'), { closed: '已关闭' })
  stay('hotelRefunded', 24, 0, -70, 1, at(-76, '22:30'), paid(at(-76, '22:30'), { closed: '已退款' }))
  lesson('lessonCancelled', 3, at(-88, '10:18'), { closed: '已取消' })
  // Older than half a year: only there when all orders are asked for.
  stay('hotelLongAgo', 16, 1, -240, 3, at(-262, '14:02'), paid(at(-262, '14:02')))
  deal('tripBooked', 33, at(-34, '21:12'), paid(at(-34, '21:12')), {
    others: friends.slice(2, 3),
    off: 200,
    inDays: 26,
  })
  deal('couponsLate', 24, at(-1, '11:20'))
  deal('couponsOffSale', 1601, at(-1, '10:05'))
  const [lin, zhou] = friends
  const trip = deal('tripOfFriend', 5, at(-6, '19:30'), paid(at(-6, '19:30')), { others: [lin, zhou], inDays: 21 })
  const [own, first, last] = trip.shares
  Object.assign(own, { state: 2, payerId: lin.id })
  Object.assign(first, { payerId: lin.id })
  Object.assign(last, { state: 3, price: own.price, single: false })
  trip.shares.push(aShare(undefined, { id: own.id + 3, price: own.price, wxCode: tripInvitation }))
  trip.userId = lin.id
  deal('tripDone', 5, at(-64, '10:40'), paid(at(-64, '10:40'), { endsAt: at(-40, '18:00') }), {
    others: friends.slice(0, 1),
    inDays: -42,
  })
  visit('hallDone', 9, 3443, -26, '20:00', { cents: 28800, paidAt: at(-27, '18:22') })
  return orders
}

/** "yyyy-MM-dd HH:mm" */
export function timeText(time: number) {
  const date = new Date(time)
  return `${dayText(date)} ${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`
}
