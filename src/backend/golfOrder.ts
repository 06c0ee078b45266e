/** A day that can be booked, with its lowest price. */
export interface GolfTtimeDay {
  /** "yyyy-MM-dd" */
  date: string
  price: number
  title?: string | null
  /** Code of a weather picture. */
  iconDay?: string | null
  textDay?: string | null
  /** ℃ */
  tempMax?: number | null
  /** 0 weekend or holiday; when it is missing, Saturday and Sunday are. */
  workday?: 0 | 1 | null
  /** Above 0 the day is paid at the club, so no coupon lowers its price. */
  offLinePay?: number | null
  /** "HH:mm", and the number of the tee time: only when one day was asked for. */
  time?: string | null
  stockId?: number | null
}

export interface TimeWindow {
  /** First and last start, "HH:mm". */
  timeBegin: string
  timeEnd: string
  /** The starts that can still be booked. */
  times?: string[] | null
}

export interface PriceRow {
  /** The kind of player that the price is for; 1 is the ordinary price. */
  userRole: number
  priceName: string
  priceOnline: number
  /** Paid at the club. */
  priceOffline: number
}

/** A tee-time block of one day. Orders and pages name it by its position in the day's list. */
export interface GolfTtime {
  remark: string
  /** What the price includes. */
  title: string
  list31?: TimeWindow[] | null
  list32?: PriceRow[] | null
  /** Fewest players that may book. */
  needNum?: number | null
  /** Players per group. */
  groupNum?: number | null
  isTeHui?: number | boolean | null
}

/** What one player costs in an order that is being sent. */
export interface GolfCost {
  /** 1: paid or booked by the sender now; only then prices and coupons are sent. */
  isPay: 0 | 1
  /** The player's share in an order that exists, else 0. */
  childOrderId: number
  userId?: number
  userName: string
  realName?: string | null
  /** Invitation code of a place that nobody has taken yet. */
  wxCode?: string | null
  couponIds?: CouponId[]
  /** After coupons. */
  priceOnline?: number
  priceOffline?: number
  specialPrice?: number
  userRole?: number
  priceName?: string
}

export interface NewGolfOrder {
  golfId: number | string
  name: string
  /** "yyyy-MM-dd" */
  reserveDate: string
  /** "HH:mm" */
  reserveTime: string
  linkMan: string
  phone: string
  remark: string
  golfCostDTOS: GolfCost[]
  showPic: string
  merchantId: number
  merchantName: string
  bigTitle: string
  title: string
  totalPriceOnline: number
  totalPriceOffline: number
  totalSpecialPrice: number
  priceIndex: number
  /** Only while an order that exists is completed. */
  orderCode?: string
}

/**
 * State of a share: 0 open, 1 paid or booked, 2 done, 3 closed, 4 refund under review, 5 refunded, 6 paid as well.
 * Only a share in state 1 can be refunded.
 */
export type PayState = 0 | 1 | 2 | 3 | 4 | 5 | 6
/** 1 WeChat Pay, 2 Alipay, 3 online otherwise, 4 at the club. Not the `payType` of a payment. */
export type PayWay = 1 | 2 | 3 | 4

/** One player of a tee-time order. */
export interface GolfOrderUser {
  childOrderId: number
  childOrderCode?: string
  /** 0 while nobody has taken the place. */
  userId: number
  userName?: string | null
  name?: string | null
  realName?: string | null
  headPortrait?: string | null
  wxCode?: string | null
  payState?: PayState | null
  stateName?: string | null
  payWay?: PayWay | null
  payUserId?: number | null
  payName?: string | null
  priceName?: string | null
  priceOnline?: number | null
  priceOffline?: number | null
  specialPrice?: number | null
  /** List price and amount after discount of shares stored without the split above. */
  reservePrice?: number | null
  totalPrice?: number | null
  couponId?: CouponId | null
  couponName?: string | null
  couponmoney?: number | null
  /** Joined by ",". */
  couponIds?: string | null
  /** 1 once the booking name was changed. */
  hasChangeName?: number | null
  group?: number | null
  isLock?: number | null
  gradeId?: number | null
  remark?: string | null
  phone?: string | null
}

