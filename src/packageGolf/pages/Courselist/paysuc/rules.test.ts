import { expect, it } from 'vitest'
import type { PayState } from '@/backend/golfOrder'
import { playerState } from './rules'

const player = (payState: PayState) => ({ childOrderId: 1, userId: 1, payState })

it.each([
  [0, '未支付', '未确认'],
  [2, '', ''],
  [5, '已退款', '已取消'],
  [6, '已支付', '已确认'],
] as const)('state %s reads "%s", at the club "%s"', (payState, online, atClub) => {
  expect(playerState(player(payState), false).text).toBe(online)
  expect(playerState(player(payState), true).text).toBe(atClub)
  // Beside others who have paid here.
  expect(playerState({ ...player(payState), payWay: 4 }, false).text).toBe(atClub)
})
