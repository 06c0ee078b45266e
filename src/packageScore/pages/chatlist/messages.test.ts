import { expect, it } from 'vitest'
import { lookBack, merged, rowsOf } from './messages'

const said = (id: number, redisTime: string, userId = 12) => ({ id, userId, message: `${id}`, redisTime })
const [one, two, three] = [
  said(1, '2027-01-01 09:00:10'),
  said(2, '2027-01-01 09:00:50', 31),
  said(3, '2027-01-01 09:01:02'),
]

it('lists each message once, with the time above the first of a minute', () => {
  expect(merged([two, one], [three, two])).toEqual([three, two, one])
  expect(merged([], [two, two, one])).toEqual([two, one])
  const rows = rowsOf([three, two, one], '31')
  expect(rows.map(({ time, mine }) => [time, mine])).toEqual([
    ['2027-01-01 09:01', false],
    ['', true],
    ['2027-01-01 09:00', false],
  ])
})

it('keeps messages in the order in which they were said, those on their way last', () => {
  const own = [-6, -5].map(id => ({ ...said(id, '2027-01-01 09:00:20'), message: '收到' }))
  expect(merged([...own, three, one], [two])).toEqual([...own, three, two, one])
  // One that has come gives room to one that was sent twice.
  const come = { ...three, message: '收到' }
  expect(merged([...own, one], [come])).toEqual([own[0], come, one])
})

it.each([
  { rule: 'a whole day while nothing is known', known: [], since: 3000, asks: 86_400_000 },
  {
    rule: 'a whole day while only the own message is there',
    known: [said(-5, '')],
    since: Date.now(),
    asks: 86_400_000,
  },
  { rule: 'all that may have been said since', known: [one], since: 60_000, asks: 90_000 },
  { rule: 'half a minute after the clock was set back', known: [one], since: -3_600_000, asks: 30_000 },
])('asks for $rule', ({ known, since, asks }) => {
  expect(lookBack(known, since)).toBe(asks)
})
