import { expect, it } from 'vitest'
import { awayText, distanceText, kilometresBetween, metresText } from './distance'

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

it('measures between two places with coordinates', () => {
  const sanya = { latitude: '18.25', longitude: '109.5' }
  expect(distanceText(kilometresBetween(sanya, { latitude: 20.04, longitude: 110.2 }))).toBe('212.2km')
  expect(kilometresBetween(sanya, { latitude: 0, longitude: null })).toBeUndefined()
})
