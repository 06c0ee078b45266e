import type { GolfOrderUser } from '@/backend/golfOrder'
import { sameId, type Id } from '@/rules/ids'

/** A player whose share the user has paid or booked, and may name for the club. */
export const isOwnPaid = ({ payState, payUserId }: GolfOrderUser, mySelf: Id) =>
  [1, 6].includes(Number(payState)) && sameId(payUserId, mySelf)

/** Position of the first player whom the user has still to name; -1 without one. */
export const missingName = (players: GolfOrderUser[], mySelf: Id) =>
  players.findIndex(player => isOwnPaid(player, mySelf) && !player.realName)

/** Tells the shares of an order apart: by id, or by place where the backend leaves that out. */
export const shareKey = ({ childOrderId }: GolfOrderUser, index: number) => String(childOrderId || `#${index}`)

/** Names by share that were typed but not sent yet: an answer of the backend does not know them. */
export const withTyped = (players: GolfOrderUser[], typed: Record<string, string>) =>
  players.map((player, index) => {
    const realName = typed[shareKey(player, index)]
    return realName ? { ...player, realName, hasChangeName: 1 } : player
  })
