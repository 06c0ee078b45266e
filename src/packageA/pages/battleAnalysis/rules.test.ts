import { expect, it } from 'vitest'
import { monthBefore, perRound, share } from './rules'

it('finds the month before', () => {
  expect(['2026-03', '2025-01'].map(monthBefore)).toEqual(['2026-02', '2024-12'])
})

it('reckons shares from numbers and texts', () => {
  expect([share(3, '1'), share(0, null), share('2', undefined)]).toEqual([75, 50, 100])
})

it.each([
  [7, 20, '0.3'],
  [1, 4, '0.3'],
  ['3', '6', '0.5'],
  [5, 0, '0.0'],
  [null, 4, '0.0'],
])('%s in %s rounds is %s a round', (value, rounds, text) => {
  expect(perRound(value, rounds)).toBe(text)
})
