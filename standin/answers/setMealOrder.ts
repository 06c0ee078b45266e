import type { SetMealOrderCalls, SetMealOrderState, SetMealOrderUser } from '@/backend/setMealOrder'
import { Refusal, needUser, type Answers, type Visit } from '../answer'
import { timeText, type Order } from '../world/orders'
import { explanation } from '../world/packages'
import type { Share } from '../world/setMealOrders'
import { stateOf } from './orders'

/** For the one who bought it, and for whoever has or is offered a place in it. */
function packageOrder(visit: Visit, orderCode: string, wxCode = '') {
  const { id } = needUser(visit)
  const joins = (share: Share) => share.userId === id || (!!wxCode && share.wxCode === wxCode)
  const found = visit.world.orders.all.find(
    ({ kind, code, userId, shares }) =>
      (kind === 2 || kind === 3) && (!orderCode || code === orderCode) && (userId === id || shares.some(joins)),
  )
  if (!found || !(orderCode || wxCode)) throw new Refusal('订单不存在')
  return found
}

const shareStates = ['待支付', '已支付', '已退款']

const place = (share: Share, { world, user }: Visit): SetMealOrderUser => ({
  childOrderId: share.id,
  userId: share.userId,
  userName: share.name,
  realName: share.realName,
  headPortrait: share.headPortrait,
  isSelf: share.userId === user?.id ? 1 : 0,
  wxCode: share.wxCode,
  payState: share.state,
  payStateTxt: shareStates[share.state],
  payWay: share.state ? 1 : null,
  payUserName: world.users.find(({ id }) => id === share.payerId)?.name,
  reservePrice: share.price / 100,
  totalPrice: (share.price - share.off) / 100,
  couponName: share.couponName,
  isShareRoom: share.single ? 0 : 1,
})

const sum = (shares: Share[], cents: (share: Share) => number) =>
  shares.reduce((total, share) => total + cents(share), 0) / 100

export const setMealOrder: Answers<SetMealOrderCalls> = {
  'search/setMeal/getSetMealOrderInfo': ({ orderCode, wxCode }, visit) => {
    const order: Order = packageOrder(visit, orderCode, wxCode)
    const { shares, plan } = order
    const deal = visit.world.packages.find(({ id }) => id === order.subjectId)!
    const state = stateOf(order, visit.now)
    const price = Math.min(...shares.map(share => share.price))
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
      roomPayPrice: sum(shares, share => share.price - price),
      projectPayPrice: 0,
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
      userList: shares.map(share => place(share, visit)),
      remark: order.remark,
    }
  },
}
