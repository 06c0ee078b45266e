/** A player as the scorecards hand him on to the pages of side matches. */
export interface PkPlayer {
  name: string
  /** Empty or missing while the game is not stored. */
  matchCode?: string | null
  userId: number
  headPortrait?: string | null
  /** Tee: "3" black, "4" gold, "5" blue, "6" white, "7" red. */
  type?: string | null
  chaDian?: number | string | null
  /** The place in the game. */
  id?: number
}

/** What a rule calls by number, with the name to show. */
export interface PkOption {
  id: number
  name: string
}

/** A kind of side match. */
export interface PkType extends PkOption {
  describe?: string | null
  /** 0: in internal test, cannot be chosen. */
  state?: number | null
}

type Place = 1 | 2 | 3 | 4
type Par = 3 | 4 | 5
type Numbers = `userId${Place}` | `pointspreadType${Place}` | `hole${Par}LetrodType${Place}`
type Texts =
  | `headPortrait${Place}`
  | `userName${Place}`
  | `pointspreadType${Place}Txt`
  | `hole${Par}LetrodType${Place}Txt`
  | `letrodType${Place}`

/**
 * A side match of a game: who plays for what. Lists of ticked codes are read by their digits, since they are stored as
 * "1,2,3" and as "1,2,3,".
 */
export interface PkRule
  extends
    Partial<Record<Numbers, number | null>>,
    Partial<Record<Texts, string | null>>,
    Partial<Record<`pointSpread${Place}`, number | string | null>> {
  /** 0 while it is not stored. */
  id: number
  type: number | string
  typeTxt?: string | null
  /** Summary without and with the names of the players. */
  title?: string | null
  title2?: string | null
  show?: string | null
  unchange?: number
  basicUnit?: number | string | null
  /** How many take part. */
  number?: number | null
  /** Hole numbers, "1,2,…", and how many they are. */
  validHoles?: string | null
  num?: number | null
  /** The same as 18 flags. */
  validHoleList?: number[] | null
  /** Rewards for strokes and for holes. */
  rewardTypeRf?: number | null
  rewardTypeRfTxt?: string | null
  rewardTypeRg?: number | null
  rewardTypeRgTxt?: string | null
  nyjlTypeId?: number | null
  /** What becomes of a tied hole, and who gets it. */
  topholeType?: number | null
  topholeTypeTxt?: string | null
  topholeRewardType?: number | null
  topholeRewardTypeTxt?: string | null
  dddyTypeId?: number | null
  /** When one player pays for his whole side. */
  bdTypeId?: number | null
  bdNeedWin?: string | null
  /** Sides: 0 fixed, 1 new on every hole, with the pair that stays together or apart. */
  fzTypeId?: number | null
  fzUserId1?: number | null
  fzUserId2?: number | null
  /** One against the others: 1 the best, 2 the second, 3 with four players. */
  ddzType?: number | null
  lsPkTypeId?: number | null
  lsPkType123?: string | null
  /** What losers pay into the common pot: 0 nothing, 1 for so many holes, 2 up to so many points. */
  gpgxTypeId?: number | null
  gpgxTypeVal?: number | null
  gpgxChouType?: number | string | null
}

/** The side matches of a game and what they all share. */
export interface PkSettings {
  matchCode: string
  /** Hole numbers in playing order, and those that count for no side match: "1,2,…". */
  holesOrder: string
  noPkHoles: string
  /** 0: only for who takes part, 1: for everybody, -1: nothing chosen. */
  isPrivate: number | string
  ruleList: PkRule[]
  unchange?: number
  /** User ids in starting order. */
  chuFaPaiMing: string
  /** 1 after the order has been drawn. */
  isRandom: number
}

interface Nine {
  id: number
  /** "A场" */
  site?: string | null
}

export interface StoredPkSettings extends Partial<{ [Name in keyof PkSettings]: PkSettings[Name] | null }> {
  golfParInfoVO1?: Nine | null
  golfParInfoVO2?: Nine | null
}

type OfPlace = `score${Place}` | `totalScore${Place}` | `user${Place}Team` | `user${Place}IsBd`

/** A hole, or "贡献" or "总分" below the holes. */
export interface PkScoreRow extends Partial<Record<OfPlace, number | null>> {
  hole: string
  /** 1 when the hole was tied. */
  isDd?: number | null
}

export interface PkScoreSheet {
  userList?: { userName?: string | null }[] | null
  typeList?: { id: number; title?: string | null }[] | null
  scoreList?: { id: number; itemList?: PkScoreRow[] | null }[] | null
}

/** Side matches within a game. */
export interface PkCalls {
  'search/golf/pk/getGolfPk': { ask: { matchCode: string }; answer: StoredPkSettings | null }
  'search/golf/pk/getGolfPkType': { ask: object; answer: PkType[] }
  /** What is missing stays as it is stored. */
  'search/golf/pk/getGolfPkSave': { ask: { matchCode: string } & Partial<PkSettings>; answer: null }
  'search/golf/pk/delGolfPkRule': { ask: { id: number; matchCode: string }; answer: null }
  'search/golf/pk/getGolfPkScore': { ask: { matchCode: string }; answer: PkScoreSheet }
  /** `hole1` is played in the place of `hole2`. */
  'search/golf/pk/updateHolePm': {
    ask: { matchCode: string; hole1: number | string; hole2: number | string }
    answer: null
  }

  /** What a rule of a type may choose from. */
  'search/golf/pk/getGolfPkPointspread': { ask: { id: number | string }; answer: PkOption[] }
  'search/golf/pk/getGolfPkTophole': { ask: { id: number | string }; answer: PkOption[] }
  'search/golf/pk/getGolfPkTopholeReward': { ask: { id: number | string }; answer: PkOption[] }
  /** `rwType` 1 for strokes, 2 for holes. */
  'search/golf/pk/getGolfPkReward': { ask: { pkType: number | string; rwType: number | string }; answer: PkOption[] }
  'search/golf/pk/getGolfPkLetrod': { ask: { holePar: number | string; pkType: number | string }; answer: PkOption[] }
}
