import type { GolfOption, HotelOption, PlanCalendarEntry } from '@/backend/setMeal'
import type { MerchantOffer } from '@/backend/golf'
import type { GolfTtimeDay } from '@/backend/golfOrder'
import type { CancellationPolicy, HotelStockOption, HotelType } from '@/backend/hotel'
import type { ItineraryItem } from '@/backend/setMealOrder'
import { addDays, weekday } from '@/rules/days'
import { isPriced, minus } from '@/rules/money'
import type { Plan } from './plan'

/** Changes of a plan. Each gives a new plan; what it has not checked waits to be confirmed again. */

const onDay = (item: ItineraryItem, day: string): ItineraryItem => ({ ...item, day, week: weekday(day), isOk: false })

/** Moves the whole trip. */
export function withStart(plan: Plan, { firstDate, secondDate, thirdDate }: PlanCalendarEntry): Plan {
  const third = thirdDate ?? (plan.thirdDate && addDays(secondDate, 1))
  const days = [firstDate, secondDate, third ?? addDays(secondDate, 1)]
  const list = plan.list.map((items, index) => items.map(item => onDay(item, days[index])))
  return { ...plan, firstDate, secondDate, ...(third ? { thirdDate: third } : {}), list }
}

/** What is being chosen for one item. It goes along with each question, so that no answer meets another choice. */
export interface Choice {
  infoId: number
  /** 1 a round, 2 a night. */
  type: number
  /** The course or hotel. */
  id: number
  day: string
  dayTime: string
}

export const choiceFor = ({ infoId = 0, type, id = 0, day, dayTime }: ItineraryItem): Choice => ({
  infoId,
  type,
  id,
  day: day ?? '',
  dayTime: dayTime ?? '',
})

export const optionName = (options: (GolfOption | HotelOption)[], { id }: Choice) =>
  options.findLast(option => option.id === id)?.name ?? ''

/** Puts the choice into the plan. On another day than before it takes the whole trip along. */
function chosen(plan: Plan, { infoId, id, day }: Choice, values: Partial<ItineraryItem>): Plan {
  const position = plan.list.findIndex(items => items.some(item => item.infoId === infoId))
  const before = plan.list[position]?.find(item => item.infoId === infoId)
  if (!before) return plan
  const moves = before.day !== day
  const first = addDays(day, -position)
  const list = plan.list.map((items, index) =>
    items.map(item => {
      if (item.infoId === infoId) return { ...item, ...values, id, day, week: weekday(day), isOk: true }
      return moves ? onDay(item, addDays(first, index)) : item
    }),
  )
  const dates = {
    firstDate: first,
    secondDate: addDays(first, 1),
    ...(plan.thirdDate && { thirdDate: addDays(first, 2) }),
  }
  return { ...plan, ...(moves ? dates : {}), list }
}

/** One without a price would make the trip cheaper than it is. */
const paidOnline = (offers: MerchantOffer[]) =>
  offers.filter(({ offLinePay, payPrice }) => Number(offLinePay) === 0 && isPriced(payPrice))

/** A tee time counts when exactly one offer is paid online; else the plan stays, and `refusal` says why. */
export function withTeeTime(plan: Plan, choice: Choice, offers: MerchantOffer[], golfList: GolfOption[]) {
  const [offer, other] = paidOnline(offers)
  if (!offer) return { plan, refusal: '此时段已售罄，请选择其他时间' }
  if (other) return { plan, refusal: '球位紧张，请选择其他时间或联系客服' }
  const { bigTitle, title, stockId, payPrice } = offer
  const values = { dayTime: choice.dayTime, dayBigTitle: bigTitle, dayTitle: title, stockId, price: payPrice }
  return { plan: chosen(plan, choice, { ...values, name: optionName(golfList, choice) }), refusal: '' }
}

export const withRoom = (plan: Plan, choice: Choice, room: HotelType, rate: HotelStockOption, hotels: HotelOption[]) =>
  chosen(plan, choice, {
    name: optionName(hotels, choice),
    price: rate.net,
    roomTitle: room.type,
    boardName: rate.boardName,
    hotelType: room.hotelType,
    profitPrice: rate.profitPrice ?? undefined,
  })

/** Rounds whose price has to be asked again. */
export const uncheckedRounds = ({ list }: Plan) => list.flat().filter(({ type, isOk }) => type === 1 && !isOk)

const isAsFor = (asked: ItineraryItem) => (item: ItineraryItem) =>
  (['infoId', 'id', 'day', 'dayTime', 'roomTitle', 'boardName'] as const).every(name => item[name] === asked[name])

/** An item as it was when it was asked about; an answer about an earlier choice changes nothing. */
function answered(plan: Plan, asked: ItineraryItem, values: Partial<ItineraryItem>, refusal = '') {
  const isAsked = isAsFor(asked)
  if (!plan.list.flat().some(isAsked)) return { plan, refusal: '' }
  const list = plan.list.map(items =>
    items.map(item => (isAsked(item) ? { ...item, ...values, isOk: !refusal } : item)),
  )
  return { plan: { ...plan, list }, refusal }
}

/** A round with what it costs by now. What is gone, or has several prices, waits to be chosen again. */
export function rechecked(plan: Plan, asked: ItineraryItem, offers: MerchantOffer[]) {
  const [offer, other] = paidOnline(offers)
  const when = `${asked.day} ${asked.dayTime}`
  if (!offer) return answered(plan, asked, {}, `${when}球位售罄，请重新选择`)
  if (other) return answered(plan, asked, {}, `${when}有多个价格，请再次确认`)
  const { payPrice: price, stockId } = offer
  return answered(plan, asked, asked.stockId ? { price, stockId } : { price })
}

/** The same for a night; `rate` is missing when the room is no longer sold on these terms. */
export const recheckedNight = (plan: Plan, asked: ItineraryItem, rate: HotelStockOption | undefined) =>
  rate
    ? answered(plan, asked, { price: rate.net, profitPrice: rate.profitPrice ?? undefined })
    : answered(plan, asked, {}, `${asked.day} ${asked.roomTitle}已订满，请重新选择`)

/** Tee times with what they cost more than the cheapest of the day. */
export function withSurcharges(times: GolfTtimeDay[]) {
  const prices = times.map(({ price }) => price).filter(price => price > 0)
  return times.map(time => ({ ...time, showPrice: prices.length ? minus(time.price, Math.min(...prices)) : 0 }))
}

/** What a rate costs more than the cheapest of all rates that are there so far. */
export const rateSurcharge = ({ net }: HotelStockOption, rooms: { list?: HotelStockOption[] | null }[]) =>
  minus(net, Math.min(...rooms.flatMap(({ list }) => list ?? []).map(rate => rate.net)))

/** Numbered when there are several. */
export const cancellationTerms = (policies: CancellationPolicy[] | null | undefined) =>
  (policies ?? []).map(({ isOver, cancellTxt, from, amount }, index, { length }) => {
    const term = Number(isOver) === 1 ? '不可退改' : cancellTxt || `${from}后取消酒店扣 ￥${amount}`
    return length > 1 ? `(${index + 1})${term}` : term
  })
