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

test.each([
  ['三亚椰风湾3天行程', ['三亚椰风湾高尔夫球会']],
  ['推荐三亚打球和卡拉OK', ['三亚卡拉OK音乐吧']],
  ['三亚高尔夫俱乐部行程规划', []],
  ['去三亚湾看海', ['三亚湾']],
  ['球进了水障碍，规则怎么说', []],
])('%s names %j', (question, named) => {
  const names = ['三亚椰风湾高尔夫球会', '三亚落日崖高尔夫俱乐部', '三亚卡拉OK音乐吧', '三亚湾', '三亚城市规划馆']
  const scenicSpotList = names.map((name, id) => ({ id, name }))
  const offered = offers({ scenicSpotList }, question, [{ name: '海口' }, { name: '三亚' }])
  expect(offered.scenicSpotList.flatMap(({ name, checked }) => (checked ? name : []))).toEqual(named)
})

test('what was asked comes first, then the choices', () => {
  const cities = ['A', 'B', 'C'].map(name => ({ name, checked: name !== 'C' }))
  const trip = newTrip('球进了水障碍，规则怎么说', cities)
  expect(questionOf({ ...trip, tool: '飞机' })).toBe('球进了水障碍，规则怎么说,A,B,1天,飞机,成人2人')

  const opening = newTrip('行程规划', cities)
  const golfSellList = [{ id: 1, name: '三亚椰风湾高尔夫球会', checked: true }]
  expect(questionOf({ ...opening, golfSellList, children: 1 })).toBe('A,B,1天,三亚椰风湾高尔夫球会,成人2人,儿童1人')
  expect(offers({ golfSellList }, '', cities).golfSellList[0].prompt).toBe('三亚椰风湾')
})
