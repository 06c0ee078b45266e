import { ref } from 'vue'
import type { AskOf, CallPath, RequestCommonFields, ServerAnswer } from '@/backend'
import { ignore } from '@/flow/answers'
import { noteAnswer } from '@/flow/connection'
import { mayAsk } from '@/flow/consent'
import { guest, isSending, openLogin } from '@/flow/frame'
import { cover } from '@/flow/mask'
import { asAnswer, hasGoneOn, topPage } from '@/flow/pages'
import { openRoute, back, openPage } from '@/flow/openPage'
import { correct } from '@/flow/paidAnswers'
import { globalData, showToast, SureModal } from '@/globalData'
import { settings } from '@/settings'
import { loggedIn, stored } from '@/stored'

/** The only way to the backend. Every outcome arrives through a callback; nothing is thrown. */

export type OnSuccess<P extends CallPath> = (answer: ServerAnswer<P>) => void
export type OnFail = (message: string) => void
/**
 * Runs once whatever becomes of the request, after the other callbacks: locks and loading flags are released here. It
 * gets the answer's code, since 600 and 700 reach no other callback.
 */
export type OnEnd = (code?: number) => void

type Ask<P extends CallPath> = AskOf<P> & Partial<RequestCommonFields>

/** Grows with each answer that asks for a login: a login sheet that is drawn already takes notice. */
export const loginsAsked = ref(0)
/** Grows with each login: what was refused for want of one loads again. */
export const logins = ref(0)

const visitReport = 'user/centre/addUserFrom'
/** What pages ask by themselves about the user. A guest does without it: he is not sent to the login for that. */
const aboutUser = /getUserMaxPrice|getUserHasPayMoney|json\/userIndex2|getAdminPhoneState/
const secrets = /"(token|\w*phone|code|mailbox|xgToken|sessionId|idCard|payPassword)":("(?:[^"\\]|\\.)+"|\d{5,})/gi
/** `code` is a secret as a text (SMS and one-tap codes), an answer's result as a number. Some calls send the token bare. */
function masked(value: unknown) {
  const text = JSON.stringify(value).replace(secrets, '"$1":"***"')
  const token = stored.get('token')
  return token ? text.replaceAll(token, '***') : text
}

/**
 * Takes out the empty places that the backend leaves in lists now and then. Among texts they become empty texts, and
 * lists of numbers keep them: there a place may stand for a person or a hole.
 */
function withoutGaps(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) {
    const kind = typeof value.find(entry => entry !== null)
    if (kind === 'number') return value
    return kind === 'string' ? value.map(entry => entry ?? '') : value.filter(entry => entry !== null).map(withoutGaps)
  }
  const record = value as Record<string, unknown>
  for (const key in record) record[key] = withoutGaps(record[key])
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
  /** The visit report alone hears of answers that ask for a login. */
  onNoLogin?: (code: 600 | 601) => void
}

function sendRequest<P extends CallPath>(path: P, body: Ask<P>, sending: Sending<P>) {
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
      if (sending.onSuccess) noteAnswer(path, true)
      const data = withoutGaps(response.data)
      const answer = { ...response, data: typeof data === 'object' && data ? data : {} } as unknown as ServerAnswer<P>
      note(path, body, answer)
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

/** On the screen: several requests of a page may bring the same one. */
let notice = ''
function showNotice(text: string, route: string) {
  if (notice === text + route) return
  notice = text + route
  const end = () => void (notice = '')
  const goOn = () => {
    end()
    if (route) openRoute('/' + route)
    else back()
  }
  SureModal('', text, goOn, end)
}

const isReport = (path: string) => path.includes(visitReport)

function note<P extends CallPath>(path: P, body: Ask<P>, answer: ServerAnswer<P>) {
  const { code, msg, data } = answer.data
  const report = isReport(path)
  if (settings.logRequests) {
    // The texts of a visit report's answer are session ids.
    const shown = report ? { ...answer, data: { code } } : answer
    console.debug('url=======', settings.apiBase + path, '====data====', masked(body), '====res====', masked(shown))
  }

  if (report && !stored.get('sessionId')) {
    const id = code === 200 ? data : code === 600 || code === 601 ? msg : ''
    if (id) stored.set('sessionId', String(id))
  }
}

function take<P extends CallPath>(path: P, body: Ask<P>, answer: ServerAnswer<P>, sending: Sending<P>) {
  const { code, msg, data } = answer.data
  const report = isReport(path)
  if (code === 600) {
    // Somebody who has logged in since the request left is not asked again.
    if (body.token !== stored.get('token') || (!body.token && aboutUser.test(path))) return
    stored.set('userNoLoginCode', 600)
    loginsAsked.value++
    if (report) sending.onNoLogin?.(600)
    // Where nobody can log in, they are told why nothing happens; guests know.
    else if ((hasGoneOn() || !openLogin(Boolean(body.token))) && body.token)
      showToast('登录已过期，请返回后重新登录', 2000)
  } else if (code === 601 && report) {
    stored.set('userNoLoginCode', 601)
    if (stored.get('toLogin') === '1') {
      setTimeout(() => stored.remove('toLogin'), 2000)
    } else {
      stored.set('toLogin', '1')
      sending.onNoLogin?.(601)
    }
  } else if (code === 700) {
    showNotice(msg ?? '', String(data ?? ''))
  } else {
    // Who is sending something has to log in for it. What is only read says so in its place, and covers nothing.
    const isSent = isSending() || sending.mask
    if (code === 601 && body.token === stored.get('token') && isSent && !hasGoneOn()) openLogin(Boolean(body.token))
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

/** The visit report: pages send it first thing when they are shown and pass themselves. */
export function addUserFrom(page?: object) {
  const top = topPage()
  const query = top?.options ?? {}
  if (query.from) stored.set('fromCode', query.from)
  if (query.fromUserId) stored.set('fromUserId', query.fromUserId)
  const shownBy = page && Number(query.fromUserId) !== 0 ? query.fromUserId : ''
  const target = page as { showLoginModal?: boolean } | undefined
  const asked = loginsAsked.value

  sendRequest(
    visitReport,
    {
      fromCode: stored.get('fromCode'),
      fromUserId: shownBy || stored.get('fromUserId') || 0,
      mobile: JSON.stringify(globalData.mobile),
      page: top?.route ?? '',
      options: JSON.stringify(query),
      version: settings.version,
      scene: stored.get('scene'),
    },
    {
      onNoLogin: () => {
        if (guest.looksAround) return
        if (target) target.showLoginModal = true
        // Pages that are open to all leave guests alone, but not users whose login has run out.
        else if (loggedIn() && !hasGoneOn()) openLogin()
      },
      onSuccess: () => {
        // The home page decides about its sheet itself. Another request may have asked for a login in the meantime.
        const settled = top?.route !== 'pages/index/index' && asked === loginsAsked.value
        if (loggedIn() && target?.showLoginModal && settled) target.showLoginModal = false
      },
    },
  )

  const reviewed = [
    'packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1',
    'packageA/pages/hotel/detail',
  ].includes(top?.route ?? '')
  if (reviewed) {
    request('search/golf/examineState', {}, ({ data }) => {
      if (data.code === 200 && Number(data.data) === 1)
        openPage('/packageGolf/pages/Courselist/Courselist', {}, 'relaunch')
    })
  }
}
