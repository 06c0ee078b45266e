/*
 * Checks which page an order leads to, for confirming a package and for its details.
 */
import { expect, it } from 'vitest'
import { orderDetail, packageConfirmPage } from './orders'

it.each([
  ['TC2027000817', 'Setmeal_comfirm'],
  ['TCAU2027000817', 'setmeal3_comfirm'],
  ['X-TCMSAU17', 'setmeal3_comfirm'],
])('package %s is confirmed on %s', (code, page) =>
  expect(packageConfirmPage(code)).toBe(`/packageGolf/pages/Coursepackage/Setmeal_comfirm/${page}`),
)

it('opens packages by code, other orders by id, and nothing for a range or hall', () => {
  const detail = (type: number) => orderDetail({ type, id: 7, orderCode: 'A7' })
  // Type 3 is a package and goes by its code, type 4 by its id.
  expect([3, 4].map(type => detail(type)?.query)).toEqual([{ orderCode: 'A7' }, { id: 7 }])
  // These types have no page of details, so there is no link at all.
  expect([5, 8, 9].map(detail)).toEqual([undefined, undefined, undefined])
})
