import { expect, it } from 'vitest'
import type { GolfCard } from '@/backend/golf'
import { courseOffer } from './courseOffer'

const course = { id: 1, name: '', showPic: '', qcDistance: 1 }
it.each<{ rule: string; card: Partial<GolfCard>; kind: string; price: number }>([
  { rule: 'a factor is reckoned in cents', card: { price: 299, bili: 1.1 }, kind: 'online', price: 328.9 },
  { rule: 'no factor changes nothing', card: { price: 299, bili: 0 }, kind: 'online', price: 299 },
  { rule: 'paid at the club', card: { price: 300, offLinePay: 1 }, kind: 'atClub', price: 300 },
  { rule: 'closed, priced or not', card: { price: 300, isClosure: 1 }, kind: 'closed', price: 300 },
  { rule: 'no price', card: { price: null, isClosure: 0 }, kind: 'consult', price: 0 },
])('$rule', ({ card, kind, price }) => {
  expect(courseOffer({ ...course, ...card })).toEqual({ kind, price, atClub: price })
})
