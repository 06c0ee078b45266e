import { expect, it } from 'vitest'
import { awayText, betweenText, metresText } from './distance'

it('writes distances', () => {
  expect([850, '12345', null, ''].map(metresText)).toEqual(['850m', '12.35km', '', ''])
  expect([awayText(0.35), awayText('12.6', true), awayText(12.6), awayText(null)]).toEqual([
    '距您350米',
    '距您13km',
    '距您12.6km',
    '',
  ])
  expect([0, 0.85, 1, 1.1, '12.34', null, 'far'].map(km => betweenText(km))).toEqual([
    '0m',
    '850m',
    '1km',
    '1.1km',
    '12.34km',
    '',
    '',
  ])
  expect([1, 1.5].map(km => betweenText(km, true))).toEqual(['1000m', '1.5km'])
})
