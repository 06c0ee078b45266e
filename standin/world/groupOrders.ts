/*
 * Completes tee-time orders that are split into groups, and keeps a list of caddies for each club.
 * The orders themselves stay with GolfOrders: book matches the requested players to open shares,
 * prices those who pay with cost, spreads a reduction over them and hands them to letPay. Places
 * on the tee sheet matter for the first group alone; players in later groups are added without
 * taking any. The samples at the end fill the same GolfOrders with one order in two groups and one
 * paid at the club.
 */
import type { Caddie, FullReduction, GroupOrder, PlayerCost } from '@/backend/groupOrder'
import { addDays, localDate } from '@/rules/days'
import { refuse } from '../answer'
import type { Coupons } from './coupons'
import type { Course } from './courses'
import { onSheet, type GolfOrder, type GolfOrders, type Share } from './golfOrders'
import { samples } from './samples'
import { seeded, turn } from './seed'
import type { TeeSheets } from './teeSheets'
import type { User } from './users'

interface Shop {
  today: string
  users: User[]
  courses: Course[]
  teeSheets: TeeSheets
  coupons: Coupons
  golfOrders: GolfOrders
}

const offers: FullReduction[] = [
  { id: 1, full: 1200, subtract: 60 },
  { id: 2, full: 2000, subtract: 120 },
  { id: 3, full: 3600, subtract: 240 },
].map(offer => ({ ...offer, name: `满${offer.full}元减${offer.subtract}元` }))

/** In yuan, for each player who pays online. */
const subsidy = 20

const women = ['李秀梅', '陈小燕', '黄丽萍', '张春兰', '周玉珍', '徐文静', '林美凤']
const men = ['王建华', '刘志强', '吴海涛']

/** Tee-time orders as the page for groups completes them: priced here, player by player. */
export class GroupOrders {
  /** By club. */
  private readonly caddies = new Map<number, Caddie[]>()

  constructor(private readonly shop: Shop) {}

  caddiesOf(courtId: number) {
    const { club } = this.shop.golfOrders.court(courtId)
    // Made on first use and then kept. Callers get the stored array itself, which is how addCaddie
    // can put a new one in it.
    const known = this.caddies.get(club.id) ?? [...women, ...men].map((name, index) => aCaddie(club.id, index, name))
    this.caddies.set(club.id, known)
    return known
  }

  /** New ones stand first. */
  addCaddie(courtId: number, { code, name, sex }: { code: string; name: string; sex: number }) {
    const { club } = this.shop.golfOrders.court(courtId)
    const known = this.caddiesOf(courtId)
    if (known.some(caddie => caddie.code === code)) refuse('该编号已有球童')
    // The list grows by one each time, so its length gives an index, and with it an id, not used
    // before; the given code replaces the reckoned one.
    known.unshift({ ...aCaddie(club.id, known.length, name, sex), code })
  }

  offersFor = (total: number) => offers.filter(({ full }) => full <= total)

  cost(order: GolfOrder, gradeId: number, couponId: number | undefined, payer: User): PlayerCost {
    const { club } = this.shop.golfOrders.court(order.courtId)
    const blocks = this.shop.teeSheets.blocks(order.courtId, order.date, this.shop.today)
    // An order whose index is beyond the day's blocks is priced by the first one; without any
    // block there is no price, and it is refused.
    const rows = (blocks[order.priceIndex] ?? blocks[0])?.list32 ?? refuse('已过此订单预订日期，请重新下单')
    const { priceOnline, priceOffline } = rows.find(({ userRole }) => userRole === gradeId) ?? rows[0]
    // The offline price stands as it is here, with neither subsidy nor coupon.
    if (club.payAtClub) return { reservePrice: priceOffline, subsidy: 0, totalPrice: priceOffline }

    const usable = this.shop.coupons.usable(payer.id, this.shop.today, 'golf', club.id)
    const coupon = couponId
      ? (usable.find(({ id }) => id === couponId) ?? refuse('优惠券已失效，请重新选择'))
      : undefined
    const off = coupon?.type === 2 ? priceOnline : (coupon?.money ?? 0)
    // A price of 1180 less 20 and a coupon of 50 makes 1110. A type 2 coupon would give -20, so
    // the result stops at 0.
    return { reservePrice: priceOnline, subsidy, totalPrice: Math.max(0, priceOnline - subsidy - off) }
  }

