import { expect, it } from 'vitest'
import { addDays, dayText, isWeekend, localDate, momentOf, monthDay, monthGrid, weekday } from './days'

it.each([
  { day: '2026-12-31', days: 1, becomes: '2027-01-01' },
  { day: '2028-03-01', days: -1, becomes: '2028-02-29' },
])('$day and $days days are $becomes', ({ day, days, becomes }) => expect(addDays(day, days)).toBe(becomes))

it('reads times in the zone of the phone', () => {
  expect(localDate('2026/5/1 09:30').getHours()).toBe(9)
  expect(dayText(localDate('2026-05-01'))).toBe('2026-05-01')
  expect(localDate(null).getTime()).toBeNaN()
})

it('reads what the backend writes by the clock of China', () =>
  expect(momentOf('2026-05-01 07:30:05').toISOString()).toBe('2026-04-30T23:30:05.000Z'))

it('writes month and day', () =>
  expect(['2027-01-07 14:00:00', '2027/11/20'].map(monthDay)).toEqual(['01月07日', '11月20日']))

it('knows the days of a week', () => {
  expect(['2027-01-01', '2027-01-03', '', '99999999'].map(weekday)).toEqual(['周五', '周日', '', ''])
  expect(['2027-01-01', '2027-01-03'].map(isWeekend)).toEqual([false, true])
})

it.each([
  { month: '2027-01', leading: 5, cells: 42 },
  { month: '2026-02', leading: 0, cells: 28 },
])('lays $month out in whole weeks', ({ month, leading, cells }) => {
  const grid = monthGrid(month)
  expect(grid).toHaveLength(cells)
  expect(grid.indexOf(`${month}-01`)).toBe(leading)
  expect(grid.slice(0, leading).every(day => day === '')).toBe(true)
})
