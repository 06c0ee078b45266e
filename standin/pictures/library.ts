import { readFileSync, readdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { seeded, turn } from '../world/seed'

const folder = fileURLToPath(new URL('library/', import.meta.url))

/** Files by kind ("lake", "person-woman") and light. */
const kinds = new Map<string, Map<string, string[]>>()
for (const file of readdirSync(folder).sort()) {
  const [, kind, light] = /^(.+)-(\w+)-\d+\.webp$/.exec(file)!
  if (!kinds.has(kind)) kinds.set(kind, new Map())
  const lights = kinds.get(kind)!
  lights.set(light, [...(lights.get(light) ?? []), file])
}
const byDetail = [...kinds.keys()].sort((a, b) => b.split('-').length - a.split('-').length || b.length - a.length)
const places = ['lake', 'hills', 'sea', 'palms']

/**
 * The photograph that fits a name: its words say the subject and the light, its numbers which one of several, so that
 * pictures with neighbouring numbers differ.
 */
export function photograph(name: string) {
  const any = seeded(name)
  const people = /person|people|avatar|coach|head/.test(name) && !/man/.test(name)
  const wanted = people ? `${name} person-${any.from(['man', 'woman'])}` : name
  const kind = byDetail.find(words => words.split('-').every(word => wanted.includes(word))) ?? any.from(places)
  const lights = kinds.get(kind)!
  const light = [...lights.keys()].find(time => name.includes(time)) ?? any.from([...lights.keys()])
  const numbers = name.match(/\d+/g)
  const number = numbers ? numbers.reduce((sum, digits) => sum * 5 + Number(digits), 0) : any.number(0, 100)
  return readFileSync(folder + turn(lights.get(light)!, number))
}
