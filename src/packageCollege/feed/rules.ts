import type { CollegeArticle } from '@/backend/college'
import { picturesIn, plainText } from '@/rules/entities'

export interface Feed {
  /** Those of followed colleges have an endpoint of their own. */
  followed?: boolean
  query: { isRecommend?: 1; moddle?: 0 | 1 }
  /** Loads from its first page each time it is opened. */
  fresh?: boolean
  /** Once it has been read to its end it stays. */
  lasting?: boolean
  /** The pictures of a moment stand in its text, not beside it. */
  inText?: boolean
  /** Says that the college gives trial lessons. */
  lessons?: boolean
  /** What stands behind the count of a film. */
  watched?: string
  end: string
}

/** What the feeds of the college home and of one college list. */
export const feeds = {
  recommended: { query: { isRecommend: 1 }, fresh: true, lessons: true, watched: '看过', end: '---没有更多了哦---' },
  followed: { followed: true, query: {}, end: '---已经到底啦~---' },
  camp: { query: { moddle: 1 }, inText: true, lessons: true, end: '北京站·上海站·广州站·深圳站特训营即将上线' },
  news: { query: { moddle: 0 }, end: '---没有更多了哦---' },
  skill: { query: { moddle: 1 }, fresh: true, lasting: true, inText: true, end: '---我也是有底线的---' },
} satisfies Record<string, Feed>
export type FeedName = keyof typeof feeds

export type ItemKind = 'article' | 'film' | 'moment' | ''
export const kindOf = ({ type }: Pick<CollegeArticle, 'type'>): ItemKind =>
  (['', 'article', 'film', 'moment', 'article', 'film'] as const)[type] ?? ''

/** Of a moment. */
export const listed = (pictures: string | null | undefined) => (pictures ?? '').split(',').filter(Boolean)

/** A text without those of its pictures that stand beside it. */
export const withoutPictures = (html: string | null | undefined, pictures: string[]) =>
  (html ?? '').replace(/<img[^>]*>/gi, tag => (picturesIn(tag).some(one => pictures.includes(one)) ? '' : tag))

/** All pictures of a moment; the cover of an article. */
export function picturesOf(item: CollegeArticle, inText = false) {
  if (kindOf(item) === 'moment') return inText ? picturesIn(item.content) : listed(item.showPic)
  return [item.showPic || picturesIn(item.content)[0]].filter((picture): picture is string => !!picture)
}

/** The words of a text, at most 80 characters of them. */
export function excerpt(html: string | null | undefined) {
  const text = plainText(html)
  return text.length > 80 ? `${text.slice(0, 77)}...` : text
}
