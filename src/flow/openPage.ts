import { noteOpened } from '@/device/steer'
import { openedPages } from './pages'

export type Query = Record<string, unknown>
export type HowToOpen = 'new' | 'redirect' | 'relaunch'

const home = '/pages/index/index'

const valueText = (value: unknown) =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value ?? '')

/** "/path?a=1&b=2": every value encoded once, objects as JSON, undefined ones left out. */
export function routeText(path: string, query: Query = {}) {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${key}=${encodeURIComponent(valueText(value))}`)
  return pairs.length ? `${path}${path.includes('?') ? '&' : '?'}${pairs.join('&')}` : path
}

/** Opens a page of this app. A tab is switched to; a page that does not exist opens nothing. */
export function openPage(path: string, query: Query = {}, how: HowToOpen = 'new') {
  const url = routeText(path.startsWith('/') ? path : '/' + path, query)
  noteOpened(url)
  const missing = ({ errMsg = '' }) => console.info(`${url} does not open: ${errMsg}`)
  if (how === 'relaunch') return uni.reLaunch({ url, fail: missing })
  if (how === 'redirect') return uni.redirectTo({ url, fail: missing })

  uni.navigateTo({
    url,
    fail: ({ errMsg = '' }) => {
      // A double tap makes the first of two calls fail without a reason: the second one opens the page.
      if (!/fail .+/.test(errMsg)) return
      uni.switchTab({ url: url.split('?')[0], fail: () => uni.redirectTo({ url, fail: missing }) })
    },
  })
}

/** Opens a route that the backend, an ad or a push message names, whose query is already written out. */
export const openRoute = (route: string) => openPage(route.replace(/^\/+/, '/'))

/** One page back; from the lowest page, `lowest` decides (the home tab by default). */
export function back(lowest: () => void = toHome) {
  if (openedPages().length > 1) uni.navigateBack()
  else lowest()
}

export function toHome() {
  noteOpened(home)
  uni.switchTab({ url: home })
}

/** The wallet reads its coupons when it opens, so it is opened anew. */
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
