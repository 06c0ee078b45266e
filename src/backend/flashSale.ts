import type { PageResult } from '.'

/** A package at its flash price; both have the same id. */
export interface SeckillInfo {
  id: number
  name: string
  showPic?: string | null
  priceSpike: number
  originalPrice?: number | null
  /** Sold and left. */
  sales?: number | null
  stock?: number | null
  /** "yyyy-MM-dd HH:mm:ss", local. */
  endTime: string
  /** 2 it runs, 1 it is over. */
  isEnd: number
}

export interface SeckillCard extends SeckillInfo {
  /** Highest first. */
  seckillSort?: number | null
  /** The package's own page shows it. */
  isNewSetmeal?: number | null
  userHitNum?: number | null
  userHeadPortraitList?: (string | null)[] | null
}

/** `explain` and `useExplain` are HTML. Their space: 0 plain, 1 with air at both sides, 2 hidden. */
export interface SeckillDetail extends SeckillInfo {
  slideshow?: string[] | null
  /** Shows the banner of the golden egg. */
  isEgg?: number | null
  explain?: string | null
  explainTitle?: string | null
  explainSpace?: number | null
  useExplain?: string | null
  useExplainTitle?: string | null
  useExplainSpace?: number | null
  setMealVOS?: { setMealId: number; setMealName: string; showPic?: string | null; price?: number | null }[] | null
}

export interface FlashSaleCalls {
  'search/index/seckill': {
    ask: { pageNum: number; keyWord: string; sort: number; regionId: number; showUser: number }
    answer: PageResult<SeckillCard>
  }
  'search/setMeal/getSeckillInfo': { ask: { id: number | string }; answer: SeckillDetail }
}
