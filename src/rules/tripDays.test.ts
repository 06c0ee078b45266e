import { expect, it } from 'vitest'
import { courtName, daySurcharges, chineseNumber, newDays, orderedDays, tooClose, type Day } from './tripDays'

const day = (given: Partial<Day>): Day => ({
  chineseOrdinal: '',
  showCourt: true,
  showHotel: true,
  fixed: '',
  ...given,
})
const round = (startDate: string, startTime: string, id = 1) => ({ id, name: '', startDate, startTime })
const coupon = { couponName: '', orderCode: '' }

it('counts days in words', () => {
  expect([1, 9, 10, 11, 19, 20, 21].map(chineseNumber)).toEqual(['一', '九', '十', '十一', '十九', '二十', '二十一'])
})

it('has a day for each round or night', () => {
  const days = newDays({ ...coupon, golfCount: 2, hotelCount: 3, hotelList: [{ id: 4, name: '', showPic: '' }] }, {})
  expect(days.map(({ showCourt, showHotel }) => [showCourt, showHotel])).toEqual([
    [true, true],
    [true, true],
    [false, true],
  ])
  expect(days[0]).toMatchObject({ fixed: '', hotel: undefined })
})

it('gives a package its dates, and its only hotel', () => {
  const hotelList = [{ id: 42, hotelTypeId: 42, name: '', showPic: '' }]
  const booked = (hotels: typeof hotelList) =>
    newDays({ ...coupon, golfCount: 3, hotelCount: 2, hotelList: hotels }, { startTime: '2026/12/31' })
  expect(booked(hotelList).map(({ fixed, hotel }) => [fixed, hotel?.startDate])).toEqual([
    ['2026-12-31', '2026-12-31'],
    ['2027-01-01', '2027-01-01'],
    ['2027-01-02', undefined],
  ])
  expect(booked([...hotelList, ...hotelList])[0].hotel).toBeUndefined()
})

it('reads rounds and nights of an order in their own order', () => {
  const items = [
    { type: 2 as const, useId: 42, name: '酒店', date: '2027-01-09', time: '12:00' },
    { type: 1 as const, useId: 11, name: 'A场', date: '2027-01-09', time: '07:32:00', stockId: 5 },
    { type: 1 as const, useId: 12, name: 'B场', date: '2027-01-10', time: '08:08:00' },
  ]
  const order = { id: 1, name: '', orderCode: '', state: 1, userId: 1, golfCount: 2, hotelCount: 1 }
  const rooms = [{ hotelTypeId: 42, name: '湖景双床房' }]
  const [first, second] = orderedDays({ ...order, combinationInfoDTOS: items, combinationTypeVOS: rooms })
  expect(first).toMatchObject({
    course: { id: 11, startTime: '07:32', stockId: 5 },
    hotel: { hotelTypeId: 42, spec: '湖景双床房' },
  })
  expect(second).toMatchObject({ course: { id: 12 }, hotel: undefined, showHotel: false })
})

it.each([
  { first: ['2027-01-09', '08:00'], next: ['2027-01-09', '12:29'], other: 1 },
  { first: ['2027-01-09', '08:00'], next: ['2027-01-09', '12:30'], other: 0 },
  { first: ['2027-01-09', '23:00'], next: ['2027-01-10', '02:00'], other: 1 },
  { first: ['2027-01-31', '08:00'], next: ['2027-02-01', '08:00'], other: 0 },
])('$next after $first', ({ first, next, other }) => {
  const days = [day({ course: round(first[0], first[1]) }), day({ course: round(next[0], next[1]) })]
  expect(tooClose(days, 1, round(next[0], next[1]))).toBe(other)
})

it('tells what each day adds to the price, by place and date', () => {
  const days = [
    day({ course: round('2027-01-09', '08:00', 11), hotel: { id: 4, name: '', startDate: '2027-01-09', types: [] } }),
    day({
      course: round('2027-01-10', '08:00', 11),
      hotel: { id: 4, hotelTypeId: 42, name: '', startDate: '2027-01-10' },
    }),
    day({}),
  ]
  const list = [
    { type: 1 as const, useId: '11', date: '2027-01-09', extraPrice: 100 },
    { type: 2 as const, useId: 42, date: '2027-01-10', onePrice: 280, extraPrice: 60 },
  ]
  expect(daySurcharges(days, list)).toEqual([
    { course: list[0], hotel: undefined },
    { course: undefined, hotel: list[1] },
    { course: undefined, hotel: undefined },
  ])
  expect(daySurcharges(days, null)[0].course).toBeUndefined()
})

it('shows a court without its club', () => {
  expect(['云栖湖 - A场', '云栖湖 - A场 - 湖景', '云栖湖'].map(courtName)).toEqual(['A场', 'A场', '云栖湖'])
})
