import type { AppPayParams, NewPayment, PayType } from '@/backend/pay'
import { requestMasked } from '@/flow/request'
import { pay } from '@/device'
import { showToast, SureModal } from '@/flow/say'
import { monthDay, today } from '@/rules/days'
import { formatTime } from '@/rules/times'
import { openContact } from '../frame'
import { onlyOnce } from '../onlyOnce'
import { openPage } from '../openPage'
import { onThisPage } from '../pages'
import { beginPayment, earlierPayment, isConfirming, isPaid, type Payment } from './paidFor'

/** Kinds of orders as payments name them; the orders tab counts its own way. */
export const orderTypes = {
  teeTime: 2,
  collegeClass: 3,
  combination: 4,
  travel: 5,
  hotel: 7,
  package: 8,
  extraCharge: 9,
  tripCard: 10,
} as const

export interface PayOutcome {
  /** Comes late when the payment app does, also after a failure. */
  paid: () => void
  /**
   * The payment app came back without a payment: the user left it, or it broke. Without this, that leads to the orders.
   */
  failed?: () => void
  /**
   * The backend made no payment of it, or did not answer. `isOffline`: no payment has begun, and the next tap may do.
   */
  refused?: (reason: string, isOffline?: boolean) => void
}

export interface PayOptions {
  /** In yuan. Payment apps take no 0: such an order is settled without one. */
  amount?: number | string
  /** Whatever has come of it, the next payment can start. */
  ended?: () => void
}

/** A payment by WeChat from a page that offers no choice. */
export const wechatPayment = (orderType: number, orderCode: string): NewPayment => ({
  code: '',
  orderType,
  payType: 1,
  orderCode,
})

/**
 * The one way to pay an order that the backend has made. The page that pays is locked from the tap until the payment
 * app has answered or no payment came about, so a double tap pays once. Who has left the page by then is led nowhere.
 */
export function payOrder(owner: object, payment: NewPayment, outcome: PayOutcome, options: PayOptions = {}) {
  const isHere = onThisPage()
  const { orderCode, payType } = payment
  const amount = Number(options.amount) || 0

  const paid = () => {
    if (isHere()) outcome.paid()
    else showToast(isFree(options.amount) ? '下单成功' : '支付成功', 2000)
  }
  const refused = (reason: string, isOffline?: boolean) => {
    if (!isHere()) return
    if (outcome.refused) outcome.refused(reason, isOffline)
    else showToast(reason, 2000)
  }
  const toOrders = () => openPage('/pages/order/order')

  const earlier = earlierPayment(orderCode)
  // A page may be older than the payment, and the backend would take the money again.
  if (earlier && isConfirming(earlier)) {
    options.ended?.()
    return refused(alreadyPaid)
  }
  onlyOnce(owner, 'pay', unlock => {
    let isOver = false
    const free = () => {
      if (isOver) return
      isOver = true
      unlock()
      options.ended?.()
    }
    if (isFree(options.amount)) {
      const settled = (answer: Answer) => {
        if (answer.statusCode !== 200 || !isFine(answer)) return refused(reasonOf(answer))
        beginPayment(orderCode, 0)(true)
        paid()
      }
      return requestMasked('trade/wxpay/pay', { dto: orderCode }, settled, refused, free)
    }

    const openApp = (orderInfo: object | string) => {
      const ended = beginPayment(orderCode, amount)
      pay(
        { provider: payType === 3 ? 'alipay' : 'wxpay', orderInfo, amount: options.amount },
        () => {
          ended(true)
          free()
          paid()
        },
        reason => {
          if (reason !== 'unknown') ended(false)
          // He has read that nobody knows.
          if (isOver) return
          free()
          if (reason === 'unknown') {
            // No dialog, which nobody can close when the answer comes after all: the orders look for it by themselves.
            showToast('还没有收到支付结果，请查看订单，以免重复付款', 4000)
            if (isHere()) toOrders()
          } else if (isHere()) {
            if (outcome.failed) outcome.failed()
            else SureModal('', '支付失败', () => isPaid(orderCode) || toOrders())
          }
        },
      )
    }
    let isGoingOn = false
    requestMasked(
      'trade/wxpay/createqccode',
      payment,
      answer => {
        // Who has left the page no longer wants to pay.
        if (!isHere()) return
        const orderInfo = answer.statusCode === 200 && orderInfoOf(payType, answer.data)
        if (!orderInfo) return refused(reasonOf(answer))
        isGoingOn = true
        if (!earlier) return openApp(orderInfo)
        const { state } = earlier
        const again = () => {
          if (!earlier.state || earlier.state === state) return openApp(orderInfo)
          // The success has come while he was asked.
          free()
          refused(alreadyPaid)
        }
        payAgain(earlier, again, free)
      },
      reason => refused(reason, true),
      () => {
        if (!isGoingOn) free()
      },
    )
  })
}

const alreadyPaid = '这笔订单已经支付，正在确认，请稍后查看订单'

/** The backend knows nothing of an earlier payment, so only the user can tell, or the service. */
function payAgain({ at, state }: Payment, yes: () => void, no: () => void) {
  const [day, clock] = formatTime(new Date(at)).split(' ')
  const time = day === today() ? clock : monthDay(day) + clock
  uni.showModal({
    title: '请勿重复付款',
    content:
      state === 'paid'
        ? `您在 ${time} 付过款，平台还没有确认收到。再次支付可能重复扣款，请先咨询客服`
        : `您在 ${time} 打开过支付，还没有收到结果。如果当时已经付款，请先咨询客服`,
    confirmText: '再次支付',
    cancelText: '咨询客服',
    success({ confirm }) {
      if (confirm) return yes()
      no()
      openContact()
    },
    fail: no,
  })
}

export const isFree = (amount: number | string = '') => amount !== '' && Number(amount) === 0

interface Answer {
  statusCode: number
  data: { code?: number; msg?: string }
}

const isFine = ({ data }: Answer) => data.code === undefined || data.code === 200

/** An answer without a payment in it may still say "成功". */
function reasonOf({ statusCode, data: { msg = '' } }: Answer) {
  if (msg && !/成功$|^(success|ok)$/i.test(msg)) return msg
  return statusCode === 200 ? '支付失败' : '网络错误'
}

const wechatFields = ['appid', 'noncestr', 'package', 'partnerid', 'prepayid', 'timestamp', 'sign'] as const

/**
 * What the payment app is opened with; nothing when the backend made no payment, which it tells with status 200 too.
 */
function orderInfoOf(payType: PayType, body: Partial<AppPayParams> & { data?: string | null }) {
  if (payType === 3) return body.data
  return Boolean(body.prepayid) && Object.fromEntries(wechatFields.map(field => [field, body[field]]))
}
