import { beforeEach, expect, it, vi } from 'vitest'
import { runtime } from '../../../tests/runtime'
import type { AskOf, CallName, ServerAnswer } from '@/backend'

type Answers = typeof import('./paidAnswers')
type Payments = typeof import('./paidFor')
let { correct, beginPayment, earlierPayment, justPaid, latePlaces, noteKnown, placesPaidFor, rememberPaidFor } =
  {} as Answers & Payments

/** The app as it starts: only what the phone keeps is there. */
async function restart() {
  vi.resetModules()
  // As storage does: nothing is shared with what was written.
  runtime.stored.set('paidFor', JSON.parse(JSON.stringify(runtime.stored.get('paidFor') ?? '')))
  ;({ correct } = await import('./paidAnswers'))
  ;({ beginPayment, earlierPayment, justPaid, latePlaces, noteKnown, placesPaidFor, rememberPaidFor } =
    await import('./paidFor'))
}
const minute = 60_000
const now = vi.spyOn(Date, 'now')
beforeEach(() => {
  now.mockReturnValue(1000 * minute)
  runtime.stored.set('userId', 7)
  return restart()
})

const place = (id: number, userId = 0, payState = 0) => ({ id, userId, payState })
const pay = (code: string, amount = 0) => beginPayment(code, amount)(true)
type Places = ReturnType<typeof place>[]
/** The ids of the places that the backend is late with. */
function late(...places: Places) {
  noteKnown('A1', places)
  return latePlaces('A1', places).late.map(({ id }) => id)
}

it('finds the places again that the user wanted to pay, until one is paid', async () => {
  rememberPaidFor('A1', [place(1, 7), place(2), place(5, 9)])
  await restart()
  const ids = (...places: Places) => placesPaidFor('A1', places).map(({ id }) => id)

  expect(ids(place(1, 7), place(2), place(3), place(4, 8), place(5, 9))).toEqual([1, 2, 5])
  expect(ids(place(1, 7, 1), place(2), place(3))).toEqual([])
  expect(ids(place(1, 7), place(2), place(4, 8, 1))).toEqual([1, 2])
  expect(placesPaidFor('another', [place(1, 7)])).toEqual([])
  // Somebody else logs in on this phone.
  runtime.stored.set('userId', 9)
  expect(ids(place(1, 7), place(2), place(5, 9))).toEqual([])
})

it('calls places paid from the payment on until the backend does, or until it is plainly late', async () => {
  rememberPaidFor('A1', [place(1, 7)], 'A1P1')
  expect(late(place(1, 7), place(2, 8))).toEqual([])
  pay('A1P1')
  await restart()
  expect(late(place(1, 7), place(2, 8))).toEqual([1])
  // A friend as well, before the backend knows of the first payment.
  rememberPaidFor('A1', [place(2, 8)], 'A1P2')
  expect(late(place(1, 7), place(2, 8))).toEqual([1])
  pay('A1P2')
  expect(late(place(1, 7), place(2, 8))).toEqual([1, 2])
  now.mockReturnValue(999 * minute)
  expect(late(place(1, 7), place(2, 8))).toEqual([])
  now.mockReturnValue(1011 * minute)
  expect(late(place(1, 7), place(2, 8))).toEqual([])
})

const nobody = { userId: 0 }
it.each<[string, sent: object[][], paid: number[][], loaded: Places, ids: number[]]>([
  ['one of two nameless places', [[place(1, 7), place(2), place(3)]], [[1]], [place(1, 7, 1), place(2), place(3)], [2]],
  ['a new nameless place', [[nobody, nobody]], [[0]], [place(1, 7, 1), place(2), place(3)], [2]],
  [
    'a friend, while the backend knows of oneself',
    [
      [place(1, 7), place(2, 8)],
      [place(1, 7), place(2, 8)],
    ],
    [[0], [1]],
    [place(1, 7, 1), place(2, 8)],
    [2],
  ],
  [
    'a nameless place after another one that is known',
    [
      [place(1), place(2), place(3)],
      [place(1), place(2), place(3)],
    ],
    [[0], [1]],
    [place(1, 0, 1), place(2), place(3)],
    [2],
  ],
  ['somebody who was refunded before', [[place(1, 8, 5), { userId: 8 }]], [[1]], [place(1, 8, 5), place(2, 8)], [2]],
])('tells places apart: %s', (_case, sent, paid, loaded, ids) => {
  for (const [index, places] of sent.entries()) {
    const wanted = paid[index].map(at => places[at])
    rememberPaidFor('A1', wanted, `P${index}`, places)
    pay(`P${index}`, 100)
  }
  expect([late(...loaded), latePlaces('A1', loaded).amount]).toEqual([ids, 100])
  // Once it knows of all, none is late any more: whoever is refunded then may be paid for again.
  expect(late(...loaded.map(one => ({ ...one, payState: 1 })))).toEqual([])
  expect(late(...loaded.map(one => ({ ...one, payState: 0 })))).toEqual([])
})

it('remembers for a day what may have been paid, also when the phone has ended the app', async () => {
  rememberPaidFor('A1', [place(1, 7)], 'P1')
  const ended = beginPayment('P1', 680)
  await restart()
  rememberPaidFor('A1', [place(2, 8)], 'P2')
  rememberPaidFor('A1', [place(1, 7), place(2, 8)], 'P3')
  expect([earlierPayment('P2'), earlierPayment('P3')]).toEqual([undefined, expect.objectContaining({ code: 'P1' })])
  now.mockReturnValue(2000 * minute)
  expect(earlierPayment('P3')).toBeDefined()
  now.mockReturnValue(2441 * minute)
  expect(earlierPayment('P3')).toBeUndefined()
  ended(false)
})

it('counts a success whatever came before and after it', () => {
  const ended = beginPayment('A1', 680)
  ended(false)
  expect(earlierPayment('A1')).toBeUndefined()
  ended(true)
  ended(false)
  expect(justPaid('A1')).toBe(true)
})

function loaded<P extends CallName>(path: P, data: object, ask = {}) {
  const answer = { statusCode: 200, data: { code: 200, data } }
  correct(path, ask as AskOf<P>, answer as unknown as ServerAnswer<P>)
  return answer.data.data
}

it.each([
  ['a class', 'user/centre/getCollegeClassOrder', { orderCode: 'P1', state: 0 }, { state: 1 }],
  ['an extra charge', 'user/centre/userGoodsNoPay', { childOrderCode: 'P1', title: '球童费' }, null],
  [
    'a tee time that is paid at the club',
    'user/centre/getGolfOrderInfo',
    { orderCode: 'P1', payPrice: 0, golfOrderUserVOS: [{ payState: 0, priceOnline: 0, priceOffline: 380 }] },
    { orderType: '球会现付', payPrice: 380, golfOrderUserVOS: [{ stateName: '已预约', payWay: 4 }] },
  ],
  [
    'a package',
    'search/setMeal/getSetMealOrderInfo',
    { orderCode: 'P1', payState: 0, payPrice: 0, userList: [{ isSelf: 1, payState: 0 }] },
    { payState: 1, payPrice: 580 },
  ],
  [
    'a combination',
    'user/centre/getCombinationOrder',
    { orderCode: 'P1', state: 1, combinationUserVOS: [{ payId: 0 }] },
    { state: 2 },
  ],
] as const)('%s reads paid before the backend knows', (_name, path, old, known) => {
  expect(loaded(path, structuredClone(old))).toEqual(old)
  pay('P1', 580)
  if (known) expect(loaded(path, old)).toMatchObject(known)
  else expect(loaded(path, old)).toBeNull()
})
