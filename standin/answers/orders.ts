/*
 * Brings tee times and all other orders into one list for the signed-in user, and handles the
 * details and cancellations of single orders. Both sorts become Listed records, which keep stage,
 * creation time and paid cents beside the item; tabs, counts and the invoice centre work on these
 * instead of the state codes, which differ by kind. Single orders go through ownOrder, and most
 * cancellations then through cancel.
 */
import type { OrderCalls, OrderFilterType, OrderKind, OrderListItem, OrderTabState } from '@/backend/orders'
import { Refusal, needUser, paged, type Answers, type Visit } from '../answer'
import { stateOf as shareState, total, type GolfOrder } from '../world/golfOrders'
import { invoiceStateOf } from '../world/invoices'
import { stageOf, timeText, type Order, type Stage } from '../world/orders'
import { introduction } from './college'
import { orderInfo } from './golfOrder'

/** An order as the list counts and sorts it. */
export interface Listed {
  item: OrderListItem
  stage: Stage
  madeAt: number
  /** Cents that the user has paid for it. */
  paid: number
}

const stageNames: Record<Stage, string> = {
  unpaid: '待付款',
  waiting: '待确认',
  confirmed: '已确认',
  done: '已完成',
  closed: '已关闭',
}
/**
 * Closed orders have no tab of their own and appear only under -1, where no stage is asked for.
 */
const tabStages: Record<OrderTabState, Stage | undefined> = {
  [-1]: undefined,
  0: 'unpaid',
  1: 'waiting',
  2: 'confirmed',
  3: 'done',
}

/** Every kind counts its states in its own way: unpaid, waiting, confirmed, done, closed. */
const stateCodes: Record<Order['kind'], [number, number, number, number, number]> = {
  2: [0, 1, 2, 3, 4],
  3: [0, 1, 2, 3, 4],
  4: [1, 2, 5, 6, 7],
  6: [0, 1, 1, 1, 2],
  7: [0, 0, 1, 2, 3],
  8: [0, 0, 0, 1, 2],
  9: [0, 0, 0, 1, 2],
  11: [0, 1, 2, 3, 4],
}
/**
 * The position in this array picks the column in stateCodes and is itself the state of a tee time,
 * so the order must not change. For kind 4, waiting is position 1 and gives code 2.
 */
const stages: Stage[] = ['unpaid', 'waiting', 'confirmed', 'done', 'closed']

/** A package waits for everybody who has not paid his own share, also when others have paid theirs. */
function stageFor(order: Order, { user, now }: Visit): Stage {
  const stage = stageOf(order, now)
  const own = order.shares.find(({ userId }) => userId === user?.id)
  // If a friend's payment has moved the order to waiting while the user's own share is still at 0,
  // the user sees it as unpaid until payUntil.
  const canPay = own?.state === 0 && stage !== 'closed' && now.getTime() < order.payUntil
  return canPay ? 'unpaid' : stage
}

export const stateOf = (order: Order, visit: Visit) => stateCodes[order.kind][stages.indexOf(stageFor(order, visit))]

const filterKinds: Partial<Record<OrderFilterType, OrderKind[]>> = {
  1: [1],
  2: [2, 3],
  3: [6, 7],
  5: [8],
  6: [9],
  7: [4],
}

/** Whether an invoice can be had, and how far the one that was asked for is. */
const invoiced = (code: string, can: boolean, visit: Visit) => ({
  invoiceType: can ? 1 : 0,
  invoiceState: invoiceStateOf(visit.world.invoices.of(code), visit) ?? null,
})

/** Friends may pay for a combination one after the other: what the open payment asks for. */
function dueOf({ code, cents, combination }: Order, { world, now }: Visit) {
  // Only a combination looks for an open payment. With a total of 90000 cents and 30000 open, the
  // list shows 300; without an open payment it shows the full 900.
  const due = combination && world.payables.find(code, now)
  return due?.state === 'open' ? due.cents : cents
}

