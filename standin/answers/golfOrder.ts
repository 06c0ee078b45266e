/*
 * Answers the client's calls about golf orders: reading one, joining it by invitation, booking,
 * naming players and refunding, plus the coupons, notes and phone number that go with them. A
 * handler takes the request and the visit, gets the signed-in user through needUser where it needs
 * one, and leaves changes to orders to world.golfOrders. The replies are shaped here, the largest
 * by orderInfo, which joins an order with its court, its club and the known users. Payment states
 * are worked out against the visit's time while that reply is built.
 */
import type { GolfOrderCalls, GolfOrderInfo, PayState, PayWay } from '@/backend/golfOrder'
import { Refusal, needUser, type Answers, type Visit } from '../answer'
import { startOf, stateOf, total, type GolfOrder } from '../world/golfOrders'
import { timeText } from '../world/orders'

/**
 * The second wording is for shares paid at the club, which are reserved rather than paid. States 1
 * and 6 read the same to the user.
 */
const stateNames: Record<PayState, [online: string, atClub: string]> = {
  0: ['待支付', '待预约'],
  1: ['已支付', '已预约'],
  2: ['已完成', '已完成'],
  3: ['已关闭', '已关闭'],
  4: ['退款审核中', '取消审核中'],
  5: ['已退款', '已取消'],
  6: ['已支付', '已预约'],
}
/**
 * Payment way 4 picks the club wording; any other way, or none yet, picks the online one. State 4
 * reads 取消审核中 with way 4 and 退款审核中 otherwise.
 */
const stateName = (state: PayState, payWay?: PayWay) => stateNames[state][payWay === 4 ? 1 : 0]

const day = 24 * 3600_000

/**
 * The cancellation note has to stay first, because orderInfo sends notes[0].detail as the order's
 * explanation.
 */
export const notes = [
  {
    title: '取消与改期',
    detail: '<p>开球前 48 小时可免费取消，款项原路退回；48 小时内取消收取 50%。</p>',
  },
  { title: '到场与签到', detail: '<p>请提前 40 分钟到达前台，凭手机号签到；迟到 10 分钟以上由出发台重新安排。</p>' },
  { title: '着装要求', detail: '<p>请穿有领上衣和软钉球鞋下场，牛仔裤、背心和拖鞋不能进入球道。</p>' },
  {
    title: '天气原因',
    detail:
      '<p>听到雷电警报请立即回会所。开球前遇停场，可改期一次或全额退款；未打满九洞，按已打洞数退款。</p>' +
      '<p>雨天不停场时照常开球，球场提供雨伞与毛巾，果岭与沙坑以当天出发台公告为准。</p>',
  },
]

export function orderInfo(order: GolfOrder, { world, user, now }: Visit): GolfOrderInfo {
  const { club } = world.golfOrders.court(order.courtId)
  const owner = world.users.find(({ id }) => id === order.ownerId)
  // An order without its own contact falls back to its owner; if neither is found, the three
  // contact fields stay undefined.
  const contact = order.contact ?? owner
  const nameOf = (id?: number) => world.users.find(one => one.id === id)?.name ?? null
  // Unpaid shares have no payerId and a visitor may not be signed in, so without the undefined
  // check the two would match and count as the visitor's payments.
  const mine = order.shares.filter(({ payerId }) => payerId !== undefined && payerId === user?.id)
  // One share that must be paid online makes the whole order an online one. A share with no way
  // chosen counts as paid at the club only if the club allows that and nothing is due online.
  const atClub = order.shares.every(({ payWay, online }) => payWay === 4 || (!payWay && club.payAtClub && !online))
  // payPrice adds up just the shares this visitor paid and divides by 100, so 60000 and 40000 give
  // 1000. The prices inside each share are sent undivided.
  return {
    orderCode: order.code,
    pid: club.id,
    golfId: order.courtId,
    golfName: world.golfOrders.courtName(order.courtId),
    reserveDate: order.date,
    reserveTime: order.time,
    priceIndex: order.priceIndex,
    ttimeBigTitle: order.bigTitle,
    ttimeTitle: order.title,
    remark: order.remark,
    orderType: atClub ? '球会现付' : '在线支付',
    payWay: atClub ? 4 : 1,
    payPrice: total(mine.map(({ online, offline }) => (atClub ? offline : online))) / 100,
    explain: notes[0].detail,
    lastCancelTime: `${timeText(startOf(order) - day)}:00`,
    orderTime: `${timeText(order.madeAt)}:00`,
    linkManId: contact?.id,
    linkMan: contact?.name,
    phone: contact?.phone,
    // Every order keeps the tee time that its prices belong to.
    stockId: order.id,
    golfOrderUserVOS: order.shares.map(share => {
      // Worked out once per share, so the number and its wording below always agree.
      const payState = stateOf(order, share, now)
      return {
        childOrderId: share.id,
        childOrderCode: share.code,
        userId: share.userId,
        userName: share.name,
        name: share.name,
        realName: share.realName || null,
        headPortrait: share.headPortrait,
        wxCode: share.wxCode || null,
        payState,
        stateName: stateName(payState, share.payWay),
        payWay: share.payWay ?? null,
        payUserId: share.payerId ?? null,
        payName: nameOf(share.payerId),
        priceName: share.priceName,
        priceOnline: share.online,
        priceOffline: share.offline,
        specialPrice: share.off,
        reservePrice: share.online + share.off,
        totalPrice: share.online,
        couponName: world.coupons.all.find(({ id }) => id === share.couponIds[0])?.name ?? null,
        couponIds: share.couponIds.join(',') || null,
        hasChangeName: share.renamed ? 1 : null,
        group: share.group ?? 1,
        isLock: share.locked ? 1 : null,
        gradeId: share.userRole,
      }
    }),
  }
}

