import { daysBetween, localDate } from '@/rules/days'
import type { ChosenCourse } from '@/rules/tripDays'

type Start = Pick<ChosenCourse, 'startDate' | 'startTime'>

const leastApart = 4.5 * 3600_000
const day = 24 * 3600_000
const startOf = ({ startDate, startTime }: Start) => localDate(`${startDate} ${startTime}`).getTime()

const spread = '套票不可拆分使用，入住当天或次日打球'

/** Rounds of one trip lie more than four and a half hours apart, and on days that follow each other. */
export function roundsRefused(rounds: Start[]): string | undefined {
  const inOrder = [...rounds].sort((one, other) => startOf(one) - startOf(other))
  for (const [index, later] of inOrder.entries()) {
    const earlier = inOrder[index - 1]
    if (!earlier) continue
    if (startOf(later) - startOf(earlier) <= leastApart) return '打球时间间隔必须大于4.5小时'
    if (daysBetween(earlier.startDate, later.startDate) > 1) return '打球时间必须为相连天数'
  }
  return undefined
}

/** Nights lie around the rounds: `rounds` and `nights` are their days. */
export function nightsRefused(rounds: string[], nights: string[]): string | undefined {
  if (!rounds.length || !nights.length) return undefined
  const [[firstRound, lastRound], [firstNight, lastNight]] = [rounds, nights].map(days => {
    const inOrder = [...days].sort()
    return [inOrder[0], inOrder.at(-1)!]
  })
  const apart = [
    daysBetween(firstNight, firstRound),
    daysBetween(lastRound, firstNight),
    daysBetween(lastRound, lastNight),
  ]
  return apart.some(days => days > 1) ? spread : undefined
}

/** One stay for all rounds: no more than 24 hours between it and the first or the last of them. */
export function stayRefused(rounds: Start[], stay: Start): string | undefined {
  const moments = rounds.map(startOf)
  const at = startOf(stay)
  return Math.min(...moments) - at > day || at - Math.max(...moments) > day ? spread : undefined
}
