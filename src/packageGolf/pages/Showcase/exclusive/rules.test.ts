import { expect, it } from 'vitest'
import { checks, photosOf } from './rules'

it.each([
  ['', '请输入手机号码'],
  ['1380000000', '手机号码不正确'],
  ['14600000000', '手机号码不正确'],
  ['17400000000', '手机号码不正确'],
  ['14500000000', ''],
  ['19900000000', ''],
])('phone %s: %s', (phone, wrong) => expect(checks.phone(phone)).toBe(wrong))

it('keeps each photo in its place', () => {
  expect(['', undefined, ',b.png', 'a.png,', 'a.png,b.png'].map(photosOf)).toEqual([
    ['', ''],
    ['', ''],
    ['', 'b.png'],
    ['a.png', ''],
    ['a.png', 'b.png'],
  ])
})
