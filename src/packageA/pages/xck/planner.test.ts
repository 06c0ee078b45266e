import { expect, test } from 'vitest'
import { daysIn, isAboutTrip, newTrip, offers, partOfDay, questionOf } from './planner'

test.each([
  ['三亚3球2晚', 3],
  ['12天', 2],
  ['5天', 1],
  ['1天或4天', 4],
  ['行程规划', 1],
])('days in %s', (question, days) => expect(daysIn(question)).toBe(days))

test('parts of the day', () => {
  expect([0, 5, 6, 12, 13, 14, 18, 20, 23].map(partOfDay).join()).toBe('凌晨,凌晨,上午,中午,中午,下午,傍晚,晚上,晚上')
  expect(['高尔夫规则', '天涯渔港攻略', '云栖湖攻略'].map(isAboutTrip)).toEqual([true, true, false])
})

test('the choices become one question', () => {
  const cities = ['A', 'B', 'C'].map(name => ({ name, checked: name !== 'C' }))
  const trip = newTrip('三亚椰风湾3天行程', cities)
  expect(questionOf({ ...trip, tool: '飞机' })).toBe('A,B,3天,飞机,成人2人')

  const golfSellList = ['三亚椰风湾高尔夫球会', '海口火山岩高尔夫俱乐部'].map((name, id) => ({ id, name }))
  const offered = offers({ golfSellList }, trip.prompt)
  expect(offered.golfSellList).toMatchObject([{ prompt: '三亚椰风湾', checked: true }, { checked: false }])
  const scenicSpotList = [{ id: 1, name: '城市规划馆' }]
  expect(offers({ golfSellList, scenicSpotList }, '高尔夫行程规划')).toMatchObject({
    golfSellList: [{ checked: false }, { checked: false }],
    scenicSpotList: [{ checked: false }],
  })
  expect(questionOf({ ...trip, ...offered, children: 1 })).toBe('A,B,3天,三亚椰风湾高尔夫球会,成人2人,儿童1人')
})
