import { expect, it } from 'vitest'
import { merged, rowsOf, timeLabel } from './messages'

it('says when a message was sent, shorter the newer it is', () => {
  const now = new Date(2027, 0, 7, 14, 0)
  const labels: [sent: string, before: string, label: string][] = [
    ['2027-01-07 13:04:59', '2027-01-07 13:00:00', ''],
    ['2027-01-07 13:05:00', '2027-01-07 13:00:00', '13:05'],
    ['2027-01-07 15:30:00', '', '15:30'],
    ['2027-01-06 23:50:00', '', '昨天 23:50'],
    ['2027-01-04 00:10:00', '', '星期一 00:10'],
    ['2027-01-03 09:00:00', '', '01月03日 09:00'],
    // The same week of another year.
    ['2026-01-06 09:00:00', '', '01月06日 09:00'],
  ]
  for (const [sent, before, label] of labels) expect(timeLabel(sent, before, now)).toBe(label)
})

it('shows codes as emojis and cards as pages, and a damaged card as nothing', () => {
  const card = (page: unknown) => ({ id: 1, msgType: 'miniprogrampage', content: `发送页面： ${JSON.stringify(page)}` })
  const rows = rowsOf([
    card({ page: 'packageA/pages/hotel/detail', options: '{"a":1,"b":"x&y"}' }),
    card({ page: 'pages/order/order', options: '{}' }),
    card({ page: 'pages/order/order', options: '{"a' }),
    { id: 2, msgType: 'miniprogrampage', content: '发送页面： {' },
    { id: 3, msgType: 'text', content: '/::)' },
    { id: 4, msgType: 'text', content: '/::) 好' },
    { id: 5, msgType: 'voice', content: '到了' },
  ])
  expect(rows.map(({ page }) => page?.route)).toEqual([
    '/packageA/pages/hotel/detail?a=1&b=x%26y',
    '/pages/order/order',
    ...Array<undefined>(5).fill(undefined),
  ])
  expect(rows.slice(4).map(({ emoji }) => emoji?.split('/').at(-1))).toEqual(['1.gif', '', ''])
  expect(rows.at(-1)?.text).toBe('到了')
})

it('keeps each message once, the newest first', () => {
  const message = (id: number) => ({ id, msgType: 'text' })
  expect(merged([5, 4, 3].map(message), [6, 5, 3, 2].map(message)).map(({ id }) => id)).toEqual([6, 5, 4, 3, 2])
})
