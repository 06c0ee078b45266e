import { describe, expect, it } from 'vitest'
import type { SetMealOrderUser } from '@/backend/setMealOrder'
import {
  aSlot,
  chips,
  couponsOfOthers,
  fullReason,
  lastStaysReason,
  loadedSlots,
  priced,
  savedOnly,
  sentSlots,
  staysReason,
  storedLines,
  togglePay,
  totals,
  withCoupon,
  withFriend,
  withInvitation,
  withOwnSlot,
  withPaidPlaces,
  withoutClaim,
  withPlace,
  type Slot,
} from './slots'
import { anonymousRefusal, orderCodeOf, saleRefusal } from './submit'

const me = { userId: 1, name: '陈志远', isSelf: 1 }
const friend = { userId: 2, name: '林晓' }
const cash = (couponId: number, money: number) => ({ couponId, couponName: `${money}元`, type: 3, money })
const slots = (...given: SetMealOrderUser[]) => given.map(aSlot)
const names = (list: Slot[]) => list.map(({ userName }) => userName)

describe('the slot of whoever opens the page', () => {
  const free = { childOrderId: 9, userId: 0, userName: '微信邀请', wxCode: 'a', payState: 0 }
  const open = (wxCode: string, fromUserId = 2) => withOwnSlot(slots(free), me, { wxCode, fromUserId })

  it.each([
    { rule: 'is the free one with his code', wxCode: 'a', all: ['陈志远'] },
    { rule: 'is a new one without the code', wxCode: 'b', all: ['微信邀请', '陈志远'] },
    { rule: 'is a new one for the inviter himself', wxCode: 'a', from: 1, all: ['微信邀请', '陈志远'] },
  ])('$rule', ({ wxCode, from = 2, all }) => {
    const own = open(wxCode, from)
    expect(names(own.slots)).toEqual(all)
    expect(own.slots.at(-1)).toMatchObject({ userId: 1, checkPay: 1, hasCouponCanUse: true })
    expect(withOwnSlot(own.slots, me, { wxCode, fromUserId: from }).slots).toBe(own.slots)
  })

  it('is the one meant for him once the order is made, though he got another while it was not', () => {
    const early = withOwnSlot([], me, { wxCode: 'a', fromUserId: 2 }).slots
    const later = withOwnSlot(loadedSlots([free], early), me, { wxCode: 'a', fromUserId: 2 })
    expect(later.slots.map(({ childOrderId, userId }) => [childOrderId, userId])).toEqual([[9, 1]])
  })

  it('is the free one again for who was refunded, and a new one when that is gone', () => {
    const refunded = { childOrderId: 8, userId: 1, userName: '陈志远', payState: 2 }
    const link = { wxCode: 'a', fromUserId: 2 }
    const back = withOwnSlot(slots(refunded, free), me, link)
    expect(back.taken).toMatchObject({ childOrderId: 9, userId: 1, checkPay: 1 })
    const late = withOwnSlot(slots(refunded), me, link)
    expect(late.slots.map(({ payState, checkPay }) => [payState, checkPay])).toEqual([
      [2, undefined],
      [undefined, 1],
    ])
    // The new one is no longer the refunded one when the order is loaded again.
    expect(loadedSlots([refunded], late.slots)).toHaveLength(2)
    // Who only looks at his order buys nothing.
    expect(withOwnSlot(slots(refunded), me, { wxCode: '', fromUserId: '' }).slots).toHaveLength(1)
  })

  it('is a new one when somebody was faster', () => {
    const { slots, taken } = open('a')
    expect(withoutClaim(slots, taken!, me).map(({ userId, checkPay }) => [userId, checkPay])).toEqual([
      [0, 0],
      [1, 1],
    ])
  })
})

it('keeps invited places that the order does not know yet', () => {
  const page = slots({ userId: 1 }, { userName: '微信邀请', wxCode: 'a' }, { userName: '微信邀请', wxCode: 'b' })
  const saved = [
    { childOrderId: 1, userId: 1 },
    { childOrderId: 2, userId: 0, wxCode: 'a' },
  ]
  expect(loadedSlots(saved, page).map(({ childOrderId, wxCode }) => [childOrderId, wxCode])).toEqual([
    [1, undefined],
    [2, 'a'],
    [undefined, 'b'],
  ])
})

