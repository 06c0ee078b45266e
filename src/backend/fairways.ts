/** `hole1` to `hole9`, or to `hole18`. */
type Holes<T> = { [hole in `hole${number}`]?: T | null }

/** How hard one pair of nines is from one tee: 3 black, 4 gold, 5 blue, 6 white, 7 red. */
export interface TeeRating {
  type: number
  diffNum?: number | string | null
  slope?: number | string | null
  /** Yards. */
  total?: number | string | null
}

/** What a golfer says about a hole, with the round that was played. */
export interface HoleTip extends Holes<number | string> {
  /** 1 to 9 of its nine. */
  hole?: number | null
  userName?: string | null
  avatar?: string | null
  /** Handicap. */
  chaDian?: number | string | null
  content?: string | null
  /** Joined by ",". */
  pic?: string | null
  total?: number | string | null
  /** The tee played from. */
  type?: number | null
}

export interface StrategyNine {
  name: string
  /** Type 1 holds pars, 2 indexes, 3 to 7 yards from a tee. */
  holeDiffNum?: (Holes<number | string> & { type: number })[] | null
  /** Type 1 holds pictures of fairways, others of greens. */
  pic?: (Holes<string> & { type: number })[] | null
  commentList?: HoleTip[] | null
}

export interface FairwayStrategy {
  courtList?: { site1Txt: string; site2Txt?: string | null; diffVO?: TeeRating[] | null }[] | null
  siteList?: StrategyNine[] | null
}

export interface FairwayCalls {
  /** The courses of a club. */
  'search/golf/getAlias': { ask: { id: number | string }; answer: { id: number; alias: string }[] }
  'search/golf/getFairwayStrategy': { ask: { id: number | string }; answer: FairwayStrategy }
}
