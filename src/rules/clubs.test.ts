import { expect, test } from 'vitest'
import { clubCatalogue, clubTitle, clubTypeName } from './clubs'

test.each([
  [1, '1号', '木杆', '1号木'],
  ['1', '10w', '木杆', '10号木'],
  [2, '4h', '混合杆', '4号铁木'],
  [3, '7i', '铁杆', '7号铁杆'],
  [4, '56°', '挖起杆', '56°杆'],
  [5, 'PU', '推杆', 'PU推杆'],
  [6, 'XX', '其它', '其它杆'],
  // Neither 1w nor 59° is made, and a code belongs to one type.
  [1, '1w', '木杆', ''],
  [4, '59°', '挖起杆', ''],
  [3, '4h', '铁杆', ''],
  [9, '7i', '', ''],
])('type %s and code %s are %s, %s', (type, name, typeName, title) => {
  expect([clubTypeName({ type, name }), clubTitle({ type, name })]).toEqual([typeName, title])
})

test('the catalogue has 55 different codes', () => {
  expect(new Set(clubCatalogue.flatMap(({ list }) => list.map(({ code }) => code))).size).toBe(55)
})
