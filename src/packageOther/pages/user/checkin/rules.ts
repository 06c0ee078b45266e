import type { UserSignInInfo } from '@/backend/account'

/** A day in the row of check-ins. */
export interface Coin {
  day: number
  integral: number
  /** Done. */
  current: boolean
}

export function streakOf({ vo, date, isDaka }: UserSignInInfo): { coins: Coin[]; checkedDay: number } {
  const checkedDay = Math.max(0, (Number(date) || 0) - (isDaka ? 0 : 1))
  const coins = Object.entries(vo ?? {})
    .filter(([key]) => key.includes('day'))
    .map(([key, integral]) => ({ day: Number(key.slice(3)), integral: Number(integral) || 0 }))
    .map(coin => ({ ...coin, current: coin.day <= checkedDay }))
  return { coins, checkedDay }
}
