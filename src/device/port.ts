/** What the app asks of the phone. `native.ts` answers with the platform, `web.ts` with plain forms in the browser. */

/**
 * Why a service did not do it: the user left it, refused the permission, the other app is missing, or it broke. Of a
 * payment it may be unknown whether it was done.
 */
export type Reason = 'cancel' | 'denied' | 'missing' | 'fail' | 'unknown'
/** `message` is the platform's own text, such as "getLocation:fail auth deny". */
export type Failed = (reason: Reason, message: string) => void

export interface Payment {
  provider: 'wxpay' | 'alipay'
  /** For WeChat the record of signed fields, for Alipay the order text; both unchanged from the backend. */
  orderInfo: object | string
  /** In yuan, for the browser's own payment sheet. */
  amount?: number | string
}

export interface Card {
  imageUrl: string
  title: string
  path: string
  miniProgram: string
  webUrl: string
}

export interface Place {
  latitude: number
  longitude: number
  name?: string
  address?: string
}

export interface OneTap {
  accessToken: string
  openId: string
}

export interface NetworkChange {
  isConnected: boolean
  networkType: string
}

/** What Android asks the user about; elsewhere the system asks by itself when the service is used. */
export type Permission = 'ACCESS_FINE_LOCATION' | 'CAMERA' | 'READ_EXTERNAL_STORAGE' | 'WRITE_EXTERNAL_STORAGE'

export interface DevicePort {
  /** "unknown" may come first: the user is back without an answer. Whatever is known later is told then. */
  pay(payment: Payment, paid: () => void, failed: Failed): void
  appInstalled(app: 'wechat' | 'alipay'): boolean
  shareCard(card: Card, shared: () => void, failed: Failed): void
  /** What the mini program is to know goes into the query of its path: `routeText(path, { fromCode })`. */
  launchMiniProgram(target: { id: string; path: string }, launched: () => void, failed: Failed): void
  /** An article, video or live event of a WeChat video channel. */
  openVideoChannel(
    target: { account: string; feedId?: string; eventId?: string },
    opened: () => void,
    failed: Failed,
  ): void
  askForMessages(templates: string[], answered: () => void): void

  pushClientId(got: (id: string) => void, failed: Failed): void
  /** One listener for the whole run; setting it again replaces it. */
  onPushMessage(listener: (payload: { state?: string; url?: string }) => void): void
  notificationsOff(answer: (off: boolean) => void): void
  openNotificationSettings(): void

  /** Tells the kind of network, "none" without one, and from then on each change. */
  watchNetwork(known: (type: string) => void, changed: (change: NetworkChange) => void): void

  oneTapReady(ready: () => void, failed: Failed): void
  oneTapLogin(confirmed: (result: OneTap) => void, failed: Failed): void
  closeOneTap(): void
  /** The phone number behind a one-tap login. */
  phoneOf(result: OneTap, got: (phone: string) => void, failed: Failed): void
  logoutProvider(): void

  /** The language of the system's own dialogs in the app. */
  setLanguage(locale: string): void
  openPrivacyContract(): void
  /** Whether the app itself has to ask for consent to the privacy terms; elsewhere the system has asked. */
  asksConsent(): boolean
  /** Tells the system that the user agrees: its services for push, sharing and payments start only then. */
  consented(): void
  closeApp(closed: () => void, failed: Failed): void

  locate(type: 'wgs84' | 'gcj02', got: (place: Place) => void, failed: Failed): void
  choosePlace(from: Partial<Place>, got: (place: Place) => void, failed: Failed): void
  /** Opens the system's map app at a place. */
  openPlace(place: Place): void
  /** Whether the user lets the app read the position; asks when the user has not decided. */
  allowLocation(answer: (allowed: boolean) => void): void
  /** Runs `changed` when the user is back from the settings. */
  openAppSettings(changed: () => void): void
  /** Pages use `flow/permission`, which says why. "cancel": refused this time; "denied": only the settings help. */
  askPermission(permission: Permission, allowed: () => void, failed: Failed): void

  call(phone: string): void
  choosePictures(
    options: { count: number; from?: ('album' | 'camera')[] },
    got: (paths: string[]) => void,
    failed: Failed,
  ): void
  chooseVideo(got: (path: string, seconds: number) => void, failed: Failed): void
  previewPictures(urls: string[], current?: number): void
  savePicture(path: string, saved: () => void, failed: Failed): void
  /** `sent` hears how many percent are there. */
  upload(
    url: string,
    path: string,
    form: Record<string, string>,
    done: (answer: string) => void,
    failed: Failed,
    sent?: (percent: number) => void,
  ): void
  /** Fetches a file to the phone and tells its path there. */
  download(url: string, done: (path: string) => void, failed: Failed): void
  openDocument(path: string, opened: () => void, failed: Failed): void
  copyText(text: string, copied: () => void): void

  /** An `<editor>` may be drawn from `ready` on. */
  prepareEditor(ready: () => void, failed: Failed): void
  /** Lets the user zoom the web address that a page shows. */
  allowZoom(page: object): void
  /** iPhones close a page by a swipe from its edge, and ask nobody. */
  allowSwipeBack(page: object, allowed: boolean): void
  /** Returns the function that ends listening. */
  onKeyboardHeight(listener: (height: number) => void): () => void
  vibrate(): void
  /**
   * Silent until `play()`, which a browser refuses before the first touch: `changed` tells whether it really plays.
   * Call `stop()` when the page goes: it frees the player.
   */
  playAudio(
    url: string,
    options?: { loop?: boolean; changed?: (plays: boolean) => void },
  ): { play(): void; pause(): void; stop(): void }
}
