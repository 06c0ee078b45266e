import type { DevicePort } from './port'
// #ifdef APP-PLUS
import { native } from './native'
// #endif
// #ifdef H5
import { steered } from './steered'
import { web } from './web'
// #endif

// The build replaces the constants, so each bundle names only what it has.
const device: DevicePort = process.env.UNI_PLATFORM !== 'h5' ? native : __TEST__ ? steered(web) : web

export const {
  pay,
  appInstalled,
  shareCard,
  launchMiniProgram,
  openVideoChannel,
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
  closeApp,
  locate,
  choosePlace,
  openPlace,
  allowLocation,
  openAppSettings,
  askPermission,
  call,
  choosePictures,
  chooseVideo,
  previewPictures,
  savePicture,
  upload,
  download,
  openDocument,
  copyText,
  scanCode,
  prepareEditor,
  allowZoom,
  onKeyboardHeight,
  vibrate,
  playAudio,
} = device

export type * from './port'