export const golfOrder: Answers<GolfOrderCalls> = {
  'user/centre/getGolfOrderInfo': (ask, visit) => {
    needUser(visit)
    const order = visit.world.golfOrders.find(ask)
    // A lookup by wxCode comes from an invitation, which can be opened before the order has been
    // submitted, hence the milder message.
    if (!order) throw new Refusal(ask.wxCode ? '球友还没有提交订单，请稍后再打开邀请' : '订单不存在')
    return orderInfo(order, visit)
  },
  'user/centre/getOwnAndTwoFriend': (_ask, visit) => {
    const me = needUser(visit)
    // Others are found on the page of all friends.
    const friends = me.friends.slice(0, 2).map(id => visit.world.users.find(user => user.id === id)!)
    // The signed-in user comes first, followed by two friends at most. Each friend id must belong
    // to a known user, as the lookup above is not checked.
    return [me, ...friends].map(user => ({
      userId: user.id,
      name: user.name,
      realName: user.realName || null,
      headPortrait: user.headPortrait,
      isSelf: user === me ? 1 : 0,
    }))
  },
  'search/golf/orderUserJoin': ({ id, wxCode }, visit) => {
    visit.world.golfOrders.join(Number(id), wxCode, needUser(visit))
    return null
  },
  'search/golf/getClubCourtList': ({ id }, { world }) => {
    // The id names a court, and the reply lists all courts of the club it belongs to.
    const { club } = world.golfOrders.court(Number(id))
    return club.courts.map(court => ({ id: court.id, name: world.golfOrders.courtName(court.id) }))
  },
  'search/golf/getGolfReserveExplain': () => notes.map(note => ({ ...note, isIndent: 0, isShowTitle: 1 })),
  'search/golf/getGolfReserve': ({ date, userIds, orderCode }, { world, now }) =>
    world.golfOrders.conflicts(userIds, date, orderCode, now),
  'search/golf/getGolfCoupon': ({ golfId, couponIds = [] }, visit) => {
    const { world, today } = visit
    const { club } = world.golfOrders.court(Number(golfId))
    // Ids already chosen are turned into numbers first, since includes compares strictly and '12'
    // would not match 12.
    return world.coupons
      .usable(needUser(visit).id, today, 'golf', club.id)
      .filter(({ id }) => !couponIds.map(Number).includes(id))
      .map(({ id, name, money, type, sourceId, hotelName, endDate }) => ({
        couponId: id,
        couponName: name,
        money,
        type,
        couponType: type,
        sourceId,
        hotelName: hotelName || null,
        endDate,
      }))
  },
  'search/golf/addGolfOrderNew': (ask, visit) => visit.world.golfOrders.book(ask, needUser(visit), visit.now),

  'user/centre/getUserUsableCouponAmount': (_ask, visit) => visit.world.coupons.total(needUser(visit).id, visit.today),
  'user/centre/showCouponSetmeal': (_ask, visit) => (needUser(visit).paid ? 0 : 1),
  'user/centre/getUserInfoByToken': (_ask, visit) => ({ phone: needUser(visit).phone || null }),
  'user/centre/updateUserPhone': ({ dto }, visit) => {
    const user = needUser(visit)
    if (!/^1[3-9]\d{9}$/.test(dto)) throw new Refusal('手机号码格式不正确')
    // The user's own record is left out, so saving an unchanged number again succeeds.
    if (visit.world.users.some(({ id, phone }) => id !== user.id && phone === dto))
      throw new Refusal('该手机号已被使用')
    user.phone = dto
    return null
  },

  'user/centre/updateRealName': ({ orderCode, orderUser }, visit) => {
    visit.world.golfOrders.nameShares(orderCode, orderUser, needUser(visit))
    return null
  },
  'user/centre/realNameList': (_ask, visit) => visit.world.golfOrders.namesGivenBy(needUser(visit)),
  'user/centre/userRefund': ({ id, why }, visit) => {
    visit.world.golfOrders.refund(Number(id), why, needUser(visit), visit.now)
    return null
  },
}
