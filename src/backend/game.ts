import type { PageResult } from '.'

/** 0 not started, 1 going on, 2 ended, 3 deleted. Only the backend starts a game. */
export type GameState = 0 | 1 | 2 | 3

/** Nine holes: `hole1` to `hole9` are their pars, as numbers or texts. */
export interface ParSet extends Partial<Record<`hole${number}`, number | string | null>> {
  id?: number
  /** "A场" */
  site?: string | null
  name?: string | null
}

/** How one player played one hole. */
export interface HoleStat {
  /** 1 to 18 */
  hole: number
  /** Strokes, and how many of them were putts and penalties. */
  gross?: number | null
  pushRod?: number | null
  penaltyStroke?: number | null
  /** Where the tee shot went: 0 left, 1 middle, 2 right, 3 bunker, 4 second cut, 5 rough, 6 water, 7 trees. */
  openBall?: number | null
}

/** A player of a game. `hole1` to `hole18` are relative to par; null where nothing is recorded. */
export interface PlayerRecord extends Partial<Record<`hole${number}`, number | null>> {
  /** The place in the game, which all that is written names. */
  id: number
  userId: number
  userName?: string | null
  headPortrait?: string | null
  /** Tee: "3" black, "4" gold, "5" blue, "6" white, "7" red. */
  type?: string | null
  matchCode?: string | null
  chaDian?: number | string | null
  /** JSON: a list of `HoleStat`. */
  specialityJson?: string | null
}

/** Who is on which side on one hole. */
export interface PkTeamSplit extends Partial<
  Record<`user${1 | 2 | 3 | 4}Id` | `user${1 | 2 | 3 | 4}Team`, number | string | null>
> {
  holeNum: number | string
}

/** Points on one hole, by the place of the player in the game. */
export interface PkHoleScore extends Partial<Record<`score${1 | 2 | 3 | 4}`, number | null>> {
  hole: number | string
}

export interface GolfRecordInfo {
  matchCode: string
  gameName?: string | null
  /** "yyyy-MM-dd" and "HH:mm" */
  matchDate?: string | null
  matchTime?: string | null
  state: GameState
  /** The court played, and the club that it belongs to. */
  golfId?: number
  pid?: number
  golfName?: string | null
  /** How many courts the club has. */
  severalCount?: number | null
  latitude?: number | string | null
  longitude?: number | string | null
  address?: string | null
  /** Holes 1 to 9 and 10 to 18. A game over nine holes has no second nine. */
  golfParInfoVO1?: ParSet | null
  golfParInfoVO2?: ParSet | null
  /** "B5,B6,…": nine and hole in playing order. */
  holeOrder?: string | null
  golfRecordDTOS?: PlayerRecord[] | null
  /** 1 when the user has made the game, plays in it, is a caddie of it. */
  isAddUser?: number | null
  isCyz?: number | null
  isQt?: number | null
  lookerTotal?: number | null
  lookerList?: { headPortrait?: string | null; userName?: string | null }[] | null
  /** How many questionnaires the user has answered about this game. */
  questionnaireSurvey?: number | null
  /** Above 0 while the starting order can be drawn. */
  pkRankingState?: number | null
  listTPM?: PkTeamSplit[] | null
  golfPkScoreListItemVOS?: PkHoleScore[] | null
  gamePkScore?: number[] | null
  gamePkScoreGpgx?: number[] | null
  weather?: {
    /** "低温 18℃" */
    low?: string | null
    high?: string | null
    tem?: number | string | null
    type?: string | null
    pressure?: number | string | null
    fengxiang?: string | null
    fengli?: string | null
    win_meter?: string | null
  } | null
  hitBallRuleTxt?: string | null
  puttingGreenSpeed?: number | string | null
  speakTotal?: number | null
  hideChat?: number | boolean | null
}

/** A player in game setup. */
export interface GamePlayer {
  userId: number
  userName?: string | null
  headPortrait?: string | null
  /** The place in the stored game; 0 or missing while it is not stored. */
  userGolfRecordId?: number | null
  type?: string | null
  /** 0 a man, 1 a woman */
  sex?: number | string | null
}

/** What game setup starts with and sends back whole. */
export interface GameSetup {
  /** Null or empty for a new game. */
  matchCode?: string | null
  gameName?: string | null
  /** The court. */
  golfId?: number | null
  golfName?: string | null
  childNumber?: number | null
  parList?: ParSet[] | null
  parId1?: number | string | null
  parId2?: number | string | null
  /** "A场/B场" */
  parName?: string | null
  /** Hole numbers in playing order: "12,13,…". */
  holesOrder?: string | null
  userList?: GamePlayer[] | null
  gradeId?: number | null
  matchDate?: string | null
  matchTime?: string | null
  /** 1: watching needs the code `random`. */
  privacyType?: number | null
  random?: number | string | null
  playerNewsType?: number | null
  enterContestType?: number | null
  joinTheGameType?: number | null
  chatSpeechType?: number | null
  hitBallRule?: number | null
  /** 0 for somebody's first game. */
  matchNum?: number | null
}

export interface GameOrder {
  golfOrderId: number
  orderCode: string
  golfName: string
  /** The club and the court. */
  pid: number
  golfId: number
  reserveDate: string
  reserveTime?: string | null
  orderPlayerVOS?: GamePlayer[] | null
}

