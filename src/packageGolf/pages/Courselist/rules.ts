import type { GolfCard, VenueCard } from '@/backend/golf'
import { courseOffer, type CourseOffer } from '@/rules/courseOffer'

/** Members-only courses are asked for here, and abroad a course that is paid at the club shows its lowest price. */
export function listedOffer(card: GolfCard, abroad: boolean): CourseOffer {
  const offer = courseOffer(card)
  if (Number(card.isVip) === 1 && offer.kind !== 'closed') return { ...offer, kind: 'consult' }
  return abroad ? { ...offer, atClub: Number(card.minPrice) || offer.price } : offer
}

/** The sample venues of ranges and halls, by tab. */
export const isSample = ({ id }: VenueCard, hall: boolean) => Number(id) === (hall ? 3443 : 985)

/** A destination abroad, by what it is: "1" a country, "2" a place in one, anything else a keyword. */
export const abroadFilter = (name: string, state?: string) => ({
  country2: state === '1' ? name : '',
  province: state === '2' ? name : '',
  keywords: state === '1' || state === '2' ? '' : name,
})
