import type { CancellationPolicy, HotelGuest, HotelOrderInfo, HotelStockOption } from '@/backend/hotel'
import { readJson, readList } from '@/flow/openPage'
import { monthDay, weekday } from '@/rules/days'
import { sameId, type Id } from '@/rules/ids'

/** An order with what was stored in it as text. */
export interface ReadOrder extends Omit<HotelOrderInfo, 'personInfo' | 'priceInfo'> {
  guests: (HotelGuest & { isSelf: boolean })[]
  board: string
  terms: CancellationPolicy[]
}

/** What cannot be read counts as not there: the order still stands. */
export function readOrder({ personInfo, priceInfo, ...order }: HotelOrderInfo, userId: Id): ReadOrder {
  const option = readJson<Partial<HotelStockOption> | null>(priceInfo)
  const terms = option?.cancellationPolicies
  return {
    ...order,
    guests: readList<HotelGuest>(personInfo).map(guest => ({
      ...guest,
      isSelf: Number(userId) > 0 && sameId(guest.id, userId),
    })),
    board: option?.boardName ?? '',
    terms: Array.isArray(terms) ? terms.filter(Boolean) : [],
  }
}

/** "03月05日 周二" */
export const stayDay = (day: string) => `${monthDay(day)} ${weekday(day)}`

export const termText = ({ isOver, from, amount }: CancellationPolicy) =>
  Number(isOver) === 1 ? '' : `${from ?? ''} 后取消扣 ￥${amount ?? 0}`
