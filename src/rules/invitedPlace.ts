import { sameId, type Id } from './ids'

interface Place {
  /** Nobody or 0 while the place is free. */
  userId?: Id
  /** Whoever was invited to it has this code. */
  wxCode?: string | null
}

/** What the page of an order was opened with. */
export interface Link {
  wxCode: string
  /** Whose card it was; empty for those who open an order of their own. */
  fromUserId: Id
}

/** He has come by somebody else's card. Whoever has sent one does not follow it himself. */
export const isInvited = (me: Id, { wxCode, fromUserId }: Link) =>
  !sameId(me, fromUserId) && Boolean(wxCode || Number(fromUserId))

/**
 * The place that a card was meant for: the one with its code, else one that nobody else has been invited to. Cards of
 * an order as a whole carry no code and lead to any free place.
 */
export function invitedPlace<P extends Place>(places: P[], me: Id, link: Link): P | undefined {
  if (!isInvited(me, link)) return
  const { wxCode } = link
  const named = wxCode && places.find(place => place.wxCode === wxCode)
  if (named) return named.userId ? undefined : named
  const free = places.filter(({ userId }) => !userId)
  return free.find(place => !place.wxCode) ?? (wxCode ? undefined : free[0])
}
