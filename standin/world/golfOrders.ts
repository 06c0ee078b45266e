/*
 * Keeps tee-time orders in memory and moves the places in them from open to paid, refunded or
 * closed. A booking is checked against the tee sheet, prices and coupons before places are taken;
 * then the shares are written and letPay registers a payment whose callback, settle, marks them
 * paid and spends the coupons. Refunds and cancellations go through leave, which frees places on
 * the tee sheet. What a share counts as at a given moment comes from stateOf, which holds the
 * stored state against the clock without writing it.
 */
import type { GolfCost, GolfTtime, NewGolfOrder, PayState, PayWay } from '@/backend/golfOrder'
import { addDays, dayText, localDate } from '@/rules/days'
import { refuse } from '../answer'
import type { Coupons } from './coupons'
import type { Course } from './courses'
import type { Payables } from './payables'
import { invitation, samples, secondInvitation } from './samples'
import type { TeeSheets } from './teeSheets'
import type { User } from './users'

/** One player's place in an order, and what it costs. */
export interface Share {
  id: number
  code: string
  /** 0 while nobody has taken it. */
  userId: number
  name: string
  realName: string
  headPortrait: string
  wxCode: string
  /**
   * 0 open, 1 paid, 2 done, 3 closed, 4 refund asked for, 5 refund agreed to. The stored value can
   * lag behind the clock, so use stateOf where the time matters.
   */
  state: PayState
  payWay?: PayWay
  payerId?: number
  userRole: number
  priceName: string
  /** Yuan; what is paid online is less the coupons. */
  online: number
  offline: number
  /**
   * What was taken off, in yuan; online plus off gives the listed online price again, such as 610
   * + 50 = 660.
   */
  off: number
  couponIds: number[]
  /** The payment that waits for it. */
  payment?: string
  /** Its booking name was changed after paying. */
  renamed?: boolean
  /** When its money was asked back, in ms. */
  refundAt?: number
  /** Large orders start in groups, counted from 1; a locked one takes no more players. */
  group?: number
  locked?: boolean
}

export interface GolfOrder {
  id: number
  code: string
  ownerId: number
  courtId: number
  /** "yyyy-MM-dd" and "HH:mm" */
  date: string
  time: string
  /** The booked block of that day. */
  priceIndex: number
  bigTitle: string
  title: string
  remark: string
  /** Whom the club calls, when it is not the owner; id -1 is no user. */
  contact?: { id: number; name: string; phone: string }
  madeAt: number
  /** The booker pays for somebody until then (ms), or the tee time is free again. */
  payUntil?: number
  /**
   * A waiting payment holds these same objects, so change them in place; a copy would not be
   * marked paid.
   */
  shares: Share[]
}

interface Shop {
  today: string
  users: User[]
  courses: Course[]
  teeSheets: TeeSheets
  payables: Payables
  coupons: Coupons
}

/**
 * Rounds because the product is not exact: 19.99 * 100 comes out just under 1999. Prices are
 * compared in cents for the same reason, and a missing amount counts as 0.
 */
const cents = (yuan = 0) => Math.round(yuan * 100)
/** Yuan in, cents out. */
export const total = (amounts: (number | undefined)[]) => amounts.reduce<number>((all, one) => all + cents(one), 0)

export const startOf = ({ date, time }: GolfOrder) => localDate(`${date} ${time}`).getTime()
/** Open, paid or both: the player is expected at the club. */
export const isLive = (state: PayState) => [0, 1, 6].includes(state)

/** Only the first group stands on the tee sheet: the club finds times for those after it. */
export const onSheet = ({ group = 1 }: Share) => group === 1

const nobodyPaid = ({ shares }: GolfOrder) => shares.every(({ state }) => state === 0)

/** How long it takes until a refund is agreed to. */
const reviewTime = 60_000

/** A share that the tee time has overtaken is done, or closed when nobody has paid it. */
export function stateOf(order: GolfOrder, share: Share, now: Date): PayState {
  const over = startOf(order) <= now.getTime()
  if (over && share.state === 0) return 3
  // State 4 needs refundAt set along with it. Asked for at 10:00:00, the refund is agreed to from
  // 10:01:00 on, whether or not the tee time has passed.
  if (share.state === 4 && now.getTime() >= share.refundAt! + reviewTime) return 5
  return over && share.state === 1 ? 2 : share.state
}

