import type { GolfCard } from '@/backend/golf'
import { times } from './money'

export interface CourseOffer {
  /** What stands in place of the price, or how it is paid. */
  kind: 'closed' | 'consult' | 'atClub' | 'online'
  /** Before coupons. */
  price: number
  /** What is asked for at the club, when it is paid there. */
  atClub: number
}

/** What a course costs, and how it is paid. */
export function courseOffer(card: Pick<GolfCard, 'price' | 'bili' | 'offLinePay' | 'isClosure'>): CourseOffer {
  const factor = Number(card.bili)
  const price = factor > 0 ? times(card.price, factor) : Number(card.price) || 0
  const paid = Number(card.offLinePay) ? 'atClub' : 'online'
  return { kind: Number(card.isClosure) === 1 ? 'closed' : price ? paid : 'consult', price, atClub: price }
}
