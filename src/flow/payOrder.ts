import type { AppPayParams, NewPayment, PayType } from '@/backend/pay'
import { requestMasked } from '@/flow/request'
import { pay } from '@/device'
import { showToast, SureModal } from '@/globalData'
import { onlyOnce } from './onlyOnce'
import { openPage } from './openPage'
import { onThisPage } from './pages'
import { isUnderWay, rememberPaid } from './paidFor'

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
  paid: () => void
  /** The payment app came back without a payment: the user left it, or it broke. */
  failed: () => void
  /** The backend made no payment of it, or did not answer. */
  refused?: (reason: string) => void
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

  const paid = () => {
    rememberPaid(payment.orderCode, Number(options.amount) || 0)
    if (isHere()) outcome.paid()
    else showToast(isFree(options.amount) ? '下单成功' : '支付成功', 2000)
  }
  const refused = (reason: string) => {
    if (!isHere()) return
    if (outcome.refused) outcome.refused(reason)
    else showToast(reason, 2000)
  }

  // A page may be older than the payment, and the backend would take the money again.
  if (isUnderWay(payment.orderCode)) {
    options.ended?.()
    return refused('这笔订单已经支付，正在确认，请稍后查看订单')
  }
  onlyOnce(owner, 'pay', unlock => {
    const free = () => {
      unlock()
      options.ended?.()
    }
    if (isFree(options.amount)) {
      const settled = (answer: Answer) =>
        answer.statusCode === 200 && isFine(answer) ? paid() : refused(reasonOf(answer))
      return requestMasked('trade/wxpay/pay', { dto: payment.orderCode }, settled, refused, free)
    }

    let inPaymentApp = false
    requestMasked(
      'trade/wxpay/createqccode',
      payment,
      answer => {
        // Who has left the page no longer wants to pay.
        if (!isHere()) return
        const orderInfo = answer.statusCode === 200 && orderInfoOf(payment.payType, answer.data)
        if (!orderInfo) return refused(reasonOf(answer))
        pay(
          { provider: payment.payType === 3 ? 'alipay' : 'wxpay', orderInfo, amount: options.amount },
          () => {
            free()
            paid()
          },
          reason => {
            free()
            if (reason === 'unknown') tellUnknown()
            else if (isHere()) outcome.failed()
          },
        )
        inPaymentApp = true
      },
      refused,
      () => {
        if (!inPaymentApp) free()
      },
    )
  })
}

/** The money may have gone: only the order tells. */
const tellUnknown = () =>
  SureModal('', '还没有收到支付结果，请先查看订单，以免重复付款', () => openPage('/pages/order/order'))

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

/** What the payment app is opened with; nothing when the backend made no payment, which it tells with status 200 too. */
function orderInfoOf(payType: PayType, body: Partial<AppPayParams> & { data?: string | null }) {
  if (payType === 3) return body.data
  return Boolean(body.prepayid) && Object.fromEntries(wechatFields.map(field => [field, body[field]]))
}
