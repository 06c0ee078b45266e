import type { PageResult } from '.'

/** What a typed word may mean. */
export interface GolfSearchHit {
  /** 1 a region, 2 a city or district, 3 and 4 a place with a price, 5 a hotel. */
  type: number
  name: string
  country?: string | null
  province?: string | null
  city?: string | null
  /** 1 for a district. */
  isProvince?: number | null
  /** The lowest one; 0: none. */
  price?: number | null
  /** Set when the lowest price is paid at the club, where coupons do not count. */
  minPriceOffLinePay?: number | null
}

/** A hotel as lists of a city show it. */
export interface HotelHit {
  id: number
  name: string
  showPic?: string | null
  city?: string | null
  /** km from the user. */
  qcDistance?: number | null
  /** Stars. */
  level?: number | null
  /** From, for a night; 0 or missing: none. */
  price?: number | null
}

export interface TravelNoteHit {
  id: number
  title: string
  subhead?: string | null
  showPic?: string | null
  /** JSON text of the note's sections, each with an HTML `content`. */
  cutContent?: string | null
}

export interface SearchCalls {
  /** Suggestions while somebody types. */
  'search/golf/search': { ask: { keyword: string }; answer: GolfSearchHit[] }
  'search/hotel/list': { ask: { keyword?: string; pageNum: number; pageSize: number }; answer: PageResult<HotelHit> }
  'search/travel/travelListNew': {
    ask: { keyWord?: string; pageNum?: number; pageSize: number }
    answer: PageResult<TravelNoteHit>
  }
}
