import { sameId, type Id } from '@/rules/ids'

interface Place {
  userId?: Id
  payState?: number | null
}

/** Whose places the user wanted to pay, by order. The backend only keeps who has paid. */
const wanted = new Map<string, Id[]>()

export const rememberPaidFor = (orderCode: string, places: Place[]) =>
  wanted.set(
    orderCode,
    places.map(({ userId }) => userId),
  )

/**
 * The places that the user had ticked before his payment failed, so that he finds the same sum when he goes back to the
 * order. Once something of the order is paid, he chooses anew.
 */
export function placesPaidFor<T extends Place>(orderCode: string, places: T[]): T[] {
  if (places.some(({ payState }) => payState)) return []
  const left = [...places]
  return (wanted.get(orderCode) ?? []).flatMap(id => {
    const index = left.findIndex(({ userId }) => (id ? sameId(userId, id) : !userId))
    return index < 0 ? [] : left.splice(index, 1)
  })
}
