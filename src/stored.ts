import type { GolfRecordInfo } from '@/backend/game'
import type { VenueClaim } from '@/backend/shops'
import type { Payment } from '@/flow/paying/paidFor'
import type { ScoreEntry } from '@/rules/game/entries'
import type { Locale } from '@/locale'

/** What the phone keeps between two starts. A page that stores something new adds its key here. */
export interface StoredRecords {
  // The login; written by the login sheet, removed by logging out.
  token: string
  userId: string | number
  userName: string
  userHeadPortrait: string

  // Where the user is; refreshed whenever the app comes to the front.
  locationCountry: string
  locationProvince: string
  locationCity: string
  latitude: string | number
  longitude: string | number

  // Who brought the user here, sent with each visit report.
  sessionId: string
  /** 600 or 601, the last answer that asked for a login. */
  userNoLoginCode: number
  /** "1" after a 601 has asked for a login once. */
  toLogin: string
  fromCode: string
  fromUserId: string | number
  invite_code: string
  scene: number

  lang: Locale
  outLogin: string
  showTime: string
  /** 0 Android or unknown, 1 iOS. */
  mobileDevices: number
  isGuideShow: boolean
  /** True once the user has agreed to the privacy terms, where the app itself asks for that. */
  agreed: boolean
  setMealOrderId: string | number
  /** The user's largest usable coupon in yuan. */
  userMaxPrice: number
  /** Coupons that were got ready to be given away, the latest last. */
  offeredCoupons: number[]
  /** The destination abroad that was chosen last. */
  abroadHistory: string[]
  /** What the user has searched for, newest first: abroad, courses and in the college. */
  chinaHistory: string[]
  courtSearchHistory: string[]
  collegeSearchHistory: string[]
  /** Whether the music of campaign pages plays. */
  isPlay: boolean

  /** False once the service guide has been turned off; how often that was tapped. */
  isguide: boolean
  clickNum: number
  /** How often the search guide was answered; twice ends it. */
  searchGuide: number
  /** "1" once the hotel tip has been shown. */
  showHotelTip: string
  /** The day ("2027·1·5") on which the backend was last asked about the coupon package. */
  showCouponSetmealTime: string

  /** What the user has ever paid: the first-order cash-back shows while it is 0. */
  hasPayMoney: number
  /** What users of this phone wanted to pay and have paid in the last day. */
  paidFor: Payment[]
  /** "release" adds news to the global search; no page writes it. */
  envVersion: string
  /** Scores that the backend does not have yet. */
  scoreEntries: ScoreEntry[]
  /** The game that the user scores, as the backend had it last, and when that was. */
  ownGame: { userId: string | number; at: number; game: GolfRecordInfo }
  /** A venue claim that has not been sent. */
  draftForm: VenueClaim
  /** The questions about the greens and the caddie of a game have been answered or closed. */
  [survey: `survey${string}`]: { surved: true }
  [evaluate: `evaluate${string}`]: { evaluated: true }
  /** The first look at a course has been explained. */
  golfAroudTip: boolean
  /** 1: the prices of a package's other lengths have been explained. */
  packageNum: number
}

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value)
const isTexts = (value: unknown) => Array.isArray(value) && value.every(text => typeof text === 'string')

/** Another version of the app may have kept another form: what cannot be read counts as missing. */
const readable: { [K in keyof StoredRecords]?: (value: unknown) => boolean } = {
  abroadHistory: isTexts,
  chinaHistory: isTexts,
  courtSearchHistory: isTexts,
  collegeSearchHistory: isTexts,
  scoreEntries: Array.isArray,
  ownGame: kept => isRecord(kept) && isRecord((kept as Record<string, unknown>).game),
  paidFor: payments => Array.isArray(payments) && payments.every(isRecord),
  draftForm: isRecord,
}

/** Synchronous storage; a missing key reads as the empty text, and so does null, which older versions have kept. */
export const stored = {
  get: <K extends keyof StoredRecords>(key: K): StoredRecords[K] | '' => {
    const value = uni.getStorageSync(key) ?? ''
    return readable[key]?.(value) === false ? '' : value
  },
  set: <K extends keyof StoredRecords>(key: K, value: StoredRecords[K]) => uni.setStorageSync(key, value),
  remove: (...keys: (keyof StoredRecords)[]) => keys.forEach(key => uni.removeStorageSync(key)),
}

export const loggedIn = () => Boolean(stored.get('token'))

/** Where the user is and the language stay: they are the phone's. */
export function forgetUser() {
  stored.remove('token', 'userId', 'userName', 'userHeadPortrait')
  stored.remove('userMaxPrice', 'hasPayMoney', 'setMealOrderId', 'draftForm', 'ownGame')
  stored.remove('chinaHistory', 'abroadHistory', 'courtSearchHistory', 'collegeSearchHistory')
}
