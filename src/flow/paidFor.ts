import { hasId, sameId, type Id } from '@/rules/ids'

interface Place {
  userId?: Id
  payState?: number | null
  /** Combinations have it in place of the state: above 0, somebody has paid. */
  payId?: number | null
}

const isSettled = ({ payState, payId }: Place) => Boolean(payState || payId)

/** Whose places the user wanted to pay, by order. The backend only keeps who has paid. */
const wanted = new Map<string, Id[]>()

export const rememberPaidFor = (orderCode: string, places: Place[]) =>
  wanted.set(
    orderCode,
    places.map(({ userId }) => userId),
  )

/**
 * The places that the user had ticked before his payment failed, so that he finds the same sum when he goes back to the
 * order. Once one of them is paid, he chooses anew; what friends have paid for themselves changes nothing.
 */
export function placesPaidFor<T extends Place>(orderCode: string, places: T[]): T[] {
  const ids = wanted.get(orderCode) ?? []
  if (places.some(place => isSettled(place) && (!place.userId || hasId(ids, place.userId)))) return []
  const left = places.filter(place => !isSettled(place))
  return ids.flatMap(id => {
    const index = left.findIndex(({ userId }) => (id ? sameId(userId, id) : !userId))
    return index < 0 ? [] : left.splice(index, 1)
  })
}
