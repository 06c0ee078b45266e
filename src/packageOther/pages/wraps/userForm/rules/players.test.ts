import { expect, it } from 'vitest'
import { aPlayer, spellChanged, withOneMore, withPlayers, withoutPlayer, type Party } from './players'

const nobody: Party = { users: [], currentSwitch: -1 }
const players = (count: number, from = 1) =>
  Array.from({ length: count }, (_, index) => aPlayer({ userId: from + index, name: '' }))
const rooms = ({ users, currentSwitch }: Party) => [users.map(({ spell }) => Boolean(spell)), currentSwitch]

it.each([
  { count: 1, shared: [false], alone: -1 },
  { count: 2, shared: [true, true], alone: -1 },
  { count: 3, shared: [true, true, false], alone: 2 },
])('puts $count players into rooms', ({ count, shared, alone }) =>
  expect(rooms(withPlayers(nobody, players(count)))).toEqual([shared, alone]),
)

it('pairs anew when somebody leaves or comes, keeps the beds, and takes nobody twice', () => {
  const three = withPlayers(nobody, players(3))
  expect(rooms(withoutPlayer(three, three.users[0].key))).toEqual([[true, true], -1])
  three.users[0].isBigBed = true
  const five = withPlayers(three, [...players(1), ...players(2, 8)])
  expect(rooms(five)).toEqual([[true, true, true, true, false], 4])
  expect(five.users[0].isBigBed).toBe(true)
  expect(withPlayers(three, players(1))).toEqual(three)
})

it('marks who is left over when all others share', () => {
  const three = withPlayers(nobody, players(3))
  const key = (index: number) => three.users[index].key
  const off = spellChanged(three, key(0))
  expect(rooms(off)).toEqual([[false, true, false], -1])
  expect(rooms(spellChanged(off, key(2)))).toEqual([[false, true, true], 0])
  // Those who came with one tap are in no room yet.
  const more = withOneMore(withPlayers(nobody, players(2)), players(1, 9)[0])
  expect(rooms(spellChanged(more, more.users[2].key))).toEqual([[true, true, true], -1])
})
