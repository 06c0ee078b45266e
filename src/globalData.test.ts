/*
 * Checks the rules for phone numbers and the clearing of nulls.
 */
import { expect, it } from 'vitest'
import { nullToStr, phoneCheck } from './globalData'

// The third number has 11 digits but a 2 in second place, where only 3 to 9 pass.
it.each([
  { phone: '', msg: '手机号不能为空！' },
  { phone: '1380000000', msg: '输入手机号码长度只能为11位！' },
  { phone: '12800000001', msg: '手机号不存在！' },
  { phone: '13800000001', msg: undefined },
])('$phone: $msg', ({ phone, msg }) => expect(phoneCheck(phone)).toEqual(msg ? { type: false, msg } : { type: true }))

it('turns nulls into empty texts at every depth', () => {
  expect(nullToStr({ a: null, b: 'null', c: 0, d: [1, null, { e: null }] })).toEqual({
    a: '',
    b: '',
    c: 0,
    d: [1, '', { e: '' }],
  })
  // At the top level a plain text comes back empty too.
  expect([null, 'text'].map(nullToStr)).toEqual(['', ''])
})
