import { Payables } from './payables'
import { users } from './users'

/** All that the stand-in backend knows, dated from `today` and the same at every start. */
export function createWorld(today: string) {
  return { today, users: users(), sessions: new Map<string, number>(), payables: new Payables() }
}

export type World = ReturnType<typeof createWorld>
