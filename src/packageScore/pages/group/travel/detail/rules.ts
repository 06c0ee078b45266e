import type { GroupTrip, TripUser } from '@/backend/groupTrips'
import { addDays, monthDay } from '@/rules/days'

/** People who play together; free places are empty. */
export interface TripGroup {
  group: number
  members: Partial<TripUser>[]
}

/** Where the user would like to play. */
export interface Slot {
  group: number
  index: number
}

const free = (count: number): Partial<TripUser>[] => Array.from({ length: Math.max(0, count) }, () => ({}))

/** Everybody in the group that he has joined, and one more group for whoever wants to start it. */
export function groupsOf(members: NonNullable<GroupTrip['members']>): TripGroup[] {
  const groups: TripGroup[] = []
  for (const { group, user } of members) {
    const known = groups.find(one => one.group === group)
    if (known) known.members.push(user ?? {})
    else groups.push({ group, members: [user ?? {}] })
  }
  groups.push({ group: Math.max(0, ...groups.map(({ group }) => group)) + 1, members: [] })
  return groups.map(({ group, members }) => ({ group, members: [...members, ...free(4 - members.length)] }))
}

export function isFree(groups: TripGroup[], { group, index }: Slot) {
  const place = groups.find(one => one.group === group)?.members[index]
  return Boolean(place && !place.id)
}

/** The day of a trip by its place in it, as 1-5. */
export const dayOfTrip = (startDate: string | null | undefined, index: number) =>
  startDate ? monthDay(addDays(startDate, index)) : ''