export class GolfOrders {
  readonly all: GolfOrder[] = []
  private last = 9000
  private shares = 0
  private payments = 0

  constructor(private readonly shop: Shop) {}

  /**
   * Gives the first order that matches any one of the keys. Empty keys are skipped, otherwise a
   * blank wxCode would match the shares that have no invitation.
   */
  find = ({ orderCode, wxCode, id }: { orderCode?: string; wxCode?: string; id?: number | string }) =>
    this.all.find(
      order =>
        (!!orderCode && order.code === orderCode) ||
        (!!id && order.id === Number(id)) ||
        (!!wxCode && order.shares.some(share => share.wxCode === wxCode)),
    )

  court(courtId: number) {
    const club = this.shop.courses.find(({ courts }) => courts.some(({ id }) => id === courtId))
    if (!club) return refuse('没有找到这个球场')
    return { club, court: club.courts.find(({ id }) => id === courtId)! }
  }

  /** "云栖湖高尔夫 A场" */
  courtName(courtId: number) {
    const { club, court } = this.court(courtId)
    return `${club.name.replace(/(乡村)?俱乐部$|球会$|度假村$/, '')} ${court.name.split(' ')[0]}`
  }

  /** Who of these people plays elsewhere around that time ("yyyy-MM-dd HH:mm"). */
  conflicts(userIds: number[], at: string, exceptCode: string, now: Date) {
    const start = localDate(at).getTime()
    // Strictly less than four hours apart: next to 08:00, 11:59 clashes and 12:00 does not.
    const busy = this.all
      .filter(order => order.code !== exceptCode && Math.abs(startOf(order) - start) < 4 * 3600_000)
      .flatMap(order => order.shares.map(share => ({ order, share })))
      .filter(({ order, share }) => isLive(stateOf(order, share, now)) && userIds.includes(share.userId))
    return busy.map(({ order, share }) => `${share.name}当天${order.time}已预订${this.courtName(order.courtId)}`)
  }

  /** Makes an order or completes one. Every price is reckoned here: the app has to come to the same. */
  book(ask: NewGolfOrder, user: User, now: Date) {
    const today = dayText(now)
    // For a known order its own court, date, time and block count below, whatever the request says
    // about them.
    const known = ask.orderCode ? (this.find(ask) ?? refuse('订单不存在')) : undefined
    const { courtId, date, time, priceIndex } = known ?? {
      courtId: Number(ask.golfId),
      date: ask.reserveDate,
      time: ask.reserveTime,
      priceIndex: ask.priceIndex,
    }
    const blocks = this.shop.teeSheets.blocks(courtId, date, today)
    // A known order can be completed without any blocks on the sheet while its tee time is ahead;
    // bookedBlock then prices it from its own shares.
    const isAhead = known && startOf(known) > now.getTime()
    if (!blocks.length && !isAhead)
      refuse(known ? '已过此订单预订日期，请重新下单' : '当天暂无可预订时段，请重新选择日期')
    const block = known ? this.bookedBlock(known, blocks) : blocks[priceIndex]
    // The index alone could point at another block once the list has changed, so the names that
    // the app saw are compared too.
    const isOther = !known && ask.bigTitle && (ask.bigTitle !== block?.remark || ask.title !== block.title)
    if (!block || isOther) return refuse('价格已更新，请重新选择开球时间')
    if (!known) {
      const again = this.all.some(
        order =>
          order.ownerId === user.id &&
          order.courtId === courtId &&
          order.date === date &&
          order.time === time &&
          order.shares.some(({ state }) => isLive(state)),
      )
      if (again) refuse('您已提交过该时段的订单，请到订单列表查看')
      if (!block.list31?.some(({ times }) => times?.includes(time))) refuse('该开球时间刚刚被订走，请重新选择')
    }

    const costs = ask.golfCostDTOS
    if (!costs.length) refuse('请选择打球人')
    // Undefined stands for a new place. The array keeps the order of costs, because the two are
    // matched by index below.
    const shares = costs.map(cost => (cost.childOrderId ? this.open(known, cost) : undefined))
    this.checkPrices(ask, block, this.court(courtId).club, user, today)

    const more = shares.filter(share => !share).length
    // Completing three players with one added takes one place. This is the last step that can
    // refuse, and nothing is written before it, so a refused booking leaves order and shares as
    // they were.
    if (more && !this.shop.teeSheets.take(courtId, date, time, more)) {
      const free = this.shop.teeSheets.free(courtId, date, time)
      refuse(free > 0 ? `该开球时间仅剩${free}个球位` : '该开球时间刚刚被订走，请重新选择')
    }

    const order = known ?? this.add({ courtId, date, time, priceIndex, ownerId: user.id, madeAt: now.getTime() })
    Object.assign(order, { remark: ask.remark })
    if (!known) Object.assign(order, { bigTitle: ask.bigTitle, title: ask.title })
    const paid = costs.flatMap((cost, index) => {
      const share = shares[index] ?? this.addShare(order, cost)
      if (share.state === 0 && cost.wxCode) share.wxCode = cost.wxCode
      // A player who is not paid for now gets a place but no price; that is set once somebody
      // pays.
      if (!cost.isPay) return []
      const { priceOnline = 0, priceOffline = 0, specialPrice = 0, userRole = 1, priceName = '' } = cost
      const price = { online: priceOnline, offline: priceOffline, off: specialPrice, userRole, priceName }
      return [Object.assign(share, price, { couponIds: (cost.couponIds ?? []).map(Number) })]
    })
    // Booked at 10:00, the time is held until 10:30. With nobody to pay for, payUntil stays unset
    // and runOut passes the order by.
    if (!known && paid.length) order.payUntil = now.getTime() + 30 * 60_000
    return { orderCode: order.code, childOrderCode: paid.length ? this.letPay(order, paid, user) : '' }
  }

