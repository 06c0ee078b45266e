// The phone's screen: each page of the app in a frame of its own, and over the one on top what the phone itself says.
'use strict'
{
  const worker = new Worker('phone-worker.js' + location.search)
  const tell = (act, data) => worker.postMessage({ ...data, act })

  /** All pages, and those that are shown, the one on top last. */
  const pages = new Map()
  let shown = []
  /** What the phone says goes along to whichever page is on top. */
  const said = new Set()

  function arrange() {
    const top = shown.at(-1)
    for (const [id, { frame }] of pages) {
      frame.toggleAttribute('data-top', id === top)
      if (id === top) frame.contentDocument.body.append(...said)
    }
  }
  function put(element) {
    said.add(element)
    arrange()
  }
  function take(element) {
    said.delete(element)
    element.remove()
  }
  function make(tag, className, ...inside) {
    const element = document.createElement(tag)
    element.className = className
    element.append(...inside.filter(Boolean))
    return element
  }
  const button = (className, name, tapped) => Object.assign(make('div', className, name), { onclick: tapped })

  const sockets = new Map()

  /** What the logic asks for. */
  const acts = {
    create({ id }) {
      const frame = document.createElement('iframe')
      frame.name = id
      frame.src = '__uniappview.html' + location.search
      const loaded = new Promise(done => (frame.onload = done))
      pages.set(id, { frame, loaded })
      document.body.append(frame)
    },
    async run({ id, code }) {
      const page = pages.get(id)
      await page?.loaded
      page?.frame.contentWindow?.eval(code)
    },
    show({ id }) {
      // Who is quick leaves a page before it has come.
      if (!pages.has(id)) return
      shown = [...shown.filter(other => other !== id), id]
      arrange()
    },
    hide({ id }) {
      shown = shown.filter(other => other !== id)
      arrange()
    },
    close({ id }) {
      acts.hide({ id })
      pages.get(id)?.frame.remove()
      pages.delete(id)
    },
    title: ({ id, title }) => acts.run({ id, code: `phoneTitle(${JSON.stringify(title)})` }),
    keep({ key, value }) {
      if (value === undefined) localStorage.removeItem(key)
      else localStorage.setItem(key, value)
    },

    say({ id, kind, text, modal }) {
      acts.unsay({ id })
      const toast = make('uni-toast', '', modal && make('div', 'uni-mask'), make('p', 'uni-toast__content', text))
      put(Object.assign(toast, { id, kind }))
    },
    /** One line, or all of a kind. */
    unsay({ id, kind }) {
      for (const one of said) if (kind ? one.kind === kind : one.id === String(id)) take(one)
    },
    dialog({ ask, text, title, buttons, tip }) {
      const input = tip !== undefined && Object.assign(make('input', 'uni-modal__textarea'), { placeholder: tip })
      const answer = index => () => {
        take(dialog)
        tell('answer', { ask, index, value: input?.value })
      }
      const kind = index => `uni-modal__btn uni-modal__btn_${index === buttons.length - 1 ? 'primary' : 'default'}`
      const dialog = make(
        'uni-modal',
        '',
        make(
          'div',
          'uni-modal',
          title && make('div', 'uni-modal__hd', title),
          make('div', 'uni-modal__bd', text),
          input,
          make('div', 'uni-modal__ft', ...buttons.map((name, index) => button(kind(index), name, answer(index)))),
        ),
      )
      put(Object.assign(dialog, { dismiss: answer(-1) }))
    },
    sheet({ ask, title, cancel, buttons }) {
      const answer = index => () => {
        take(sheet)
        tell('answer', { ask, index })
      }
      const cells = buttons.map((name, index) => button('uni-actionsheet__cell', name, answer(index + 1)))
      const heading = title && make('div', 'uni-actionsheet__title', title)
      const sheet = make('uni-actionsheet', '', heading, ...cells, button('uni-actionsheet__cell', cancel, answer(0)))
      put(Object.assign(sheet, { dismiss: answer(0) }))
    },

    connect({ id, url }) {
      const socket = new WebSocket(url)
      const report = (event, data) => tell('socket', { ...data, id, event })
      socket.onopen = () => report('open')
      socket.onmessage = ({ data }) => report('message', { data })
      socket.onerror = () => report('error')
      socket.onclose = ({ code, reason }) => report('close', { code, reason })
      sockets.set(id, socket)
    },
    send: ({ id, data }) => sockets.get(id)?.send(data),
    disconnect: ({ id }) => sockets.get(id)?.close(),
  }
  worker.onmessage = ({ data }) => acts[data.act](data)

  /** What a page tells the logic. Some of it is no plain data. */
  window.fromPage = data => tell('fromPage', { data: JSON.parse(JSON.stringify(data)) })

  const keys = Object.assign(make('div', 'keyboard', '键盘'), { onpointerdown: event => event.preventDefault() })
  /** The phone lifts the page until the field stands above the keyboard. `null`: the keyboard goes. */
  window.keyboard = field => {
    const height = field === null ? 0 : 300
    if (height) document.body.append(keys)
    else keys.remove()
    const { frame } = pages.get(shown.at(-1)) ?? {}
    if (frame && field !== undefined) {
      const lift = field ? Math.max(0, field.top + field.height - innerHeight + height) : 0
      frame.style.transform = lift ? `translateY(-${lift}px)` : ''
    }
    frame?.contentDocument.dispatchEvent(Object.assign(new Event('keyboardchange'), { height }))
    tell('system', { event: 'KeyboardHeightChange', data: { height } })
  }

  const records = () => Object.entries({ ...localStorage })
  /** What people do to the phone itself, and tests. */
  window.phone = {
    /** What the phone itself has asked is closed by it, and the app hears nothing of the key. */
    back() {
      const question = [...said].findLast(({ dismiss }) => dismiss)
      if (question) question.dismiss()
      else tell('back')
    },
    sleep: time => tell('sleep', { time }),
    /** An iPhone that is short of memory throws away what it has drawn of the page on top, and draws it anew. */
    redraw() {
      const id = shown.at(-1)
      const { frame } = pages.get(id)
      tell('redraw', { id })
      frame.contentWindow.location.reload()
      return new Promise(done => frame.addEventListener('load', done, { once: true }))
    },
    /** The storage has been changed from outside. */
    readRecords: () => tell('records', { records: records() }),
  }

  for (const type of ['online', 'offline'])
    addEventListener(type, () => tell('system', { event: 'netchange', online: type === 'online' }))
  // People go to another app, and come back.
  document.addEventListener('visibilitychange', () =>
    tell('system', { event: document.visibilityState === 'hidden' ? 'pause' : 'resume' }),
  )

  acts.create({ id: '1' })
  const [, path = '', query = ''] = /^#\/([^?]*)\??(.*)$/.exec(location.hash) ?? []
  tell('start', { records: records(), path, query })
}
