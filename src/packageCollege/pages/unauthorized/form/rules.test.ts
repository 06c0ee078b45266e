import { expect, it, test } from 'vitest'
import { application, missing, sectionsOf, wrongPhone } from './rules'

const filled = { type: 7, state: -1 as const, userName: '许岚', phone: '13800000005' }

test.each([
  [filled, true, undefined],
  [filled, false, '请阅读并同意《认证用户协议》'],
  [{ ...filled, userName: '' }, true, '请填写真实姓名'],
  [{ ...filled, phone: null }, true, '请填写联系电话'],
  [{ ...filled, type: 6, phone: '' }, true, undefined],
])('%j, agreed %s: %s', (model, agreed, text) => expect(missing(model, agreed)).toBe(text))

test.each([
  ['', '请填写手机号码'],
  ['1380000000', '请填写正确的手机号码'],
  ['12800000000', '请填写正确的手机号码'],
  ['16600000000', undefined],
])('phone %s: %s', (phone, text) => expect(wrongPhone(phone)).toBe(text))

it('asks each identity for what it has', () => {
  const names = (type: number) => sectionsOf(type).flatMap(({ fields }) => fields.map(({ name }) => name))
  expect(names(3)).toEqual(['userName', 'phone', 'verificationcode', 'company'])
  expect(names(6)).toEqual(['company', 'userName', 'sex', 'vipCard', 'phone', 'verificationcode'])
  expect(names(13)).toContain('media')
})

it('sends pictures as one text, and the sex that a caddie sees on the screen', () => {
  expect(application({ ...filled, type: 6, tradingCertificates: ['/1.png', '/2.png'] })).toMatchObject({
    sex: 0,
    tradingCertificate: '/1.png,/2.png',
  })
  expect(application({ ...filled, type: 6, sex: 1 }).sex).toBe(1)
  expect(application(filled)).toMatchObject({ tradingCertificate: '' })
  expect(application(filled)).not.toHaveProperty('sex')
})
