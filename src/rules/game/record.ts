import type { GolfRecordInfo } from '@/backend/game'

const readFigures = (record: object, names: RegExp) => {
  for (const [name, value] of Object.entries(record)) {
    if (names.test(name) && typeof value === 'string') Object.assign(record, { [name]: value ? Number(value) : null })
  }
}

/** Some backends write figures as texts, and an empty record in place of the second nine that a game hasn't got. */
export function readGame(game: GolfRecordInfo) {
  readFigures(game, /^(state|is[A-Z]\w+|hideChat)$/)
  for (const player of game.golfRecordDTOS ?? []) readFigures(player, /^(id|userId|hole\d+)$/)
  if (!Object.values(game.golfParInfoVO2 ?? {}).some(Boolean)) game.golfParInfoVO2 = null
  return game
}
