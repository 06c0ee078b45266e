import { reactive } from 'vue'
import { sameId, type Id } from '@/rules/ids'
import { sum } from '@/rules/money'
import { stored } from '@/stored'

/**
 * The payments of a day: what a form wants to have paid, what the payment app was opened for, and what it has taken.
 * Payment services tell the backend in their own time, and phones end apps in the background. Until the backend knows
 * of a payment, nobody may be asked for the same money again without a word.
 */

interface Place {
  id?: Id
  childOrderId?: Id
  userId?: Id
  payState?: number | null
  /** Combinations have it in place of the state: above 0, somebody has paid. */
  payId?: number | null
}

/** A place of an order. New ones get their id from the backend: until it is seen, their user or position names them. */
interface PaidPlace {
  id?: Id
  userId?: Id
  /** New places stand at the end of an order: 1 is the last. */
  fromEnd?: number
}

export interface Payment {
  /** Whose login it was: others may use the same phone. */
  by: Id
  orderCode: string
  /** What is paid: the order's own code, or that of some of its places. */
  code: string
  /** Without any, the order is paid as a whole. Those that the backend calls paid are taken out. */
  places?: PaidPlace[]
  /** Missing until the payment app opens, and when it has taken nothing. Known: the backend has said so. */
  state?: 'begun' | 'paid' | 'known'
  /** When that was, in ms. */
  at: number
  /** In yuan. */
  amount: number
}

const minute = 60_000
const day = 24 * 60 * minute

let kept: Payment[] | undefined
const all = () => (kept ??= reactive(stored.get('paidFor') || []))
const save = () => stored.set('paidFor', all())

const isOfToday = ({ at }: Payment) => Math.abs(Date.now() - at) < day
/** Each card of a list asks, and phones take their time to read what they keep. */
function own(fits: (payment: Payment) => boolean) {
  const found = all().filter(payment => isOfToday(payment) && fits(payment))
  const me = found.length ? String(stored.get('userId')) : ''
  return found.filter(({ by }) => String(by) === me)
}
const ofOrder = (code: Id) => own(({ orderCode }) => sameId(orderCode, code))
const byCode = (code: string) => own(payment => payment.code === code)

function keep(payment: Omit<Payment, 'by' | 'at'>) {
  const fresh = all().filter(isOfToday)
  all().splice(0, all().length, ...fresh, { ...payment, by: stored.get('userId'), at: Date.now() })
  save()
  return all().at(-1)!
}

/** The backend hears of a payment within ten minutes. The phone's clock may have been set back since. */
function isRecent({ at }: Payment) {
  const age = Date.now() - at
  return age >= 0 && age < 10 * minute
}
/** The money has gone, and the backend may not know yet. */
export const isConfirming = (payment: Payment) => payment.state === 'paid' && isRecent(payment)
const isOpen = ({ state }: Payment) => state === 'begun' || state === 'paid'

const idOf = ({ id, childOrderId }: Place) => childOrderId || id || undefined
const isSettled = ({ payState, payId }: Place) => Number(payState) > 0 || Number(payId) > 0

/**
 * For forms that have made or changed an order: the places that the user wants to pay, among all that were sent.
 * Without `places` it is paid as a whole. `code` is that of the payment, where it is not the order's own.
 */
export function rememberPaidFor<T extends Place>(orderCode: string, places?: T[], code = '', sent = places) {
  const added = sent?.filter(place => !idOf(place)) ?? []
  const wanted = places?.map(place => {
    const id = idOf(place)
    return id ? { id, userId: place.userId } : { userId: place.userId, fromEnd: added.length - added.indexOf(place) }
  })
  keep({ orderCode, code: code || orderCode, places: wanted, amount: 0 })
}

/** Where the places of a payment are in the order as it was loaded. */
function placesOf<T extends Place>({ places }: Payment, loaded: T[]): { place: T; paid?: PaidPlace }[] {
  if (!places) return loaded.map(place => ({ place }))
  return places.flatMap(paid => {
    const { id, userId, fromEnd = 0 } = paid
    const place = id
      ? loaded.find(one => sameId(idOf(one), id))
      : userId
        ? loaded.findLast(one => sameId(one.userId, userId))
        : loaded.at(-fromEnd)
    return place ? { place, paid } : []
  })
}

