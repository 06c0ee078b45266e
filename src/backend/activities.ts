import type { PageResult } from '.'
import type { NewsItem } from './news'

/** A game for points over several weeks. */
export interface ActivityGame {
  id: number
  name: string
  showPic?: string | null
  /** When it is, in words. */
  showTime?: string | null
  isApply?: number | null
}

/** The user's own place among the players. */
export interface ActivityRankInfo {
  headPortrait?: string | null
  userName?: string | null
  integral?: number | null
  /** 1 is first. */
  sort?: number | null
  yesterdaySort?: number | null
  /** Points up to the next place. */
  poorGrades?: number | null
}

export interface BearSetMeal {
  id: number
  name: string
  surfacePlot?: string | null
  realPrice?: number | null
  referencePrice?: number | null
}

export interface ActivityTravel {
  id: number
  title: string
  subhead?: string | null
  showPic?: string | null
}

export interface ActivityCalls {
  /** The packages of the campaign, best first. */
  'search/setMeal/getSetMealBearList': { ask: object; answer: BearSetMeal[] }
  'search/travel/project/activityList': {
    ask: { dto: string; pageNum: number; pageSize: number }
    answer: PageResult<{ list?: ActivityTravel[] | null }>
  }
  /** Only those with `isActivity` 1 belong to the campaign. */
  'search/news/activityList': { ask: object; answer: (NewsItem & { isActivity?: number | null })[] }

  'user/centre/getActivityGameList': { ask: { pageNum: number }; answer: PageResult<ActivityGame> }
  'user/centre/addActivityGameUserDTO': { ask: { activityId: number | string }; answer: null }
  /** Nothing for those who have not signed up. */
  'user/centre/getActivityApplyList': { ask: { pageNum: number; num: number }; answer: ActivityRankInfo | null }
}
