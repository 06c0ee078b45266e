/** What a favourite is: a course, something of the college, a travel route. Ranges and halls have their own calls. */
export type CollectType = 1 | 2 | 3 | 4 | 5 | 6 | 9

export interface UserSummary {
  name: string
  headPortrait: string
  gradeName: string
  /** Points, and those at which the next grade begins. */
  integral: number
  nextIntegral?: number | null
  /** Missing at the highest grade. */
  nextGradeName?: string | null
  /** All cash coupons together, in yuan. */
  totalPrice: number
}

/** A step of the grade ladder. */
export interface UserGrade {
  /** 1 to 6 */
  grade: number
  gradeName: string
  /** The points at which it begins. */
  maxIntegral: number
}

/** Who the user is, and how far on the grade ladder. */
export interface UserIndex {
  userId: number
  name: string
  phone?: string | null
  headPortrait?: string | null
  /** Handicap. */
  chaDian?: number | null
  grade?: number | null
  gradeName?: string | null
  /** Points. */
  integral?: number | null
  /** The whole ladder, lowest grade first. */
  userGradeVOS?: UserGrade[] | null
}

/** What the user tells other golfers about himself, and the phone about itself. */
export interface UserCard {
  realName?: string | null
  /** 1: the name card shows the real name, 0: the nickname alone. */
  isShow?: number | string | null
  mailbox?: string | null
  /** 0 a man, 1 a woman */
  sex?: number | string | null
  /** "yyyy-MM-dd" */
  birthday?: string | null
  /** Years of golf. */
  veteran?: string | null
  company?: string | null
  companyAddress?: string | null
  industry?: string | null
  position?: string | null
  school?: string | null
  commercialSchool?: string | null
  motoristsClub?: string | null
  licensePlate?: string | null
  /** Joined by ",". */
  interest?: string | null
  /** JSON of the courses that he often plays: [{ id, name }] */
  oftenGolf?: string | null
  mobileDevices?: number | string | null
  /** Where push messages go. */
  xgToken?: string | null
}

/** A golfer's name card. Of others it says only what they show. */
export interface UserCardInfo extends UserCard {
  /** The user's. */
  id: number
  name: string
  headPortrait?: string | null
  /** The cover; a built-in one stands in its place. */
  bg?: string | null
  /** Handicap. */
  chaDian?: number | null
  /** 0 while the card is not complete. */
  isFinished?: number | null
}

/** Calls about the user that many pages make. */
export interface UserCalls {
  /**
   * The largest coupon that the user can use, in yuan: for tee times (`isGolf`), at one child course, or for anything.
   */
  'user/centre/getUserMaxPrice': { ask: { isGolf?: 1; golfId?: number | string }; answer: number }
  /** What the user has ever paid, in yuan. The first order is paid back, so prices say so while this is 0. */
  'user/centre/getUserHasPayMoney': { ask: object; answer: number }
  /** The name that trips of the user are booked under. */
  'user/centre/myBookName': { ask: object; answer: string | null }
  /** Staff may look into other cities. */
  'user/centre/getAdminPhoneState': { ask: object; answer: boolean }
  'user/centre/json/userIndex': { ask: object; answer: UserIndex }
  /** An empty value changes nothing. */
  'user/centre/updateNameHead': { ask: { name: string; headPortrait: string }; answer: null }
  /** The user's own card without `id`. */
  'user/centre/getUserCardInfo': { ask: { id?: number | string }; answer: UserCardInfo }
  /** Changes the fields that are sent. */
  'user/centre/updateUserCard': { ask: UserCard; answer: null }
  'user/centre/json/userIndex2': { ask: object; answer: UserSummary }
  /** Both answer with a line to show. */
  'user/centre/addCollect': { ask: { collectId: number | string; type: CollectType }; answer: string }
  'user/centre/deleteCollect': { ask: { collectId: number | string; type: CollectType }; answer: string }
}
