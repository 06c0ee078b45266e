import { onHide, onShow } from '@dcloudio/uni-app'
import { watch } from 'vue'
import { logins } from '@/flow/logins'
import { today, twoDigits } from '@/rules/days'
import { isGone, pageOf, topPage, type Owner } from './pages'

/**
 * Timers of a page or component. They rest while the page is covered or the app is in the background, go on when it is
 * shown, and end with their owner. Each returns a function that ends it.
 */

interface Timer {
  start: () => void
  rest: () => void
}

interface PageTimers {
  shown: boolean
  timers: Set<Timer>
}

const pages = new WeakMap<object, PageTimers>()

function timersOf(page: Owner['$']): PageTimers {
  const known = pages.get(page)
  if (known) return known
  const top: object | undefined = topPage()?.$vm
  const mine: PageTimers = { shown: top === page.proxy, timers: new Set() }
  const turn = (shown: boolean) => () => {
    if (mine.shown === shown) return
    mine.shown = shown
    for (const timer of [...mine.timers]) timer[shown ? 'start' : 'rest']()
  }
  pages.set(page, mine)
  onShow(turn(true), page)
  onHide(turn(false), page)
  return mine
}

/** `run` starts whenever the page is shown. `next` sets what happens then, and when; `stop` ends it all. */
function whileShown(owner: Owner, run: (next: (ms: number, step: () => void) => void, stop: () => void) => void) {
  // An answer may come after its page has gone.
  if (isGone(owner)) return () => {}
  const page = timersOf(pageOf(owner.$))
  let due: ReturnType<typeof setTimeout> | undefined
  const rest = () => clearTimeout(due)
  const stop = () => {
    rest()
    page.timers.delete(timer)
  }
  const unlessGone = (step: () => void) => () => (isGone(owner) ? stop() : step())
  const next = (ms: number, step: () => void) => {
    rest()
    if (page.shown && page.timers.has(timer)) due = setTimeout(unlessGone(step), ms)
  }
  const timer: Timer = { start: unlessGone(() => run(next, stop)), rest }
  page.timers.add(timer)
  if (page.shown) timer.start()
  return stop
}

/**
 * Asks again `ms` after each answer: `done` goes to the request as its end callback. `rest`, called in its place, waits
 * until the page is shown again, as a notice of the backend does. An answer that asks for a login waits for it. Call it
 * once, in `onLoad`; what is wanted at once the page asks for itself.
 *
 *   poll(this, 3000, done => request('search/golf/game/getSpeakList', { matchCode }, this.merge, ignore, done))
 */
export function poll(owner: Owner, ms: number, ask: (done: (code?: number) => void, rest: () => void) => void) {
  let waiting = false
  return whileShown(owner, next => {
    const rest = () => void (waiting = false)
    const step = () => {
      waiting = true
      ask(code => {
        rest()
        // Who has closed the login is not asked again and again.
        if (code === 600 || code === 601) watch(logins, () => waiting || next(ms, step), { once: true })
        else if (code !== 700) next(ms, step)
      }, rest)
    }
    if (!waiting) next(ms, step)
  })
}

/** Runs `step` once after `ms`. */
export const later = (owner: Owner, ms: number, step: () => void) =>
  whileShown(owner, (next, stop) =>
    next(ms, () => {
      stop()
      step()
    }),
  )

/**
 * Tells at once and then every second how many seconds are left until `end` (a time in ms), 0 at last. It reckons from
 * the clock, so a locked screen does not hold it up.
 */
export function countdown(owner: Owner, end: number, show: (seconds: number) => void) {
  return whileShown(owner, (next, stop) => {
    const tick = () => {
      // What has no end has nothing left.
      const left = Math.max(0, Math.round((end - Date.now()) / 1000) || 0)
      show(left)
      if (left > 0) next(1000, tick)
      else stop()
    }
    tick()
  })
}

/** Runs `step` at once and then every second, for clocks of a whole page. */
export function everySecond(owner: Owner, step: () => void) {
  return whileShown(owner, next => {
    const tick = () => {
      step()
      next(1000, tick)
    }
    tick()
  })
}

/**
 * Phones keep pages open over night. `begin` runs as soon as the page is seen on another day than before: what it says
 * of days and prices is that of yesterday. Call it in `onLoad`, which loads the first day itself.
 */
export function onNewDay(owner: Owner, begin: (today: string) => void) {
  let day = today()
  return whileShown(owner, next => {
    const look = () => {
      if (day !== today()) begin((day = today()))
      next(10_000, look)
    }
    look()
  })
}

/** Seconds as days and two-digit hours, minutes and seconds. */
export function clock(left: number) {
  // Something without an end, or past it, has nothing left.
  const seconds = Math.max(0, left || 0)
  return {
    d: Math.floor(seconds / 86400),
    h: twoDigits((seconds % 86400) / 3600),
    m: twoDigits((seconds % 3600) / 60),
    s: twoDigits(seconds % 60),
  }
}
