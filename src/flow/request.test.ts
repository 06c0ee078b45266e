import { beforeEach, describe, expect, it, vi } from 'vitest'
import { runtime } from '../../tests/runtime'
import { askPage, tellAsker } from '@/flow/askPage'
import { addFrame } from '@/flow/frame'
import { back, openPage, openRoute, toHome } from '@/flow/openPage'
import { requestForm, request, requestMasked } from './request'
import { reportVisit } from './visits'
import { connectSocket } from './socket'

const log = vi.spyOn(console, 'debug').mockImplementation(() => {})
beforeEach(() => {
  log.mockClear()
})

/** Sends a request, answers it and tells which callbacks ran, in order. */
function heard(body?: unknown) {
  const heard: unknown[] = []
  request(
    'search/golf/examineState',
    {},
    ({ data }) => heard.push(data),
    message => heard.push(message),
    () => heard.push('end'),
  )
  runtime.lastSent().answer(body)
  return heard
}

describe('requests', () => {
  it('carry the stored fields in place of the caller’s', () => {
    // An older version of the app has kept null.
    runtime.stored.set('token', 't1').set('latitude', '0').set('sessionId', null)
    requestForm('/search/golf/examineState', { token: 'mine', latitude: 5 })
    const { url, data, header } = runtime.lastSent()
    expect(url).toMatch(/\/api\/\/search\/golf\/examineState$/)
    expect(header['Content-Type']).toBe('application/x-www-form-urlencoded')
    expect(data).toEqual({
      language: 'zh-Hans',
      token: 't1',
      sessionId: '',
      latitude: '0',
      longitude: 0,
      appId: 'tellmoor-app',
    })
  })

  it.each([
    { answer: 'an ordinary one', body: { code: 500, msg: '满' }, calls: [{ code: 500, msg: '满' }, 'end'] },
    { answer: 'a login prompt', body: { code: 601 }, calls: [{ code: 601 }, 'end'] },
    { answer: 'an empty body', body: null, calls: [{}, 'end'] },
    { answer: 'an error page', body: '<html>', calls: [{}, 'end'] },
    { answer: 'no connection', body: undefined, calls: ['网络错误', 'end'] },
    { answer: 'not logged in', body: { code: 600 }, calls: ['end'] },
    { answer: 'a notice', body: { code: 700 }, calls: ['end'] },
  ])('tell the caller of $answer', ({ body, calls }) => expect(heard(body)).toEqual(calls))

  it.each([
    { given: [null, { list: [null, { id: 1 }, null] }], taken: [{ list: [{ id: 1 }] }] },
    {
      given: { scores: [4, null, 3], faces: ['a', null], none: [null] },
      taken: { scores: [4, null, 3], faces: ['a', ''], none: [] },
    },
    {
      given: {
        list: [{ type: '2', state: '-1', payState: '0', isHot: '1', phone: '12', price: '980', typeName: '2' }],
      },
      taken: { list: [{ type: 2, state: -1, payState: 0, isHot: 1, phone: '12', price: '980', typeName: '2' }] },
    },
  ])('read as pages take them: $given', ({ given, taken }) =>
    expect(heard({ code: 200, data: given })).toEqual([{ code: 200, data: taken }, 'end']),
  )

  it('open the login sheet of the page when the session has ended', () => {
    const frame = { noLogin: false, showLoginModal: false, showContact: false, sending: 0 }
    addFrame(runtime.pages[0].$vm, frame)
    heard({ code: 600 })
    expect(frame.showLoginModal).toBe(true)
    expect(runtime.stored.get('userNoLoginCode')).toBe(600)
  })

  it('open it also where nobody has to log in, but not for guests', () => {
    const frame = { noLogin: true, showLoginModal: false, showContact: false, sending: 0 }
    addFrame(runtime.pages[0].$vm, frame)
    heard({ code: 600 })
    expect(frame.showLoginModal).toBe(false)
    runtime.stored.set('token', 't1')
    heard({ code: 600 })
    expect(frame.showLoginModal).toBe(true)
  })

  it('send a guest to the login for what he does, not for what pages ask about him', () => {
    const frame = { noLogin: false, showLoginModal: false, showContact: false, sending: 0 }
    addFrame(runtime.pages[0].$vm, frame)
    request('user/centre/getUserMaxPrice', {})
    runtime.lastSent().answer({ code: 600 })
    expect(frame.showLoginModal).toBe(false)
    heard({ code: 600 })
    expect(frame.showLoginModal).toBe(true)
  })

  it('open the login for 601 only where something is being sent', () => {
    const frame = { noLogin: false, showLoginModal: false, showContact: false, sending: 0 }
    addFrame(runtime.pages[0].$vm, frame)
    heard({ code: 601 })
    expect(frame.showLoginModal).toBe(false)
    frame.sending = 1
    heard({ code: 601 })
    expect(frame.showLoginModal).toBe(true)
  })

  it('tell a user, but no guest, that the session has ended on a page without a login sheet', () => {
    heard({ code: 600 })
    expect(runtime.shown).toEqual([])
    runtime.stored.set('token', 't1')
    heard({ code: 600 })
    expect(runtime.shown).toEqual(['登录已过期，请返回后重新登录'])
  })

  it('ask nobody for a login who has logged in meanwhile', () => {
    request('search/golf/examineState', {})
    runtime.stored.set('token', 't1')
    runtime.lastSent().answer({ code: 600 })
    expect(runtime.stored.has('userNoLoginCode')).toBe(false)
  })

  it('bring nothing of a user who has logged out meanwhile, and free what waits for them', () => {
    const heard: unknown[] = []
    const send = () =>
      request(
        'user/centre/json/userIndex',
        {},
        () => heard.push('taken'),
        () => heard.push('failed'),
        code => heard.push(code),
      )
    runtime.stored.set('token', 't1')
    send()
    runtime.stored.delete('token')
    runtime.lastSent().answer({ code: 200, data: { name: '陈志远' } })
    expect(heard).toEqual([undefined])
    // What a guest has asked for serves the user whom he turns out to be.
    send()
    runtime.stored.set('token', 't2')
    runtime.lastSent().answer({ code: 200 })
    expect(heard).toEqual([undefined, 'taken', 200])
  })

  it.each([
    { data: 'packageA/pages/xck/index', pages: 1, opened: 'navigateTo /packageA/pages/xck/index' },
    { data: '', pages: 2, opened: 'navigateBack 1' },
    { data: null, pages: 1, opened: 'switchTab /pages/index/index' },
  ])('read out a notice, then $opened', ({ data, pages, opened }) => {
    while (runtime.pages.length < pages) runtime.pages.push({ route: 'x', options: {}, $vm: {} })
    heard({ code: 700, msg: '请先认证', data })
    expect(runtime.shown).toContain('请先认证')
    expect(runtime.opened).toEqual([opened])
  })

  it('read out the same notice once while it is there', () => {
    const dialogs: { success: () => void }[] = []
    vi.stubGlobal('uni', { ...uni, showModal: (dialog: (typeof dialogs)[0]) => dialogs.push(dialog) })
    const notify = () => heard({ code: 700, msg: '请先认证', data: 'a' })
    notify()
    notify()
    expect(dialogs).toHaveLength(1)
    dialogs[0].success()
    notify()
    expect([dialogs.length, runtime.opened]).toEqual([2, ['navigateTo /a']])
    dialogs[1].success()
  })

  it('show the mask only where it is asked for', () => {
    request('user/centre/appShow', {}, undefined, undefined, () => {})
    expect(runtime.shown).toEqual([])
    requestMasked('user/centre/appShow', {})
    runtime.lastSent().answer({ code: 200 })
    requestMasked('user/centre/appShow', {})
    runtime.lastSent().answer()
    expect(runtime.shown).toEqual(['加载中', 'loading hidden', '加载中', 'loading hidden'])
  })

  it('keep secrets out of the log', () => {
    runtime.stored.set('token', 'secret-1')
    request('user/centre/app/doLogin', { type: 0, phone: 'secret-2', code: 'secret-3' })
    runtime.lastSent().answer({ code: 200, data: { token: 'secret-4', userName: '陈志远', reservePhone: 'secret-5' } })
    request('search/golf/examineState', { dto: 'secret-1' } as object)
    runtime.lastSent().answer({ code: 200 })
    const line = log.mock.calls.flat().join(' ')
    expect(line).toContain('陈志远')
    expect(line).toContain('"code":200')
    expect(line).not.toContain('secret')
  })
})

