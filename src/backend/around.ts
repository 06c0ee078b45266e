import type { PageResult } from '.'

/** What a place is: 1 a course, 2 a hotel, 3 a restaurant, 4 a sight or any other place to visit. */
export type PlaceKind = 1 | 2 | 3 | 4

/** Places near another one, the nearest first. */
export interface AroundAsk {
  /** The place in the middle and its kind; a club or one of its courses. */
  id: number | string
  idType: PlaceKind | `${PlaceKind}`
  /**
   * 1 courses, 2 hotels, 3 food, 4 places to visit; of these 5 sights, 6 for children, 7 massage, 8 malls, 9 shopping
   * streets, 10 local colour, 11 leisure, 12 bars, 13 KTV, 14 hot springs, 15 the country, 16 exhibitions.
   */
  type: number
  pageSize?: number
  pageNum?: number
  aroundLongitude?: number | string | null
  aroundLatitude?: number | string | null
  key?: string
  golfHiden?: number
  /** Of food: 0 all, 1 must eat, 2 specialities, 3 old houses. */
  label2?: number
  /** Of hotels: one of the grades, anything else takes all. */
  brandGrade?: string
}

export interface AroundItem {
  id: number
  name: string
  showPic?: string | null
  /** km */
  distance?: number | null
  type?: PlaceKind | null
  province?: string | null
  city?: string | null
  area?: string | null
  /** Stars of a hotel, else what visitors think of it. */
  level?: number | string | null
  /** Courses and hotels: from; restaurants and sights: for one person. 0 or missing: none. */
  price?: number | null
  /** Set when a course is paid at the club. */
  offLinePay?: number | null
  /** Of hotels: the price that the first-order line goes by. */
  fhPrice?: number | null
  brandGrade?: string | null
  /** Joined by "|". */
  label?: string | null
  /** Joined by ","; a missing one may have left the word "undefined". */
  label2?: string | null
  roomList?: { showPic?: string | null; type?: string | null }[] | null
  /** JSON text of a restaurant's dishes. */
  goodJson?: string | null
  typeCuisine?: string | null
  isHot?: number | null
  /** 1: among the user's favourites. */
  isSc?: number | null
}

/** A place to visit in one of the groups around a course. */
export interface AroundPlace {
  id: number
  type: PlaceKind
  name: string
  showPic?: string | null
  level?: number | string | null
  tag?: string | null
  /** 1: the title is to be shown. */
  introductionState?: number | null
  introductionTitle?: string | null
  price?: number | null
  city?: string | null
  area?: string | null
  /** km */
  distance?: number | null
}

export interface AroundCalls {
  'search/golf/around': { ask: AroundAsk; answer: PageResult<AroundItem> }
  /** The grades of hotels, kinds of food or groups of places that there are around a course. */
  'search/golf/aroundSecondary': { ask: AroundAsk; answer: string[] }
  /** By the titles of groups. `type`: 1 golfers' choice, 2 a must, 3 sights, 4 shopping and fun. */
  'search/golf/aroundEntertainment': {
    ask: { id: number | string; type: number }
    answer: Record<string, AroundPlace[]>
  }
  /** Takes a place into the user's favourites, or out of them. */
  'search/golf/aroundShouChang': { ask: { id: number | string; type: number }; answer: null }
  'search/golf/detail/getGolfWeather': {
    ask: { golfId: number | string }
    /** "高温 23℃" */
    answer: { high?: string | null; smallPicHref?: string | null }[]
  }
}
