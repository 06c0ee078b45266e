import type { ItineraryPlan, NewSetMealOrder, SetMealOrderUser } from '@/backend/setMealOrder'
import { dayText } from '@/rules/days'
import { cents } from '@/rules/money'
import type { World } from '.'
import { refuse } from '../answer'
import { roomRates } from './hotels'
import { stageOf, timeText, type Order } from './orders'
import { isSoldToGroups, type Package } from './packages'
import { aShare, type Share } from './setMealOrders'
import { planPrice } from './trips'
import type { User } from './users'

/** Orders of packages, share by share. Every price is reckoned here: the app has to come to the same. */

const minute = 60_000

export const liveOrders = (deal: Package, { orders }: World, now: Date) =>
  orders.all.filter(order => order.subjectId === deal.id && order.shares.length && stageOf(order, now) !== 'closed')

/** Shares that can still be sold. */
export function sharesLeft(deal: Package, world: World, now: Date) {
  if (deal.soldOut) return 0
  return deal.stock ? deal.stock - liveOrders(deal, world, now).flatMap(({ shares }) => shares).length : Infinity
}

/** The package of an order, which may no longer be sold. */
export const orderedDeal = (order: Order, { packages, pastPackages }: Pick<World, 'packages' | 'pastPackages'>) =>
  [...packages, ...pastPackages].find(({ id }) => id === order.subjectId)!

/** Shares that have been paid, with those of people beyond this world. */
export const sharesSold = (deal: Package, world: World, now: Date) =>
  deal.sold + liveOrders(deal, world, now).flatMap(({ shares }) => shares.filter(({ state }) => state === 1)).length

/** Cents for one person who takes it now. */
export function priceNow(deal: Package, toGroup: boolean) {
  const flash = deal.flashPrice > 0 && (toGroup || !isSoldToGroups(deal))
  return cents(deal.promoPrice || (flash ? deal.flashPrice : deal.price))
}

export interface Wish {
  toGroup?: boolean
  plan?: ItineraryPlan
  remark?: string
  /** Somebody else has been faster. */
  overtaken?: boolean
}

/** Makes an order or adds to one. Answers its code, and the number of the payment when there is something to pay. */
export function sellPackage(ask: NewSetMealOrder, wish: Wish, user: User, world: World, now: Date) {
  const known = ask.orderCode ? (findPackageOrder(ask.orderCode, '', world) ?? refuse('订单不存在')) : undefined
  const deal = known
    ? orderedDeal(known, world)
    : (world.packages.find(({ id }) => id === Number(ask.setMealId)) ?? refuse('该套餐已下架'))
  if (known && stageOf(known, now) === 'closed') refuse('订单已关闭，请重新下单')
  const plan = known?.plan ?? wish.plan
  // The app may have got ids as texts.
  const slots = ask.userList.map(slot => ({
    ...slot,
    userId: Number(slot.userId) || 0,
    childOrderId: Number(slot.childOrderId) || undefined,
  }))
  if (!slots.length || slots.length !== Number(ask.count)) refuse('购买数量与打球人不符，请重新确认')
  if (!known) checkSale(deal, slots.length, wish, user, world, now)
  const added = slots.filter(({ childOrderId }) => !childOrderId).length
  const left = sharesLeft(deal, world, now)
  if (added && (deal.saleDays < 0 || !world.packages.includes(deal))) refuse('该套餐已停止预订，请咨询客服')
  if (added > left) refuse(left > 0 ? `库存仅剩${left}套，请减少购买数量` : '该套餐已售罄，请选择其他套餐')
  const users = slots.flatMap(({ userId, payState }) => (userId && Number(payState ?? 0) < 2 ? userId : []))
  if (new Set(users).size < users.length) refuse('同一位球友不能重复添加')

  const isDated = deal.type === 3
  const unit = isDated
    ? cents(planPrice((plan?.list ?? []).flat()))
    : known
      ? Math.min(...known.shares.map(({ price }) => price))
      : priceNow(deal, !!wish.toGroup)
  const alone = isDated
    ? (plan?.list ?? []).flat().reduce((sum, { type, price }) => sum + (type === 2 ? cents(price) / 2 : 0), 0)
    : 0
  const bill = priced(slots, { deal, known, unit, alone }, user, world, dayText(now))

  const order = known ?? newOrder(deal, unit, slots.length, wish, user, world, now)
  if (wish.remark !== undefined) order.remark = wish.remark
  const paid = bill.flatMap(({ slot, share, ...price }) => {
    const own = share ?? addShare(order, slot, world)
    if (own.state !== 0) return []
    if (slot.realName) own.realName = slot.realName
    own.wxCode ||= slot.wxCode ?? ''
    own.checkPay = slot.checkPay ? 1 : 0
    Object.assign(own, price)
    return slot.checkPay ? [own] : []
  })
  order.cents = order.shares.reduce((sum, { price, off }) => sum + price - off, 0)
  order.marketCents = cents(deal.marketPrice) * order.shares.length
  return paid.length ? letPay(order, paid, user, world) : order.code
}

