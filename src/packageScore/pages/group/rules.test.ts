import { expect, it } from 'vitest'
import type { LinkMan } from '@/backend/friends'
import { sections, toggled } from './rules'

it('sorts friends by letter, the user first and those without a letter last', () => {
  const friend = (userId: number, namePY: string | null, more: Partial<LinkMan> = {}): LinkMan => ({
    id: userId,
    userId,
    name: `${userId}`,
    namePY,
    ...more,
  })
  const list = sections([
    friend(1, 'B'),
    friend(2, 'A', { remark: '老周' }),
    friend(3, '3', { remark: '3' }),
    friend(4, 'B'),
    friend(5, null),
    friend(6, 'C', { isSelf: true, remark: '我自己' }),
    friend(7, 'D', { name: '', userName: '赵老师', remark: '老赵' }),
    friend(8, 'D', { name: '', remark: '老周' }),
  ])
  expect(list.map(({ group, list }) => [group, ...list.map(({ name }) => name)])).toEqual([
    ['我', '6'],
    ['A', '2(老周)'],
    ['B', '1', '4'],
    ['D', '赵老师(老赵)', '老周'],
    ['#', '3', '5'],
  ])
})

it.each([
  ['a second of many', [1], 2, true, [1, 2]],
  ['the same again', [1, 2], '1', true, [2]],
  ['another where one is asked for', [1], 2, false, [2]],
  ['the only one again', [1], 1, false, []],
])('checks %s', (_, checked, id, many, after) => expect(toggled(checked, id, many)).toEqual(after))
