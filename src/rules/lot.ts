/** `count` different entries by lot, in the order in which they were drawn. */
export function drawn<T>(list: T[], count: number, random = Math.random) {
  const left = [...list]
  return Array.from(
    { length: Math.min(count, list.length) },
    () => left.splice(Math.floor(random() * left.length), 1)[0],
  )
}
