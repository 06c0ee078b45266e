import type { PageResult } from '.'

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
}

/** A package as its own pages show it. */
export interface SetMealInfo {
  id: number
  name: string
  /** 1 coupons that are used any time, 2 a guided trip, 3 a trip with dated days. */
  type?: number | null
  surfacePlot?: string | null
  /** HTML */
  setMealExplain?: string | null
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
  'search/setMeal/getSetMealInfo': { ask: { id: number | string; city?: string }; answer: SetMealInfo }
  'search/setMeal/setMealTopList': { ask: object; answer: SetMealTopTheme[] }
  /** The packages of one region of `getRegionPortionList`. */
  'search/setMeal/homeSection': { ask: { id: number }; answer: RegionSection[] }
}
