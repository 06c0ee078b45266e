import type { PageResult } from '.'
import type { GolfTtime, GolfTtimeDay } from './golfOrder'
import type { Deed } from './home'

/** One course in a list. */
export interface GolfCard {
  id: number
  name: string
  showPic: string
  city?: string | null
  province?: string | null
  /** km from the user. */
  qcDistance: number
  /** Online price from; 0 or missing: none. */
  price?: number | null
  payPrice?: number | null
  /** Above 0 it multiplies both prices. */
  bili?: number | null
  minPrice?: number | null
  /** 1: paid at the club. */
  offLinePay?: number | null
  /** 1: closed for the winter. */
  isClosure?: number | null
  /** 1: members only. */
  isVip?: number | null
  /** Joined by ",". */
  labels?: string | null
  golfStadiumVOList?: { date: string; name: string }[] | null
  longitude?: number
  latitude?: number
}

export interface GolfListAsk {
  keywords?: string
  province?: string
  city?: string
  country2?: string
  /** 0 at home, 1 abroad, -1 both. */
  country?: number
  regionId?: number | string
  /** 1 featured, 2 nearest and 5 farthest, 3 cheapest and 4 dearest first, 6 and 7 the two selections. */
  sort?: number
  pageNum?: number
  pageSize?: number
  isRanking?: number
  isPuttingGreenSpeed?: number
  isMaxSetmeal?: number
  isHot?: number
  needSetmeal?: number
  /** Only these courses. */
  ids?: (number | string)[]
}

export interface RegionProvince {
  name: string
  cityVOS?: { name: string }[] | null
}

/** A part of the country, or a country abroad, with its provinces and cities. */
export interface RegionNode {
  id: number
  name: string
  golfProvinceVOS?: RegionProvince[] | null
}

/** A practice range or a simulator hall in a list. */
export interface VenueCard {
  id: number
  name: string
  showPic?: string | null
  city?: string | null
  province?: string | null
  /** km from the user. */
  qcDistance?: number | null
  /** Joined by ",". */
  label?: string | null
  /** The venue's own mini program. */
  mpId?: string | null
  /** 0 or missing: the venue is not on the platform yet. */
  merchantId?: number | null
  saasPrivateList?: { name: string; objective?: string | null; priceMin?: number | null }[] | null
  saasActivityList?: VenueEvent[] | null
  saasCouponList?: { name: string; money: number; state: number }[] | null
}

export interface VenueEvent {
  name: string
  subTitle?: string | null
  beginTime: string
  sales: number
  signUpUserListVOList?: { headPortrait: string }[] | null
}

export interface VenueListAsk {
  key: string
  pageNum: number
  pageSize: number
  sort: number
  city: string
}

/** A package as course detail shows it. */
export interface CoursePackage {
  id: number
  surfacePlot?: string | null
  label?: string | null
  name?: string | null
  /** What is included. */
  labelTip?: string | null
  usableHotelList?: { name: string }[] | null
  realPrice?: number | null
  userHeadPortraitList?: (string | null)[] | null
  userHitNum?: number | null
}

/** A club with its child courses. */
export interface GolfParent {
  id: number
  name: string
  englishName?: string | null
  isCollect: number
  city?: string | null
  slideshow?: string[] | null
  details?: { id: number; golfId: number; title: string; picUrl: string }[] | null
  /** The child course to show first. */
  childGolfId?: number | null
  branchVOS?: { golfId: number; name: string }[] | null
  golfClubSetmeal?: CoursePackage | null
  golfClubSetmealTitle?: string | null
  otherSetmeals?: CoursePackage[] | null
  otherSetmealsTitle?: string | null
}

/** A part of a child course's description. */
export interface GolfSection {
  id?: number
  title: string
  /** HTML, or the address of a video. */
  detail?: string | null
  picUrl?: string | null
  isIndent?: number | null
  isShowSpace?: number | null
}

