/*
 * Places package orders, lets fellow players join them, and shows an order and the coupons that
 * fit. An order consists of shares, each with its own user, price and payment state. sellPackage
 * and joinPackageOrder carry out the sale and the joining, while the code here prepares their
 * input and shapes the answers. Order amounts are kept in cents and divided by 100 on their way
 * out.
 */
import type { ItineraryPlan, SetMealOrderCalls, SetMealOrderState, SetMealOrderUser } from '@/backend/setMealOrder'
import { needUser, refuse, type Answers, type Visit } from '../answer'
import { timeText } from '../world/orders'
import { explanation } from '../world/packages'
import { findPackageOrder, joinPackageOrder, orderedDeal, sellPackage } from '../world/packageSales'
import type { Share } from '../world/setMealOrders'
import { stateOf } from './orders'

/**
 * Insists on a user before looking for the order. When nothing is found, refuse ends the call,
 * with a text that depends on whether an invitation's wxCode was given.
 */
function packageOrder(visit: Visit, orderCode: string, wxCode = '') {
  needUser(visit)
  return (
    findPackageOrder(orderCode, wxCode, visit.world) ??
    refuse(wxCode ? '球友还没有提交订单，请稍后再打开邀请' : '订单不存在')
  )
}

/**
 * share.state is the index into this list, so the order of the words matters.
 */
const shareStates = ['待支付', '已支付', '已退款', '已关闭']

/**
 * An unpaid share of a closed order is shown as state 3 although share.state stays 0; paid and
 * refunded shares keep their own state. With a price of 50000 cents and 8000 off, reservePrice is
 * 500, totalPrice 420 and couponmoney 80.
 */
const place = (share: Share, isClosed: boolean, { world, user }: Visit): SetMealOrderUser => ({
  childOrderId: share.id,
  userId: share.userId,
  userName: share.name,
  realName: share.realName,
  headPortrait: share.headPortrait,
  isSelf: share.userId === user?.id ? 1 : 0,
  wxCode: share.wxCode,
  payState: isClosed && share.state === 0 ? 3 : share.state,
  payStateTxt: isClosed && share.state === 0 ? '已关闭' : shareStates[share.state],
  checkPay: share.state ? 0 : share.checkPay,
  payWay: [1, 2].includes(share.state) ? 1 : null,
  payUserName: world.users.find(({ id }) => id === share.payerId)?.name,
  reservePrice: share.price / 100,
  totalPrice: (share.price - share.off) / 100,
  couponOrderId: share.couponId || null,
  couponName: share.couponName,
  couponType: share.off ? 3 : null,
  couponmoney: share.off / 100,
  specialPrice: share.off / 100,
  isShareRoom: share.single ? 0 : 1,
})

/**
 * Adds in cents and divides once at the end, so fractions do not pile up from share to share.
 */
const sum = (shares: Share[], cents: (share: Share) => number) =>
  shares.reduce((total, share) => total + cents(share), 0) / 100

