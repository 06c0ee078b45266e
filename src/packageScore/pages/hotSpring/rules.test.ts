import { expect, it } from 'vitest'
import { groupsOf } from './rules'

it.each([
  [5, 5, 0],
  [6, 6, 0],
  [7, 6, 1],
  [10, 6, 4],
  [13, 6, 7],
  [20, 12, 8],
  [25, 12, 13],
])('%i packages stand in groups of %i and %i', (count, first, second) =>
  expect(groupsOf(Array(count).fill(0)).map(({ length }) => length)).toEqual([first, second]),
)