function listed(order: Order, visit: Visit): Listed {
  const stage = stageFor(order, visit)
  // Shares count by who paid them, not by whom they are for, so paying for a friend adds to the
  // user's amount. A share of 50000 with 5000 off adds 45000. Orders without shares count in full
  // once they are paid.
  const own = order.shares.filter(({ state, payerId }) => state === 1 && payerId === visit.user?.id)
  const paid = order.shares.length
    ? own.reduce((cents, { price, off }) => cents + price - off, 0)
    : order.paidAt
      ? order.cents
      : 0
  return {
    stage,
    madeAt: order.madeAt,
    paid,
    item: {
      id: order.id,
      type: order.kind,
      typeName: order.typeName,
      state: stateOf(order, visit),
      stateName: order.closed ?? stageNames[stage],
      orderCode: order.code,
      golfId: order.kind === 11 ? order.subjectId : null,
      showPic: order.picture || null,
      name: order.name,
      time: order.time,
      originalPrice: order.marketCents / 100,
      price: dueOf(order, visit) / 100,
      ...invoiced(order.code, paid > 0 && (stage === 'confirmed' || stage === 'done'), visit),
      setMealOrderId: order.kind === 2 || order.kind === 3 ? order.id : null,
    },
  }
}

function listedTeeTime(order: GolfOrder, visit: Visit): Listed {
  const { world, user, now } = visit
  const { club } = world.golfOrders.court(order.courtId)
  const states = order.shares.map(share => shareState(order, share, now))
  // The test reads states by index, so it fits order.shares only while both arrays run in
  // parallel. That is why the filter by payer below comes second: after it the indexes would no
  // longer match.
  const isPaid = (_: unknown, index: number) => [1, 2, 6].includes(states[index])
  const paid = states.filter(isPaid).length
  const own = order.shares.filter(isPaid).filter(({ payerId, payWay }) => payerId === user?.id && payWay !== 4)
  const cents = total(own.map(({ online }) => online))
  const open = states.includes(0)
  const over = !open && !states.some(state => [1, 4, 6].includes(state))
  // Traced by the states of the shares: 0 and 0 is unpaid, 1 and 0 is waiting, 1 and 1 is
  // confirmed, 2 and 2 is done, 5 and 5 is closed and reads 已退款.
  const stage = over ? (paid ? 'done' : 'closed') : !open ? 'confirmed' : paid ? 'waiting' : 'unpaid'
  // The price adds up the online part of all shares, while paid holds only what this user paid.
  // Unlike other orders, a tee time must be done before it can have an invoice; confirmed is not
  // enough.
  return {
    stage,
    madeAt: order.madeAt,
    paid: cents,
    item: {
      id: order.id,
      type: 1,
      typeName: '订场订单',
      state: stages.indexOf(stage),
      stateName: stage === 'closed' && states.includes(5) ? '已退款' : stageNames[stage],
      orderCode: order.code,
      golfId: club.id,
      showPic: club.pictures[0],
      name: world.golfOrders.courtName(order.courtId),
      time: `${order.date} ${order.time}`,
      orderCount: order.shares.length,
      payNum: paid,
      orderType: orderInfo(order, visit).orderType,
      price: total(order.shares.map(({ online }) => online)) / 100,
      ...invoiced(order.code, cents > 0 && stage === 'done', visit),
      isCancel: order.ownerId === user?.id ? 1 : 0,
    },
  }
}

export function ordersOf(visit: Visit, type: OrderFilterType, keyWord: string) {
  const { id } = needUser(visit)
  const { world, now } = visit
  const halfYearAgo = now.getTime() - 183 * 24 * 3600_000
  const teeTimes = world.golfOrders.all.filter(
    ({ ownerId, shares }) => ownerId === id || shares.some(({ userId }) => userId === id),
  )
  return [
    ...teeTimes.map(order => listedTeeTime(order, visit)),
    ...world.orders.all
      .filter(order => order.userId === id || order.shares.some(({ userId }) => userId === id))
      .map(order => listed(order, visit)),
  ]
    .filter(({ item, madeAt }) => {
      // Type -1 means the last 183 days. A type without an entry in filterKinds, such as the 12
      // used by the invoice centre, accepts each kind at any age.
      const wanted = Number(type) === -1 ? madeAt >= halfYearAgo : (filterKinds[type]?.includes(item.type) ?? true)
      // Missing texts are skipped, and an empty keyword matches whatever text there is.
      return wanted && [item.name, item.typeName, item.orderCode].some(text => text?.includes(keyWord?.trim() ?? ''))
    })
    .sort((a, b) => b.madeAt - a.madeAt)
}

/**
 * Only the user who placed the order gets it here; a friend with a share sees it in the list but
 * is refused. When a code is given, the id is ignored.
 */
