/** Marks of places are set by kinds of their own, where 2 is a hotel: they stand behind the kinds below. */
export const placeMark = (type: number) => 20 + type

/** What users have marked, by the kinds that the favourite calls name. */
export class Favourites {
  private readonly marked = new Map<number, Set<string>>()

  has = (userId: number | undefined, type: number, id: number | string) =>
    userId !== undefined && !!this.marked.get(userId)?.has(`${type} ${id}`)

  /** How many users have marked it. */
  count = (type: number, id: number) => [...this.marked.values()].filter(own => own.has(`${type} ${id}`)).length

  add(userId: number, type: number, id: number | string) {
    const own = this.marked.get(userId) ?? new Set()
    this.marked.set(userId, own.add(`${type} ${id}`))
  }

  remove(userId: number, type: number, id: number | string) {
    this.marked.get(userId)?.delete(`${type} ${id}`)
  }

  /** Of these things those that a user has marked, the latest first. */
  of<T extends { id: number }>(userId: number, type: number, things: T[]): T[] {
    const marks = [...(this.marked.get(userId) ?? [])].reverse()
    return marks.flatMap(mark => things.filter(({ id }) => mark === `${type} ${id}`))
  }
}

/** The first user has looked around for a while. */
export function sampleFavourites([me]: { id: number }[]) {
  const favourites = new Favourites()
  const marks: Record<number, number[]> = {
    1: [8, 20, 3, 5],
    2: [2, 1],
    3: [31, 32],
    4: [21, 22, 23],
    5: [2, 1],
    6: [3, 1],
    9: [1, 2],
  }
  for (const [type, ids] of Object.entries(marks)) for (const id of ids) favourites.add(me.id, Number(type), id)
  return favourites
}
