import { openPage, readJson } from '@/flow/openPage'
import { settings } from '@/settings'
import { toGcj02 } from './gcj02'
import type { DevicePort, Failed, Permission } from './port'
import { failing } from './reason'
import { shared } from './shared'

/** The phone itself. Everything is asked for when it is called: this module is loaded before the phone is ready. */

/** Java by name; the platform's own types stop at one argument. */
interface Java {
  newObject(name: string, ...values: unknown[]): object
  invoke(target: object | string, method: string, ...values: unknown[]): unknown
  getAttribute(target: object, name: string): unknown
  runtimeMainActivity(): object
}
const java = () => plus.android as unknown as Java

const isAndroid = () => plus.os.name === 'Android'
const apiLevel = () => (uni.getSystemInfoSync() as { osAndroidAPILevel?: number }).osAndroidAPILevel ?? 0
const authorised = () => uni.getAppAuthorizeSetting()

function wechat(found: (service: PlusShareShareService) => void, failed: Failed) {
  plus.share.getServices((services: PlusShareShareService[]) => {
    const service = services.find(({ id }) => String(id) === 'weixin')
    if (service?.nativeClient) found(service)
    else failed('missing', 'not installed')
  }, failing(failed))
}

/** The settings page of this app's notifications; before Android 5 there is only the page of the app. */
function notificationSettings() {
  const app = java().runtimeMainActivity()
  const name = java().invoke(app, 'getPackageName') as string
  const level = apiLevel()
  if (level < 21) {
    const address = java().invoke('android.net.Uri', 'parse', `package:${name}`)
    return java().newObject('android.content.Intent', 'android.settings.APPLICATION_DETAILS_SETTINGS', address)
  }
  const page = java().newObject('android.content.Intent', 'android.settings.APP_NOTIFICATION_SETTINGS')
  const add = (key: string, value: unknown) => java().invoke(page, 'putExtra', key, value)
  if (level >= 26) {
    add('android.provider.extra.APP_PACKAGE', name)
  } else {
    add('app_package', name)
    add('app_uid', java().getAttribute(java().invoke(app, 'getApplicationInfo') as object, 'uid'))
  }
  return page
}

/** The web view that draws a page; none when the page has gone. */
const viewOf = (page: object) =>
  (page as { $getAppWebview?: () => PlusWebviewWebviewObject | undefined }).$getAppWebview?.()

interface PermissionAnswer {
  granted: string[]
  /** Refused for good: Android does not ask again. */
  deniedAlways: string[]
}

function askPermission(permission: Permission, allowed: () => void, failed: Failed) {
  // From Android 13 on, pictures are chosen without a permission, and asking for the old one is refused unseen.
  const obsolete = permission.endsWith('EXTERNAL_STORAGE') && apiLevel() >= 33
  if (!isAndroid() || obsolete) return allowed()
  // Users may allow the rough position alone, which is enough; asked for the fine one alone, Android may not answer.
  const asked = permission === 'ACCESS_FINE_LOCATION' ? [permission, 'ACCESS_COARSE_LOCATION'] : [permission]
  plus.android.requestPermissions(
    asked.map(name => `android.permission.${name}`),
    ({ granted, deniedAlways }: PermissionAnswer) => {
      if (granted.length) allowed()
      else if (deniedAlways.length) failed('denied', 'auth deny')
      else failed('cancel', 'cancel')
    },
    failing(failed),
  )
}

/** Payment apps that lost the line after the payment had left, or are still at it. */
const isUncertain = /\b(6002|6004|8000|62008)\b|网络|处理中|未知/

type PushPayload = { state?: string; url?: string }
let pushListener: ((payload: PushPayload) => void) | undefined

/** Depending on how it was sent, the payload arrives as an object or as its JSON. */
const payloadOf = (payload: unknown): PushPayload =>
  (typeof payload === 'string' ? readJson<PushPayload | null>(payload) : payload) ?? {}

