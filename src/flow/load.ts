import { showToast } from './say'
import { askLater, timesReturned } from './connection'

/** A list or a single thing that comes from the backend, as load-state shows it. */
export interface Load {
  /** What a list or a single thing holds. */
  items?: unknown[]
  item?: unknown
  loading: boolean
  /** What was asked for last has not arrived yet; what is shown is older, or nothing. */
  stale: boolean
  /** Why the last request brought nothing. */
  failed: '' | 'network' | 'refused' | 'login'
  /** The backend's own words about it. */
  message: string
  /** Counts the requests: answers of older ones are dropped. */
  asked: number
  /** Says nothing when it fails and older things stay on the screen. Without any, load-state says it in their place. */
  quiet: boolean
  /** The endpoint tells no code: whatever data comes is taken. */
  anyCode: boolean
  /** Always asks for the same thing: once that has come, an answer without it counts as failed. */
  lasting: boolean
  /** Sends the last request again. */
  again?: () => void
  /** Lists: asks for the page after those that are here. */
  next?: () => void
}

export type LoadOptions = Partial<Pick<Load, 'quiet' | 'anyCode' | 'lasting'>>

/** The last three arguments of a request. */
export type Then<D> = [
  onSuccess: (answer: { data: { code?: number; msg?: string; data?: D | null } }) => void,
  onFail: (message: string) => void,
  onEnd: (code?: number) => void,
]

export const newLoad = ({ quiet = false, anyCode = false, lasting = false }: LoadOptions = {}): Load => ({
  loading: false,
  stale: true,
  failed: '',
  message: '',
  asked: 0,
  quiet,
  anyCode,
  lasting,
})

/** For `load-state` in place of what only users have: it offers the login. */
export const forUsers: Load = { ...newLoad(), failed: 'login' }

/** For `load-state` where nothing is there and nothing was asked for. */
export const nothing: Load = { ...newLoad(), stale: false }

/** Something is there to look at, maybe older than what was asked for last. */
export const hasContent = ({ items, item }: Load) => (items ? items.length > 0 : Boolean(item))

/** Nothing is there yet, but may still come: what stands below would move under a finger. */
export const isComing = (thing: Load) => thing.stale && !thing.failed && !hasContent(thing)

/**
 * Sends a request and keeps account of it. `use` gets the data of the newest one only, also of one that is sent again
 * by itself. What the user wants to do with the answer belongs into `ended`: it runs once for his tap and hears whether
 * the answer has come, so that nothing is ordered or opened when the line returns later.
 */
export function load<D>(
  state: Load,
  ask: (...then: Then<D>) => void,
  use: (data: D | null) => void,
  ended: (came: boolean) => void = () => {},
) {
  const mine = ++state.asked
  const current = () => state.asked === mine
  const returned = timesReturned()
  let told = false
  let goesOn = false
  const fail = (why: Load['failed'], message = '') => {
    told = true
    if (!current()) return
    state.failed = why
    state.message = message
    if (!state.quiet && hasContent(state)) showToast(message)
  }
  state.loading = true
  state.failed = ''
  state.again = () => load(state, ask, use)
  ask(
    ({ data: { code, msg, data } }) => {
      // A list may come as nothing at all.
      const came = data || (code === 200 && state.items)
      if (state.anyCode ? !came : code !== 200) return fail(code === 601 ? 'login' : 'refused', msg)
      if (!came && state.lasting && state.item) return fail('network', '网络错误')
      if (current()) {
        use(data ?? null)
        state.stale = false
      }
      told = true
    },
    message => {
      // The line broke while this was on its way, and is back by now.
      if (current() && timesReturned() !== returned) {
        goesOn = true
        return load(state, ask, use, ended)
      }
      fail('network', message)
      askLater(state)
    },
    code => {
      if (goesOn) return
      if (!current()) return ended(false)
      // Answers that ask for a login or lead elsewhere reach neither of the two above.
      if (!told) state.failed = code === 600 ? 'login' : 'refused'
      state.loading = false
      ended(!state.failed)
    },
  )
}

/**
 * What was asked for last did not come, and the page goes on with what is on the screen: that counts again, and the
 * other does not take its place when the network returns.
 */
export function keepShown(state: Load) {
  state.stale = false
  state.failed = ''
  state.again = undefined
}

/** Something has been saved: an answer that is on its way may still be without it. */
export const askAnew = (state: Load) => void (state.loading && state.again?.())

export interface Single<T> extends Load {
  item: T | null
}

export const single = <T>(options?: LoadOptions): Single<T> => ({ ...newLoad(options), item: null })

/**
 * The one thing that a page is about. What is on the screen stays until the answer is there.
 *
 *   loadSingle(this.order, (...then) => request('user/centre/getClassOrder', { id }, ...then))
 */
export function loadSingle<T>(
  thing: Single<T>,
  ask: (...then: Then<T>) => void,
  use?: (item: T) => void,
  ended?: (came: boolean) => void,
) {
  thing.stale = true
  const take = (item: T | null) => {
    thing.item = item
    if (thing.item) use?.(thing.item)
  }
  load(thing, ask, take, ended)
}
