import { watch } from 'vue'
import { logins } from '@/flow/logins'
import { request } from '@/flow/request'
import { secondsBetween, slashedTime } from '@/rules/times'
import {
  consented,
  notificationsOff,
  onPushMessage,
  openNotificationSettings,
  pushClientId,
  watchNetwork,
  type NetworkChange,
} from '@/device'
import { ignore } from '@/flow/answers'
import { askAgain } from '@/flow/connection'
import { needsConsent } from '@/flow/consent'
import { tameDialogs } from '@/flow/dialogs'
import { locateUser } from '@/flow/locateUser'
import { openRoute } from '@/flow/openPage'
import { askFirst, showToast } from '@/flow/say'
import { globalData } from '@/globalData'
import { askTables, startLocale } from '@/locale'
import { loggedIn, stored } from '@/stored'

/** What the app does when it starts, comes to the front and leaves it. */

export function startApp() {
  if (needsConsent()) return
  tameDialogs()
  askPrices()
  uni.getSystemInfo({ success: readSystem })
  getNetworkType()
  setPermissions()
  registerForPush()
  if (stored.get('isGuideShow') === '') stored.set('isGuideShow', true)
  stored.remove('setMealOrderId')
  watch(logins, sendKeptScores)
}

/** The user has agreed to the privacy terms: what waited for that begins. */
export function agree() {
  stored.set('agreed', true)
  consented()
  startLocale()
  startApp()
  appShown()
}

export function appShown() {
  stored.set('scene', 1168)
  stored.set('showTime', slashedTime(new Date()))
  request('user/centre/appShow', {})
  askTables()
  locateUser()
  sendKeptScores()
}

/** Scores that were entered without a line, and that no scorecard has sent since. */
function sendKeptScores() {
  // Until the user has agreed nothing is sent, and they would wait for an answer that never comes.
  if (needsConsent() || !stored.get('scoreEntries')?.length) return
  import('@/flow/scoreEntries').then(({ sendScores }) => sendScores()).catch(ignore)
}

export function appHidden() {
  stored.remove('fromUserId', 'fromCode', 'outLogin')
  const shown = stored.get('showTime')
  if (shown) request('user/centre/appHide', { id: secondsBetween(shown) })
}

function readSystem(info: UniApp.GetSystemInfoResult) {
  globalData.mobile = {
    deviceBrand: info.deviceBrand ?? '',
    appVersion: info.appVersion ?? '',
    language: info.language ?? '',
    oaid: (info as { oaid?: string }).oaid ?? '',
    osName: info.osName ?? '',
    osVersion: info.osVersion ?? '',
    osLanguage: info.osLanguage ?? '',
    uniPlatform: info.uniPlatform ?? '',
    uniCompileVersion: info.uniCompileVersion ?? '',
    uniRuntimeVersion: info.uniRuntimeVersion ?? '',
  }
  if (info.safeArea && info.safeArea.top > 30) globalData.hasNotch = true
  stored.set('mobileDevices', /ios|iphone|ipad/i.test(info.osName ?? '') ? 1 : 0)
  updateUserCard()
}

function getNetworkType() {
  watchNetwork(type => {
    globalData.previousNetworkType = type
  }, onNetworkStatusChange)
}

/** Early, since prices on the first page would change under the eyes of who reads them. */
function askPrices() {
  if (loggedIn()) import('@/flow/userPrices').then(({ load }) => load()).catch(ignore)
}

/** Fetches what a time without a line has held up. */
function goOn() {
  sendKeptScores()
  askTables()
  askAgain()
  askPrices()
}

export function onNetworkStatusChange({ isConnected, networkType }: NetworkChange) {
  const before = globalData.previousNetworkType
  if (!isConnected) {
    showToast('网络已断开', 1500)
  } else if (before === 'none' || before === '') {
    uni.showToast({ title: '网络已连接', icon: 'success' })
    goOn()
    // Phones may say so a second before anything reaches the backend.
    setTimeout(goOn, 3000)
  }
  globalData.previousNetworkType = networkType
}

/** Tells the backend the kind of phone; at launch and after each login. */
export function updateUserCard() {
  if (!loggedIn()) return
  request('user/centre/updateUserCard', { mobileDevices: stored.get('mobileDevices') }, undefined, showToast)
}

/** Registers this phone for push messages; a message may open a page. */
export function registerForPush() {
  if (!loggedIn()) return
  pushClientId(
    xgToken => request('user/centre/updateUserCard', { xgToken }, undefined, showToast),
    (_reason, message) => console.info('no push client id:', message),
  )
  onPushMessage(({ state, url }) => {
    // Messages for a user who has logged out may still arrive.
    if (loggedIn() && state === '1' && url) openRoute(url)
  })
}

function setPermissions() {
  if (!loggedIn()) return
  notificationsOff(off => {
    if (!off) return
    askFirst(
      '您还没有开启通知权限，无法接受到消息通知，请前往设置！',
      { title: '通知权限开启提醒', confirmText: '去设置' },
      openNotificationSettings,
    )
  })
}
