import type { PkRule } from '@/backend/pk'

export const allHoles = Array.from({ length: 18 }, (_, index) => index + 1)

/** Some kinds of side matches need three players or four. */
export const enoughPlayers = (type: number | string, players: number) => players >= ({ 4: 3, 5: 4 }[Number(type)] ?? 0)

/** The sides of some rules follow from the order in which the players start. */
export const needsOrder = (rules: Pick<PkRule, 'type' | 'fzTypeId'>[]) =>
  rules.some(({ type, fzTypeId }) => Number(type) === 4 || (Number(type) === 5 && Number(fzTypeId) === 1))

/** Points may be tenths, whose sums are not exact. */
export const pointsText = (points?: number | string | null) =>
  points === null || points === undefined || points === '' ? '' : String(+Number(points).toFixed(2)).replace('-', '−')

/** A name that is wider than `limit` keeps its first `keep` characters. Chinese characters count twice. */
export function shortName(name: string, limit = 6, keep = 3) {
  const width = [...name].reduce((sum, character) => sum + (character.charCodeAt(0) > 128 ? 2 : 1), 0)
  return width > limit ? `${name.slice(0, keep)}...` : name
}

/** "1,2,18" as numbers. */
export const numbersOf = (list?: string | null) => (list ?? '').split(',').filter(Boolean).map(Number)
