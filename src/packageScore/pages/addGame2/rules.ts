import type { GamePlayer, GameSetup } from '@/backend/game'
import { placeOf } from '../../game/players'

/** The defaults of another course. The game stays the same one, with the players and the privacy that were chosen. */
export function forAnotherCourse(defaults: GameSetup, chosen: GameSetup | null, players?: GamePlayer[]): GameSetup {
  if (!chosen) return { ...defaults, userList: players ?? defaults.userList }
  return {
    ...defaults,
    matchCode: chosen.matchCode,
    hitBallRule: chosen.hitBallRule,
    privacyType: chosen.privacyType,
    random: chosen.random,
    playerNewsType: chosen.playerNewsType,
    enterContestType: chosen.enterContestType,
    joinTheGameType: chosen.joinTheGameType,
    chatSpeechType: chosen.chatSpeechType,
    userList: players ?? chosen.userList,
  }
}

/** As the backend stores it. A game that exists knows its players: only new ones are sent. */
export function savedGame(game: GameSetup, date: string): GameSetup {
  const [matchDate, matchTime] = date.split(' ')
  const userList = game.matchCode ? game.userList?.filter(player => !placeOf(player)) : game.userList
  return { ...game, userList, matchDate, matchTime }
}
