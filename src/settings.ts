import { versionName } from './manifest.json'

/**
 * Every setting of a build. What differs between builds comes from the environment: `env.d.ts` lists the names.
 * Each is read by its whole name, so that a build holds only what it uses.
 */

const browser = process.env.UNI_PLATFORM === 'h5'
/**
 * In browsers and in tests, backend and files sit on the address that serves the app, unless a build says otherwise.
 */
const own = browser || __TEST__ ? location.origin : 'https://app.tellmoor.example'
/** Pictures come from here, uploads go here. Ends in "/". */
const filesBase = (!__TEST__ && import.meta.env.VITE_FILES_BASE) || own + '/files/'

/** The address of one of the app's own pictures on the file server: `$picture('hotel/book1.png')`. */
export const $picture = (path: string) => `${filesBase}xcx/${path}`

/** "1408,1409" as numbers. */
const ids = (list: string) => list.split(',').map(Number)

export const settings = {
  /** Ends in "/"; paths are appended as callers write them. */
  apiBase: (!__TEST__ && import.meta.env.VITE_API_BASE) || own + '/api/',
  filesBase,
  /** Writes each request and its answer to the log; never for users, whose phones keep it. */
  logRequests: import.meta.env.DEV || import.meta.env.VITE_LOG_REQUESTS === '1',
  appId: import.meta.env.VITE_APP_ID || 'tellmoor-app',
  version: versionName,

  /** The company behind the app, where the backend names none, and the last line of the page about it. */
  company: import.meta.env.VITE_COMPANY || 'Tellmoor高球联盟',
  footer: import.meta.env.VITE_FOOTER || 'Tellmoor高球联盟 © 2027',
  servicePhone: import.meta.env.VITE_SERVICE_PHONE || '4008001234',
  privacyPage: import.meta.env.VITE_PRIVACY_PAGE || 'https://www.tellmoor.example/privacy.html',

  /** No SMS code can be asked for this number: store reviewers log in with a fixed one. */
  reviewPhone: import.meta.env.VITE_REVIEW_PHONE || '13000000001',
  /** Part of the one-tap login code that the backend checks; only the phone build has it. */
  oneTapSalt: browser ? '' : (import.meta.env.VITE_ONE_TAP_SALT ?? ''),
  /** Address of the cloud function "phone", which tells the number behind a one-tap login; without it there is none. */
  phoneFunction: import.meta.env.VITE_PHONE_FUNCTION ?? '',

  /** The mini program that share cards open, and the page for those whose WeChat opens none. */
  miniProgram: import.meta.env.VITE_MINI_PROGRAM || 'gh_tellmoor0001',
  miniProgramFallback: import.meta.env.VITE_MINI_PROGRAM_FALLBACK || 'https://www.tellmoor.example/',
  /** Mini programs that venue owners can try: a college (also for ranges), a shop, a simulator hall. */
  trialPrograms: {
    college: import.meta.env.VITE_COLLEGE_PROGRAM || 'gh_tellmoor0002',
    shop: import.meta.env.VITE_SHOP_PROGRAM || 'gh_tellmoor0003',
    simulator: import.meta.env.VITE_SIMULATOR_PROGRAM || 'gh_tellmoor0004',
  },
  videoChannel: import.meta.env.VITE_VIDEO_CHANNEL || 'sphTellmoorGolf',
  /** Template of the message that tells when a booked bay is ready. */
  subscriptionTemplate: import.meta.env.VITE_SUBSCRIPTION_TEMPLATE || 'tellmoor-bay-ready',
  /** QR codes for games, groups and friends begin with it; WeChat opens the mini program for them. Ends in "/xcx/". */
  qrBase: import.meta.env.VITE_QR_BASE || 'https://www.tellmoor.example/xcx/',

  /** Key of the Baidu service that names the place of a point. */
  mapKey: import.meta.env.VITE_MAP_KEY ?? '',
  /** Key of the Tencent service that tells country, province and city of a point. */
  regionKey: import.meta.env.VITE_REGION_KEY ?? '',
  /** Shown when a place is not known. */
  defaultPlace: { latitude: 22.5431, longitude: 114.0579 },

  /** For users, packages and rankings of packages without a picture. */
  defaultPortrait: $picture('default-portrait.png'),
  defaultPackage: $picture('default-package.png'),
  defaultRanking: $picture('activity/default-ranking.png'),

  /** Users who may write about clubs whatever the backend says. */
  evaluatorIds: (import.meta.env.VITE_EVALUATORS || '').split(','),

  /** The package of cash coupons that the home page and tee-time orders offer. */
  couponPackage: Number(import.meta.env.VITE_COUPON_PACKAGE || 1408),
  /** Packages that no coupon applies to. */
  noCouponPackageIds: ids(import.meta.env.VITE_NO_COUPON_PACKAGES || '1408,1409,1410,1411'),
  /** Packages that travel with a tour leader, in the order of the routes that their activity page shows. */
  tourLeaderPackages: ids(import.meta.env.VITE_TOUR_LEADER_PACKAGES || '1262,1263'),
  /** Who leads each of them, and when they start. */
  tourLeaders: (import.meta.env.VITE_TOUR_LEADERS || '林向南,周晴').split(','),
  tourStart: import.meta.env.VITE_TOUR_START || '02月23日',
  /** The newcomers' page tells who has lately bought this package ... */
  newcomerTickerPackage: Number(import.meta.env.VITE_NEWCOMER_TICKER_PACKAGE || 637),
  /** ... and the page of free packages offers these, in this order. */
  newcomerPackageIds: ids(import.meta.env.VITE_NEWCOMER_PACKAGES || '963,962,958,980,979,978,981,955,984,986,985'),
}
