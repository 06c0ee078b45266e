import { expect, test } from 'vitest'
import { tabAt } from './rules'

test.each([
  ['forward', 127, 100, 1],
  ['forward', 139, 100, 2],
  ['back', 98, 150, 2],
  ['back', 86, 150, 1],
  ['to the right end', 289, 200, 4],
  ['beyond the left end', -9, 0, 0],
])('%s to %i px from %i px it is tab %i', (_way, position, before, tab) => {
  expect(tabAt(position, before, 75)).toBe(tab)
})
