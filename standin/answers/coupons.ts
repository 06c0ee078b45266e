/*
 * Covers the coupon wallet: listing and describing coupons, finding the places and days they are
 * good for, exchanging them for goods, and giving them away. The stored coupon is the source, and
 * held and description turn it into what the pages show. Two ids run through the calls:
 * couponOrderId is one coupon of a user, while kindId is shared by coupons of the same sort.
 * Questions about tee times and usable days pass through lastDay, which refuses a spent coupon and
 * sets the last day offered.
 */
import type { CouponCalls, CouponPlace, HeldCoupon } from '@/backend/coupons'
import { addDays } from '@/rules/days'
import { Refusal, needUser, paged, type Answers, type Visit } from '../answer'
import { merchantCoupons, stores, type Coupon } from '../world/coupons'
import { emptyPlacePrice } from '../world/olderCombinations'
import { timeText } from '../world/orders'

/** Everything that can be booked with it: courses by the halves of their clubs. */
export function courtsOf({ courseIds }: Pick<Coupon, 'courseIds'>, { world }: Visit): CouponPlace[] {
  // An empty courseIds means every course, while hotelsOf takes an empty hotelIds to mean no
  // hotel. A club closed for winter is left out either way.
  return world.courses
    .filter(({ id, closedForWinter }) => !closedForWinter && (!courseIds.length || courseIds.includes(id)))
    .flatMap(({ courts }) => courts)
    .map(({ id, pictures }) => ({ id, name: world.golfOrders.courtName(id), showPic: pictures[0] }))
}

/** A combination for one hotel names its rooms, so that nobody has to choose the hotel first. */
export function hotelsOf({ hotelIds }: Pick<Coupon, 'hotelIds'>, { world }: Visit, rooms = true): CouponPlace[] {
  const hotels = world.hotels.filter(({ id }) => hotelIds.includes(id))
  // One hotel gives a line per room, all with the same id and name and told apart by hotelTypeId;
  // several hotels, or rooms set to false, give a line per hotel.
  if (hotels.length !== 1 || !rooms) return hotels.map(({ id, name, pictures }) => ({ id, name, showPic: pictures[0] }))
  const [{ id, name, rooms: all }] = hotels
  return all.map(room => ({ id, hotelTypeId: room.id, name, spec: room.name, showPic: room.pictures[0] }))
}

/**
 * The type decides which amount fields are filled, and the others are null: a type 1 coupon of 100
 * shows subtract 100 and full 500, a type 3 coupon of 100 shows money 100. Types 2 and 9 show how
 * many uses they had and have left.
 */
function held(coupon: Coupon, visit: Visit): HeldCoupon {
  const { kindId, id, name, type, money, count, left, endDate, addTime } = coupon
  const isCard = type === 2 || type === 9
  // Types 2 and 4 list their courts even with no courses named, which then means all open ones;
  // other types do so only when courses are named.
  const isPlaced = type === 2 || type === 4
  return {
    couponId: kindId,
    couponOrderId: id,
    couponName: name,
    type,
    state: visit.world.coupons.stateOf(coupon, visit.today),
    endDate,
    addTime: `${addTime} 10:00:00`,
    showPic: coupon.picture || null,
    subtract: type === 1 ? money : null,
    full: type === 1 ? money * 5 : null,
    money: type === 3 ? money : null,
    useCount: isCard ? count : null,
    residueCount: isCard ? left : null,
    timeType: type === 2 ? 2 : null,
    picture: type === 5 ? coupon.picture : null,
    signTicket: coupon.signed ? 1 : null,
    isPresented: coupon.givable ? 1 : null,
    golfList: isPlaced || coupon.courseIds.length ? courtsOf(coupon, visit) : null,
    hotelList: type === 4 ? hotelsOf(coupon, visit) : null,
    golfCount: coupon.rounds,
    hotelCount: coupon.nights,
    usableCourt: coupon.courseIds.length ? 1 : 0,
    usableHotel: coupon.hotelIds.length ? 1 : 0,
  }
}

/** The last day of a question about a coupon; packages that are booked directly have no coupon. */
function lastDay(couponOrderId: unknown, visit: Visit) {
  // An id of 0, or none at all, means there is no coupon, and booking is open for 90 days from
  // today.
  if (!Number(couponOrderId)) return addDays(visit.today, 90)
  const coupon = visit.world.coupons.find(couponOrderId)
  if (!coupon || visit.world.coupons.stateOf(coupon, visit.today)) throw new Refusal('这张票券已使用或已过期')
  return coupon.endDate
}

