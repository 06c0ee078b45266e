import { expect, test } from 'vitest'
import type { TripCardProduct } from '@/backend/tripCard'
import { arrange, routeMap } from './days'

let last = 0
const place = (city: string, longitude: number, latitude = 20): TripCardProduct => ({
  pdId: ++last,
  type: 1,
  name: city,
  city,
  longitude,
  latitude,
})

test('places are numbered through all days, and the map shows them', () => {
  const days = [
    { list: [place('三亚市', 110), place('三亚市', 112), place('海口', 0)] },
    { list: [] },
    { list: [place('海口', 114)] },
  ]
  arrange(days)
  expect(days).toMatchObject([{ city: '三亚,海口', lastNo: 3 }, { city: '', lastNo: 3 }, { list: [{ no: 4, y: 50 }] }])

  const map = routeMap(days, 0, true)
  expect(map.markers.map(({ id, callout }) => [id, callout?.bgColor])).toEqual([
    [1, '#1f2421'],
    [2, '#1f2421'],
    [4, '#ffffff'],
  ])
  expect(map.polyline.map(({ points }) => points.length)).toEqual([3, 2])
  expect(map).toMatchObject({ centre: { longitude: 112, latitude: 20 }, scale: 6 })
  expect(routeMap(days, 2, true).polyline).toHaveLength(1)
})

test('a trip in America has its centre there, places without a position have none', () => {
  expect(routeMap([{ list: [place('洛杉矶', -118, 34)] }], 0, true)).toMatchObject({
    centre: { longitude: -118, latitude: 34 },
    scale: 10,
  })
  const nowhere = { ...place('三亚', 0), longitude: undefined, latitude: undefined }
  expect(routeMap([{ list: [place('三亚', 0, 0), nowhere] }], 0, true).centre).toBeUndefined()
})
