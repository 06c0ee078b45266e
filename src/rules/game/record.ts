import type { GolfRecordInfo } from '@/backend/game'

/** Some backends write scores as texts, and an empty record in place of the second nine that a game hasn't got. */
export function readGame(game: GolfRecordInfo) {
  for (const player of game.golfRecordDTOS ?? []) {
    for (const [name, value] of Object.entries(player)) {
      const isFigure = /^(id|userId|hole\d+)$/.test(name) && typeof value === 'string'
      if (isFigure) Object.assign(player, { [name]: value ? Number(value) : null })
    }
  }
  if (!Object.values(game.golfParInfoVO2 ?? {}).some(Boolean)) game.golfParInfoVO2 = null
  return game
}
