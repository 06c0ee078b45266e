/*
 * Prices, books and settles combination orders, in which players share a trip of rounds and
 * nights. Pricing and booking both go through quote, which finds the order and its trip, matches
 * the players to their shares, checks places and coupons and gives a line per player. Booking
 * writes the lines back as shares, and letPay registers a payment whose settle marks them as paid,
 * takes the tee times and spends the coupons. An invited friend comes in through joinCombination.
 * Amounts are in cents inside and in yuan toward the app.
 */
import type { CombinationAsk, CombinationItem, CombinationPlayer, CombinationPrices } from '@/backend/combination'
import { addDays, dayText, monthDay } from '@/rules/days'
import { cents } from '@/rules/money'
import type { World } from '.'
import { refuse } from '../answer'
import { clubOf, hotelOf, playerCents, roomOf, surchargeOf, type CombinationTrip } from './combinationPrices'
import { stageOf, timeText, type Order } from './orders'
import { aShare, type Share } from './setMealOrders'
import type { User } from './users'

/** Orders of rounds and nights that combination coupons pay for, or packages booked for fixed days. */

const minute = 60_000
/**
 * Holds for a quote and for friends who join later.
 */
const mostPlayers = 8

/** Marks the place of a friend who was invited by WeChat. */
const invited = 'combination'

/**
 * Undefined for an unknown code and also for an order of another kind.
 */
export const findCombination = (code: string, { orders }: World) =>
  orders.all.find(order => order.code === code && order.combination)

/**
 * Orders that are paid or done count as open too; closed is the one stage that does not.
 */
const isOpen = (order: Order, now: Date) => stageOf(order, now) !== 'closed'

/** What can be booked with a coupon, or what a package contains. */
function tripOf(ask: CombinationAsk, { coupons, packages }: World, today: string): Omit<CombinationTrip, 'items'> {
  // Any type but 2 is treated as a coupon. Its unit is 0, as the coupon was paid for when it was
  // bought.
  if (Number(ask.type) !== 2) {
    const coupon = coupons.find(ask.couponOrderId) ?? refuse('没有找到这张票券')
    const { id, name, rounds, nights, courseIds, hotelIds, endDate } = coupon
    return { couponOrderId: id, packageId: 0, name, rounds, nights, courseIds, hotelIds, endDate, unit: 0 }
  }
  const deal = packages.find(({ id }) => id === Number(ask.setmealId)) ?? refuse('该套餐已下架')
  const { id: packageId, name, rounds, nights, courseIds, hotelIds, price, saleDays } = deal
  // The last day that can be chosen: a package with 30 sale days ends 30 days from today, one with
  // 120 after 75 days.
  const endDate = addDays(today, Math.min(saleDays, 75))
  return { couponOrderId: 0, packageId, name, rounds, nights, courseIds, hotelIds, endDate, unit: price * 100 }
}

/** Refuses what is not part of the trip or no longer free. */
export function checkItems({ items, ...trip }: CombinationTrip, people: number, world: World, today: string) {
  // Too many rounds or nights are refused here, too few are not: prices are also asked for while
  // the user is still choosing. bookCombination demands the full number.
  const count = (kind: 1 | 2) => items.filter(({ type }) => type === kind).length
  if (count(1) > trip.rounds || count(2) > trip.nights) refuse(`套票只包含${trip.rounds}场球和${trip.nights}晚酒店`)
  for (const { type, useId, date, time, name } of items) {
    // Dates are "yyyy-MM-dd", so comparing them as text is right. Tomorrow is the first day
    // allowed, and the end date itself still counts.
    if (date <= today || date > trip.endDate) refuse(`${monthDay(date)}不在套票的有效期内，请重新选择`)
    if (type === 1) {
      // An empty list of clubs allows every club. For hotels below it is the other way round: an
      // empty list allows none.
      const club = clubOf(world, useId)
      if (!club || (trip.courseIds.length && !trip.courseIds.includes(club.id))) refuse(`${name}不适用这张套票`)
      const start = (time ?? '').slice(0, 5)
      // The time must be on offer and have room. Three players need three free places, six need
      // four.
      const offered = world.teeSheets.offers(Number(useId), date, start, today).length > 0
      // Four start together; the others follow right behind.
      if (!offered || world.teeSheets.free(Number(useId), date, start) < Math.min(people, 4))
        refuse(`${monthDay(date)} ${start}的球位不足${people}位，请选择其他时间`)
    } else {
      const hotel = hotelOf(world, useId)
      if (!hotel || !trip.hotelIds.includes(hotel.id)) refuse(`${name}不适用这张套票`)
      // Two to a room, rounded up: five people need three rooms. The room is there, because the
      // hotel was found by it.
      if (roomOf(world, useId)!.stock < Math.ceil(people / 2)) refuse(`${monthDay(date)} ${name}已订满，请更换房型`)
    }
  }
}

