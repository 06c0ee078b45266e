import { describe, expect, it, vi } from 'vitest'
import type { GolfOrderUser } from '@/backend/golfOrder'
import { feeOf, isFinal, ownTotals, refusedRefund, shareState } from './rules'

const share = (given: Partial<GolfOrderUser> = {}): GolfOrderUser => ({
  childOrderId: 1,
  userId: 7,
  payUserId: 7,
  payState: 1,
  payWay: 1,
  ...given,
})

describe('what the user pays in all', () => {
  const old = { reservePrice: 700, totalPrice: 650 }
  it.each<[string, Partial<GolfOrderUser>, [online: number, offline: number, saved: number]]>([
    ['a share paid in two parts', { priceOnline: 100.1, priceOffline: 442, specialPrice: 50.2 }, [100.1, 442, 50.2]],
    ['a share that coupons cover', { priceOnline: 0, specialPrice: 300, totalPrice: 300 }, [0, 0, 300]],
    ['an old share paid by WeChat', old, [650, 0, 50]],
    ['an old share paid by Alipay', { ...old, payWay: 2 }, [650, 0, 50]],
    ['an old share paid at the club', { ...old, payWay: 4 }, [0, 650, 50]],
    ['a share under review', { priceOnline: 680, payState: 4 }, [680, 0, 0]],
    ['a refunded share', { priceOnline: 680, payState: 5 }, [0, 0, 0]],
    ['a share that somebody else pays', { priceOnline: 680, payUserId: 8 }, [0, 0, 0]],
  ])('%s', (_, given, [priceOnline, priceOffline, discountPrice]) => {
    expect(ownTotals([share(given)], '7')).toEqual({ priceOnline, priceOffline, discountPrice })
  })
})

it.each([
  ['both parts', { priceOnline: 100, priceOffline: 442 }, '￥100+现付￥442'],
  ['at the club only', { priceOnline: 0, priceOffline: 380 }, '现付￥380'],
  ['one old price', { totalPrice: 650 }, '￥650'],
  ['one old price at the club', { totalPrice: 650, payWay: 4 as const }, '现付￥650'],
])('the price of a share: %s', (_, given, amount) => expect(feeOf(share(given)).amount).toBe(amount))

it.each([
  [4, 1, '退款审核中'],
  [4, 4, '取消审核中'],
  [5, 2, '已退款'],
  [5, 4, '已取消'],
  [6, 1, '已支付'],
] as const)('state %s paid by way %s reads %s', (payState, payWay, text) =>
  expect(shareState(share({ payState, payWay, stateName: '已支付' })).text).toBe(text),
)

describe('a tee time at ten', () => {
  const order = { reserveDate: '2027-01-09', reserveTime: '10:00' }
  const at = (text: string) => new Date(`${text}:00+08:00`).getTime()
  it.each([
    ['two days before', '2027-01-07T10:00', false, ''],
    ['the evening before', '2027-01-08T20:00', false, '开球前24小时不能取消，请联系在线客服'],
    ['in the night', '2027-01-09T01:01', true, '开球前24小时不能取消，请联系在线客服'],
    ['after the start', '2027-01-09T10:01', true, '已过开球时间不能取消，请联系在线客服'],
  ])('%s', (_, now, final, refused) => {
    expect(isFinal(order, at(now))).toBe(final)
    expect(refusedRefund(order, at(now))).toBe(refused)
  })
  it.each(['Asia/Tokyo', 'Pacific/Auckland', 'Asia/Bangkok'])('can be refunded as long in %s', zone => {
    vi.stubEnv('TZ', zone)
    const lastCancelTime = '2027-01-08 10:00:00'
    expect(isFinal({ ...order, lastCancelTime }, at('2027-01-08T09:59'))).toBe(false)
    expect(refusedRefund(order, at('2027-01-08T09:59'))).toBe('')
    vi.unstubAllEnvs()
  })
  it('is final once the club says so', () => {
    const now = at('2027-01-02T12:00')
    expect(isFinal({ ...order, lastCancelTime: '2027-01-02 11:59:00' }, now)).toBe(true)
    expect(isFinal({ ...order, cannotCancel: true }, now)).toBe(true)
  })
})
