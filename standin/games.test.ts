/*
 * Tests the score keeping of games with three users: two players and a stranger who doesn't play.
 * One test writes scores into a sample game as different players and ends it; the other makes a
 * game from its defaults and changes it piece by piece. Both share one server, but each works on a
 * game of its own. Every check reads the record back from the server, so it sees what was stored
 * and not what was sent.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import type { GameSetup, GolfRecordInfo } from '@/backend/game'
import { createServer } from './server'
import { samples } from './world/samples'

/**
 * One server for both tests; nothing here is reset between them.
 */
let server: Awaited<ReturnType<typeof createServer>>
/**
 * Token of the user who makes the requests unless another is named.
 */
let me: string
/**
 * Token of a second player of the sample game, who may write scores as well.
 */
let friend: string
/**
 * Token of a user who isn't a player in the sample game and so must not write in it.
 */
let stranger: string
/**
 * Covers the calls below search/golf alone. The token defaults to the first user's at the time of
 * the call.
 */
const ask = async (path: string, payload: object, token = me) =>
  (await server.inject({ method: 'POST', url: `/api/search/golf/${path}`, payload: { token, ...payload } })).json()
/**
 * Does not use ask, because the login lies under another path.
 */
const logIn = async (phone: string) => {
  const payload = { type: 0, phone, code: '1234' }
  return (await server.inject({ method: 'POST', url: '/api/user/centre/app/doLogin', payload })).json().data.token
}
/**
 * Reads the whole record as a given user, since what matters is that all players get the same one.
 */
const record = async (matchCode: string, token = me): Promise<GolfRecordInfo> =>
  (await ask('game/getGolfRecordInfo', { matchCode }, token)).data

// The logins run at the same time, but Promise.all keeps the order of the phone numbers, so each
// token lands in the right variable.
beforeAll(async () => {
  server = await createServer()
  ;[me, friend, stranger] = await Promise.all(['13800000001', '13800000003', '13800000005'].map(logIn))
})
afterAll(() => server.close())

// The steps build on each other: the game is started, written by two players and then ended, after
// which nobody can write.
it('keeps one record for all players, and lets nobody else write', async () => {
  // The code comes from the samples themselves, so the test follows if the sample gets another
  // one.
  const matchCode = samples.gameToStart.code
  // Writes one number of strokes for hole 12 to all players at once and gives back only the
  // answer's code, so a refusal can be compared with a success.
  const scores = async (holeNum: number, token: string) => {
    // The rows are found by the ids in the record, so it is read first. The stranger gets that far
    // too; what is refused him is the writing.
    const { golfRecordDTOS } = await record(matchCode, token)
    const userList = golfRecordDTOS!.map(({ id }) => ({ id, hole: 12, holeNum }))
    return (await ask('game/updateGolfRecordScore', { matchCode, userList }, token)).code
  }
  // Refused with valid ids and values, so it is the user who is turned away and not the request.
  expect(await scores(4, stranger)).toBe(500)
  // The players' scores follow only after this call, which starts the game.
  expect((await ask('game/addNewGolfRecord', { matchCode })).code).toBe(200)
  // The awaits in the array run one after the other: the friend writes 6, then the first user 7.
  // The last one counts, which the log below shows as well.
  expect([await scores(6, friend), await scores(7, me)]).toEqual([200, 200])
  // Read with the friend's token although the other player wrote last, to show that both see one
  // record.
  const { golfRecordDTOS, golfParInfoVO2, lookerList } = await record(matchCode, friend)
  // Scores are stored as strokes over par: 7 strokes on a par 4 read back as 3. Hole 12 is the
  // third hole of the second nine, hence hole3 of the second par table. Three equal entries mean
  // that every player's row was written.
  expect(golfRecordDTOS!.map(({ hole12 }) => hole12)).toEqual(Array(3).fill(7 - Number(golfParInfoVO2!.hole3)))
  expect(lookerList).toMatchObject([{ userName: '许岚' }])
  // The newest entry comes first in the log, so it must show the change from 6 to 7 and who made
  // it.
  expect((await ask('getGolfRecordLog', { dto: matchCode, pageNum: 1 })).data.list[0]).toMatchObject({
    beforeCount: 6,
    afterCount: 7,
    updateUser: '陈志远',
  })

  // The friend ends the game, so this is not kept for the user who opened it.
  expect((await ask('game/updateGolfRecord', { matchCode, state: 2 }, friend)).code).toBe(200)
  // Even a player is refused once the game has ended.
  expect(await scores(3, me)).toBe(500)
  // State 2 is an ended game, and the first user sees it although the friend ended it.
  expect((await record(matchCode)).state).toBe(2)
})

// Changes the game in three separate requests and checks after them that none undid what another
// had set.
it('makes a game out of its defaults and keeps what a later change does not name', async () => {
  // What the server suggests for a course is sent back unchanged in the next step, so the defaults
  // must be a complete setup by themselves.
  const setup: GameSetup = (await ask('game/setDefault', { golfId: 2 })).data
  const { data: matchCode } = await ask('game/addGolfRecord', setup)
  // A start on hole 14 that goes round past 18 to hole 1 and ends on 13: all 18 holes, each once.
  const order = [14, 15, 16, 17, 18, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13]
  // Two requests, each naming one thing: first the rules, then the order of holes.
  await ask('pk/getGolfPkSave', { matchCode, ruleList: [{ type: 1 }] })
  await ask('pk/getGolfPkSave', { matchCode, holesOrder: order.join() })
  // Holes 1 to 9 are A1 to A9 and 10 to 18 are B1 to B9. Hole 14 becomes B5 and hole 13 becomes
  // B4, so the text runs from B5 over B9 and A1 to B4.
  expect((await record(matchCode)).holeOrder).toMatch(/^B5,B6,B7,B8,B9,A1,.*,B4$/)
  // Asked with a matchCode instead of a course, the same call gives the stored setup of that game.
  const stored: GameSetup = (await ask('game/setDefault', { matchCode })).data
  expect(stored).toMatchObject({ matchCode, holesOrder: order.join(), userList: [{ userId: 1001 }] })
  // Sends the stored setup with its matchCode, so the same game is changed and no second one made.
  // The list names only the new player.
  await ask('game/addGolfRecord', { ...stored, userList: [{ userId: 1002 }] })
  const { golfRecordDTOS, holeOrder } = await record(matchCode)
  // The first player stays though the later list didn't name him, so users are added and not
  // replaced. The order of holes still starts at B5.
  expect([golfRecordDTOS!.map(({ userId }) => userId), holeOrder!.slice(0, 2)]).toEqual([[1001, 1002], 'B5'])
})
