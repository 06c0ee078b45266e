/*
 * Checks how joined labels are split, and that a hotel shows three at most, gaps left out.
 */
import { expect, it } from 'vitest'
import { hotelLabels, labelTexts } from './labels'

it('splits labels and drops their gaps', () => {
  expect(labelTexts('海景,undefined,含早')).toEqual(['海景', '', '含早'])
  expect(labelTexts(['海景'])).toEqual(['海景'])
  expect(labelTexts(null)).toEqual([])
  expect(hotelLabels({ label2: 'A,,undefined,B,C,D' })).toEqual(['A', 'B', 'C'])
})
