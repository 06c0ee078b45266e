import type { PageResult } from '.'
import type { CouponId } from './golfOrder'

/** What one player costs. */
export interface PlayerCost {
  reservePrice: number
  /** What the platform adds. */
  subsidy: number
  totalPrice: number
}

/** Takes `subtract` off a total that reaches `full`. */
export interface FullReduction {
  id: number
  full: number
  subtract: number
  name: string
}

export interface Caddie {
  id: number
  code: string
  name: string
  headPortrait?: string | null
  /** % */
  recentlyWinRate?: number | null
  historyWinRate?: number | null
  /** Paid at the club. */
  grade?: number | null
}

/** A player whose share is still open. */
export interface GroupCost {
  stockId: number
  gradeId?: number | null
  userId?: number
  userName?: string | null
  realName?: string | null
  couponId?: CouponId
  type?: number | null
  caddieId?: number
  /** From 1. */
  group: number
  /** 1: paid or booked by the sender now. */
  isPay: 0 | 1
}

export interface GroupOrder {
  golfId: number | string
  name: string
  reserveDate: string
  reserveTime: string
  linkMan: string
  phone: string
  /** -1: somebody else than a user of the app. */
  linkManId: number
  remark: string
  golfCostDTOS: GroupCost[]
  /** HTML */
  explain: string
  stockId: number
  /** 1 online, 4 at the club. */
  payWay: 1 | 4
  orderCode?: string
  fullReductionId?: number
}

/** Orders whose players start in groups. */
export interface GroupOrderCalls {
  'search/golf/getGolfCost': {
    ask: { stockId: number; gradeId?: number; couponId?: CouponId }
    answer: PlayerCost
  }
  /** The offers for a total. */
  'search/golf/getFullReduction': {
    ask: { golfId: number | string; full: number; date: string }
    answer: FullReduction[]
  }
  'search/golf/getGolfCaddieList': {
    ask: { golfId: number; pageNum: number; pageSize: number }
    answer: PageResult<Caddie>
  }
  /** `sex` is 0 for a man, 1 for a woman. */
  'search/golf/addGolfCaddie': {
    ask: { golfId: number; code: string; name: string; phone: string; sex: 0 | 1 }
    answer: null
  }
  /** Takes a share that nobody has paid out of its order. */
  'user/centre/deleteUser': { ask: { id: number }; answer: null }
  /** `childOrderCode` names the shares that are paid now. */
  'search/golf/addGolfOrder': { ask: GroupOrder; answer: { childOrderCode: string; orderId: number } }
}
