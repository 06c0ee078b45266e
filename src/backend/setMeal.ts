import type { PageResult } from '.'
import type { CouponId } from './golfOrder'
import type { Deed } from './home'

/** A package deal in a list. Which fields come depends on who asks. */
export interface SetMealCard {
  id: number
  name: string
  /** What it bundles: "3球2晚". */
  label?: string | null
  surfacePlot?: string | null
  /** Wide picture for places that show a flash sale. */
  seckillPic?: string | null
  province?: string | null
  city?: string | null
  /** HTML */
  productText?: string | null
  realPrice?: number | null
  /** Market price. */
  referencePrice?: number | null
  isNowSeckill?: number | null
  seckillPrice?: number | null
  /** "yyyy-MM-dd HH:mm:ss", local. */
  seckillEndTime?: string | null
  isHot?: number | null
  /** Both only when asked with `showUserList` 1. */
  userHitNum?: number | null
  userHeadPortraitList?: string[] | null
  /** JSON text: CostBlock[]. */
  costArrJson?: string | null
  /** Of the greens; 0: not known. */
  speed?: number | string | null
}

/** 1 coupons that are used any time, 2 a guided trip, 3 a trip with dated days. */
export type SetMealType = 1 | 2 | 3

/** A package as its own pages show it. Prices are for one person. */
export interface SetMealInfo {
  id: number
  name: string
  /** Of the page that shows it. */
  title?: string | null
  type?: SetMealType | null
  /** "3球2晚" */
  labelTxt?: string | null
  /** How long it can be used. */
  usefulLife?: string | null
  city?: string | null
  longitude?: number | string | null
  latitude?: number | string | null
  location?: { province?: string; city?: string; latitude?: number | string; longitude?: number | string } | null
  slideShow?: string[] | null
  surfacePlot?: string | null
  sharePic?: string | null
  /** 0: on request. */
  realPrice?: number | null
  /** In a flash sale; for a group when there is one. */
  seckillPrice?: number | null
  /** When set, it counts before the other two. */
  extensionPrice?: number | null
  /** Market price. */
  referencePrice?: number | null
  isNowSeckill?: number | null
  /** "yyyy-MM-dd HH:mm:ss", local. */
  seckillEndTime?: string | null
  /** 1: the flash sale is over. */
  isEnd?: number | null
  /** How many make a group; above 0 in a flash sale, the package is sold to groups. */
  spellNeedNum?: number | null
  /** The first order comes back as coupons. */
  isHot?: number | null
  isChoiceness?: number | null
  /** A class that is held somewhere: nothing has to be booked after buying. */
  isOfflineClass?: number | null
  /** HTML */
  productText?: string | null
  /** 1: has to be shared before it is ordered. */
  isShare?: number | null
  /** Nothing can be ordered after that: "yyyy-MM-dd HH:mm:ss", local. */
  endTime?: string | null
  /** Fewest shares in one order. */
  minCount?: number | null
  nextCount?: number | null
  /** Shares that are left; 0 or missing: any number. */
  inventory?: number | null
  userHitNum?: number | null
  /** Entries may be empty. */
  userHeadPortraitList?: (string | null)[] | null
  usableCourtList?: UsableCourt[] | null
  usableHotelList?: UsableHotel[] | null
  timeWeekVOS?: { time: string; week: string }[] | null
  /** JSON text: CostBlock[]. */
  costArrJson?: string | null
  /** HTML. `Space`: 0 plain, 1 with air at both sides, 2 not shown. */
  setMealExplain?: string | null
  setMealExplainTitle?: string | null
  setMealExplainSpace?: number | null
  couponExplain?: string | null
  couponExplainTitle?: string | null
  couponExplainSpace?: number | null
  /** In place of `couponExplain`. */
  setMealExplain2?: string | null
  buyExplain?: string | null
  buyExplainTitle?: string | null
  buyExplainSpace?: number | null
  /** JSON text: JourneyDay[]. */
  journeyJson?: string | null
  /** Other lengths of the same trip. */
  associatedSetmealIds?: number[] | null
  recommendedSetmealIds?: number[] | null
  /** For `getHangBanGaoTie`, as it comes; nothing: no flights. */
  traffic?: unknown
  /** JSON text of a trip with dated days: UsableEntry[]. */
  usableJson?: string | null
}

export interface UsableCourt {
  id: number
  /** The club. */
  pid: number
  name: string
  pname: string
  latitude?: number | string | null
  longitude?: number | string | null
}

