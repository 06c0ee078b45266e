/*
 * Checks the points of a match by sending requests to a server inside the test process. All tests
 * share one server, two logins and one match, and they depend on their order: the first two expect
 * two stored rules, the second removes the rule it adds, and the last replaces the whole list.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import type { GolfRecordInfo } from '@/backend/game'
import type { PkRule, PkScoreSheet, StoredPkSettings } from '@/backend/pk'
import { createServer } from './server'
import { samples } from './world/samples'

let server: Awaited<ReturnType<typeof createServer>>
let me: string
let stranger: string
const matchCode = samples.gameOn.code
/**
 * `me` is read at each call, so the default works although it is assigned later. The result is the
 * JSON body, which means that the codes 200 and 500 expected below are its `code` field, not the
 * HTTP status.
 */
const ask = async (path: string, payload: object = {}, token = me) => {
  const answer = await server.inject({
    method: 'POST',
    url: `/api/search/golf/${path}`,
    payload: { token, matchCode, ...payload },
  })
  return answer.json()
}
const logIn = async (phone: string) => {
  const payload = { type: 0, phone, code: '1234' }
  return (await server.inject({ method: 'POST', url: '/api/user/centre/app/doLogin', payload })).json().data.token
}

beforeAll(async () => {
  // The server has to exist before the logins, which send their requests through it.
  server = await createServer()
  ;[me, stranger] = await Promise.all(['13800000001', '13800000007'].map(logIn))
})
afterAll(() => server.close())

/**
 * Missing points count as nothing: 2, null and -2 give 0.
 */
const sum = (values: (number | null | undefined)[]) => values.reduce<number>((all, value) => all + (value ?? 0), 0)

it('tells the same points on the card and on the score sheet', async () => {
  const card: GolfRecordInfo = (await ask('game/getGolfRecordInfo')).data
  const { scoreList }: PkScoreSheet = (await ask('pk/getGolfPkScore')).data
  const places = ['score1', 'score2', 'score3', 'score4'] as const
  expect(scoreList).toHaveLength(2)
  // Entry by entry, the card must show for each place the sum over both rules, and the four places
  // must cancel out, as 3, -1, -1 and -1 do.
  card.golfPkScoreListItemVOS!.forEach((marks, index) => {
    for (const place of places)
      expect(marks[place] ?? 0).toBe(sum(scoreList!.map(rule => rule.itemList![index][place])))
    expect(sum(places.map(place => marks[place]))).toBe(0)
  })
  // The last row of each rule holds its totals; added up over the rules they must equal the card's
  // final points.
  const totals = scoreList!.map(({ itemList }) => itemList!.at(-1)!)
  expect(card.gamePkScore).toEqual(places.map(place => sum(totals.map(total => total[place]))))
  // Zeros everywhere would pass the checks above, so one total has to differ from zero.
  expect(totals[0].score1).not.toBe(0)
  // Ten holes are played: the sides of the eleventh are known.
  expect(card.listTPM).toHaveLength(11)
})

it('numbers new rules, and keeps private ones from who takes no part', async () => {
  const rules = async (token = me): Promise<StoredPkSettings> => (await ask('pk/getGolfPk', {}, token)).data
  const { ruleList } = await rules()
  // Id 0 marks a rule as new; the server is expected to give it a positive one.
  const rule: PkRule = { id: 0, type: 1, number: 2, userId1: 1003, userId2: 1004 }
  expect((await ask('pk/getGolfPkSave', { ruleList: [...ruleList!, rule] }, stranger)).code).toBe(500)
  expect((await ask('pk/getGolfPkSave', { ruleList: [...ruleList!, rule], isPrivate: '0' })).code).toBe(200)
  const saved = (await rules()).ruleList!
  expect(saved).toHaveLength(3)
  expect(saved[2].id).toBeGreaterThan(0)
  // The three reads answer an outsider differently: the settings come with an empty list, the
  // score sheet is refused, and the card leaves its points out.
  expect(await rules(stranger)).toMatchObject({ isPrivate: 0, ruleList: [] })
  expect((await ask('pk/getGolfPkScore', {}, stranger)).code).toBe(500)
  expect((await ask('game/getGolfRecordInfo', {}, stranger)).data.gamePkScore).toBeUndefined()
  expect((await ask('pk/delGolfPkRule', { id: saved[2].id })).code).toBe(200)
  expect((await rules()).ruleList).toHaveLength(2)
})

it('takes from the losers what the winners get, in every kind of match', async () => {
  const ids = { userId1: 1001, userId2: 1002, userId3: 1003, userId4: 1004 }
  const common = { id: 0, ...ids, pointspreadType1: 1, pointSpread1: 3, topholeType: 2, bdTypeId: 1 }
  // Each entry is laid over `common`, so it names only what sets its kind apart and wins where
  // both have a field.
  const kinds: Partial<PkRule>[] = [
    { type: 1, number: 2, rewardTypeRf: 2 },
    { type: 2, number: 3, rewardTypeRg: 2 },
    { type: 9, number: 4, hole4LetrodType2: 2 },
    { type: 4, number: 3, ddzType: 1 },
    { type: 4, number: 3, ddzType: 2, rewardTypeRg: 3 },
    { type: 4, number: 4, ddzType: 3, fzUserId1: 1001, fzUserId2: 1004 },
    { type: 5, number: 4, fzTypeId: 0, fzUserId1: 1002, fzUserId2: 1003 },
    { type: 5, number: 4, fzTypeId: 1, fzUserId1: 1001, fzUserId2: 1002 },
  ]
  await ask('pk/getGolfPkSave', { ruleList: kinds.map(kind => ({ ...common, ...kind })), chuFaPaiMing: '' })
  const { scoreList }: PkScoreSheet = (await ask('pk/getGolfPkScore')).data
  const places = ['score1', 'score2', 'score3', 'score4'] as const
  for (const { itemList } of scoreList!) {
    // Compared with a tolerance, since shared points need not be whole numbers.
    for (const row of itemList!) expect(sum(places.map(place => row[place]))).toBeCloseTo(0)
    // A rule that scored nothing would also add up to zero, so each must leave somebody with
    // points.
    expect(places.some(place => itemList!.at(-1)![place])).toBe(true)
  }
})
