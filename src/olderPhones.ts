/** Parts of the language's library that phones from before 2022 lack and this app uses. Not in `renderjs`. */

const add = (target: object, name: string, value: unknown) => {
  // A method that the phone has itself stays. Defined this way the new ones are not enumerable, so
  // `for...in` over an array does not list them.
  if (!(name in target)) Object.defineProperty(target, name, { value, writable: true, configurable: true })
}

add(Object, 'hasOwn', (record: object, key: PropertyKey) => Object.prototype.hasOwnProperty.call(record, key))

add(Object, 'fromEntries', (pairs: Iterable<[PropertyKey, unknown]>) => {
  const record: Record<PropertyKey, unknown> = {}
  for (const [key, value] of pairs) record[key] = value
  return record
})

for (const { prototype } of [Array, String]) {
  add(prototype, 'at', function (this: ArrayLike<unknown>, index: number) {
    // With a length of 3, -1 reads index 2.
    return this[index < 0 ? this.length + index : index]
  })
}

type Fits<T> = (item: T, index: number, list: T[]) => unknown

add(Array.prototype, 'findLastIndex', function <T>(this: T[], fits: Fits<T>) {
  // Ends at -1 for an empty list or when nothing fits, which `findLast` then reads as undefined.
  let index = this.length - 1
  while (index >= 0 && !fits(this[index], index, this)) index--
  return index
})

add(Array.prototype, 'findLast', function <T>(this: T[], fits: Fits<T>) {
  return this[this.findLastIndex(fits)]
})

add(String.prototype, 'replaceAll', function (this: string, text: string | RegExp, by: string) {
  return typeof text === 'string' ? this.split(text).join(by) : this.replace(text, by)
})

add(String.prototype, 'matchAll', function (this: string, pattern: RegExp) {
  const found: string[][] = []
  // `replace` only serves to visit the matches, its text is dropped. Each entry holds the match
  // and its groups, then the offset and the whole text.
  this.replace(pattern, (...match) => String(found.push(match)))
  return found
})