it('keeps what was chosen for open places when the order is loaded again', () => {
  const page = slots(
    { userId: 1, checkPay: 1, couponOrderId: 7 },
    { userName: '通知球友', checkPay: 1 },
    { userName: '微信邀请', wxCode: 'a', checkPay: 1 },
  )
  const saved = [
    { childOrderId: 1, userId: 1, payState: 0 },
    { childOrderId: 2, userId: 0, payState: 0 },
    { childOrderId: 3, userId: 5, wxCode: 'a', payState: 1 },
  ]
  const loaded = loadedSlots(saved, page, true)
  expect(loaded.map(({ childOrderId, checkPay, couponOrderId }) => [childOrderId, checkPay, couponOrderId])).toEqual([
    [1, 1, 7],
    [2, 1, undefined],
    [3, undefined, undefined],
  ])
  expect(loaded.map(({ key }) => key)).toEqual(page.map(({ key }) => key))
})

it('pays for nobody because somebody wanted to pay for him when the order was sent', () => {
  const saved = [
    { childOrderId: 1, userId: 1, payState: 0, checkPay: 0 },
    { childOrderId: 2, userId: 2, payState: 0, checkPay: 1 },
  ]
  const { slots } = withOwnSlot(loadedSlots(saved), me, { wxCode: '', fromUserId: '' })
  expect(slots.map(({ checkPay }) => checkPay)).toEqual([1, undefined])
})

it('leaves who logs in in place of somebody else nothing to pay but his own share', () => {
  const first = withPaidPlaces(slots({ childOrderId: 1, userId: 2, isSelf: 1, checkPay: 1, couponOrderId: 7 }), 2, '')
  const { slots: now } = withOwnSlot(savedOnly(first), me, { wxCode: '', fromUserId: '' })
  expect(now.map(({ userId, isSelf, checkPay, couponOrderId }) => [userId, isSelf, checkPay, couponOrderId])).toEqual([
    [2, 0, undefined, 0],
    [1, 1, 1, undefined],
  ])
})

it('pays the own open share of an order unless the user has said no', () => {
  const own = (checkPay?: number) =>
    withOwnSlot(slots({ childOrderId: 1, userId: 1, payState: 0, checkPay }), me, { wxCode: '', fromUserId: '' })
  expect([own().slots[0].checkPay, own(0).slots[0].checkPay]).toEqual([1, 0])
})

describe('what is paid now', () => {
  const two = priced(withFriend(withOwnSlot([], me, { wxCode: '', fromUserId: '' }).slots, friend), { share: 100000 })
  const after = (change: (list: Slot[]) => Slot[], price = { share: 100000 }) => priced(change(two), price)

  it.each([
    { rule: 'is the own share', list: two, total: 1000, off: 0, apart: true },
    {
      rule: 'less a coupon',
      list: after(list => withCoupon(list, list[0], cash(7, 300))),
      total: 700,
      off: 300,
      apart: true,
    },
    {
      rule: 'less another coupon in its place',
      list: after(list => withCoupon(withCoupon(list, list[0], cash(7, 300)), list[0], cash(8, 800))),
      total: 200,
      off: 800,
      apart: true,
    },
    {
      rule: 'never below nothing',
      list: after(list => withCoupon(list, list[0], cash(7, 300)), { share: 20000 }),
      total: 0,
      off: 300,
      apart: true,
    },
    {
      rule: 'with the share of a friend',
      list: after(list => togglePay(list, list[1])),
      total: 2000,
      off: 0,
      apart: false,
    },
    {
      rule: 'nothing once it is unticked, and the coupon is free again',
      list: after(list => togglePay(withCoupon(list, list[0], cash(7, 300)), list[0])),
      total: 0,
      off: 0,
      apart: true,
    },
    { rule: 'exact to the cent', list: after(list => togglePay(list, list[1]), { share: 1990 }), total: 39.8, off: 0 },
  ])('$rule', ({ list, total, off, apart = false }) => {
    expect(totals(list)).toEqual({ totalPrice: total, specialPrice: off, showAATips: apart })
  })

  it('leaves a settled share as it was paid', () => {
    const settled = slots({ userId: 1, payState: 1, checkPay: 1, reservePrice: 900, totalPrice: 850 })
    expect(priced(settled, { share: 100000 })[0]).toMatchObject({ reservePrice: 900, totalPrice: 850 })
    expect(totals(settled).totalPrice).toBe(0)
  })

  it('adds a room alone in full, also to a share that a coupon covers', () => {
    const [single] = slots({ checkPay: 1, isShareRoom: 0, specialPrice: 800, couponType: 3 })
    expect(priced([single], { share: 69000, alone: 20000 })[0]).toMatchObject({ reservePrice: 890, totalPrice: 200 })
  })
})

it('names what was paid only as far as it is known', () => {
  const fee = (share: SetMealOrderUser) => storedLines({ payState: 1, ...share })[0]?.value
  expect([
    fee({ reservePrice: 680, totalPrice: 630 }),
    fee({ reservePrice: null, totalPrice: 680 }),
    fee({ reservePrice: 680 }),
  ]).toEqual(['￥680 - ￥50 = ￥630', '￥680', undefined])
})

