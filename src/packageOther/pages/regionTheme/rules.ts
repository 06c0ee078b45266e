import type { RegionTheme, ThemeMonth } from '@/backend/regionTheme'

export type Month = ThemeMonth & { regionThemeListVO: [RegionTheme, ...RegionTheme[]] }

/** A month without themes has nothing to show. */
export const monthsWithThemes = (months: ThemeMonth[] | null) =>
  (months ?? []).filter((month): month is Month => Boolean(month.regionThemeListVO?.length))

/**
 * Which month and theme the page opens with. A theme that was asked for is found in whatever month it stands, in the
 * wanted one if it is there too; without one it is the wanted month's first.
 */
export function firstTheme(months: Month[], wantedMonth: number, id: number) {
  const wanted = Math.max(
    0,
    months.findIndex(({ month }) => Number(month) === wantedMonth),
  )
  const themeIn = (index: number) => months[index].regionThemeListVO.findIndex(theme => Number(theme.id) === id)
  const monthIndex = id > 0 ? [wanted, ...months.keys()].find(index => themeIn(index) >= 0) : undefined
  return monthIndex === undefined
    ? { monthIndex: wanted, themeIndex: 0 }
    : { monthIndex, themeIndex: themeIn(monthIndex) }
}
