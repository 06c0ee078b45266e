import { describe, expect, it } from 'vitest'
import type { TripCardPayer } from '@/backend/tripCard'
import { discountOf, leavesSomebodyAlone, priced } from './tripPayment'

const quote = { priceOnline: 400, priceOnlineSingle: 100, priceOffline: 50, priceOfflineSingle: 20 }
const me: TripCardPayer = { userId: 1, toPay: true }
const friend: TripCardPayer = { userId: 2, toPay: true }

describe('what a group pays for a trip', () => {
  it('adds up rooms and coupons of those who are paid for', () => {
    expect(priced([me], quote).total).toMatchObject({ priceOnlineTotal: 400, priceOfflineTotal: 50 })
    expect(priced([me, friend], quote).total).toMatchObject({ priceOnlineTotal: 800, priceOfflineTotal: 100 })

    const { rows, total } = priced([{ ...me, isShareRoom: 0, couponMoney: 50 }, friend, { userId: 3 }], quote)
    expect(rows[0]).toMatchObject({ priceOnlineTotal: 450, priceOfflineTotal: 70 })
    expect(rows[2]).toEqual({ userId: 3 })
    expect(total).toEqual({
      priceOnline: 800,
      priceOnlineSingle: 100,
      priceOnlineTotal: 850,
      priceOffline: 100,
      priceOfflineSingle: 20,
      priceOfflineTotal: 120,
    })
    expect(discountOf(total)).toBe(50)
  })

  it('reckons in cents and never pays anybody out', () => {
    expect(priced([{ ...me, couponMoney: 50 }], { priceOnline: '128.8' }).total.priceOnlineTotal).toBe(78.8)
    expect(priced([{ ...me, couponMoney: 500 }, friend], quote).total.priceOnlineTotal).toBe(400)
    expect(priced([me], {}).total.priceOnlineTotal).toBe(0)
  })
})

it('pays for somebody without a partner only while another one may still share', () => {
  const paid = (isShareRoom: 0 | 1, payState = 1) => ({ userId: 9, payState, isShareRoom })
  const cases: [rows: TripCardPayer[], payers: TripCardPayer[], alone: boolean][] = [
    [[me], [], true],
    [[me, friend], [], false],
    [[{ ...me, isShareRoom: 0 }], [], false],
    [[me, { userId: 3 }], [], false],
    [[me, { userId: 3, isDel: 1 }], [], true],
    [[me], [paid(1)], false],
    [[me], [paid(0)], true],
    [[me], [paid(1, 5)], true],
  ]
  for (const [rows, payers, alone] of cases) expect(leavesSomebodyAlone(rows, payers)).toBe(alone)
  expect(leavesSomebodyAlone([me], [], true)).toBe(false)
})
