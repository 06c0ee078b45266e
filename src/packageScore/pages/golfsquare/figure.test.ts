import { expect, test } from 'vitest'
import { figureOf } from './figure'

test.each([
  [1, { num: 3 }, '+3'],
  [1, { num: 0 }, '0'],
  [1, { num: -2 }, '-2'],
  [2, { num: 2, isHio: 0 }, '2个'],
  [2, { num: 1, isHio: 1 }, ''],
  [2, { num: 2 }, ''],
  [3, { num: 7 }, '7个'],
  [4, { num: 31 }, '31'],
])('ranking %i says of %o "%s"', (type, entry, text) => {
  expect(figureOf(type, { name: '', matchCode: '', ...entry })).toBe(text)
})
