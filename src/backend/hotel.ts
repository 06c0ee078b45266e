import type { PageResult } from '.'

/** One hotel in a list. */
export interface HotelCard {
  id: number
  name: string
  englishName?: string | null
  showPic?: string | null
  country?: string | null
  province?: string | null
  city?: string | null
  area?: string | null
  label1?: string | null
  /** Joined by ","; a missing label may have left the word "undefined". */
  label2?: string | null
  minPrice?: number | null
  /** The golf coupon that comes with a booking. */
  couponPrice?: number | null
  golfNum15?: number | null
  /** m from the point that was asked with. */
  pointDistance?: number | null
  hotelType?: number | null
  isGuanZhu?: number | null
  roomList?: { showPic: string; type: string }[] | null
}

export interface HotelSearch {
  keyword?: string
  /** 0 the server's own, 1 nearest and 2 farthest, 3 cheapest and 4 dearest first. */
  sort?: number
  province?: string
  city?: string
  area?: string
  pageNum?: number
  pageSize?: number
  golfHiden?: number
  /** 1: only hotels with a price. */
  hasPrice?: number
  pointLongitude?: number
  pointLatitude?: number
  golfId?: number | string
  ids1?: number[]
}

export interface HotelCalls {
  'search/hotel/allList': { ask: HotelSearch; answer: PageResult<HotelCard> }
}
