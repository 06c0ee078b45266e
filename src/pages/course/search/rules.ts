import type { GolfSearchHit } from '@/backend/search'
import { afterCoupon } from '@/rules/money'

/** The text in pieces: those at odd places are what was typed, in whatever case. */
export function pieces(text: string, typed: string) {
  if (!typed) return [text]
  const literal = typed.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
  return text.split(new RegExp(`(${literal})`, 'gi'))
}

export interface Suggestion {
  icon: string
  main: string
  details: string[]
  /** Goes through the language table; none for a place with a price. */
  note?: string
  price?: number
}

/** How a suggestion is written down, with what a course costs after the user's largest coupon for tee times. */
export function suggestion(hit: GolfSearchHit, golfMaxPrice: number): Suggestion {
  const { name, country, province, city, price, minPriceOffLinePay } = hit
  const type = Number(hit.type)
  const written = (...texts: (string | null | undefined)[]) => texts.filter((text): text is string => !!text)
  if (type === 1) return { icon: 'search1', main: province || name, details: written(country), note: '地区' }
  if (type === 2) {
    const note = hit.isProvince === 1 ? '行政区' : '城市'
    return { icon: 'search1', main: city || name, details: written(province), note }
  }
  const details = written(province, city)
  if (type === 5) return { icon: 'search3', main: name, details, note: '酒店' }
  const shown = price && price > 0 ? (minPriceOffLinePay ? price : afterCoupon(price, golfMaxPrice)) : undefined
  return { icon: 'search222', main: name, details, price: shown }
}
