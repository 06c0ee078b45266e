// A page as tests know it, when the app runs as on phones: each of its pages in a frame of its own, the logic in a
// worker.
import type { ConsoleMessage, Locator, Page, Response, Worker } from '@playwright/test'

// What host.js has for people and tests.
declare const phone: { back: () => void; sleep: (time: number) => void; readRecords: () => void }
// In the logic.
declare const getCurrentPages:
  (() => { route: string; $page: { id: number; options: Record<string, string> } }[]) | undefined
declare const uni: { navigateBack: (how: object) => void }

const pause = (time: number) => new Promise(done => setTimeout(done, time))
const worker = async (page: Page): Promise<Worker> => page.workers()[0] ?? page.waitForEvent('worker')

type Run = <Value, Given = void>(run: (given: Given) => Value | Promise<Value>, given?: Given) => Promise<Value>
/** Where tests run functions. `page.evaluate` runs them on the page that the user sees. */
export interface Places {
  /** Beside the app's logic, which has `device`, and no elements. */
  logic: Run
  /** On the phone itself, which keeps the app's records and knows whether the app is shown. */
  phone: Run
  backKey: () => Promise<void>
}
const places = new WeakMap<Page, Places>()

declare const device: { backKey: () => void }
/** In browsers all of the app is one page. */
const onePage = (page: Page): Places => {
  const run = page.evaluate.bind(page) as Run
  return { logic: run, phone: run, backKey: () => run(() => device.backKey()) }
}
export const placesOf = (page: Page) => places.get(page) ?? onePage(page)

/** What the logic calls the page on top, once it has slid in. */
async function topPage(page: Page) {
  for (;;) {
    const top = await (
      await worker(page)
    ).evaluate(() => {
      const top = typeof getCurrentPages === 'function' && getCurrentPages().at(-1)
      return top && { id: top.$page.id, route: top.route, options: { ...top.$page.options } }
    })
    if (top && (await page.locator(`iframe[data-top][name="${top.id}"]`).count())) return top
    await pause(40)
  }
}

/** What is done to a part, or read from it, with the number of values before the options. */
const acts = { tap: 0, click: 0, dblclick: 0, fill: 1, press: 1, innerText: 0, allInnerTexts: 0, textContent: 0 }

let looksAgain = false
/** People look before they act: what was on a page that has gone meanwhile is looked for on the one that has come. */
function lookAgain(page: Page) {
  const locators = Object.getPrototypeOf(page.locator('body')) as Record<string, unknown>
  if (looksAgain) return
  looksAgain = true
  for (const [act, values] of Object.entries(acts)) {
    const once = locators[act] as (...values: unknown[]) => Promise<unknown>
    locators[act] = async function (this: Locator, ...all: unknown[]) {
      const options = all[values] as { timeout?: number } | undefined
      const end = Date.now() + (options?.timeout ?? 25_000)
      for (;;) {
        // The logic hears of the last tap a moment later, and what it answers has to be drawn.
        await pause(60)
        await topPage(this.page())
        try {
          const answer = await once.apply(this, [...all.slice(0, values), { ...options, timeout: 3000 }])
          await topPage(this.page())
          return answer
        } catch (error) {
          // The finger has touched the screen, and what came of it took long.
          if (/performing \w+ action/.test(String(error))) return
          if (Date.now() > end) throw error
        }
      }
    }
  }
}

/**
 * Nothing has been asked or answered for half a second. The browser's own way ends at once on a page that was idle
 * before, and may wait for ever when frames come and go.
 */
export async function whenIdle(page: Page) {
  let last = Date.now()
  const note = () => (last = Date.now())
  page.on('request', note).on('requestfinished', note).on('requestfailed', note)
  while (Date.now() - last < 500) await pause(50)
  page.off('request', note).off('requestfinished', note).off('requestfailed', note)
}

