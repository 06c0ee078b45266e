import type { GamePlayer } from '@/backend/game'
import { restFromTaps } from '@/flow/taps'
import { askFirst } from '@/flow/say'
import { sameId, type Id } from '@/rules/ids'

const find = (players: GamePlayer[], { userId }: GamePlayer) => players.find(player => sameId(player.userId, userId))

/** The place in the stored game; 0 for who has none yet. */
export const placeOf = ({ userGolfRecordId }: GamePlayer) => Number(userGolfRecordId) || 0

/** Whoever is taken out of a stored game and put back has his place in it again, and his scores. */
export const inTheirPlaces = (players: GamePlayer[], stored: GamePlayer[]) =>
  players.map(player => find(stored, player) ?? player)

/** The places in a stored game of those who no longer play. */
export const placesLeft = (players: GamePlayer[], stored: GamePlayer[]) =>
  stored.flatMap(player => (find(players, player) ? [] : placeOf(player) || []))

/** The user and three others; whoever has booked for more plays several games. */
export function fourOf(players: GamePlayer[], userId: Id) {
  const mine = players.filter(player => sameId(player.userId, userId))
  return players.length > 4 ? [...mine, ...players.filter(player => !mine.includes(player))].slice(0, 4) : players
}

/** Scores go with their player: whoever has a place in a stored game is taken out after a question. */
export function askToRemove(player: GamePlayer, remove: () => void) {
  if (!placeOf(player)) {
    // The next player comes to lie under the finger.
    restFromTaps()
    return remove()
  }
  askFirst(
    `确认移出${player.userName ?? '这位球手'}吗？保存后，TA在这场球局的成绩会一起删除`,
    { title: '提示  ', confirmText: '移出' },
    remove,
  )
}