export function checkSale(deal: Package, count: number, wish: Wish, user: User, world: World, now: Date) {
  if (!deal.price) refuse('该套餐价格请咨询客服')
  if (deal.saleDays < 0) refuse('该套餐已停止预订，请咨询客服')
  if (deal.flashPrice && deal.flashEnd <= now.getTime()) refuse('秒杀已结束，请选择其他套餐')
  if (count < deal.minCount) refuse(`特惠套餐${deal.minCount}份起购`)
  const again = liveOrders(deal, world, now).some(
    order => order.userId === user.id && now.getTime() - order.madeAt < minute / 6,
  )
  if (again) refuse('订单已提交，请勿重复提交')
  if (deal.type === 3) checkPlan(wish.plan, count, world, dayText(now))
  if (wish.overtaken) refuse(deal.type === 3 ? '该出发日期刚刚售罄，请选择其他日期' : '该套餐刚刚售罄，请选择其他套餐')
}

/** Tee times and rooms have to be free, at the prices that the app has shown. */
function checkPlan(plan: ItineraryPlan | undefined, count: number, world: World, today: string) {
  const items = (plan?.list ?? []).flat()
  if (!items.length) refuse('请选择出行日期')
  for (const { type, id = 0, day, dayTime, price, name, roomTitle, boardName } of items) {
    if (!day || day <= today) refuse('出行日期已过，请重新选择')
    if (type === 1) {
      const offers = world.teeSheets.offers(id, day!, dayTime ?? '', today)
      if (!offers.length || world.teeSheets.free(id, day!, dayTime ?? '') < Math.min(count, 4))
        refuse(`${day} ${dayTime}球位售罄，请重新选择`)
      if (!offers.some(({ payPrice }) => cents(payPrice) === cents(price))) refuse(`${day}的球位价格已更新，请重新确认`)
    } else {
      const room = world.hotels.find(hotel => hotel.id === id)?.rooms.find(room => room.name === roomTitle)
      if (!room) return refuse(`请确认${day}的房型`)
      if (room.stock < Math.ceil(count / 2)) refuse(`${day} ${name}${roomTitle}已订满，请更换房型`)
      const isOffered = roomRates(room, [day!]).some(
        rate => rate.boardName === boardName && cents(rate.net) === cents(price),
      )
      if (!isOffered) refuse(`${day}的房价已更新，请重新确认`)
    }
  }
}

interface Terms {
  deal: Package
  known?: Order
  /** Cents for one person, and what a room alone adds. */
  unit: number
  alone: number
}

/** What each share costs; refuses what the app has reckoned otherwise. */
function priced(
  slots: SetMealOrderUser[],
  { deal, known, unit, alone }: Terms,
  user: User,
  world: World,
  today: string,
) {
  const wallet = deal.rounds ? world.coupons.usable(user.id, today, 'package') : []
  const used = new Set<number>()
  return slots.map(slot => {
    const share = slot.childOrderId
      ? (known?.shares.find(({ id }) => id === slot.childOrderId) ?? refuse('打球人已变更，请重新打开订单'))
      : undefined
    if (share?.state && slot.checkPay) refuse(`${share.name}的费用已支付，请重新打开订单`)
    const single = deal.type === 2 ? !!share?.single : alone > 0 && slot.isShareRoom === 0
    // What a traveller of a guided trip has chosen stays in his price.
    const price = deal.type === 2 && share ? share.price : unit + (single ? alone : 0)
    const terms = { price, off: 0, single, couponId: 0, couponName: '' }
    if (!slot.checkPay) return { slot, share, ...terms }

    const coupon = slot.couponOrderId
      ? (wallet.find(({ id, type }) => type === 3 && id === Number(slot.couponOrderId)) ??
        refuse('优惠券已失效，请重新选择'))
      : undefined
    if (coupon) {
      if (used.has(coupon.id)) refuse('同一张优惠券不能重复使用')
      used.add(coupon.id)
      // A coupon pays for the trip, not for the room alone.
      Object.assign(terms, { off: Math.min(unit, cents(coupon.money)), couponId: coupon.id, couponName: coupon.name })
    }
    if (cents(slot.totalPrice) !== terms.price - terms.off) refuse('价格已更新，请重新打开页面确认')
    return { slot, share, ...terms }
  })
}

