import type { JourneyDay, JourneyItem, SetMealInfo } from '@/backend/setMeal'
import type { TravelProjectOrder } from '@/backend/travel'
import { readJson } from '@/flow/openPage'
import { cents, type Yuan } from '@/rules/money'

/** A sight or restaurant on the way that travellers pay for themselves. */
export interface Extra extends JourneyItem {
  day: number
  /** How many take it. */
  num: number
  showPic: string
  title: string
}

/** In the order of the journey. */
export function extrasOf({ journeyJson }: Pick<SetMealInfo, 'journeyJson'>): Extra[] {
  const days = readJson<(JourneyDay | null)[]>(journeyJson)
  if (!Array.isArray(days)) return []
  return days.flatMap((day, index) =>
    (day?.dataList ?? [])
      .filter(item => item && Number(item.type) !== 1 && Number(item.type) !== 2)
      .map(item => ({
        ...item,
        type: Number(item.type) as Extra['type'],
        day: index + 1,
        num: 0,
        showPic: '',
        title: '',
      })),
  )
}

/** As many for each as before. One place may serve lunch and dinner: each of them keeps its own number. */
export function withNumbers(extras: Extra[], before: Extra[]): Extra[] {
  const left = [...before]
  return extras.map(extra => {
    const at = left.findIndex(({ day, type, id }) => day === extra.day && type === extra.type && id === extra.id)
    return at < 0 ? extra : { ...extra, num: left.splice(at, 1)[0].num }
  })
}

/** Others are only noted down and paid on the way. */
export const isPaidNow = ({ isOnlinePay }: Pick<Extra, 'isOnlinePay'>) => Number(isOnlinePay) === 1

/** Who comes along or stays at home does the same as the others. */
export const followed = (extras: Extra[], change: 1 | -1) =>
  extras.map(extra => (extra.num > 0 ? { ...extra, num: extra.num + change } : extra))

interface Bill {
  /** Cents for one traveller. */
  unit: number
  count: number
  /** For rooms alone. */
  needPrice: Yuan
  extras: Pick<Extra, 'isOnlinePay' | 'num' | 'price'>[]
  coupon: Yuan
}

/** In yuan. A coupon never gives money back. */
export function totalOf({ unit, count, needPrice, extras, coupon }: Bill) {
  const taken = extras.filter(isPaidNow).reduce((sum, { price, num }) => sum + cents(price) * num, 0)
  return Math.max(0, unit * count + cents(needPrice) + taken - cents(coupon)) / 100
}

export const sentExtras = (extras: Extra[]): TravelProjectOrder[] =>
  extras
    .filter(isPaidNow)
    .map(({ num, day, id, title, type, price }) => ({ count: num, day, id, name: title, type, price }))
