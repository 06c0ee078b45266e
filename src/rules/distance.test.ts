import { expect, it } from 'vitest'
import { awayText, metresText } from './distance'

it('writes distances', () => {
  expect([850, '12345', null, ''].map(metresText)).toEqual(['850m', '12.35km', '', ''])
  expect([awayText(0.35), awayText('12.6', true), awayText(12.6), awayText(null)]).toEqual([
    '距您350米',
    '距您13km',
    '距您12.6km',
    '',
  ])
})