/**
 * What one player costs. The price is in cents before the coupon takes its part off, and couponId
 * is 0 without one.
 */
interface Line {
  player: CombinationPlayer
  share?: Share
  price: number
  off: number
  single: boolean
  couponId: number
  couponName: string
  /** Whoever asks pays for it. */
  mine: boolean
}

/** Finds the shares of an order that its players stand for. */
function matched(players: CombinationPlayer[], shares: Share[]) {
  // A share goes to one player at most. Without this, two invited friends, who both lack an id,
  // would get the same place.
  const taken = new Set<Share>()
  // A share id decides if the player has one, then the user id, and last the mark of an invited
  // place. A player without a share id who matches nothing is new and gets his share when the
  // order is booked.
  return players.map(player => {
    const userId = Number(player.userId) || 0
    const share = shares.find(
      share =>
        !taken.has(share) &&
        (player.id ? share.id === Number(player.id) : userId ? share.userId === userId : share.wxCode === invited),
    )
    if (player.id && !share) refuse('打球人已变更，请重新打开订单')
    if (share) taken.add(share)
    return { player, share }
  })
}

function quote(ask: CombinationAsk, user: User, world: World, now: Date) {
  const today = dayText(now)
  const known = findCombination(ask.orderCode, world)
  // After the first payment, or once the order is closed, clubs, hotels and days stay as they are.
  const fixed = known?.shares.some(({ state }) => state === 1) || (known && !isOpen(known, now))
  // Somebody who is not the owner gets the stored trip as well, whatever items he sends. The owner
  // of an unpaid order may change the items, but keeps the terms it was opened with; tripOf is for
  // new orders.
  const trip: CombinationTrip =
    known && (fixed || known.userId !== user.id)
      ? known.combination!
      : { ...(known?.combination ?? tripOf(ask, world, today)), items: ask.combinationInfoDTOS.map(asItem) }
  const pairs = matched(ask.combinationUserDTOS, known?.shares ?? [])
  // Friends without a user id drop out here, so several of them are not taken for duplicates.
  const users = ask.combinationUserDTOS.flatMap(({ userId }) => Number(userId) || [])
  if (new Set(users).size < users.length) refuse('同一位球友不能重复添加')
  if (pairs.length > mostPlayers) refuse(`每个订单最多${mostPlayers}位打球人`)
  const due = pairs.filter(({ share }) => !share?.state)
  // A fixed trip is not checked again: the first payment has already taken its tee times, and they
  // would now count as missing.
  if (due.length && !fixed) checkItems(trip, pairs.length, world, today)

  const sharing = pairs.filter(({ player }) => player.isShareRoom)
  // With an odd number of sharers the last one has nobody to share with and pays for a room alone:
  // of three, the third.
  const leftOut = sharing.length % 2 ? sharing.at(-1) : undefined
  const elsewhere = usedElsewhere(known, world, now)
  const used = new Set<number>()
  const lines = pairs.map((pair): Line => {
    const { player, share } = pair
    const single = !player.isShareRoom || pair === leftOut
    const mine = Number(player.isBehalf) === 1 || Number(player.userId) === user.id
    // A share that is paid keeps its own price, coupon and room, whatever the prices are now. The
    // spread of the share must come last for that.
    if (share?.state) return { ...pair, mine, ...share }
    const couponId = Number(player.couponId) || 0
    // Whoever is not paid for by a coupon of the trip may still bring a cash coupon for a package.
    const coupon = couponId && couponId !== share?.couponId ? world.coupons.find(couponId) : undefined
    // A coupon that the share already holds is not looked up or checked again, and its stored name
    // and discount are used. This lets a friend open the order though the coupon belongs to
    // somebody else.
    const isNew = couponId > 0 && couponId !== share?.couponId
    const wanted = trip.packageId ? 3 : 4
    if (isNew && (!coupon || coupon.type !== wanted || coupon.userId !== user.id || coupon.left <= 0))
      refuse('有打球人的票券已使用或已失效，请重新选择')
    // Catches a coupon used twice in this order and one that another open order holds. Players
    // without a coupon have 0 and pass.
    if (couponId && (used.has(couponId) || elsewhere.includes(couponId))) refuse('同一张票券不能重复使用')
    used.add(couponId)
    // In a coupon trip a player without a coupon pays the usual price. A package covers its rounds
    // and nights by its unit price.
    const price = playerCents(trip, world, { covered: trip.packageId > 0 || couponId > 0, single })
    // Takes off no more than the unit: a coupon of 500 yuan on a package of 300 takes off 300, and
    // the surcharges remain to be paid.
    const cash = trip.packageId && coupon ? Math.min(trip.unit, cents(coupon.money)) : 0
    return {
      player,
      share,
      mine,
      single,
      price,
      off: isNew ? cash : couponId ? (share?.off ?? 0) : 0,
      couponId,
      couponName: coupon?.name ?? share?.couponName ?? '',
    }
  })
  // The lines that still need money; none if the order is closed.
  return { known, trip, lines, open: known && !isOpen(known, now) ? [] : lines.filter(({ share }) => !share?.state) }
}

