import { expect, it } from 'vitest'
import { toGcj02 } from './gcj02'

it.each([
  ['Beijing', [39.915, 116.404], [39.916404, 116.410244]],
  ['Sydney, where both are one', [-33.8688, 151.2093], [-33.8688, 151.2093]],
])('%s', (_, [latitude, longitude], [north, east]) => {
  const point = toGcj02({ latitude, longitude })
  expect(point.latitude).toBeCloseTo(north, 5)
  expect(point.longitude).toBeCloseTo(east, 5)
})
