import type { FollowedNines } from '@/backend/weather'
import type { Course } from './courses'
import { ninesOf } from './games'

export interface Follow extends FollowedNines {
  id: number
  userId: number
}

/** The courses whose weather users follow, the latest first. */
export class Follows {
  private all: Follow[] = []
  private lastId = 600

  of = (userId?: number) => this.all.filter(follow => follow.userId === userId)

  /** A course is followed once: another pair of nines takes the place of the old one. */
  add(userId: number, nines: FollowedNines) {
    const others = this.all.filter(follow => follow.userId !== userId || follow.golfId !== nines.golfId)
    this.all = [{ ...nines, id: ++this.lastId, userId }, ...others]
  }

  change(id: number, nines: FollowedNines) {
    this.all = this.all.map(follow => (follow.id === id ? { ...follow, ...nines } : follow))
  }

  remove(id: number) {
    this.all = this.all.filter(follow => follow.id !== id)
  }
}

/** The first user follows a course by the sea and one in the hills. */
export function sampleFollows([me]: { id: number }[], clubs: Course[]) {
  const follows = new Follows()
  for (const { courts } of [clubs[6], clubs[2]]) {
    const [front, back] = ninesOf(courts[0])
    const nines = { parId1: front.id, parId1Name: front.site, parId2: back.id, parId2Name: back.site }
    follows.add(me.id, { golfId: courts[0].id, ...nines })
  }
  return follows
}
