import { cents } from '@/rules/money'
import type { Plan } from './plan'

/**
 * What a plan costs, in cents: one person who shares a room (`share`, in whole tens of yuan), what a room alone adds
 * (`alone`), and all items together. A room comes at half its price less half of the platform's margin, or at 105/110.
 */
export function planPrice({ list }: Plan) {
  const items = list.flat()
  const nights = items.filter(({ type }) => type === 2)
  const rounds = items.filter(({ type }) => type !== 2)
  const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

  // In 44ths of a cent everything stays whole.
  const golf = sum(rounds.map(({ price }) => cents(price))) * 44
  const rooms = sum(
    nights.map(({ price, profitPrice }) =>
      cents(profitPrice) ? cents(price) * 22 - cents(profitPrice) * 11 : cents(price) * 21,
    ),
  )
  return {
    share: Math.floor((golf + rooms + 22_000) / 44_000) * 1000,
    alone: Math.round(sum(nights.map(({ price }) => cents(price))) / 2),
    all: sum(items.map(({ price }) => cents(price))),
  }
}

/** The plan as an order takes it, with its prices in yuan; `totalPrice` is what the user pays now. */
export function pricedPlan(plan: Plan, totalPrice: number): Plan {
  const { share, alone, all } = planPrice(plan)
  return { ...plan, oneTotalPrice: share / 100, halfRoomPrice: alone / 100, originalPrice: all / 100, totalPrice }
}
