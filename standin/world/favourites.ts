/** What users have marked, by the kinds that the favourite calls name. */
export class Favourites {
  private readonly marked = new Map<number, Set<string>>()

  has = (userId: number | undefined, type: number, id: number | string) =>
    userId !== undefined && !!this.marked.get(userId)?.has(`${type} ${id}`)

  add(userId: number, type: number, id: number | string) {
    const own = this.marked.get(userId) ?? new Set()
    this.marked.set(userId, own.add(`${type} ${id}`))
  }

  remove(userId: number, type: number, id: number | string) {
    this.marked.get(userId)?.delete(`${type} ${id}`)
  }
}
