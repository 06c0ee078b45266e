import { expect, it } from 'vitest'
import type { GolfOrderUser, PayState } from '@/backend/golfOrder'
import { missingName, shareKey, withTyped } from './rules'

const player = (childOrderId: number, payState: PayState, payUserId: number, realName = ''): GolfOrderUser => ({
  childOrderId,
  userId: childOrderId,
  payState,
  payUserId,
  realName,
})

it('asks only for players whom the user has paid for, and keeps what was typed when the order is loaded again', () => {
  const players = [player(1, 1, 7, '陈志远'), player(2, 1, 8), player(3, 0, 7), player(4, 6, 7)]
  expect(missingName(players, '7')).toBe(3)
  const named = withTyped(players, { 4: '林晓' })
  expect(named[3]).toMatchObject({ realName: '林晓', hasChangeName: 1 })
  expect(named[0]).toBe(players[0])
  expect(missingName(named, '7')).toBe(-1)
})

it('names one player only where shares have no ids', () => {
  const players = [player(0, 1, 7), player(0, 1, 7)]
  const named = withTyped(players, { [shareKey(players[1], 1)]: '林晓' })
  expect(named.map(({ realName }) => realName)).toEqual(['', '林晓'])
})
