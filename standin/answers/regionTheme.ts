/*
 * Builds twelve entries, one per month, each listing the themes whose months include it; a theme
 * can appear in several, and a month can be empty.
 */
import type { RegionThemeCalls } from '@/backend/regionTheme'
import type { Answers } from '../answer'
import { themes } from '../world/themes'

export const regionTheme: Answers<RegionThemeCalls> = {
  'search/regionTheme/monthTitleList': () =>
    Array.from({ length: 12 }, (_, index) => ({
      month: index + 1,
      regionThemeListVO: themes
        .filter(({ months }) => months.includes(index + 1))
        .map(({ id, title, color, pic, remark }) => ({ id, title, color, pic, remark })),
    })),
}
