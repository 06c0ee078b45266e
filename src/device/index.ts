import type { DevicePort } from './port'
import { native } from './native'
import { steered } from './steered'
import { web } from './web'

// The build replaces the constants, so each bundle holds only what it uses.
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
  oneTapReady,
  oneTapLogin,
  closeOneTap,
  phoneOf,
  logoutProvider,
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
  onKeyboardHeight,
  vibrate,
  playAudio,
} = device

export type * from './port'
