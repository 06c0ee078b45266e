import type { PageResult } from '.'
import type { CouponId } from './golfOrder'

/** 1 full reduction, 2 count card, 3 cash, 4 combination, 5 exchange, 9 class card. */
export type CouponType = 1 | 2 | 3 | 4 | 5 | 9
/** 0 usable, 1 used, 3 expired. */
export type CouponState = 0 | 1 | 3

/** A course or hotel that a coupon is good for. */
export interface CouponPlace {
  id: number
  name: string
  showPic: string
  /** The entry is a room of that hotel, and which one. */
  hotelTypeId?: number | null
  spec?: string | null
  /** Stores: where they are, and 0 when goods are collected there, else they are sent. */
  address?: string | null
  ifCourier?: number | null
}

/** A coupon that the user holds. */
export interface HeldCoupon {
  /** The kind: coupons of one kind look alike. */
  couponId: number
  /** The holding: every coupon has its own. */
  couponOrderId: number
  couponName: string
  type: CouponType
  state: CouponState
  /** "yyyy-MM-dd" */
  endDate?: string | null
  addTime?: string | null
  showPic?: string | null
  /** Yuan that a full reduction takes off, and the amount from which on it does. */
  subtract?: number | null
  full?: number | null
  /** Yuan of a cash coupon. */
  money?: number | null
  /** Rounds or lessons on a card, and those that are left. */
  useCount?: number | null
  residueCount?: number | null
  /** 1: on consecutive days, else on given ones. */
  timeType?: number | null
  /** The goods that it is exchanged for. */
  picture?: string | null
  /** Only its holder may use it. */
  signTicket?: number | boolean | null
  /** It may be given away. */
  isPresented?: number | boolean | null
  /** Combinations: the places, and how many rounds and nights. */
  golfList?: CouponPlace[] | null
  hotelList?: CouponPlace[] | null
  golfCount?: number | null
  hotelCount?: number | null
  /** 1: only at the places listed. They go back to `getUseCoupon` as they are. */
  usableCourt?: string | number | null
  usableHotel?: string | number | null
}

/** The coupon that a question is about; a package that is booked directly has none. */
interface WithCoupon {
  couponId?: CouponId | null
  couponOrderId?: CouponId | null
}

/** A day on which a coupon can be used, or one tee time of a day. */
export interface CouponTtime {
  /** "yyyy-MM-dd" */
  date?: string | null
  /** "HH:mm" */
  time?: string | null
  price?: number | null
  stockId?: number | null
  /** A note on the day. Combinations can only be used on days that have one. */
  use?: string | null
}

/** A coupon on its way from one golfer to another. */
export interface GiftRecord {
  /** 0: somebody has taken it. */
  isPresented?: number | null
  couponName?: string | null
  /** Who gives. */
  presentedHeadPortrait?: string | null
  presentedName?: string | null
  /** Who has taken it, and when. */
  headPortrait?: string | null
  userName?: string | null
  presentedTime?: string | null
}

/** A cash coupon that a merchant has given to the user's phone number. */
export interface MerchantCoupon {
  appId?: string | null
  /** The merchant's mini program. */
  mpId?: string | null
  money: number
  name: string
  endDate?: string | null
  merchantName?: string | null
}

/** A room of a hotel; `num` people sleep in it. */
export interface CouponRoom {
  id: number
  type: string
  num: number
  stock?: number | null
  /** Yuan for a place in it that nobody fills. */
  roomPrice?: number | null
}

/** The goods of an exchange coupon: collected at a store on a day, or sent to an address. */
export interface PhysicalOrder {
  orderCode: string
  name: string
  shopName: string
  /** "yyyy-MM-dd"; none when the goods are sent. */
  bookDate?: string | null
  /** The store's note. */
  remark?: string | null
  /** 0 waits for the store, 1 cancelled, 2 refused, 3 confirmed, 4 sent, 5 received. */
  state: number
  courierCompany?: string | null
  waybillNumber?: string | null
  /** The store checks it; valid for 5 minutes. */
  qrCode?: string | null
}

export interface CouponCalls {
  /** State 1 lists used and expired ones, none lists all. */
  'user/centre/getCouponList': {
    ask: { pageNum?: number; pageSize?: number; state?: number; setMealOrderId?: number | string }
    answer: PageResult<HeldCoupon>
  }
  /** HTML; `id` is the coupon's `couponOrderId`. */
  'user/centre/getCouponDetail': { ask: { id?: CouponId }; answer: string }
  /** What a coupon can be used for: 0 courses, 1 hotels, 2 stores. */
  'user/centre/getUseCoupon': {
    ask: WithCoupon & {
      judge: 0 | 1 | 2
      pageNum: number
      pageSize?: number
      usable?: string | number | null
      key?: string
      state?: number
      longitude?: number | string
      latitude?: number | string
    }
    answer: PageResult<CouponPlace>
  }
  /** The days of a month ("yyyy-MM" as `date`) or the tee times of a day (as `time`). */
  'user/centre/getGolfTtime': {
    ask: WithCoupon & { golfId: number | string; date?: string; time?: string }
    answer: CouponTtime[]
  }
  /** The days of a month on which its hotel or store takes it. */
  'user/centre/getCouponUseTime': { ask: WithCoupon & { date: string }; answer: (string | null)[] }
  'user/centre/getGolfHotelTypeList': { ask: { id: number | string; pageNum?: number }; answer: PageResult<CouponRoom> }
  /**
   * The user's combinations of one kind. Here `couponId` names the holding: each player uses one of his own. One with
   * `isPresented` can't be given away.
   */
  'user/centre/getGolfCouponByUser': { ask: { id?: CouponId; pageNum?: number }; answer: PageResult<HeldCoupon> }

  /** What an exchange coupon has been exchanged for, if anything. */
  'user/centre/physical/getOrder': {
    ask: { couponOrderId: CouponId; refreshQrCode?: '1' }
    answer: PhysicalOrder | null
  }
  'user/centre/physical/addOrder': {
    ask: { shopId: number; couponOrderId: CouponId; shippingAddressId?: number; bookDate?: string }
    answer: null
  }
  'user/centre/physical/cancelOrder': { ask: { orderCode: string }; answer: null }

  /** Makes the record that a share card carries; `id` is the coupon's `couponOrderId`. */
  'user/centre/presentedCouponLog': { ask: { id: CouponId }; answer: number }
  'user/centre/getCouponPresented': { ask: { id: number | string }; answer: GiftRecord }
  /** Takes a gift. */
  'user/centre/presentedCoupon': { ask: { id: number | string }; answer: null }

  /** Yuan that the user has saved so far. */
  'user/centre/getUserCostSavings': { ask: object; answer: number }
  'search/saas/getCouponByMobileList': { ask: object; answer: MerchantCoupon[] }
}
