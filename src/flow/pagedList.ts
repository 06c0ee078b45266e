import { restFromTaps } from './taps'
import { load, newLoad, type Load, type LoadOptions, type Then } from './load'

export interface PagedList<T> extends Load {
  items: T[]
  /** The last page that has arrived. */
  pageNum: number
  /** No further page will come. */
  ended: boolean
  uncounted: boolean | number
  full: number
  by: string
}

interface Page<T> {
  list?: T[] | null
  records?: T[] | null
  pageNum?: number | string | null
  pages?: number | null
  total?: number | null
}

/** Sends the request for one page: the three callbacks are its last arguments. */
export type AskPageOf<T> = (pageNum: number, ...then: Then<Page<T> | T[]>) => void

interface ListOptions extends LoadOptions {
  /**
   * The list goes on until a page comes back empty, whatever the backend counts. With a number it also ends while there
   * are fewer entries than that.
   */
  uncounted?: boolean | number
  /** How many entries a full page has: a shorter one is the last. */
  full?: number
  /** The field that tells one entry from another of its type. */
  by?: string
}

/** Says once how a list behaves; load-state under it shows its state, and loads on when its end comes near. */
export const pagedList = <T>({
  uncounted = false,
  full = 0,
  by = 'id',
  ...options
}: ListOptions = {}): PagedList<T> => ({
  ...newLoad(options),
  items: [],
  pageNum: 0,
  ended: false,
  uncounted,
  full,
  by,
})

/** Entries that move to the next page while the list is read come a second time there. */
function unknown<T>({ items, by }: PagedList<T>, more: T[]) {
  const nameOf = (item: T) => {
    const { [by]: id, type, recommendtype } = Object(item) as Record<string, unknown>
    return id ? [id, type, recommendtype].join() : item
  }
  const known = new Set(items.map(nameOf))
  return more.filter(item => !known.has(nameOf(item)))
}

const endsWith = <T>({ items, stale }: PagedList<T>, page: T[]) =>
  !stale && JSON.stringify(items.slice(-page.length)) === JSON.stringify(page)

/** Takes out what has been deleted. Those after it have moved up, so the last page is asked for again. */
export function dropEntry<T>(list: PagedList<T>, isGone: (item: T) => boolean) {
  list.items = list.items.filter(item => !isGone(item))
  restFromTaps()
  list.pageNum = Math.max(0, list.pageNum - 1)
  if (!list.loading) return
  // What is on its way has been counted with it.
  list.loading = false
  list.next?.()
}

/**
 * Starts at page 1. What is on the screen stays until the answer is there; empty `items` first where it is no answer to
 * what is asked now.
 *
 *   loadFirst(this.news, (pageNum, ...then) => request('search/news/list', { pageNum, pageSize }, ...then))
 */
export function loadFirst<T>(list: PagedList<T>, ask: AskPageOf<T>) {
  list.stale = true
  list.ended = false
  list.next = () => {
    if (!list.loading && !list.ended) loadPage(list, list.stale ? 1 : list.pageNum + 1, ask)
  }
  loadPage(list, 1, ask)
}

function loadPage<T>(list: PagedList<T>, pageNum: number, ask: AskPageOf<T>) {
  load<Page<T> | T[]>(
    list,
    (...then) => ask(pageNum, ...then),
    data => {
      const page: Page<T> = Array.isArray(data) ? { list: data, pages: 1 } : (data ?? {})
      const items = page.list ?? page.records ?? []
      const more = list.stale ? items : unknown(list, items)
      // Beyond its end a backend may send the last page again, and nothing in it may tell.
      const isOver = page.pageNum ? Number(page.pageNum) < pageNum : !more.length || endsWith(list, items)
      if (list.stale) list.items = items
      else if (!isOver) list.items = [...list.items, ...more]
      list.pageNum = pageNum
      const count = list.items.length
      const last = list.full
        ? items.length < list.full
        : list.uncounted
          ? count < Number(list.uncounted)
          : typeof page.pages === 'number'
            ? pageNum >= page.pages
            : count >= (page.total ?? Infinity)
      list.ended = last || isOver || items.length === 0
    },
  )
}
