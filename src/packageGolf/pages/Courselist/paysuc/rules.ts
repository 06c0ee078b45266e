import type { GolfOrderUser } from '@/backend/golfOrder'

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

export function playerState({ payState, payWay }: GolfOrderUser, atClub: boolean): PlayerState {
  const [online, club, colour] = states[payState || 0] ?? ['', '', '']
  return { text: atClub || payWay === 4 ? club : online, colour }
}
