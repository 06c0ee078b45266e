import { asAnswer, hasGoneOn } from '@/flow/pages'
import { restFromTaps } from '@/flow/taps'
import type { DevicePort } from './port'
// #ifdef APP-PLUS
import { native } from './native'
// #endif
import { steered } from './steered'
// #ifdef H5
import { web } from './web'
// #endif

// The build replaces the constants, so each bundle names only what it has.
const plain: DevicePort = process.env.UNI_PLATFORM !== 'h5' ? native : web
const device = __TEST__ ? steered(plain) : plain

/** Leaves the page on the screen while it works: its answers count for who is still there, as the backend's do. */
const slow = <Values extends unknown[]>(call: (...values: Values) => void) =>
  ((...values) =>
    call(
      ...(values.map(value => (typeof value === 'function' ? asAnswer(value as () => void) : value)) as Values),
    )) as typeof call
export const locate = slow(device.locate)
export const upload = slow(device.upload)
export const download = slow(device.download)

/** Covers the app a moment after the tap: until then a second tap would open it twice. */
const covering = <Values extends unknown[]>(call: (...values: Values) => void) =>
  ((...values) => {
    restFromTaps()
    call(...values)
  }) as typeof call
export const shareCard = covering(device.shareCard)
export const launchMiniProgram = covering(device.launchMiniProgram)
export const openVideoChannel = covering(device.openVideoChannel)
export const choosePlace = covering(device.choosePlace)
export const choosePictures = covering(device.choosePictures)
export const chooseVideo = covering(device.chooseVideo)
export const previewPictures = covering(device.previewPictures)
export const call = covering(device.call)
const openMap = covering(device.openPlace)
const showDocument = covering(device.openDocument)

// Both are no help to somebody who has gone on.
export const openPlace: DevicePort['openPlace'] = place => {
  if (!hasGoneOn()) openMap(place)
}
export const openDocument: DevicePort['openDocument'] = (path, opened, failed) =>
  hasGoneOn() ? failed('cancel', 'left before it came') : showDocument(path, opened, failed)

export const {
  pay,
  appInstalled,
  askForMessages,
  pushClientId,
  onPushMessage,
  notificationsOff,
  openNotificationSettings,
  watchNetwork,
  oneTapReady,
  oneTapLogin,
  closeOneTap,
  phoneOf,
  logoutProvider,
  setLanguage,
  openPrivacyContract,
  asksConsent,
  consented,
  closeApp,
  allowLocation,
  openAppSettings,
  askPermission,
  savePicture,
  copyText,
  prepareEditor,
  allowZoom,
  allowSwipeBack,
  onKeyboardHeight,
  vibrate,
  playAudio,
} = device

export type * from './port'
