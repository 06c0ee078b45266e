import { expect, it } from 'vitest'
import { typedLogin } from './rules'

const typed = { hasAgreed: true, phoneNumber: '13800000001', verifyCode: '', countryState: 0, mailbox: '' }

it.each([
  ['the agreement comes first', { hasAgreed: false, verifyCode: '1234' }, '请先阅读并同意协议'],
  ['a code logs in by phone', { verifyCode: '0123' }, { phone: '13800000001', code: '0123', type: 0 }],
  ['the fields on the screen count', { verifyCode: '1', countryState: 1, mailbox: 'a@b.c' }, { type: 3 }],
  ['abroad the address is needed', { countryState: 1 }, '请先输入邮箱'],
  ['abroad the address is enough', { countryState: 1, mailbox: 'a@b.c' }, { mailbox: 'a@b.c', type: 3 }],
  ['without a code nothing is sent', {}, undefined],
])('%s', (_rule, changes, login) => {
  const answer = typedLogin({ ...typed, ...changes })
  if (typeof login === 'object') expect(answer).toMatchObject(login)
  else expect(answer).toBe(login)
})
