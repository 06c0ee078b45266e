import type { BattleFigures, BattleMetric } from '@/backend/records'
import { twoDigits } from '@/rules/days'

/** "2025-01" follows "2024-12". */
export function monthBefore(month: string) {
  const [year, number] = month.split('-').map(Number)
  return number > 1 ? `${year}-${twoDigits(number - 1)}` : `${year - 1}-12`
}

/** What is compared, a card each; the last group also shows averages per round. */
export const metrics: { caption: string; field: BattleMetric }[][] = [
  [
    { caption: '平均成绩', field: 'averageScore' },
    { caption: '总场次', field: 'totalGames' },
    { caption: '打过的球场', field: 'golfCount' },
  ],
  [
    { caption: '6字头', field: 'sixCount' },
    { caption: '7字头', field: 'sevenCount' },
    { caption: '8字头', field: 'eightCount' },
    { caption: '9字头', field: 'nineCount' },
    { caption: '三轮车', field: 'tenCount' },
  ],
  [
    { caption: '小鸟', field: 'birdCount' },
    { caption: '鹰', field: 'eagleCount' },
    { caption: '信天翁', field: 'albatrossCount' },
    { caption: 'PAR', field: 'parCount' },
    { caption: '爆洞(双PAR)', field: 'doubleParCount' },
  ],
]

type Figure = number | string | null | undefined
export const figure = (value: Figure) => Number(value) || 0

/** The user's part of both values, in percent. */
export function share(own: Figure, other: Figure) {
  const all = figure(own) + figure(other)
  return all ? (figure(own) / all) * 100 : 50
}

/** One decimal; half a tenth goes up. */
export function perRound(value: Figure, rounds: BattleFigures['totalGames']) {
  const average = figure(rounds) ? figure(value) / figure(rounds) : 0
  return average.toFixed(1)
}
