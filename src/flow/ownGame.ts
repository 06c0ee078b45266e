import type { GolfRecordInfo } from '@/backend/game'
import type { OrderWeather } from '@/backend/weather'
import { logins } from '@/flow/logins'
import { request, requestMasked } from '@/flow/request'
import { showToast } from './say'
import { sameId } from '@/rules/ids'
import { loggedIn, stored } from '@/stored'
import { openLogin } from './frame'
import { loadSingle, type Single } from './load'

/** What the backend says about a course, and which game the user plays there. Without a course it names one. */
export type Board = Single<OrderWeather>
type Course = number | string | undefined
type Open = (game: Pick<GolfRecordInfo, 'pid'> & { matchCode?: string | null }) => void

/** The game that is scored on this phone. Phones end apps during a round, and lines are bad on a course. */
export function keptGame() {
  const { userId, at, game } = stored.get('ownGame') || {}
  return Number(at) > Date.now() - 12 * 3600_000 && sameId(userId, stored.get('userId')) ? game : undefined
}

/** Cards load every few seconds: only news are written down. Who has logged out has left nothing on the phone. */
let written = ''

export function keepGame(game: GolfRecordInfo) {
  const { matchCode, state, isCyz, isAddUser, isQt } = game
  const text = logins.value + JSON.stringify(game)
  if (text === written) return
  written = text
  if (state === 1 && (isCyz || isAddUser || isQt)) {
    stored.set('ownGame', { userId: stored.get('userId'), at: Date.now(), game })
  } else if (state !== 1 && keptGame()?.matchCode === matchCode) stored.remove('ownGame')
}

/**
 * Where no answer comes, or a busy backend refuses, the way leads to the game that the phone knows; false without one.
 */
function openKept({ failed }: Board, golfId: Course, open: Open) {
  const game = (failed === 'network' || failed === 'refused') && keptGame()
  if (!game || (golfId && !sameId(golfId, game.golfId))) return false
  open(game)
  return true
}

export function loadBoard(board: Board, golfId: Course, use: Open = () => {}) {
  loadSingle(
    board,
    (taken, failed, end) =>
      request('search/orderWeather/detail', { golfId }, taken, failed, code => {
        end(code)
        openKept(board, golfId, use)
      }),
    use,
  )
}

/** A board that is missing or old is asked for first: who is not led to his game would make a second one. */
export function enterGame(board: Board, golfId: Course, open: Open) {
  if (!loggedIn()) return void openLogin()
  if (board.item && !board.stale) return open(board.item)
  loadSingle(
    board,
    (...then) => requestMasked('search/orderWeather/detail', { golfId }, ...then),
    undefined,
    came => {
      if (came && board.item) return open(board.item)
      if (!board.failed || board.failed === 'login' || openKept(board, golfId, open)) return
      showToast(board.message || '网络错误', 2000)
    },
  )
}
