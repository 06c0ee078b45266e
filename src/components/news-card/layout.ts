import type { ArticleCard } from '@/backend/news'

export type CardLayout = 'text' | 'big' | 'side' | 'three' | 'video'

const layouts: CardLayout[] = ['text', 'big', 'side', 'three']

/** How lists draw an article. */
export const cardLayout = (picType: ArticleCard['picType'], isVideo: boolean): CardLayout =>
  isVideo ? 'video' : (layouts[Number(picType)] ?? 'text')

/** How an article is drawn under another one; some have no form there. */
export function relatedLayout(
  { picType, threePic1 }: Pick<ArticleCard, 'picType' | 'threePic1'>,
  isVideo = false,
): CardLayout | undefined {
  const pictures = Number(picType)
  if (pictures === 0 || pictures === 1) return isVideo ? 'video' : 'big'
  if (pictures === 3) return 'three'
  return (pictures === 2 || pictures === 4) && !threePic1 ? 'side' : undefined
}
