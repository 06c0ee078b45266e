import { expect, it } from 'vitest'
import { isLong, labelsOf, numberOf, secondsOf, specialities } from './rules'

it('reads what classes and links say, damaged texts included', () => {
  expect(['12:05', '00:40', '', null, 'x:y'].map(secondsOf)).toEqual([725, 40, 0, 0, 0])
  expect(['2', undefined, '-1', 'x', '1.5'].map(numberOf)).toEqual([2, 0, 0, 0, 1])
  expect(['短杆,女子课程', '', null].map(specialities)).toEqual(['短杆 、女子课程', '', ''])
  expect(['短杆，果岭边', '挥杆,木杆', null].map(labelsOf)).toEqual([['短杆', '果岭边'], ['挥杆', '木杆'], []])
})

it.each([
  ['', false],
  ['第一天\n第二天\n第三天\n', false],
  ['第一天\n第二天\n第三天\n第四天', true],
  ['<p>第一天</p>\n<p>第二天</p>\n<div><p>第三天</p></div>', false],
  ['<p>第一天<br>第二天</p><p><br/></p><p>第三天</p>', true],
  [`<p>${'长'.repeat(66)}</p>`, false],
  [`<p>${'长'.repeat(67)}</p>`, true],
  ['<p><img src="/a.png"></p>', true],
])('folds an introduction of more than three lines: %s', (text, long) => expect(isLong(text)).toBe(long))
