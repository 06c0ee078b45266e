import { expect, it } from 'vitest'
import { emptyPlaces } from './rules'

const room = (limit: number, num: number, roomPrice: number) => ({ id: 1, type: '', limit, num, roomPrice })

it.each([
  ['an odd player alone', [room(2, 1, 180), room(2, 1, 240)], 3, 240],
  ['three places at a price with cents', [room(2, 2, 99.9)], 1, 299.7],
  ['full rooms', [room(2, 2, 180)], 4, 0],
  ['fewer places than players', [room(2, 1, 180)], 3, 0],
  ['rooms that came with the order', [{ id: 1, type: '' } as ReturnType<typeof room>], 3, undefined],
])('charges for places that nobody fills: %s', (_case, rooms, players, price) => {
  expect(emptyPlaces(rooms, players)).toBe(price)
})