const asItem = ({ type, useId, date, time, name, stockId }: CombinationItem): CombinationItem => ({
  type: Number(type) === 1 ? 1 : 2,
  useId: Number(useId),
  date,
  time,
  name,
  stockId,
})

/** Coupons that wait for the payment of another order. */
const usedElsewhere = (known: Order | undefined, { orders }: World, now: Date) =>
  orders.all
    .filter(order => order !== known && order.combination && isOpen(order, now))
    .flatMap(({ shares }) => shares.map(({ couponId }) => couponId))

const toPay = (lines: Pick<Line, 'price' | 'off'>[]) => lines.reduce((sum, { price, off }) => sum + price - off, 0)

/**
 * Refuses for the same reasons as a booking does in quote, but leaves the order and its shares
 * unchanged.
 */
export function priceCombination(ask: CombinationAsk, user: User, world: World, now: Date): CombinationPrices {
  const { trip, open } = quote(ask, user, world, now)
  return {
    allMyPrice: toPay(open.filter(({ mine }) => mine)) / 100,
    totalPrice: toPay(open) / 100,
    list: trip.items.map(item => surchargeOf(item, world)),
  }
}

/**
 * myPrice is the sum in yuan that the app showed; booking compares it with its own sum.
 */
type Submitted = CombinationAsk & { userRemark?: string; myPrice: number }

/** Makes an order or changes one that waits for money. Answers the code of what is to be paid, if anything is. */
export function bookCombination(ask: Submitted, user: User, world: World, now: Date) {
  // The refusals stand before the first write, so a refused request leaves the order as it was.
  const { known, trip, lines, open } = quote(ask, user, world, now)
  // The code comes from the app and becomes the code of the new order. Sending it again therefore
  // changes that order instead of making a second one.
  if (!/^ZH\w+$/.test(ask.orderCode)) refuse('订单号有误，请重新打开页面')
  if (known && !isOpen(known, now)) refuse('订单已关闭，请重新预订')
  if (known && known.userId !== user.id && !known.shares.some(({ userId }) => userId === user.id)) refuse('订单不存在')
  if (!lines.length) refuse('请添加使用人')
  if (!open.length) refuse('订单已支付，请勿重复付款')
  const rounds = trip.items.filter(({ type }) => type === 1).length
  // Together with the upper limit in checkItems, a trip that is not fixed has exactly the number
  // of rounds and nights it includes.
  if (rounds < trip.rounds || trip.items.length - rounds < trip.nights) refuse('请先选好每天的球场和酒店')
  if (open.some(({ player }) => !player.realName?.trim())) refuse('请填写每位打球人的真实姓名')
  // Shares are compared by identity, which works because matched hands on the objects of the order
  // itself.
  if (known?.shares.some(share => share.state === 1 && !lines.some(line => line.share === share)))
    refuse('已支付的打球人不能移除，请联系客服')

  const mine = open.filter(line => line.mine)
  // The sum tells whom the user pays for. With two open players at 300 yuan, 600 pays for both,
  // 300 for his own line, and 450 is refused as out of date.
  const paying = cents(ask.myPrice) === toPay(open) ? open : mine
  if (cents(ask.myPrice) !== toPay(paying)) refuse('价格已更新，请确认后重新提交')

  const order = known ?? newOrder(ask, trip, user, world, now)
  order.combination = trip
  order.remark = ask.userRemark ?? order.remark
  // New shares are numbered after the highest id in use. An order with id 12 and no shares starts
  // at 1201.
  let last = Math.max(order.id * 100, ...order.shares.map(({ id }) => id))
  // Replaces the whole list, so an unpaid player who is no longer in the request loses his share.
  order.shares = lines.map(({ player, share, price, off, single, couponId, couponName }) => {
    const person = world.users.find(({ id }) => id === Number(player.userId))
    const own = share ?? aShare(person, { id: ++last, price, wxCode: person ? '' : invited })
    // A paid share stays untouched, even if the request has another name or room for it.
    if (own.state) return own
    const { realName = '', isBigBed, englishSurname, englishName } = player
    const terms = { price, off, single, couponId, couponName }
    return Object.assign(own, terms, { realName, bigBed: Number(isBigBed) === 1, englishSurname, englishName })
  })
  order.people = order.shares.length
  order.cents = toPay(order.shares)
  // The shares were mapped from the lines, so the same index means the same player.
  const shares = lines.flatMap((line, index) => (paying.includes(line) ? order.shares[index] : []))
  const code = letPay(order, shares, user, world)
  // Nothing to pay means that coupons cover all open lines. The payment is then settled at once,
  // so that the shares, tee times and coupons are handled as after a real one.
  if (toPay(open)) return code
  // The app asks for no payment then.
  world.payables.settle(code, now)
  return null
}

