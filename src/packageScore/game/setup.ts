import type { GameSetup } from '@/backend/game'

/** What is changed together. */
const settings: (keyof GameSetup)[][] = [
  ['golfId', 'golfName', 'childNumber', 'parList', 'parId1', 'parId2', 'parName', 'holesOrder'],
  ['matchDate', 'matchTime'],
  ['privacyType', 'random'],
  ['gameName'],
  ['playerNewsType'],
  ['enterContestType'],
  ['joinTheGameType'],
  ['chatSpeechType'],
  ['hitBallRule'],
]

const textOf = (value: unknown) => JSON.stringify(value ?? '').replace(/(\d\d:\d\d):\d\d/, '$1')

/**
 * A game as its form sends it, beside the one that is stored by now: what has not been changed here since it was `read` is
 * left to others, who may have changed it meanwhile.
 */
export function besideOthers<Game extends GameSetup>(mine: Game, read: GameSetup, stored: GameSetup): Game {
  const names = settings.flatMap(together => {
    const sent = together.filter(name => name in mine)
    return sent.every(name => textOf(mine[name]) === textOf(read[name])) ? sent : []
  })
  return { ...mine, ...Object.fromEntries(names.map(name => [name, stored[name]])) }
}
