import type { CouponPlace } from './coupons'
import type { CouponId } from './golfOrder'

/** A round or a night of a combination order. */
export interface CombinationItem {
  /** 1 a round on a course, 2 a night in a room. */
  type: 1 | 2
  /** The course, or the room type. */
  useId: number | string
  name: string
  /** "yyyy-MM-dd" */
  date: string
  /** "HH:mm:ss" of a round; check-in of a night, which comes back as check-out. */
  time?: string | null
  /** Of the tee time. */
  stockId?: number | null
}

/** A player as the order takes him. */
export interface CombinationPlayer {
  /** His line in an existing order, else 0. */
  id: number
  userId?: number | string
  couponId?: CouponId
  realName?: string
  isShareRoom: 0 | 1
  isBigBed: 0 | 1
  /** 1: whoever sends it pays for him. */
  isBehalf: 0 | 1
  /** As in the passport. */
  englishSurname?: string
  englishName?: string
}

export interface CombinationAsk {
  combinationInfoDTOS: CombinationItem[]
  combinationUserDTOS: CombinationPlayer[]
  couponOrderId?: CouponId | null
  /** The kind of coupon; the package, when one is ordered directly. */
  couponId?: CouponId | null
  name?: string | null
  /** Made by the app, the same from the first price check on. */
  orderCode: string
  /** 2: a package is booked directly. */
  type: number
  setmealId?: number | string
  /** The cash coupon of whoever books a package. */
  selectCouponId?: CouponId
}

/** What a course or hotel adds to the price of the coupons. */
export interface Surcharge {
  type: 1 | 2
  useId: number | string
  date: string
  /** For a room alone. */
  onePrice?: number | null
  /** Weekends and holidays. */
  extraPrice?: number | null
}

export interface CombinationPrices {
  /** What whoever asks has to pay, and what all players have to pay together. */
  allMyPrice: number
  totalPrice: number
  list?: Surcharge[] | null
}

export interface CombinationOrderInfo {
  id: number
  name: string
  endDate?: string | null
  couponId?: CouponId | null
  couponOrderId?: CouponId | null
  oldCouponId?: CouponId | null
  orderCode: string
  golfList?: CouponPlace[] | null
  hotelList?: CouponPlace[] | null
  golfCount?: number | null
  hotelCount?: number | null
  /** 1 to be paid, 2 paid; 5, 6 and 7 when nothing can be paid any more. */
  state: number
  stateName?: string | null
  /** Who has placed it. */
  userId: number
  roomPrice?: number | null
  realPrice?: number | null
  userRemark?: string | null
  combinationInfoDTOS?: CombinationItem[] | null
  combinationUserVOS?: CombinationOrderUser[] | null
  combinationTypeVOS?: { hotelTypeId: number; name: string }[] | null
}

export interface CombinationOrderUser {
  id: number
  /** Nobody yet: the place waits for a friend who was invited. */
  userId?: number | null
  userName?: string | null
  realName?: string | null
  couponId?: CouponId | null
  couponName?: string | null
  couponMoney?: number | null
  isShareRoom?: number | null
  isBigBed?: number | null
  englishSurname?: string | null
  englishName?: string | null
  /** Above 0: paid. */
  payId?: number | null
}

/** A coupon used for one golfer. The types of its items are the other way round: 2 a round, 1 a night. */
export interface Redemption {
  couponId?: CouponId | null
  couponOrderId?: CouponId | null
  name: string
  userId: number | string
  userName: string
  /** `hotelId` is the room type. */
  combinationInfoDTOS: (Omit<CombinationItem, 'type'> & { type: 1 | 2; hotelId?: number })[]
}

/** An order that is completed: one item stands for the whole stay. */
export interface OrderChange extends Pick<CombinationAsk, 'combinationInfoDTOS' | 'couponOrderId' | 'orderCode'> {
  name: string
  /** Rooms, and how many of each; no number when they are those of the order. */
  combinationTypeDTOS: { hotelTypeId: number; num?: number; name: string }[]
  combinationUserDTOS: Pick<CombinationPlayer, 'id' | 'userId' | 'couponId' | 'realName'>[]
  /** What is to be paid for places that nobody fills. */
  roomPrice: number
}

/** Rounds and nights booked with combination coupons, or as a package for fixed days. */
export interface CombinationCalls {
  'user/centre/beforeAddCombinationOrder': { ask: CombinationAsk; answer: CombinationPrices }
  /** Answers the code to pay; what costs nothing may come without one. */
  'user/centre/addCombinationOrder': {
    ask: (CombinationAsk & { userRemark?: string; myPrice: number }) | Redemption | OrderChange
    answer: string | null
  }
  /** Joins the order that the user was invited to. */
  'user/centre/addCombinationUser': {
    ask: { orderCode: string }
    answer: { id: number; couponSourceId?: number | null }
  }
  'user/centre/getCombinationOrder': { ask: { id: number | string }; answer: CombinationOrderInfo }
}
