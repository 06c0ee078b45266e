import type { QuickPick } from '@/backend/golfOrder'
import { sameId } from '@/rules/ids'
import { stored } from '@/stored'
import { loadSingle, type Single } from './load'
import { request } from './request'

/** The user is always among them: the phone knows him where the backend leaves him out. */
function withUser(picks: QuickPick[]): QuickPick[] {
  const userId = Number(stored.get('userId'))
  const known = picks.map(pick => {
    const isUser = Number(pick.isSelf) === 1 || sameId(pick.userId, userId)
    return { ...pick, userId: isUser && userId ? userId : Number(pick.userId), isSelf: isUser ? 1 : 0 }
  })
  if (!userId || known.some(({ isSelf }) => isSelf)) return known
  return [{ userId, name: stored.get('userName'), headPortrait: stored.get('userHeadPortrait'), isSelf: 1 }, ...known]
}

/** The user himself, who plays, and friends who can be added to his order with one tap. */
export function loadQuickPicks(friends: Single<QuickPick[]>, use: (friends: QuickPick[]) => void) {
  loadSingle(
    friends,
    (onSuccess, ...then) =>
      request(
        'user/centre/getOwnAndTwoFriend',
        {},
        ({ data: { code, msg, data } }) => onSuccess({ data: { code, msg, data: withUser(data ?? []) } }),
        ...then,
      ),
    use,
  )
}
