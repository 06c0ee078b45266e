/** What a build takes from the environment or from `.env.local`. `settings.ts` has a value for whatever is missing. */
interface ImportMetaEnv {
  /** Address of the backend, ending in "/". */
  readonly VITE_API_BASE?: string
  /** Address of the picture and upload server, ending in "/". */
  readonly VITE_FILES_BASE?: string
  /** "1": the build logs its requests, also the answers. */
  readonly VITE_LOG_REQUESTS?: string
  /** By which the backend knows this app. */
  readonly VITE_APP_ID?: string

  readonly VITE_COMPANY?: string
  readonly VITE_FOOTER?: string
  readonly VITE_SERVICE_PHONE?: string
  /** Web page with the privacy terms. */
  readonly VITE_PRIVACY_PAGE?: string

  /** The phone number with which store reviewers log in. */
  readonly VITE_REVIEW_PHONE?: string
  /** Salt of the one-tap login code, agreed with the backend. */
  readonly VITE_ONE_TAP_SALT?: string
  /** Address of the cloud function that tells the phone number behind a one-tap login. */
  readonly VITE_PHONE_FUNCTION?: string

  /** WeChat account ids ("gh_…") of mini programs: the app's own, and three to try. */
  readonly VITE_MINI_PROGRAM?: string
  readonly VITE_COLLEGE_PROGRAM?: string
  readonly VITE_SHOP_PROGRAM?: string
  readonly VITE_SIMULATOR_PROGRAM?: string
  /** Web page for those whose WeChat opens no mini program. */
  readonly VITE_MINI_PROGRAM_FALLBACK?: string
  /** Account of the video channel ("sph…"). */
  readonly VITE_VIDEO_CHANNEL?: string
  /** Id of the message template for booked bays. */
  readonly VITE_SUBSCRIPTION_TEMPLATE?: string
  /** Address that WeChat opens the mini program for, ending in "/xcx/". */
  readonly VITE_QR_BASE?: string

  /** Keys of the two map services: Baidu names places, Tencent tells their region. */
  readonly VITE_MAP_KEY?: string
  readonly VITE_REGION_KEY?: string

  /** Ids of packages, separated by commas. */
  readonly VITE_NO_COUPON_PACKAGES?: string
  readonly VITE_TOUR_LEADER_PACKAGES?: string
  readonly VITE_TOUR_LEADERS?: string
  readonly VITE_TOUR_START?: string
  readonly VITE_NEWCOMER_PACKAGES?: string
  /** Ids of one package each. */
  readonly VITE_COUPON_PACKAGE?: string
  readonly VITE_NEWCOMER_TICKER_PACKAGE?: string

  /** Ids of users, separated by commas. */
  readonly VITE_EVALUATORS?: string
}

/** The script of the browser's `<editor>`. */
declare module 'quill/dist/quill.min.js' {
  const Quill: unknown
  export default Quill
}
