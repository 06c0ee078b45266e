import type { Load } from './load'
import { answerTo, isGone, topPage, whoAsks } from './pages'

/** Lists and things that found no line, with their pages. */
const failed = new Map<Load, object | undefined>()
/** What each page has asked for, by endpoint, and whether that has ever come. */
const asked = new WeakMap<object, Map<string, boolean>>()
/** How pages load again that are made of plain requests. */
const reloads = new WeakMap<object, () => void>()

const isOpen = (page?: object) => !page || !isGone(page)

export function noteAnswer(path: string, came: boolean) {
  const page = whoAsks()
  if (!page) return
  const paths = asked.get(page) ?? new Map<string, boolean>()
  asked.set(page, paths)
  // What fails to come anew is still there.
  paths.set(path, came || paths.get(path) === true)
}

/** Asks again for a list or thing when the network returns. */
export function askLater(load: Load) {
  for (const [load, page] of failed) if (!isOpen(page)) failed.delete(load)
  failed.set(load, whoAsks())
}

/**
 * For pages that load by plain requests: `reload` runs when the network returns and something is still missing. Lists
 * and things of `flow/load` do so by themselves.
 */
export const reloadOnline = (page: object, reload: () => void) => void reloads.set(page, reload)

/** The network has returned: the page on the screen gets what it lacks, and every list and thing that has failed. */
export function askAgain() {
  const lost = [...failed]
  failed.clear()
  for (const [load, page] of lost) if (isOpen(page) && load.failed === 'network') answerTo(page, () => load.again?.())

  const top = topPage()?.$vm
  if (top && [...(asked.get(top)?.values() ?? [])].includes(false)) reloads.get(top)?.()
}
