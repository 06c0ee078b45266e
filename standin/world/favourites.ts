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

  /** The ids of one kind, the latest first. */
  of(userId: number, type: number) {
    const own = [...(this.marked.get(userId) ?? [])].reverse()
    return own.filter(mark => mark.startsWith(`${type} `)).map(mark => mark.slice(String(type).length + 1))
  }
}
