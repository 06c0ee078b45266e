import { openPage } from '@/flow/openPage'
import { showToast } from '@/flow/say'
import { settings } from '@/settings'
import type { DevicePort, Failed, Payment } from './port'

type Forms = typeof import('./forms')

/** Lets the person at the browser answer for the phone. The forms are fetched when the first one is needed. */
function ask<T>(form: (forms: Forms) => Promise<T | undefined>, use: (answer: T) => void, failed?: Failed) {
  import('./forms').then(form).then(
    answer => (answer === undefined ? failed?.('cancel', 'cancel') : use(answer)),
    () => failed?.('fail', '网络错误'),
  )
}

type Files = (typeof import('./shared'))['shared']

/** Pictures, uploads and downloads take much of the browser's runtime, so that is fetched with the first of them. */
const files = (use: (files: Files) => void, failed: Failed = (_reason, message) => showToast(message)) =>
  void import('./shared').then(
    ({ shared }) => use(shared),
    () => failed('fail', '网络错误'),
  )

/** The number of a payment that only the sample backend knows. */
function sandboxId({ orderInfo }: Payment) {
  const text = typeof orderInfo === 'string' ? orderInfo : String((orderInfo as { prepayid?: string }).prepayid)
  return /sandbox-\w+/.exec(text)?.[0]
}

/** Real money goes by a payment app, and browsers have none. */
function payOnPhone(failed: Failed) {
  const reason = '请在手机 App 中支付'
  failed('missing', reason)
  showToast(reason, 3000)
}

/** Sandbox payments have no payment app that tells the backend of the money: the browser does. */
export function settle(payment: Payment, paid: () => void, failed: Failed) {
  const id = sandboxId(payment)
  if (!id) return payOnPhone(failed)
  uni.request({
    url: `${settings.filesBase}sandbox/paid/${id}`,
    method: 'POST',
    sslVerify: true,
    data: {},
    // An order that closed in the meantime takes no money.
    success: ({ data }) => ((data as { data?: boolean } | null)?.data ? paid() : failed('fail', '支付失败')),
    fail: () => failed('unknown', '网络错误'),
  })
}

