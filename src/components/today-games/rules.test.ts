import { expect, test } from 'vitest'
import { opens } from './rules'

test.each([
  ['260108', '260108', true],
  ['260109', '260108', false],
  [' 0260108 ', 260108, true],
  [' 260108', '260108', false],
  ['', 0, false],
  ['', '', false],
  ['', null, false],
])('"%s" against the code %o: %s', (typed, code, opened) => {
  expect(opens(typed, code)).toBe(opened)
})
