import { expect, it, vi } from 'vitest'
import { runtime } from '../../tests/runtime'
import { enterScore, sendScores, sendWaiting, unsentEntries } from './scoreEntries'

const game = { matchCode: 'TM1', state: 1, isCyz: 1, golfParInfoVO1: { hole1: 4, hole2: 3, hole3: 5 } }
const answerGame = (...golfRecordDTOS: object[]) =>
  runtime.lastSent().answer({ code: 200, data: { ...game, golfRecordDTOS } })

const enter = (hole: number, refused: Parameters<typeof enterScore>[1] = () => false) => {
  const userList = [1, 2, 3].map(id => ({ id, hole, holeNum: 4 }))
  return enterScore({ scores: { matchCode: 'TM1', userList }, untouched: [2], words: `Hole A${hole} 4杆` }, refused)
}

const sentGame = () => runtime.lastSent().data.matchCode
/** Both requests of an entry. */
const taken = () => {
  answerGame({ id: 1 })
  runtime.lastSent().answer({ code: 200, data: null })
}

it('keeps holes until the backend has them, whatever comes in place of an answer', () => {
  runtime.stored.set('userId', 3)
  enter(1)
  for (const answer of [
    undefined,
    '<html>',
    { code: 200, data: null },
    { code: 200, data: { ...game, golfRecordDTOS: [] } },
    { code: 600 },
    { code: 601, msg: '请先登录' },
    { code: 500, msg: '系统繁忙' },
  ]) {
    runtime.lastSent().answer(answer)
    expect(runtime.stored.get('scoreEntries'), JSON.stringify(answer)).toHaveLength(1)
    sendScores()
  }
  taken()
  expect(unsentEntries('TM1')).toEqual([])
  expect(runtime.stored.get('scoreEntries')).toMatchObject([{ sent: expect.any(Number) as number }])
  expect(runtime.shown.filter(text => text.includes('成绩没有保存'))).toEqual([])
})

it('lets the scores of other games pass one that does not answer', () => {
  runtime.stored.set('userId', 3)
  enter(1)
  const scores = { matchCode: 'TM2', userList: [{ id: 1, hole: 1, holeNum: 4 }] }
  enterScore({ scores, words: '' }, () => false)
  runtime.lastSent().answer({ code: 200 })
  expect(sentGame()).toBe('TM2')
  taken()
  expect([unsentEntries('TM1'), unsentEntries('TM2')]).toEqual([[expect.any(Number)], []])
  sendScores()
  taken()
})

it('sends a refused hole again as long as a backend may be busy, and tells what it has come to', () => {
  const now = vi.spyOn(Date, 'now')
  runtime.stored.set('userId', 3)
  enter(1)
  enter(2)
  const refuseBoth = () => {
    for (const hole of [1, 2]) {
      answerGame({ id: 1 })
      expect(runtime.lastSent().data.userList).toEqual([{ id: 1, hole, holeNum: 4 }])
      runtime.lastSent().answer({ code: 500, msg: '系统繁忙' })
    }
  }
  for (let minutes = 0; minutes < 3; minutes++) {
    refuseBoth()
    sendScores()
  }
  expect([unsentEntries('TM1').length, runtime.shown]).toEqual([2, []])
  now.mockReturnValue(Date.now() + 2 * 3600_000)
  refuseBoth()
  expect(runtime.shown).toEqual(['成绩没有保存: Hole A1 4杆：系统繁忙\nHole A2 4杆：系统繁忙'])
  expect(unsentEntries('TM1')).toEqual([])
  now.mockRestore()

  const told: unknown[] = []
  enter(3, (...refusal) => told.push(refusal) > 0)
  runtime.lastSent().answer({ code: 500, msg: '系统繁忙' })
  expect([told, unsentEntries('TM1').length]).toEqual([[['系统繁忙', true]], 1])
  sendScores()
  // Somebody has taken the user out of the game.
  runtime.lastSent().answer({ code: 200, data: { ...game, isCyz: 0, golfRecordDTOS: [{ id: 1 }] } })
  runtime.lastSent().answer({ code: 500, msg: '您不在这个球局中' })
  expect([told.at(-1), unsentEntries('TM1')]).toEqual([['您不在这个球局中', false], []])
  expect(runtime.shown).toHaveLength(1)
})

