import { expect, it } from 'vitest'
import { pieces, suggestion } from './rules'

it.each([
  { text: 'Palm Bay', typed: 'PA', marked: ['', 'Pa', 'lm Bay'] },
  { text: 'A.B (A*B) a*b', typed: 'a*b', marked: ['A.B (', 'A*B', ') ', 'a*b', ''] },
  { text: '海口', typed: '', marked: ['海口'] },
])('marks "$typed" in "$text"', ({ text, typed, marked }) => expect(pieces(text, typed)).toEqual(marked))

it.each([
  { rule: 'a coupon is taken off', price: 580, coupon: 100, shown: 480 },
  { rule: 'a coupon never gives money back', price: 580, coupon: 800, shown: 0 },
  { rule: 'what is paid at the club stays whole', price: 580, atClub: 580, coupon: 100, shown: 580 },
  { rule: 'no price, no line', price: 0, coupon: 100, shown: undefined },
])('$rule', ({ price, atClub, coupon, shown }) =>
  expect(suggestion({ type: 3, name: '', price, minPriceOffLinePay: atClub }, coupon).price).toBe(shown),
)
