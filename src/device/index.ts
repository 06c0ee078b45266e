import type { DevicePort } from './port'
import { native } from './native'
import { web } from './web'

// The build replaces the constant, so each bundle holds only its own half.
const device: DevicePort = process.env.UNI_PLATFORM === 'h5' ? web : native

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
