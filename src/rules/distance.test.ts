import { expect, it } from 'vitest'
import { awayText, distanceText, metresText } from './distance'

it('writes distances', () => {
  expect([0, 0.85, 1, 1.14, '12.34', 654.84, null, 'far'].map(distanceText)).toEqual([
    '0m',
    '850m',
    '1km',
    '1.1km',
    '12.3km',
    '654.8km',
    '',
    '',
  ])
  expect([850, '12345', null, ''].map(metresText)).toEqual(['850m', '12.3km', '', ''])
  expect([awayText(0.35), awayText('12.6'), awayText(null)]).toEqual(['距您350m', '距您12.6km', ''])
})
