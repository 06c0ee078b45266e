import type { GolfOrderInfo, GolfOrderUser, PayState } from '@/backend/golfOrder'
import type { GroupCost, GroupOrder, PlayerCost } from '@/backend/groupOrder'
import { sameId } from '@/rules/ids'
import { sum } from '@/rules/money'
import { richText } from '@/rules/richText'

/** A share of the order or a friend who was added here, and what the user has chosen for him. */
export interface Player extends Partial<GolfOrderUser> {
  /** Names the entry while others come and go around it. */
  key: number
  /** 1: the user pays for him now. */
  checked: 0 | 1
  /** Unknown until the backend has priced him as he is. */
  total?: PlayerCost
  couponType?: number | null
  caddieId?: number
  caddieName?: string
}

/** Whom the club calls. */
export interface Contact {
  /** -1 once another number was typed. */
  linkManId: number
  linkMan: string
  phone: string
  remark: string
}

let made = 0
export const aPlayer = (given: Partial<GolfOrderUser>): Player => ({ ...given, checked: 0, key: ++made })

export const isOpen = ({ payState }: Player) => !payState
export const isLocked = ([first]: Player[]) => Number(first?.isLock) === 1
export const tickedOf = (groups: Player[][]) => groups.flat().filter(player => isOpen(player) && player.checked)
export const totalOf = (players: Player[]) => sum(...players.map(({ total }) => total?.totalPrice))

/** What the backend says about a share counts; what was chosen for a player stays while he can still be paid for. */
function withShare(player: Player, share: GolfOrderUser): Player {
  if (share.payState) return { ...aPlayer(share), key: player.key }
  const { key, checked, total, couponId, couponName, couponType, caddieId, caddieName } = player
  const realName = player.realName || share.realName
  return { ...share, key, checked, total, couponId, couponName, couponType, caddieId, caddieName, realName }
}

/** The groups after the order was loaded again. Friends who were added here stay until they have a share of it. */
export function refreshed(groups: Player[][], shares: GolfOrderUser[]): Player[][] {
  const left = shares.map(share => ({ ...share, payState: Number(share.payState ?? 0) as PayState }))
  const shareOf = ({ childOrderId, userId }: Player) => {
    const at = left.findIndex(share =>
      childOrderId ? sameId(share.childOrderId, childOrderId) : sameId(share.userId, userId),
    )
    return at < 0 ? undefined : left.splice(at, 1)[0]
  }
  const known = groups.map(players =>
    players.flatMap(player => {
      const share = shareOf(player)
      if (share) return withShare(player, share)
      return player.childOrderId ? [] : player
    }),
  )
  for (const share of left) {
    const group = Math.max(1, Number(share.group) || 1)
    while (known.length < group) known.push([])
    known[group - 1].push(aPlayer(share))
  }
  return known
}

export const changed = (groups: Player[][], key: number, changes: Partial<Player>) =>
  groups.map(players => players.map(player => (player.key === key ? { ...player, ...changes } : player)))

/** Nobody joins twice. */
export const withFriends = (groups: Player[][], index: number, users: Partial<GolfOrderUser>[]) => {
  const friends = users.filter(({ userId }) => !groups.flat().some(player => sameId(player.userId, userId)))
  const group = Math.min(index, groups.length - 1)
  return groups.map((players, at) => (at === group ? [...players, ...friends.map(aPlayer)] : players))
}

/** Groups that are left without players go too, except for the last one. */
export function without(groups: Player[][], key: number): Player[][] {
  const left = groups.map(players => players.filter(player => player.key !== key)).filter(({ length }) => length)
  return left.length ? left : [[]]
}

/** Why the order can't be sent yet. */
export function missing(groups: Player[][], agreed: boolean) {
  // Groups of an order may be numbered with gaps, but one that was added last waits for somebody.
  if (!groups.at(-1)?.length) return '请添加打球人信息'
  if (!tickedOf(groups).length) return '请勾选需要支付的打球人'
  return agreed ? '' : '请阅读并同意预订须知条款'
}

/** What an order is made of. */
export interface Ordered {
  info: Partial<GolfOrderInfo>
  groupPlayers: Player[][]
  contact: Contact
  atClub: boolean
  fullReductionId?: number
}

export function orderBody({ info, groupPlayers, contact, atClub, fullReductionId }: Ordered): GroupOrder {
  const stockId = Number(info.stockId) || 0
  const costOf = (player: Player, group: number): GroupCost => ({
    stockId,
    gradeId: player.gradeId,
    userId: player.userId,
    userName: player.remark,
    realName: player.realName,
    ...(player.couponId ? { couponId: player.couponId, type: player.couponType } : {}),
    caddieId: player.caddieId,
    group,
    isPay: player.checked,
  })
  return {
    golfId: info.golfId ?? 0,
    name: info.golfName ?? '',
    reserveDate: info.reserveDate ?? '',
    reserveTime: info.reserveTime ?? '',
    ...contact,
    golfCostDTOS: groupPlayers.flatMap((players, index) =>
      players.filter(isOpen).map(player => costOf(player, index + 1)),
    ),
    explain: richText(info.explain),
    stockId,
    payWay: atClub ? 4 : 1,
    orderCode: info.orderCode || undefined,
    fullReductionId,
  }
}

/** What a settled share is called, paid online or at the club. */
export const stateTexts: Record<number, [online: string, atClub: string]> = {
  1: ['已付款', '已预约'],
  2: ['已完成', '已完成'],
  3: ['已关闭', '已关闭'],
  4: ['退款审核中', '取消审核中'],
  5: ['已退款', '已取消'],
}