  /** At today's prices, or at those of the order's places once the block is no longer listed. */
  private bookedBlock({ bigTitle, title, time, shares }: GolfOrder, blocks: GolfTtime[]): GolfTtime {
    const listed = blocks.find(
      ({ remark, title: includes, list31 }) =>
        remark === bigTitle &&
        includes === title &&
        list31!.some(({ timeBegin, timeEnd }) => timeBegin <= time && time <= timeEnd),
    )
    // Rebuilds list prices from the shares: 610 online and 50 off give a row of 660. Shares
    // without a priceName give no row, and checkPrices refuses to let a role without a row be
    // paid.
    const rows = shares.map(({ userRole, priceName, online, off, offline }) => {
      return { userRole, priceName, priceOnline: (cents(online) + cents(off)) / 100, priceOffline: offline }
    })
    return listed ?? { remark: bigTitle, title, list32: rows.filter(({ priceName }) => priceName) }
  }

  /**
   * Given fields win over the defaults, and a missing id comes from the counter: order 9001 gets
   * the code GF009001. The tee sheet is not touched, so callers take the places themselves.
   */
  add(given: Partial<GolfOrder> & Pick<GolfOrder, 'ownerId' | 'courtId' | 'date' | 'time' | 'madeAt'>) {
    const id = given.id ?? ++this.last
    const code = 'GF' + String(id).padStart(6, '0')
    const order: GolfOrder = { id, code, priceIndex: 0, bigTitle: '', title: '', remark: '', shares: [], ...given }
    this.all.push(order)
    return order
  }

  /**
   * Appends an open share without a price; the first has id 90001 and a code such as
   * GF009001-90001. When no user has the userId, as with 0 for a place to give away, the given
   * name and the standard picture are used. Like add, it leaves the tee sheet alone.
   */
  addShare(order: GolfOrder, { userId = 0, userName, realName, wxCode }: Partial<GolfCost>) {
    const id = 90001 + this.shares++
    const user = this.shop.users.find(one => one.id === userId)
    const share: Share = {
      id,
      code: `${order.code}-${id}`,
      userId,
      name: user?.name ?? userName ?? '',
      realName: realName ?? user?.realName ?? '',
      headPortrait: user?.headPortrait ?? '/files/xcx/weixin.png',
      wxCode: wxCode ?? '',
      state: 0,
      userRole: 1,
      priceName: '',
      online: 0,
      offline: 0,
      off: 0,
      couponIds: [],
    }
    order.shares.push(share)
    return share
  }

