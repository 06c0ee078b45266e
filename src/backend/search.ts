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
  /** "Luxury" and the like; else its kind in Chinese. */
  brandGrade?: string | null
  label1?: string | null
  /** Joined by ","; a missing label may have left the word "undefined". */
  label2?: string | null
  /** Clubs within 15 km. */
  golfNum15?: number | null
}

export interface SearchCalls {
  /** Suggestions while somebody types. */
  'search/golf/search': { ask: { keyword: string }; answer: GolfSearchHit[] }
  'search/hotel/list': {
    /** `sort` 8: the best first; `tripLabel` is the title of a city's ranking. */
    ask: { keyword?: string; pageNum: number; pageSize: number; sort?: number; tripLabel?: string }
    answer: PageResult<HotelHit>
  }
}
