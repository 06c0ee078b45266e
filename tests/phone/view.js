// The phone as a page of the app sees it, and what the phone draws on that page: maps, pages of others, wheels.
'use strict'
{
  const { partly, os, screen, navigator, convertLocalFileSystemURL } = self.common
  const make = (tag, more) => Object.assign(document.createElement(tag), more)

  /** Something of the phone's own, where the page has left room for it. It lies over all of the page. */
  function layer(tag, styles, more) {
    const element = make(tag, { className: 'phone-layer', ...more })
    function setStyles({ position, top, left, width, height }) {
      // The platform says "static" for what scrolls with the page.
      if (position) element.style.position = position === 'static' ? 'absolute' : 'fixed'
      Object.assign(element.style, { top, left, width, height })
    }
    setStyles(styles)
    return {
      element,
      setStyles,
      setStyle: setStyles,
      show: () => (element.style.display = ''),
      hide: () => (element.style.display = 'none'),
      close: () => element.remove(),
    }
  }

  /** Wheels to choose from. `turned` hears of each that stops, `done` of what is chosen at the end, or of nothing. */
  function wheels(columns, chosen, done, turned) {
    const end = (text, value) => make('div', { textContent: text, onclick: () => (box.remove(), done(value)) })
    const view = document.createElement('uni-picker-view')
    const box = make('div', { className: 'uni-picker-container' })
    function draw() {
      const drawn = columns.map((entries, column) => {
        const wheel = make('div', { className: 'column' })
        entries.forEach((text, index) => {
          const entry = make('div', { textContent: text, className: index === chosen[column] ? 'chosen' : '' })
          entry.onclick = () => {
            chosen[column] = index
            draw()
            turned?.(column, index)
          }
          wheel.append(entry)
        })
        return wheel
      })
      view.replaceChildren(...drawn)
      for (const entry of view.querySelectorAll('.chosen')) entry.scrollIntoView({ block: 'center' })
    }
    box.append(end('取消'), end('完成', chosen), view)
    document.body.append(box)
    draw()
    return {
      close: () => box.remove(),
      change(newColumns, newChosen) {
        columns = newColumns
        chosen.splice(0, Infinity, ...newChosen)
        draw()
      },
    }
  }
  const two = number => String(number).padStart(2, '0')
  const count = (from, to, word = '') => Array.from({ length: to - from + 1 }, (_, index) => two(from + index) + word)

  /** Years, months and days between two dates; `parts` says how many of these. */
  function dateWheels(date, first, last, parts, done) {
    const start = first.getFullYear()
    const columns = [count(start, last.getFullYear(), '年'), count(1, 12, '月'), count(1, 31, '日')].slice(0, parts)
    const chosen = [date.getFullYear() - start, date.getMonth(), date.getDate() - 1].slice(0, parts)
    return wheels(columns, chosen, turned => {
      if (!turned) return done()
      const [year, month = 0, day = 0] = turned
      done(new Date(Math.min(last, Math.max(first, new Date(start + year, month, day + 1)))))
    })
  }
  function pickDate(picked, cancelled, { date, minDate, maxDate }) {
    dateWheels(date, minDate, maxDate, 3, day => {
      // The platform reads the answer by the world's clock.
      if (day) picked({ date: new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate())) })
      else cancelled()
    })
  }
  function pickTime(picked, cancelled, { time }) {
    wheels([count(0, 23), count(0, 59)], [time.getHours(), time.getMinutes()], chosen => {
      if (chosen) picked({ date: new Date(2000, 0, 1, ...chosen) })
      else cancelled()
    })
  }

  let changePicker
  /** For all other choices the platform opens a page of its own, and both send each other messages. */
  function pickerPage(id, asked) {
    const tell = (data, keep) => window.__plusMessage({ data: { __message: { __page: id, data, keep } } })
    const end = value => tell(value === undefined ? { event: 'cancel' } : { event: 'change', value })
    const isMulti = asked.mode === 'multiSelector'
    const columns = () => {
      const named = entry => String(asked.rangeKey ? entry[asked.rangeKey] : entry)
      return (isMulti ? asked.range : [asked.range]).map(range => range.map(named))
    }
    const chosen = () => [asked.value].flat().map(Number)
    function open() {
      if (asked.mode !== 'date') {
        const turned = (column, value) => isMulti && tell({ event: 'columnchange', column, value }, true)
        return wheels(columns(), chosen(), value => end(isMulti ? value : value?.[0]), turned)
      }
      const dateOf = (text, other) => new Date(text || other)
      const parts = { year: 1, month: 2 }[asked.fields]
      const [first, last] = [dateOf(asked.start, '1900'), dateOf(asked.end, '2100')]
      return dateWheels(dateOf(asked.value, Date.now()), first, last, parts, day =>
        end(day && [day.getFullYear(), two(day.getMonth() + 1)].slice(0, parts).join('-')),
      )
    }
    const sheet = open()
    // The entries of one wheel may follow from another one.
    changePicker = ({ __message }) => {
      Object.assign(asked, __message.data)
      if (isMulti) sheet.change(columns(), chosen())
    }
    let closed
    return partly('picker', {
      id,
      addEventListener: (_close, listener) => (closed = listener),
      close() {
        sheet.close()
        closed?.()
      },
    })
  }

  /** A page of others, in the app's own. */
  function webPage(src, styles) {
    if (styles.plusrequire !== 'none') console.error('a page of others gets the interface of the phone:', src)
    const page = layer(
      'iframe',
      { position: 'fixed', top: '0', left: '0', width: '100%', height: '100%', ...styles },
      { src },
    )
    return partly('web page', { ...page, loadURL: url => (page.element.src = url), getTitle: () => '' })
  }

  const here = partly('webview', {
    id: window.name,
    getStyle: () => ({}),
    getTitleNView: () => undefined,
    children: () => [],
    append: ({ element }) => element instanceof Element && document.body.append(element),
    setSoftinputTemporary: ({ mode, position }) => isTyping() && parent.keyboard(mode === 'adjustPan' && position),
  })
  // `?keyboard` in the address: it comes with a field that takes letters, and goes with it, also when the field is
  // taken away.
  const hasKeyboard = /[?&]keyboard\b/.test(location.search)
  const isTyping = () => hasKeyboard && document.activeElement?.matches('input, textarea')
  document.addEventListener('focusin', () => isTyping() && parent.keyboard())
  let typed = false
  if (hasKeyboard)
    setInterval(() => {
      if (typed && !isTyping()) parent.keyboard(null)
      typed = isTyping()
    }, 100)
  window.plus = partly('plus', {
    os,
    screen,
    navigator,
    io: partly('plus.io', { convertLocalFileSystemURL }),
    maps: partly('plus.maps', {
      create(_id, styles) {
        const map = layer('div', styles, { className: 'phone-layer phone-map' })
        // No other part of the page hears of a tap on it.
        map.element.onclick = () => map.onclick({})
        return partly('map', map)
      },
    }),
    nativeUI: partly('plus.nativeUI', { pickDate, pickTime }),
    webview: partly('plus.webview', {
      currentWebview: () => here,
      create: (src, id, styles, { extras } = {}) =>
        styles.uniNView ? pickerPage(id, { ...extras.data }) : webPage(src, styles),
      // With a page's address it is for a picker: other columns.
      postMessageToUniNView: (message, id) =>
        message.__message ? changePicker(message, id) : parent.fromPage(message),
    }),
  })

  // The phone's own bar is not drawn, but can be read.
  const bar = make('div', { className: 'uni-page-head__title', hidden: true })
  window.phoneTitle = title => {
    bar.textContent = title
    document.body.append(bar)
  }

  // On phones a page is a window of its own: who watches its edges may look beyond them, which a frame forbids.
  const { IntersectionObserver } = window
  window.IntersectionObserver = class extends IntersectionObserver {
    constructor(seen, options) {
      super(seen, { ...options, root: options?.root ?? document })
    }
  }

  // Nor does a page find what the phone itself draws over it.
  const all = document.elementsFromPoint.bind(document)
  document.elementsFromPoint = (x, y) => all(x, y).filter(element => element.closest('#app'))
  document.elementFromPoint = (x, y) => document.elementsFromPoint(x, y)[0] ?? null
}
