import type { ParSet } from '@/backend/game'
import { hasId, sameId, type Id } from '@/rules/ids'
import { siteOf } from './card'

/** A hole of a game: 1 to 9 on the front nine, 10 to 18 on the back nine. "B3" is the third hole of the nine "B场". */
export interface HoleToken {
  i: number
  name: string
}

/** The holes in their usual order. */
export const holeTokens = (front?: ParSet | null, back?: ParSet | null): HoleToken[] =>
  [front, back].flatMap((nine, half) => {
    return nine ? [1, 2, 3, 4, 5, 6, 7, 8, 9].map(digit => ({ i: half * 9 + digit, name: siteOf(nine) + digit })) : []
  })

/** The same round begun at another place. */
export const startingAt = <T>(holes: T[], place: number) => [...holes.slice(place), ...holes.slice(0, place)]

export function moved<T>(items: T[], from: number, to: number) {
  const result = [...items]
  result.splice(to, 0, ...result.splice(from, 1))
  return result
}

/** In the stored order ("12,13,…"). One for other nines only says where the round starts. */
export function inStoredOrder(holes: HoleToken[], stored?: string | null) {
  const order = (stored ?? '').split(',').map(Number)
  const exact = [...new Set(order)].flatMap(i => holes.find(hole => hole.i === i) ?? [])
  if (exact.length === holes.length && order.length === holes.length) return exact
  return order[0] > 1 && order[0] <= holes.length ? startingAt(holes, order[0] - 1) : holes
}

/** Scores stand by their places: the two nines of a stored game keep theirs, whichever is chosen first. */
export const inStoredPlaces = <T extends Id>(chosen: T[], stored: T[]) =>
  chosen.length === stored.length && chosen.every(id => hasId(stored, id)) ? stored : chosen

/** The front and the back nine after a tap on one; nothing when that would be a third. */
export function toggledNines<T extends Id>(chosen: T[], nine: T) {
  if (chosen.some(id => sameId(id, nine))) return chosen.filter(id => !sameId(id, nine))
  return chosen.length < 2 ? [...chosen, nine] : undefined
}
