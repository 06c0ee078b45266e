import type { CollectType } from '@/backend/user'
import { request } from '@/flow/request'
import { showToast } from './say'
import type { Id } from '@/rules/ids'
import { whenOk } from './answers'
import { openLogin } from './frame'
import { quietlyOnce } from './onlyOnce'
import { hasGoneOn } from './pages'
import { restFromTaps } from './taps'

/** The end callback of what only a user can do: who is none, or no longer, gets the login sheet. */
export const orLogin = (done: () => void) => (code?: number) => {
  done()
  if ((code === 600 || code === 601) && !hasGoneOn()) openLogin(true)
}

/**
 * Hearts and likes turn with the tap, also on a bad line, and back when nothing has come of it. `turn` shows the other
 * state; `send` asks the backend, and calls the first function when it agrees, the second one in any case.
 */
export function turnAtOnce(
  owner: object,
  kind: string,
  turn: () => void,
  send: (agreed: () => void, end: (code?: number) => void) => void,
) {
  quietlyOnce(owner, kind, done => {
    let isAgreed = false
    turn()
    // The second of two taps would turn it back.
    restFromTaps()
    const end = (code?: number) => {
      if (!isAgreed) turn()
      orLogin(done)(code)
    }
    send(() => void (isAgreed = true), end)
  })
}

/**
 * Marks or follows something, or lets it go again where it `isMarked`. `turned` shows what holds now; `told` hears once
 * the backend has it, and in which words.
 */
export function toggleMark(
  owner: object,
  [type, id, isMarked]: [CollectType, Id | null | undefined, unknown],
  turned: (isMarked: 0 | 1) => void,
  told?: (words: string | null) => void,
) {
  const wasMarked = Number(isMarked) > 0
  let now: 0 | 1 = wasMarked ? 1 : 0
  const turn = () => turned((now = now ? 0 : 1))
  turnAtOnce(owner, `mark ${type} ${id}`, turn, (agreed, end) => {
    const answered = whenOk<string | null>(words => {
      agreed()
      told?.(words)
    })
    const path = wasMarked ? 'user/centre/deleteCollect' : 'user/centre/addCollect'
    request(path, { collectId: id ?? '', type }, answered, showToast, end)
  })
}
