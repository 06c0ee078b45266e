import { expect, it } from 'vitest'
import { nightsOf, picked, stayOf } from './stay'

const stay = { checkInDate: '2027-01-30', checkOutDate: '2027-02-01' }

it.each([
  {
    rule: 'an earlier check-in makes the stay longer',
    day: 'checkInDate',
    date: '2027-01-28',
    until: '2027-02-01',
    nights: 4,
  },
  {
    rule: 'a check-in on the check-out moves that on',
    day: 'checkInDate',
    date: '2027-02-01',
    until: '2027-02-02',
    nights: 1,
  },
  { rule: 'so does a later one', day: 'checkInDate', date: '2027-02-28', until: '2027-03-01', nights: 1 },
  { rule: 'a check-out stays as picked', day: 'checkOutDate', date: '2027-01-28', until: '2027-01-28', nights: 2 },
] as const)('$rule', ({ day, date, until, nights }) => {
  const now = picked(stay, day, date)
  expect(now.checkOutDate).toBe(until)
  expect(nightsOf(now)).toBe(nights)
})

it('takes the stay of a link, and leaves out what is no day', () => {
  expect(stayOf({ checkInDate: '2027-02-10', checkOutDate: '2027-02-13' }, stay)).toEqual({
    checkInDate: '2027-02-10',
    checkOutDate: '2027-02-13',
  })
  expect(stayOf({ checkInDate: 'undefined' }, stay)).toEqual(stay)
})
