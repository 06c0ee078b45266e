/*
 * Checks that ids and hole scores become numbers while other digit texts stay.
 */
import { expect, it } from 'vitest'
import { readGame } from './record'

it('reads figures that come as texts, and leaves names alone', () => {
  const player = { id: '5', userId: '31', userName: '18', type: '3', hole1: '-1', hole2: '', hole3: null }
  const game = { matchCode: '2601', state: 1, golfRecordDTOS: [player], golfParInfoVO2: { id: null } }
  // `readGame` changes the game it is given, so it gets a copy.
  expect(readGame(JSON.parse(JSON.stringify(game)))).toEqual({
    matchCode: '2601',
    state: 1,
    golfParInfoVO2: null,
    golfRecordDTOS: [{ ...player, id: 5, userId: 31, hole1: -1, hole2: null }],
  })
})
