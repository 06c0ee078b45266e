import { describe, expect, it } from 'vitest'
import { menuTarget } from './menu'
import {
  dateMark,
  floats,
  getMonth,
  getSeckillDay,
  guides,
  hotelPages,
  sameMonth,
  showcaseCard,
  temperatures,
} from './rules'

describe('red packets', () => {
  const nobody = { coupon: false, login: false, gift: false }
  const waiting = {
    hasCoupon: true,
    isVisible: true,
    hasPacket: true,
    isReady: true,
    isGuest: false,
    isShowCoupon: false,
    isShowCouponApi: false,
  }
  it.each([
    { rule: 'a user with coupons gets the coupon packet', flags: {}, shown: { ...nobody, coupon: true } },
    { rule: 'nothing shows before the third wave', flags: { isReady: false }, shown: nobody },
    { rule: 'no usable coupon, no packet', flags: { hasCoupon: false }, shown: nobody },
    { rule: 'it stays away once taken or faded', flags: { hasPacket: false }, shown: nobody },
    { rule: 'a guest gets the login packet only', flags: { isGuest: true }, shown: { ...nobody, login: true } },
    {
      rule: 'the newcomer gift takes the place of the coupon packet',
      flags: { isShowCoupon: true, isShowCouponApi: true },
      shown: { ...nobody, gift: true },
    },
    { rule: 'a gift that is not on offer hides both', flags: { isShowCoupon: true }, shown: nobody },
  ])('$rule', ({ flags, shown }) => expect(floats({ ...waiting, ...flags })).toEqual(shown))
})

describe('guides', () => {
  const first = {
    isGuideShow: true,
    isguide: true,
    searchGuide: false,
    showHotelTip: true,
    showLoginModal: false,
  }
  it.each([
    { rule: 'the service guide comes first', flags: {}, shown: 'service' },
    { rule: 'an open login sheet holds all back', flags: { showLoginModal: true }, shown: '' },
    { rule: 'the search guide comes next', flags: { isguide: false, searchGuide: true }, shown: 'search' },
    { rule: 'the hotel tip is last', flags: { isguide: false }, shown: 'hotel' },
    { rule: 'the hotel tip waits for the login, too', flags: { isguide: false, showLoginModal: true }, shown: '' },
    { rule: 'once the page was left only the tip is open', flags: { isGuideShow: false }, shown: 'hotel' },
  ])('$rule', ({ flags, shown }) => {
    const all = guides({ ...first, ...flags })
    expect(Object.keys(all).filter(name => all[name as keyof typeof all])).toEqual(shown ? [shown] : [])
  })
})

it.each([
  { index: 1, review: 0, html: 0, to: ['/packageGolf/pages/Coursepackage/Coursepackage'] },
  { index: 1, review: 1, html: 0, to: ['/packageGolf/pages/Courselist/Courselist'] },
  { index: 17, review: 0, html: 0, to: ['/packageA/pages/hotel/index'] },
  { index: 17, review: 1, html: 0, to: ['/packageScore/pages/newcomerWelfare/newcomerWelfare'] },
  { index: 13, review: 0, html: 1, to: ['/pages/agreement/agreement', { type: 5 }] },
  { index: 13, review: 0, html: 0, to: ['/packageCollege/pages/index/index'] },
])('menu entry $index leads to $to (review $review, agreement $html)', ({ index, review, html, to }) =>
  expect(menuTarget(index, { examineState: review, isShowHtml: html })).toEqual(to),
)

it('counts the days of a flash sale and leaves the label out of the name', () => {
  const noon = new Date(2027, 0, 10, 12).getTime()
  const days = ['2027-01-12 00:00:00', '2027-01-11 00:00:00', '2027-01-10 00:00:00', '2027-01-09 00:00:00']
  expect(days.map(end => getSeckillDay(end, noon))).toEqual([1, 0, 0, -1])
  expect(showcaseCard({ id: 1, name: '云栖湖·2球1晚', label: '2球1晚' }).name2).toBe('云栖湖')
})

it('asks for the season by month', () => {
  const months = [0, 4, 5, 6, 10].map(month => getMonth(new Date(2027, month, 5)))
  expect(months).toEqual([6, 6, '06', '07', 11])
})

it('tells months apart by their numbers', () => {
  const mark = dateMark(new Date(2027, 0, 5))
  expect(mark).toBe('2027·1·5')
  expect(['2027·1·31', '2027·11·5', '2026·1·5'].map(other => sameMonth(mark, other))).toEqual([true, false, false])
})

it('writes temperatures and hotel pages', () => {
  expect(temperatures({ low: '低温 16℃', high: '高温 23℃' })).toBe('16℃-23℃')
  expect(temperatures({ low: '低温 16℃', high: '23℃' })).toBe('')
  expect(hotelPages(Array.from({ length: 7 }, (_, id) => ({ id }))).map(page => page.dataList.length)).toEqual([5, 2])
})