const useOf: Record<Coupon['type'], string> = {
  1: '订购套餐满额后自动减免，同一订单可用多张。',
  2: '每次扣一次，抵一位球友一场球的线上费用。在卡包中点票券，选球场、日期和时间即可预订。',
  3: '订场、酒店或套餐结算时选择，抵扣后的余额不找零。',
  4: '点“立即出行”填写打球人，选好每天的球场和酒店，提交后由客服确认。',
  5: '点票券选择门店，到店兑换或邮寄到家。',
  9: '向学院前台出示，每次上课扣一节。',
}

function description(coupon: Coupon, visit: Visit) {
  const { name, type, rounds, nights, endDate, picture, signed } = coupon
  // The cut to six comes before doubles are removed below, so fewer names can remain: four
  // differently named courts and three rooms of one hotel leave six lines but five names.
  const places = [...courtsOf(coupon, visit), ...hotelsOf(coupon, visit)].slice(0, 6).map(place => place.name)
  const rows = [
    ['票券', name],
    ['有效期至', endDate],
    ['包含', type === 4 ? [rounds && `${rounds}场球`, nights && `${nights}晚酒店`].filter(Boolean).join('、') : ''],
    ['适用', type === 2 || type === 4 ? [...new Set(places)].join('、') : ''],
    ['使用人', signed ? '仅限本人' : '本人或受赠球友'],
  ]
  // Rows without a value are dropped, which is how those meant for other types disappear.
  const cells = rows.filter(([, value]) => value).map(([head, value]) => `<tr><th>${head}</th><td>${value}</td></tr>`)
  return [
    `<table cellspacing="0">${cells.join('')}</table>`,
    picture && `<p><img src="${picture}"></p>`,
    `<p><strong>怎么用</strong></p><p>${useOf[type]}</p>`,
    '<p>票券不可兑换现金。订单退款后，票券在有效期内退回卡包。</p>',
  ].join('')
}

