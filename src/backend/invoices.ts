import type { RecordsPage } from '.'
import type { OrderKind } from './orders'

/** Below 6 in handling, 6 sent back because something was wrong, 7 issued, 8 refused. */
export type InvoiceState = number

/** An order as the invoice centre lists it. */
export interface InvoiceCenterOrder {
  id: number
  type: OrderKind
  typeName?: string | null
  name?: string | null
  showPic?: string | null
  /** Ready to be shown. */
  showTime?: string | null
  payMoney?: number | null
  orderCode: string
  managerId?: number | null
  /** 1: an invoice can be had. */
  invoiceType?: number | null
  /** Missing: not applied for. */
  invoiceState?: InvoiceState | null
  checkOrderInvoiceStateTxt?: string | null
}

export interface UserInvoice {
  id?: number
  state: InvoiceState
  stateTxt?: string | null
  money?: number | null
  typeTxt?: string | null
  /** Whom it is made out to. */
  name?: string | null
  dutyParagraph?: string | null
  email?: string | null
  addTime?: string | null
  /** When it was issued. */
  adminTime?: string | null
  /** Addresses of its files, joined by ",". */
  fileUrl?: string | null
}

export interface InvoiceApplication {
  /** 0 a person or public institution, 1 a company. */
  type: 0 | 1
  /** One order code, or several joined by ",". */
  orderCode: string
  /** The earlier invoice, when it is applied for again. */
  id?: number | string
  money: number | string
  name: string
  dutyParagraph: string
  email: string
}

export interface InvoiceDefaults {
  money?: number | null
  name?: string | null
  dutyParagraph?: string | null
  email?: string | null
}

export interface InvoiceCalls {
  /** 0 all orders, 1 with an invoice, 2 with one in handling, 3 without. */
  'user/centre/getUserInvoiceCenter': {
    ask: { pageNum: number; pageSize: number; invoiceState: number }
    answer: RecordsPage<InvoiceCenterOrder>
  }
  /** `key`: order codes as in the application. What the last invoice was made out to comes along. */
  'user/centre/getOrderPayMoneyAndInvoice': {
    ask: { key: string }
    answer: InvoiceDefaults
  }
  'user/centre/applyInvoice': { ask: InvoiceApplication; answer: null }
  'user/centre/getUserInvoice': { ask: { key: string }; answer: UserInvoice }
}
