/** Every setting of a build. Values that differ between builds come from the environment (VITE_…). */

const browser = process.env.UNI_PLATFORM === 'h5'
/** In the browser, backend and files sit on the address that serves the app, unless a build says otherwise. */
const own = browser ? location.origin : 'https://app.tellmoor.example'
const env = import.meta.env

export const settings = {
  /** Ends in "/"; paths are appended as callers write them. */
  apiBase: (!__TEST__ && env.VITE_API_BASE) || own + '/api/',
  /** Pictures come from here, uploads go here. Ends in "/". */
  filesBase: (!__TEST__ && env.VITE_FILES_BASE) || own + '/files/',
  /** Requests to this domain write no debug log. */
  productionDomain: 'api.tellmoor.example',
  appId: 'tellmoor-app',
  version: '5.7.23',

  servicePhone: '4008001234',
  /** No SMS code can be asked for this number: store reviewers log in with a fixed one. */
  reviewPhone: '13000000001',
  /** Part of the one-tap login code that the backend checks; only the phone build has it. */
  oneTapSalt: browser ? '' : (env.VITE_ONE_TAP_SALT ?? ''),
  /** Address of the cloud function "phone", which tells the number behind a one-tap login; without it there is none. */
  phoneFunction: env.VITE_PHONE_FUNCTION ?? '',
  privacyPage: 'https://www.tellmoor.example/privacy.html',

  /** The mini program that share cards open, and the page for those whose WeChat opens none. */
  miniProgram: 'gh_tellmoor0001',
  miniProgramFallback: 'https://www.tellmoor.example/',
  videoChannel: 'sphTellmoorGolf',
  /** Template of the message that tells when a booked bay is ready. */
  subscriptionTemplate: 'tellmoor-bay-ready',

  mapKey: env.VITE_MAP_KEY ?? '',
  /** For users, packages and rankings of packages without a picture. */
  defaultPortrait: own + '/files/xcx/default-portrait.png',
  defaultPackage: own + '/files/xcx/default-package.png',
  defaultRanking: own + '/files/xcx/activity/default-ranking.png',
  defaultPlace: { latitude: 22.5431, longitude: 114.0579 },
}

/** The address of one of the app's own pictures on the file server: `$picture('hotel/book1.png')`. */
export const $picture = (path: string) => `${settings.filesBase}xcx/${path}`
