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
      const { origin, close } = await startStandin('browser', async (path, body) => {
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

      /** Opens the page over another one, taps around, goes on and lets the answers come. */
      const goOn = async (url: string, next: Mood) => {
        mood = undefined
        await page.goto(`${origin}/${urlOf(elsewhere, { type: 1 })}`)
        await settled()
        const ready = async () => {
          await page.evaluate(move, { url })
          await settled()
        }
        if (!next.late) await ready()
        mood = next
        const release = await hold()
        if (next.late) await ready()
        await page.evaluate(tapAround, { most: 16, main: next.goesOn === 'back' ? 8 : 0 })
        await page.evaluate(move, { url: `/${elsewhere}?type=2`, back: next.goesOn === 'back' })
        const before = await page.evaluate(whereabouts)
        const mask = page.locator('uni-toast .uni-mask')
        const masked = await mask.waitFor({ state: 'hidden', timeout: 1000 }).then(
          () => false,
          () => true,
        )
        release()
        await settled()
        const after = await page.evaluate(whereabouts)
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

        seen.push(...(await page.evaluate(tapAround, { most: 5 })))
        release()
        await settled()
        seen.push(...(await look()))
        seen.push(...(await page.evaluate(leave)))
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
      await page.evaluate(() => new Promise(done => requestIdleCallback(() => setTimeout(done, 20), { timeout: 300 })))
      calm = [...loading].some(isAwaited) ? 0 : calm + 1
    }
  }
}

/** A page that moves nobody by itself. */
const elsewhere = 'pages/agreement/agreement'

declare const device: {
  stays: boolean
  opened: string[]
  calls: { service: string }[]
  pages: () => { route: string }[]
  push: (message: { state: string; url: string }) => void
}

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

/** One page back, or to another one by a push message. From tabs there is no way back. */
async function move({ url, back }: { url: string; back?: boolean }) {
  const before = device.pages().length
  const { length } = device.opened
  const way = Array.from(document.querySelectorAll<HTMLElement>('[aria-label="返回"]')).at(-1)
  if (back && before > 1 && way) way.click()
  else if (back && before > 1) history.back()
  else device.push({ state: '1', url })
  const isThere = () =>
    device.opened.length > length ? url.includes(device.pages().at(-1)?.route ?? '-') : before > device.pages().length
  for (let wait = 0; wait < 100 && !isThere(); wait++) await new Promise(done => setTimeout(done, 50))
}

/** What only the user should change: the pages, what covers them, and what he is asked. */
function whereabouts() {
  const asked = Array.from(document.querySelectorAll<HTMLElement>('uni-modal, uni-actionsheet'))
  const covering = device.calls.filter(({ service }) => /^(map|document|payment|phone|preview|share)$/.test(service))
  return [
    device.pages().map(({ route }) => route),
    `opened ${device.opened.length}: ${device.opened.at(-1)}`,
    covering.map(({ service }) => service),
    asked.filter(({ offsetHeight }) => offsetHeight).map(({ innerText }) => innerText),
  ].join(' | ')
}

/**
 * Taps several things that differ; pages that they would open stay closed. With `main`, forms are filled in, the filled
 * button is that tap, and who is asked says yes.
 */
async function tapAround({ most, main }: { most: number; main?: number }) {
  device.stays = true
  const all = (selector: string) => Array.from(document.querySelectorAll<HTMLElement>(selector))
  const wait = () => new Promise(done => setTimeout(done, 40))
  for (const field of main === undefined
    ? []
    : (all('uni-page-body input, uni-page-body textarea') as HTMLInputElement[])) {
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
  const takesTaps = (element: Element) =>
    Object.getOwnPropertySymbols(element).some(
      key => key.description === '_vei' && 'onClick' in (element as unknown as Record<symbol, object>)[key],
    )
  for (let taps = 0; taps < most; taps++) {
    const targets = all(`uni-app :not(${others})`).filter(
      element => !tried.has(element.className) && takesTaps(element) && isFree(element),
    )
    // From all over the page: what stands first is alike on many.
    const button = taps === main && all('uni-page-body .button:not(.plain, .soft, .off)').findLast(isDrawn)
    const target = button || targets[Math.floor(((taps * 0.618) % 1) * targets.length)]
    if (!target) break
    tried.add(target.className)
    target.click()
    await wait()
    while (main !== undefined) {
      const yes = all('.uni-modal__btn_primary').find(isDrawn)
      if (!yes) break
      yes.click()
      // The dialog fades.
      await new Promise(done => setTimeout(done, 320))
    }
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
