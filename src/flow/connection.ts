import { ref } from 'vue'
import type { Load } from './load'
import { answerTo, isGone, pageOf, whoAsks, type Owner } from './pages'

/** How often the network has returned. */
const returns = ref(0)
export const timesReturned = () => returns.value

/**
 * The address of a picture, which changes when the network returns: one that has not loaded is asked for again, any
 * other comes from the phone's memory.
 */
export const fresh = (picture: string) =>
  returns.value && /^https?:/.test(picture) ? `${picture}#${returns.value}` : picture

/** Lists and things that found no line, with their pages. */
const failed = new Map<Load, object | undefined>()
/** What each page has asked for, by endpoint, and whether that has ever come. */
const asked = new WeakMap<object, Map<string, boolean>>()
/** When a page asks again by itself (ms): phones take no notice of a gap in a line. */
const pauses = [1000, 10_000, 30_000]
const pausesLeft = new WeakMap<object, number[]>()
/** How pages and parts load again that are made of plain requests. */
const reloads = new Map<Owner, () => void>()

const isOpen = (page?: object) => !page || !isGone(page)

export function noteAnswer(path: string, came: boolean) {
  const page = whoAsks()
  if (!page) return
  const paths = asked.get(page) ?? new Map<string, boolean>()
  asked.set(page, paths)
  // What fails to come anew is still there.
  paths.set(path, came || paths.get(path) === true)
  if (!paths.get(path)) askSoon(page)
}

function askSoon(page: object) {
  const [pause, ...left] = pausesLeft.get(page) ?? pauses
  if (!pause) return
  // One at a time, for all that the page lacks.
  pausesLeft.set(page, [])
  setTimeout(() => {
    pausesLeft.set(page, left)
    reloadIncomplete(of => of === page)
  }, pause)
}

/** Asks again for a list or thing when the network returns. */
export function askLater(load: Load) {
  for (const [other, page] of failed) if (!isOpen(page)) failed.delete(other)
  failed.set(load, whoAsks())
}

/**
 * For pages and components that load by plain requests: `reload` runs when the network returns and the page still lacks
 * something. Lists and things of `flow/load` do so by themselves.
 */
export function reloadOnline(part: Owner, reload: () => void) {
  for (const other of reloads.keys()) if (isGone(other)) reloads.delete(other)
  reloads.set(part, reload)
}

/** The endpoints of a page that have never answered. */
const missingOn = (page: object) => [...(asked.get(page) ?? [])].flatMap(([path, came]) => (came ? [] : path))

/** The network has returned: asks for every list and thing that has failed, and for all that incomplete pages need. */
export function askAgain() {
  returns.value++
  const lost = [...failed]
  failed.clear()
  for (const [load, page] of lost) if (isOpen(page) && load.failed === 'network') answerTo(page, () => load.again?.())

  reloadIncomplete(() => true)
}

function reloadIncomplete(isMeant: (page: object) => boolean) {
  const incomplete = [...reloads].flatMap(([part, reload]) => {
    const page = pageOf(part.$).proxy
    return page && isMeant(page) && !isGone(part) && missingOn(page).length ? [{ page, reload }] : []
  })
  // On a slow line the network may return once more before the answers are there.
  for (const { page } of incomplete) for (const path of missingOn(page)) asked.get(page)!.delete(path)
  for (const { page, reload } of incomplete) answerTo(page, reload)
}