  book(ask: GroupOrder, payer: User) {
    const order = this.shop.golfOrders.find(ask) ?? refuse('订单不存在')
    const { club } = this.shop.golfOrders.court(order.courtId)
    const open = order.shares.filter(({ state }) => state === 0)
    const players = ask.golfCostDTOS.map(cost => {
      // Each match leaves the open list, so two players without a userId get two different
      // unclaimed places.
      const at = open.findIndex(({ userId }) => userId === (cost.userId ?? 0))
      const couponId = cost.isPay && cost.couponId ? Number(cost.couponId) : undefined
      return { cost, couponId, share: at < 0 ? undefined : open.splice(at, 1)[0] }
    })
    const paid = players.filter(({ cost }) => cost.isPay)
    if (!paid.length) refuse('请勾选需要支付的打球人')
    for (const { cost, share } of players) {
      // A user who has a share here but no open one left must not get a second place.
      const settled = !share && order.shares.find(({ userId }) => userId && userId === cost.userId)
      if (settled) refuse(`${settled.name}的球位已支付，请重新打开订单`)
    }

    const used = paid.flatMap(({ couponId }) => couponId ?? [])
    if (new Set(used).size < used.length) refuse('同一张优惠券不能重复使用')
    const prices = paid.map(({ cost, couponId }) => this.cost(order, Number(cost.gradeId) || 1, couponId, payer))
    const total = prices.reduce((sum, { totalPrice }) => sum + totalPrice, 0)
    const offer = ask.fullReductionId && offers.find(({ id }) => id === ask.fullReductionId)
    // A reduction does not go with coupons, and its limit is measured on the sum after the
    // subsidies.
    if (offer && (used.length || offer.full > total)) refuse('满减券不可用，请重新选择')

    const joining = players.filter(({ cost, share }) => !share && cost.group === 1).length
    // Taking places is the last step that can refuse; order and shares are changed after it.
    if (joining && !this.shop.teeSheets.take(order.courtId, order.date, order.time, joining)) {
      refuse('第1组球位不足，请加入其他分组')
    }
    const shares = players.map(({ cost, share }) =>
      Object.assign(share ?? this.shop.golfOrders.addShare(order, { ...cost, userName: cost.userName ?? '' }), {
        group: cost.group,
        realName: cost.realName || share?.realName || '',
      }),
    )
    order.remark = ask.remark
    order.contact = { id: ask.linkManId, name: ask.linkMan, phone: ask.phone }

    let left = offer ? offer.subtract : 0
    // Keeps the order of players, as paid and prices do, so one index fits all three.
    const due = shares.filter((_, index) => players[index].cost.isPay)
    due.forEach((share, index) => {
      const { reservePrice, totalPrice } = prices[index]
      // Spent from the front: 120 off two shares of 1160 gives 1040 and 1160. What one share
      // cannot absorb goes on to the next.
      const reduced = Math.min(left, totalPrice)
      left -= reduced
      const online = club.payAtClub ? 0 : totalPrice - reduced
      // For an online payment, off holds subsidy, coupon and reduction together: 1180 listed and
      // 1040 online give 140.
      Object.assign(share, {
        online,
        offline: club.payAtClub ? totalPrice : 0,
        off: club.payAtClub ? 0 : reservePrice - online,
        couponIds: paid[index].couponId ? [paid[index].couponId] : [],
      })
    })
    return { childOrderCode: this.shop.golfOrders.letPay(order, due, payer), orderId: order.id }
  }

  /** A player who has not paid leaves the order. */
  remove(shareId: number, user: User) {
    const order = this.shop.golfOrders.all.find(({ shares }) => shares.some(({ id }) => id === shareId))
    const share = order?.shares.find(({ id }) => id === shareId)
    if (!order || !share) return refuse('该球位已不在订单中')
    if (order.ownerId !== user.id && !order.shares.some(({ userId }) => userId === user.id)) refuse('订单不存在')
    if (share.state !== 0) refuse('该球位已支付，请在订单详情申请退款')
    order.shares.splice(order.shares.indexOf(share), 1)
    // The removed share still carries its group, which leave needs to tell whether a place comes
    // back.
    this.shop.golfOrders.leave(order, [share])
  }
}

function aCaddie(clubId: number, index: number, name: string, sex = women.includes(name) ? 1 : 0): Caddie {
  const chances = seeded(`caddie ${clubId} ${index}`)
  const light = turn(['morning', 'noon', 'golden'], index)
  // With up to 100 caddies per club the ids stay clear of the next club's: club 7 has 701 to 800,
  // and club 8 starts at 801.
  return {
    id: clubId * 100 + index + 1,
    code: String(101 + index * 7),
    name,
    headPortrait: `/files/photos/person-${sex ? 'woman' : 'man'}-${light}-caddie-${index}.png`,
    recentlyWinRate: chances.number(42, 78),
    historyWinRate: chances.number(45, 70),
    grade: chances.number(260, 420, 20),
  }
}

/** The first user's: one in two groups, the second of them locked, and one that is paid at the club. */
export function sampleGroupOrders(shop: Shop) {
  const [me, lin, zhou, he, , huang, su] = shop.users
  const add = (
    sample: keyof typeof samples,
    courtId: number,
    inDays: number,
    madeDaysAgo: number,
    groups: User[][],
  ) => {
    const date = addDays(shop.today, inDays)
    const order = shop.golfOrders.add({
      ...samples[sample],
      ownerId: me.id,
      courtId,
      date,
      time: '08:00',
      madeAt: localDate(`${addDays(shop.today, -madeDaysAgo)} 20:40`).getTime(),
      bigTitle: '上午场 18洞',
      title: '果岭、球车、球童、更衣柜',
    })
    groups.forEach((players, index) =>
      players.forEach(({ id }) => (shop.golfOrders.addShare(order, { userId: id }).group = index + 1)),
    )
    // Later groups are left out, in line with onSheet.
    shop.teeSheets.take(courtId, date, order.time, groups[0].length)
    return order
  }
  // Writes the payment straight to the share, without settle, so the payer's total stays as it is.
  // The share is returned, which lets the caller lock it in the same line.
  const pay = (share: Share, payerId: number, online: number) =>
    Object.assign(share, { state: 1, payWay: 1, payerId, online, priceName: '访客' })

  // On a Sunday, whose price holds on whatever day the world begins.
  const inDays = 14 + ((7 - localDate(shop.today).getDay()) % 7)
  // For a world that begins on a Friday, getDay is 5 and inDays comes to 14 + 2 = 16; on a Sunday
  // it stays 14.
  const { shares } = add('teeTimeInGroups', 1012, inDays, 4, [
    [me, lin, zhou],
    [huang, su],
  ])
  const first = shares.filter(onSheet)
  pay(first[1], lin.id, 660)
  const [locked] = shares.filter(share => !onSheet(share))
  pay(locked, huang.id, 660).locked = true
  add('teeTimePaidAtClub', 1621, 25, 6, [[me, he]])
  return new GroupOrders(shop)
}
