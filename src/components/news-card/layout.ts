import type { ArticleCard } from '@/backend/news'

export type CardLayout = 'text' | 'big' | 'side' | 'three' | 'video'

const layouts: CardLayout[] = ['text', 'big', 'side', 'three']

/** How lists draw an article. */
export const cardLayout = (picType: number, isVideo: boolean): CardLayout =>
  isVideo ? 'video' : (layouts[picType] ?? 'text')

/** How an article is drawn under another one; some have no form there. */
export function relatedLayout(
  { picType, threePic1 }: Pick<ArticleCard, 'picType' | 'threePic1'>,
  isVideo = false,
): CardLayout | undefined {
  if (picType === 0 || picType === 1) return isVideo ? 'video' : 'big'
  if (picType === 3) return 'three'
  return (picType === 2 || picType === 4) && !threePic1 ? 'side' : undefined
}
