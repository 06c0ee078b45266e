import { afterAll, beforeAll, expect, it } from 'vitest'
import { addDays, today } from '@/rules/days'
import { createServer } from './server'

/**
 * The type is taken from createServer, which is asynchronous, so Awaited gives the server itself
 * and not its promise.
 */
let server: Awaited<ReturnType<typeof createServer>>
/**
 * Empty until beforeAll has logged in; the login request itself goes out with this empty token.
 */
let token = ''
/**
 * The payload is spread after the token, so a test can send another one: the count of followers
 * below is asked for with an empty token. inject hands the request to the server without opening a
 * port.
 */
const ask = async (path: string, payload: object = {}) =>
  (await server.inject({ method: 'POST', url: '/api/' + path, payload: { token, ...payload } })).json()

// The server has to exist before the login, and the login must be done before any test, because
// the tests read the token at the time of each request.
beforeAll(async () => {
  server = await createServer({ payDelay: 0 })
  token = (await ask('user/centre/app/doLogin', { type: 0, phone: '13800000005', code: '1234' })).data.token
})
afterAll(() => server.close())

// Books first and buys afterwards, because the last step looks for both among the user's orders.
it('books a coach once for a time, and puts the appointment and a bought class among the orders', async () => {
  const { data: coach } = await ask('search/college/getCoachInfo', { id: 5 })
  // The time is counted from today, two days ahead, so the booking never lies in the past whenever
  // the test is run.
  const wish = {
    coachId: coach.id,
    reserveCount: 1,
    reserveName: '许岚',
    reservePhone: '13800000005',
    reserveTime: `${addDays(today(), 2)} 10:00`,
  }
  // The same wish is sent twice without a change. The first makes the appointment, and the second
  // must fail because the time is now taken.
  expect(await ask('search/college/addCoachReserve', wish)).toMatchObject({ code: 200 })
  expect(await ask('search/college/addCoachReserve', wish)).toMatchObject({ code: 500 })

  // The order gives only a code. The code is turned into a payment, and the payment's prepayid is
  // what the sandbox needs to mark it as paid.
  const { data: orderCode } = await ask('search/college/addCollegeClassOrder', { id: 2 })
  const payment = await ask('trade/wxpay/createqccode', { orderType: 3, payType: 1, orderCode })
  // Plays the part of the payment app. It is posted straight to the server, since its path lies
  // outside /api/.
  await server.inject({ method: 'POST', url: `/files/sandbox/paid/${payment.prepayid}` })
  // An array in toMatchObject must have the same length, so this also says that the user has no
  // other class.
  expect((await ask('search/college/getCollegeClassListOrder', { page: 1 })).data.list).toMatchObject([{ id: 2 }])

  // Sends -1 for type and state, with an empty keyword, so the list isn't narrowed to one kind
  // before the types are looked at.
  const orders = await ask('user/centre/getOrderList', { type: -1, state: -1, keyWord: '', pageNum: 1 })
  const kinds = orders.data.list.map(({ type }: { type: number }) => type)
  // arrayContaining asks for both types in any order and lets other orders stand beside them.
  expect(kinds).toEqual(expect.arrayContaining([6, 7]))
})

// Follows a college, compares its first article before and after reading and liking, and then
// stops following to see the count go down.
it('counts reads and likes, and lists what followed colleges say', async () => {
  // A function and not a value, because the list has to be asked for again after every change.
  const feed = async () => (await ask('search/college/getUserCollectCollegeArticle', { pageNum: 1 })).data.list
  // The user follows no college yet, so this shows that the articles below come from the follow
  // and not from elsewhere.
  expect(await feed()).toEqual([])
  await ask('user/centre/addCollect', { collectId: 2, type: 5 })
  // Taken after following but before reading, so that the later numbers can be compared with it
  // whatever the samples start with.
  const [before] = await feed()
  // Opening the article is what counts as a read; asking for the list three times in this test
  // adds nothing to readNum.
  await ask('search/college/getCollegeArticleInfo', { id: before.id })
  // Liked twice on purpose: the second like by the same user must not count again. From 10 likes
  // the article goes to 11 and not to 12.
  await ask('search/college/addArticleLike', { id: before.id })
  await ask('search/college/addArticleLike', { id: before.id })
  const [after] = await feed()
  // Compared with the earlier numbers instead of fixed ones, so the sample articles can change
  // without breaking the test.
  expect(after).toMatchObject({ isLike: true, likeNum: before.likeNum + 1, readNum: before.readNum + 1 })
  // Who isn't logged in sees everybody who follows, too.
  const followers = async () => (await ask('search/college/getCollegeInfo', { id: 2, token: '' })).data.collectNum
  // Taken while the user still follows the college, so his own follow is part of the count.
  const count = await followers()
  await ask('user/centre/deleteCollect', { collectId: 2, type: 5 })
  // Exactly one fewer: removing the follow takes away the user's own and leaves the others.
  expect(await followers()).toBe(count - 1)
})

// The wrong code comes first, while there is no application yet; otherwise the check for null in
// between would prove nothing.
it('takes an application with the right code only', async () => {
  // The state of -1 is sent on purpose: the stored application must come back with state 0, so the
  // server sets it and doesn't take it from the request.
  const coach = { type: 7, state: -1, userName: '许岚', phone: '13800000005', company: '云栖湖高尔夫学院' }
  expect((await ask('user/centre/addUserSettled', { ...coach, verificationcode: '9' })).code).toBe(500)
  // Shows that the refused attempt left nothing behind, not merely that it answered with an error.
  expect((await ask('user/centre/getUserSettledInfo')).data).toBeNull()
  expect((await ask('user/centre/addUserSettled', { ...coach, verificationcode: '1234' })).code).toBe(200)
  expect((await ask('user/centre/getUserSettledInfo')).data).toMatchObject({ type: 7, state: 0 })
})
