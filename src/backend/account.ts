import type { PageResult } from '.'

/** What the user has done on courses so far. */
export interface GolfDetailsCount {
  /** Courses played, people played with, and trips to other regions. */
  golfByOrderCount: number
  golfSameGroupByOrderCount: number
  golfAreaByOrderCount: number
}

export interface ShippingAddress {
  id: number
  name?: string | null
  phone?: string | null
  province?: string | null
  city?: string | null
  district?: string | null
  address?: string | null
  /** 1: parcels go there unless the user says otherwise. */
  isDefault?: number | null
}
type NewAddress = Required<Omit<ShippingAddress, 'id'>>

/** The company behind the app. */
export interface CustomerInfo {
  company?: string | null
  logo?: string | null
  phone?: string | null
  wechat?: string | null
  email?: string | null
  address?: string | null
}

/** A question with its answer as HTML. */
export interface Problem {
  title?: string | null
  answer?: string | null
}

export interface UserSignInInfo {
  integral?: number | null
  tellmoorCoin?: number | null
  /** The user has checked in today. */
  isDaka?: boolean | number | null
  /** Today's place in the row of check-ins, from 1. */
  date?: number | null
  /** "day1", "day2" ...: the points of each day of the row. Other keys say other things. */
  vo?: Record<string, unknown> | null
}

/** The user's account: settings, addresses, points, and what the app says about itself. */
export interface AccountCalls {
  /** Of the user, or of somebody else by `id`. */
  'user/centre/userGolfDetailsCount': { ask: { id?: number | string }; answer: GolfDetailsCount }
  'user/centre/updateName': { ask: { headPortrait: string; name: string }; answer: null }
  /** 0 a problem, 1 a suggestion */
  'user/centre/addUserFeedback': { ask: { showPic: string; title: string; type: 0 | 1 }; answer: null }
  /** Asks for the account to be deleted. Logging in again within the review takes it back. */
  'user/centre/cancellation': { ask: object; answer: null }
  'user/centre/getCustomerInfo': { ask: object; answer: CustomerInfo }

  'user/centre/getShippingAddressList': {
    ask: { pageNum: number; pageSize: number }
    answer: PageResult<ShippingAddress>
  }
  'user/centre/getShippingAddressInfo': { ask: { id: number | string }; answer: ShippingAddress }
  'user/centre/addShippingAddress': { ask: NewAddress; answer: null }
  'user/centre/updateShippingAddress': { ask: NewAddress & { id: number | string }; answer: null }
  'user/centre/updateShippingAddressDefault': { ask: { isDefault: '0' | 1; id: number }; answer: null }
  'user/centre/deleteShippingAddress': { ask: { id: number | string }; answer: null }

  'user/centre/getUserSignIn': { ask: object; answer: UserSignInInfo }
  /** The moment reads "2027-1-5 9:7:30". */
  'user/centre/addUserSignIn': { ask: { daka: 1; dakaDate: string }; answer: null }
  'user/centre/getProblemList': { ask: object; answer: Problem[] }
  'user/centre/getUserGuideList': { ask: object; answer: PageResult<Problem> }
}
