import type { PageResult } from '.'

/** A course where the first order comes back as a coupon of `price` to `maxPrice` yuan. */
export interface WelfareCourse {
  id: number
  name: string
  showPic?: string | null
  /** Of the greens; 0: not known. */
  speed?: number | string | null
  price?: number | null
  maxPrice?: number | null
}

/** What the page of a group shows under its head: 1 a package, 2 news, 3 a travel note. */
export interface FeedEntry {
  id: number
  recommendtype: 1 | 2 | 3
  /** Of news: 1 a web page, 2 an article, 3 a video. */
  newType?: number | null
  /** Of a video: its file, or the id of a post in the video channel. */
  url?: string | null
  showPic?: string | null
  title?: string | null
  city?: string | null
  isSeckill?: number | null
  seckillPrice?: number | null
  realPrice?: number | null
  /** JSON text of the days, each with a `dataList`. */
  journeyJson?: string | null
  headPortraits?: string[] | null
  popularity?: number | null
}

export interface CampaignCalls {
  'search/golf/getGolfWelfareList': {
    ask: { isChoiceness: number; pageSize: number }
    answer: PageResult<WelfareCourse>
  }
  'search/index/getRecommendList': { ask: object; answer: PageResult<FeedEntry> }
  /** What a promoter has earned; its form is not settled. */
  'user/centre/extensionBalanceList': { ask: object; answer: unknown }
}
