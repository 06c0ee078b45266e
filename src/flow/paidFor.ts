import { reactive } from 'vue'
import { hasId, sameId, type Id } from '@/rules/ids'
import { stored } from '@/stored'
import type { Load } from './load'
import type { Owner } from './pages'
import { poll } from './timers'

/**
 * Whom the user pays for, and what he has paid, by order. Payment services tell the backend in their own time: until it
 * knows, nobody may be asked to pay again. The phone keeps it, since it may end the app while the user pays in another.
 */

interface Place {
  userId?: Id
  payState?: number | null
  /** Combinations have it in place of the state: above 0, somebody has paid. */
  payId?: number | null
}

export interface PaidFor {
  /** Whose places the user wants to pay: the backend only keeps who has paid. */
  wanted?: Id[]
  /** The code of the payment, where it is not the order's own. */
  payment?: string
  /** The code of the last payment that was made. */
  paidBy?: string
  /** When, in ms, and whose places; without any, all. Nothing once the backend knows. */
  paidAt?: number
  paid?: Id[]
  /** In yuan. */
  amount?: number
  at: number
}

const minute = 60_000
/** A payment that the backend has not heard of by then has not come about. */
const longest = 10 * minute

const isSettled = ({ payState, payId }: Place) => Number(payState) > 0 || Number(payId) > 0

let kept: Record<string, PaidFor> | undefined
const all = () => (kept ??= reactive(stored.get('paidFor') || {}))

function keep(orderCode: string, payment: PaidFor) {
  const orders = all()
  orders[orderCode] = payment
  for (const code in orders) if (Date.now() - orders[code].at > 24 * 60 * minute) delete orders[code]
  stored.set('paidFor', orders)
}

/**
 * For forms that have made or changed an order. Without `places` it is paid as a whole; `payment` is the code that is paid,
 * where it is not the order's own.
 */
export const rememberPaidFor = (orderCode: string, places: Place[] | undefined, payment = '') =>
  keep(orderCode, { ...all()[orderCode], wanted: places?.map(({ userId }) => userId), payment, at: Date.now() })

/**
 * The places that the user had ticked before his payment failed, so that he finds the same sum when he goes back to the
 * order. Once one of them is paid, he chooses again; what friends have paid for themselves changes nothing.
 */
export function placesPaidFor<T extends Place>(orderCode: string, places: T[]): T[] {
  const ids = all()[orderCode]?.wanted ?? []
  if (places.some(place => isSettled(place) && (!place.userId || hasId(ids, place.userId)))) return []
  return openPlaces(ids, places)
}

function openPlaces<T extends Place>(ids: Id[], places: T[]): T[] {
  const left = places.filter(place => !isSettled(place))
  return ids.flatMap(id => {
    const index = left.findIndex(({ userId }) => (id ? sameId(userId, id) : !userId))
    return index < 0 ? [] : left.splice(index, 1)
  })
}

/** The payment app has taken the money. `code` is that of the payment. */
export function rememberPaid(code: string, amount = 0) {
  const orders = all()
  const orderCode = Object.keys(orders).find(order => orders[order].payment === code) ?? code
  const { wanted, paid = [] } = orders[orderCode] ?? {}
  const now = Date.now()
  keep(orderCode, { paidBy: code, paidAt: now, paid: wanted && [...paid, ...wanted], amount, at: now })
}

/** Whether a payment has been made from this phone, by its code. */
export const isPaid = (code: string) => Object.values(all()).some(({ paidBy }) => paidBy === code)

/** The payment that the user has made for an order, while the backend may not know of it yet. */
export function justPaid(orderCode: string | null | undefined): PaidFor | undefined {
  const payment = all()[orderCode ?? '']
  return payment?.paidAt && Date.now() - payment.paidAt < longest ? payment : undefined
}

/** Whether that payment has been made, and the backend may not know of it yet. */
export const isUnderWay = (code: string) =>
  Object.entries(all()).some(([orderCode, { paidBy }]) => paidBy === code && justPaid(orderCode))

/** The backend has said that it knows of the payment. */
function forget(orderCode: string) {
  const known = all()[orderCode]
  if (known?.paidAt) keep(orderCode, { ...known, paidAt: undefined, paid: undefined })
}

/**
 * For an order that is paid as a whole, whenever it has been loaded: whether the state is older than the user's payment.
 * `isOpen`: the backend calls it unpaid.
 */
export function isPaidSince(orderCode: string, isOpen: boolean) {
  if (!isOpen && !all()[orderCode]?.paid) forget(orderCode)
  return isOpen && Boolean(justPaid(orderCode))
}

/**
 * For an order with a place for each player, whenever it has been loaded: gives the places that the user has just paid for
 * the state that they will have. Tells whether there are any.
 */
export function markPaid<T extends Place>(orderCode: string, places: T[] | null | undefined, state: Partial<T>) {
  const payment = justPaid(orderCode)
  if (!payment || !places) return false
  const { paid } = payment
  const late = paid ? openPlaces(paid, places) : places.filter(place => !isSettled(place))
  const isKnown = places.some(place => isSettled(place) && hasId(paid ?? [], place.userId))
  if (isKnown || !late.length) {
    forget(orderCode)
    return false
  }
  for (const place of late) Object.assign(place, state)
  return true
}

/** Call it in `onLoad`: loads an order again every few seconds while the backend does not know of its payment. */
export function untilKnown(page: Owner, order: Load, codeOf: () => string | null | undefined) {
  const { quiet } = order
  poll(page, 3000, done => {
    const waits = Boolean(justPaid(codeOf()))
    order.quiet = quiet || waits
    if (waits && !order.loading) order.again?.()
    done()
  })
}
