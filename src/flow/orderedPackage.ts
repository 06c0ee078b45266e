import type { ItineraryItem, ItineraryPlan, SetMealOrderInfo } from '@/backend/setMealOrder'
import { today } from '@/rules/days'
import { packageConfirmPage } from '@/rules/orders'
import { stored } from '@/stored'
import { readJson, routeText } from './openPage'

/** The days of an order; a damaged text counts as none. */
export const daysOf = ({ infoJson }: Pick<SetMealOrderInfo, 'infoJson'>): ItineraryItem[][] => {
  const days = readJson<ItineraryPlan>(infoJson)?.list
  return Array.isArray(days) ? days.filter(Array.isArray) : []
}

/** Why nobody can join or pay any more. */
export function overReason(order: Pick<SetMealOrderInfo, 'payState' | 'infoJson'>, now = today()) {
  if (Number(order.payState) >= 4) return '该订单已关闭！'
  const last = daysOf(order).flat().at(-1)?.day
  return last && last < now ? '行程已结束' : ''
}

/** The card that brings friends into the order of a package. */
export const orderedPackageCard = ({ title, img, orderCode }: { title: string; img: string; orderCode: string }) => ({
  title: `我们购买了${title},一起去打球吧！`,
  path: routeText(packageConfirmPage(orderCode), { orderCode, fromUserId: stored.get('userId') }),
  imageUrl: img,
})
