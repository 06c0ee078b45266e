import type { PageResult } from '.'
import type { ArticleCard } from './news'

/** An article or video about the culture of golf clubs. */
export interface ClubItem extends ArticleCard {
  /** 1 an article, 2 a video. */
  type: number | string
  /** Topic: 1 history, 2 manners, 3 rules, 4 museum, 5 hall of fame. */
  modelSort: number | string
  /** "yyyy-MM-dd HH:mm:ss", local. */
  clubTime: string
}

export interface ClubDetail {
  id: number
  type: number | string
  title: string
  author?: string | null
  hit?: number | null
  addTime?: string | null
  clubTime?: string | null
  mp4Url?: string | null
  videoWidth?: number | string | null
  videoHeight?: number | string | null
  /** HTML */
  content?: string | null
  /** Not 0: the paragraphs are indented. */
  textIn?: number | string | null
  sharePic?: string | null
  clubList?: ClubItem[] | null
}

export interface ClubCalls {
  'search/club/list': { ask: { pageNum: number; pageSize: number; key?: string }; answer: PageResult<ClubItem> }
  'search/club/detail': { ask: { id: number }; answer: ClubDetail }
  'search/club/getModelSort': { ask: { modelSort: number }; answer: PageResult<ClubDetail> }
}