describe('a late answer', () => {
  const path = 'search/golf/examineState'
  const pages = () => runtime.pages
  const form = { route: 'form', options: {}, $vm: {} }
  const other = { route: 'other', options: {}, $vm: {} }
  beforeEach(() => void pages().push(form))

  it('moves nobody who has gone on, however far it asks further, and serves who comes back', () => {
    let answered = 0
    const goOn = () => {
      answered++
      openPage('/pages/index/index', {}, 'relaunch')
      toHome()
      back()
    }
    request(path, {}, () => request(path, {}, goOn))
    pages().push(other)
    runtime.lastSent().answer({ code: 200 })
    runtime.lastSent().answer({ code: 200 })
    expect([answered, runtime.opened]).toEqual([1, []])

    request(path, {}, goOn)
    pages().push(form)
    pages().pop()
    runtime.lastSent().answer({ code: 200 })
    expect(runtime.opened).toHaveLength(3)
  })

  it('lets its page close first and open the next one then', () => {
    request(path, {}, () => {
      // Phones take a page off the stack, and show the one below, before the call returns.
      back()
      pages().pop()
      request(path, {}, () => openRoute('b'))
      openRoute('a')
    })
    runtime.lastSent().answer({ code: 200 })
    runtime.lastSent().answer({ code: 200 })
    expect(runtime.opened).toEqual(['navigateBack 1', 'navigateTo /a', 'navigateTo /b'])
  })

  it('belongs to the page that has asked another one, though that still covers it', () => {
    askPage('weatherCourse', '/pages/order/order', {}, () => request(path, {}, () => openRoute('a')))
    runtime.opened.splice(0)
    pages().push(other)
    tellAsker(other.$vm, 'weatherCourse', 1)
    pages().pop()
    runtime.lastSent().answer({ code: 200 })
    expect(runtime.opened).toEqual(['navigateTo /a'])
  })

  it('opens no login over another page', () => {
    const frame = { noLogin: false, showLoginModal: false, showContact: false, sending: 0 }
    addFrame(other.$vm, frame)
    request(path, {})
    pages().push(other)
    runtime.lastSent().answer({ code: 600 })
    expect(frame.showLoginModal).toBe(false)
  })
})

