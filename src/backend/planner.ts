/** A city that the planner offers; `checked` ones are chosen from the start. */
export interface PlannerCity {
  name: string
  checked?: boolean | number | null
}

/** What cities sell, and what there is to see. */
export interface CitySellLists {
  golfSellList?: { id: number; name: string }[] | null
  setMealList?: { name: string }[] | null
  scenicSpotList?: { id: number; name: string }[] | null
}

export interface PlannerCalls {
  'search/golf/getRecommendCity': { ask: { prompt: string }; answer: PlannerCity[] }
  'search/golf/getCityAround': { ask: { city: string }; answer: PlannerCity[] }
  /** No city: suggestions from anywhere, other ones each time. */
  'search/golf/getGolfSetMealSellByCity': { ask: { size: number; city: string[] }; answer: CitySellLists }
}
