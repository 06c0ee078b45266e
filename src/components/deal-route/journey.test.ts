import { expect, it } from 'vitest'
import type { JourneyDay } from '@/backend/setMeal'
import { costsOf, roundsAndNights, routeOf, starsOf } from './journey'

const days = (...given: Partial<JourneyDay>[]) => ({
  journeyJson: JSON.stringify(given.map((day, index) => ({ day: index + 1, dataList: [{ type: 1, id: 1 }], ...day }))),
})

it.each([
  { title: '抵达#3；专车#5;#2', big: ['抵达', 3], lines: [['专车', 5]] },
  { title: '#3；专车#5', big: ['#3;专车#5', 0], lines: [] },
  { title: '自由活动', big: ['自由活动', 0], lines: [] },
  { title: null, big: ['', 0], lines: [] },
])('the title "$title"', ({ title, big, lines }) => {
  const [{ bigTitle, subtitles }] = routeOf(days({ journeyTitle: title }))
  expect([bigTitle, ...subtitles].map(({ title, sign }) => [title, sign])).toEqual([big, ...lines])
})

it.each([
  {
    text: '08:00&开球#2；12:30&午餐',
    points: [
      ['08:00', '开球', 2],
      ['', '12:30&午餐', 0],
    ],
  },
  { text: '08:00&#2', points: [['', '08:00&#2', 0]] },
  { text: ';08:00&开球#2', points: [] },
  { text: undefined, points: [] },
])('the time points "$text"', ({ text, points }) => {
  const [{ items }] = routeOf(days({ dataList: [{ type: 1, id: 1, timePointText: text }] }))
  expect(items[0].points.map(({ time, text, sign }) => [time, text, sign])).toEqual(points)
})

it.each([
  [[1, 2, 3], 3],
  [4, 4],
  ['4.5', 4],
  [null, 0],
])('the stars %j are %i', (level, stars) => {
  expect(starsOf(level)).toBe(stars)
})

it('splits the steps of a day', () => {
  expect(routeOf(days({ journeyPath: '08:00&早餐&自助；回酒店' }))[0].steps).toEqual([
    { time: '08:00', text: '早餐' },
    { time: '', text: '回酒店' },
  ])
})

it('has no route while its first day is empty, or its text damaged', () => {
  expect([routeOf(days({ dataList: [] }, {})), routeOf({ journeyJson: '[{' }), routeOf({})]).toEqual([[], [], []])
})

it('marks what is included by kind, and the rest by number', () => {
  const costInfo = ['果岭', '', ...Array<string>(8).fill('其他')]
  const costArrJson = JSON.stringify([
    { costTitle: '费用包含', costInfo },
    { costTitle: '费用不含', costInfo },
  ])
  const [inside, outside] = costsOf({ costArrJson })
  expect(inside.lines.map(({ mark }) => mark).join('')).toBe('【球】【吃】【玩】【享】【享】【享】【含】【注】')
  expect([inside.lines.length, outside.lines[1]]).toEqual([9, { mark: '【3】', text: '其他' }])
})

it.each([
  ['3球2晚', '3', '2'],
  ['1球', '1', ''],
  [null, '', ''],
])('%s is %s and %s', (label, courtDay, hotelDay) => expect(roundsAndNights(label)).toEqual({ courtDay, hotelDay }))
