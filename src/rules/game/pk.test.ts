/*
 * Checks the texts and the player rules of side matches.
 */
import { expect, it } from 'vitest'
import { enoughPlayers, needsOrder, pointsText, shortName } from './pk'

it('cuts names by their width', () => {
  // The limit is 6: three Chinese characters just fit, "Roberta" is 7 wide. The arrow keeps the
  // index of `map` from becoming `limit`.
  expect(['陈志远', '欧阳志远', 'Robert', 'Roberta'].map(name => shortName(name))).toEqual([
    '陈志远',
    '欧阳志...',
    'Robert',
    'Rob...',
  ])
})

it('writes points that can be read', () => {
  expect([-0.1 * 3, 1200, '-0', 0, null].map(pointsText)).toEqual(['−0.3', '1200', '0', '0', ''])
})

it('knows which rules need more players, and which a starting order', () => {
  // Type 4 needs three players, type 5 four.
  expect([enoughPlayers(4, 2), enoughPlayers('5', 3), enoughPlayers(5, 4), enoughPlayers(1, 2)]).toEqual([
    false,
    false,
    true,
    true,
  ])
  expect(
    needsOrder([
      { type: 5, fzTypeId: 0 },
      { type: 1, fzTypeId: 1 },
    ]),
  ).toBe(false)
  expect(needsOrder([{ type: '4' }])).toBe(true)
})
