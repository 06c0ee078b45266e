import { expect, test } from 'vitest'
import type { TripCardProduct } from '@/backend/tripCard'
import { arrange, routeMap, withChanges } from './days'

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

test('a plan is saved with what others have written on it meanwhile', () => {
  const [course, hotel, dinner] = ['球场', '酒店', '餐厅'].map(name => ({ ...place('三亚', 110), name, time: '' }))
  const read = [{ date: '2027-03-01', list: [course, hotel] }, { list: [] }]
  const noted = { ...course, adminRemark: '已留位' }
  const namesIn = (days: { list: TripCardProduct[] }[]) => days.map(({ list }) => list.map(({ name }) => name).join())

  // A time from here, a remark and a further place from elsewhere.
  const timed = [{ ...read[0], list: [{ ...course, time: '07:30' }, hotel] }, read[1]]
  const added = [{ ...read[0], list: [noted, hotel, dinner] }, read[1]]
  const both = withChanges(timed, read, added)
  expect(both.days[0].list[0]).toMatchObject({ time: '07:30', adminRemark: '已留位' })
  expect([both.torn, ...namesIn(both.days)]).toEqual([false, '球场,酒店,餐厅', ''])

  // Another order from here, with a copy; then one from both.
  const moved = [{ ...read[0], list: [hotel] }, { list: [{ ...course }, { ...course, time: '13:00' }] }]
  const after = withChanges(moved, read, [{ ...read[0], list: [noted, hotel] }, read[1]])
  expect([after.torn, ...namesIn(after.days)]).toEqual([false, '酒店', '球场,球场'])
  expect(after.days[1].list).toMatchObject([{ time: '', adminRemark: '已留位' }, { time: '13:00' }])
  expect(withChanges(moved, read, added).torn).toBe(true)
})
