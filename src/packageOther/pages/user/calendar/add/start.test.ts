import { expect, it } from 'vitest'
import { momentText, startOf } from './start'

it.each([
  { date: '2024-03', now: [2027, 2, 9], is: '2024年3月9日 09:07' },
  { date: '2024-03', now: [2027, 4, 9], is: '2024年3月1日 09:07' },
  { date: '2024-03-31', now: [2027, 2, 9], is: '2024年3月31日 09:07' },
  { date: '2024-03-31 18:30', now: [2027, 2, 9], is: '2024年3月31日 18:30' },
  { date: undefined, now: [2027, 2, 9], is: '2027年3月9日 09:07' },
  { date: 'soon', now: [2027, 2, 9], is: '2027年3月9日 09:07' },
])('$date begins at $is', ({ date, now: [year, month, day], is }) => {
  expect(momentText(startOf(date, new Date(year, month, day, 9, 7)))).toBe(is)
})