function ownOrder(visit: Visit, kinds: OrderKind[], key: { id?: number | string; code?: string }) {
  const { id: userId } = needUser(visit)
  const found = visit.world.orders.all.find(
    order =>
      order.userId === userId &&
      kinds.includes(order.kind) &&
      (key.code === undefined ? order.id === Number(key.id) : order.code === key.code),
  )
  if (!found) throw new Refusal('订单不存在')
  return found
}

function cancel(visit: Visit, order: Order, allowed: Stage[], reason?: string) {
  if (order.closed) throw new Refusal('订单已取消')
  // Uses the stage of the order itself, not the user's view from stageFor, where an open share can
  // make a waiting order look unpaid.
  if (!allowed.includes(stageOf(order, visit.now))) throw new Refusal('订单已不能取消，请联系客服')
  visit.world.orders.cancel(order, reason)
  return null
}

export const orders: Answers<OrderCalls> = {
  'user/centre/getOrderList': (ask, visit) => {
    const stage = tabStages[ask.state]
    const found = ordersOf(visit, ask.type, ask.keyWord).filter(order => !stage || order.stage === stage)
    return paged(
      found.map(({ item }) => item),
      ask,
    )
  },
  'user/centre/getOrderListCount': ({ type, keyWord }, visit) => {
    const found = ordersOf(visit, type, keyWord)
    // Counts by the same stages as the tabs, so the numbers agree with the lists behind them.
    return {
      noPaymentCount: found.filter(({ stage }) => stage === 'unpaid').length,
      noAffirm: found.filter(({ stage }) => stage === 'waiting').length,
    }
  },
  'user/centre/userGoodsNoPay': (_ask, visit) => visit.world.charges.due(needUser(visit).id, visit.scene),

  'user/centre/getCollegeClassOrder': ({ id }, visit) => {
    const order = ownOrder(visit, [6], { id })
    const subject = visit.world.classes.find(({ id }) => id === order.subjectId)!
    return {
      id: order.id,
      classId: subject.id,
      logo: subject.logo,
      title: subject.title,
      subheading: subject.subheading,
      introduce: introduction(subject),
      userName: order.contact.name,
      phone: order.contact.phone,
      orderCode: order.code,
      state: stateOf(order, visit),
      payTime: order.paidAt ? timeText(order.paidAt) : null,
      price: order.cents / 100,
    }
  },
  'user/centre/getCollegeCoachOrder': ({ id }, visit) => {
    const order = ownOrder(visit, [7], { id })
    const coach = visit.world.coaches.find(({ id }) => id === order.subjectId)!
    return {
      coachId: coach.id,
      showPic: coach.portrait,
      coachName: coach.name,
      reserveTime: order.reserveTime,
      orderCode: order.code,
      reserveCount: order.people,
      reserveName: order.contact.name,
      reservePhone: order.contact.phone,
      remark: order.remark,
    }
  },

  'user/centre/updateGolfOrder': ({ dto }, visit) => {
    const { id } = needUser(visit)
    const order = visit.world.golfOrders.find({ orderCode: dto })
    // An unknown code gives no owner and is refused in the same way.
    if (order?.ownerId !== id) throw new Refusal('订单不存在')
    visit.world.golfOrders.cancel(order)
    return null
  },
  'user/centre/updateGolfSetMealOrder': ({ dto }, visit) =>
    cancel(visit, ownOrder(visit, [2, 3], { code: dto }), ['unpaid']),
  'user/centre/updateCombinationState': ({ id, userCancelReason }, visit) => {
    const order = ownOrder(visit, [4], { id })
    // Collected before the cancellation, so the list does not depend on what that does to the
    // shares. The coupons go back only afterwards, because cancel throws when the order is closed
    // or too far along.
    const spent = order.shares.filter(({ state }) => state === 1).map(({ couponId }) => couponId)
    cancel(visit, order, ['unpaid', 'waiting'], userCancelReason)
    visit.world.coupons.giveBack(spent)
    return null
  },
  'user/centre/updateClassOrder': ({ id }, visit) => cancel(visit, ownOrder(visit, [6], { id }), ['unpaid']),
  'search/golf/cancelSimulationPlace': ({ id }, visit) =>
    cancel(visit, ownOrder(visit, [9], { id }), ['waiting', 'confirmed']),
  'search/golf/cancelTrainPlace': ({ id }, visit) =>
    cancel(visit, ownOrder(visit, [8], { id }), ['waiting', 'confirmed']),
}
