// The app's logic as phones run it: without a window, in the platform's own runtime, beside a phone (`plus`, `weex`)
// that is played here. What a person sees and touches is in the hands of host.js.
'use strict'
{
  importScripts('phone-common.js')
  const { isApple, insets, partly, nothing, os, screen, navigator, convertLocalFileSystemURL } = self.common
  const { fetch, FormData, Date: Clock } = self

  // What phones lack, whatever a browser's worker has.
  const browsersOnly = `AbortController Blob File FileReader FormData Headers Intl Request Response TextDecoder
    TextEncoder URL URLSearchParams WebSocket XMLHttpRequest atob btoa caches cancelAnimationFrame crypto fetch
    indexedDB navigator performance requestAnimationFrame structuredClone`
  for (const name of browsersOnly.split(/\s+/))
    Object.defineProperty(self, name, { value: undefined, configurable: true })
  // `?old` in the address: what the oldest phones lack too, an iPhone with iOS 12 or a WebView of 2020.
  if (/[?&]old\b/.test(location.search)) {
    const later = [
      [Array.prototype, 'at findLast findLastIndex toSorted toReversed toSpliced with'],
      [String.prototype, 'at matchAll replaceAll isWellFormed toWellFormed'],
      [Object, 'hasOwn groupBy fromEntries'],
      [Promise, 'allSettled any withResolvers try'],
      [self, 'WeakRef FinalizationRegistry AggregateError'],
    ]
    for (const [owner, names] of later) for (const name of names.split(' ')) delete owner[name]
  }

  // `?quick` in the address: for tours, which have no time for pauses between taps.
  if (/[?&]quick\b/.test(location.search)) {
    const { setTimeout } = self
    self.setTimeout = (run, time = 0, ...given) => setTimeout(run, time < 3000 ? time / 4 : time, ...given)
  }

  /** Nothing runs while the phone sleeps, and then it is late. */
  let slept = 0
  self.Date = class Date extends Clock {
    constructor(...parts) {
      if (parts.length) super(...parts)
      else super(Clock.now() + slept)
    }
    static now = () => Clock.now() + slept
  }

  const tell = (act, data) => postMessage({ ...data, act })
  /** Phones never answer within the call. */
  const soon = (answer, ...values) => void (answer && setTimeout(answer, 0, ...values))

  let asked = 0
  const questions = new Map()
  /** Asks the person at the screen. */
  function ask(kind, data, answer) {
    questions.set(++asked, answer)
    tell(kind, { ...data, ask: asked })
  }

  let messages = 0
  /** A line over the page, until it is closed. */
  function showMessage(kind, text, modal) {
    const id = ++messages
    const setTitle = text => tell('say', { id, kind, text, modal })
    setTitle(text)
    return { setTitle, close: () => tell('unsay', { id }) }
  }

  const listeners = () => {
    const all = {}
    return {
      on: (type, listener) => (all[type] ??= new Set()).add(listener),
      off: (type, listener) => all[type]?.delete(listener),
      emit: (type, event = {}) => [...(all[type] ?? [])].forEach(listener => listener(event)),
    }
  }
  const system = listeners()
  const keys = listeners()

  /** The web views, one for each page; host.js draws them. */
  const views = new Map()
  class View {
    constructor(id, extras) {
      Object.assign(this, extras, { id, style: {}, events: listeners() })
      this.addEventListener = this.events.on
      this.removeEventListener = this.events.off
      views.set(id, this)
    }
    evalJS(code) {
      tell('run', { id: this.id, code })
    }
    /**
     * A page slides in; until it has, the one below takes the taps. The first one is there when the app has started.
     */
    show(animation, duration, shown) {
      const arrive = () => {
        tell('show', { id: this.id })
        this.events.emit('show')
        shown?.()
      }
      if (this === firstView || animation === 'none' || !duration) arrive()
      else setTimeout(arrive, duration)
    }
    hide() {
      tell('hide', { id: this.id })
      this.events.emit('hide')
    }
    /** A page slides out; until it has, it lies over the one below. */
    close(animation, duration = 300) {
      const leave = () => tell('close', { id: this.id })
      if (!animation || animation === 'none') leave()
      else setTimeout(leave, duration)
      views.delete(this.id)
      this.events.emit('close')
    }
    getStyle() {
      return this.style
    }
    setStyle({ titleNView, ...style }) {
      Object.assign(this.style, style)
      if (!titleNView) return
      this.style.titleNView = { ...this.style.titleNView, ...titleNView }
      tell('title', { id: this.id, title: this.style.titleNView.titleText ?? '' })
    }
    getSafeAreaInsets() {
      return insets
    }
    children() {
      return []
    }
    canBack(answer) {
      answer({ canBack: false })
    }
    append() {}
    beginPullToRefresh() {
      this.events.emit('pullToRefresh')
    }
    endPullToRefresh() {}
  }
  const firstView = new View('1')

  /** What the app keeps on the phone. */
  const kept = new Map()
  function keep(key, value) {
    kept.set(key, String(value))
    tell('keep', { key, value: String(value) })
  }
  function forget(key) {
    kept.delete(key)
    tell('keep', { key })
  }
  const forgetAll = () => [...kept.keys()].forEach(forget)

  let isOnline = true
  const plus = {
    os,
    screen: partly('plus.screen', screen),
    navigator: partly('plus.navigator', {
      ...navigator,
      getOrientation: () => 0,
      closeSplashscreen: () => soon(system.emit, 'splashclosed'),
    }),
    io: partly('plus.io', {
      convertLocalFileSystemURL,
      convertAbsoluteFileSystem: path => path,
      resolveLocalFileSystemURL: (_path, _found, failed) => soon(failed, { code: -1, message: 'not found' }),
    }),
    globalEvent: { addEventListener: system.on, removeEventListener: system.off },
    key: partly('plus.key', { addEventListener: keys.on, removeEventListener: keys.off }),
    runtime: partly('plus.runtime', {
      appid: '__UNI__TEST',
      innerVersion: '1.0',
      launcher: 'default',
      channel: '',
      arguments: '',
      isApplicationExist: () => true,
    }),
    webview: partly('plus.webview', {
      create(_path, id, _style, extras) {
        tell('create', { id })
        return new View(id, extras)
      },
      getWebviewById: id => views.get(String(id)) ?? null,
      getLaunchWebview: () => firstView,
      currentWebview: () => firstView,
      all: () => [...views.values()],
    }),
    storage: {
      getItem: key => kept.get(key) ?? null,
      setItem: keep,
      removeItem: forget,
      clear: forgetAll,
      getLength: () => kept.size,
      key: index => [...kept.keys()][index],
      getItemAsync(key, got, failed) {
        if (kept.has(key)) soon(got, { data: kept.get(key) })
        else soon(failed, { code: -1 })
      },
      setItemAsync(key, value, done) {
        keep(key, value)
        soon(done)
      },
      removeItemAsync(key, done) {
        forget(key)
        soon(done)
      },
      clearAsync(done) {
        forgetAll()
        soon(done)
      },
    },
    nativeUI: partly('plus.nativeUI', {
      confirm: (text, answer, title, buttons) =>
        ask('dialog', { text, title, buttons }, ({ index }) => answer({ index })),
      prompt: (text, answer, title, tip, buttons) => ask('dialog', { text, title, buttons, tip }, answer),
      actionSheet: ({ title, cancel, buttons }, answer) =>
        ask('sheet', { title, cancel, buttons: buttons.map(button => button.title) }, answer),
      toast(text) {
        const { close } = showMessage('toast', text)
        setTimeout(close, 2000)
      },
      closeToast: () => tell('unsay', { kind: 'toast' }),
      showWaiting: (text, { modal = true } = {}) => showMessage('waiting', text, modal),
      closeWaiting: () => tell('unsay', { kind: 'waiting' }),
    }),
    networkinfo: { getCurrentType: () => (isOnline ? 3 : 1), CONNECTION_NONE: 1, CONNECTION_WIFI: 3 },
    uploader: {
      createUpload(url, _options, done) {
        const form = new FormData()
        const files = []
        async function send() {
          for (const [name, path] of files) {
            const file = await fetch(path)
            form.append(name, await file.blob(), path.split('/').at(-1))
          }
          const answer = await fetch(url, { method: 'POST', body: form })
          done({ responseText: await answer.text(), state: 4 }, answer.status)
        }
        return partly('upload', {
          addData: (name, value) => form.append(name, value),
          addFile: (path, { key }) => files.push([key, path]),
          start: () => send().catch(() => done({ responseText: '', state: 4 }, 0)),
        })
      },
    },
    downloader: {
      createDownload(url, _options, done) {
        const start = async () => {
          const status = await fetch(url).then(
            answer => answer.status,
            () => 0,
          )
          done(download, status)
        }
        const download = partly('download', { filename: url, start })
        return download
      },
    },
    audio: partly('plus.audio', {
      createPlayer() {
        const { on, emit } = listeners()
        const say = type => () => soon(emit, type)
        return {
          addEventListener: on,
          play: say('play'),
          resume: say('play'),
          pause: say('pause'),
          stop: say('stop'),
          isPaused: () => false,
          getDuration: () => 0,
          getPosition: () => 0,
          getBuffered: () => 0,
          seekTo() {},
          setStyles() {},
          setSessionCategory() {},
          close() {},
        }
      },
    }),
    share: partly('plus.share', {
      getServices(got) {
        const send = (message, sent) => {
          console.info('shared', JSON.stringify(message))
          soon(sent)
        }
        soon(got, [{ id: 'weixin', nativeClient: true, authenticated: true, send }])
      },
    }),
    push: partly('plus.push', {
      getClientInfoAsync: (_got, failed) => soon(failed, { code: -1, message: 'none' }),
    }),
    android: partly('plus.android', {
      requestPermissions: (granted, done) => soon(done, { granted, deniedAlways: [], deniedPresent: [] }),
    }),
    geolocation: partly('plus.geolocation', {
      getCurrentPosition: (_got, failed) => soon(failed, { code: 1, message: 'denied' }),
    }),
  }
  self.plus = partly('plus', plus)

  const about = {
    osName: isApple ? 'ios' : 'android',
    platform: isApple ? 'ios' : 'android',
    deviceBrand: isApple ? 'apple' : 'google',
    deviceModel: isApple ? 'iPhone' : 'Pixel',
    osAndroidAPILevel: isApple ? undefined : 33,
    osVersion: os.version,
    osLanguage: os.language,
    osTheme: 'light',
    deviceId: 'test-phone',
    deviceType: 'phone',
    deviceOrientation: 'portrait',
    appId: '__UNI__TEST',
    appName: 'Test',
    appVersion: '1.0.0',
    appVersionCode: 100,
    uniPlatform: 'app',
  }
  /** The page that the app is opened with. */
  let entry = {}
  const socketEvents = {}
  const modules = {
    plus: partly('module plus', {
      getLanguage: () => 'zh-Hans',
      getSystemInfoSync: () => ({ ...about }),
      getRedirectInfo: () => entry,
      getAppState: () => 0,
      getSystemSetting: () => ({}),
      getAppAuthorizeSetting: () => ({ locationAuthorized: 'authorized', notificationAuthorized: 'authorized' }),
    }),
    globalEvent: plus.globalEvent,
    'uni-tabview': partly('uni-tabview', { append: (_view, done) => soon(done, { code: 0 }) }),
    stream: {
      async fetch({ method, url, body, headers, sslVerify }, answer) {
        // The runtime hands the setting on turned round.
        if (sslVerify) console.error('any certificate does for', url)
        try {
          const reply = await fetch(url, { method, body: method === 'GET' ? undefined : body, headers })
          const { ok, status } = reply
          answer({ ok, status, data: await reply.text(), headers: Object.fromEntries(reply.headers) })
        } catch (error) {
          answer({ ok: false, status: -1, errorMsg: String(error), headers: {} })
        }
      },
    },
    clipboard: partly('clipboard', { getString: got => soon(got, { result: 'success', data: '' }) }),
    'uni-webSocket': {
      onopen: listener => (socketEvents.open = listener),
      onmessage: listener => (socketEvents.message = listener),
      onerror: listener => (socketEvents.error = listener),
      onclose: listener => (socketEvents.close = listener),
      // Tests cut lines of the host page only.
      WebSocket: ({ id, url }) => tell('connect', { id, url }),
      send: ({ id, data }) => tell('send', { id, data }),
      close: ({ id }) => tell('disconnect', { id }),
    },
  }
  self.weex = {
    config: { preload: true, env: { scale: 2, deviceWidth: 750, deviceHeight: 1624 } },
    requireModule: name => modules[name] ?? nothing(`module ${name}`),
  }
  self.requireNativePlugin = self.weex.requireModule
  self.exports = {}
  self.service = {
    register(_name, { create }) {
      const { __uniConfig, __uniRoutes } = create(0, self).instance
      Object.assign(self, { __uniConfig, __uniRoutes })
    },
  }

  /** Makes the platform's runtime, then starts the app. */
  function startApp() {
    importScripts('app-config-service.js', 'phone-runtime.js')
    const { Vue, VueShared, initApp, runtime } = self.phoneRuntime
    function createVueApp(...all) {
      const app = Vue.createVueApp(...all)
      initApp(app)
      const { mount } = app
      return Object.assign(app, { mount: to => runtime.__registerApp(mount(to)) })
    }
    const uni = { ...runtime.uni, VueShared, requireGlobal: undefined, restoreGlobal: undefined }
    Object.assign(self, runtime, { uni, Vue: { ...Vue, createVueApp } })
    importScripts('app-service.js')
  }

  /** What host.js tells. */
  const acts = {
    start({ records, path, query }) {
      acts.records({ records })
      entry = { path, query }
      startApp()
    },
    records({ records }) {
      kept.clear()
      for (const [key, value] of records) kept.set(key, value)
    },
    fromPage: ({ data }) => system.emit('plusMessage', { data }),
    answer({ ask, ...answer }) {
      questions.get(ask)(answer)
      questions.delete(ask)
    },
    socket: ({ event, ...data }) => socketEvents[event](data),
    system({ event, online = isOnline, data }) {
      isOnline = online
      system.emit(event, data)
    },
    sleep: ({ time }) => (slept += time),
    redraw: ({ id }) => views.get(id).events.emit('recovery'),
    back: () => keys.emit('backbutton'),
  }
  self.onmessage = ({ data }) => acts[data.act](data)
}
