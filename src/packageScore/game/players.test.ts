import { expect, test } from 'vitest'
import { fourOf, inTheirPlaces, placesLeft } from './players'

const [a, b, c, d, e] = [1, 2, 3, 4, 5].map(userId => ({ userId }))

test('who is put back into a stored game has the old place, and only the others leave', () => {
  const stored = [
    { userId: 1, userGolfRecordId: 11 },
    { userId: 2, userGolfRecordId: 12 },
  ]
  expect(inTheirPlaces([{ userId: 2, userGolfRecordId: 0 }, c], stored)).toEqual([stored[1], c])
  expect(placesLeft([b, c], stored)).toEqual([11])
})

test('of a large booking, the user and three others play', () => {
  expect(fourOf([a, b, c, d, e], '5')).toEqual([e, a, b, c])
  expect(fourOf([a, b], 2)).toEqual([a, b])
})
