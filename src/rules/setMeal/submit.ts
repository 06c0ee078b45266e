import type { SetMealInfo } from '@/backend/setMeal'
import { momentOf } from '../days'
import { isPriced } from '../money'
import { isOpen, placeholder, type Slot } from './slots'

/** Why an order can't be sent: a toast, or a dialog to be closed. */
export interface Refusal {
  text: string
  isDialog?: boolean
}

interface Order {
  slots: Slot[]
  /** The terms are accepted, and the order was shared or needs no sharing. */
  agreed: boolean
  shared: boolean
  deal: Pick<SetMealInfo, 'endTime'>
}

/** Also the shares that others will pay: a coupon may cover a price, but there has to be one. */
export const hasPrices = (slots: Slot[]) => slots.filter(isOpen).every(({ reservePrice }) => isPriced(reservePrice))

/** What stands in the way of any package order, the first reason only. */
export function saleRefusal({ slots, agreed, shared, deal }: Order, now = new Date()): Refusal | undefined {
  if (!agreed) return { text: '请阅读并同意预订须知条款' }
  if (!shared) return { text: '特价优惠需分享好友才能提交订单哦~' }
  // What was ordered in time can be paid.
  const isNew = !slots.every(({ childOrderId }) => childOrderId)
  if (isNew && deal.endTime && momentOf(deal.endTime) < now) return { text: '预定请咨询客服' }
  if (!slots.length) return { text: '至少选择一位打球人' }
  // Somebody else has been faster.
  if (!slots.some(isOpen)) return { text: '订单已支付' }
  return hasPrices(slots) ? undefined : { text: '暂时没有价格，请咨询客服' }
}

/** Places that belong to nobody and that nobody pays. */
export function anonymousRefusal(slots: Slot[]): Refusal | undefined {
  const anonymous = slots.filter(
    ({ checkPay, userName, payState }) => !checkPay && userName === placeholder && !payState,
  )
  return anonymous.length ? { text: `您有${anonymous.length}位匿名球友需要您支付`, isDialog: true } : undefined
}

/** The backend answers "code_payment"; the payment takes all of it. */
export const orderCodeOf = (reply: string) => reply.split('_')[0]
