import type { OrderWeather } from '@/backend/weather'
import { request, requestMasked } from '@/flow/request'
import { showToast } from '@/globalData'
import { loggedIn } from '@/stored'
import { openLogin } from './frame'
import { loadSingle, type Single } from './load'

/** What the backend says about a course, and which game the user plays there. Without a course it names one. */
export type Board = Single<OrderWeather>
type Course = number | string | undefined

export function loadBoard(board: Board, golfId: Course, use?: (course: OrderWeather) => void) {
  loadSingle(board, (...then) => request('search/orderWeather/detail', { golfId }, ...then), use)
}

/** A board that is missing or old is asked for first: who is not led to his game would make a second one. */
export function enterGame(board: Board, golfId: Course, open: (course: OrderWeather) => void) {
  if (!loggedIn()) return void openLogin()
  if (board.item && !board.stale) return open(board.item)
  loadSingle(
    board,
    (taken, failed, end) =>
      requestMasked('search/orderWeather/detail', { golfId }, taken, failed, code => {
        end(code)
        if (board.failed && board.failed !== 'login') showToast(board.message || '网络错误', 2000)
      }),
    open,
  )
}
