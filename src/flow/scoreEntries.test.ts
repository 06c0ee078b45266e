import { expect, it } from 'vitest'
import { runtime } from '../../tests/runtime'
import { enterScore, sendScores, unsentEntries } from './scoreEntries'

const enter = (hole: number, refused: (message?: string) => boolean = () => false) => {
  const userList = [{ id: 1, hole, holeNum: 4 }]
  return enterScore({ scores: { matchCode: 'TM1', userList }, words: `Hole A${hole} 周启明 4杆` }, refused)
}
const sentHoles = () => runtime.sent.map(({ data }) => (data.userList as { hole: number }[])[0].hole)

it('sends holes in their order once there is a line, and tells what is refused after the sheet has gone', () => {
  runtime.stored.set('userId', 3)
  enter(1)
  runtime.lastSent().answer()
  // A gateway answered, not the backend.
  enter(2)
  runtime.lastSent().answer('<html>')
  expect(unsentEntries('TM1')).toHaveLength(2)
  expect(runtime.stored.get('scoreEntries')).toHaveLength(2)

  sendScores()
  runtime.lastSent().answer({ code: 500, msg: '比赛已结束' })
  runtime.lastSent().answer({ code: 500, msg: '比赛已结束' })
  expect(sentHoles()).toEqual([1, 1, 1, 2])
  expect(runtime.shown.at(-1)).toBe('成绩没有保存: Hole A1 周启明 4杆：比赛已结束\nHole A2 周启明 4杆：比赛已结束')
  expect(unsentEntries('TM1')).toEqual([])

  const told: unknown[] = []
  enter(3, message => told.push(message) > 0)
  runtime.lastSent().answer({ code: 500, msg: '成绩有误' })
  expect(told).toEqual(['成绩有误'])
  expect(runtime.shown.at(-1)).not.toContain('成绩有误')
})
