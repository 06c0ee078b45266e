/** Side matches within a game. */
export interface PkCalls {
  /** What is missing stays as it is stored. `holesOrder` are hole numbers in playing order. */
  'search/golf/pk/getGolfPkSave': { ask: { matchCode: string; holesOrder?: string }; answer: null }
  /** `hole1` is played in the place of `hole2`. */
  'search/golf/pk/updateHolePm': {
    ask: { matchCode: string; hole1: number | string; hole2: number | string }
    answer: null
  }
}
