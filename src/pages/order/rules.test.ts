import { expect, it } from 'vitest'
import type { OrderListItem } from '@/backend/orders'
import { orderButtons, stateTone } from './rules'

const anOrder = (given: Partial<OrderListItem>): OrderListItem => ({
  id: 1,
  type: 1,
  state: 0,
  orderCode: 'A1',
  ...given,
})

it.each<[Partial<OrderListItem>, string]>([
  [{ type: 1, state: 0 }, '查看详情 立即支付'],
  [{ type: 1, state: 0, isCancel: 1 }, '取消订单 查看详情 立即支付'],
  [{ type: 1, state: 1, orderCount: 4, payNum: 4 }, '查看详情 再次预订'],
  [{ type: 1, state: 1, orderCount: 4, payNum: '4' as never }, '查看详情 再次预订'],
  [{ type: 1, state: 1, orderCount: 4, payNum: 2 }, '查看详情 再次预订 帮球友支付'],
  [{ type: 1, state: 1, orderCount: 4, payNum: 2, orderType: '球会现付' }, '查看详情 再次预订 帮球友预约'],
  [{ type: 1, state: 3, orderCount: 4, payNum: 2 }, '查看详情 再次预订'],
  [{ type: 2, state: 0 }, '取消订单 立即支付'],
  [{ type: 3, state: 3, typeName: '秒杀套票', invoiceType: 1 }, '申请发票 查看详情 立即使用'],
  [{ type: 2, state: 3, typeName: '旅游订单' }, '查看详情'],
  [{ type: 4, state: 1 }, '查看详情 立即支付'],
  [{ type: 4, state: 2 }, '取消订单 查看详情'],
  [{ type: 4, state: 4, invoiceType: 1, invoiceState: 7 }, '查看发票 查看详情'],
  [{ type: 6, state: 0 }, '取消订单 查看详情 立即支付'],
  [{ type: 7, state: 0 }, '查看详情'],
  [{ type: 8, state: 0 }, '取消预约'],
  [{ type: 9, state: 1 }, ''],
  [{ type: 11, state: 0 }, '查看详情 立即支付'],
  [{ type: 11, state: 2, invoiceType: 1, invoiceState: 6 }, '查看原因 查看详情 再次预订'],
])('%o offers "%s"', (given, texts) => {
  const buttons = orderButtons(anOrder(given)).map(({ text }) => text)
  expect(buttons.join(' ')).toBe(texts)
})

it.each([
  ['待付款', 'rose'],
  ['待确认', 'amber'],
  ['退款审核中', 'amber'],
  ['已确认', 'green'],
  ['已取消', 'grey'],
  [null, 'grey'],
])('%s is %s', (name, tone) => expect(stateTone(name)).toBe(tone))
