import type { GolfOrderUser } from '@/backend/golfOrder'
import type { OrderKind } from '@/backend/orders'
import type { Address } from '@/routes'

/** What the orders tab, the order details and the invoices know about orders of every kind. */

export interface OrderLink {
  path: Address
  query: Record<string, unknown>
}

interface NamedOrder {
  type: number
  id: number
  orderCode: string
}

const detailById: Partial<Record<OrderKind, Address>> = {
  1: '/packageScore/pages/order/pitchDetail/index',
  4: '/packageOther/pages/wraps/userForm/index',
  6: '/pages/order/course/index',
  7: '/pages/order/coach/index',
  11: '/packageScore/pages/hotelOrderDetail/hotelOrderDetail',
}

/** The page with an order's details; bookings of a practice range or simulator hall have none. */
export function orderDetail({ type, id, orderCode }: NamedOrder): OrderLink | undefined {
  if (type === 2 || type === 3) {
    return { path: '/pages/Setmealorder/Setmealorder_detail/Setmealorder_detail', query: { orderCode } }
  }
  const path = detailById[type as OrderKind]
  // Details of a hotel order don't tell its code.
  return path && { path, query: type === 11 ? { id, orderCode } : { id } }
}

export const paidAtClub = ({ orderType }: { orderType?: string | null }) => orderType === '球会现付'

/** All places of a tee time are closed or refunded: the club keeps it for nobody, and who joined would play nowhere. */
export const isCancelled = ({ golfOrderUserVOS: shares }: { golfOrderUserVOS?: GolfOrderUser[] | null }) =>
  Boolean(shares?.length) && shares!.every(({ payState }) => [3, 5].includes(Number(payState)))

/** Trips with a day plan have their own page to confirm and pay; their codes tell. */
export const packageConfirmPage = (orderCode: string) =>
  /TCAU|TCMSAU/.test(orderCode)
    ? '/packageGolf/pages/Coursepackage/Setmeal_comfirm/setmeal3_comfirm'
    : '/packageGolf/pages/Coursepackage/Setmeal_comfirm/Setmeal_comfirm'

/** What stands before an order's time. */
export const timeLabels: Partial<Record<OrderKind, string>> = {
  1: '开球时间',
  2: '下单时间',
  3: '下单时间',
  4: '预订时间',
  9: '开球时间',
  11: '日期',
}

/** The button of an order that can be invoiced: without a state nobody has applied yet, 6 and 8 say what was wrong. */
export function invoiceButton(state: number | null | undefined) {
  if (state === null || state === undefined) return '申请发票'
  if (state === 7) return '查看发票'
  return state > 5 ? '查看原因' : '待开票'
}
