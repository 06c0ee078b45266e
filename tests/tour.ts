import type { Page, Request } from '@playwright/test'
import { expect, logIn, pageOn, startStandin, test as base, urlOf, watch, written, type Query } from './app'
import type { Mood } from './moods'
import { placesOf } from './phone/page'

interface Tour {
  /** Opens a page and returns what goes wrong. In a mood, the page is also used a little and left. */
  visit: (route: string, query?: Query, mood?: Mood) => Promise<string[]>
  /** What the backend has refused during the last visit. */
  refused: () => string[]
}

// One browser page and one stand-in for all tests of a worker: starting them is what takes time.
export const test = base.extend<object, { tour: Tour }>({
  tour: [
    async ({ browser, build }, use) => {
      let mood: Mood | undefined
      let refused: string[] = []
      let worldUsed = false
      let held: Promise<void> | undefined
      const { origin, close } = await startStandin(build, async (path, body) => {
        const answer = JSON.parse(body)
        if (answer.code !== 200) refused.push(`answered ${answer.code} "${answer.msg}": ${path}`)
        const { answer: change = (same: unknown) => same } = mood ?? {}
        return JSON.stringify(change(answer))
      })
      const records = written(await logIn(origin, '13800000001'))
      const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
      // All that the oldest phones lack is found here.
      const page = pageOn(build, await context.newPage(), 'old&quick')
      const { logic, backKey } = placesOf(page)
      if (build === 'browser') await page.addInitScript(hurry)
      await page.addInitScript(records => {
        if (location.protocol === 'about:') return
        Object.assign(globalThis, { ranForeignScript: () => console.error('ran foreign script') })
        if (window !== top) return
        localStorage.clear()
        for (const { name, value } of records) localStorage.setItem(name, value)
      }, records)
      const faults = watch(page)
      const settled = settling(page, () => !!held)
      // A changed answer may name a picture that isn't there.
      const ownFaults = () => faults.filter(fault => !/^4\d\d: \/(?!api)/.test(fault))

      // Held back here and not in the stand-in: a browser opens six connections to it.
      const hold = async () => {
        let release = () => {}
        const used = new Promise<void>(resolve => (release = resolve))
        held = used
        const answers = /^[^/]*\/\/[^/]*\/(api|files\/upload)\//
        await page.route(answers, route => used.then(() => route.continue()).catch(() => {}))
        return () => {
          release()
          held = undefined
        }
      }

      const stack = () => logic(() => device.pages().map(({ route }) => route))
      const opened = () => logic(() => device.opened)
      /** Waits for pages to come or go. */
      const changed = async (isDone: () => Promise<boolean>, time = 5000) => {
        for (const end = Date.now() + time; Date.now() < end; await pause(50)) if (await isDone()) return true
        return false
      }

      /** A push message opens the page. */
      const push = async (url: string) => {
        const { length } = await opened()
        await logic(url => device.push({ state: '1', url }), url)
        await changed(async () => (await opened()).length > length && url.includes((await stack()).at(-1) ?? '-'))
      }
      /** One page back, or to another one where there is no way back, as from tabs. */
      const moveOn = async (back: boolean) => {
        const { length } = await stack()
        if (!back || length < 2) return push(`/${elsewhere}?type=2`)
        if (!(await page.evaluate(tapBack))) await page.goBack()
        await changed(async () => (await stack()).length < length)
      }
      /** What only the user should change: the pages, what covers them, and what he is asked. */
      const whereabouts = async () => {
        const calls = await logic(() => device.calls.map(({ service }) => service))
        const covering = calls.filter(service => /^(map|document|payment|phone|preview|share)$/.test(service))
        const targets = await opened()
        const pages = `${await stack()} | opened ${targets.length}: ${targets.at(-1)}`
        return `${pages} | ${covering} | ${await page.evaluate(questions)}`
      }
      /** Taps several things that differ; pages that they would open stay closed. */
      const tapAround = async (how: { most: number; main?: number }) => {
        // Maps would lie over the app until somebody closes them.
        await logic(() => void Object.assign(device, { stays: true, outcome: { map: true, place: 'cancel' } }))
        await page.evaluate(tapParts, how)
        await logic(() => void (device.stays = false))
      }
      /** Back has to work, whatever has happened. */
      const leave = async (byKey = false) => {
        const before = String(await stack())
        // From tabs it leads out of the app.
        if (byKey && !before.includes(',')) return []
        const isLeft = async () => String(await stack()) !== before
        // What a tap has finished may lead on a moment later.
        if (byKey) await logic(() => void (device.stays = true))
        // The key closes what lies on top first.
        for (let presses = 0; byKey && presses < 5; presses++) {
          await backKey()
          if (await changed(isLeft, 800))
            return (await stack()).join() === elsewhere ? [] : [`the key leads to ${await stack()}`]
        }
        await logic(() => void (device.stays = false))
        const isLeftUnsaved = async () => {
          // A busy phone may have taken the last press for its question, and closed it.
          if (!(await page.evaluate(giveUp)) && byKey) await backKey()
          return changed(isLeft, 400)
        }
        return (!byKey && !(await page.evaluate(tapBack))) || (await changed(isLeftUnsaved, 10_000))
          ? []
          : ['the page cannot be left']
      }

      const openElsewhere = async () => {
        mood = undefined
        await page.goto(`${origin}/${urlOf(elsewhere, { type: 1 })}`)
        await settled()
      }
      /** Opens the page over another one, taps around, goes on and lets the answers come. */
      const goOn = async (url: string, next: Mood) => {
        await openElsewhere()
        const ready = async () => {
          await push(url)
          await settled()
        }
        if (!next.late) await ready()
        mood = next
        const release = await hold()
        if (next.late) await ready()
        await tapAround({ most: 16, main: next.goesOn === 'back' ? 8 : 0 })
        await moveOn(next.goesOn === 'back')
        const before = await whereabouts()
        const mask = page.locator('uni-toast .uni-mask')
        const masked = await mask.waitFor({ state: 'hidden', timeout: 1000 }).then(
          () => false,
          () => true,
        )
        release()
        await settled()
        const after = await whereabouts()
        return [...(masked ? ['a mask stays'] : []), ...(after === before ? [] : [`moved from ${before} to ${after}`])]
      }

      const visit: Tour['visit'] = async (route, query = {}, next) => {
        await page.goto('about:blank')
        if (worldUsed) await fetch(origin + '/files/sandbox/new', { method: 'POST' })
        worldUsed = !!next
        faults.length = 0
        refused = []
        mood = next
        let release = () => {}
        await page.unrouteAll()
        if (next?.goesOn) return [...(await goOn(urlOf(route, query).slice(1), next)), ...ownFaults()]
        if (next?.late) release = await hold()

        const address = urlOf(route, query, next?.link)
        if (next?.over) {
          await openElsewhere()
          await push(address.slice(1))
        } else await page.goto(`${origin}/${address}`)
        await settled()
        // On a busy machine a page, or the one that it gives way to, may be drawn later than its last answer arrives.
        let seen: string[] = []
        const look = async () => {
          const faults = await page.evaluate(lookAround, !next)
          // Nobody can read what a damaged link has left of a text.
          return next?.link ? faults.filter(fault => !/%[0-9A-F]{2}/.test(fault)) : faults
        }
        await expect
          .poll(async () => (seen = await look()), { timeout: 3000 })
          .toEqual([])
          .catch(() => {})
        if (!next) return [...faults, ...seen]
        if (next.over) seen.push(...(await page.evaluate(findCovered)))

        await tapAround({ most: 5 })
        release()
        await settled()
        seen.push(...(await look()))
        seen.push(...(await leave(next.over)))
        return [...new Set([...ownFaults(), ...seen])]
      }
      await use({ visit, refused: () => refused })
      await context.close()
      await close()
    },
    { scope: 'worker' },
  ],
})

