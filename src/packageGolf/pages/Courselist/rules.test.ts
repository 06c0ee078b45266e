import { expect, it } from 'vitest'
import type { GolfCard } from '@/backend/golf'
import { abroadFilter, courseOffer, labelsOf, locationProblem, monthDay } from './rules'

it.each<{ rule: string; card: Partial<GolfCard>; abroad?: boolean; paid?: number; says: (string | number)[] }>([
  { rule: 'a coupon lowers the price', card: { price: 300 }, says: ['online', 250, 50, 250] },
  { rule: 'after a first order nothing comes back', card: { price: 300 }, paid: 1, says: ['online', 250, 50, 0] },
  { rule: 'a coupon above the price', card: { price: 30 }, says: ['online', 0, 30, 0] },
  { rule: 'a factor counts everywhere', card: { price: 600, bili: 0.5 }, says: ['online', 250, 50, 250] },
  { rule: 'no factor', card: { price: 600, bili: 0 }, says: ['online', 550, 50, 550] },
  { rule: 'paid at the club', card: { price: 300, minPrice: 280, offLinePay: 1 }, says: ['atClub', 300, 0, 250] },
  {
    rule: 'paid at a club abroad',
    card: { price: 300, minPrice: 280, offLinePay: 1 },
    abroad: true,
    says: ['atClub', 280, 0, 250],
  },
  { rule: 'closed for the winter', card: { price: 300, isClosure: 1, isVip: 1 }, paid: 1, says: ['closed', 0, 0, 0] },
  { rule: 'members only', card: { price: 300, isVip: 1 }, paid: 1, says: ['consult', 0, 0, 0] },
  { rule: 'without a price', card: { price: null }, says: ['consult', 0, 0, 0] },
])('a course card: $rule', ({ card, abroad = false, paid = 0, says }) => {
  const { kind, amount, saved, cashBack } = courseOffer(
    { id: 1, name: '', showPic: '', qcDistance: 1, ...card },
    abroad,
    50,
    paid,
  )
  expect([kind, amount, saved, cashBack]).toEqual(says)
})

it('venues: dates of events and labels', () => {
  expect(['2027-01-07 14:00:00', '2027/11/20'].map(monthDay)).toEqual(['01月07日', '11月20日'])
  expect(labelsOf({ id: 1, name: '', label: null })).toEqual([])
})

it('a destination abroad is a country, a place or a keyword', () => {
  expect(abroadFilter('泰国', '1')).toEqual({ country2: '泰国', province: '', keywords: '' })
  expect(abroadFilter('普吉', '2')).toEqual({ country2: '', province: '普吉', keywords: '' })
  expect(abroadFilter('普吉')).toEqual({ country2: '', province: '', keywords: '普吉' })
})

it('a missing position is told by its reason', () => {
  expect(locationProblem('getLocation:fail auth deny')).toBe('settings')
  expect(locationProblem('getLocation:fail timeout')).toBe('请授权手机定位')
})
