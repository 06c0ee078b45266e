import { expect, it } from 'vitest'
import { aPlayer, loadedAgain, spellChanged, withOneMore, withPlayers, withoutPlayer, type Party } from './players'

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

it('gives who comes back his coupon, unless somebody else has it by now', () => {
  const [me, friend] = players(2).map((player, index) => ({ ...player, realname: '陈志远', couponId: 70 + index }))
  const without = withoutPlayer({ users: [me, friend], currentSwitch: -1 }, me.key)
  const back = (party: Party) => withOneMore(party, players(1)[0]).users.at(-1)
  expect(back(without)).toMatchObject({ realname: '陈志远', couponId: 70 })
  const taken = { ...without, users: [{ ...friend, couponId: 70 }] }
  expect(back(taken)).toMatchObject({ realname: '陈志远', couponId: undefined })
})

it('keeps what was typed and chosen when the order is loaded again', () => {
  const saved = (id: number, given = {}) => aPlayer({ id, userId: id, name: `球友${id}`, ...given })
  const page = [
    { ...saved(1), realname: '陈志远', isBehalf: true, couponId: 5 },
    saved(2, { realname: '林晓' }),
    aPlayer({ name: '微信邀请', realname: '何静' }),
    aPlayer({ userId: 9, name: '许岚' }),
  ]
  const gone = [saved(4)]
  const answer = [saved(1), saved(2, { payId: 3, realname: '林晓晓' }), saved(3, { userId: undefined }), saved(4)]
  const { users } = loadedAgain(answer, { users: page, currentSwitch: -1, gone })
  expect(users.map(({ id, realname, payId }) => [id, realname, payId])).toEqual([
    [1, '陈志远', 0],
    [2, '林晓晓', 3],
    [3, '何静', 0],
    [0, '', 0],
  ])
  expect(users[0]).toMatchObject({ isBehalf: true, couponId: 5, key: page[0].key })
})