export const setMealOrder: Answers<SetMealOrderCalls> = {
  'search/setMeal/getSetMealOrderInfo': ({ orderCode, wxCode }, visit) => {
    const order = packageOrder(visit, orderCode, wxCode)
    const { shares, plan } = order
    const deal = orderedDeal(order, visit.world)
    const state = stateOf(order, visit)
    // Without a tour the cheapest share is the price for one, and what others pay above it becomes
    // roomPayPrice: shares of 50000 and 62000 give a price of 500 and a roomPayPrice of 120.
    const price = order.tour?.unitCents ?? Math.min(...shares.map(share => share.price))
    // Already divided by 100, so it can be taken from the result of sum. It comes off roomPayPrice
    // and stands alone in projectPayPrice.
    const extras = (order.tour?.extraCents ?? 0) / 100
    // A refunded order reports 5 in place of the state from stateOf. endTime is the seconds left
    // to pay, rounded up, so 90500 ms gives 91, and it is 0 outside state 0. payPrice counts
    // shares in state 1 after their discount. originalPrice divides by the number of shares, so an
    // order needs at least one.
    return {
      orderCode: order.code,
      setMealId: order.subjectId,
      setMealOrderId: order.id,
      name: order.name,
      showPic: order.picture,
      orderType: order.typeName,
      payState: (order.closed === '已退款' ? 5 : state) as SetMealOrderState,
      endTime: state === 0 ? Math.ceil((order.payUntil - visit.now.getTime()) / 1000) : 0,
      price: price / 100,
      originalPrice: order.marketCents / shares.length / 100,
      count: shares.length,
      payPrice: sum(shares, share => (share.state === 1 ? share.price - share.off : 0)),
      roomPayPrice: sum(shares, share => share.price - price) - extras,
      projectPayPrice: extras,
      couponName: shares.find(({ couponName }) => couponName)?.couponName ?? '',
      addTime: timeText(order.madeAt),
      setMealExplainTitle: order.typeName === '旅游订单' ? '' : '套餐说明',
      setMealExplainSpace: 1,
      setMealExplain: explanation(deal),
      costArrJson: JSON.stringify([
        { costTitle: '费用包含', costInfo: deal.includes },
        { costTitle: '费用不含', costInfo: deal.excludes },
      ]),
      infoJson: plan ? JSON.stringify(plan) : null,
      userList: shares.map(share => place(share, state === 4, visit)),
      remark: order.remark,
    }
  },

  'search/setMeal/orderUserJoin': ({ childOrderId, orderCode, wxCode }, visit) => {
    const order = packageOrder(visit, orderCode, wxCode)
    joinPackageOrder(order, Number(childOrderId), wxCode, needUser(visit), visit.now)
    return null
  },
  'search/setMeal/getSetMealCoupon': ({ setMealId, couponIds = [] }, visit) => {
    const { world, today } = visit
    const deal = world.packages.find(({ id }) => id === Number(setMealId))
    // Packages without rounds take no coupons. An unknown package gives undefined, not 0, and so
    // still gets the list.
    if (deal?.rounds === 0) return []
    const listed = world.coupons
      .listed(needUser(visit).id, today)
      .filter(({ id, uses }) => uses.includes('package') && !couponIds.map(Number).includes(id))
    const alike = (kind: number) => listed.filter(({ kindId }) => kindId === kind)
    // Coupons of type 3 are listed singly; others of one kind are folded into the first. Three of
    // type 1 and the same kind become one entry with length 3. Those in couponIds were removed
    // before and are not counted.
    return listed
      .filter(coupon => coupon.type === 3 || alike(coupon.kindId)[0] === coupon)
      .map(coupon => {
        const { id, kindId, name, type, money, endDate } = coupon
        return {
          couponId: id,
          couponName: name,
          type,
          state: world.coupons.stateOf(coupon, today),
          money,
          subtract: type === 1 ? money : null,
          length: type === 1 ? alike(kindId).length : 1,
          endDate,
        }
      })
  },
  'search/setMeal/json/addSetMail220617': ({ isSpell, ...ask }, visit) => {
    // isSpell is split off from ask and reaches sellPackage as toGroup; 1 and '1' both count.
    const wish = { toGroup: Number(isSpell) === 1, overtaken: visit.scene === 'overtaken' }
    return sellPackage(ask, wish, needUser(visit), visit.world, visit.now)
  },
  'search/setMeal/json/addSetMail221101': ({ infoJson, remark, ...ask }, visit) => {
    // JSON.parse would throw on an empty string, so that and a missing value are read as 'null',
    // which wish turns into undefined. Malformed text still throws.
    const plan = JSON.parse(infoJson || 'null') as ItineraryPlan | null
    const wish = { plan: plan ?? undefined, remark, overtaken: visit.scene === 'overtaken' }
    return sellPackage(ask, wish, needUser(visit), visit.world, visit.now)
  },
}
