import type { CollectType } from '@/backend/user'
import { request } from '@/flow/request'
import { showToast } from '@/globalData'
import type { Id } from '@/rules/ids'
import { loggedIn } from '@/stored'
import { whenOk } from './answers'
import { openLogin } from './frame'
import { quietlyOnce } from './onlyOnce'
import { hasGoneOn } from './pages'

/** The end callback of what only a user can do: a visitor gets the login sheet. Users whose session has ended have it. */
export const orLogin = (done: () => void) => (code?: number) => {
  done()
  if (code === 600 && !loggedIn() && !hasGoneOn()) openLogin(true)
}

/** Marks or follows something, or lets it go again where it `isMarked`. `changed` hears what holds then, in words too. */
export function toggleMark(
  owner: object,
  [type, id, isMarked]: [CollectType, Id | null | undefined, unknown],
  changed: (isMarked: 0 | 1, words: string | null) => void,
) {
  const wasMarked = Number(isMarked) > 0
  quietlyOnce(owner, `mark ${type} ${id}`, done =>
    request(
      wasMarked ? 'user/centre/deleteCollect' : 'user/centre/addCollect',
      { collectId: id ?? '', type },
      whenOk(words => changed(wasMarked ? 0 : 1, words)),
      showToast,
      orLogin(done),
    ),
  )
}
