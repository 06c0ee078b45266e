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

/** What both kinds of package orders send; `orderCode` is empty for a new one. */
export interface NewSetMealOrder {
  orderCode: string
  setMealId: number | string
  /** As many as `userList` has. */
  count: number
  userList: SetMealOrderUser[]
}

/** For one share of a package. */
export interface SetMealCoupon {
  couponId: number
  couponName?: string | null
  /** 1 full reduction, 3 cash */
  type: number
  /** 0 usable */
  state?: number | null
  money?: number | null
  /** What a full reduction takes off, and how many of them there are. */
  subtract?: number | null
  length?: number | null
  endDate?: string | null
}

export interface SetMealOrderCalls {
  /** `wxCode` is the invitation that the order was opened with. */
  'search/setMeal/getSetMealOrderInfo': { ask: { orderCode: string; wxCode?: string }; answer: SetMealOrderInfo }
  /** Takes the place that the user was invited to. */
  'search/setMeal/orderUserJoin': {
    ask: { childOrderId?: number | null; userName: string; realName?: string | null; orderCode: string; wxCode: string }
    answer: null
  }
  /** `couponIds` are taken by other shares of the order. */
  'search/setMeal/getSetMealCoupon': {
    ask: {
      buyerId?: number | string
      userId?: number | string
      setMealId?: number | string
      price?: number | string
      couponIds?: number[]
    }
    answer: SetMealCoupon[]
  }
  /** The answer is the order's code; when there is something to pay, "_" and the number of the payment follow. */
  'search/setMeal/json/addSetMail220617': {
    ask: NewSetMealOrder & { isSpell: 0 | 1; isPrivate: 0 | 1; spellId: 0 }
    answer: string
  }
  /** A trip with dated days; `infoJson` is the JSON text of its ItineraryPlan. */
  'search/setMeal/json/addSetMail221101': {
    ask: NewSetMealOrder & { infoJson: string; remark: string }
    answer: string
  }
}
