import { expect, test } from 'vitest'
import { dayOfTrip, groupsOf } from './rules'

const user = (id: number) => ({ id, name: `球友${id}` })
const shape = (groups: number[]) =>
  groupsOf(groups.map((group, index) => ({ group, user: user(index + 1) }))).map(({ group, members }) => [
    group,
    members.map(({ id }) => id ?? 0).join(''),
  ])

test.each([
  [[], [[1, '0000']]],
  [
    [1, 1, 2],
    [
      [1, '1200'],
      [2, '3000'],
      [3, '0000'],
    ],
  ],
  // The new group never shares its number with one that is there.
  [
    [1, 3],
    [
      [1, '1000'],
      [3, '2000'],
      [4, '0000'],
    ],
  ],
  [
    [1, 1, 1, 1, 1],
    [
      [1, '12345'],
      [2, '0000'],
    ],
  ],
])('people in groups %j', (groups, expected) => {
  expect(shape(groups)).toEqual(expected)
})

test('days of a trip go on in the next month', () => {
  const days = [0, 1, 2, 3].map(index => dayOfTrip('2027-05-30 00:00:00', index))
  expect(days).toEqual(['05月30日', '05月31日', '06月01日', '06月02日'])
})
