import type { CostBlock, ItineraryItem, SetMealOrderInfo, SetMealOrderUser } from '@/backend/setMealOrder'
import { readJson } from '@/flow/openPage'
import { twoDigits } from '@/rules/days'
import { isPriced, sum, times } from '@/rules/money'

/** Picture and name of an order's state. */
export const states = [
  { name: '待付款', icon: 'icon_33.png' },
  { name: '已付款', icon: 'icon_30.png' },
  { name: '已预约', icon: 'icon_30.png' },
  { name: '已完成', icon: 'icon_32.png' },
  { name: '已关闭', icon: 'order911.png' },
  { name: '已退款', icon: 'order911.png' },
]

export const isTravel = ({ orderType }: SetMealOrderInfo) => orderType === '旅游订单'

/** All shares before coupons, with rooms for one and extras. */
export const orderTotal = ({ price, count, roomPayPrice, projectPayPrice }: SetMealOrderInfo) =>
  sum(times(price, count ?? 0), roomPayPrice, projectPayPrice)

const openShares = ({ userList }: SetMealOrderInfo) => (userList ?? []).filter(({ payState }) => !payState)

/** Yuan that is left to pay for a guided trip, which is paid as a whole: rooms and extras stand in its shares. */
export const tripDue = (order: SetMealOrderInfo) => sum(...openShares(order).map(({ totalPrice }) => totalPrice))

/** Coupons may cover a share, but one without a price can't be paid. */
export const hasPrices = (order: SetMealOrderInfo) =>
  isPriced(
    ...openShares(order).map(({ totalPrice, reservePrice }) => (totalPrice == null ? 0 : reservePrice || totalPrice)),
  )

/** Hours with those of whole days, since no days are shown. */
export const hoursAndMinutes = (seconds: number) => ({
  hours: twoDigits(seconds / 3600),
  minutes: twoDigits((seconds % 3600) / 60),
})

/** Damaged texts count as none. */
export const costsOf = ({ costArrJson }: SetMealOrderInfo) => {
  const costs = readJson<CostBlock[]>(costArrJson)
  return Array.isArray(costs) ? costs : []
}

/** The lines under the name of a round or a night. */
export function itemLines({ type, day, dayTime, dayBigTitle, dayTitle, roomTitle, boardName }: ItineraryItem) {
  const line = (...words: (string | null | undefined)[]) => words.filter(Boolean).join(' ')
  if (type === 1) return [`${line(day, dayTime)} 开球`, line(dayBigTitle, dayTitle)]
  return type === 2 ? [`${line(day)} 入住`, line(roomTitle, boardName)] : []
}

export const playerName = ({ realName, userName }: SetMealOrderUser) => realName || userName || '球友'
