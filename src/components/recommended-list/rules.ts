import type { RecommendItem } from '@/backend/home'

export interface CardPrice {
  /** winter: closed; ask: on request; none: sights without a price. */
  kind: 'winter' | 'hotel' | 'priced' | 'ask' | 'none'
  amount: number
}

/** What a recommendation card says about money: the product's own figures, no coupon taken off. */
export function cardPrice(item: RecommendItem): CardPrice {
  const [real, plain, least] = [item.realPrice, item.price, item.minPrice].map(price => Number(price) || 0)
  if (item.isClosure === 1) return { kind: 'winter', amount: 0 }
  if (real > 0 || plain > 0 || least > 0) {
    return item.type === 3
      ? { kind: 'hotel', amount: least || real || plain }
      : { kind: 'priced', amount: (item.isSeckill === 1 && Number(item.seckillPrice)) || real || plain || least }
  }
  return { kind: item.type === 4 ? 'none' : 'ask', amount: 0 }
}

/** Whether the product's plan has something on its first day. */
export function hasJourney({ journeyJson }: Partial<RecommendItem>) {
  if (!journeyJson) return false
  try {
    const days = JSON.parse(journeyJson) as { dataList: unknown[] }[]
    return days[0].dataList.length > 0
  } catch (error) {
    console.log('处理journeyJson发生异常:', error)
    return false
  }
}

/** The first, third, fifth … entry stand left, the others right. */
export const columns = <T>(items: T[]): [T[], T[]] => [
  items.filter((_, index) => index % 2 === 0),
  items.filter((_, index) => index % 2 === 1),
]
