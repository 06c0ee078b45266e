import type { RecordsPage } from '.'

/** One hole of a finished round, in playing order. */
export interface RecordedHole {
  hole: number | string
  par?: number | string | null
  /** Strokes, and how many of them were putts and penalties. */
  gross?: number | string | null
  pushRod?: number | string | null
  penaltyStroke?: number | string | null
  /** Relative to par. */
  value?: number | string | null
  /** Where the tee shot went: a place in `teeShots`. */
  openBall?: number | string | null
}

export interface HistoricalGame {
  matchCode: string
  matchDate?: string | null
  /** "HH:mm" or "HH:mm:ss" */
  matchTime?: string | null
  weather?: string | null
  heat?: number | string | null
  wind?: number | string | null
  gameName?: string | null
  puttingGreenSpeed?: number | string | null
  /** Both nines, relative to par. */
  par1Value?: number | string | null
  par2Value?: number | string | null
  /** The pars of both nines. */
  total?: number | string | null
  total2?: number | string | null
  holeList?: RecordedHole[] | null
}

/** 0 achievements, 1 friends, 2 places */
export type BadgeKind = 0 | 1 | 2

export interface BadgeSummary {
  headPortrait?: string | null
  name?: string | null
  gradeName?: string | null
  achievementBadge?: number | null
  socialBadge?: number | null
  footprintBadge?: number | null
  /** How many of all users have fewer, in percent. */
  percent?: number | string | null
}

export interface BadgeRecord {
  /** A picture of the interface, and its size in rpx. */
  url?: string | null
  width?: number | string | null
  height?: number | string | null
  /** 1: the user has it. */
  badgeState: number
  title?: string | null
  /** What earns it; "\n" as two characters breaks the line. */
  remarks?: string | null
  num?: number | null
  ruleNum?: number | null
  pullingTime?: string | null
}

/** How often the user has played in a region, and on how many courses that is possible. */
export interface RegionCount {
  name: string
  value?: number | string | null
  provinceCount?: number | string | null
}

export interface FootprintSummary {
  completeGolfCount?: number | null
  golfCount?: number | null
  /** How many of all users have seen less, in percent. */
  percentage?: number | string | null
  provinceCount?: number | null
  headPortrait?: string | null
  name?: string | null
}

export interface FootprintCourse {
  id: number
  name?: string | null
  /** 1 can be marked as played, 2 has been played, anything else is neither. */
  state?: number | null
}

/** The whole country, or one province. */
type Region = { province?: string; switchState?: number }
type Sharer = { pageNum: number; userId: number | string }

type Numbers = (number | string)[] | null

/** One entry a round, the latest first. */
export interface ProgressCurve {
  totalGsList?: Numbers
  standardCount?: Numbers
  bojiCount?: Numbers
  doubleBojiCount?: Numbers
  plus3Count?: Numbers
  plus4Count?: Numbers
  birdList?: Numbers
  eagleList?: Numbers
  parrotList?: Numbers
  threeHoleList?: Numbers
  fourHoleList?: Numbers
  fiveHoleList?: Numbers
}

type ShotRate = 'openBallOnBall' | 'openBallRight' | 'standardOnGolfer' | 'obErrorRate' | 'golfer2Push' | 'openBallLeft'
type HoleCount =
  | 'standardCount'
  | 'bojiCount'
  | 'doubleBojiCount'
  | 'plus3Count'
  | 'plus4Count'
  | 'birdCount'
  | 'eagleCount'
  | 'parrotCount'

export interface AnnualSummary extends Partial<
  Record<HoleCount | ShotRate | 'bestPar' | 'worstPar' | 'averagePar', number | string | null>
> {
  year?: number | string | null
  quarter?: number | string | null
  /** One entry a quarter. */
  bestParList?: (number | string | null)[] | null
  worstParList?: (number | string | null)[] | null
  averageParList?: (number | string | null)[] | null
}

/** `ranking` is missing until the user has finished a round. */
export interface FriendStatistics {
  ranking?: number | null
  linkManList?: FriendFigures[] | null
}

export interface FriendFigures {
  /** The friendship. */
  id: number
  userId: number
  name?: string | null
  userName?: string | null
  remark?: string | null
  cardCount?: number | string | null
  cardAvg?: number | string | null
  cardBest?: number | string | null
  cardWorst?: number | string | null
}

export type BattleMetric =
  | 'averageScore'
  | 'totalGames'
  | 'golfCount'
  | 'sixCount'
  | 'sevenCount'
  | 'eightCount'
  | 'nineCount'
  | 'tenCount'
  | 'birdCount'
  | 'eagleCount'
  | 'albatrossCount'
  | 'parCount'
  | 'doubleParCount'

export interface BattleFigures extends Partial<Record<BattleMetric, number | string | null>> {
  bestScore?: number | string | null
  bestScoreGolf?: string | null
  bestScoreTime?: string | null
  worstScore?: number | string | null
  worstScoreGolf?: string | null
  worstScoreTime?: string | null
}

/** What became of the rounds. */
export interface RecordCalls {
  /** Ends with an empty page. */
  'user/centre/getGolfHistoricalList': {
    ask: { pageNum: number; pageSize: number }
    answer: { list: HistoricalGame[] }
  }
  'user/badge/details': { ask: object; answer: BadgeSummary }
  /** Lights what has been earned meanwhile. */
  'user/badge/active': { ask: object; answer: null }
  'user/badge/list': {
    ask: { pageNum: number; pageSize: number; type?: BadgeKind; badgeState?: 0 | 1 }
    answer: RecordsPage<BadgeRecord>
  }
  'search/golf/getProvinceList': { ask: { type: 1 }; answer: string[] }
  'search/golfFootprint/getMatchProvinceByUserId': { ask: Region | Sharer; answer: RegionCount[] }
  'search/golfFootprint/detail': { ask: Region | Sharer; answer: FootprintSummary }
  'search/golfFootprint/list': { ask: Region; answer: FootprintCourse[] }
  'search/golfFootprint/golfUserIdByFootprintList': { ask: Sharer; answer: { id: number; name?: string | null }[] }
  'search/golfFootprint/add': { ask: { id: number }; answer: null }
  /** `dto` is "中国" or a province; `json` its outline as GeoJSON. */
  'search/golfFootprint/golfFootprintMap': { ask: { dto: string }; answer: { json: string } }
  /** Nothing for somebody without a finished round. */
  'user/centre/getProgressCurve': { ask: object; answer: ProgressCurve | null }
  'user/centre/getAnnualSummary': { ask: object; answer: AnnualSummary | null }
  'user/centre/getUserStatistics': { ask: object; answer: FriendStatistics }
  /** Months as "yyyy-MM", both included. */
  'user/centre/battleAnalysis': {
    ask: { startTime: string; endTime: string; battleUserId: string }
    answer: { battleUser: BattleFigures; battleEnemy: BattleFigures }
  }
}
