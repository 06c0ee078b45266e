import type { UserSignInInfo } from '@/backend/account'

/** A day in the row of check-ins. */
export interface Coin {
  day: number
  integral: number
  /** Done. */
  current: boolean
}

export interface Streak {
  coins: Coin[]
  /** Days in a row until now. */
  checkedDay: number
  /** The day whose coin can be had today; 0 once it has been. */
  due: number
}

export function streakOf({ vo, date, isDaka }: UserSignInInfo): Streak {
  const today = Number(date) || 0
  const checkedDay = Math.max(0, today - (isDaka ? 0 : 1))
  const days = Object.entries(vo ?? {})
    .filter(([key]) => key.includes('day'))
    .map(([key, integral]) => ({ day: Number(key.slice(3)), integral: Number(integral) || 0 }))
  // Who comes every day goes on with the last coin.
  const due = isDaka ? 0 : Math.min(today, Math.max(...days.map(({ day }) => day)))
  const coins = days.map(coin => ({ ...coin, current: coin.day <= checkedDay && coin.day !== due }))
  return { coins, checkedDay, due }
}
