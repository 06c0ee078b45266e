/**
 * Describes, for the compiler only, the backend requests around opening the app, signing in and
 * showing ads and popular items. `ShellCalls` ties each request path to what is sent (`ask`) and
 * what comes back (`answer`); the other interfaces shape those answers. Nothing is checked at run
 * time, so a field renamed here alone still compiles while the data keeps its old name.
 */
export interface LocationInfo {
  country: string
  province: string
  city: string
  /**
   * May arrive as text, so convert before adding: "22.5" + 1 gives "22.51", not 23.5.
   */
  latitude: string | number
  longitude: string | number
}

export interface LoginAnswer {
  token: string
  userId: number
  userName: string
  userHeadPortrait: string
}

/** A theme inside an ad: fields of region themes, cities and package labels. */
export interface AdTheme {
  id?: number
  month?: string | number
  pic?: string
  color?: string
  title?: string
  subTitle?: string
  name?: string
  cityPy?: string
  imgUrl?: string
}

export interface AdItem {
  id: number
  title?: string | null
  slideShow?: string | null
  mediumType?: string
  autoPlay?: boolean
  /** 0 nothing, 1 a web address, 2 an app page by `pageType`. */
  openType?: number
  pageType?: number
  /**
   * Number or text: 12 === "12" is false, so convert both sides before comparing.
   */
  pageId?: number | string
  url?: string | null
  data?: AdTheme[] | null
}

export interface HotData {
  hotCityList: string[]
  hotGolfList: { golfId: number; name: string; showPic?: string }[]
  /**
   * The picture is `surfacePlot` here but `showPic` for courses, so one renderer for both lists
   * must map the names.
   */
  hotSetmealList: { setMealId: number; name: string; surfacePlot?: string }[]
}

export interface ShellCalls {
  'user/centre/addUserFrom': {
    ask: {
      fromCode: string
      fromUserId: string | number
      mobile: string
      page: string
      options: string
      version: string
      /**
       * The key is required even without a number; '' fills it then, and 0 stays a distinct value.
       */
      scene: number | ''
    }
    answer: string
  }
  'user/centre/appShow': { ask: object; answer: null }
  'user/centre/appHide': { ask: { id: number }; answer: null }
  'search/golf/getLocation': { ask: object; answer: LocationInfo }
  /** 1 while the app is under store review. */
  'search/golf/examineState': { ask: object; answer: number }
  'search/saas/forward/app/index/getKey': { ask: { key: string }; answer: Record<string, string> }

  /** Answers with words for the user, or with nothing. */
  'user/centre/app/loginCode': { ask: { phone: string }; answer: string | null }
  'user/centre/app/doLogin': {
    /**
     * `type` selects the fields: checking for 3 leaves only `mailbox`, while 0 and 4 both need
     * `phone` and `code`.
     */
    ask:
      { type: 0; phone: string; code: string } | { type: 3; mailbox: string } | { type: 4; phone: string; code: string }
    answer: LoginAnswer
  }
  /** 0 while the newcomer gift has not been taken. */
  'search/index/getUserIsGet': { ask: object; answer: number }
  'search/index/addUserGet': { ask: object; answer: null }
  'user/centre/getUserAgreement': { ask: { type: string | number }; answer: { type: number; content: string } }

  'search/index/adList': { ask: { type: number | string; num?: number }; answer: AdItem[] }
  'search/index/adBrowse': { ask: { id: number }; answer: null }
  'search/golf/hotData': { ask: { golfListTabIndex?: number | string }; answer: HotData }
}