  /** Takes the place that the user was invited to. */
  join(shareId: number, wxCode: string, user: User) {
    const order = this.all.find(({ shares }) => shares.some(({ id }) => id === shareId))
    const share = order?.shares.find(({ id }) => id === shareId)
    if (!order || !share || share.wxCode !== wxCode) return refuse('邀请已失效')
    // Opening one's own invitation again is no error, so this stands before the check for a taken
    // place.
    if (share.userId === user.id) return
    if (share.userId) refuse('该球位已被其他球友领取')
    if (order.shares.some(({ userId, state }) => userId === user.id && isLive(state))) refuse('您已在该订单中')
    const { id: userId, name, realName, headPortrait } = user
    Object.assign(share, { userId, name, realName, headPortrait })
  }

  private open(order: GolfOrder | undefined, cost: GolfCost) {
    const share =
      order?.shares.find(({ id }) => id === cost.childOrderId) ?? refuse('该球位已不在订单中，请重新打开订单')
    // A paid place may be sent along, as long as it is not to be paid again.
    if (cost.isPay && share.state !== 0) refuse(`${share.name}的球位已支付，请重新打开订单`)
    return share
  }

  /**
   * Treats the amounts in the request as a claim and reckons them anew, first for each paid
   * player, then as totals. It writes nothing, so it can refuse at any point.
   */
  private checkPrices(ask: NewGolfOrder, block: GolfTtime, club: Course, user: User, today: string) {
    const changed = () => refuse('价格已更新，请重新选择开球时间')
    const wallet = this.shop.coupons.usable(user.id, today, 'golf', club.id)
    const used = new Set<number>()
    const paid = ask.golfCostDTOS.filter(({ isPay }) => isPay)
    for (const cost of paid) {
      const row = block.list32?.find(({ userRole }) => userRole === cost.userRole) ?? changed()
      const coupons = (cost.couponIds ?? []).map(id => {
        const coupon = wallet.find(one => one.id === Number(id)) ?? refuse('优惠券已失效，请重新选择')
        if (used.has(coupon.id)) refuse('同一张优惠券不能重复使用')
        used.add(coupon.id)
        return coupon
      })
      // One player can use at most one coupon with a sourceId above 2; those up to 2 may be
      // combined with it.
      if (coupons.filter(({ sourceId }) => sourceId > 2).length > 1) refuse('所选优惠券不可叠加使用')
      const worth = coupons.reduce((sum, { type, money }) => sum + cents(type === 2 ? row.priceOnline : money), 0)
      // The discount stops at the price: a coupon of 50 on a row of 660 leaves 610, while a type 2
      // coupon is worth the whole 660 and leaves 0.
      const off = Math.min(cents(row.priceOnline), worth)
      const right =
        cents(cost.priceOnline) === cents(row.priceOnline) - off &&
        cents(cost.priceOffline) === cents(row.priceOffline) &&
        cents(cost.specialPrice) === off
      if (!right) changed()
    }
    const right =
      cents(ask.totalPriceOnline) === total(paid.map(({ priceOnline }) => priceOnline)) &&
      cents(ask.totalPriceOffline) === total(paid.map(({ priceOffline }) => priceOffline)) &&
      cents(ask.totalSpecialPrice) === total(paid.map(({ specialPrice }) => specialPrice))
    if (!right) changed()
  }

