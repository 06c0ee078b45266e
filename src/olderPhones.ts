/** Parts of the language's library that phones from before 2022 lack and this app uses. */

const add = (target: object, name: string, value: unknown) => {
  if (!(name in target)) Object.defineProperty(target, name, { value, writable: true, configurable: true })
}

add(Object, 'hasOwn', (record: object, key: PropertyKey) => Object.prototype.hasOwnProperty.call(record, key))

add(Array.prototype, 'at', function <T>(this: T[], index: number) {
  return this[index < 0 ? this.length + index : index]
})

add(String.prototype, 'replaceAll', function (this: string, text: string | RegExp, by: string) {
  return typeof text === 'string' ? this.split(text).join(by) : this.replace(text, by)
})