export const native: DevicePort = {
  ...shared,

  pay({ provider, orderInfo }, paid, failed) {
    let waiting: ReturnType<typeof setTimeout>
    let isPaid = false
    const rest = () => clearTimeout(waiting)
    const end = () => {
      rest()
      uni.offAppShow(back)
      uni.offAppHide(rest)
    }
    // Who comes back by the phone's own way, not by the payment app's button, brings no answer along. He may also only
    // look something up, and go on paying there.
    const back = () => {
      rest()
      waiting = setTimeout(() => {
        end()
        failed('unknown', '')
      }, 3000)
    }
    uni.onAppShow(back)
    uni.onAppHide(rest)
    uni.requestPayment({
      provider,
      orderInfo,
      success() {
        end()
        isPaid = true
        paid()
      },
      fail: failing((reason, message) => {
        end()
        if (!isPaid) failed(isUncertain.test(message) ? 'unknown' : reason, message)
      }),
    })
  },
  appInstalled: app =>
    plus.runtime.isApplicationExist(
      app === 'wechat'
        ? { pname: 'com.tencent.mm', action: 'weixin://' }
        : { pname: 'com.eg.android.AlipayGphone', action: 'alipay://' },
    ),
  shareCard({ imageUrl, title, path, miniProgram, webUrl }, sent, failed) {
    uni.share({
      provider: 'weixin',
      scene: 'WXSceneSession',
      type: 5,
      imageUrl,
      title,
      miniProgram: { id: miniProgram, path, type: 0, webUrl },
      success: () => sent(),
      fail: failing(failed),
    })
  },
  launchMiniProgram({ id, path }, launched, failed) {
    wechat(service => {
      // The platform takes callbacks here that its types leave out.
      const launch = service.launchMiniProgram.bind(service) as (
        target: object,
        done: () => void,
        fail: ReturnType<typeof failing>,
      ) => void
      launch({ id, path, type: 0 }, launched, failing(failed))
    }, failed)
  },
  // WeChat opens these two for mini programs only.
  openVideoChannel: (_target, _opened, failed) => failed('missing', 'not supported'),
  askForMessages: (_templates, answered) => answered(),

  pushClientId(got, failed) {
    uni.getPushClientId({ success: ({ cid }) => got(cid), fail: failing(failed) })
  },
  onPushMessage(listener) {
    if (!pushListener) uni.onPushMessage(({ data }) => pushListener?.(payloadOf(data.payload)))
    pushListener = listener
  },
  notificationsOff: answer => answer(authorised().notificationAuthorized === 'denied'),
  openNotificationSettings() {
    if (isAndroid()) java().invoke(java().runtimeMainActivity(), 'startActivity', notificationSettings())
    else plus.runtime.openURL('app-settings:')
  },

  watchNetwork(known, changed) {
    uni.getNetworkType({
      success({ networkType }) {
        known(networkType)
        uni.onNetworkStatusChange(changed)
      },
    })
  },

  oneTapReady(ready, failed) {
    // Without the cloud function nobody can tell the phone number afterwards.
    if (!settings.phoneFunction) return failed('missing', 'not supported')
    uni.preLogin({ provider: 'univerify', success: () => ready(), fail: failing(failed) })
  },
  oneTapLogin(confirmed, failed) {
    uni.login({
      provider: 'univerify',
      univerifyStyle: {
        fullScreen: true,
        icon: { path: 'static/app/logo180w.png' },
        privacyTerms: {
          defaultCheckBoxState: false,
          checkBoxSize: 24,
          privacyItems: [{ url: settings.privacyPage, title: 'Tellmoor高球联盟用户隐私协议' }],
        },
      },
      success({ authResult }) {
        const { access_token: accessToken, openid: openId } = authResult as unknown as Record<string, string>
        confirmed({ accessToken, openId })
      },
      fail: failing(failed),
    })
  },
  closeOneTap: () => uni.closeAuthView(),
  phoneOf(login, got, failed) {
    uni.request({
      url: settings.phoneFunction,
      method: 'POST',
      data: login,
      sslVerify: true,
      success({ data }) {
        const phone = (data as { data?: { phoneNumber?: string | number } } | null)?.data?.phoneNumber
        if (phone) got(String(phone))
        else failed('fail', '')
      },
      fail: () => failed('fail', ''),
    })
  },
  logoutProvider() {
    plus.oauth.getServices((services: PlusOauthAuthService[]) =>
      services.filter(({ authResult }) => authResult).forEach(service => service.logout(() => {})),
    )
  },

  setLanguage(locale) {
    // Android would start the app again, in the midst of what the user does.
    if (!isAndroid()) uni.setLocale(locale)
  },
  openPrivacyContract: () => openPage('/pages/agreement/agreement', { type: 3 }),
  // Android shows a dialog of the platform's own before the app starts.
  asksConsent: () => !isAndroid(),
  consented: () => plus.runtime.agreePrivacy(),
  closeApp(closed, failed) {
    if (!isAndroid()) return failed('missing', 'not supported')
    closed()
    plus.runtime.quit()
  },

  locate(type, got, failed) {
    uni.getLocation({
      // The system's own service knows no other.
      type: 'wgs84',
      success: ({ latitude, longitude }) =>
        got(type === 'gcj02' ? toGcj02({ latitude, longitude }) : { latitude, longitude }),
      fail: failing(failed),
    })
  },
  choosePlace({ latitude, longitude }, got, failed) {
    uni.chooseLocation({ latitude, longitude, success: got, fail: failing(failed) })
  },
  openPlace: place => void uni.openLocation(place),
  allowLocation(answer) {
    const yes = () => answer(true)
    const no = () => answer(false)
    if (isAndroid()) askPermission('ACCESS_FINE_LOCATION', yes, no)
    else if (authorised().locationAuthorized === 'denied') no()
    else native.locate('wgs84', yes, no)
  },
  openAppSettings(changed) {
    const back = () => {
      uni.offAppShow(back)
      changed()
    }
    uni.onAppShow(back)
    uni.openAppAuthorizeSetting({ fail: () => uni.offAppShow(back) })
  },
  askPermission,

  savePicture(path, saved, failed) {
    const save = (filePath: string) =>
      uni.saveImageToPhotosAlbum({ filePath, success: () => saved(), fail: failing(failed) })
    if (/^https?:/.test(path)) native.download(path, save, failed)
    else save(path)
  },
  openDocument(path, opened, failed) {
    const fileType = /\.(\w+)$/.exec(path)?.[1] ?? 'pdf'
    // The menu lets the user send the file on.
    const options = { filePath: path, fileType, showMenu: true, success: () => opened(), fail: failing(failed) }
    uni.openDocument(options)
  },

  prepareEditor: ready => ready(),
  allowZoom(page) {
    // The web address has a view of its own inside that of the page.
    viewOf(page)?.children()[0]?.setStyle({ scalable: true })
  },
  allowSwipeBack(page, allowed) {
    viewOf(page)?.setStyle({ popGesture: allowed ? 'close' : 'none' })
  },
  onKeyboardHeight(listener) {
    const changed = ({ height }: { height: number }) => listener(height)
    uni.onKeyboardHeightChange(changed)
    return () => uni.offKeyboardHeightChange(changed)
  },
  vibrate: () => void uni.vibrateShort({}),
  playAudio(url, { loop = false, changed = () => {} } = {}) {
    const audio = uni.createInnerAudioContext()
    audio.src = url
    audio.loop = loop
    audio.onPlay(() => changed(true))
    audio.onPause(() => changed(false))
    audio.onError(() => changed(false))
    return { play: () => audio.play(), pause: () => audio.pause(), stop: () => audio.destroy() }
  },
}