/**
 * Keeps an order without a trip; bookCombination adds the trip, shares and sum right after.
 */
function newOrder(ask: Submitted, trip: CombinationTrip, user: User, { orders, packages }: World, now: Date) {
  return orders.keep({
    kind: 4,
    typeName: trip.packageId ? '套票订单' : '组合券订单',
    code: ask.orderCode,
    userId: user.id,
    contact: { name: user.name, phone: user.phone },
    subjectId: trip.packageId,
    name: trip.name,
    picture: packages.find(({ id }) => id === trip.packageId)?.pictures[0] ?? '',
    time: timeText(now.getTime()),
    madeAt: now.getTime(),
  })
}

/** Earlier payments of the order are off. */
export function letPay(order: Order, shares: Share[], payer: User, world: World) {
  const { payables, coupons, teeSheets } = world
  // Closing comes first, so that one payment at a time is open for the order. The counter gives
  // the next one a code of its own: after ZH7_1 comes ZH7_2.
  payables.close(order.code)
  order.payments = (order.payments ?? 0) + 1
  const code = `${order.code}_${order.payments}`
  for (const share of shares) share.payerId = payer.id
  // Runs when the money has come, perhaps long after this call. It works on the share objects
  // passed in, so they must be those of the order and not copies.
  const settle = (at: Date) => {
    // Tee times are taken with the first payment only, four places at most for a start. The test
    // must come before paidAt is set below.
    if (!order.paidAt) {
      for (const { type, useId, date, time } of order.combination!.items)
        if (type === 1) teeSheets.take(Number(useId), date, time!.slice(0, 5), Math.min(order.shares.length, 4))
    }
    for (const share of shares) Object.assign(share, { state: 1, payerId: payer.id })
    coupons.spend(
      shares.map(({ couponId }) => couponId),
      at,
    )
    // Added up in cents and turned back into yuan, which avoids the rounding errors of fractions.
    payer.paid = (cents(payer.paid) + toPay(shares)) / 100
    // Later payments by friends keep the time of the first one, and likewise the confirmation ten
    // minutes after it.
    order.paidAt ??= at.getTime()
    order.confirmedAt ??= at.getTime() + 10 * minute
    // Friends who pay for themselves have a day.
    order.payUntil = at.getTime() + 24 * 60 * minute
  }
  // The sum is fixed at this point. A change of price or players needs another call, which
  // replaces this payment.
  payables.register({
    childOrderCode: code,
    orderCode: order.code,
    orderType: 4,
    cents: toPay(shares),
    title: order.name,
    userIds: shares.map(({ userId }) => userId).filter(Boolean),
    until: order.payUntil,
    settle,
  })
  return code
}

/** Takes the place of an invited friend, else one more. */
export function joinCombination(code: string, user: User, world: World, now: Date) {
  const order = findCombination(code, world) ?? refuse('球友还没有提交订单，请稍后再打开邀请')
  if (['closed', 'done'].includes(stageOf(order, now))) refuse('订单已结束，请联系邀请您的球友')
  // Opening the invitation a second time changes nothing.
  if (order.shares.some(({ userId }) => userId === user.id)) return order
  const { id: userId, name, realName, headPortrait } = user
  // A filled place keeps its mark, so the missing user id has to be tested as well.
  let share = order.shares.find(share => !share.userId && share.wxCode === invited)
  // The place keeps its id, price and coupon, so the sum of the order does not change. The name
  // that the inviter typed stays if the friend has no real name of his own.
  if (share) Object.assign(share, { userId, name, headPortrait, realName: realName || share.realName })
  else {
    if (order.shares.length >= mostPlayers) refuse('这个订单的打球人已满')
    // An extra player has no coupon and a room alone. In a coupon trip he therefore pays the usual
    // price for his rounds and nights.
    const price = playerCents(order.combination!, world, { covered: order.combination!.packageId > 0, single: true })
    // Relies on at least one share being there, which holds because booking refuses an order
    // without players.
    const id = Math.max(...order.shares.map(({ id }) => id)) + 1
    share = aShare(user, { id, price, single: true })
    order.shares.push(share)
    order.cents += price
  }
  // He can also pay from his orders, unless somebody is about to pay for all.
  if (!share.state && world.payables.find(code, now)?.state !== 'open') letPay(order, [share], user, world)
  return order
}
