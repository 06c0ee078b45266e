/** What a season is good for. */
export interface RegionTheme {
  id: number
  title: string
  /** "#4E8063" */
  color?: string | null
  pic?: string | null
  remark?: string | null
}

export interface ThemeMonth {
  /**
   * May come as text, so convert it before comparing: "5" === 5 is false.
   */
  month: number | string
  /**
   * Can be null or missing, so fall back to an empty list before looping.
   */
  regionThemeListVO?: RegionTheme[] | null
}

export interface RegionThemeCalls {
  'search/regionTheme/monthTitleList': { ask: object; answer: ThemeMonth[] }
}
