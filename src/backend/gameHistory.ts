import type { PageResult } from '.'
import type { GameState } from './game'

/** A game that the user has a place in. */
export interface GolfHistoryEntry {
  matchCode: string
  golfName?: string | null
  address?: string | null
  latitudeGd?: number | string | null
  longitudeGd?: number | string | null
  state: GameState
  /** "A场": the nines played first and second. */
  parName1?: string | null
  parName2?: string | null
  /** "yyyy-MM-dd" and "HH:mm" or "HH:mm:ss" */
  matchDate?: string | null
  matchTime?: string | null
  /** In the order of their places. `type` is the tee: 3 black, 4 gold, 5 blue, 6 white, 7 red. */
  indexGolfRecordUserVOS?:
    | {
        type?: number | string | null
        headPortrait?: string | null
        realName?: string | null
        name?: string | null
      }[]
    | null
}

/** Somebody the user has played with; a handicap of 0 is none. */
export interface HandicapEntry {
  headPortrait?: string | null
  name?: string | null
  chaDian?: number | null
}

export interface FootprintEntry {
  city?: string | null
  showPic?: string | null
  name?: string | null
  price?: number | string | null
}

/** The user's games so far. */
export interface GameHistoryCalls {
  /** Of a month, or of one day; `golfId` "0" stands for all courses. A list ends with an empty page. */
  'user/centre/getGolfHistoryList': {
    ask: { year: string; month: string; day?: string; pageNum: number; golfId?: string }
    answer: PageResult<GolfHistoryEntry>
  }
  /** The days of a month that have games. */
  'user/centre/getGolfHistoryIsExist': { ask: { year: string; month: string }; answer: string[] }
  'search/golf/getUserHandicap': { ask: { pageNum: number; name: string }; answer: PageResult<HandicapEntry> }
  'user/centre/getUserFootprintList': { ask: { page: number }; answer: PageResult<FootprintEntry> }
}
