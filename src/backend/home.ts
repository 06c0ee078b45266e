import type { PageResult } from '.'

/** What somebody has just done, for tickers. */
export interface Deed {
  headPortrait?: string | null
  name: string
  actionName: string
}

/** How the start page dresses today. Style texts go to the style attribute as they are. */
export interface ShowData {
  topSearch?: string | null
  topBackground?: string | null
  isShowActivity?: boolean | number | null
  userList?: Deed[] | null
  zqTitle1?: string | null
  zqTitle2?: string | null
  zqTitleStyle1?: string | null
  zqTitleStyle2?: string | null
}

export interface ActivityTopic {
  id: number
  showPic?: string | null
  title?: string | null
  subTitle?: string | null
  /** Route that shows the topic; none when it only advertises. */
  path?: string | null
  /** JSON text of package ids. */
  setmealIds?: string | null
  /** 0: `videoUrl` is a file; 1: it names a post of the video channel, and `showPic` stands for it. */
  videoType?: number | null
  videoUrl?: string | null
}

export interface HotelTopic {
  id: number
  showPic?: string | null
}

/** The game that the user is in. */
export interface IndexGame {
  matchCode: string
  gameName: string
  week: string
  /** "yyyy-MM-dd" */
  matchDate: string
  /** "HH:mm:ss" */
  matchTime: string
  indexGolfRecordUserVOS?: { headPortrait?: string | null; name: string }[] | null
  onlookerNum?: number | null
  puttingGreenSpeed?: number | string | null
  /** "高温 23℃" */
  high?: string | null
  low?: string | null
  temperaturePic?: string | null
}

/** The user's next tee time. */
export interface IndexOrder {
  id: number
  golfName: string
  week: string
  reserveDate: string
  reserveTime: string
  /** `payState` 0 is unpaid. */
  golfOrderUserVOS?: { headPortrait?: string | null; name?: string | null; payState: number }[] | null
}

/** A recommended product: 2 a course, 3 a hotel, 4 a sight, anything else a package. */
export interface RecommendItem {
  id: number
  /** Only 1 is drawn. */
  recommendtype?: number
  type?: number
  title?: string | null
  name?: string | null
  province?: string | null
  city?: string | null
  showPic?: string | null
  surfacePlot?: string | null
  label1?: string | null
  /** Some lists send texts joined by ",", others an array. */
  label2?: string | string[] | null
  /** Of sights. */
  labels?: string | null
  isClosure?: number | null
  realPrice?: number | null
  price?: number | null
  minPrice?: number | null
  isSeckill?: number | null
  seckillPrice?: number | null
  /** JSON text of the days, each with a `dataList`. */
  journeyJson?: string | null
  headPortraits?: string[] | null
  popularity?: number | null
}

export interface ThemeSight {
  id: number
  showPic?: string | null
  name: string
  /** "4.5" */
  level?: string | number | null
  tag?: string | null
  price?: number | null
}

export interface ThemeHotel {
  id: number
  showPic?: string | null
  name: string
  label1?: string | null
  label2?: string | string[] | null
  minPrice?: number | null
}

export interface ThemeGolf {
  id: number
  showPic?: string | null
  name: string
  minPrice?: number | null
}

/** The best of one city: 0 its sights, 1 its hotels, 2 its courses. */
export interface ThemeCity {
  type?: number
  city: string
  cityPy?: string | null
  img?: string | null
  scenicspots?: ThemeSight[] | null
  golfHotels?: ThemeHotel[] | null
  golfs?: ThemeGolf[] | null
}

/** `type` 5 is a themed city, 6 a city guide, 7 a region theme; the others are products. */
export interface GuessItem extends RecommendItem {
  themeCityVO?: ThemeCity | null
}

export interface RegionPortion {
  id: number
  name: string
  subtitle?: string | null
}

export interface ThemeCityCard {
  city: string
  province?: string | null
  remark?: string | null
  pic?: string | null
  imgList?: string[] | null
  cityGolfVOList?:
    | {
        id: number
        name: string
        showPic?: string | null
        labels?: string[] | null
        /** 1 while it is closed for the winter. */
        isClosure: number
        minPrice?: number | null
      }[]
    | null
  citySetmealVOList?: { id: number; name: string; realPrice?: number | null }[] | null
}

export interface HomeCalls {
  /** 1 while the college shows its agreement first. */
  'search/index/isShow': { ask: { dto: string }; answer: number }
  'search/index/getShowData': { ask: object; answer: ShowData }
  'search/index/getHotKeywords': { ask: object; answer: string[] }
  /** `activityType` 1 belongs to the start page; its topic 1 lists the packages of the showcase. */
  'search/index/getActivityTopicsList': { ask: { activityType: number }; answer: PageResult<ActivityTopic> }
  'search/index/getIndexOrder': {
    ask: object
    answer: { indexGolfRecordVO?: IndexGame | null; indexGolfOrderVO?: IndexOrder | null }
  }
  'search/index/isShowCoupon': { ask: object; answer: boolean }
  'search/index/getGuessYouLikeList': { ask: { pageNum: number; pageSize: number }; answer: GuessItem[] }
  /** Packages abroad; `visaState` 1 keeps those that need no visa. */
  'search/index/getForeignSetmealList': {
    ask: { pageNum: number; pageSize: number; visaState?: number; city?: string }
    answer: PageResult<RecommendItem>
  }
  'search/index/getRecommendListNew': { ask: { pageNum: number; pageSize: number }; answer: PageResult<RecommendItem> }
  'search/hotel/topicList': { ask: object; answer: HotelTopic[] }
  /** Regions that have packages, the nearest first. */
  'search/golf/getRegionPortionList': {
    ask: { province?: string; city?: string; isSeckill?: number }
    answer: RegionPortion[]
  }
  'search/golf/getGolfSetmealByGolfId': { ask: { golfId: string | number }; answer: RecommendItem[] }
  'search/regionTheme/regionThemeCityList': {
    ask: { pageNum: number; pageSize: number; themeId?: string | number; month?: string | number; city?: string }
    answer: PageResult<ThemeCityCard>
  }
}