function newOrder(deal: Package, unit: number, count: number, wish: Wish, user: User, world: World, now: Date) {
  const flash = deal.flashPrice > 0 && unit === cents(deal.flashPrice)
  return world.orders.keep({
    kind: flash ? 3 : 2,
    typeName: wish.toGroup ? '拼团套票' : flash ? '秒杀套票' : '套票订单',
    userId: user.id,
    contact: { name: user.name, phone: user.phone },
    isDated: deal.type === 3,
    subjectId: deal.id,
    name: deal.name,
    picture: deal.pictures[0],
    time: timeText(now.getTime()),
    people: count,
    madeAt: now.getTime(),
    coupons: deal.type === 1,
    plan: wish.plan,
  })
}

function addShare(order: Order, slot: SetMealOrderUser, { users }: World) {
  const share = aShare(
    users.find(({ id }) => id === slot.userId),
    { id: order.id * 100 + order.shares.length + 1, price: 0 },
  )
  order.shares.push(share)
  return share
}

/** Earlier payments that wait for one of these shares are off. */
export function letPay(order: Order, shares: Share[], payer: User, world: World, orderType = 8) {
  const { payables, coupons } = world
  const deal = orderedDeal(order, world)
  payables.close(order.code)
  order.payments = (order.payments ?? 0) + 1
  const code = `${order.code}_${order.payments}`
  payables.register({
    childOrderCode: code,
    orderCode: order.code,
    orderType,
    cents: shares.reduce((sum, { price, off }) => sum + price - off, 0),
    title: order.name,
    userIds: shares.map(({ userId }) => userId).filter(Boolean),
    until: order.payUntil,
    settle: now => {
      for (const share of shares) Object.assign(share, { state: 1, payerId: payer.id })
      coupons.spend(
        shares.map(({ couponId }) => couponId),
        now,
      )
      // Coupons go to whom they were bought for; the payer keeps those of people without an account.
      if (order.coupons)
        for (const { userId } of shares) coupons.deliver(userId || payer.id, deal, order.id, dayText(now))
      payer.paid = (cents(payer.paid) + shares.reduce((sum, { price, off }) => sum + price - off, 0)) / 100
      order.paidAt ??= now.getTime()
      order.confirmedAt ??= now.getTime() + 10 * minute
      // Friends who pay for themselves have a day.
      order.payUntil = now.getTime() + 24 * 60 * minute
    },
  })
  return code
}

/** By its code, with or without the number of a payment, else by an invitation. */
export function findPackageOrder(orderCode: string, wxCode: string, { orders }: World) {
  const [code] = orderCode.split('_')
  return orders.all.find(order =>
    code
      ? order.code === code && order.shares.length > 0
      : !!wxCode && order.shares.some(share => share.wxCode === wxCode),
  )
}

/** Takes the place that the user was invited to. */
export function joinPackageOrder(order: Order, shareId: number, wxCode: string, user: User, now: Date) {
  const share = order.shares.find(({ id }) => id === shareId)
  if (!share || share.wxCode !== wxCode || stageOf(order, now) === 'closed') return refuse('邀请已失效')
  if (share.userId === user.id) return
  if (share.userId) refuse('该名额已被其他球友领取')
  if (order.shares.some(({ userId, state }) => userId === user.id && state < 2)) refuse('您已在该订单中')
  const { id: userId, name, realName, headPortrait } = user
  Object.assign(share, { userId, name, realName: realName || share.realName, headPortrait })
}
