import type { AskOf } from '@/backend'

export type Login = AskOf<'user/centre/app/doLogin'>

interface Typed {
  hasAgreed: boolean
  phoneNumber: string
  verifyCode: string
  /** 1: the e-mail address takes the place of the phone. */
  countryState: number
  mailbox: string
}

/** What a tap on the login button sends, or the line that says what is missing; nothing while there is no code. */
export function typedLogin({ hasAgreed, phoneNumber, verifyCode, countryState, mailbox }: Typed) {
  if (!hasAgreed) return '请先阅读并同意协议'
  if (countryState === 1) return mailbox ? ({ mailbox, type: 3 } satisfies Login) : '请先输入邮箱'
  return verifyCode ? ({ phone: phoneNumber, code: verifyCode, type: 0 } satisfies Login) : undefined
}
