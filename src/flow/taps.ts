import { tabs, topPage } from './pages'

/** How much has just come or gone on a page, so that it takes no taps. */
interface Rest {
  resting: number
  /** How often it has begun to rest. */
  begun: number
}
const rests = new WeakMap<object, Rest>()
export const restsBegun = (page: object) => rests.get(page)?.begun ?? 0
export const addRest = (page: object, rest: Rest) => rests.set(page, rest)

/** So long after a tap a finger may tap once more, and mean what was there before. */
export const secondTap = 400

/**
 * People tap twice. While something comes or goes their page rests: it takes no taps, until the time is over or what
 * comes back is called. Sheets, pages and dialogs see to it by themselves; call it where a tap takes a row away, since
 * the next one comes to lie under the finger.
 */
export function restFromTaps(page: object | undefined = topPage()?.$vm, time = secondTap) {
  let rest = page && rests.get(page)
  if (!rest) return () => {}
  rest.begun++
  rest.resting++
  const end = () => {
    if (rest) rest.resting--
    rest = undefined
  }
  setTimeout(end, time)
  return end
}

/** Phones tell the logic of a tap a moment later, when its page may rest already, or lie below another. */
export const takesTaps = (page: object) => topPage()?.$vm === page && !rests.get(page)?.resting

let shown: { page: object; isTab: boolean } | undefined

/** On phones the page above takes 0.3 s to slide away. Tabs change at once, and so does what the app begins with. */
export function pageShown(page: object) {
  const before = shown
  shown = { page, isTab: tabs.test(`/${topPage()?.route}`) }
  if (before && before.page !== page && !(before.isTab && shown.isTab)) restFromTaps(page, 450)
}
