import type { PageResult } from '.'

/**
 * 1 tee time, 2 package, 3 flash-sale package, 4 combination of coupons, 6 college class, 7 coach appointment,
 * 8 practice range, 9 simulator hall, 11 hotel. Filters and payments count in other ways.
 */
export type OrderKind = 1 | 2 | 3 | 4 | 6 | 7 | 8 | 9 | 11

/** -1 all, 0 to be paid, 1 to be confirmed, 2 confirmed, 3 done. */
export type OrderTabState = -1 | 0 | 1 | 2 | 3

/** -1 the last half year, 1 courses, 2 packages, 3 classes, 5 ranges, 6 halls, 7 combinations, 12 all. */
export type OrderFilterType = -1 | 1 | 2 | 3 | 5 | 6 | 7 | 12

export interface OrderListItem {
  id: number
  type: OrderKind
  typeName?: string | null
  /** Each kind of order has its own numbers. */
  state: number
  stateName?: string | null
  orderCode: string
  /** The course of a tee time, the hotel of a stay. */
  golfId?: number | null
  showPic?: string | null
  name?: string | null
  /** Ready to be shown. */
  time?: string | null
  /** Players, and those who are paid for or booked. */
  orderCount?: number | null
  payNum?: number | null
  /** "球会现付": paid at the club. */
  orderType?: string | null
  originalPrice?: number | null
  price?: number | null
  /** 1: an invoice can be had. */
  invoiceType?: number | null
  /** Missing: not applied for; 7 issued. */
  invoiceState?: number | null
  /** 1: an unpaid tee time may be cancelled. */
  isCancel?: number | null
  setMealOrderId?: number | null
}

/** An order of a college class. */
export interface ClassOrder {
  id: number
  classId: number
  logo?: string | null
  title?: string | null
  subheading?: string | null
  introduce?: string | null
  userName?: string | null
  phone?: string | null
  orderCode: string
  /** 0 unpaid, 1 paid, 2 cancelled. */
  state: number
  payTime?: string | null
  price?: number | null
}

/** An appointment with a coach. */
export interface CoachOrder {
  coachId: number
  showPic?: string | null
  coachName?: string | null
  /** "yyyy-MM-dd HH:mm:ss" */
  reserveTime?: string | null
  orderCode: string
  reserveCount?: number | null
  reserveName?: string | null
  reservePhone?: string | null
  remark?: string | null
}

/** An extra charge that waits to be paid. */
export interface DueCharge {
  title: string
  content?: string | null
  price: number | string
  childOrderCode: string
}

type Cancel<Ask> = { ask: Ask; answer: null }

export interface OrderCalls {
  'user/centre/getOrderList': {
    ask: { keyWord: string; state: OrderTabState; pageNum: number; pageSize: number; type: OrderFilterType }
    answer: PageResult<OrderListItem>
  }
  /** `dto` is the token once more. */
  'user/centre/getOrderListCount': {
    ask: { keyWord: string; state: -1; type: OrderFilterType; dto: string }
    answer: { noPaymentCount: number; noAffirm: number }
  }
  /** Nothing due: no data. */
  'user/centre/userGoodsNoPay': { ask: object; answer: DueCharge | null }
  'user/centre/getCollegeClassOrder': { ask: { id: number | string }; answer: ClassOrder }
  'user/centre/getCollegeCoachOrder': { ask: { id: number | string }; answer: CoachOrder }

  /** Cancelled by the order's code. */
  'user/centre/updateGolfOrder': Cancel<{ dto: string }>
  'user/centre/updateGolfSetMealOrder': Cancel<{ dto: string }>
  'user/centre/updateCombinationState': Cancel<{ id: number; userCancelReason: string }>
  'user/centre/updateClassOrder': Cancel<{ id: number }>
  'search/golf/cancelSimulationPlace': Cancel<{ id: number }>
  'search/golf/cancelTrainPlace': Cancel<{ id: number }>
}
