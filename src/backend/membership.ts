/** A membership card of a course that the user has registered with the platform. */
export interface MembershipCard {
  id: number
  /** 2 accepted, 3 refused, anything else under review. */
  state: number
  carCode?: string | null
  carName?: string | null
  /** Who opened the card. */
  userName?: string | null
  /** "yyyy-MM-dd HH:mm:ss", like the time of the audit. */
  addTime?: string | null
  auditTime?: string | null
  /** Why it was refused. */
  remark?: string | null
}

export interface MembershipCalls {
  /** By the id of the course; nothing when the user has no card there. */
  'user/centre/getUserCar': { ask: { id: number | string }; answer: MembershipCard | null }
  'user/centre/updateUserCar': {
    ask: { carCode: string; carName: string; userName: string; golfId?: string; id?: number }
    answer: null
  }
}