it('takes up a game that somebody has ended while holes waited, if the user wants it', () => {
  runtime.stored.set('userId', 3)
  enter(1)
  const over = { ...game, state: '2', golfRecordDTOS: [{ id: 1 }] }
  runtime.lastSent().answer({ code: 200, data: over })
  expect(runtime.shown).toEqual(['还有成绩没有上传: Hole A1 4杆\n比赛已结束。继续比赛，成绩会自动上传'])
  expect(runtime.lastSent().data).toMatchObject({ matchCode: 'TM1', state: 1 })
  // A yes that got lost is asked for again.
  runtime.lastSent().answer()
  expect(runtime.shown.slice(1)).toEqual(['网络错误', runtime.shown[0]])
  runtime.lastSent().answer({ code: 200 })
  taken()
  expect(unsentEntries('TM1')).toEqual([])
})

it('leaves an ended game alone that has all scores, and one whose player says no', () => {
  vi.useFakeTimers()
  runtime.stored.set('userId', 3)
  const over = (player: object) =>
    runtime.lastSent().answer({ code: 200, data: { ...game, state: 2, golfRecordDTOS: [{ id: 1, ...player }] } })
  enter(1)
  over({ hole1: 0 })
  expect([runtime.shown, unsentEntries('TM1')]).toEqual([[], []])

  const no = vi.spyOn(uni, 'showModal').mockImplementation(options => {
    runtime.shown.push('asked')
    options?.success?.({ confirm: false } as UniApp.ShowModalRes)
  })
  enter(2)
  over({ hole1: 0 })
  const { length } = runtime.sent
  vi.advanceTimersByTime(3600_000)
  sendWaiting({ matchCode: 'TM2', state: 1 })
  expect([runtime.shown, runtime.sent.length]).toEqual([['asked'], length])
  // Somebody else has taken it up.
  sendWaiting({ matchCode: 'TM1', state: 1 })
  taken()
  expect(unsentEntries('TM1')).toEqual([])
  no.mockRestore()
  vi.useRealTimers()
})

it('sends what a refused hole is corrected to in its place', () => {
  runtime.stored.set('userId', 3)
  const save = (holeNum: number, seen: number, untouched: number[]) => {
    const userList = [1, 2].map(id => ({ id, hole: 1, holeNum: id === 1 ? holeNum : 5 }))
    enterScore({ scores: { matchCode: 'TM1', userList }, seen: { 1: seen, 2: 0 }, untouched, words: '' }, () => false)
  }
  save(25, 1, [])
  answerGame({ id: 1, hole1: 1 }, { id: 2, hole1: 0 })
  runtime.lastSent().answer({ code: 500, msg: '成绩有误' })
  const { length } = runtime.sent
  sendWaiting({ matchCode: 'TM1', state: 1 })
  expect(runtime.sent).toHaveLength(length)
  // The card shows what waits.
  save(6, 21, [2])
  answerGame({ id: 1, hole1: 1 }, { id: 2, hole1: 0 })
  runtime.lastSent().answer({ code: 500, msg: '成绩有误' })
  answerGame({ id: 1, hole1: 1 }, { id: 2, hole1: 0 })
  expect(runtime.lastSent().data.userList).toEqual([
    { id: 1, hole: 1, holeNum: 6 },
    { id: 2, hole: 1, holeNum: 5 },
  ])
  runtime.lastSent().answer({ code: 200 })
  expect([unsentEntries('TM1'), runtime.shown]).toEqual([[], []])
})

it('leaves what a friend has entered since, where a score that goes out once more is refused and corrected', () => {
  runtime.stored.set('userId', 3)
  const save = (strokes: number[], rest: object) => {
    const userList = strokes.map((holeNum, index) => ({ id: index + 1, hole: 1, holeNum }))
    enterScore({ scores: { matchCode: 'TM1', userList }, words: '', ...rest }, () => false)
  }
  const answer = (own: number, code: number) => {
    answerGame({ id: 1, hole1: own }, { id: 2, hole1: 3 })
    expect(runtime.lastSent().data.userList).toHaveLength(1)
    runtime.lastSent().answer({ code })
  }
  save([6], {})
  answer(0, 500)
  save([7, 4], { seen: { 1: 2, 2: 0 }, untouched: [2] })
  answer(0, 500)
  sendScores()
  answer(0, 200)
  answer(2, 200)
  expect(unsentEntries('TM1')).toEqual([])
})