export interface UsableHotel {
  id: number
  name: string
  latitude?: number | string | null
  longitude?: number | string | null
  /** To the club, with its unit. */
  distance?: string | null
}

/** A day of the route. The texts hold several entries: "08:00&早餐；09:30&出发", "抵达三亚#3；接机#5". */
export interface JourneyDay {
  day: number | string
  journeyTitle?: string | null
  journeyPath?: string | null
  dataList?: JourneyItem[] | null
  /** Courses and rooms of the day, as travel products list them. */
  court?: { id: number }[] | null
  hotel?: { id: number }[] | null
}

/** 1 a course (court), 2 a room of a hotel, 3 a sight, 4 a restaurant. */
export type JourneyItemType = 1 | 2 | 3 | 4

export interface JourneyItem {
  type: JourneyItemType
  id: number
  name?: string | null
  label?: string | null
  /** "07:30&酒店出发#1;08:00&开球#2" */
  timePointText?: string | null
  /** Sights and restaurants of a guided trip: yuan for one, and 1 when it is paid with the order. */
  price?: number | string | null
  isOnlinePay?: number | null
  introduceText?: string | null
}

/** What the lookups of a route's items tell. */
export interface JourneyPlace {
  showPic?: string | null
  province?: string | null
  city?: string | null
  longitude?: number | string | null
  latitude?: number | string | null
  address?: string | null
  introduceText?: string | null
  /** The same for travel products. */
  text?: string | null
  label?: string | null
}
/** How many, or a list with an entry for each. */
type Stars = number | unknown[] | null
/** `distance`: km from the user. */
export type JourneyCourse = JourneyPlace & {
  pid: number
  /** Of the club; `name` is the course. */
  pname: string
  pshowPic?: string | null
  name?: string
  distance?: number | null
}
/** `distance`: km from the user, `distanceGolf`: to the course that was asked with. Times are "HH:mm". */
export type JourneyHotel = JourneyPlace & {
  pname: string
  distance?: number | null
  distanceGolf?: number | null
  checkInTime?: string | null
  checkOutTime?: string | null
  level?: Stars
}
export type JourneySight = JourneyPlace & {
  id: number
  name: string
  level?: Stars
  price?: string | number | null
}

/** What a trip with dated days can be made of; several entries of type 1 and 2, the last one of 3 and 4 counts. */
export type UsableEntry =
  | { type: 1; list: GolfOption[] }
  | HotelOption
  | { type: 3; firstDate: string; secondDate: string; thirdDate?: string }
  | { type: 4; list: PlanCalendarEntry[] }

/** A course with its default tee time on each day that it serves; the prices are for one player. */
export interface GolfOption {
  id: number
  name: string
  day1?: string
  day1time?: string
  day1bigTitle?: string
  day1title?: string
  day1price?: number
  day2?: string
  day2time?: string
  day2bigTitle?: string
  day2title?: string
  day2price?: number
  day3?: string
  day3time?: string
  day3bigTitle?: string
  day3title?: string
  day3price?: number
}

/** A hotel with the price of a room in the first night and in the second. */
export interface HotelOption {
  type: 2
  id: number
  name: string
  checkInDate?: string
  price?: number
  checkInDate2?: string
  price2?: number
  profitPrice?: number
}

/** A day on which the trip can start, and what it costs one person then. */
export interface PlanCalendarEntry {
  firstDate: string
  /** "星期六" */
  firstDateWeek: string
  secondDate: string
  thirdDate?: string
  price: number
}

export interface SetMealGrade {
  id: number
  /** Two lines: "经典|3球2晚". */
  grade: string
  realPrice?: number | null
  /** 1: abroad. */
  countryState?: number | null
}

export interface SetMealBuyer {
  headPortrait?: string | null
  name: string
  num?: number | null
}

/** Flights and trains to a package. */
export interface TrafficInfo {
  time?: string | null
  airportList?: (AirportRoute | null)[] | null
}

export interface AirportRoute {
  /** City and airport with a blank between. */
  depAirport?: string | null
  arrAirport?: string | null
  hbInfo?: FlightInfo[] | null
  mddInfo?: { type?: number; id?: number; mdd: string; jl: string }[] | null
}

export interface FlightInfo {
  airlineLogo?: string | null
  airlineShortCompany?: string | null
  flightNo?: string | null
  depPlanTime?: string | null
  needTime?: string | null
  arrPlanTime?: string | null
}

