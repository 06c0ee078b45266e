import { expect, it } from 'vitest'
import { isLong, labelsOf, numberOf, secondsOf, specialities } from './rules'

it('reads what classes and links say, damaged texts included', () => {
  expect(['12:05', '00:40', '', null, 'x:y'].map(secondsOf)).toEqual([725, 40, 0, 0, 0])
  expect(['2', undefined, '-1', 'x', '1.5'].map(numberOf)).toEqual([2, 0, 0, 0, 1])
  expect(['短杆,女子课程', '', null].map(specialities)).toEqual(['短杆 、女子课程', '', ''])
  expect(['短杆，果岭边', '挥杆,木杆', null].map(labelsOf)).toEqual([['短杆', '果岭边'], ['挥杆', '木杆'], []])
  expect(['<p>短</p>', `<p>${'长'.repeat(67)}</p>`, '<p><img src="/a.png"></p>'].map(isLong)).toEqual([
    false,
    true,
    true,
  ])
})
