import type { PageResult } from '.'

/** What articles of all kinds have for their cards. */
export interface ArticleCard {
  id: number
  /** What it is: each kind of article counts its own way. */
  type: number | string
  /** Layout: 0 text only, 1 one big picture, 2 a small one, 3 three; 4 the picture of a video (club articles only). */
  picType: number | string
  title: string
  bigPic?: string | null
  smallPic?: string | null
  threePic1?: string | null
  threePic2?: string | null
  threePic3?: string | null
  author?: string | null
  /** How often it was read. */
  hit?: number | null
}

export interface NewsItem extends ArticleCard {
  /** 1 a web page, 2 an article, 3 a video. */
  type: number | string
  /** Of a video: a file, or the id of a post in the video channel. */
  url?: string | null
  /** HTML */
  cutContent?: string | null
  /** "yyyy-MM-dd HH:mm:ss", local. */
  newsTime: string
}

export interface NewsDetail {
  id: number
  title: string
  author?: string | null
  hit?: number | null
  newsTime?: string | null
  addTime?: string | null
  /**
   * Of a web page its address, percent-encoded; of an article or video a file or the id of a post in the video channel.
   */
  url?: string | null
  /** Cover of a post in the video channel. */
  videoIssueImg?: string | null
  videoWidth?: number | string | null
  videoHeight?: number | string | null
  /** HTML */
  content?: string | null
  /** Not 0: the paragraphs are indented. */
  textIn?: number | string | null
  sharePic?: string | null
  /** A package that goes with the article. */
  setmealId?: number | null
  setmealTitle?: string | null
  setmealPicUrl?: string | null
  realPrice?: number | string | null
  referencePrice?: number | string | null
  newsList?: NewsItem[] | null
}

export interface NewsCalls {
  'search/news/list': { ask: { pageNum: number; pageSize: number; key?: string }; answer: PageResult<NewsItem> }
  /** Each call counts as a view. */
  'search/news/detail': { ask: { id: number | string; from?: string }; answer: NewsDetail }
}
