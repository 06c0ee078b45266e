import type { GamePlayer, ParSet } from '@/backend/game'
import { hasId, sameId, type Id } from '@/rules/ids'

/** "前9:A场 后9:B场" */
export const ninesText = (pars: ParSet[], chosen: Id[]) =>
  chosen.map((id, place) => ['前9:', '后9:'][place] + (pars.find(par => sameId(par.id, id))?.site ?? '')).join(' ')

/** With those who are not there yet; nothing when there would be more than four. */
export function withPlayers(players: GamePlayer[], added: GamePlayer[]) {
  if (players.length + added.length > 4) return undefined
  const known = players.map(({ userId }) => userId)
  return [...players, ...added.filter(({ userId }) => !hasId(known, userId))]
}

/** Men start from the blue tee, women from the red one. Friends come without their sex: the backend knows it. */
export const withTee = ({ userId, sex }: GamePlayer) => ({
  userId,
  type: sex === undefined || sex === null ? undefined : String(sex) === '0' ? '5' : '7',
})

export const shortName = (name: string) => (name.length > 10 ? `${name.slice(0, 10)}...` : name)