/**
 * The places that the user had ticked before his payment failed, so that he finds the same sum when he goes back to the
 * order. Once one of them is paid, he chooses again; what friends have paid for themselves changes nothing.
 */
export function placesPaidFor<T extends Place>(orderCode: string, places: T[]): T[] {
  const last = ofOrder(orderCode).at(-1)
  if (!last?.places || last.state === 'paid' || last.state === 'known') return []
  const wanted = placesOf(last, places).map(({ place }) => place)
  return wanted.some(isSettled) ? [] : wanted
}

/**
 * Call it before the payment app opens: the phone may end this app while the user pays there. What it returns takes
 * what has come of it; a success counts after a failure, too. Without a word the payment stays begun.
 */
export function beginPayment(code: string, amount: number) {
  const { orderCode = code, places } = byCode(code).at(-1) ?? {}
  const payment = keep({ orderCode, code, places: places?.map(place => ({ ...place })), amount, state: 'begun' })
  return (isPaid: boolean) => {
    if (payment.state === 'known' || (payment.state === 'paid' && !isPaid)) return
    if (isPaid) payment.at = Date.now()
    payment.state = isPaid ? 'paid' : undefined
    save()
  }
}

/** Whether a payment has been made from this phone, by its code. */
export const isPaid = (code: string) => byCode(code).some(({ state }) => state === 'paid' || state === 'known')

/** The user's payments for an order that the backend may not know of yet. */
export const confirming = (orderCode: Id) => ofOrder(orderCode).filter(isConfirming)
export const justPaid = (orderCode: Id) => confirming(orderCode).length > 0
/** Whether the backend may hear of a payment any moment, also of one whose outcome the phone does not know. */
export const isAwaited = (orderCode: Id) => ofOrder(orderCode).some(payment => isOpen(payment) && isRecent(payment))

const isSame = (a: PaidPlace, b: PaidPlace) =>
  a.id && b.id ? sameId(a.id, b.id) : a.userId || b.userId ? sameId(a.userId, b.userId) : a.fromEnd === b.fromEnd

/** A payment for the same places of an order that the backend has not confirmed: another may take the money twice. */
export function earlierPayment(code: string): Payment | undefined {
  const { orderCode = code, places } = byCode(code).at(-1) ?? {}
  const earlier = ofOrder(orderCode).filter(
    payment =>
      isOpen(payment) &&
      (!places || !payment.places || payment.places.some(one => places.some(other => isSame(one, other)))),
  )
  return earlier.find(isConfirming) ?? earlier.at(-1)
}

/**
 * Call it whenever an order has been loaded: what the backend knows of is late no more. Orders with a place for each
 * player hand over these places, others whether they are paid.
 */
export function noteKnown<T extends Place>(orderCode: string, known: boolean | T[] | null | undefined) {
  const payments = known ? ofOrder(orderCode) : []
  for (const payment of payments) {
    const isOver = Array.isArray(known) ? withoutKnown(payment, known) : !payment.places
    if (isOver && isOpen(payment)) payment.state = 'known'
  }
  if (payments.length) save()
}

/**
 * Names the places of a payment by their ids, and takes out those that the backend calls paid:
 * `true` once it knows all.
 */
function withoutKnown<T extends Place>(payment: Payment, loaded: T[]) {
  const found = placesOf(payment, loaded)
  for (const { place, paid } of found) if (paid) paid.id = idOf(place)
  if (!isOpen(payment) || !found.length) return false
  const known = found.filter(({ place }) => isSettled(place))
  payment.places = payment.places?.filter(paid => !known.some(one => one.paid === paid))
  return payment.places ? !payment.places.length : known.length === found.length
}

/** The places that the user has paid for and the backend still calls open, and how much that was. */
export function latePlaces<T extends Place>(orderCode: string, loaded: T[] | null | undefined) {
  const late = new Set<T>()
  let amount = 0
  for (const payment of confirming(orderCode)) {
    const open = placesOf(payment, loaded ?? []).filter(({ place }) => !isSettled(place))
    for (const { place } of open) late.add(place)
    if (open.length) amount = sum(amount, payment.amount)
  }
  return { late: [...late], amount }
}