  /** An older payment that waits for one of the shares, or that counts on one of the coupons, is off. */
  letPay(order: GolfOrder, shares: Share[], payer: User) {
    const coupons = shares.flatMap(({ couponIds }) => couponIds)
    for (const share of this.all.flatMap(({ shares }) => shares)) {
      // Looks through all orders, because the same coupon may be promised to an unpaid share of
      // another one.
      const counted = share.state === 0 && share.couponIds.some(id => coupons.includes(id))
      if (share.payment && (shares.includes(share) || counted)) this.shop.payables.close(share.payment)
    }
    // All the shares get one code, such as GF009001P001, and are paid together or not at all.
    const code = `${order.code}P${String(++this.payments).padStart(3, '0')}`
    for (const share of shares) share.payment = code
    // While nobody has paid, the payment ends with the hold on the tee time; once one share is
    // paid, the others can be paid until the start.
    this.shop.payables.register({
      childOrderCode: code,
      orderCode: order.code,
      orderType: 2,
      cents: total(shares.map(({ online }) => online)),
      title: `${this.courtName(order.courtId)} ${order.date} ${order.time}`,
      userIds: shares.map(({ userId }) => userId).filter(Boolean),
      until: (nobodyPaid(order) && order.payUntil) || startOf(order),
      settle: now => this.settle(shares, payer, now),
    })
    return code
  }

  /**
   * Called back by the payment, and used by the samples to pay. A share with nothing due online,
   * say because a coupon covers it, gets payWay 4 instead of 1. The payer's total is kept in yuan,
   * hence the division.
   */
  settle(shares: Share[], payer: User, now: Date) {
    for (const share of shares) {
      Object.assign(share, { state: 1, payWay: share.online > 0 ? 1 : 4, payerId: payer.id })
      this.shop.coupons.spend(share.couponIds, now)
    }
    payer.paid += total(shares.map(({ online }) => online)) / 100
  }

  /** Orders that nobody has paid in time are off. */
  runOut(now: Date) {
    // A cancelled order has shares in state 3 and so fails nobodyPaid, which keeps it from being
    // cancelled a second time.
    const late = this.all.filter(order => order.payUntil && order.payUntil <= now.getTime() && nobodyPaid(order))
    for (const order of late) this.cancel(order)
  }

  /** Booking names for the players that the user has paid for; other players keep theirs. */
  nameShares(orderCode: string, named: { childOrderId: number; realName?: string | null }[], payer: User) {
    const order = this.find({ orderCode }) ?? refuse('订单不存在')
    const paid = order.shares.filter(({ payerId, state }) => payerId === payer.id && [1, 6].includes(state))
    const nameOf = (share: Share) => named.find(one => one.childOrderId === share.id)?.realName?.trim()
    // Names are trimmed, so blanks count as missing; entries for shares that this user has not
    // paid are ignored.
    if (!paid.every(nameOf)) refuse('请完善预订姓名')
    for (const share of paid) {
      const realName = nameOf(share)
      if (realName !== share.realName) Object.assign(share, { realName, renamed: true })
    }
  }

  /** Newest first. */
  namesGivenBy(payer: User) {
    const shares = this.all.flatMap(order => order.shares).filter(share => share.payerId === payer.id)
    const names = shares.filter(({ userId, realName }) => userId !== payer.id && realName).map(share => share.realName)
    // A set keeps the first of equal names, so reversing beforehand leaves each name at its latest
    // use.
    return [...new Set(names.reverse())]
  }

  /** Refunds are agreed to in the end, so place and coupons are free at once. */
  refund(shareId: number, why: string, payer: User, now: Date) {
    const order = this.all.find(({ shares }) => shares.some(({ id }) => id === shareId)) ?? refuse('订单不存在')
    const share = order.shares.find(({ id }) => id === shareId)!
    if (share.payerId !== payer.id) refuse('只能由付款人申请')
    // Goes through stateOf, so a round that has begun is refused too, not just a share asked back
    // before.
    if (stateOf(order, share, now) !== 1) refuse('该球位已申请过，请勿重复提交')
    if (!why.trim()) refuse('请填写原因')
    if (startOf(order) - now.getTime() < 24 * 3600_000) refuse('开球前24小时不能取消，请联系在线客服')
    Object.assign(share, { state: 4, refundAt: now.getTime() })
    this.leave(order, [share])
    this.shop.coupons.giveBack(share.couponIds)
    payer.paid = (cents(payer.paid) - cents(share.online)) / 100
  }

  /** Gives the tee time back, as long as nobody has paid. */
  cancel(order: GolfOrder) {
    // Shares closed or refunded earlier have given their places back already and must not be
    // counted again.
    const live = order.shares.filter(({ state }) => isLive(state))
    if (!live.length) refuse('订单已取消')
    if (live.some(({ state }) => state !== 0)) refuse('已有球友支付，请在订单详情申请退款')
    for (const share of live) share.state = 3
    this.shop.payables.close(order.code)
    this.leave(order, live)
  }

