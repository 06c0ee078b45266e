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

it('shows what is on its way until it has come', () => {
  const own = { ...said(-5, '2027-01-01 09:02:00'), message: '收到' }
  expect(merged([own, one], [two])).toEqual([two, own, one])
  expect(merged([own, one], [{ ...three, message: '收到' }])).toEqual([{ ...three, message: '收到' }, one])
})

it.each([
  { rule: 'a whole day while nothing is known', known: 0, since: 3000, asks: 86_400_000 },
  { rule: 'the usual three seconds', known: 4, since: 2900, asks: 3000 },
  { rule: 'all that was missed', known: 4, since: 60_000, asks: 61_000 },
])('asks for $rule', ({ known, since, asks }) => {
  expect(lookBack(known, since)).toBe(asks)
})