export interface GolfHotelPoint {
  id: number
  /** 1 a club, 2 a hotel. */
  type: 1 | 2
  name: string
  longitude?: number | string | null
  latitude?: number | string | null
}

/** A package whose days can be chosen before it is bought. */
export interface BookableSetMeal {
  id: number
  name: string
  labelTxt?: string | null
  /** Last day of a trip. */
  endTime?: string | null
  surfacePlot?: string | null
  setMealInfoByGolfList?: unknown[] | null
}

export interface SetMealRooms {
  hotelTypeList?: { id?: number; hotelTypeId?: number; name: string; spec?: string; showPic?: string }[] | null
  golfCount?: number | null
  hotelCount?: number | null
  usableCourt?: unknown
  usableHotel?: unknown
  signTicket?: unknown
}

export interface SetMealSearch {
  pageNum?: number
  pageSize?: number
  ids?: number[]
  showUserList?: number
  keyWord?: string
  keywords?: string
  sort?: number
  regionId?: number
  province?: string
  city?: string
  labelId?: number | string
  isActivity?: number
  isHot?: number
  isShowHome?: number
  isOfflineClass?: number
}

/** A ranking of packages under one theme. */
export interface SetMealTopTheme {
  id: number
  title: string
  /** JSON text of package ids, best first. */
  setmealIds?: string | null
  picUrl?: string | null
  bgPicUrl?: string | null
  label?: string | null
  point1?: string | null
  point2?: string | null
  point3?: string | null
}

/** A package as a region lists it. */
export interface RegionSetMeal {
  id: number
  name: string
  label?: string | null
  /** Names of its courses. */
  golfList?: string[] | null
  hotelList?: { name: string; tip?: string | null }[] | null
  isNowSeckill?: number | null
  seckillPrice?: number | null
  realPrice?: number | null
  /** 3 is booked with live rooms. */
  type?: number | null
}

export interface RegionSection {
  province: string
  pinYin?: string | null
  pic?: string | null
  list?: RegionSetMeal[] | null
}

export interface SetMealCalls {
  'search/setMeal/setMealList': { ask: SetMealSearch; answer: PageResult<SetMealCard> }
  /** Words that many search for. */
  'search/setMeal/getSetMealHotKey': { ask: object; answer: { key: string }[] }
  'search/setMeal/getSetMealLabelList': { ask: object; answer: { id: number; label: string }[] }
  'search/setMeal/setMealTopList': { ask: object; answer: SetMealTopTheme[] }
  /** The packages of one region of `getRegionPortionList`. */
  'search/setMeal/homeSection': { ask: { id: number }; answer: RegionSection[] }

  'search/setMeal/getSetMealInfo': { ask: { id: number | string; city?: string }; answer: SetMealInfo }
  /** What others have just done with the package. */
  'search/setMeal/getSetMealInfoShowDataUser': { ask: { id: number | string; city?: string }; answer: Deed[] }
  'search/setMeal/getGrade': { ask: { id: number | string }; answer: SetMealGrade[] }
  'search/setMeal/getUserBuy': { ask: { id: number | string }; answer: SetMealBuyer[] }
  'search/setMeal/getHangBanGaoTie': { ask: { golfHotel: GolfHotelPoint[]; traffic: unknown }; answer: TrafficInfo }
  /** `selectedDate` and `couponOrderId`: the day and coupon that it is booked with. */
  'search/golf/order/getGolfInfo': {
    ask: { golfId: CouponId; otherGolfId?: CouponId; selectedDate?: string; couponOrderId?: CouponId }
    answer: JourneyCourse
  }
  'search/golf/order/getHotelInfo': {
    ask: { hotelTypeId: CouponId; otherGolfId?: CouponId; selectedDate?: string; couponOrderId?: CouponId }
    answer: JourneyHotel
  }
  'search/golf/order/getScenicspotInfo': { ask: { scenicspotId: number }; answer: JourneySight }
  'search/golf/order/getRestaurantInfo': { ask: { restaurantId: number }; answer: JourneySight }

  'search/setMeal/getSetMealBooking': { ask: { id: number | string }; answer: BookableSetMeal[] }
  'search/setMeal/getSetMealRoomType': { ask: { id: number | string }; answer: SetMealRooms }
  'search/setMeal/getSetMealWeather': {
    ask: { id: number | string }
    answer: { daily?: { fxDate: string; tempMax?: string | number | null; iconDay?: string | null }[] | null }
  }
}
