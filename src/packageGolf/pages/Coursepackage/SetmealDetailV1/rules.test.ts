import { expect, it } from 'vitest'
import type { RouteDay } from '@/components/deal-route/journey'
import { airRoutes, destinations, isSearching, markersOf, saleState, scannedId } from './rules'

it.each([
  ['https://x.example/p?id=1263', 1263],
  ['https%3A%2F%2Fx.example%2Fp%3Fid%3D1263', 1263],
  ['%E0%A4%A', undefined],
  ['hello', undefined],
  [undefined, undefined],
])('the code "%s" opens %s', (text, id) => expect(scannedId(text)).toBe(id))

const at = { latitude: '18.2', longitude: 109.5 }
const places = {
  usableCourtList: [
    { id: 11, pid: 1, name: 'A场', pname: '椰风湾', ...at },
    { id: 12, pid: 1, name: 'B场', pname: '椰风湾', ...at },
  ],
  usableHotelList: [
    { id: 7, name: '海景酒店', ...at },
    { id: 8, name: '没有位置的酒店' },
  ],
}
const day = (items: object[]) => ({ day: 2, items }) as unknown as RouteDay

it('marks the courses of the route, else all that can be used', () => {
  const route = [
    day([
      { type: 1, id: 11, place: { pname: '椰风湾', address: '海湾路', ...at } },
      { type: 2, id: 5 },
    ]),
  ]
  expect(markersOf(places, route)).toMatchObject([{ id: 11, name: '椰风湾', day: 'DAY2', address: '海湾路', ...at }])
  expect(markersOf(places, []).map(({ id, day }) => [id, day])).toEqual([
    [10011, ''],
    [10012, ''],
    [20007, ''],
  ])
  expect(markersOf({}, [])).toEqual([])
})

it('asks for flights to each club once', () =>
  expect(destinations(places).map(({ id, type }) => [id, type])).toEqual([
    [1, 1],
    [7, 2],
    [8, 2],
  ]))

it('tells distances under the first route to an airport, and leaves out routes without flights', () => {
  const mddInfo = [{ mdd: '椰风湾', jl: '32km' }]
  const route = (depAirport: string, flights = 1) => ({
    depAirport,
    arrAirport: '三亚 凤凰机场',
    hbInfo: Array.from({ length: flights }, () => ({})),
    mddInfo,
  })
  const traffic = { airportList: [route('深圳 湾北机场 T3'), null, route('广州 花城机场'), route('珠海', 0)] }
  expect(airRoutes(traffic).map(({ from, distances }) => [from.city, from.name, distances.length])).toEqual([
    ['深圳', '湾北机场', 1],
    ['广州', '花城机场', 0],
  ])
  expect([isSearching(traffic), isSearching({ airportList: [route('珠海', 0)] }), isSearching({})]).toEqual([
    false,
    true,
    false,
  ])
})

it.each([
  [{ isNowSeckill: 0, isEnd: 1 }, 'open'],
  [{ isNowSeckill: 1, isEnd: 2 }, 'open'],
  [{ isNowSeckill: 1, isEnd: 1 }, 'over'],
  [{ isNowSeckill: 1 }, 'unknown'],
])('the sale %o is %s', (deal, state) => expect(saleState(deal)).toBe(state))