/** Tests look for things on the app's top page. `more` joins the address: "os=ios", "old", "keyboard". */
export function phoned(page: Page, more = ''): Page {
  lookAgain(page)
  const top = page.frameLocator('iframe[data-top]')
  const frame = async () => {
    const { id } = await topPage(page)
    return page.frame({ name: String(id) })!
  }
  /** The browser's way back leaves a page whatever lies on it. */
  const goBack = async () => (await worker(page)).evaluate(() => uni.navigateBack({ fail() {} }))
  const goto = (url: string) => page.goto(url.replace('#', `${/^[^#]*\?/.test(url) ? '&' : '?'}${more}#`))

  const logic = (async (run: (given: unknown) => unknown, given?: unknown) => {
    const answer = await (await worker(page)).evaluate(run, given)
    // The page that it tells of is on the screen then, too.
    await topPage(page)
    return answer
  }) as Run
  const onPhone = (async (run: (given: unknown) => unknown, given?: unknown) => {
    const answer = await page.evaluate(run, given)
    await page.evaluate(() => typeof phone === 'object' && phone.readRecords())
    return answer
  }) as Run

  const own = {
    goBack,
    goto,
    evaluate: async (run: (given: unknown) => unknown, given?: unknown) => (await frame()).evaluate(run, given),
    locator: (selector: string, options?: Parameters<Page['locator']>[1]) =>
      top.locator(selector.replace(/^uni-page\b/, 'body'), options),
    getByText: top.getByText.bind(top),
    getByRole: top.getByRole.bind(top),
    getByLabel: top.getByLabel.bind(top),
    getByPlaceholder: top.getByPlaceholder.bind(top),
    frameLocator: top.frameLocator.bind(top),
    async addStyleTag(style: { content: string }) {
      return (await frame()).addStyleTag(style)
    },
    /** Of the logic. */
    async waitForFunction(run: (given: unknown) => boolean, given?: unknown) {
      while (!(await logic(run, given))) await pause(40)
      // In its first moments a page notes what it has shown. What the test stores comes after that.
      await pause(150)
    },
    waitForLoadState: () => whenIdle(page),
    /** Phones know no such thing: the page on top opens as if by a link. */
    async reload() {
      const { route, options } = await topPage(page)
      const query = Object.entries(options).map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
      const { origin, search } = new URL(page.url())
      await page.goto('about:blank')
      await page.goto(`${origin}/${search}#/${route}?${query.join('&')}`)
    },
    clock: {
      install() {},
      fastForward(minutes: string) {
        const seconds = minutes.split(':').reduce((sum, part) => sum * 60 + Number(part), 0)
        return page.evaluate(time => phone.sleep(time), seconds * 1000)
      },
    },
    on(event: string, listener: (about: unknown) => void) {
      // The platform measures films, maps and slides once more that have just gone. Nothing comes of it.
      const isOwn = (text = '') => /getBoundingClientRect|getComputedStyle/.test(text) && text.includes('uni-app-view')
      const heard: Record<string, (about: never) => unknown> = {
        pageerror: (error: Error) => isOwn(error.stack) || listener(error),
        console: (message: ConsoleMessage) => isOwn(message.text()) || listener(message),
        // A page may have no styles of its own.
        response: (response: Response) => response.url().endsWith('.css') || listener(response),
      }
      return Reflect.apply(page.on, page, [event, heard[event] ?? listener])
    },
    context: () =>
      new Proxy(page.context(), {
        get(context, name) {
          if (name === 'newPage') return async () => phoned(await context.newPage(), more)
          if (name === 'setOffline') return setOffline
          const value = Reflect.get(context, name)
          return typeof value === 'function' ? value.bind(context) : value
        },
      }),
  }
  /** Phones have their pages on board. Here the next one, which waits unseen, must have come from the server. */
  async function setOffline(off: boolean) {
    for (const frame of page.frames()) await frame.waitForLoadState()
    await page.context().setOffline(off)
  }

  const played = new Proxy(page, {
    get(_, name) {
      if (name in own) return own[name as keyof typeof own]
      const value = Reflect.get(page, name)
      return typeof value === 'function' ? value.bind(page) : value
    },
  })
  places.set(played, { logic, phone: onPhone, backKey: () => page.evaluate(() => phone.back()) })
  return played
}
