import { expect, it } from 'vitest'
import { beforeAt } from './dateLabel'
import { exactTime, formatTime, secondsBetween, slashedTime } from './times'

const now = new Date(2026, 2, 5, 9, 7, 8).getTime()

it.each([
  { at: '2026-03-05 09:06:38', text: '刚刚' },
  { at: '2026/03/05 09:02:08', text: '5分钟前' },
  { at: '2026-03-05 05:47:08', text: '3小时前' },
  { at: '2026-03-04 03:07:08', text: '1天前' },
  { at: '2026-03-03 07:07:08', text: '2026-03-03 07:07:08' },
  { at: null, text: '' },
])('$at is $text', ({ at, text }) => expect(beforeAt(at, 1, now)).toBe(text))

it('counts days without end when there is no limit', () =>
  expect(beforeAt('2026-03-03 07:07:08', undefined, now)).toBe('2天前'))

it('writes and measures times', () => {
  const date = new Date(now)
  expect([formatTime(date), slashedTime(date), exactTime(date)]).toEqual([
    '2026-03-05 09:07',
    '2026/03/05 09:07:08',
    '2026-03-05 09:07:08',
  ])
  expect(['2026/03/05 09:05:38', '2026/03/05 09:08:38'].map(at => secondsBetween(at, now))).toEqual([90, 90])
})
