import { describe, expect, it } from 'vitest'
import type { GolfCoupon } from '@/backend/golfOrder'
import { chosenLines, couponGroups, discount, isCovered, oneFewer, oneMore, toggled } from './coupons'

const coupon = (couponId: number, money: number, given: Partial<GolfCoupon> = {}): GolfCoupon => ({
  couponId,
  couponName: `券${couponId}`,
  money,
  sourceId: 171,
  ...given,
})
const gift = (id: number, hotelName = '云栖湖酒店') => coupon(id, 100, { sourceId: 1, hotelName })
const countCard = coupon(7, 0, { type: 2, sourceId: 60 })
const row = { userRole: 1, priceName: '访客', priceOnline: 500, priceOffline: 0 }

it.each([
  { rule: 'a coupon is taken off', coupons: [coupon(1, 450)], off: 450 },
  { rule: 'coupons never exceed the price', coupons: [coupon(1, 450), gift(2)], off: 500 },
  { rule: 'a count card covers it', coupons: [countCard, gift(2)], off: 500 },
  { rule: 'cents stay whole', coupons: [coupon(1, 0.1), coupon(2, 0.2)], off: 0.3 },
])('$rule', ({ coupons, off }) => {
  expect(discount(row, coupons)).toBe(off)
  expect(isCovered(row, coupons)).toBe(off === 500)
})

describe('the cards', () => {
  const offered = [coupon(1, 200), gift(2), coupon(3, 80, { sourceId: 12 }), gift(4), gift(5, '椰风湾酒店')]

  it('show coupons of one kind together', () => {
    expect(couponGroups(offered, []).map(({ ids, num, pic }) => [ids, num, pic])).toEqual([
      [[1], 1, 'c1.png'],
      [[2, 4], 2, 'c3.png'],
      [[3], 1, 'c4.png'],
      [[5], 1, 'c3.png'],
    ])
  })

  it('allow one coupon that does not add up, and any number that do', () => {
    const usable = (chosen: GolfCoupon[]) => couponGroups(offered, chosen).map(({ canUse }) => canUse)
    const one = toggled(offered, [], { ids: [3] })
    expect(usable(one)).toEqual([false, true, true, true])
    expect(usable(toggled(offered, one, { ids: ['3'] }))).toEqual([true, true, true, true])
    expect(usable([gift(2)])).toEqual([true, true, true, true])
  })

  it.each([
    // A friend had the first one when this was chosen, and has given it back.
    { rule: 'the second of two equal ones', equal: [coupon(8, 50), coupon(9, 50)], chosen: [1] },
    { rule: 'several gifts', equal: [gift(2), gift(4)], chosen: [0, 1] },
  ])('are one choice each, and a tap gives back $rule', ({ equal, chosen }) => {
    const taken = chosen.map(place => equal[place])
    const [card] = couponGroups(equal, taken)
    expect(card).toMatchObject({ selected: true, canUse: true })
    expect(toggled(equal, taken, card)).toEqual([])
  })

  it('count the stackable ones on one line', () => {
    const two = oneMore(offered, [coupon(1, 200), gift(2)])
    expect(chosenLines(row, offered, two)).toEqual([
      { couponName: '券1', overlayUse: false, selectNum: 1, allNum: 1, money: 200 },
      { couponName: '券2', overlayUse: true, selectNum: 2, allNum: 3, money: 200 },
    ])
    expect(oneFewer(two).map(({ couponId }) => couponId)).toEqual([1, 2])
    expect(oneMore(offered, oneMore(offered, two))).toHaveLength(4)
  })
})
