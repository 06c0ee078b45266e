import { load, newLoad, type Load, type LoadOptions, type Then } from './load'

export interface PagedList<T> extends Load {
  items: T[]
  /** The last page that has arrived. */
  pageNum: number
  /** No further page will come. */
  ended: boolean
  uncounted: boolean | number
}

interface Page<T> {
  list?: T[] | null
  records?: T[] | null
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
}

/** Says once how a list behaves; load-state under it shows its state, and loads on when its end comes near. */
export const pagedList = <T>({ uncounted = false, ...options }: ListOptions = {}): PagedList<T> => ({
  ...newLoad(options),
  items: [],
  pageNum: 0,
  ended: false,
  uncounted,
})

/**
 * Starts at page 1. What is on the screen stays until the answer is there; empty `items` first where it is no answer to
 * what is asked now.
 *
 *   loadFirst(this.news, (pageNum, ...then) => requestSearchJsonAjax('search/news/list', { pageNum, pageSize }, ...then))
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
      list.items = pageNum === 1 ? items : [...list.items, ...items]
      list.pageNum = pageNum
      const count = list.items.length
      const last = list.uncounted
        ? count < Number(list.uncounted)
        : typeof page.pages === 'number'
          ? pageNum >= page.pages
          : count >= (page.total ?? Infinity)
      list.ended = last || items.length === 0
    },
  )
}
