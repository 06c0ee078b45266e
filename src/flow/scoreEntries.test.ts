import { expect, it } from 'vitest'
import { runtime } from '../../tests/runtime'
import { enterScore, sendScores, unsentEntries } from './scoreEntries'

const game = { matchCode: 'TM1', state: 1, golfParInfoVO1: { hole1: 4, hole2: 3, hole3: 5 } }
const answerGame = (...golfRecordDTOS: object[]) =>
  runtime.lastSent().answer({ code: 200, data: { ...game, golfRecordDTOS } })

const enter = (hole: number, refused: (message?: string) => boolean = () => false) => {
  const userList = [1, 2, 3].map(id => ({ id, hole, holeNum: 4 }))
  return enterScore({ scores: { matchCode: 'TM1', userList }, untouched: [2], words: `Hole A${hole} 4杆` }, refused)
}

it('keeps holes until there is a line, and tells what is refused after the sheet has gone', () => {
  runtime.stored.set('userId', 3)
  enter(1)
  runtime.lastSent().answer()
  // A gateway answered, not the backend.
  enter(2)
  answerGame({ id: 1 })
  runtime.lastSent().answer('<html>')
  expect(unsentEntries('TM1')).toHaveLength(2)
  expect(runtime.stored.get('scoreEntries')).toHaveLength(2)

  sendScores()
  for (const hole of [1, 2]) {
    answerGame({ id: 1 })
    expect(runtime.lastSent().data.userList).toEqual([{ id: 1, hole, holeNum: 4 }])
    runtime.lastSent().answer({ code: 500, msg: '比赛已结束' })
  }
  expect(runtime.shown.at(-1)).toBe('成绩没有保存: Hole A1 4杆：比赛已结束\nHole A2 4杆：比赛已结束')
  expect(unsentEntries('TM1')).toEqual([])

  const told: unknown[] = []
  enter(3, message => told.push(message) > 0)
  runtime.lastSent().answer({ code: 500, msg: '球局不存在' })
  expect(told).toEqual(['球局不存在'])
  expect(runtime.shown.at(-1)).not.toContain('球局不存在')
})

it('leaves a score that somebody else has entered meanwhile, unless it was changed here', () => {
  runtime.stored.set('userId', 3)
  enter(3)
  answerGame({ id: 1, hole3: 2 }, { id: 2, hole3: 2 })
  expect(runtime.lastSent().data.userList).toEqual([
    { id: 1, hole: 3, holeNum: 4 },
    { id: 2, hole: 3, holeNum: 7 },
  ])
})