describe('the visit report', () => {
  const report = (body: unknown, page: { showLoginModal: boolean } = { showLoginModal: false }) => {
    reportVisit(page)
    runtime.lastSent().answer(body)
    return page.showLoginModal
  }
  beforeEach(() => {
    runtime.pages[0].route = 'pages/order/order'
  })

  it('tells who brought the user, from the query or from before', () => {
    reportVisit()
    runtime.pages[0].options = { from: 'wx', fromUserId: '7' }
    reportVisit({})
    runtime.pages[0].options = {}
    reportVisit({})
    expect(runtime.sent.map(({ data }) => [data.fromCode, data.fromUserId, data.options])).toEqual([
      ['', 0, '{}'],
      ['wx', '7', '{"from":"wx","fromUserId":"7"}'],
      ['wx', '7', '{}'],
    ])
  })

  it.each([
    { first: { code: 200, data: 's1' }, session: 's1' },
    { first: { code: 600, msg: 's2' }, session: 's2' },
    { first: { code: 500, msg: '忙' }, session: 's9' },
  ])('takes the session id once: $first', ({ first, session }) => {
    report(first)
    report({ code: 200, data: 's9' })
    expect(runtime.stored.get('sessionId')).toBe(session)
  })

  it('prompts at every other 601', () => {
    vi.useFakeTimers()
    expect(report({ code: 601 })).toBe(true)
    expect(report({ code: 601 })).toBe(false)
    vi.advanceTimersByTime(2000)
    expect(report({ code: 601 })).toBe(true)
    vi.useRealTimers()
  })

  it('closes the login sheet again for who is logged in, except on the home page', () => {
    expect(report({ code: 200 }, { showLoginModal: true })).toBe(true)
    runtime.stored.set('token', 't1')
    expect(report({ code: 200 }, { showLoginModal: true })).toBe(false)
    runtime.pages[0].route = 'pages/index/index'
    expect(report({ code: 200 }, { showLoginModal: true })).toBe(true)
    expect(report({ code: 600 })).toBe(true)
  })

  it('leaves the sheet open when another request has asked for a login meanwhile', () => {
    const page = { noLogin: false, showLoginModal: false, showContact: false, sending: 0 }
    addFrame(runtime.pages[0].$vm, page)
    reportVisit(page)
    const visit = runtime.lastSent()
    heard({ code: 600 })
    visit.answer({ code: 200, data: 's1' })
    expect(page.showLoginModal).toBe(true)
  })

  it('leads to the course list while the app is under review', () => {
    runtime.pages[0].route = 'packageA/pages/hotel/detail'
    reportVisit()
    runtime.lastSent().answer({ code: 200, data: 1 })
    expect(runtime.opened).toEqual(['reLaunch /packageGolf/pages/Courselist/Courselist'])
  })
})

it('opens sockets beside the backend', () => {
  expect(connectSocket('websocket/deepSeek')).toMatch(/^wss?:.*\/api\/websocket\/deepSeek$/)
})
