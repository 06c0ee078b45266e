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

export interface PlayerState {
  text: string
  colour: '' | 'green' | 'amber'
}

const states: Record<number, [online: string, atClub: string, colour: PlayerState['colour']]> = {
  0: ['未支付', '未确认', 'amber'],
  1: ['已支付', '已确认', 'green'],
  3: ['已关闭', '已关闭', ''],
  4: ['取消中', '取消中', 'amber'],
  5: ['已退款', '已取消', ''],
  6: ['已支付', '已确认', 'green'],
}

export function playerState({ payState }: GolfOrderUser, atClub: boolean): PlayerState {
  const [online, club, colour] = states[payState || 0] ?? ['', '', '']
  return { text: atClub ? club : online, colour }
}
