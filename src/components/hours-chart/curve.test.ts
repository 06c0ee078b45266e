import { expect, test } from 'vitest'
import { curve } from './curve'

test('points stand in the middle of their columns, the lowest of all lines at seven tenths', () => {
  const size = { width: 1125, height: 150, span: 45 }
  const high = { colour: '#F7AF5E', values: ['24', 25, ...Array<number>(13).fill(20)] }
  const { points } = curve([high, { colour: '#7A9DF8', values: [15, '9', ...Array<number>(13).fill(12)] }], size)
  expect(points[0][0].x).toBe(37.5)
  expect(points[0][1]).toEqual({ x: 112.5, y: 60 })
  expect(points[1][1]).toEqual({ x: 112.5, y: 105 })
  expect(curve([{ colour: '#7A9DF8', values: [20, 20] }], size).points[0].map(({ y }) => y)).toEqual([105, 105])
})
