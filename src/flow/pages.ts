import type { ComponentInternalInstance } from 'vue'

/** Addresses of the tabs. */
export const tabs = /^\/pages\/(index\/index|wraps\/index|index\/score\/score|order\/order|user\/renew\/user)$/

/** A page on the stack, as the runtime gives it. */
export interface OpenedPage {
  route: string
  options: PageQuery
  /** The page object: its data and methods. */
  $vm: Record<string, unknown>
}

/** As the runtime has it: browsers keep the query in `options`, phones in `$page` only. */
type RuntimePage = OpenedPage & { $page?: { options: PageQuery } }

export const openedPages = (): OpenedPage[] =>
  (getCurrentPages() as unknown as RuntimePage[]).map(({ route, $vm, $page, options }) => ({
    route,
    $vm,
    options: $page?.options ?? options,
  }))
export const topPage = (): OpenedPage | undefined => openedPages().at(-1)
export const pageBelow = (): OpenedPage | undefined => openedPages().at(-2)

type Instance = ComponentInternalInstance & { $pageInstance?: Instance; __isUnload?: boolean; inheritAttrs?: boolean }
/** A page or component, as `this`. */
export interface Owner {
  $: Instance
}

/** The page that a part stands on. Browsers keep all pages below one root, on phones each page is one. */
export const pageOf = (part: Instance) => part.$pageInstance ?? (part.root as Instance)

/**
 * Whether a component or its page has gone for good.
 * The browser's runtime leaves some pages mounted that it has closed.
 */
export const isGone = ({ $ }: Partial<Owner>) => $?.isUnmounted === true || $?.$pageInstance?.__isUnload === true

/** Remembers the page that asks; what it returns tells whether the user is still there. */
export function onThisPage() {
  const page = whoAsks()
  return () => topPage()?.$vm === page
}

/** The answer that is being taken: whose it is, whether its user has gone on since, and what was on the screen then. */
interface Taken {
  page?: object
  late: boolean
  top?: object
}
let taken: Taken | undefined

/** Whether an answer is taken whose user has gone on: nothing opens or closes then, and nothing is asked. */
export const hasGoneOn = () => taken?.late === true

/** The page that what is asked now belongs to: the one on the screen, or the one whose late answer asks further. */
export function whoAsks(): object | undefined {
  const top = topPage()?.$vm
  return taken && (taken.late || taken.top === top) ? taken.page : top
}

/** Takes an answer for the page that has asked; without one it reaches its user wherever he is. */
export function answerTo(page: object | undefined, take: () => void, late?: boolean) {
  const before = taken
  const top = topPage()?.$vm
  taken = { page, top, late: late ?? (!!page && page !== top) }
  try {
    take()
  } finally {
    taken = before
  }
}

/** Makes what comes late by other ways, such as after an `await`, an answer to the page that asks now. */
export function asAnswer<Values extends unknown[]>(take: (...values: Values) => void) {
  const page = whoAsks()
  return (...values: Values) => answerTo(page, () => take(...values))
}

/** Phones hand a page its query encoded once more. It is decoded in place, before the page and all others read it. */
export function decodeQuery(query: PageQuery = {}) {
  for (const [name, value] of Object.entries(query)) {
    try {
      if (typeof value === 'string') query[name] = decodeURIComponent(value)
    } catch {
      // A link of others holds a bare "%".
    }
  }
}

/** Words for the phone's own bar, unless another page has come by the time they are known. */
export function setTitle(page: object, title: string) {
  const top: object | undefined = topPage()?.$vm
  if (top === page) uni.setNavigationBarTitle({ title, fail: () => {} })
}
