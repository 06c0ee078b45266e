import type { InvoiceCenterOrder } from '@/backend/invoices'
import { sum } from '@/rules/money'

export const centre = 'packageOther/pages/orderKp/orderHasKpCenter'

export interface InvoiceRow extends InvoiceCenterOrder {
  /** Ticked for the next application. */
  radioChecked?: boolean
}

export const hasInvoice = ({ invoiceState }: InvoiceRow) => invoiceState !== null && invoiceState !== undefined
export const selectable = (row: InvoiceRow) => row.invoiceType === 1 && !hasInvoice(row)
export const chosen = (rows: InvoiceRow[]) => rows.filter(row => selectable(row) && row.radioChecked)
export const amountOf = (rows: InvoiceRow[]) => sum(...rows.map(({ payMoney }) => payMoney)).toFixed(2)

/** Orders that can't have an invoice don't matter; one that has its invoice already keeps "all" off. */
export const allChosen = (rows: InvoiceRow[]) =>
  rows.every(row => row.invoiceType === 2 || (selectable(row) && row.radioChecked === true))

/** How many of the three steps are behind an invoice. */
export const stepOf = (state: number) => (state === 7 ? 3 : state >= 6 ? 2 : 0)
export const lastStep = (state: number) => ({ 6: '信息有误驳回', 8: '拒绝开票' })[state] ?? '开票完成'