export const coupons: Answers<CouponCalls> = {
  'user/centre/getCouponList': ({ state, setMealOrderId, ...ask }, visit) => {
    const { id } = needUser(visit)
    const own = visit.world.coupons.all.filter(({ userId }) => userId === id)
    // States above 1 are folded into 1, so asking for state 1 brings every coupon whose state
    // isn't 0; without a state all are listed.
    const list = own
      .filter(({ orderId }) => !Number(setMealOrderId) || orderId === Number(setMealOrderId))
      .map(coupon => held(coupon, visit))
      .filter(coupon => state === undefined || Math.min(coupon.state, 1) === Number(state))
    return paged(list, ask)
  },
  'user/centre/getCouponDetail': ({ id }, visit) => {
    const { coupons } = visit.world
    // The id may be that of one coupon or of a kind; a kind is described by the first coupon found
    // of it.
    const coupon = coupons.find(id) ?? coupons.all.find(({ kindId }) => kindId === Number(id))
    if (!coupon) throw new Refusal('没有找到这张票券')
    return description(coupon, visit)
  },
  'user/centre/getUseCoupon': ({ couponOrderId, judge, key = '', state, ...ask }, visit) => {
    const coupon = visit.world.coupons.find(couponOrderId)
    const isOthers = coupon?.userId && coupon.userId !== visit.user?.id
    if (!coupon || isOthers) throw new Refusal('没有找到这张票券')
    if (judge === 0 && [1, 3].includes(coupon.type) && !coupon.uses.includes('golf'))
      throw new Refusal('这张票券不能用于订场')
    // The entries are functions so that only the list asked for is built.
    const places = {
      0: () => courtsOf(coupon, visit),
      1: () => hotelsOf(coupon, visit, state === 1),
      2: () => stores.map(({ picture, ...store }) => ({ ...store, showPic: `/files/photos/${picture}.png` })),
    }[judge]()
    return paged(
      places.filter(({ name }) => name.includes(key.trim())),
      ask,
    )
  },
  'user/centre/getGolfTtime': ({ golfId, couponOrderId, date = '', time }, visit) => {
    const { world, today } = visit
    const until = lastDay(couponOrderId, visit)
    // With a time the answer is the tee times of that day, without one the days themselves. Dates
    // compare as text, which works because they run year, month, day with a fixed width.
    if (time) return time > until ? [] : world.teeSheets.timesOf(Number(golfId), time, today)
    return world.teeSheets
      .days(Number(golfId), today)
      .filter(day => day.date.startsWith(date) && day.date <= until)
      .map(({ date, price }) => ({ date, price, stockId: Number(date.replaceAll('-', '')), use: '可用' }))
  },
  'user/centre/getCouponUseTime': ({ couponOrderId, date }, visit) => {
    const until = lastDay(couponOrderId, visit)
    // 31 days are counted from the first of the month, and startsWith then drops those that ran
    // into the next: a 30-day month loses one. Today itself isn't offered.
    const days = Array.from({ length: 31 }, (_, index) => addDays(`${date}-01`, index))
    return days.filter(day => day.startsWith(date) && day > visit.today && day <= until)
  },
  'user/centre/getGolfHotelTypeList': ({ id, pageNum }, { world }) => {
    const rooms = world.hotels.find(hotel => hotel.id === Number(id))?.rooms ?? []
    return paged(
      rooms.map(({ id, name, guests, stock, weekdayPrice }) => ({
        id,
        type: name,
        num: guests,
        stock,
        roomPrice: emptyPlacePrice(weekdayPrice),
      })),
      { pageNum },
    )
  },
  'user/centre/getGolfCouponByUser': ({ id, pageNum }, visit) => {
    const { coupons } = visit.world
    const own = coupons.listed(needUser(visit).id, visit.today).filter(({ kindId }) => kindId === Number(id))
    // All entries here share one kind, so couponId, which held fills with the kind, is replaced by
    // the id of the single coupon.
    return paged(
      own.map(coupon => ({ ...held(coupon, visit), couponId: coupon.id, isPresented: coupon.givable ? null : 1 })),
      { pageNum },
    )
  },

  'user/centre/physical/getOrder': ({ couponOrderId, refreshQrCode }, visit) => {
    const { coupons, exchanges } = visit.world
    const found = exchanges.of(couponOrderId)
    // A missing coupon gives undefined here, which equals no user id, so it is refused together
    // with one of another user.
    if (coupons.find(couponOrderId)?.userId !== needUser(visit).id) throw new Refusal('没有找到这张票券')
    if (found && refreshQrCode) found.codes++
    return found ? exchanges.shown(found, visit.now) : null
  },
  'user/centre/physical/addOrder': ({ couponOrderId, ...how }, visit) => {
    const coupon = visit.world.coupons.find(couponOrderId)
    if (coupon?.userId !== needUser(visit).id) throw new Refusal('没有找到这张票券')
    visit.world.exchanges.add(coupon, how, visit.now)
    return null
  },
  'user/centre/physical/cancelOrder': ({ orderCode }, visit) => {
    visit.world.exchanges.cancel(orderCode, needUser(visit).id)
    return null
  },

  'user/centre/presentedCouponLog': ({ id }, visit) => visit.world.coupons.offer(id, needUser(visit), visit.today),
  'user/centre/getCouponPresented': ({ id }, { world }) => {
    const { coupon, giverId, takerId, takenAt } = world.coupons.gift(id)
    // Until somebody takes the gift no taker is found, so isPresented is 1 and the taker's
    // portrait and name are null; afterwards it is 0.
    const [giver, taker] = [giverId, takerId].map(one => world.users.find(({ id }) => id === one))
    return {
      isPresented: taker ? 0 : 1,
      couponName: coupon.name,
      presentedHeadPortrait: giver?.headPortrait,
      presentedName: giver?.name,
      headPortrait: taker?.headPortrait ?? null,
      userName: taker?.name ?? null,
      presentedTime: takenAt ? timeText(takenAt) : null,
    }
  },
  'user/centre/presentedCoupon': ({ id }, visit) => {
    visit.world.coupons.take(id, needUser(visit), visit.now)
    return null
  },

  'user/centre/getUserCostSavings': (_ask, visit) => visit.world.coupons.saved(needUser(visit).id),
  'search/saas/getCouponByMobileList': (_ask, { user, today }) => merchantCoupons(user?.phone ?? '', today),
}