  /** Their places are free again. */
  leave({ courtId, date, time }: GolfOrder, shares: Share[]) {
    // Later groups never took a place, so counting them would free more than was taken.
    this.shop.teeSheets.giveBack(courtId, date, time, shares.filter(onSheet).length)
  }
}

/** The first user plays a lot: one round to be paid, one ahead, one over, one refunded. */
export function sampleGolfOrders(shop: Shop) {
  const orders = new GolfOrders(shop)
  const [me, ...friends] = shop.users
  const add = (
    sample: keyof typeof samples,
    course: number,
    inDays: number,
    time: string,
    owner: User,
    players: (User | undefined)[],
  ) => {
    const court = shop.courses[course].courts[0]
    const date = addDays(shop.today, inDays)
    // Orders ahead were made yesterday, past ones the evening before the round: a round 9 days ago
    // was booked 10 days ago.
    const madeAt = localDate(`${addDays(shop.today, Math.min(inDays, 0) - 1)} 22:20`).getTime()
    const block = shop.teeSheets.blocks(court.id, date, shop.today).find(({ list31 }) => {
      return list31!.some(({ timeBegin, timeEnd }) => timeBegin <= time && time <= timeEnd)
    })
    const titles = {
      bigTitle: block?.remark ?? '上午场 18洞',
      title: block?.title ?? '果岭、球车、球童、更衣柜',
    }
    const order = orders.add({
      ...samples[sample],
      courtId: court.id,
      date,
      time,
      ownerId: owner.id,
      madeAt,
      ...titles,
    })
    const online = block?.list32?.[0].priceOnline ?? shop.courses[course].weekdayPrice
    for (const player of players) {
      const place = player ? { userId: player.id } : { userName: '微信邀请', wxCode: invitation }
      Object.assign(orders.addShare(order, place), { online, priceName: '访客' })
    }
    if (inDays > 0) shop.teeSheets.take(court.id, date, time, players.length)
    return order
  }
  // Settles as a real payment would, then puts paid back, so the samples do not raise the user's
  // total.
  const pay = ({ shares, madeAt }: GolfOrder, payer: User, some = shares) => {
    const before = payer.paid
    orders.settle(some, payer, new Date(madeAt))
    payer.paid = before
  }

  const ahead = add('teeTime', 1, 6, '08:00', me, [me, friends[0], friends[3], undefined])
  pay(ahead, me, ahead.shares.slice(0, 2))
  add('teeTimeToPay', 4, 20, '08:00', me, [me, friends[1]])
  const played = add('roundPlayed', 0, -9, '07:30', me, [me, friends[0], friends[2]])
  played.shares[1].realName = friends[0].name
  pay(played, me)
  const refunded = add('teeTimeRefunded', 11, -30, '08:20', me, [me])
  pay(refunded, me)
  refunded.shares[0].state = 5
  pay(add('teeTimeOfFriend', 3, 12, '08:00', friends[0], [friends[0], friends[1]]), friends[0])

  const soldOut = add('teeTimeSoldOut', 69, 15, '12:30', me, [me, friends[1]])
  // Comes after add, which reads the block's names and price and takes places; closing the day
  // below waits for the same reason.
  shop.teeSheets.sellOut(soldOut.courtId, soldOut.date, soldOut.bigTitle, shop.today)
  const guest = shop.users[11]
  const closed = add('teeTimeOnClosedDay', 69, 25, '12:30', guest, [guest])
  shop.teeSheets.closeDay(closed.courtId, closed.date)
  const again = add('teeTimeAgain', 13, 16, '08:00', friends[0], [friends[0], me, friends[1], undefined])
  pay(again, friends[0], again.shares.slice(0, 2))
  again.shares[1].state = 5
  again.shares[2].state = 3
  again.shares[3].wxCode = secondInvitation
  // States set by hand free nothing, so the refunded and the closed place are given back here.
  orders.leave(again, again.shares.slice(1, 3))
  return orders
}
