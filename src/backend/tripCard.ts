/**
 * 0 being planned, 1 a price has been asked for, 2 the service works on it, 3 quoted, 4 quoted and on its way.
 * `rules/tripCard.ts` says what may be done in which.
 */
export type TripCardState = 0 | 1 | 2 | 3 | 4

/** A trip plan as lists show it. */
export interface TripCardSummary {
  id: number
  title: string
  showPic?: string | null
  province?: string | null
  city?: string | null
  dayNum: number
  productNum: number
  /** "yyyy-MM-dd"; empty while no departure is set. */
  firstDate?: string | null
  lastDate?: string | null
  /** Who has made the plan. */
  userId?: number | null
  adminState?: TripCardState | null
  /** How many have paid, and how many of these got their money back. */
  payNum?: number | null
  refundNum?: number | null
}

/** 1 course, 2 package, 3 hotel, 4 restaurant, 5 sight. Pages send it as they got it. */
export type ProductType = number | string

/** A place on a trip plan. */
export interface TripCardProduct {
  /** Names this place on this plan. */
  pdId: number
  type: ProductType
  name: string
  title?: string | null
  showPic?: string | null
  /** "HH:mm" */
  time?: string | null
  city?: string | null
  longitude?: number | string | null
  latitude?: number | string | null
  /** Runs through all days: 1, 2, 3 ... */
  no?: number | null
  /** Written by who has made the plan, and by the service. */
  remark?: string | null
  adminRemark?: string | null
  /** The travellers book it themselves. */
  cannotBook?: number | boolean | null
  html?: string | null
  /** Where the editor draws the row. */
  y?: number
  y2?: number
  scrollLeft?: number
}

export interface TripCardDay {
  /** "yyyy-MM-dd", "3月7日" and "周六"; empty while no departure is set. */
  date?: string | null
  day?: string | null
  week?: string | null
  /** The cities of its places, joined by ",". */
  city?: string | null
  list: TripCardProduct[]
  /** The number of its last place, or of the last one before it. */
  lastNo?: number | null
  tempMax?: string | null
  textDay?: string | null
  iconDay?: string | null
}

export interface TripCardMember {
  userId: number
  name?: string | null
  headPortrait?: string | null
}

/** What the service asks for one traveller, in yuan. */
export interface TripCardQuote {
  priceOnline?: number | string | null
  /** On top for a room alone. */
  priceOnlineSingle?: number | string | null
  /** Paid on site. */
  priceOffline?: number | string | null
  priceOfflineSingle?: number | string | null
}

export interface TripCard extends TripCardSummary, TripCardQuote {
  allCity?: string | null
  longitude?: number | string | null
  latitude?: number | string | null
  tcList: TripCardDay[]
  userName?: string | null
  headPortrait?: string | null
  userList?: TripCardMember[] | null
  /** 1: the viewer takes part. */
  hasMe?: number | null
  meetingPoint?: string | null
  /** How many travellers are expected. */
  estimatedNum?: number | string | null
  /** The most coupons for one traveller. */
  canUseCouponNum?: number | null
  /** HTML: what the price contains and what not, and what a cancellation costs. */
  priceExplain?: string | null
  priceExplainNo?: string | null
  cancelPolicy?: string | null
  orderCode?: string | null
  addTime?: string | null
  adminTime?: string | null
  adminUser?: number | null
  adminUserName?: string | null
}

/** `tripJson` are the days as text. */
export type SavedTripCard = Omit<
  TripCard,
  'addTime' | 'adminTime' | 'adminUser' | 'adminUserName' | 'priceOffline' | 'priceOnline' | 'tcList'
> & { tripJson: string }

/** Sums in yuan: of one traveller, or of all that are paid for together. */
export interface TripCardAmounts {
  priceOnline: number
  priceOnlineSingle: number
  /** After coupons. */
  priceOnlineTotal: number
  priceOffline: number
  priceOfflineSingle: number
  priceOfflineTotal: number
}

