import { expect, it } from 'vitest'
import type { FeedEntry } from '@/backend/campaigns'
import { kindOf, waterfall } from './rules'

const day = (dataList: unknown[]) => JSON.stringify([{ dataList }])
const entries: Omit<FeedEntry, 'id'>[] = [
  { recommendtype: 1, journeyJson: '' },
  { recommendtype: 2, newType: 2 },
  { recommendtype: 1, journeyJson: day([{}]) },
  { recommendtype: 2, newType: 3 },
  { recommendtype: 2, newType: 1 },
]

it('puts each card into the shorter column', () => {
  const [left, right] = waterfall(entries.map((entry, id) => ({ ...entry, id })))
  expect([left, right].map(column => column.map(({ id }) => id))).toEqual([
    [0, 3],
    [1, 2, 4],
  ])
})

it.each([day([]), '[]', '{', null])('takes a package with the plan %s for a plain one', journeyJson =>
  expect(kindOf({ id: 1, recommendtype: 1, journeyJson })).toBe('package'),
)
