import type { NewsItem } from '@/backend/news'
import { plainWords } from '@/rules/entities'

export type Kind = 'courses' | 'packages' | 'news' | 'notes' | 'clubs' | 'hotels'

/** What each tab asks for, in order. */
export const searches: Record<string, Kind[]> = {
  全部: ['courses', 'packages', 'news', 'notes', 'clubs', 'hotels'],
  球会: ['courses'],
  打球套票: ['packages'],
  酒店: ['hotels'],
  地标: ['news', 'clubs'],
  攻略: ['notes'],
}

/** How many entries each search has brought; missing while it is on its way. */
export type Found = Partial<Record<Kind, number>>

/** "全部" has found nothing until something arrives, the others once all is answered; hotels never say so. */
export function nothingFound(tab: string, found: Found) {
  if (tab === '全部') return !Object.values(found).some(Boolean)
  return tab !== '酒店' && searches[tab].every(kind => found[kind] === 0)
}

export interface SortButton {
  text: string
  /** The codes that taps go through before sorting is off again (-1). */
  codes: [number, number]
}

/** Tabs that can be sorted and narrowed to a region. */
export const sortButtons: Record<string, SortButton[] | undefined> = {
  球会: [
    { text: '距离排序', codes: [2, 5] },
    { text: '价格排序', codes: [3, 4] },
  ],
  打球套票: [
    { text: '出行天数', codes: [7, 8] },
    { text: '价格排序', codes: [2, 3] },
  ],
}

export const nextSort = ([first, second]: [number, number], sort: number) =>
  sort === first ? second : sort === second ? -1 : first

/** The words of an HTML text that was cut anywhere, even inside a tag. */
export function excerpt(html?: string | null) {
  const text = (html ?? '').replace(/<[^>]*>/g, '').replace(/<.*|&#?\w*$/g, '')
  const words = plainWords(text).replaceAll('\u00a0', '')
  return words && words + '...'
}

export function noteExcerpt(sections?: string | null) {
  try {
    const blocks = JSON.parse(sections || '[]') as { content?: string | null }[]
    return excerpt(blocks.map(({ content }) => content ?? '').join(''))
  } catch {
    return ''
  }
}

export function newsPicture({ bigPic, smallPic, threePic1, ...item }: NewsItem) {
  const [type, picType] = [item.type, item.picType].map(Number)
  if (type === 3 || picType === 1) return bigPic
  if (picType === 2) return smallPic
  return type === 2 && picType === 3 ? threePic1 : undefined
}
