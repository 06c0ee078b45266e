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

/** A kind of room. */
export interface HotelType {
  id: number
  type: string
  /** Codes that stock and orders are asked with. */
  hotelType?: number | null
  roomCode?: string | null
  showPic?: string | null
  /** m², 0 when not known. */
  square?: number | null
  /** One room, one night of the stay; 0 or missing: not to be had. */
  priceAvg?: number | null
  profitPrice?: number | null
  /** Joined by ",". */
  carousel?: string | null
  /** Joined by "|". */
  content?: string | null
}

/** What a room costs with and without breakfast, for the rooms and nights that were asked for. */
export interface HotelStockOption {
  boardName: string
  net: number
  /** The platform's share of it. */
  profitPrice?: number | null
  cancellationPolicies?: CancellationPolicy[] | null
}

export interface CancellationPolicy {
  /** 1: no change and no cancellation. */
  isOver?: number | null
  cancellTxt?: string | null
  /** From then on a cancellation costs `amount`. */
  from?: string | null
  amount?: number | null
}

export interface HotelStockAsk {
  hotelId: number | string
  hotelTypeId: number | string
  hotelType?: number | string | null
  roomCode?: string | null
  checkInDate: string
  checkOutDate: string
  roomNum: number
  /** Every night of the stay. */
  dateArr: string[]
}

export interface HotelCalls {
  'search/hotel/allList': { ask: HotelSearch; answer: PageResult<HotelCard> }
  'search/hotel/typeList': {
    ask: { hotelId: number | string; checkInDate: string; checkOutDate: string }
    answer: HotelType[]
  }
  'search/hotel/hotelTypeStock': { ask: HotelStockAsk; answer: HotelStockOption[] }
}