it('offers a coupon to one player only', () => {
  const list = slots({ couponOrderId: 7 }, { couponOrderId: 8 }, {})
  expect(couponsOfOthers(list, list[0])).toEqual([8])
})

it('offers friends who are not there yet', () => {
  expect(chips([me, friend], slots({ userId: 1 }))).toEqual([friend])
})

it("gives a friend or an invitation the place that is nobody's yet, with what was chosen for it", () => {
  const two = withPaidPlaces(slots(me), 2, 'weixin.png')
  const [, place] = withFriend(two, friend)
  expect([place.userId, place.checkPay, withFriend(two, friend).length]).toEqual([2, 1, 2])
  const invited = withInvitation(two, undefined, 'a', 'weixin.png').slots
  expect(invited.map(({ wxCode }) => wxCode)).toEqual([undefined, 'a'])
  // It is taken then.
  expect([withFriend(invited, friend).length, withInvitation(invited, undefined, 'b', '').slots.length]).toEqual([3, 3])
})

it.each([
  { rule: 'one stays', list: slots({}), limits: {}, last: '至少选择一位打球人' },
  { rule: 'the fewest of an offer stay', list: slots({}, {}), limits: { minCount: 2 }, last: '特惠套餐2份起购' },
  {
    rule: 'a saved share stays',
    list: slots({}, { childOrderId: 5 }),
    limits: {},
    last: '剩下的打球人请在订单详情取消或关闭',
  },
  { rule: 'the last one goes', list: slots({}, {}), limits: { inventory: 3 }, last: '' },
  {
    rule: 'no more than there are',
    list: slots({}, {}),
    limits: { inventory: 2 },
    last: '',
    full: '库存仅剩2套，赶紧下单吧！',
  },
  {
    rule: 'what is ordered already is not in stock',
    list: slots({}, { childOrderId: 5 }, { childOrderId: 6 }),
    limits: { inventory: 2 },
    last: '剩下的打球人请在订单详情取消或关闭',
  },
])('$rule', ({ list, limits, last, full = '' }) => {
  expect([lastStaysReason(list, limits), fullReason(list, limits)]).toEqual([last, full])
})

it('does not delete a saved share', () => {
  const [saved, other] = slots({ childOrderId: 5 }, {})
  expect([staysReason([saved, other], saved), staysReason([saved, other], other)]).toEqual([
    '请在订单详情中移除或关闭此球友',
    '',
  ])
})

describe('an invitation', () => {
  it('makes a nameless place the invited one, which keeps its first code', () => {
    const [own, place] = withPlace(slots(me), 'weixin.png')
    const first = withInvitation([own, place], place, 'a', 'weixin.png')
    expect(anonymousRefusal([own, place])).toEqual({ text: '您有1位匿名球友需要您支付', isDialog: true })
    expect(anonymousRefusal(first.slots)).toBeUndefined()
    const second = withInvitation(first.slots, place, 'b', 'weixin.png')
    expect([second.wxCode, second.slots[1].wxCode]).toEqual(['a', 'a'])
  })

  it('makes a new place when its own was deleted meanwhile', () => {
    const [own, place] = withPlace(slots(me), 'weixin.png')
    expect(withInvitation([own], place, 'a', 'weixin.png').slots).toHaveLength(2)
  })
})

it('tells one reason at a time why an order is not sent', () => {
  const order = {
    slots: slots({ reservePrice: 680 }),
    agreed: false,
    shared: false,
    deal: { endTime: '2027-01-01 12:00:00' },
  }
  const reason = (change: object) => saleRefusal({ ...order, ...change }, new Date(2027, 0, 1, 13))?.text
  expect([
    reason({}),
    reason({ agreed: true }),
    reason({ agreed: true, shared: true }),
    reason({ agreed: true, shared: true, deal: {}, slots: [] }),
    reason({ agreed: true, shared: true, slots: slots({ childOrderId: 5, payState: 1 }) }),
    reason({ agreed: true, shared: true, deal: {}, slots: slots({ reservePrice: 0 }) }),
    reason({ agreed: true, shared: true, deal: {} }),
  ]).toEqual([
    '请阅读并同意预订须知条款',
    '特价优惠需分享好友才能提交订单哦~',
    '预定请咨询客服',
    '至少选择一位打球人',
    '订单已支付',
    '暂时没有价格，请咨询客服',
    undefined,
  ])
})

it('sends slots as the backend knows them', () => expect(sentSlots(slots({ userId: 1 }))).toEqual([{ userId: 1 }]))
it.each([
  ['TC1_2_3', 'TC1'],
  ['TC1', 'TC1'],
])('the reply "%s" is about order %s', (reply, code) => expect(orderCodeOf(reply)).toBe(code))
