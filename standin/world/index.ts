import { courses } from './courses'
import { Payables } from './payables'
import { TeeSheets } from './teeSheets'
import { users } from './users'

/** All that the stand-in backend knows, dated from `today` and the same at every start. */
export function createWorld(today: string) {
  const clubs = courses()
  return {
    today,
    users: users(),
    sessions: new Map<string, number>(),
    courses: clubs,
    teeSheets: new TeeSheets(clubs),
    payables: new Payables(),
  }
}

export type World = ReturnType<typeof createWorld>
