import { expect, it } from 'vitest'
import { allChosen, amountOf, chosen, lastStep, stepOf, type InvoiceRow } from './rules'

const row = (given: Partial<InvoiceRow> = {}): InvoiceRow => ({
  id: 1,
  type: 1,
  orderCode: 'A',
  invoiceType: 1,
  radioChecked: true,
  ...given,
})

it('counts what is ticked and can be invoiced, to the cent', () => {
  const rows = [row({ payMoney: 0.1 }), row({ payMoney: 0.2 }), row({ invoiceState: 7 }), row({ invoiceType: 2 })]
  expect(amountOf(chosen(rows))).toBe('0.30')
  expect(chosen([row({ radioChecked: false })])).toEqual([])
})

it.each([
  { rule: 'every order is ticked', others: [], all: true },
  { rule: 'one is not', others: [row({ radioChecked: false })], all: false },
  { rule: 'orders that never get an invoice do not count', others: [row({ invoiceType: 2 })], all: true },
  { rule: 'an order has its invoice already', others: [row({ invoiceState: 1 })], all: false },
])('"all": $rule', ({ others, all }) => expect(allChosen([row(), ...others])).toBe(all))

it.each([
  [0, 0, '开票完成'],
  [5, 0, '开票完成'],
  [6, 2, '信息有误驳回'],
  [7, 3, '开票完成'],
  [8, 2, '拒绝开票'],
  [9, 2, '开票完成'],
])('state %i is at step %i, "%s"', (state, step, text) =>
  expect([stepOf(state), lastStep(state)]).toEqual([step, text]),
)
