import { expect, it, vi } from 'vitest'
import '../tests/runtime'
import { nullToStr, phoneCheck, showToast } from './globalData'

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
  expect([null, 'text'].map(nullToStr)).toEqual(['', ''])
})

it('keeps a message for as long as it takes to read', () => {
  const shown = vi.spyOn(uni, 'showToast')
  showToast('已取消', 500)
  showToast('该时段已被预订，请选择其他开球时间后重新提交订单')
  showToast('保存成功', 2000)
  const [short, long, asked] = shown.mock.calls.map(([options]) => options!.duration!)
  expect(short).toBe(1000)
  expect(long).toBeGreaterThan(3000)
  expect(asked).toBe(2000)
})
