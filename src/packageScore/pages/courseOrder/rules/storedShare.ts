import type { GolfOrderUser } from '@/backend/golfOrder'
import { sameId, type Id } from '@/rules/ids'
import { minus, priceText } from '@/rules/money'

export interface StoredLine {
  label: string
  value: string
  coupon?: boolean
}

function feeOf(share: GolfOrderUser) {
  const { priceName, reservePrice, totalPrice } = share
  const parts = priceText(share)
  if (parts) return `${priceName ?? ''} ${parts}`.trim()
  const total = `￥${totalPrice ?? 0}`
  return reservePrice && reservePrice !== totalPrice
    ? `￥${reservePrice} - ￥${minus(reservePrice, totalPrice)} = ${total}`
    : total
}

/** What an order tells about a share that is not paid here and now. */
export function storedLines(share: GolfOrderUser, mySelf: Id): StoredLine[] {
  const { payState, payUserId, couponName, payWay, payName } = share
  const settled = Boolean(payState) && payState !== 3
  const lines: StoredLine[] = []
  if (settled && sameId(payUserId, mySelf)) lines.push({ label: '预订费用', value: feeOf(share) })
  if (couponName) lines.push({ label: '票券信息', value: couponName, coupon: true })
  if (settled) lines.push({ label: payWay === 4 ? '预约人' : '支付人', value: payName ?? '' })
  if (payWay === 4) lines.push({ label: '付款方式', value: '球会现付' })
  return lines
}
