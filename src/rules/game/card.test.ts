import { expect, it } from 'vitest'
import type { GolfRecordInfo, PlayerRecord } from '@/backend/game'
import { cardColumns, cardRows, nextColumn } from './card'

const pars = (site: string, ...holes: number[]) => ({
  site,
  ...Object.fromEntries(holes.map((par, index) => [`hole${index + 1}`, String(par)])),
})
const front = pars('A场', 4, 4, 3, 5, 4, 4, 3, 4, 5)
const back = pars('B场', 4, 5, 3, 4, 5, 4, 3, 4, 4)
const from = (first: number) =>
  Array.from({ length: 18 }, (_, i) => (first - 1 + i) % 18).map(i => `${i < 9 ? 'A' : 'B'}${(i % 9) + 1}`)
const game = (given: Partial<GolfRecordInfo> = {}): GolfRecordInfo => ({
  matchCode: 'TM1',
  state: 1,
  golfParInfoVO1: front,
  golfParInfoVO2: back,
  holeOrder: from(1).join(),
  ...given,
})
const holes = (first: number, ...scores: (number | null)[]) =>
  Object.fromEntries(scores.map((score, index) => [`hole${first + index}`, score]))
const row = (of: GolfRecordInfo, player: Partial<PlayerRecord>) =>
  cardRows({ ...of, golfRecordDTOS: [{ id: 1, userId: 12, ...player }] }, cardColumns(of))[0]

it.each([
  { rule: 'the usual order', of: game(), first: ['A1', 1, 4], tenth: ['B1', 10, 4], sums: [36, 36, null, 72] },
  {
    rule: 'a start on hole 14',
    of: game({ holeOrder: from(14).join() }),
    first: ['B5', 14, 5],
    tenth: ['A5', 5, 4],
    sums: [36, 36, null, 72],
  },
  {
    rule: 'an order that was dragged',
    of: game({ holeOrder: 'A2,A3,A4,A1,A5,A6,A7,A8,B9,B1,B2,B3,B4,B5,B6,B7,B8,A9' }),
    first: ['A2', 2, 4],
    tenth: ['B1', 10, 4],
    sums: [35, 37, null, 72],
  },
  {
    rule: 'nine holes, those of the back nine',
    of: game({ golfParInfoVO1: back, golfParInfoVO2: null, holeOrder: 'B1,B2,B3,B4,B5,B6,B7,B8,B9' }),
    first: ['B1', 1, 4],
    tenth: ['', 0, null],
    sums: [36, null, null, 36],
  },
  {
    rule: 'an older game, by numbers',
    of: game({ holeOrder: '12,13,14,15,16,17,18,1,2,3,4,5,6,7,8,9,10,11' }),
    first: ['12', 12, 3],
    tenth: ['3', 3, 3],
    sums: [35, 37, null, 72],
  },
  {
    rule: 'nines without names',
    of: game({ holeOrder: null, golfParInfoVO1: { ...front, site: null }, golfParInfoVO2: { ...back, site: '' } }),
    first: ['1', 1, 4],
    tenth: ['1', 10, 4],
    sums: [36, 36, null, 72],
  },
  {
    rule: 'the same nine holes twice, the first without a par',
    of: game({
      holeOrder: `${from(1).slice(0, 9)},${from(1).slice(0, 9)}`,
      golfParInfoVO1: { ...front, hole1: 0 },
      golfParInfoVO2: null,
    }),
    first: ['A1', 1, null],
    tenth: ['A1', 10, null],
    sums: [32, 32, null, 64],
  },
])('lays out $rule', ({ of, first, tenth, sums }) => {
  const columns = cardColumns(of)
  const at = (column: number) => [columns[column].label, columns[column].hole, columns[column].par]
  expect([at(0), at(10), [9, 19, 20, 21].map(total => columns[total].par)]).toEqual([first, tenth, sums])
})

it.each([
  { rule: 'nothing recorded', player: {}, totals: [null, null, null, 72] },
  { rule: 'the back nine alone', player: holes(10, 1, 0, 0, -1, 0, 0, 0, 2, 0), totals: [null, 2, 2, 74] },
  { rule: 'a par, which counts', player: holes(3, 0), totals: [0, null, 0, 72] },
  { rule: 'strokes where a hole has no par', pars: { hole1: null }, player: holes(1, 5, 1), totals: [1, null, 1, 74] },
])('adds up $rule', ({ player, totals, pars }) => {
  const { scores } = row(game({ golfParInfoVO1: { ...front, ...pars } }), player)
  expect([9, 19, 20, 21].map(total => scores[total])).toEqual(totals)
})

it('finds score, statistics, points and side of the hole that a column shows', () => {
  const turned = game({
    holeOrder: from(14).join(),
    listTPM: [{ holeNum: '5', user2Id: '12', user2Team: 1 }],
    golfPkScoreListItemVOS: [{ hole: 5, score1: -3 }],
  })
  const { scores, stats, points, sides } = row(turned, {
    hole5: 2,
    hole14: -1,
    specialityJson: '[{"hole":"5","gross":"6"}]',
  })
  expect([scores[0], scores[10], stats[10]?.gross, points[10], sides[10], sides[0]]).toEqual([-1, 2, 6, -3, 1, 0])
  expect(row(turned, { specialityJson: '[{"hole":' }).stats[10]).toBeUndefined()
})

it('plays the first hole next that lacks a score', () => {
  const columns = cardColumns(game())
  const rows = (...players: Partial<PlayerRecord>[]) => players.map(player => row(game(), player))
  expect(nextColumn(columns, rows(holes(1, 0, 1, 0), holes(1, 0, 0)))).toBe(2)
  expect(nextColumn(columns, rows(holes(1, ...Array<number>(9).fill(0))))).toBe(10)
  expect(nextColumn(columns, rows(holes(1, ...Array<number>(18).fill(0))))).toBe(-1)
})