/** A child course. */
export interface GolfInfo {
  id: number
  name: string
  address?: string | null
  latitude?: number | null
  longitude?: number | null
  /** m from the user. */
  distance?: number | null
  /** 1 while the greens are sanded, and hole-punched. */
  sanded?: number | null
  hole?: number | null
  puttingGreenSpeed?: string | null
  /** 0: a top tournament course. */
  topTierType?: number | null
  pickType?: number | null
  /** Who sells its tee times; nobody: no online booking. */
  golfMerchantVOS?: { id: number; name: string }[] | null
  slideshow?: string[] | null
  details?: GolfSection[] | null
  golfStadiumVOList?: { abbreviation: string; date?: string; name?: string }[] | null
}

/** A course in one of the rankings. */
export interface RankedCourse {
  pid: number
  logo?: string | null
  golfName: string
  /** The figure that the ranking goes by. */
  number?: number | string | null
}

export interface RankingAsk {
  pageNum: number
  /** 1 all courses, 0 those near the user. */
  typeFanWei: 0 | 1
  /** 0 by the speed of the greens, 1 by difficulty. */
  typeNum: 0 | 1
}

/** What a seller asks for a tee time. */
export interface MerchantOffer {
  merchantId?: number
  name?: string | null
  /** "上午场 18洞" and what it includes. */
  bigTitle?: string | null
  title?: string | null
  /** 0: paid online. */
  offLinePay: number
  price?: number | null
  payPrice: number
  stockId: number
  /** Yuan that the platform adds. */
  subsidies?: number | null
}

/** What the overview of a club shows. */
export interface ClubDetail {
  /** HTML */
  summary?: string | null
  golfStadiumVOList?: { date2?: string | null; name: string }[] | null
  latitude?: number | string | null
  longitude?: number | string | null
  address?: string | null
  openTime?: string | null
  /** What the club asks of visitors, and what the platform asks. */
  guestPrice?: number | null
  vestrelPrice?: number | null
  /** HTML */
  traffic?: string | null
  setMeals?: { id: number; surfacePlot?: string | null; name?: string | null; num?: number | null }[] | null
  paterName?: string | null
  englishName?: string | null
  localName?: string | null
  stockId?: number | null
  startTime?: string | null
  startDate?: string | null
}

/** Clubs, their courses and tee times; ranges and halls. */
export interface GolfCalls {
  'search/golf/golfList': { ask: GolfListAsk; answer: PageResult<GolfCard> }
  'search/golf/golfList2': { ask: RankingAsk; answer: PageResult<RankedCourse> }
  'search/golf/regionList': { ask: object; answer: RegionNode[] }
  'search/golf/getTrainList': { ask: VenueListAsk; answer: PageResult<VenueCard> }
  'search/golf/getSimulationList': { ask: VenueListAsk; answer: PageResult<VenueCard> }
  'search/golf/detail/getGolfParent': { ask: { golfId: number | string }; answer: GolfParent }
  'search/golf/detail/golfInfo': { ask: { golfId: number | string }; answer: GolfInfo }
  'search/golf/clubDetail': {
    ask: { golfPaterId: number | string; golfChildId: number | string }
    answer: ClubDetail
  }
  'search/setMeal/golfInfoShowDataUser': { ask: { id: number | string }; answer: Deed[] }
  'search/golf/getRegionList': { ask: object; answer: { id: number; name: string }[] }
  /** The days that can be booked; with a day as `time`, the starts of that day. */
  'search/golf/getGolfTtime': {
    ask: { golfId: number | string; groupByDate: 1 } | { golfId: number | string; time: string }
    answer: GolfTtimeDay[]
  }
  /** Who sells one tee time, and for how much. */
  'search/golf/getGolfMerchant': {
    ask: { golfId: number | string; date: string; time: string; id?: number | string }
    answer: MerchantOffer[]
  }
  /** What golfers of each VIP grade pay; `id` is the offer's `stockId`. */
  'search/golf/getDiscountsExplain': { ask: { id: number }; answer: { grade: number; price: number }[] }
  /** A block is addressed by its place in this list. */
  'search/golf/getOneDayGolfTtimeNew': { ask: { golfId: number | string; date: string }; answer: GolfTtime[] }
}
