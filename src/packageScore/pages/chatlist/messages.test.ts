import { expect, it } from 'vitest'
import { merged, rowsOf } from './messages'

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
