import type { CancellationPolicy, HotelGuest, HotelOrderInfo, HotelStockOption } from '@/backend/hotel'
import { readJson } from '@/flow/openPage'
import { monthDay, weekday } from '@/rules/days'
import { sameId, type Id } from '@/rules/ids'

/** An order with what was stored in it as text. */
export interface ReadOrder extends Omit<HotelOrderInfo, 'personInfo' | 'priceInfo'> {
  guests: (HotelGuest & { isSelf: boolean })[]
  board: string
  terms: CancellationPolicy[]
}

const listOf = <T>(value: unknown) => (Array.isArray(value) ? (value as T[]).filter(Boolean) : [])

/** What cannot be read counts as not there: the order still stands. */
export function readOrder({ personInfo, priceInfo, ...order }: HotelOrderInfo, userId: Id): ReadOrder {
  const guests = listOf<HotelGuest>(readJson(personInfo))
  const option = readJson<Partial<HotelStockOption> | null>(priceInfo)
  return {
    ...order,
    guests: guests.map(guest => ({ ...guest, isSelf: Number(userId) > 0 && sameId(guest.id, userId) })),
    board: option?.boardName ?? '',
    terms: listOf(option?.cancellationPolicies),
  }
}

/** "03月05日 周二" */
export const stayDay = (day: string) => `${monthDay(day)} ${weekday(day)}`

export const termText = ({ isOver, from, amount }: CancellationPolicy) =>
  isOver === 1 ? '' : `${from ?? ''} 后取消扣 ${amount ?? 0}`
