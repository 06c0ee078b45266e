/*
 * Checks shared trip plans with two users, the maker of a plan and a friend. Both tests use one
 * server and the same logins; the first builds a plan of its own, the second works on the sample
 * plan 601, so neither disturbs the other. Plans are read again after each accepted change,
 * because the tests are about what was stored and not about what was sent.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import type { TripCard, TripCardPayer, TripCardSummary } from '@/backend/tripCard'
import { priced } from '@/rules/tripPayment'
import { createServer } from './server'

let server: Awaited<ReturnType<typeof createServer>>
let owner: string
let friend: string
const post = async (url: string, payload: object) =>
  (await server.inject({ method: 'POST', url: `/api/${url}`, payload })).json()
/**
 * Calls go out as the maker's unless another token is given.
 */
const ask = (path: string, payload: object, token = owner) => post(`search/tripCard/${path}`, { token, ...payload })
const logIn = async (phone: string) =>
  (await post('user/centre/app/doLogin', { type: 0, phone, code: '1234' })).data.token as string
const open = async (id: number): Promise<TripCard> => (await ask('openTripCard', { id })).data

beforeAll(async () => {
  server = await createServer()
  ;[owner, friend] = [await logIn('13800000001'), await logIn('13800000008')]
})
afterAll(() => server.close())

it('keeps a plan as its maker arranges it, and nobody else may', async () => {
  // No plan is named here, so the product starts a new one, which the list then shows first. The
  // second product names that plan.
  await ask('addProduct', { productType: '4', productId: 1 })
  const [{ id, title }] = (await ask('list', { productChk: -1, state: 0 })).data as TripCardSummary[]
  expect(title).toBe('三亚之行')
  await ask('addProduct', { tripCardId: id, productType: '1', productId: 3 })
  const card = await open(id)
  const [meal, course] = card.tcList[0].list
  // Changes the order and doubles the meal in one go. Friend and maker send the same text, so only
  // the caller can make the difference between refusal and success.
  const tripJson = JSON.stringify([{ ...card.tcList[0], list: [course, meal, meal] }])
  expect((await ask('saveTripCard', { ...card, tripJson }, friend)).msg).toBe('只有发起人可以修改行程')
  expect((await ask('saveTripCard', { ...card, tripJson })).code).toBe(200)
  const { list } = (await open(id)).tcList[0]
  // Places are numbered anew from 1, whatever numbers the entries were sent with.
  expect(list.map(({ name, no }) => [name, no])).toEqual([
    [course.name, 1],
    [meal.name, 2],
    [meal.name, 3],
  ])
  // Both copies keep the id of their product, so an entry is not identified by pdId alone. Taking
  // out the course leaves the two meals, which count as 2.
  expect(list[2].pdId).toBe(list[1].pdId)
  await ask('delProduct', { id: list[0].pdId })
  expect((await open(id)).productNum).toBe(2)
  expect((await ask('xunJia', { id })).msg).toContain('请设置出发日期')
})

it('takes the quoted price for everybody once', async () => {
  const card = await open(601)
  const me: TripCardPayer = { userId: 1008, userName: '梁家豪', realName: '梁家豪', toPay: true }
  // Works out the total by the shared price rule, as a caller would. A changed quote gives a total
  // that differs from the server's own and is refused.
  const prepare = (rows: TripCardPayer[], quote = card) => {
    const { rows: toPayUsers, total } = priced(rows, quote)
    const toPayInfo = { id: 601, orderCode: card.orderCode, ...total }
    return ask('toPay', { toPayUsers, toPayInfo }, friend)
  }
  const payers = async (): Promise<TripCardPayer[]> => (await ask('payUsers', { orderCode: card.orderCode })).data

  expect((await prepare([me], { ...card, priceOnline: 1 })).msg).toBe('费用已更新，请重新确认')
  // The first payer of the sample has paid already and cannot be charged again.
  const [paid] = await payers()
  expect((await prepare([{ ...paid, toPay: true }])).msg).toContain('已支付')

  // Preparing twice must leave one row for the friend, and only the later order code can still be
  // paid.
  const first = (await prepare([me])).data as string
  const orderCode = (await prepare([me])).data as string
  expect((await payers()).filter(({ userId }) => userId === 1008)).toHaveLength(1)
  const pay = (code: string) =>
    post('trade/wxpay/createqccode', { token: friend, payType: 1, orderType: 10, orderCode: code })
  expect((await pay(first)).msg).toContain('已失效')
  expect((await pay(orderCode)).prepayid).toBeTruthy()
})
