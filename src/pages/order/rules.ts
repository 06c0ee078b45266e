import type { OrderListItem } from '@/backend/orders'
import { invoiceButton, paidAtClub } from '@/rules/orders'

/** What the buttons of a card do: operations of the orders tab. */
export type OrderAct =
  | 'invoiceClick'
  | 'orderDetailByType'
  | 'detail'
  | 'hotelDetail'
  | 'payOrder'
  | 'payPackage'
  | 'payCombination'
  | 'payClass'
  | 'payHotel'
  | 'goToWraps'
  | 'cancelOrder'
  | 'cancelPackageOrder'
  | 'cancelCombinationOrder'
  | 'cancelClassOrder'
  | 'cancelSimulation'
  | 'cancelTraining'

export interface OrderButton {
  text: string
  act: OrderAct
  look: 'main' | 'soft' | 'plain'
}

const plain = (text: string, act: OrderAct): OrderButton => ({ text, act, look: 'plain' })
const soft = (text: string, act: OrderAct): OrderButton => ({ text, act, look: 'soft' })
const pay = (act: OrderAct): OrderButton => ({ text: '立即支付', act, look: 'main' })
const details = plain('查看详情', 'orderDetailByType')

/** The buttons of an order, left to right. Each kind of order has its own numbers of states. */
export function orderButtons(order: OrderListItem): OrderButton[] {
  const invoice = order.invoiceType === 1 ? [plain(invoiceButton(order.invoiceState), 'invoiceClick')] : []
  return [...invoice, ...buttonsOfKind(order)]
}

function buttonsOfKind(order: OrderListItem): OrderButton[] {
  const { type, state } = order
  switch (type) {
    case 1: {
      if (state === 0) {
        return [...(order.isCancel === 1 ? [plain('取消订单', 'cancelOrder')] : []), details, pay('payOrder')]
      }
      const open = state === 1 && Number(order.orderCount ?? 0) !== Number(order.payNum ?? 0)
      const help = soft(paidAtClub(order) ? '帮球友预约' : '帮球友支付', 'payOrder')
      return [details, plain('再次预订', 'detail'), ...(open ? [help] : [])]
    }
    case 2:
    case 3:
      if (state === 0) return [plain('取消订单', 'cancelPackageOrder'), pay('payPackage')]
      return [details, ...(state === 3 && order.typeName !== '旅游订单' ? [soft('立即使用', 'goToWraps')] : [])]
    case 4:
      if (state === 1) return [details, pay('payCombination')]
      return [...(state === 2 ? [plain('取消订单', 'cancelCombinationOrder')] : []), details]
    case 6:
      return state === 0 ? [plain('取消订单', 'cancelClassOrder'), details, pay('payClass')] : [details]
    case 7:
      return [details]
    case 8:
      return state === 0 ? [plain('取消预约', 'cancelTraining')] : []
    case 9:
      return state === 0 ? [plain('取消预约', 'cancelSimulation')] : []
    case 11:
      return [details, state === 0 ? pay('payHotel') : plain('再次预订', 'hotelDetail')]
    default:
      return []
  }
}

/** Colour of a state by its name, the one thing that all kinds of orders share. */
export function stateTone(name: string | null | undefined) {
  if (/待付|待支付|未支付/.test(name ?? '')) return 'rose'
  if (/^待|中$/.test(name ?? '')) return 'amber'
  return /已确认|已支付|已预约|成功/.test(name ?? '') ? 'green' : 'grey'
}
