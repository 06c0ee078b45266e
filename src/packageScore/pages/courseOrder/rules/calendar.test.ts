import { expect, it } from 'vitest'
import { calendar, monthsUpTo, neighbour } from './calendar'

const byPhone = (now: Date) =>
  calendar(now, 2, []).flatMap(({ days }) => days.filter(({ help }) => help).map(({ date }) => date))

it('leaves today to the phone, and from five o’clock also tomorrow, across the end of a month', () => {
  expect(byPhone(new Date(2027, 0, 31, 16, 59))).toEqual(['2027-01-31'])
  expect(byPhone(new Date(2027, 0, 31, 17))).toEqual(['2027-01-31', '2027-02-01'])
})

it('gives each day its price', () => {
  const months = calendar(new Date(2026, 10, 20), 3, [{ date: '2027-01-01', price: 680, title: '元旦' }])
  expect(months.map(({ title, days }) => [title, days.length])).toEqual([
    ['2026年11月', 30],
    ['2026年12月', 31],
    ['2027年01月', 31],
  ])
  expect(months[2].days[0]).toMatchObject({ date: '2027-01-01', price: 680, under: '元旦' })
})

it('goes from day to day across months and stops at its ends', () => {
  const months = calendar(new Date(2027, 0, 15), 2, [])
  expect(neighbour(months, '2027-01-31', 1)).toBe('2027-02-01')
  expect(neighbour(months, '2027-02-28', 1)).toBe('')
  expect(neighbour(months, '2027-01-01', -1)).toBe('')
  expect(neighbour(months, '2027-05-01', 1)).toBeUndefined()
})

it.each([
  ['', 2],
  ['2027-02-28', 2],
  ['2027-05-01', 5],
  ['2029-01-01', 7],
])('reaches %s with %i months', (date, months) => expect(monthsUpTo(date, new Date(2027, 0, 1))).toBe(months))
