import type { SeckillInfo } from '@/backend/flashSale'
import { momentOf, twoDigits } from '@/rules/days'

type Sale = Pick<SeckillInfo, 'endTime' | 'isEnd' | 'stock'>

/**
 * What is left of a sale: all hours, also those of whole days. A sale that runs out while it is shown is over, and so is
 * one that is sold out before its end.
 */
export function saleClock({ endTime, isEnd, stock }: Sale, now: number) {
  const left = Math.floor((momentOf(endTime).getTime() - now) / 1000) - 1
  const seconds = Math.max(0, left || 0)
  const isRunning = Number(isEnd) === 2 && !(left < 0)
  const isSoldOut = isRunning && stock != null && Number(stock) <= 0
  return {
    h: twoDigits(seconds / 3600),
    m: twoDigits((seconds % 3600) / 60),
    s: twoDigits(seconds % 60),
    isOpen: isRunning && !isSoldOut,
    /** Why it is not sold any more. */
    over: isSoldOut ? '已抢光' : Number(isEnd) === 1 || (Number(isEnd) === 2 && left < 0) ? '已结束' : '',
  }
}

/** How much is sold, in whole per cent. */
export function soldPercent({ sales, stock }: Pick<SeckillInfo, 'sales' | 'stock'>) {
  const [sold, left] = [Number(sales) || 0, Number(stock) || 0]
  return sold + left > 0 ? Math.floor((100 * sold) / (sold + left)) : 0
}

/** In a new order each time, those with more weight first. */
export function shuffled<T extends { seckillSort?: number | null }>(sales: T[], random = Math.random): T[] {
  return sales
    .map(sale => ({ sale, weight: Number(sale.seckillSort) || 0, chance: random() }))
    .sort((a, b) => b.weight - a.weight || a.chance - b.chance)
    .map(({ sale }) => sale)
}
