import { beforeEach, expect, it, vi } from 'vitest'
import '../../tests/runtime'
import type { AskOf, CallName, ServerAnswer } from '@/backend'

type Answers = typeof import('./paidAnswers')
type Payments = typeof import('./paidFor')
let { correct, markPaid, placesPaidFor, rememberPaid, rememberPaidFor } = {} as Answers & Payments

/** The app as it starts: only what the phone keeps is there. */
async function restart() {
  vi.resetModules()
  ;({ correct } = await import('./paidAnswers'))
  ;({ markPaid, placesPaidFor, rememberPaid, rememberPaidFor } = await import('./paidFor'))
}
beforeEach(restart)

const place = (id: number, userId = 0, payState = 0) => ({ id, userId, payState })
const paid = { payState: 1 }

it('finds the places again that the user wanted to pay, until one is paid', async () => {
  rememberPaidFor('A1', [{ userId: 7 }, { userId: null }, { userId: '9' }])
  await restart()
  const ids = (...places: ReturnType<typeof place>[]) => placesPaidFor('A1', places).map(({ id }) => id)

  expect(ids(place(1, 7), place(2), place(3), place(4, 8), place(5, 9))).toEqual([1, 2, 5])
  expect(ids(place(1, 7, 1), place(2), place(3))).toEqual([])
  expect(ids(place(1, 7), place(2), place(4, 8, 1))).toEqual([1, 2])
  expect(placesPaidFor('another', [place(1, 7)])).toEqual([])
})

it('calls places paid from the payment on until the backend does, or until it plainly has not come', async () => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(0)
  const load = (...places: ReturnType<typeof place>[]) => {
    markPaid('A1', places, paid)
    return places.map(({ payState }) => payState)
  }
  rememberPaidFor('A1', [{ userId: 7 }], 'A1P1')
  expect(load(place(1, 7), place(2, 8))).toEqual([0, 0])
  now.mockReturnValue(1)
  rememberPaid('A1P1')
  await restart()
  expect(load(place(1, 7), place(2, 8))).toEqual([1, 0])
  // A friend as well, before the backend knows of the first payment.
  rememberPaidFor('A1', [{ userId: 8 }], 'A1P2')
  expect(load(place(1, 7), place(2, 8))).toEqual([1, 0])
  rememberPaid('A1P2')
  expect(load(place(1, 7), place(2, 8))).toEqual([1, 1])
  now.mockReturnValue(11 * 60_000)
  expect(load(place(1, 7), place(2, 8))).toEqual([0, 0])

  rememberPaid('A1P2')
  expect(load(place(1, 7, 1), place(2, 8, 1), place(3, 9))).toEqual([1, 1, 0])
  // Somebody who was refunded may join again.
  expect(load(place(1, 7), place(4, 8))).toEqual([0, 0])
  now.mockRestore()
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
  expect(loaded(path, old)).toEqual(old)
  rememberPaid('P1', 580)
  if (known) expect(loaded(path, old)).toMatchObject(known)
  else expect(loaded(path, old)).toBeNull()
})