/** Somebody who is or will be paid for. */
export interface TripCardPayer extends Partial<Record<keyof TripCardAmounts, number | null>> {
  /** Absent until he has been paid for. */
  id?: number | null
  /** 0: a friend without an account. */
  userId: number
  userName?: string | null
  headPortrait?: string | null
  /** The name that the trip is booked under. */
  realName?: string | null
  /** 0 to pay, 1 paid, 3 closed, 5 refunded. */
  payState?: number | null
  /** 0 not yet booked, 1 booked, 2 cancelled. */
  isAffirm?: number | null
  /** 0 has a room alone, 1 shares one, as do all who haven't said. */
  isShareRoom?: 0 | 1 | null
  /** 1 one large bed, 0 two beds. */
  isBigBed?: number | null
  shareRoomUserName?: string | null
  shareRoomUserHeadPortrait?: string | null
  /** Joined by ",". */
  couponIds?: string | null
  couponMoney?: number | null
  couponNames?: { id: number; name: string }[] | null
  /** Paid for this time. */
  toPay?: boolean
  /** 1: taken off the list. */
  isDel?: 0 | 1
}

export interface TripCardPayment extends TripCardAmounts {
  id: number
  orderCode: string
}

export interface TripCardCoupon {
  id: number
  /** 3: cash. */
  type: number
  money?: number | null
  name: string
  /** Starts with "yyyy-MM-dd". */
  endDate?: string | null
}

export interface DayWeather {
  /** "yyyy-MM-dd" */
  fxDate: string
  tempMax: string
  textDay: string
  iconDay: string
}

interface OneCard {
  id: number | string
}

export interface TripCardCalls {
  /**
   * `state` 0: all of the user's, 3: those to come, 4: those that are over. With `productChk` the plans that hold a
   * product (0), or that it can be put into (1); -1 asks for no product.
   */
  'search/tripCard/list': {
    ask: { state: number | string; productChk?: -1 | 0 | 1; productType?: ProductType; productId?: number | string }
    answer: TripCardSummary[]
  }
  /** Without `tripCardId` a new plan starts with the product; searches add to a plan without saying the city. */
  'search/tripCard/addProduct': {
    ask: { tripCardId?: number | string; productType: ProductType; productId: number | string; city?: string }
    answer: null
  }
  /** `needHtml` 1: with what there is to read about each place. */
  'search/tripCard/openTripCard': { ask: OneCard & { needHtml?: 1 }; answer: TripCard }
  'search/tripCard/saveTripCard': { ask: SavedTripCard; answer: null }
  /** `id` is the `pdId` of a place. */
  'search/tripCard/delProduct': { ask: OneCard; answer: null }
  'search/tripCard/delTripCard': { ask: OneCard; answer: null }
  /** Answers the id of the copy, which is the user's own. */
  'search/tripCard/copy': { ask: OneCard; answer: number }
  'search/tripCard/join': { ask: OneCard; answer: null }
  'search/tripCard/out': { ask: OneCard; answer: null }
  /** Asks the service for a price. */
  'search/tripCard/xunJia': { ask: OneCard; answer: null }
  'search/tripCard/saveMpOrEn': {
    ask: OneCard & Pick<TripCard, 'meetingPoint' | 'estimatedNum'>
    answer: null
  }
  'search/tripCard/saveRemark': { ask: OneCard & { tripJson: string }; answer: null }
  /** `city` may name several, joined by ",". */
  'search/tripCard/weather': { ask: { city: string }; answer: DayWeather[] }
  'search/tripCard/getCanUseCoupon': { ask: object; answer: TripCardCoupon[] }
  'search/tripCard/payUsers': { ask: { orderCode: string }; answer: TripCardPayer[] }
  /** Answers the code to pay. */
  'search/tripCard/toPay': { ask: { toPayUsers: TripCardPayer[]; toPayInfo: TripCardPayment }; answer: string }
}