export interface GolfOrderInfo {
  orderCode: string
  /** The club, while `golfId` is one of its courses. */
  pid: number
  golfId: number
  golfName: string
  reserveDate: string
  reserveTime: string
  priceIndex?: number | null
  ttimeBigTitle?: string | null
  ttimeTitle?: string | null
  remark?: string | null
  golfOrderUserVOS?: GolfOrderUser[] | null
  /** "球会现付": paid at the club. */
  orderType?: string | null
  payWay?: PayWay | null
  payPrice?: number | null
  /** HTML */
  explain?: string | null
  /** From the user's stored position, in metres. */
  distance?: number | null
  lastCancelTime?: string | null
  /** Nothing can be cancelled or refunded any more, whatever the time. */
  cannotCancel?: boolean | null
  orderTime?: string | null
  showToUser?: string | null
  linkManId?: number | null
  linkMan?: string | null
  phone?: string | null
  stockId?: number | null
}

export type CouponId = number | string

export interface GolfCoupon {
  couponId: CouponId
  couponName: string
  money: number
  /** 2 is a count card, which covers the whole online price. */
  type?: number | null
  /** The same for orders in groups. */
  couponType?: number | null
  /** Where it comes from; 1 and 2 are gifts of a hotel. */
  sourceId?: number | null
  hotelName?: string | null
  endDate?: string | null
}

/** The user, or a friend who can be added with one tap. */
export interface QuickPick {
  userId: number
  name: string
  realName?: string | null
  headPortrait?: string | null
  isSelf?: number | null
}

export interface BookingNote {
  title: string
  /** HTML */
  detail?: string | null
  isIndent?: number | null
  /** How the page of orders in groups shows it: with its title, and indented. */
  isShowTitle?: number | null
  isShowSpace?: number | null
}

/** Tee-time orders, and what order pages of every kind ask about the user who pays. */
export interface GolfOrderCalls {
  /** Pages ask by different keys: the order's code, an invitation code, its id. */
  'user/centre/getGolfOrderInfo': {
    ask: { orderCode?: string; wxCode?: string; id?: number | string }
    answer: GolfOrderInfo
  }
  /** The user and all friends. */
  'user/centre/getOwnAndTwoFriend': { ask: object; answer: QuickPick[] }
  /** All cash coupons together, in yuan. */
  'user/centre/getUserUsableCouponAmount': { ask: object; answer: number }
  /** 1: the coupon package is offered to the user. */
  'user/centre/showCouponSetmeal': { ask: object; answer: number }
  /** `dto` is the token once more. */
  'user/centre/getUserInfoByToken': { ask: { dto: string }; answer: { phone?: string | null } }
  /** `dto` is the new number. */
  'user/centre/updateUserPhone': { ask: { dto: string }; answer: null }
  'search/golf/orderUserJoin': {
    ask: { id: number; userName: string; realName?: string | null; orderCode: string; wxCode: string }
    answer: null
  }
  'search/golf/getClubCourtList': { ask: { id: number | string }; answer: { id: number; name: string }[] }
  'search/golf/getGolfReserveExplain': { ask: { golfId: number | string }; answer: BookingNote[] }
  /** Warnings about players who are booked elsewhere at that time; `date` is "yyyy-MM-dd HH:mm". */
  'search/golf/getGolfReserve': { ask: { date: string; userIds: number[]; orderCode: string }; answer: string[] }
  'search/golf/getGolfCoupon': {
    ask: { userId: number; golfId: number | string; totalPrice: number; couponIds?: CouponId[]; date?: string }
    answer: GolfCoupon[]
  }
  /** `childOrderCode` names the shares that are paid now. */
  'search/golf/addGolfOrderNew': { ask: NewGolfOrder; answer: { orderCode: string; childOrderCode: string } }

  /** The whole list goes back; the names that the user has given are taken from it. */
  'user/centre/updateRealName': { ask: { orderCode: string; orderUser: GolfOrderUser[] }; answer: null }
  /** Booking names that the user has given before. */
  'user/centre/realNameList': { ask: object; answer: string[] }
  /** Asks for one share's money back, or cancels a share that is paid at the club. */
  'user/centre/userRefund': { ask: { childOrderCode: string; id: number; why: string }; answer: null }
}
