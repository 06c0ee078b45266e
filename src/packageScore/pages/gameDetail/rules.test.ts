import { expect, it } from 'vitest'
import type { GolfRecordInfo } from '@/backend/game'
import { factsOf, jumpQuestion, numberedColumns } from './rules'

const nine = (site: string, first: number) => ({
  site,
  ...Object.fromEntries([first, 4, 3, 5, 4, 4, 3, 4, 5].map((par, index) => [`hole${index + 1}`, par])),
})
const game: GolfRecordInfo = {
  matchCode: 'TM1',
  state: 1,
  golfParInfoVO1: nine('A场', 4),
  golfParInfoVO2: nine('B场', 5),
  holeOrder: 'B1,B2,B3,B4,B5,B6,B7,B8,B9,A1,A2,A3,A4,A5,A6,A7,A8,A9',
}

it.each(['AB', '12'])('lays out holes by their numbers, whatever the nines are called (%s)', ([front, back]) => {
  const columns = numberedColumns({
    ...game,
    golfParInfoVO1: nine(`${front}场`, 4),
    golfParInfoVO2: nine(`${back}场`, 5),
  })
  expect([0, 10, 18].map(index => [columns[index].label, columns[index].hole])).toEqual([
    ['1', 1],
    ['10', 10],
    ['18', 18],
  ])
  expect([0, 10, 20].map(index => columns[index].par)).toEqual([4, 5, 0])
  expect(numberedColumns({ ...game, golfParInfoVO2: null })[10].hole).toBe(0)
})

it.each([
  { rule: 'the expected hole', hole: 5, title: undefined },
  { rule: 'another hole', hole: 7, title: '智能跳洞提示' },
  { rule: 'a hole that does not count', hole: 12, title: '智能增洞提示' },
])('asks about $rule', ({ hole, title }) => {
  const holeOrder = 'A1,A2,A3,A4,A5,A6,A7,A8,A9'
  expect(jumpQuestion({ ...game, holeOrder, listTPM: [{ holeNum: '5' }] }, hole)?.title).toBe(title)
  expect(jumpQuestion(game, hole)).toBeUndefined()
})

it('tells the weather as far as it is known', () => {
  expect(factsOf({ ...game, weather: { low: '低温 18℃', high: '高温 26℃' } })).toContain('18~26℃')
  expect(factsOf({ ...game, weather: { tem: 21 } })).toContain('21℃')
  expect(factsOf({ ...game, golfParInfoVO2: null })).toBe('前9:A场')
})
