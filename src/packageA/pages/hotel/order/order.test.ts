import { expect, it } from 'vitest'
import type { HotelGuest } from '@/backend/hotel'
import { guestProblem, isGuest, unnamed, withFriend, withRemarks } from './guests'
import { choose, confirmation, keptOption, splitSaving, withCoupon, type PriceOption } from './prices'

const me: HotelGuest = { no: 1, name: '陈志远', id: '1001', headPortrait: 'a.png' }
const friend = { id: 5, userId: 1003, name: '周启明', remark: '老周', headPortrait: null }

it('a friend takes one room, with the name that the user calls him by', () => {
  const guests = withFriend([me, unnamed(2), unnamed(3)], 1, friend)
  expect(guests[1]).toEqual({ no: 2, name: '周启明', id: 1003, headPortrait: '', realName: '老周' })
  expect(isGuest([unnamed(1)], '')).toBe(false)

  const named = guests.map(guest => ({ ...guest, realName: guest.name && '周其明' }))
  expect(withRemarks(named, [friend])[1].realName).toBe('周其明')
  expect(withRemarks([{ ...guests[1], realName: '' }], [friend])[0].realName).toBe('老周')
})

it.each([
  [[], '至少添加一间房！'],
  [['陈志远', ''], '请填写房间2入住人证件名！'],
  [['陈志远', ' '], '请填写房间2入住人证件名！'],
  [['陈志远', '林晓', '陈志远'], '姓名不可重复'],
  [['陈志远', '林晓'], ''],
])('guests %j: %s', (names, problem) => {
  expect(guestProblem(names.map((realName, index) => ({ ...unnamed(index + 1), realName })))).toBe(problem)
})

const totals = { totalPrice: 1000, hotelDefaultPrice: 1200, couponOrderId: 0, couponMoney: 0 }

it('a coupon takes the place of the one before', () => {
  const first = withCoupon(totals, { couponId: 7, money: 50 })!
  expect(first).toEqual({ totalPrice: '950.00', hotelDefaultPrice: '1150.00', couponOrderId: 7, couponMoney: 50 })
  expect(withCoupon(first, { couponId: 8, money: 30 })?.totalPrice).toBe('970.00')
  expect(withCoupon(first, { couponId: 7, money: 50 })).toEqual(first)
  expect(withCoupon(totals, { couponId: 9, money: 1200 })).toBeUndefined()
  expect(withCoupon({ ...first, hotelDefaultPrice: '20.00' }, { couponId: 8, money: 990 })?.totalPrice).toBe('10.00')
  // Nothing to pay yet: nothing is taken off it.
  expect(withCoupon({ ...totals, totalPrice: 0 }, { couponId: 7, money: 50 })).toMatchObject({
    totalPrice: 0,
    hotelDefaultPrice: '1150.00',
  })
})

it('a newer answer keeps the board and the terms that were chosen', () => {
  const free = (from: string, net: number) => ({ boardName: '含早', net, cancellationPolicies: [{ isOver: 0, from }] })
  const final = { boardName: '含早', net: 900, cancellationPolicies: [{ isOver: 1 }] }
  const options = [final, free('03-20', 1000), free('03-21', 1100)]
  expect(keptOption(options, free('03-21', 800))).toBe(options[2])
  expect(keptOption(options, free('03-19', 800))).toBe(options[1])
  expect(keptOption(options.slice(1), final)).toBeUndefined()
  expect(keptOption(options, { ...final, boardName: '不含早' })).toBeUndefined()

  const two = [free('03-20', 2160.5), free('03-20', 2000)]
  expect(keptOption(two, free('03-20', 1000), 2)).toBe(two[1])
  expect(keptOption(two, free('03-20', 3240), 2 / 3)).toBe(two[0])
})

it.each([
  [500, 2, 1100, 100],
  [500, 2, 1000, 0],
  [299.9, 3, 900, 0.3],
  [500, 1, 600, 0],
  [0, 2, 1000, 0],
])('one room at %d, %d rooms at %d: apart they save %d', (oneRoom, rooms, net, saving) => {
  expect(splitSaving(oneRoom, rooms, net)).toBe(saving)
})

it('the question before an order names stay, guests and what a cancellation costs', () => {
  const options: PriceOption[] = [
    { boardName: '含早', net: 1200, cancellationPolicies: [{ isOver: 1 }] },
    {
      boardName: '不含早',
      net: 1000,
      cancellationPolicies: [
        { isOver: 0, from: '2026-03-20 18:00', amount: 30 },
        { isOver: 0, from: '2026-03-21 18:00', amount: 200 },
      ],
    },
  ]
  expect(choose(options, options[1]).map(({ selected }) => selected)).toEqual([0, 1])
  const stay = { checkInDate: '2026-03-21', checkOutDate: '2026-03-23' }
  const guests = ['A', 'B'].map((realName, index) => ({ ...unnamed(index + 1), realName }))
  expect(confirmation(stay, guests, options[0], 0)).toBe(
    '2026-03-21入住2026-03-23退房，用2间，入住人：A,B，预订成功后不可退改',
  )
  expect(confirmation(stay, guests, options[1], 50)).toMatch(
    /：A,B，2026-03-20 18:00后取消扣￥0，2026-03-21 18:00后取消扣￥150$/,
  )
})
