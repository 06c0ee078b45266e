import type { RankingEntry } from '@/backend/game'

/** What a ranking of this type says about a player. A hole in one is drawn, not counted. */
export function figureOf(type: number, { num, isHio }: RankingEntry) {
  if (type === 1) return Number(num) > 0 ? `+${num}` : String(num ?? '')
  if (type === 2) return Number(isHio ?? NaN) < 1 ? `${num ?? 0}个` : ''
  return type === 3 ? `${num ?? 0}个` : String(num ?? '')
}
