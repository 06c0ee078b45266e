import { expect, it } from 'vitest'
import type { GolfRecordInfo } from '@/backend/game'
import { runtime } from '../../tests/runtime'
import { stored } from '@/stored'
import { keepGame, keptGame } from './ownGame'
import { logins } from './logins'

it('keeps a game that has not changed since its player logged out and in again', () => {
  const game = { matchCode: 'TM1', state: 1, isCyz: true } as unknown as GolfRecordInfo
  runtime.stored.set('userId', 7)
  keepGame(game)
  stored.remove('ownGame')
  logins.value++
  keepGame(game)
  expect(keptGame()).toEqual(game)
})
