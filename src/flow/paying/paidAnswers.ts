import type { AnswerOf, AskOf, CallName, CallPath, ServerAnswer } from '@/backend'
import type { GolfOrderUser } from '@/backend/golfOrder'
import type { OrderListItem } from '@/backend/orders'
import { sameId } from '@/rules/ids'
import { isPriced, sum } from '@/rules/money'
import { stored } from '@/stored'
import { confirming, isAwaited, justPaid, latePlaces, noteKnown } from './paidFor'

type Correct<P extends CallPath> = (data: NonNullable<AnswerOf<P>>, ask: AskOf<P>) => AnswerOf<P> | null
type Corrections = { [P in CallName]?: Correct<P> }

/** By kind: the state of an unpaid order, and that of a paid one, which offers nothing but its details. */
const listStates: Partial<Record<OrderListItem['type'], [open: number, paid: number]>> = {
  1: [0, 2],
  2: [0, 1],
  3: [0, 1],
  4: [1, 5],
  6: [0, 1],
  11: [0, 1],
}

const readsUnpaid = ({ type, state }: OrderListItem) => Number(state) === listStates[type]?.[0]

/** An entry of the orders tab with the payment that the backend does not know yet; without one it stays as it is. */
export function withPayment(order: OrderListItem): OrderListItem {
  const payments = confirming(order.orderCode)
  if (!payments.length || !readsUnpaid(order)) return order
  const paid = payments.flatMap(({ places }) => places ?? [])
  const isMine =
    payments.some(({ places }) => !places) || paid.some(({ userId }) => sameId(userId, stored.get('userId')))
  // Who has paid for friends alone has still to pay his own share.
  if (order.type !== 1 && !isMine) return order
  // What is paid at the club or covered by coupons costs nothing now.
  const stateName = payments.some(({ amount }) => amount) ? '支付确认中' : '确认中'
  return { ...order, state: listStates[order.type]![1], stateName, payNum: sum(order.payNum, paid.length) }
}

const isForClub = ({ priceOnline, priceOffline }: GolfOrderUser) => !isPriced(priceOnline) && isPriced(priceOffline)

/** Answers that are older than the user's payment, as they will be once the backend knows of it. */
const corrections: Corrections = {
  'user/centre/getOrderList': page => {
    for (const order of page.list ?? []) noteKnown(order.orderCode, !readsUnpaid(order))
    return page
  },
  // It comes up by itself: not while the money may be on its way.
  'user/centre/userGoodsNoPay': charge => (isAwaited(charge.childOrderCode) ? null : charge),
  'user/centre/getCollegeClassOrder': order => {
    noteKnown(order.orderCode, order.state !== 0)
    return order.state === 0 && justPaid(order.orderCode) ? { ...order, state: 1 } : order
  },
  'user/centre/getGolfOrderInfo': order => {
    const places = order.golfOrderUserVOS ?? []
    noteKnown(order.orderCode, places)
    const { late, amount } = latePlaces(order.orderCode, places)
    if (!late.length) return order
    const payer = { payUserId: Number(stored.get('userId')), payName: stored.get('userName') }
    const online = { payState: 1, stateName: '已支付', ...payer } as const
    const atClub = { ...online, stateName: '已预约', payWay: 4 } as const
    for (const place of late) Object.assign(place, isForClub(place) ? atClub : online)
    const payPrice = sum(order.payPrice, amount)
    if (!places.every(isForClub)) return { ...order, payPrice }
    return { ...order, orderType: '球会现付', payWay: 4, payPrice: sum(...late.map(place => place.priceOffline)) }
  },
  'search/setMeal/getSetMealOrderInfo': order => {
    const { orderCode, userList, payState, payPrice } = order
    noteKnown(orderCode, userList)
    const { late, amount } = latePlaces(orderCode, userList)
    if (!late.length) return order
    for (const place of late) Object.assign(place, { payState: 1, payStateTxt: '已支付' })
    const isOpen = userList?.some(place => place.isSelf && !place.payState)
    return { ...order, payState: isOpen ? payState : payState || 1, payPrice: sum(payPrice, amount) }
  },
  'user/centre/getCombinationOrder': order => {
    const players = order.combinationUserVOS ?? []
    noteKnown(order.orderCode ?? '', players)
    const { late } = latePlaces(order.orderCode ?? '', players)
    for (const player of late) player.payId = 1
    // Whoever has paid his own share has nothing left to pay, whatever friends do.
    const own = players.filter(({ userId }) => sameId(userId, stored.get('userId')))
    const isOpen = (own.length ? own : players).some(({ payId }) => !payId)
    return late.length && !isOpen && Number(order.state) === 1 ? { ...order, state: 2, stateName: '已支付' } : order
  },
  'search/tripCard/payUsers': (payers, { orderCode }) => {
    noteKnown(orderCode, payers)
    for (const payer of latePlaces(orderCode, payers).late) payer.payState = 1
    return payers
  },
}

export function correct<P extends CallPath>(path: P, ask: AskOf<P>, answer: ServerAnswer<P>) {
  const change = corrections[path.replace(/^\//, '') as CallName] as Correct<P> | undefined
  const { code, data } = answer.data
  // Nobody looks at the code of a combination order.
  const came = code === 200 || path === 'user/centre/getCombinationOrder'
  if (change && came && data) answer.data.data = change(data, ask)
}