/** Waits until nothing is loading and the page has nothing left to do. */
function settling(page: Page, isHeld: () => boolean) {
  const loading = new Set<Request>()
  page.on('request', request => loading.add(request))
  page.on('requestfinished', request => loading.delete(request))
  page.on('requestfailed', request => loading.delete(request))
  const isAwaited = (request: Request) =>
    request.resourceType() !== 'media' && !(isHeld() && new URL(request.url()).pathname.startsWith('/api/'))
  return async () => {
    const end = Date.now() + 5000
    for (let calm = 0; calm < 2 && Date.now() < end;) {
      const idle = () => new Promise(done => requestIdleCallback(() => setTimeout(done, 20), { timeout: 300 }))
      // Some pages give way to another one meanwhile.
      const stayed = await page.evaluate(idle).then(
        () => true,
        () => false,
      )
      calm = !stayed || [...loading].some(isAwaited) ? 0 : calm + 1
    }
  }
}

/** A page that moves nobody by itself. */
const elsewhere = 'pages/agreement/agreement'

const pause = (time: number) => new Promise(done => setTimeout(done, time))

declare const device: {
  stays: boolean
  opened: string[]
  calls: { service: string }[]
  pages: () => { route: string }[]
  push: (message: { state: string; url: string }) => void
}

