import { expect, it } from 'vitest'
import { localDate } from '@/rules/days'
import { boundsOf, described, wheelsAt, momentAt, within } from './rules'

const turns = [
  { rule: 'a day that the month lacks is its last one', from: '2024-03-31 10:00', month: 4, is: '2024-04-30 10:00' },
  { rule: '29 February is the 28th in other years', from: '2024-02-29 10:00', year: 2025, is: '2025-02-28 10:00' },
  { rule: 'wheels keep values', from: '2024-12-05 07:08', month: 1, is: '2024-01-05 07:08' },
  {
    rule: 'past the end everything stands at the end',
    from: '2024-02-10 08:40',
    hour: 9,
    start: '2024-02-10 08:30',
    end: '2024-02-10 09:15',
    is: '2024-02-10 09:15',
  },
  {
    rule: 'before the start everything stands at the start',
    from: '2024-02-11 07:00',
    day: 10,
    start: '2024-02-10 08:30',
    is: '2024-02-10 08:30',
  },
]

it.each(turns)('$rule', ({ from, start, end, is, ...turned }) => {
  const bounds = boundsOf(start, end)
  const { wheels, index } = wheelsAt(localDate(from), bounds.start, bounds.end)
  const names = ['year', 'month', 'day', 'hour', 'minute']
  const [name, value] = Object.entries(turned).find(([name]) => names.includes(name))!
  const wheel = names.indexOf(name)
  const positions = index.with(
    wheel,
    wheels[wheel].findIndex(({ id }) => id === value),
  )
  const moment = within(momentAt(wheels, positions), bounds.start, bounds.end)
  expect(described(moment).text).toBe(is)
  const rebuilt = wheelsAt(moment, bounds.start, bounds.end)
  expect(described(momentAt(rebuilt.wheels, rebuilt.index)).text).toBe(is)
})

it('cuts a wheel short only where the moment touches a bound', () => {
  const ends = (moment: string) =>
    wheelsAt(localDate(moment), localDate('2024-02-10 08:30'), localDate('2024-02-10 09:15')).wheels.map(wheel =>
      [wheel[0], wheel.at(-1)!].map(({ name }) => name).join('-'),
    )
  expect(ends('2024-02-10 08:40')).toEqual(['2024年-2024年', '2月-2月', '10日-10日', '08时-09时', '30分-59分'])
  expect(ends('2024-02-10 09:15')).toEqual(['2024年-2024年', '2月-2月', '10日-10日', '08时-09时', '00分-15分'])
})

it.each([
  { given: 'nothing', start: null, end: null, from: '1901-01-01 00:00', until: '2099-12-31 23:59' },
  { given: 'empty texts', start: '', end: '', from: '1901-01-01 00:00', until: '2099-12-31 23:59' },
  { given: 'a start', start: '2024/05/20 08:30', end: '', from: '2024-05-20 08:30', until: '2099-12-31 23:59' },
  { given: 'an end', start: undefined, end: '2024-05-20', from: '1900-01-01 00:00', until: '2024-05-20 00:00' },
])('bounds with $given', ({ start, end, from, until }) => {
  const bounds = boundsOf(start, end)
  expect([bounds.start, bounds.end].map(date => described(date).text)).toEqual([from, until])
})
