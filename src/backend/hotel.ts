import type { PageResult } from '.'
import type { CouponId, GolfCoupon } from './golfOrder'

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

/** One hotel with all that its pages tell. Fields that end in `Json` are lists written as JSON. */
export interface HotelInfo {
  id: number
  name: string
  englishName?: string | null
  showPic?: string | null
  /** Pictures joined by ",". */
  imgs?: string | null
  province?: string | null
  city?: string | null
  address?: string | null
  latitude?: string | number | null
  longitude?: string | number | null
  /** Stars. */
  level?: string | number | null
  label1?: string | null
  /** Says more than `label1` where there is one. */
  brandGrade?: string | null
  /** As on `HotelCard`. */
  label2?: string | null
  /** Words joined by "|". */
  facility?: string | null
  /** `HotelFacility[]` */
  serviceFacilityJson?: string | null
  /** `HotelFacility[]` */
  serviceOtherFacilityJson?: string | null
  /** HTML */
  introduction?: string | null
  /** `HotelWay[]` */
  trafficGuidanceJson?: string | null
  setMeals?: HotelPackage[] | null
  /** HTML */
  reserveNotice?: string | null
  /** Numbers of the hotel at two suppliers: stock and orders name them. */
  hbHotelId?: number | string | null
  dlHotelId?: number | string | null
  openingTime?: string | number | null
  numberOfRooms?: number | null
  groupName?: string | null
}

export interface HotelFacility {
  name: string
  isFree?: number | boolean | null
  pic?: string | null
  /** Of a group: a photograph, and what belongs to it, joined by "|". */
  img?: string | null
  sonName?: string | null
}

/** How to get there: by metro (1), train (2) or plane (3). */
export interface HotelWay {
  label: number
  name: string
  /** How far it is: "3公里". */
  remarks?: string | null
}

/** A package with nights in the hotel. */
export interface HotelPackage {
  id: number
  name: string
  surfacePlot?: string | null
  /** HTML */
  productText?: string | null
  realPrice?: number | null
}

export interface HotelNight {
  date: string
  /** The cheapest room; 0: everything is taken. */
  price: number
}

/** `roomFacilitiesJson` of a kind of room. */
export interface RoomFacilities {
  icFaAcreage?: string | null
  icFaFloor?: string | null
  icFaBed?: string | null
  icFaBreakfast?: string | null
  facilities?: { name: string; list?: string[] | null }[] | null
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
  /** A list of words as JSON: "含早", "大床房". */
  label?: string | null
  /** `RoomFacilities` as JSON. */
  roomFacilitiesJson?: string | null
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
  isOver?: number | string | null
  cancellTxt?: string | null
  /** From then on a cancellation costs `amount`. */
  from?: string | null
  amount?: number | null
}

interface Stay {
  hotelId: number | string
  /** "yyyy-MM-dd" */
  checkInDate: string
  checkOutDate: string
}

interface RoomStay extends Stay {
  hbHotelId?: number | string | null
  dlHotelId?: number | string | null
  hotelTypeId: number | string
  hotelType?: number | string | null
  roomNum: number
  /** Every night of the stay. */
  dateArr: string[]
}

export interface HotelStockAsk extends RoomStay {
  roomCode?: string | null
}

export interface NewHotelOrder extends RoomStay {
  /** 0: none. */
  couponOrderId: CouponId
  couponMoney: number | string
  /** `HotelGuest[]` as JSON, one for each room. */
  personInfo: string
  userRemark: string
  /** The chosen `HotelStockOption` as JSON. */
  priceInfo: string
}

export interface HotelGuest {
  /** Number of the room, from 1. */
  no: number
  /** Name and number of the account; empty for a guest without one. */
  name: string
  id: number | string
  headPortrait: string
  /** As on the guest's identity card. */
  realName?: string | null
}

export interface HotelOrderInfo {
  id: number
  hotelId: number
  hotelName: string
  hotelTypeId: number
  hotelTypeName: string
  checkInDate: string
  checkOutDate: string
  nightNum: number
  /** `HotelGuest[]` and `HotelStockOption` as JSON. */
  personInfo?: string | null
  priceInfo?: string | null
  /** Yuan: taken off by a coupon, and what is paid or has to be. */
  couponPrice?: number | null
  payPrice?: number | null
  payTime?: string | null
  stateTxt?: string | null
  /** Above 0 once the hotel has answered. */
  bookState?: number | null
  bookStateTxt?: string | null
  why?: string | null
  toUserMsg?: string | null
  userRemark?: string | null
  latitude?: string | number | null
  longitude?: string | number | null
  address?: string | null
}

export interface HotelTopicDetail {
  /** A list of numbers as JSON. */
  hotelIds?: string | null
  showPic?: string | null
  /** HTML */
  detail?: string | null
}

export interface HotelCalls {
  'search/hotel/allList': { ask: HotelSearch; answer: PageResult<HotelCard> }
  'search/hotel/hotelTopicDetail': { ask: { id: number | string }; answer: HotelTopicDetail }
  'search/hotel/detail': { ask: { id: number | string }; answer: HotelInfo }
  /** Nights in the order of their days. */
  'search/hotel/hotelStock': { ask: { hotelId: number | string }; answer: HotelNight[] }
  /** `keyword`: words that rooms must have. `latest` 0 is answered at once, 1 only after a look at what is free now. */
  'search/hotel/typeList': { ask: Stay & { keyword?: string[]; latest?: 0 | 1 }; answer: HotelType[] }
  'search/hotel/typeDetail': { ask: { id: number | string }; answer: HotelType }
  'search/hotel/hotelTypeStock': { ask: HotelStockAsk; answer: HotelStockOption[] }
  'search/hotel/getCouponList': {
    /** `buyerId` 0: the user is not among the guests. */
    ask: { hotelId: number | string; hotelTypeId: number | string; buyerId: number | string }
    answer: GolfCoupon[]
  }
  /** Answers the code that payments name. */
  'search/hotel/createOrder': { ask: NewHotelOrder; answer: string }
  'user/centre/getHotelOrderInfo': { ask: { id: number | string }; answer: HotelOrderInfo }
}
