import type { GolfOrderInfo, GolfOrderUser } from '@/backend/golfOrder'
import { lastMomentOf } from '@/rules/days'
import { sameId, type Id } from '@/rules/ids'
import { minus, priceText, sum } from '@/rules/money'
import { isCancelled } from '@/rules/orders'

const hour = 3600_000

type TeeTime = Partial<
  Pick<GolfOrderInfo, 'reserveDate' | 'reserveTime' | 'lastCancelTime' | 'cannotCancel' | 'golfOrderUserVOS'>
>

export const teeTimeOf = ({ reserveDate, reserveTime }: TeeTime) => lastMomentOf(`${reserveDate} ${reserveTime}`)

/** Nothing can be refunded, cancelled or added any more. */
export function isFinal(order: TeeTime, now: number) {
  const { reserveDate, lastCancelTime, cannotCancel } = order
  // The club closes its books at 01:00 in China, wherever the phone is.
  const lists = Date.parse(`${reserveDate}T00:00:00Z`) - 7 * hour
  return (
    cannotCancel === true ||
    isCancelled(order) ||
    (Boolean(lastCancelTime) && now > lastMomentOf(lastCancelTime!)) ||
    now > teeTimeOf(order) ||
    now > lists
  )
}

/** Why a share cannot be refunded at this moment; empty when it can. */
export function refusedRefund(order: TeeTime, now: number) {
  const start = teeTimeOf(order)
  if (now > start) return '已过开球时间不能取消，请联系在线客服'
  return now > start - 24 * hour ? '开球前24小时不能取消，请联系在线客服' : ''
}

/** What the user pays for all shares of his, online and at the club, and what he has saved. */
export function ownTotals(players: GolfOrderUser[], mySelf: Id) {
  const own = players.filter(
    ({ payUserId, payState }) => sameId(payUserId, mySelf) && [1, 4, 6].includes(Number(payState)),
  )
  const atClub = ({ payWay }: GolfOrderUser) => Number(payWay) === 4
  // Older shares have one price only.
  const online = own.map(share => {
    if (sum(share.priceOnline, share.specialPrice) > 0) return share.priceOnline
    return atClub(share) ? 0 : share.totalPrice
  })
  const offline = own.map(share => {
    if (Number(share.priceOffline) > 0) return share.priceOffline
    return atClub(share) ? share.totalPrice : 0
  })
  const saved = own.map(({ priceOnline, priceOffline, specialPrice, reservePrice, totalPrice }) =>
    Number(priceOnline) || Number(priceOffline) || Number(specialPrice)
      ? specialPrice
      : minus(reservePrice, totalPrice),
  )
  return { priceOnline: sum(...online), priceOffline: sum(...offline), discountPrice: sum(...saved) }
}

export function feeOf(share: GolfOrderUser) {
  const amount = priceText(share)
  if (amount) return { name: share.priceName || '', amount }
  return { name: '', amount: `${Number(share.payWay) === 4 ? '现付' : ''}￥${share.totalPrice || 0}` }
}

export interface ShareState {
  text: string
  colour: '' | 'green' | 'amber'
}

export function shareState({ payState, payWay, stateName }: GolfOrderUser): ShareState {
  const atClub = Number(payWay) === 4
  const states: Record<number, ShareState> = {
    1: { text: stateName || '', colour: 'green' },
    2: { text: '已完成', colour: '' },
    3: { text: '已关闭', colour: '' },
    4: { text: atClub ? '取消审核中' : '退款审核中', colour: 'amber' },
    5: { text: atClub ? '已取消' : '已退款', colour: '' },
    6: { text: stateName || '', colour: 'green' },
  }
  return states[Number(payState)] ?? { text: '', colour: '' }
}
