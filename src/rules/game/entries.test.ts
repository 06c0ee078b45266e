/*
 * Checks how a hole entered on this device is merged with a game record that others write to as
 * well. Each case builds a record and one entry, then looks at what `toSend` would send or what
 * `withEntries` would show. The record keeps scores over par while entries carry strokes, so with
 * par 3 on hole 2 a stored 2 means 5 strokes.
 */
import { expect, it } from 'vitest'
import type { PlayerRecord } from '@/backend/game'
import { toSend, withEntries, type ScoreEntry } from './entries'

const game = (...golfRecordDTOS: PlayerRecord[]) => {
  return {
    matchCode: 'TM1',
    state: 1 as const,
    golfParInfoVO1: { id: 1, site: 'A场', hole1: 4, hole2: 3 },
    golfRecordDTOS,
  }
}
/**
 * `score` is over par. Player 1 is user 31, who also makes the entries, so a statistic without a
 * `userId` is his.
 */
const player = (id: number, userName: string, score?: number) => ({ id, userId: 30 + id, userName, hole2: score })
const entry = (given: Partial<ScoreEntry>): ScoreEntry => ({ id: 5, userId: 31, words: '', ...given })
const stat = { matchCode: 'TM1', hole: 2, gross: 5, pushRod: 2, penaltyStroke: 0, openBall: 1, userId: null }

it.each([
  { rule: 'what was entered', seen: 0, score: 0, strokes: 4, newer: 0 },
  { rule: 'what was entered where a friend has only saved par', seen: null, score: 0, strokes: 4, newer: 0 },
  { rule: 'the newer score of a friend, and says so', seen: 0, score: 2, strokes: 5, newer: 1 },
  { rule: 'the newer score where none was to be changed', seen: 0, score: 2, untouched: [1], strokes: 5, newer: 0 },
])('sends $rule', ({ seen, score, untouched, strokes, newer }) => {
  const scores = { matchCode: 'TM1', userList: [1, 2].map(id => ({ id, hole: 2, holeNum: 4 })) }
  // Seen 0 and stored 2 means somebody has entered 5 strokes since, which replace the 4 entered
  // here.
  const sent = toSend(entry({ scores, untouched, seen: { 1: seen, 2: 1 } }), game(player(1, '林晓', score)))
  // The other one has left the game.
  expect(sent.strokes).toEqual([{ id: 1, hole: 2, holeNum: strokes }])
  expect(sent.newer).toEqual(newer ? ['林晓 Hole A2 已被记为5杆'] : [])
})

it('sends the strokes of a statistic as a score where the record has others', () => {
  const own = [{ id: 1, hole: 2, holeNum: 5 }]
  expect(toSend(entry({ stat }), game(player(1, '林晓')))).toMatchObject({ strokes: own, stat })
  expect(toSend(entry({ stat }), game(player(1, '林晓', 2)))).toMatchObject({ strokes: [], stat })
  const corrected = toSend(entry({ stat, seen: { 1: 0 } }), game(player(1, '林晓', 3)))
  // The record has moved from 0 to 3 over par, so 6 strokes replace the gross of 5. It has these
  // already, so no score goes out.
  expect(corrected).toMatchObject({ strokes: [], stat: { ...stat, gross: 6 } })
  expect(toSend(entry({ stat }), game(player(2, '黄伟霖')))).toMatchObject({ strokes: [], stat: undefined })
})

it('shows a hole as it will be', () => {
  const scores = { matchCode: 'TM1', userList: [{ id: 2, hole: 2, holeNum: 2 }] }
  const record = game(player(1, '林晓', 0), player(2, '黄伟霖'))
  const [one, two] = withEntries(record, [entry({ scores, stat })]).golfRecordDTOS!
  // Gross 5 less par 3 gives 2, and 2 strokes less par 3 give −1.
  expect([one.hole2, two.hole2, JSON.parse(one.specialityJson!)]).toEqual([2, -1, [stat]])
})
