import type { PageResult } from '.'

export interface NewsItem {
  id: number
  /** 1 a web page, 2 an article, 3 a video. */
  type: number
  /** Of a video: a file, or the id of a post in the video channel. */
  url?: string | null
  /** 0 text only, 1 one big picture, 2 a small one, 3 three. */
  picType: number
  title: string
  /** HTML */
  cutContent?: string | null
  bigPic?: string | null
  smallPic?: string | null
  threePic1?: string | null
  threePic2?: string | null
  threePic3?: string | null
  author?: string | null
  /** How often it was read. */
  hit?: number | null
  /** "yyyy-MM-dd HH:mm:ss", local. */
  newsTime: string
}

export interface NewsCalls {
  'search/news/list': { ask: { pageNum: number; pageSize: number; key?: string }; answer: PageResult<NewsItem> }
}
