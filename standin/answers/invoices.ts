/*
 * Lists the paid orders of a user for invoicing, takes applications and shows the invoice that
 * came of one. Orders come from ordersOf, so the paid amounts and the right to an invoice are
 * settled there, and the state of an invoice is worked out for the moment of the visit. Order
 * codes, joined by commas, link the calls: chosen checks them for an application, and ownInvoice
 * finds an existing invoice through the first of them.
 */
import type { InvoiceCalls, InvoiceCenterOrder } from '@/backend/invoices'
import { Refusal, needUser, paged, type Answers, type Visit } from '../answer'
import { invoiceCents, invoiceStateOf } from '../world/invoices'
import { timeText } from '../world/orders'
import { ordersOf, type Listed } from './orders'

const stateNames: Record<number, string> = {
  1: '已提交，等待财务处理',
  2: '财务处理中',
  6: '信息有误，已驳回',
  7: '已开票',
  8: '已拒绝开票',
}

/** Everything that the user has paid for, refunds left out. */
const paidOrders = (visit: Visit) => ordersOf(visit, 12, '').filter(({ paid, stage }) => paid > 0 && stage !== 'closed')

/**
 * An invoice already asked for decides the text; only without one does it matter whether the order
 * can have one. A paid amount of 45600 cents shows as 456.
 */
function inCentre({ item, paid }: Listed): InvoiceCenterOrder {
  const { id, type, typeName, name, showPic, time, orderCode, golfId, invoiceState } = item
  const can = item.invoiceType === 1
  return {
    id,
    type,
    typeName,
    name,
    showPic,
    showTime: time,
    payMoney: paid / 100,
    orderCode,
    managerId: golfId,
    invoiceType: can ? 1 : 2,
    invoiceState,
    checkOrderInvoiceStateTxt: invoiceState ? stateNames[invoiceState] : can ? '未开票' : '完成后可开票',
  }
}

/** Which orders stand under which tab: each is under "all" and one more. */
const tabs: ((order: InvoiceCenterOrder) => boolean)[] = [
  () => true,
  ({ invoiceState }) => invoiceState === 7,
  ({ invoiceState }) => !!invoiceState && invoiceState !== 7,
  ({ invoiceState }) => !invoiceState,
]

/**
 * One unknown or ineligible code refuses the whole selection, so callers get either all the orders
 * or none.
 */
function chosen(visit: Visit, codes: string) {
  const orders = paidOrders(visit)
  return codes.split(',').map(code => {
    const found = orders.find(({ item }) => item.orderCode === code)
    if (found?.item.invoiceType !== 1) throw new Refusal('所选订单暂不能开票，请重新选择')
    return found
  })
}

function ownInvoice(visit: Visit, codes: string) {
  const invoice = visit.world.invoices.of(codes.split(',')[0])
  // A missing invoice yields undefined here, so it is refused just like one of another user.
  if (invoice?.userId !== needUser(visit).id) throw new Refusal('没有找到这张发票')
  return invoice
}

export const invoices: Answers<InvoiceCalls> = {
  'user/centre/getUserInvoiceCenter': ({ pageNum, pageSize, invoiceState }, visit) => {
    // An unknown tab falls back to all orders. The total counts the whole tab, not the page.
    const found = paidOrders(visit)
      .map(inCentre)
      .filter(tabs[Number(invoiceState)] ?? tabs[0])
    return { records: paged(found, { pageNum, pageSize }).list, total: found.length }
  },
  'user/centre/getOrderPayMoneyAndInvoice': ({ key }, visit) => {
    const { id } = needUser(visit)
    const cents = chosen(visit, key).reduce((sum, { paid }) => sum + paid, 0)
    // The latest invoice of the user prefills the form; before the first one these fields stay
    // undefined.
    const last = visit.world.invoices.all.findLast(({ userId }) => userId === id)
    return { money: cents / 100, name: last?.name, dutyParagraph: last?.dutyParagraph, email: last?.email }
  },
  'user/centre/applyInvoice': ({ type, orderCode, id, name, dutyParagraph, email }, visit) => {
    const { id: userId } = needUser(visit)
    const { invoices } = visit.world
    const orders = chosen(visit, orderCode)
    if (!name?.trim()) throw new Refusal('请填写发票抬头')
    if (Number(type) === 1 && !dutyParagraph?.trim()) throw new Refusal('请填写税号')
    if (!/^\S+@\S+\.\S+$/.test(email ?? '')) throw new Refusal('请填写正确的邮箱')
    // All orders are checked before anything is added, so a refusal stores nothing. An order with
    // an earlier invoice passes only if the request names that invoice's id and its state is 6 or
    // 8.
    for (const { item } of orders) {
      const earlier = invoices.of(item.orderCode)
      const again = earlier?.id === Number(id) && [6, 8].includes(invoiceStateOf(earlier, visit)!)
      if (earlier && !again) throw new Refusal('订单已申请过发票，请勿重复提交')
    }
    const company = Number(type) === 1
    // A company's tax number must be 15 to 20 digits or capital letters to get decision 7; a
    // shorter one such as 91AB gets 6. Others get 7 and an empty tax number.
    invoices.add({
      userId,
      orders: orders.map(({ item, paid }) => ({ code: item.orderCode, name: item.name ?? '', cents: paid })),
      type: company ? 1 : 0,
      name: name.trim(),
      dutyParagraph: company ? dutyParagraph.trim() : '',
      email,
      madeAt: visit.now.getTime(),
      decision: company && !/^[0-9A-Z]{15,20}$/.test(dutyParagraph.trim()) ? 6 : 7,
    })
    return null
  },
  'user/centre/getUserInvoice': ({ key }, visit) => {
    const invoice = ownInvoice(visit, key)
    const state = invoiceStateOf(invoice, visit)!
    const files = visit.world.invoices.files(invoice).map(path => `/files/${path}`)
    // The files and the time of the decision appear only in state 7, and that time is capped at
    // the present.
    return {
      id: invoice.id,
      state,
      stateTxt: stateNames[state],
      money: invoiceCents(invoice) / 100,
      typeTxt: invoice.type === 1 ? '企业' : '个人或事业单位',
      name: invoice.name,
      dutyParagraph: invoice.dutyParagraph,
      email: invoice.email,
      addTime: timeText(invoice.madeAt),
      adminTime: state === 7 ? timeText(Math.min(invoice.decidedAt, visit.now.getTime())) : null,
      fileUrl: state === 7 ? files.join(',') : '',
    }
  },
}