// From here on, functions run inside the browser.

/** A tour has no time for pauses between taps. */
function hurry() {
  const { setTimeout } = window
  const sooner = (run: () => void, time = 0, ...given: []) => setTimeout(run, time < 3000 ? time / 4 : time, ...given)
  Object.assign(window, { setTimeout: sooner })
}

/** What a person would notice. */
function lookAround(withPictures: boolean) {
  // On phones each page has a document of its own.
  const pages = document.querySelectorAll<HTMLElement>('uni-page')
  const page = Array.from(pages).at(-1) ?? document.getElementById('app')
  // Grey blocks stand for what is on its way, and some pages are one large picture.
  const pictured = Array.from(page?.querySelectorAll('img') ?? []).some(({ height }) => height > 150)
  const isWebPage = !!document.querySelector('iframe.phone-layer')
  if (!page || (!page.innerText.trim() && !page.querySelector('.blank') && !pictured && !isWebPage))
    return ['the page is empty']
  const nonsense = /.{0,20}(\bundefined\b|\bNaN|\bnull\b|\[object |%[0-9A-F]{2}).{0,20}/.exec(page.innerText)
  if (nonsense) return [`the page says "${nonsense[0]}"`]
  const pictures = withPictures ? Array.from(page.querySelectorAll('img')) : []
  return pictures.filter(img => img.complete && img.src && !img.naturalWidth).map(img => `broken picture: ${img.src}`)
}

/**
 * What can't be tapped on a phone for a map, which lies over all that the page draws. Each is brought to where pages
 * have their bars.
 */
async function findCovered() {
  const covered = new Set<string>()
  const parts = Array.from(document.querySelectorAll<HTMLElement & { __listeners?: object }>('#app *')).filter(
    part => 'click' in (part.__listeners ?? {}) && !part.querySelector('uni-map'),
  )
  for (const layer of Array.from(document.querySelectorAll('.phone-map'))) {
    for (const edge of [undefined, 60, innerHeight - 60]) {
      const place = layer.getBoundingClientRect()
      if (edge) scrollBy(0, place.top + place.height / 2 - edge)
      await new Promise(done => setTimeout(done, 150))
      const { left, right, top, bottom } = layer.getBoundingClientRect()
      for (const part of parts) {
        const { x, y, width, height } = part.getBoundingClientRect()
        const [middle, line] = [x + width / 2, y + height / 2]
        const isUnder = middle > left && middle < right && line > top && line < bottom && line > 0 && line < innerHeight
        if (width && isUnder && getComputedStyle(part).visibility !== 'hidden')
          covered.add(`under a map: ${part.getAttribute('aria-label') ?? part.innerText.slice(0, 20)}`)
      }
    }
  }
  scrollTo(0, 0)
  return [...covered]
}

/** Taps the way back once the page takes taps; false where there is none. */
async function tapBack() {
  const shields = () => Array.from(document.querySelectorAll<HTMLElement>('.app-page > .tap-shield'))
  while (shields().some(({ offsetHeight }) => offsetHeight)) await new Promise(done => setTimeout(done, 40))
  // Sheets have one, too.
  const way = Array.from(document.querySelectorAll<HTMLElement>('.head-bar [aria-label="返回"]')).at(-1)
  way?.click()
  return !!way
}

/** Asked whether to save, or whether to go on writing, the user gives up what he has changed. */
function giveUp() {
  // Of several deeds that is the last, before the way to do nothing.
  const deeds = Array.from(document.querySelectorAll<HTMLElement>('.uni-actionsheet__cell'))
  const yes = Array.from(document.querySelectorAll<HTMLElement>('.uni-modal__btn_primary'))
  const goes = deeds.at(-2) ?? yes.find(({ innerText }) => innerText === '放弃')
  goes?.click()
  return !!goes
}

/** What the user is asked at the moment. */
const questions = () =>
  Array.from(document.querySelectorAll<HTMLElement>('uni-modal, uni-actionsheet'))
    .filter(({ offsetHeight }) => offsetHeight)
    .map(({ innerText }) => innerText)

/** With `main`, forms are filled in, the filled button is that tap, and who is asked says yes. */
async function tapParts({ most, main }: { most: number; main?: number }) {
  const all = (selector: string) => Array.from(document.querySelectorAll<HTMLElement>(selector))
  const wait = () => new Promise(done => setTimeout(done, 40))
  /** While something comes or goes, or is about to be asked, a page takes no taps. */
  const rested = async () => {
    do await wait()
    while (all('.app-page > .tap-shield').some(isDrawn))
  }
  for (const field of main === undefined ? [] : (all('#app :is(input, textarea)') as HTMLInputElement[])) {
    if (field.value || !field.offsetHeight) continue
    field.value = field.inputMode === 'numeric' || field.type !== 'text' ? '13912345678' : '王小明'
    field.dispatchEvent(new Event('input', { bubbles: true }))
    await wait()
  }
  const tried = new Set<string>()
  // The ways out, and the insides of pickers and players: phones have their own.
  const others = '[aria-label="返回"], [aria-label="首页"], uni-picker, [class^="uni-"]'
  const isDrawn = ({ offsetHeight }: HTMLElement) => offsetHeight > 0
  const isFree = (element: Element) => {
    const { left, top, width, height } = element.getBoundingClientRect()
    const hit = width && height && document.elementFromPoint(left + width / 2, top + height / 2)
    return !!hit && element.contains(hit)
  }
  // Phones note what the logic listens to; browsers have the listeners of Vue.
  const takesTaps = (element: Element & { __listeners?: object }) =>
    'click' in (element.__listeners ?? {}) ||
    Object.getOwnPropertySymbols(element).some(
      key => key.description === '_vei' && 'onClick' in (element as unknown as Record<symbol, object>)[key],
    )
  for (let taps = 0; taps < most; taps++) {
    await rested()
    const targets = all(`#app :not(${others})`).filter(
      element => !tried.has(element.className) && takesTaps(element) && isFree(element),
    )
    // From all over the page: what stands first is alike on many.
    const button = taps === main && all('#app .button:not(.plain, .soft, .off)').findLast(isDrawn)
    const target = button || targets[Math.floor(((taps * 0.618) % 1) * targets.length)]
    if (!target) break
    tried.add(target.className)
    target.click()
    await rested()
    while (main !== undefined) {
      const yes = all('.uni-modal__btn_primary').find(isDrawn)
      if (!yes) break
      yes.click()
      // The dialog fades.
      await new Promise(done => setTimeout(done, 320))
    }
  }
}
