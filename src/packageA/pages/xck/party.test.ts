import { expect, it } from 'vitest'
import type { TripCardPayer } from '@/backend/tripCard'
import { candidates, partyAfter, sentRows, withCandidate, without } from './party'

const viewer = { userId: '1', userName: '陈志远', headPortrait: '', realName: '陈志远' }
const member = (userId: number) => ({ userId, name: `球友${userId}`, headPortrait: '' })
const payer = (id: number, userId: number, payState: number): TripCardPayer => ({ id, userId, payState })
const card = { userList: [1, 2, 3, 4].map(member) }
const ids = (list: { userId: number }[]) => list.map(({ userId }) => userId)

it('lists who waits for a payment, and offers the other members', () => {
  const payers = [payer(11, 2, 0), payer(12, 3, 1)]
  const rows = partyAfter([], payers, viewer)
  expect(rows.map(({ userId, toPay }) => [userId, toPay])).toEqual([
    [2, false],
    [1, true],
  ])
  expect(ids(candidates(rows, payers, card, viewer))).toEqual([4])
  // Who has paid has no place of his own any more, and friends without an account are nobody's "me".
  expect(partyAfter([], [payer(13, 1, 1)], viewer)).toEqual([])
  expect(partyAfter([], [payer(14, 0, 1)], { ...viewer, userId: '' })).toHaveLength(1)
})

it('brings back a record that was taken off the list', () => {
  const payers = [payer(11, 2, 0)]
  const all = partyAfter([], payers, viewer)
  const fewer = without(all, all[0])
  expect(fewer[0]).toMatchObject({ id: 11, isDel: 1, toPay: false })
  const [, , back] = candidates(fewer, payers, card, viewer)
  expect(back).toMatchObject({ id: 11, userId: 2 })
  expect(withCandidate(fewer, back, viewer)[0]).toMatchObject({ id: 11, isDel: 0, toPay: true })
})

it('brings back who was not known to the backend with his coupons', () => {
  const all: TripCardPayer[] = [{ userId: 1, toPay: true, couponIds: '7' }]
  const nobody = without(all, all[0])
  expect(sentRows(nobody)).toEqual([])
  const me = candidates(nobody, [], card, viewer).at(-1)!
  expect(withCandidate(nobody, me, viewer)).toMatchObject([{ userId: 1, toPay: true, couponIds: '7' }])
})

it('takes up the last attempt, and pays again for who was refunded', () => {
  const mine = { ...payer(11, 1, 0), couponIds: '7', couponMoney: 50 }
  const payers = [mine, payer(12, 2, 0), payer(13, 3, 0)]
  const rows = partyAfter([], payers, viewer, [payers[1]])
  expect(rows.map(({ toPay, couponIds }) => [toPay, couponIds])).toEqual([
    [true, '7'],
    [true, ''],
    [false, ''],
  ])
  const ended = [payer(11, 1, 5), payer(12, 2, 3)]
  const again = partyAfter([], ended, viewer)
  expect(again).toMatchObject([{ userId: 1, toPay: true }])
  expect(again[0].id).toBeUndefined()
  expect(ids(candidates(again, ended, card, viewer))).toEqual([2, 3, 4])
})

it('keeps what was chosen when payers are read anew, without those who have been paid for', () => {
  const rows: TripCardPayer[] = [
    { userId: 1, toPay: true, isShareRoom: 0 },
    { userId: 2, toPay: true },
    { userId: 0, toPay: true, realName: '赵老师' },
  ]
  const payers = [payer(11, 1, 0), payer(12, 2, 1), payer(13, 0, 0), payer(14, 3, 0)]
  expect(partyAfter(rows, payers, viewer)).toEqual([
    { userId: 1, toPay: true, isShareRoom: 0, id: 11 },
    { userId: 0, toPay: true, realName: '赵老师' },
    expect.objectContaining({ id: 14, toPay: false }),
  ])
  expect(ids(candidates(partyAfter(rows, payers, viewer), payers, card, viewer))).toEqual([4])
})
