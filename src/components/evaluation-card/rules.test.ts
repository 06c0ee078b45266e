import { expect, it } from 'vitest'
import type { EquipEvaluation } from '@/backend/equip'
import { cardOf } from './rules'

const now = new Date(2026, 4, 5, 15, 0, 0)
const item = (given: Partial<EquipEvaluation>): EquipEvaluation => ({ id: 1, userId: 1, ...given })

it.each([
  ['2026-05-05 14:01:00', '59分钟前'],
  ['2026-05-04 16:00:00', '23小时前'],
  ['2026-05-04 14:20:00', '1天前'],
  ['2026-05-03 14:20:00', '05月03日14:20'],
  ['2025-05-03 14:20:00', '2025年05月03日14:20'],
  ['', ''],
])('%s is %s in the feed', (addTime, date) => {
  expect(cardOf(item({ addTime }), 'feed', now).date).toBe(date)
})

it('tells a shop the whole day', () => {
  expect(cardOf(item({ addTime: '2026-05-03 14:20:00' }), 'shop').date).toBe('2026年05月03日')
})

it('cuts long titles and texts, and counts a sign of two units once', () => {
  const feed = (length: number, text: number) =>
    cardOf(item({ title: '杆'.repeat(length), content: `<p>${'😀'.repeat(text)}</p>` }), 'feed')
  expect(feed(30, 80)).toMatchObject({ title: '杆'.repeat(30), text: '😀'.repeat(80) })
  expect(feed(31, 81)).toMatchObject({ title: '杆'.repeat(27) + '...', text: '😀'.repeat(77) + '...' })
})

it('shows the pictures of a text after the uploaded ones, and its words without markup', () => {
  const content =
    '<p>3 &lt; 5 <b>码</b></p><img alt="" src="https://a/1.png?x=1&amp;y=2"><img alt=""><img src="javascript:x()">'
  expect(cardOf(item({ content, pic: 'https://a/0.png' }), 'feed')).toMatchObject({
    text: '3 < 5 码',
    media: ['https://a/0.png', 'https://a/1.png?x=1&y=2'],
  })
})
