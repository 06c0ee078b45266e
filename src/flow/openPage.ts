import { noteOpened, staysHere } from '@/device/steer'
import { keepToast } from './say'
import type { Address, Query, QueryOf } from '@/routes'
import { restFromTaps } from './taps'
import { uncover } from './mask'
import { hasGoneOn, openedPages, tabs } from './pages'

export type { Query }
export type HowToOpen = 'new' | 'redirect' | 'relaunch'

const home = '/pages/index/index'

/** A name that was cut inside an emoji ends in half a character, which no address can hold. */
const withoutHalves = (text: string) =>
  text.replace(/[\uD800-\uDBFF][\uDC00-\uDFFF]|[\uD800-\uDFFF]/g, found => (found[1] ? found : ''))

const valueText = (value: unknown) =>
  withoutHalves(typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value ?? ''))

/** "/path?a=1&b=2": every value encoded once, objects as JSON, undefined ones left out. */
export function routeText(path: string, query: Query = {}) {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${key}=${encodeURIComponent(valueText(value))}`)
  return pairs.length ? `${path}${path.includes('?') ? '&' : '?'}${pairs.join('&')}` : path
}

/** Opens a page of this app. Tabs are switched to, or closed and opened again when they have a query to read. */
export function openPage<A extends Address>(path: A, query?: QueryOf<A>, how: HowToOpen = 'new') {
  open(routeText(path, query as Query), how)
}

/** Opens a route that the backend, an ad or a push message names, whose query is already written out. */
export const openRoute = (route: string, how: HowToOpen = 'new', onMissing?: () => void) =>
  open(route.replace(/^\/*/, '/'), how, onMissing)

/** A page that does not exist opens nothing. */
function open(url: string, how: HowToOpen, onMissing?: () => void) {
  if (hasGoneOn()) return
  noteOpened(url)
  if (staysHere()) return
  uncover()
  const missing = ({ errMsg = '' }) => {
    console.info(`${url} does not open: ${errMsg}`)
    onMissing?.()
  }
  const [path, query] = url.split('?')
  const isTab = tabs.test(path)
  // A page may take its time to come; phones forget to say so when two are asked for at once.
  const complete = restFromTaps(undefined, 5000)
  if (how === 'relaunch' || (isTab && query)) uni.reLaunch({ url, fail: missing, complete })
  else if (isTab) uni.switchTab({ url, fail: missing, complete })
  else if (how === 'redirect') uni.redirectTo({ url, fail: missing, complete })
  else {
    uni.navigateTo({
      url,
      fail: reason => {
        // Asked for twice, a page opens once: browsers refuse one of the calls without a reason, phones as "locked".
        if (/fail .+/.test(reason.errMsg ?? '') && !/ locked$/.test(reason.errMsg))
          uni.redirectTo({ url, fail: () => missing(reason) })
      },
      complete,
    })
  }
}

/** One page back, or several; from the lowest page, `lowest` decides (the home tab by default). */
export function back(lowest: () => void = toHome, steps = 1) {
  if (hasGoneOn() || staysHere()) return
  const below = openedPages().length - 1
  restFromTaps()
  if (below > 0) uni.navigateBack({ delta: Math.min(steps, below), success: keepToast })
  else lowest()
}

export function toHome() {
  if (hasGoneOn()) return
  noteOpened(home)
  if (staysHere()) return
  uni.switchTab({ url: home })
}

/** The wallet reads its coupons only when it opens, so it is closed and opened again. */
export const openWallet = (query?: Query) => openPage('/pages/wraps/index', query, 'relaunch')

/** JSON that came with a query; a damaged link counts as none. */
export function readJson<T>(text: string | null | undefined): T | undefined {
  if (!text) return undefined
  try {
    return JSON.parse(text) as T
  } catch {
    return undefined
  }
}

/** A list as JSON; a damaged one counts as empty. */
export function readList<T>(text: string | null | undefined): T[] {
  const list = readJson<(T | null)[]>(text)
  return Array.isArray(list) ? list.filter((entry): entry is T => !!entry) : []
}

/** What a scanned code says: JSON behind the first "=". Some scanners encode the whole text once more. */
export function scannedJson<T>(code: string | undefined): T | undefined {
  if (!code) return undefined
  try {
    const text = code.includes('=') ? code : decodeURIComponent(code)
    const json = text.slice(text.indexOf('=') + 1)
    return text.includes('=') ? (JSON.parse(json.startsWith('%') ? decodeURIComponent(json) : json) as T) : undefined
  } catch {
    return undefined
  }
}
