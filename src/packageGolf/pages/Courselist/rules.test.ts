import { expect, it } from 'vitest'
import type { GolfCard } from '@/backend/golf'
import { abroadFilter, listedOffer } from './rules'

it.each<{ rule: string; card: Partial<GolfCard>; abroad?: boolean; says: object }>([
  { rule: 'paid at the club', card: { minPrice: 280, offLinePay: 1 }, says: { kind: 'atClub', atClub: 300 } },
  {
    rule: 'the same abroad',
    card: { minPrice: 280, offLinePay: 1 },
    abroad: true,
    says: { kind: 'atClub', atClub: 280 },
  },
  { rule: 'closed for the winter', card: { isClosure: 1, isVip: 1 }, says: { kind: 'closed' } },
  { rule: 'members only', card: { isVip: 1 }, says: { kind: 'consult' } },
])('a course card: $rule', ({ card, abroad = false, says }) =>
  expect(listedOffer({ id: 1, name: '', showPic: '', qcDistance: 1, price: 300, ...card }, abroad)).toMatchObject(says),
)

it('a destination abroad is a country, a place or a keyword', () => {
  expect(abroadFilter('泰国', '1')).toEqual({ country2: '泰国', province: '', keywords: '' })
  expect(abroadFilter('普吉', '2')).toEqual({ country2: '', province: '普吉', keywords: '' })
  expect(abroadFilter('普吉')).toEqual({ country2: '', province: '', keywords: '普吉' })
})
