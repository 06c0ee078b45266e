import type { Load } from './load'
import { isGone, topPage, whoAsks } from './pages'

/** Pages that an answer has not reached for want of a line, and the lists and things that failed there. */
let missing = new WeakSet<object>()
const failed = new Map<Load, object | undefined>()

const isOpen = (page?: object) => !page || !isGone(page)

/** Called for each request that finds no line. */
export function missAnswer() {
  const page = whoAsks()
  if (page) missing.add(page)
}

/** Asks again for a list or thing when the network returns. */
export function askLater(load: Load) {
  for (const [load, page] of failed) if (!isOpen(page)) failed.delete(load)
  failed.set(load, whoAsks())
}

/** Whether the page on the screen lacks something since the network went. */
export function lacksAnswers() {
  const page = topPage()?.$vm
  return !!page && missing.has(page)
}

export function askAgain() {
  const lost = [...failed]
  failed.clear()
  missing = new WeakSet()
  for (const [load, page] of lost) if (isOpen(page) && load.failed === 'network') load.again?.()
}
