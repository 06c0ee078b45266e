import { test as base, expect, type Page, type Request } from '@playwright/test'
import { logIn, startStandin, urlOf, watch, written, type Query } from './app'
import type { Mood } from './moods'

interface Tour {
  /** Opens a page and returns what goes wrong. In a mood, the page is also used a little and left. */
  visit: (route: string, query?: Query, mood?: Mood) => Promise<string[]>
  /** What the backend has refused during the last visit. */
  refused: () => string[]
}

// One browser page and one stand-in for all tests of a worker: starting them is what takes time.
export const test = base.extend<object, { tour: Tour }>({
  tour: [
    async ({ browser }, use) => {
      let mood: Mood | undefined
      let refused: string[] = []
      let worldUsed = false
      let held: Promise<void> | undefined
      const { origin, close } = await startStandin(async (path, body) => {
        const answer = JSON.parse(body)
        if (answer.code !== 200) refused.push(`answered ${answer.code} "${answer.msg}": ${path}`)
        const { answer: change = (same: unknown) => same } = mood ?? {}
        return JSON.stringify(change(answer))
      })
      const records = written(await logIn(origin, '13800000001'))
      const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
      const page = await context.newPage()
      await page.addInitScript(records => {
        if (location.protocol === 'about:') return
        Object.assign(globalThis, { ranForeignScript: () => console.error('ran foreign script') })
        localStorage.clear()
        for (const { name, value } of records) localStorage.setItem(name, value)
      }, records)
      const faults = watch(page)
      const settled = settling(page, () => !!held)

      const visit: Tour['visit'] = async (route, query = {}, next) => {
        await page.goto('about:blank')
        if (worldUsed) await fetch(origin + '/files/sandbox/new', { method: 'POST' })
        worldUsed = !!next
        faults.length = 0
        refused = []
        mood = next
        let release = () => {}
        await page.unrouteAll()
        if (next?.late) {
          const used = new Promise<void>(resolve => (release = resolve))
          held = used
          // Held back here and not in the stand-in: a browser opens six connections to it.
          await page.route(origin + '/api/**', route => used.then(() => route.continue()).catch(() => {}))
        }

        await page.goto(`${origin}/${urlOf(route, query, next?.link)}`)
        await settled()
        // On a busy machine a page, or the one that it gives way to, may be drawn later than its last answer arrives.
        let seen: string[] = []
        const look = () => page.evaluate(lookAround, !next)
        await expect
          .poll(async () => (seen = await look()), { timeout: 3000 })
          .toEqual([])
          .catch(() => {})
        if (!next) return [...faults, ...seen]

        seen.push(...(await page.evaluate(tapAround, 5)))
        // Who does not wait is followed by answers to a page that is gone.
        if (next.late === 'left') seen.push(...(await page.evaluate(leave)))
        release()
        held = undefined
        await settled()
        seen.push(...(await look()))
        if (next.late !== 'left') seen.push(...(await page.evaluate(leave)))
        // A changed answer may name a picture that isn't there.
        const own = faults.filter(fault => !/^4\d\d: \/(?!api)/.test(fault))
        return [...new Set([...own, ...seen])]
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
      await page.evaluate(() => new Promise(done => requestIdleCallback(() => setTimeout(done, 20), { timeout: 300 })))
      calm = [...loading].some(isAwaited) ? 0 : calm + 1
    }
  }
}

declare const device: { stays: boolean; pages: () => { route: string }[] }

// From here on, functions run inside the browser.

/** What a person would notice. */
function lookAround(withPictures: boolean) {
  const page = Array.from(document.querySelectorAll<HTMLElement>('uni-page')).at(-1)
  // Grey blocks stand for what is on its way, and some pages are one large picture.
  const pictured = Array.from(page?.querySelectorAll('img') ?? []).some(({ height }) => height > 300)
  if (!page || (!page.innerText.trim() && !page.querySelector('.blank') && !pictured)) return ['the page is empty']
  const nonsense = /.{0,20}(\bundefined\b|\bNaN|\bnull\b|\[object ).{0,20}/.exec(page.innerText)
  if (nonsense) return [`the page says "${nonsense[0]}"`]
  const pictures = withPictures ? Array.from(page.querySelectorAll('img')) : []
  return pictures.filter(img => img.complete && img.src && !img.naturalWidth).map(img => `broken picture: ${img.src}`)
}

/** Taps several things that differ; pages that they would open stay closed. */
async function tapAround(most: number) {
  device.stays = true
  const tried = new Set<string>()
  // The ways out, and the insides of pickers and players: phones have their own.
  const others = '[aria-label="返回"], [aria-label="首页"], uni-picker, [class^="uni-"]'
  const isFree = (element: Element) => {
    const { left, top, width, height } = element.getBoundingClientRect()
    const hit = width && height && document.elementFromPoint(left + width / 2, top + height / 2)
    return !!hit && element.contains(hit)
  }
  const takesTaps = (element: Element) =>
    Object.getOwnPropertySymbols(element).some(
      key => key.description === '_vei' && 'onClick' in (element as unknown as Record<symbol, object>)[key],
    )
  for (let taps = 0; taps < most; taps++) {
    const targets = Array.from(document.querySelectorAll<HTMLElement>(`uni-app :not(${others})`)).filter(
      element => !tried.has(element.className) && takesTaps(element) && isFree(element),
    )
    // From all over the page: what stands first is alike on many.
    const target = targets[Math.floor(((taps * 0.618) % 1) * targets.length)]
    if (!target) break
    tried.add(target.className)
    target.click()
    await new Promise(done => setTimeout(done, 40))
  }
  device.stays = false
  return []
}

/** Back has to work, whatever has happened, and to leave no mask. */
async function leave() {
  const { route } = device.pages().at(-1)!
  const back = Array.from(document.querySelectorAll<HTMLElement>('[aria-label="返回"]')).at(-1)
  if (!back) return []
  back.click()
  for (let wait = 0; wait < 40; wait++) {
    await new Promise(done => setTimeout(done, 50))
    if (device.pages().at(-1)?.route !== route) return []
  }
  return ['the page cannot be left']
}
