import { createHash } from 'node:crypto'
import { localDate, addDays } from '@/rules/days'
import { pdf } from '../pdf'
import type { Scene } from '../scenes'
import { timeText, type Orders } from './orders'
import { samples } from './samples'

/** One invoice over one or more orders of a user. */
export interface Invoice {
  id: number
  userId: number
  orders: { code: string; name: string; cents: number }[]
  /** 0 a person or public institution, 1 a company. */
  type: 0 | 1
  name: string
  dutyParagraph: string
  email: string
  /** Times in ms: asked for, taken up by the finance office, decided. */
  madeAt: number
  takenAt: number
  decidedAt: number
  /** 6 sent back because something is wrong, 7 issued, 8 refused. */
  decision: 6 | 7 | 8
}

type NewInvoice = Pick<Invoice, 'userId' | 'orders' | 'type' | 'name' | 'madeAt'> & Partial<Invoice>

export const invoiceCents = ({ orders }: Invoice) => orders.reduce((sum, { cents }) => sum + cents, 0)
const yuan = (cents: number) => (cents / 100).toFixed(2)

export class Invoices {
  readonly all: Invoice[] = []

  /** The office takes it up after a moment, and within a minute it is issued. */
  add(given: NewInvoice) {
    const invoice: Invoice = {
      id: 3001 + this.all.length,
      dutyParagraph: '',
      email: '',
      takenAt: given.madeAt + 15_000,
      decidedAt: given.madeAt + 45_000,
      decision: 7,
      ...given,
    }
    this.all.push(invoice)
    return invoice
  }

  /** The last one that was asked for over an order. */
  of = (orderCode: string) => this.all.findLast(({ orders }) => orders.some(({ code }) => code === orderCode))

  /** Paths of its files: the invoice and, over several orders, what each of them came to. */
  files(invoice: Invoice) {
    const name = createHash('sha256').update(`invoice ${invoice.id} ${invoice.userId}`).digest('hex').slice(0, 24)
    return [`invoice/${name}.pdf`, ...(invoice.orders.length > 1 ? [`invoice/${name}-orders.pdf`] : [])]
  }

  /** What a path of `files` leads to, as soon as the invoice is issued. */
  file(path: string) {
    const invoice = this.all.find(invoice => this.files(invoice).includes(path))
    if (invoice?.decision !== 7) return undefined
    return path.endsWith('-orders.pdf') ? orderList(invoice) : invoicePage(invoice)
  }
}

/** 1 asked for, 2 taken up by the finance office, then what it has decided. */
export function invoiceStateOf(invoice: Invoice | undefined, { now, scene }: { now: Date; scene: Scene }) {
  if (!invoice) return undefined
  if (scene === 'invoiced' || invoice.decidedAt <= now.getTime()) return invoice.decision
  return invoice.takenAt <= now.getTime() ? 2 : 1
}

const numberOf = ({ id, madeAt }: Invoice) => `${new Date(madeAt).getFullYear()}4400${String(id).padStart(12, '0')}`
const short = (text: string, most: number) => (text.length > most ? text.slice(0, most - 1) + '…' : text)
const sample = { text: '演示环境开具，不作报销凭证', x: 40, y: 340, size: 8, red: true }

function invoicePage(invoice: Invoice) {
  const { name, dutyParagraph, orders, decidedAt } = invoice
  const total = yuan(invoiceCents(invoice))
  const rows = orders.slice(0, 6)
  return pdf(
    595,
    360,
    [
      { text: '电子发票（普通发票）', x: 203, y: 46, size: 19, red: true },
      { text: `发票号码：${numberOf(invoice)}`, x: 410, y: 34 },
      { text: `开票日期：${timeText(decidedAt).slice(0, 10)}`, x: 410, y: 50 },
      { text: '购买方', x: 40, y: 84, red: true },
      { text: `名称：${short(name, 24)}`, x: 40, y: 102 },
      { text: dutyParagraph ? `纳税人识别号：${dutyParagraph}` : '', x: 40, y: 118 },
      { text: '销售方', x: 308, y: 84, red: true },
      { text: '名称：Tellmoor高球联盟', x: 308, y: 102 },
      { text: '项目名称', x: 40, y: 148, red: true },
      { text: '金额', x: 520, y: 148, red: true },
      ...rows.flatMap(({ name, cents }, row) => [
        { text: `*体育服务*${short(name, 36)}`, x: 40, y: 168 + row * 17 },
        { text: yuan(cents), x: 555 - yuan(cents).length * 4.5, y: 168 + row * 17 },
      ]),
      { text: orders.length > rows.length ? `等${orders.length}个订单，见明细` : '', x: 40, y: 272 },
      { text: '价税合计（小写）', x: 40, y: 305, red: true },
      { text: `￥${total}`, x: 150, y: 305, size: 12 },
      sample,
    ],
    [
      [30, 66, 565, 128],
      [298, 66, 298, 128],
      [30, 128, 565, 284],
      [30, 284, 565, 320],
    ],
  )
}

const orderList = (invoice: Invoice) =>
  pdf(
    595,
    120 + invoice.orders.length * 18,
    [
      { text: '发票订单明细', x: 240, y: 40, size: 17 },
      { text: `发票号码：${numberOf(invoice)}`, x: 40, y: 66 },
      ...invoice.orders.flatMap(({ code, name, cents }, row) => [
        { text: code, x: 40, y: 92 + row * 18 },
        { text: short(name, 30), x: 160, y: 92 + row * 18 },
        { text: yuan(cents), x: 555 - yuan(cents).length * 4.5, y: 92 + row * 18 },
      ]),
    ],
    [[30, 74, 565, 100 + invoice.orders.length * 18]],
  )

/** The first user's invoices: issued, in handling, and sent back. */
export function sampleInvoices({ today, users, orders }: { today: string; users: { id: number }[]; orders: Orders }) {
  const invoices = new Invoices()
  const at = (inDays: number) => localDate(`${addDays(today, inDays)} 10:20`).getTime()
  const ask = (sample: keyof typeof samples, days: [asked: number, decided: number], more: Partial<Invoice> = {}) => {
    const order = orders.all.find(({ code }) => code === samples[sample].code)!
    const [madeAt, decidedAt] = days.map(at)
    return invoices.add({
      userId: users[0].id,
      orders: [{ code: order.code, name: order.name, cents: order.cents }],
      type: 1,
      name: '深圳市远帆信息技术有限公司',
      dutyParagraph: '91440300MA5EXAMP19',
      email: 'zhiyuan@mail.example',
      madeAt,
      takenAt: madeAt + 3600_000,
      decidedAt,
      ...more,
    })
  }
  ask('combinationDone', [-2, -1])
  ask('couponsOfOneClub', [-1, 3])
  ask('tripDone', [-30, -29], { dutyParagraph: '9144030', decision: 6 })
  ask('hotelLongAgo', [-230, -229])
  return invoices
}
