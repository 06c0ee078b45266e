import { showToast } from '@/globalData'

export interface PagedList<T> {
  items: T[]
  /** The last page that has arrived. */
  pageNum: number
  /** What is shown is from an older search: its first page has not arrived yet. */
  stale: boolean
  loading: boolean
  /** No further page will come. */
  ended: boolean
  /** The last load was refused or got no answer; the next reach of the end tries again. */
  failed: boolean
  /** Which search the items belong to; answers of older ones are dropped. */
  search: number
}

interface Page<T> {
  list?: T[] | null
  records?: T[] | null
  pages?: number | null
  pageNum?: number
  total?: number | null
}

type PageAnswer<T> = { data: { code?: number; msg?: string; data?: Page<T> | T[] | null } }

/** Sends the request for one page: the three callbacks are its last arguments. */
export type AskPageOf<T> = (
  pageNum: number,
  onSuccess: (answer: PageAnswer<T>) => void,
  onFail: (message: string) => void,
  onEnd: () => void,
) => void

export const pagedList = <T>(): PagedList<T> => ({
  items: [],
  pageNum: 0,
  stale: true,
  loading: false,
  ended: false,
  failed: false,
  search: 0,
})

/**
 * Starts at page 1 again. What is on the screen stays until the answer is there.
 *
 *   loadFirst(this.courses, (pageNum, ...then) => requestSearchJsonAjax('search/golf/golfList', { pageNum }, ...then))
 */
export function loadFirst<T>(list: PagedList<T>, ask: AskPageOf<T>) {
  list.search++
  list.stale = true
  list.ended = false
  load(list, 1, ask)
}

/** The next page, unless one is on its way or the last one has arrived. */
export function loadNext<T>(list: PagedList<T>, ask: AskPageOf<T>) {
  if (!list.loading && !list.ended) load(list, list.stale ? 1 : list.pageNum + 1, ask)
}

function load<T>(list: PagedList<T>, pageNum: number, ask: AskPageOf<T>) {
  const search = list.search
  const current = () => list.search === search
  list.loading = true
  list.failed = false
  const failed = (message?: string) => {
    if (!current()) return
    list.failed = true
    showToast(message)
  }
  ask(
    pageNum,
    ({ data: { code, msg, data } }) => {
      if (code !== 200) return failed(msg)
      if (!current()) return
      const page: Page<T> = Array.isArray(data) ? { list: data, pages: 1 } : (data ?? {})
      const items = page.list ?? page.records ?? []
      const shown = pageNum === 1 ? 0 : list.items.length
      list.items = pageNum === 1 ? items : [...list.items, ...items]
      list.pageNum = pageNum
      list.stale = false
      const last =
        typeof page.pages === 'number' ? pageNum >= page.pages : shown + items.length >= (page.total ?? Infinity)
      list.ended = last || items.length === 0
    },
    failed,
    () => {
      if (current()) list.loading = false
    },
  )
}

/** For a page of a single thing, in whose place list-state stands until it is there: its request's last two callbacks. */
export function loadSingle(
  state: PagedList<unknown>,
  onFail: (message: string) => void = showToast,
): [onFail: (message: string) => void, onEnd: () => void] {
  Object.assign(state, { loading: true, failed: false })
  return [
    message => {
      state.failed = true
      onFail(message)
    },
    () => {
      state.loading = false
    },
  ]
}

/** The three callbacks of a request for one page. */
export type Then<T> = Parameters<AskPageOf<T>> extends [number, ...infer Rest] ? Rest : never

/**
 * For a list that is only a part of its page: a load that fails leaves it as it was and says nothing. Of endpoints that
 * tell no code whatever data comes is taken (`anyCode`).
 */
export const quietly = <T>([onSuccess, onFail, onEnd]: Then<T>, anyCode = false): Then<T> =>
  [
    ({ data: { code, data } }: PageAnswer<T>) =>
      anyCode && !data ? onFail('') : onSuccess({ data: { code: anyCode ? 200 : code, data } }),
    () => onFail(''),
    onEnd,
  ] as Then<T>

/** For lists that go on until a page comes back empty, whatever the backend counts. */
export const uncounted = <T>([onSuccess, onFail, onEnd]: Then<T>): Then<T> =>
  [
    ({ data: { code, msg, data } }: PageAnswer<T>) =>
      onSuccess({ data: { code, msg, data: { list: (data as Page<T> | null)?.list } } }),
    onFail,
    onEnd,
  ] as Then<T>

/** The same for feeds, which fail quietly. */
export const endless = <T>(then: Then<T>): Then<T> => uncounted(quietly(then))