/** The phone in the browser: the browser's own service where it has one, else a plain form. */
export const web: DevicePort = {
  call: phone => files(({ call }) => call(phone)),
  choosePictures: (...asked) => files(({ choosePictures }) => choosePictures(...asked)),
  chooseVideo: (...asked) => files(({ chooseVideo }) => chooseVideo(...asked)),
  previewPictures: (...asked) => files(({ previewPictures }) => previewPictures(...asked)),
  upload: (...asked) => files(({ upload }) => upload(...asked), asked[4]),
  download: (...asked) => files(({ download }) => download(...asked), asked[2]),
  copyText: (...asked) => files(({ copyText }) => copyText(...asked)),

  pay(payment, paid, failed) {
    if (!sandboxId(payment)) return payOnPhone(failed)
    ask(
      forms => forms.payment(payment),
      done => (done ? settle(payment, paid, failed) : failed('fail', '支付失败')),
      failed,
    )
  },
  appInstalled: () => true,
  shareCard: (card, sent, failed) => ask(forms => forms.shareCard(card), sent, failed),
  launchMiniProgram: ({ id, path }, launched, failed) =>
    ask(forms => forms.otherApp('打开微信小程序', { 小程序: id, 页面: path }), launched, failed),
  openVideoChannel: ({ account, feedId = '', eventId = '' }, opened, failed) =>
    ask(forms => forms.otherApp('打开微信视频号', { 视频号: account, 视频: feedId, 活动: eventId }), opened, failed),
  askForMessages: (_templates, answered) => answered(),

  pushClientId: (_got, failed) => failed('missing', 'not supported'),
  onPushMessage: () => {},
  notificationsOff: answer => answer(false),
  openNotificationSettings: () => {},

  // The runtime watches the speed that browsers report, which stays as it is when the network goes.
  watchNetwork(known, changed) {
    const type = () => (navigator.onLine ? 'unknown' : 'none')
    const tell = () => changed({ isConnected: navigator.onLine, networkType: type() })
    known(type())
    addEventListener('online', tell)
    addEventListener('offline', tell)
  },

  oneTapReady: (_ready, failed) => failed('missing', 'not supported'),
  oneTapLogin: (_confirmed, failed) => failed('missing', 'not supported'),
  closeOneTap: () => {},
  phoneOf: (_result, _got, failed) => failed('missing', ''),
  logoutProvider: () => {},

  setLanguage: locale => void uni.setLocale(locale),
  openPrivacyContract: () => openPage('/pages/agreement/agreement', { type: 3 }),
  asksConsent: () => false,
  consented: () => {},
  closeApp: (_closed, failed) => failed('missing', 'not supported'),

  // The browser knows WGS-84 only. The few hundred metres to GCJ-02 matter to nothing that is shown here.
  locate(_type, got, failed) {
    if (!navigator.geolocation) return failed('missing', 'getLocation:fail not supported')
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => got({ latitude, longitude }),
      ({ code, message }) =>
        code === 1 ? failed('denied', 'getLocation:fail auth deny') : failed('fail', `getLocation:fail ${message}`),
      { timeout: 15000, maximumAge: 60000 },
    )
  },
  choosePlace: (from, got, failed) => ask(forms => forms.choosePlace(from), got, failed),
  openPlace: place =>
    ask(
      forms => forms.openPlace(place),
      () => {},
    ),
  allowLocation: answer =>
    web.locate(
      'wgs84',
      () => answer(true),
      () => answer(false),
    ),
  openAppSettings: changed => ask(forms => forms.browserSettings(), changed),
  askPermission: (_permission, allowed) => allowed(),

  savePicture: (path, saved, failed) =>
    void fetch(path)
      .then(response => (response.ok ? response.blob() : Promise.reject(new Error(`HTTP ${response.status}`))))
      .then(
        picture => {
          const link = document.createElement('a')
          link.href = URL.createObjectURL(picture)
          link.download = `tellmoor-${Date.now()}.${picture.type.split('/')[1]?.split('+')[0] ?? 'png'}`
          link.click()
          setTimeout(() => URL.revokeObjectURL(link.href), 60000)
          saved()
        },
        (error: Error) => failed('fail', error.message),
      ),
  openDocument(path, opened, failed) {
    // Browsers block a new tab that does not follow a tap at once: then a tap is asked for.
    if (window.open(path)) opened()
    else ask(forms => forms.openDocument(path), opened, failed)
  },

  // The tag fetches both from a public address unless they are there.
  prepareEditor: (ready, failed) =>
    void import('quill/dist/quill.min.js').then(
      ({ default: Quill }) => {
        Object.assign(window, { Quill, hljs: {} })
        ready()
      },
      () => failed('fail', '网络错误'),
    ),
  allowZoom: () => {},
  allowSwipeBack: () => {},
  onKeyboardHeight(listener) {
    const view = window.visualViewport
    const measure = () => {
      const hidden = window.innerHeight - (view?.height ?? window.innerHeight)
      // Less than that is the browser's own address bar.
      listener(hidden > 100 ? Math.round(hidden) : 0)
    }
    view?.addEventListener('resize', measure)
    return () => view?.removeEventListener('resize', measure)
  },
  vibrate: () => void navigator.vibrate?.(15),
  playAudio(url, { loop = false, changed = () => {} } = {}) {
    const audio = new Audio(url)
    audio.loop = loop
    audio.onplaying = () => changed(true)
    audio.onpause = () => changed(false)
    return {
      // Without a tap before it, the browser refuses to make a sound.
      play: () => void audio.play().catch(() => {}),
      pause: () => audio.pause(),
      stop() {
        audio.pause()
        audio.removeAttribute('src')
      },
    }
  },
}