it('sends a score once more in whose place a friend has saved par at the same moment', () => {
  vi.useFakeTimers()
  runtime.stored.set('userId', 3)
  const userList = [1, 2].map(id => ({ id, hole: 1, holeNum: 6 }))
  enterScore({ scores: { matchCode: 'TM1', userList }, seen: {}, words: '' }, () => false)
  answerGame({ id: 1 }, { id: 2 })
  runtime.lastSent().answer({ code: 200 })
  expect(unsentEntries('TM1')).toEqual([])
  vi.advanceTimersByTime(2000)
  answerGame({ id: 1, hole1: 2 }, { id: 2, hole1: 0 })
  answerGame({ id: 1, hole1: 2 }, { id: 2, hole1: 0 })
  expect(runtime.lastSent().data.userList).toEqual([userList[1]])
  runtime.lastSent().answer({ code: 200 })
  const { length } = runtime.sent
  vi.advanceTimersByTime(20_000)
  expect(runtime.sent).toHaveLength(length)
  vi.useRealTimers()
})

it('looks for such a score also when the phone has ended the app meanwhile', async () => {
  vi.useFakeTimers()
  vi.resetModules()
  const scores = { matchCode: 'TM1', userList: [{ id: 1, hole: 1, holeNum: 6 }] }
  runtime.stored.set('userId', 3)
  runtime.stored.set('scoreEntries', [
    { id: Date.now(), userId: 3, words: '', scores, seen: { 1: null }, sent: Date.now() },
  ])
  const fresh = await import('./scoreEntries')
  fresh.sendScores()
  vi.advanceTimersByTime(2000)
  answerGame({ id: 1, hole1: 0 })
  answerGame({ id: 1, hole1: 0 })
  expect(runtime.lastSent().data).toMatchObject(scores)
  runtime.lastSent().answer({ code: 200 })
  vi.advanceTimersByTime(20_000)
  expect(runtime.stored.get('scoreEntries')).toEqual([])
  vi.useRealTimers()
})

it('takes back no correction by a friend when the phone comes out of a pocket', async () => {
  vi.useFakeTimers()
  vi.resetModules()
  const userList = [1, 2].map(id => ({ id, hole: 1, holeNum: 6 }))
  const entry = { userId: 3, words: '', scores: { matchCode: 'TM1', userList }, seen: { 1: null, 2: null } }
  const sent = Date.now() - 600_000
  runtime.stored.set('userId', 3)
  runtime.stored.set('scoreEntries', [{ ...entry, id: sent, sent }])
  const fresh = await import('./scoreEntries')
  fresh.sendScores()
  vi.advanceTimersByTime(2000)
  const [own, his] = [
    { id: 1, userId: 3, hole1: 0 },
    { id: 2, userId: 4, hole1: 0 },
  ]
  answerGame(own, his)
  answerGame(own, his)
  expect(runtime.lastSent().data.userList).toEqual([userList[0]])
  runtime.lastSent().answer({ code: 200 })
  vi.useRealTimers()
})

it('drops what it cannot read, and sends the rest', async () => {
  vi.resetModules()
  const kept = { id: 5, userId: 3, words: '', scores: { matchCode: 'TM1', userList: [{ id: 1, hole: 1, holeNum: 4 }] } }
  const damaged = [null, 'x', {}, { id: 1, userId: 3, words: 'Hole A7 5杆', scores: { matchCode: 'TM1' } }]
  runtime.stored.set('userId', 3)
  runtime.stored.set('scoreEntries', [...damaged, kept])
  const fresh = await import('./scoreEntries')
  fresh.sendScores()
  expect(runtime.stored.get('scoreEntries')).toEqual([kept])
  taken()
  expect(runtime.shown).toEqual(['成绩没有保存: Hole A7 5杆'])
})

it('sends the strokes of a hole and how it was played one after the other, and tells of newer ones', () => {
  runtime.stored.set('userId', 3)
  const stat = { matchCode: 'TM1', hole: 1, gross: 6, pushRod: 2, penaltyStroke: 0, openBall: 1, userId: null }
  const userList = [1, 2].map(id => ({ id, hole: 1, holeNum: 6 }))
  enterScore({ scores: { matchCode: 'TM1', userList }, stat, seen: { 1: null, 2: 0 }, words: '' }, () => false)
  answerGame({ id: 1, userId: 3 }, { id: 2, userName: '黄伟霖', hole1: 3 })
  expect(runtime.lastSent().data.userList).toEqual([userList[0]])
  runtime.lastSent().answer({ code: 200 })
  expect(unsentEntries('TM1')).toHaveLength(1)
  expect(runtime.lastSent().data).toMatchObject({ gross: 6, pushRod: 2 })
  runtime.lastSent().answer({ code: 200 })
  expect(unsentEntries('TM1')).toEqual([])
  expect(runtime.shown).toEqual(['黄伟霖 Hole 1 已被记为7杆，以最新成绩为准'])
})
