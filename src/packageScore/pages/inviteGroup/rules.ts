import type { FeedEntry } from '@/backend/campaigns'
import { hasJourney } from '@/components/recommended-list/rules'

export type CardKind = 'package' | 'journey' | 'news' | 'video' | 'note'

export function kindOf(entry: FeedEntry): CardKind {
  if (entry.recommendtype === 3) return 'note'
  if (entry.recommendtype === 2) return entry.newType === 3 ? 'video' : 'news'
  return hasJourney(entry) ? 'journey' : 'package'
}

/** rpx; fixed, so that the columns are known before any picture has loaded. */
export const heights: Record<CardKind, number> = { package: 636, journey: 520, news: 300, video: 552, note: 520 }

/** Each card goes to the shorter column, the left one of two equal ones. */
export function waterfall(entries: FeedEntry[]): [FeedEntry[], FeedEntry[]] {
  const columns: [FeedEntry[], FeedEntry[]] = [[], []]
  const ends = [0, 0]
  for (const entry of entries) {
    const side = ends[1] < ends[0] ? 1 : 0
    columns[side].push(entry)
    ends[side] += heights[kindOf(entry)] + 16
  }
  return columns
}
