import { expect, it } from 'vitest'
import { firstTheme, monthsWithThemes } from './rules'

const theme = (id: number) => ({ id, title: `主题${id}` })
const months = monthsWithThemes([
  { month: 5, regionThemeListVO: [theme(1), theme(2)] },
  { month: 6, regionThemeListVO: [] },
  { month: '07', regionThemeListVO: [theme(2), theme(3)] },
  { month: 12, regionThemeListVO: [theme(4), theme(3)] },
])

it.each([
  { rule: 'the month of the calendar', month: 7, id: 0, opens: [1, 0] },
  { rule: 'the theme in that month', month: 7, id: 3, opens: [1, 1] },
  { rule: 'the theme in another month', month: 7, id: 4, opens: [2, 0] },
  { rule: 'a theme that has gone', month: 12, id: 9, opens: [2, 0] },
  { rule: 'a month without themes', month: 6, id: 0, opens: [0, 0] },
])('opens with $rule', ({ month, id, opens: [monthIndex, themeIndex] }) =>
  expect(firstTheme(months, month, id)).toEqual({ monthIndex, themeIndex }),
)
