import { describe, expect, it } from 'vitest'
import type { Stay } from '../stay'
import { cheapNights, dayName, linkedStay, readRoom, stayDays, tapped } from './rules'

it.each([
  [undefined, undefined, '2026-12-31', '2027-01-01'],
  ['2027-01-31', undefined, '2027-01-31', '2027-02-01'],
  ['2027-01-31', '2027-02-03', '2027-01-31', '2027-02-03'],
  ['2027-01-31', '2027-01-31', '2027-01-31', '2027-02-01'],
  ['2027-01-31', '2027-01-02', '2027-01-31', '2027-02-01'],
  ['2026-12-28', '2027-01-02', '2026-12-31', '2027-01-01'],
  ['soon', '2027-01-02', '2026-12-31', '2027-01-01'],
])('a link with %s and %s means %s to %s', (from, to, ...stay) => {
  expect(Object.values(linkedStay(from, to, '2026-12-29'))).toEqual(stay)
})

it('counts days by the calendar, over the end of a month', () => {
  expect(stayDays({ checkInDate: '2027-01-30', checkOutDate: '2027-02-02' })).toEqual([
    '2027-01-30',
    '2027-01-31',
    '2027-02-01',
    '2027-02-02',
  ])
  expect(stayDays({ checkInDate: '2027-01-30', checkOutDate: '' })).toEqual([])
  expect([dayName('2026-03-05'), dayName('2026-12-31'), dayName('')]).toEqual(['3月05日', '12月31日', ''])
})

it('chooses arrival, departure, and then anew', () => {
  const after = (...days: string[]) => days.reduce<Stay>(tapped, { checkInDate: '', checkOutDate: '' })
  expect(after('2027-03-10', '2027-03-08', '2027-03-12')).toEqual({
    checkInDate: '2027-03-08',
    checkOutDate: '2027-03-12',
  })
  expect(after('2027-03-08', '2027-03-12', '2027-03-20')).toEqual({ checkInDate: '2027-03-20', checkOutDate: '' })
})

describe('cheap nights', () => {
  const shown = (...prices: number[]) =>
    cheapNights(prices.map((price, index) => ({ date: `2027-01-0${index + 1}`, price }))).map(({ date, price, word }) =>
      `${date.at(-1)} ${price} ${word}`.trim(),
    )
  it.each([
    [[300, 200, 200, 250, 100], '1 300 最近可预订,2 200,4 250,5 100 最低价'],
    [[200, 100], '1 200 最近可预订,2 100 最低价'],
    [[100, 200], '1 100 最近可预订,1 100 最低价,2 200'],
    [[0, 90, 0], '2 90 最近可预订,2 90 最低价'],
    [[0, 0], ''],
  ])('%s', (prices, entries) => expect(shown(...prices).join()).toBe(entries))
})

it('reads a kind of room, also with lists that are missing or damaged', () => {
  const room = { id: 1, type: '大床房' }
  expect(readRoom(room)).toEqual({ ...room, carousel: [], content: [] })
  const full = {
    ...room,
    carousel: 'a,b',
    content: '3层|禁烟',
    label: '["含早"]',
    roomFacilitiesJson: '{"icFaBed":"大床"}',
  }
  const lists = { carousel: ['a', 'b'], content: ['3层', '禁烟'], label: ['含早'] }
  expect(readRoom(full)).toEqual({ ...room, ...lists, roomFacilitiesJson: { icFaBed: '大床' } })
  expect(readRoom({ ...room, label: '[', roomFacilitiesJson: '{' })).toEqual({
    ...room,
    carousel: [],
    content: [],
    label: [],
  })
})