export interface GameCourse {
  id: number
  name: string
  logo?: string | null
  childNumber?: number | null
  /** The only court of a club that has one. */
  childId?: number | null
  childName?: string | null
  /** 1 for the one that is chosen already. */
  select?: number | null
}

export interface GameChatMessage {
  id: number
  userId: number
  userName?: string | null
  headPortrait?: string | null
  message: string
  /** "yyyy-MM-dd HH:mm:ss" */
  redisTime: string
  /** Above 0 when the message tells of a prize. */
  couponNum?: number | null
}

/** Something said in one of several games. */
export interface GameActivityMessage extends GameChatMessage {
  matchCode: string
}

/** A player and his figure in one game. */
export interface RankingEntry {
  headPortrait?: string | null
  name: string
  num?: number | string | null
  /** Among eagles: above 0 for a hole in one. */
  isHio?: number | string | null
  matchCode: string
}

/** Who wrote which score, newest first. */
export interface ScoreEntryLog {
  updateTime: string
  hole: number | string
  /** Null for the first entry. */
  beforeCount?: number | null
  afterCount?: number | null
  updateUser?: string | null
  addUser?: string | null
}

export interface TodayGame {
  id: number
  matchCode: string
  golfName: string
  /** Metres */
  distance: number
  privacyType: number
  random?: number | string | null
  /** Above 0: the user may watch unseen. */
  isAdmin?: number | null
  indexGolfRecordUserVOS?: { headPortrait?: string | null; name: string }[] | null
  popularity?: number | null
}

interface OfGame {
  matchCode: string
}

/** Games and their scorecards. */
export interface GameCalls {
  /** An invitation card made during setup knows only its `wxCode`. `isAdmin` 1 asks to watch unseen. */
  'search/golf/game/getGolfRecordInfo': {
    ask: { matchCode?: string; isAdmin?: number | string; wxCode?: string }
    answer: GolfRecordInfo
  }
  /** `hole` is the number of the hole, `holeNum` its strokes. */
  'search/golf/game/updateGolfRecordScore': {
    ask: OfGame & { userList: { id: number; hole: number; holeNum: number }[] }
    answer: null
  }
  /** `userId` null stands for the user. */
  'search/golf/game/updateGolfSpecialityJson': {
    ask: OfGame & Required<Omit<HoleStat, 'hole'>> & { hole: number; userId: number | string | null }
    answer: null
  }
  /** Tees, or the state of the game, or `exit` 1 to leave it. */
  'search/golf/game/updateGolfRecord': {
    ask: OfGame & { userList?: { id: number; type: string }[]; state?: number; exit?: 1 }
    answer: null
  }
  /** Without `userId` the user joins. */
  'search/golf/game/addNewGolfRecord': { ask: OfGame & { userId?: number | string }; answer: null }
  /** The user becomes the caddie of these players: "12,31". */
  'search/golf/game/addNewGolfRecordQt': { ask: OfGame & { userIds: string }; answer: null }
  /** `key` is the game's code. */
  'search/golf/game/updateGolfRecordShareState': { ask: { key: string }; answer: null }

  /** For a club (`golfId`), a court (`id`) or a game that is to be changed. */
  'search/golf/game/setDefault': {
    ask: { golfId?: number | string; matchCode?: string; id?: number | string }
    answer: GameSetup
  }
  /** Makes a game or changes it, and answers with its code. */
  'search/golf/game/addGolfRecord': {
    ask: GameSetup & { delUserGolfRecordIds?: number[]; wxCode?: string; orderCode?: string }
    answer: string
  }
  /** Clubs, or the courts of the club `golfId`. */
  'search/golf/game/getGolfParentAndChild': {
    ask: { key?: string; golfId: number | string; pageNum: number; pageSize: number }
    answer: PageResult<GameCourse>
  }
  'search/golf/game/getGolfPar': { ask: { id: number | string }; answer: ParSet[] }
  'search/golf/getUserGolfOrderList': { ask: object; answer: GameOrder[] }

  /** What was said in the last `time` milliseconds, newest first. */
  'search/golf/game/getSpeakList': { ask: OfGame & { time: number }; answer: GameChatMessage[] }
  /** Without a `matchCode`: what was said in any game. */
  'search/golf/game/getMsgList': { ask: OfGame & { time: number }; answer: GameActivityMessage[] }
  /** `type`: 1 strokes, 2 eagles, 3 birdies, 4 watchers. */
  'search/golf/getCompetitionRanking': { ask: { pageNum: number; type: number }; answer: PageResult<RankingEntry> }
  'search/golf/game/sendSpeak': { ask: OfGame & { speak: string }; answer: null }
  /** `dto` is the game's code. */
  'search/golf/getGolfRecordLog': { ask: { dto: string; pageNum: number }; answer: PageResult<ScoreEntryLog> }

  'search/golf/getGolfToday': {
    ask: { province?: string; pageNum: number; golfId?: number | string }
    answer: PageResult<TodayGame>
  }
  'search/golf/getGolfTodayProvince': { ask: object; answer: { province: string; num: number }[] }

  /** About the caddie or the greens of a game. */
  'user/centre/addQuestionnaireSurvey': {
    ask: OfGame & {
      evaluate?: string
      caddieGrade?: string
      caddieCode?: string
      label?: string
      speed?: number | string
      state?: string
    }
    answer: null
  }
  'user/centre/getQuestionnaireLabel': { ask: object; answer: { list: string[] } }
}
