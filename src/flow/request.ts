import type { AskOf, CallPath, RequestCommonFields, ServerAnswer } from '@/backend'
import { ignore, isErrorPage } from '@/flow/answers'
import { noteAnswer } from '@/flow/connection'
import { mayAsk } from '@/flow/consent'
import { cover } from '@/flow/mask'
import { askForLogin, askSender, isLoginMissing } from '@/flow/logins'
import { asAnswer } from '@/flow/pages'
import { openRoute, back } from '@/flow/openPage'
import { correct } from '@/flow/paying/paidAnswers'
import { SureModal } from '@/flow/say'
import { settings } from '@/settings'
import { stored } from '@/stored'

/** The only way to the backend. Every outcome arrives through a callback; nothing is thrown. */

export type OnSuccess<P extends CallPath> = (answer: ServerAnswer<P>) => void
export type OnFail = (message: string) => void
/**
 * Runs once whatever becomes of the request, after the other callbacks: locks and loading flags are released here. It
 * gets the answer's code, since 600 and 700 reach no other callback.
 */
export type OnEnd = (code?: number) => void

type Ask<P extends CallPath> = AskOf<P> & Partial<RequestCommonFields>

const secrets = /"(token|\w*phone|code|mailbox|xgToken|sessionId|idCard|payPassword)":("(?:[^"\\]|\\.)+"|\d{5,})/gi
/**
 * `code` is a secret as a text (SMS and one-tap codes), an answer's result as a number. Some calls send the token bare.
 */
function masked(value: unknown) {
  const text = JSON.stringify(value).replace(secrets, '"$1":"***"')
  const token = stored.get('token')
  return token ? text.replaceAll(token, '***') : text
}

/** States, kinds and flags that have come as texts: "0" would read as a yes, and "1" as no state that anybody knows. */
const isCodeAsText = (name: string, value: unknown) =>
  typeof value === 'string' &&
  /^-?\d{1,2}$/.test(value) &&
  /^(is|has|can)[A-Z]|([sS]tate|[sS]tatus|[tT]ype)$|^(payWay|payId|checkPay|selected)$/.test(name)

/**
 * Takes out the empty places that the backend leaves in lists now and then. Among texts they become empty texts, and
 * lists of numbers keep them: there a place may stand for a person or a hole. With `tees`, the `type` of a player is
 * his tee, which is a text.
 */
function tidied(value: unknown, tees: boolean): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) {
    const kind = typeof value.find(entry => entry !== null)
    if (kind === 'number') return value
    if (kind === 'string') return value.map(entry => entry ?? '')
    return value.filter(entry => entry !== null).map(entry => tidied(entry, tees))
  }
  const record = value as Record<string, unknown>
  for (const name in record) {
    const field = record[name]
    const isCode = isCodeAsText(name, field) && !(tees && name === 'type')
    record[name] = isCode ? Number(field) : tidied(field, tees)
  }
  return record
}

function commonFields(): RequestCommonFields {
  return {
    language: stored.get('lang') || 'zh-Hans',
    token: stored.get('token'),
    sessionId: stored.get('sessionId'),
    longitude: stored.get('longitude') || 0,
    latitude: stored.get('latitude') || 0,
    appId: settings.appId,
  }
}

interface Sending<P extends CallPath> {
  form?: boolean
  mask?: boolean
  onSuccess?: OnSuccess<P>
  onFail?: OnFail
  onEnd?: OnEnd
  /** In place of the stored one. */
  token?: string
  /** For who looks after the login himself: gets the answers that ask for one. */
  onNoLogin?: (code: 600 | 601) => void
  /** Gets every answer first. Its texts are secrets, which no log shows. */
  onAnswer?: OnSuccess<P>
}

export function sendRequest<P extends CallPath>(path: P, body: Ask<P>, sending: Sending<P>) {
  if (!mayAsk(path)) return
  const uncover = sending.mask ? cover() : ignore
  Object.assign(body, commonFields(), sending.token && { token: sending.token })
  // The next user must not get what the one before has asked for.
  const { token } = body
  const hasLeft = () => Boolean(token) && !sending.token && token !== stored.get('token')
  uni.request({
    url: settings.apiBase + path,
    data: body,
    method: 'POST',
    header: { 'Content-Type': sending.form ? 'application/x-www-form-urlencoded' : 'application/json' },
    timeout: 60000,
    sslVerify: true,
    success: asAnswer(response => {
      // First of all: a mask would take with it what is said now.
      uncover()
      const data = tidied(response.data, /golf\/(game|pk)\//.test(path))
      const answer = { ...response, data: typeof data === 'object' && data ? data : {} } as unknown as ServerAnswer<P>
      // A broken server is like a lost line, but what the backend says itself is its answer, whatever the status.
      if (sending.onSuccess) noteAnswer(path, response.statusCode < 500 || !isErrorPage(answer))
      sending.onAnswer?.(answer)
      if (settings.logRequests) {
        const shown = sending.onAnswer ? { ...answer, data: { code: answer.data.code } } : answer
        console.debug('url=======', settings.apiBase + path, '====data====', masked(body), '====res====', masked(shown))
      }
      if (hasLeft()) return sending.onEnd?.()
      try {
        take(path, body, answer, sending)
      } finally {
        sending.onEnd?.(answer.data.code)
      }
    }),
    fail: asAnswer(() => {
      uncover()
      if (sending.onSuccess) noteAnswer(path, false)
      try {
        sending.onFail?.('网络错误')
      } finally {
        sending.onEnd?.()
      }
    }),
  })
}

/**
 * On the screen: several requests of a page may bring the same one. Browsers take a dialog away with its page and tell
 * nobody, so it counts for a while only.
 */
let notice = { text: '', at: 0 }
function showNotice(text: string, route: string) {
  if (notice.text === text + route && Math.abs(Date.now() - notice.at) < 10_000) return
  notice = { text: text + route, at: Date.now() }
  const end = () => void (notice.text = '')
  const goOn = () => {
    end()
    if (route) openRoute('/' + route)
    else back()
  }
  SureModal('', text, goOn, end)
}

function take<P extends CallPath>(path: P, body: Ask<P>, answer: ServerAnswer<P>, sending: Sending<P>) {
  const { code, msg, data } = answer.data
  const { token = '' } = body
  if (code === 600) {
    if (!isLoginMissing(path, token)) return
    if (sending.onNoLogin) sending.onNoLogin(600)
    else askForLogin(token)
  } else if (code === 601 && sending.onNoLogin) {
    sending.onNoLogin(601)
  } else if (code === 700) {
    showNotice(msg ?? '', String(data ?? ''))
  } else {
    if (code === 601) askSender(token, sending.mask)
    correct(path, body, answer)
    sending.onSuccess?.(answer)
  }
}

const wrapper =
  (options: { form?: boolean; mask?: boolean }) =>
  <P extends CallPath>(path: P, data: Ask<P>, onSuccess?: OnSuccess<P>, onFail?: OnFail, onEnd?: OnEnd) =>
    sendRequest(path, data, { ...options, onSuccess, onFail, onEnd })

export const request = wrapper({})
/** Covers the screen until the answer is there: for what the user waits for. */
export const requestMasked = wrapper({ mask: true })
/** For the few endpoints that take a form in place of JSON. */
export const requestForm = wrapper({ form: true })

/** Asks whose token it is, before the phone keeps it. */
export function checkToken(token: string, onSuccess: OnSuccess<'user/centre/json/userIndex'>) {
  sendRequest('user/centre/json/userIndex', {}, { token, onSuccess })
}
