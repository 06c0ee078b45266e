/** 0 unpaid, 1 paid, 2 booked, 3 done, 4 closed, 5 refunded. */
export type SetMealOrderState = 0 | 1 | 2 | 3 | 4 | 5

/** One player's place in a package order, and what it costs. Confirm pages send the whole list back. */
export interface SetMealOrderUser {
  /** Only places that the backend holds have one. */
  childOrderId?: number | null
  /** 0: held, but nobody has taken it yet. */
  userId?: number | null
  userName?: string | null
  /** As on the identity card. */
  realName?: string | null
  name?: string | null
  headPortrait?: string | null
  isSelf?: number | null
  selected?: boolean | number | null
  /** Invitation to the place. */
  wxCode?: string | null
  /** 0 or missing: to be paid, 1 paid, 2 refunded; any other value is told by its text. */
  payState?: number | null
  payStateTxt?: string | null
  /** 4: at the club. */
  payWay?: number | null
  payUserName?: string | null
  /** 1: the user pays for it now. */
  checkPay?: number | null
  /** Before and after the coupon. */
  reservePrice?: number | null
  totalPrice?: number | null
  couponOrderId?: number | null
  couponName?: string | null
  couponType?: number | null
  couponmoney?: number | null
  specialPrice?: number | null
  hasCouponCanUse?: boolean | null
  /** 0: a room alone; anything else shares a twin room. */
  isShareRoom?: number | null
}

/** A round of golf (type 1) or a night in a hotel (type 2). */
export interface ItineraryItem {
  /** Counted from 1 through the whole plan. */
  infoId?: number
  type: number
  /** The course or hotel. */
  id?: number
  name?: string | null
  /** "yyyy-MM-dd" */
  day?: string | null
  week?: string | null
  price?: number | null
  /** Tee time "HH:mm" and what its offer is called. */
  dayTime?: string | null
  dayBigTitle?: string | null
  dayTitle?: string | null
  stockId?: number | null
  roomTitle?: string | null
  boardName?: string | null
  hotelType?: number | null
  profitPrice?: number | null
  /** Its price has been checked since it was chosen. */
  isOk?: boolean
}

export interface ItineraryPlan {
  firstDate?: string
  secondDate?: string
  thirdDate?: string
  /** One list a day; days without anything have none. */
  list?: ItineraryItem[][] | null
  oneTotalPrice?: number
  halfRoomPrice?: number
  originalPrice?: number
  totalPrice?: number
}

/** What is paid for, or what is not: a heading and its lines. */
export interface CostBlock {
  costTitle?: string | null
  costInfo?: string[] | null
}

export interface SetMealOrderInfo {
  orderCode: string
  setMealId: number
  name?: string | null
  showPic?: string | null
  /** "旅游订单" for a guided trip. */
  orderType?: string | null
  payState: SetMealOrderState
  /** Seconds until an unpaid order closes. */
  endTime?: number | string | null
  /** For one person, as is the market price. */
  price?: number | null
  originalPrice?: number | null
  count?: number | null
  payPrice?: number | null
  /** For rooms alone, and for what was added to the trip. */
  roomPayPrice?: number | null
  projectPayPrice?: number | null
  couponName?: string | null
  addTime?: string | null
  /** HTML */
  setMealExplain?: string | null
  setMealExplainTitle?: string | null
  /** 1 with air at both sides, 2 not at all. */
  setMealExplainSpace?: number | null
  /** JSON texts: CostBlock[] and ItineraryPlan. */
  costArrJson?: string | null
  infoJson?: string | null
  userList?: SetMealOrderUser[] | null
  remark?: string | null
  /** The coupons of this order in the wallet. */
  setMealOrderId?: number | null
}

export interface SetMealOrderCalls {
  /** `wxCode` is the invitation that the order was opened with. */
  'search/setMeal/getSetMealOrderInfo': { ask: { orderCode: string; wxCode?: string }; answer: SetMealOrderInfo }
}
