import type { UserGrade, UserIndex } from '@/backend/user'

export interface Dial {
  /** The points that the dial shows: those at which the user's grade begins, at least. */
  realIntegral: number
  /** Those of the highest grade. */
  all: number
  isSuper: boolean
  /** The turn of the ring: 45 shows no gold, -135 nothing else. */
  turnOfDial: number
  grades: (UserGrade & { reach: boolean })[]
}

export function dialOf({ grade, integral, userGradeVOS }: UserIndex): Dial {
  const ladder = userGradeVOS ?? []
  const own = Number(grade) || 0
  const points = Number(integral) || 0
  const top = ladder.reduce<UserGrade | undefined>(
    (best, step) => (best && best.grade >= step.grade ? best : step),
    undefined,
  )
  const realIntegral = Math.max(points, ladder.find(step => step.grade === own)?.maxIntegral ?? 0)
  const all = top?.maxIntegral ?? 0
  return {
    realIntegral,
    all,
    isSuper: Boolean(top) && (realIntegral >= all || own >= top!.grade),
    turnOfDial: all > 0 ? Math.max(-136, 45 - (180 * realIntegral) / all) : 45,
    grades: ladder.map(step => ({ ...step, reach: step.grade <= own })),
  }
}
