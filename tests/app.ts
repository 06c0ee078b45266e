// Browser tests run the build of `npm run build:test` against a stand-in backend of their own:
//
//   import { test, expect } from './app'
//   test('a coupon is taken off the price', async ({ app }) => {
//     await app.open('packageGolf/pages/Courselist/Courselist', { id: 1 })
//     await app.page.getByText('立即预订').tap()
//     app.device.outcome('payment', 'fail')           what the phone answers from now on
//     await expect.poll(() => app.device.opened()).toContain('/pages/order/order')
//   })
//
// The first sample user is logged in; `test.use({ person: 'guest' })` starts without a login, any phone number of the
// sample world logs that person in, and `test.use({ scene: 'soldOut' })` picks a situation. The world is new for each
// test. A test fails on its own when the app throws, logs an error, asks an unknown endpoint or misses a picture.
// Each test runs on both builds. On phones the app is another program: the logic has no window, each page lies in a
// view of its own, and dialogs, wheels and maps are the phone's. tests/phone/ plays one in a browser.
//   npm run build:test && npx playwright test --project=browser tests/shell.test.ts
//   npm run build:phone && npx playwright test --project=phone tests/shell.test.ts
// `test.use({ phone: 'os=ios' })` plays an iPhone there, "old" the oldest phones that the app runs on, and "keyboard"
// one whose keyboard covers a part of the page; "os=ios&keyboard" is both.
// A function runs on the page that the user sees by `page.evaluate`, beside the app's logic, which has `device`, by
// `app.logic`, and on the phone, which keeps the app's records, by `app.phone`. In the browser build these are one
// page. Without a build, on a dev server that has been started with TEST_BUILD=1:
//   TEST_ORIGIN=http://127.0.0.1:8787 npx playwright test --project=browser tests/shell.test.ts
import { existsSync } from 'node:fs'
import { basename, resolve } from 'node:path'
import { test as base, expect, type Browser, type Locator, type Page } from '@playwright/test'
import { createServer } from '../standin/server'
import { phoned, placesOf, type Places } from './phone/page'

export { expect }

/** The same app, as browsers run it and as phones do. */
export type Build = 'browser' | 'phone'

export type Query = Record<string, string | number | boolean | object>

/** `change` damages the values on their way. */
export function urlOf(route: string, query: Query = {}, change = (value: string): string | undefined => value) {
  const pairs = Object.entries(query).flatMap(([key, value]) => {
    const text = change(encodeURIComponent(typeof value === 'object' ? JSON.stringify(value) : value))
    return text === undefined ? [] : `${key}=${text}`
  })
  return `#/${route}${pairs.length ? '?' + pairs.join('&') : ''}`
}

/** Lists what goes wrong on a page from now on. */
export function watch(page: Page) {
  const faults: string[] = []
  page.on('pageerror', error => faults.push(`threw: ${error.stack ?? error.message}`))
  page.on('console', message => {
    // The browser logs each failed request; the answers below say which.
    if (message.type() === 'error' && !message.text().startsWith('Failed to load resource')) {
      faults.push(`logged: ${message.text()}`)
    }
  })
  page.on('response', response => {
    if (response.status() >= 400) faults.push(`${response.status()}: ${new URL(response.url()).pathname}`)
  })
  return faults
}

/**
 * Starts a stand-in backend that serves the app; `close` ends it with its open connections. `change` gets every answer,
 * and what it returns is sent in its place.
 */
export async function startStandin(build: Build, change?: (path: string, answer: string) => Promise<string>) {
  const { TEST_ORIGIN, TEST_APP = 'dist/test' } = process.env
  const folder = build === 'phone' ? 'dist/phone' : TEST_APP
  if (!TEST_ORIGIN && !existsSync(folder)) throw new Error(`${folder} is missing: npm run build:${basename(folder)}`)
  const server = await createServer({ app: TEST_ORIGIN ? '' : resolve(folder) })
  if (change) {
    server.addHook('onSend', async ({ url }, _, answer) =>
      url.startsWith('/api/') ? change(url, answer as string) : answer,
    )
  }
  if (TEST_ORIGIN) {
    server.get('/*', async ({ url }, reply) => {
      const answer = await fetch(TEST_ORIGIN + url)
      // Fetched once a run: the browser of a run knows nothing of those before.
      reply
        .code(answer.status)
        .header('cache-control', url.startsWith('/?') || url === '/' ? 'no-cache' : 'max-age=600')
      reply.type(answer.headers.get('content-type') ?? 'text/plain')
      // No page reloads in the middle of a test because a file has been saved.
      if (url === '/@vite/client')
        return (await answer.text()).replace('new WebSocket(', 'new (class extends EventTarget {})(')
      return Buffer.from(await answer.arrayBuffer())
    })
  }
  const origin = await server.listen({ host: '127.0.0.1', port: 0 })
  const close = async () => {
    server.server.closeAllConnections()
    await server.close()
  }
  return { origin, close }
}

/** What a phone has stored once a sample person has agreed to the terms and logged in. */
export async function logIn(origin: string, phone: string) {
  const answer = await fetch(`${origin}/api/user/centre/app/doLogin`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ type: 0, phone, code: '1234' }),
  })
  const { data } = (await answer.json()) as { data: Record<string, string | number> }
  const { token, userId, userName, userHeadPortrait } = data
  return { agreed: true, token, userId, userName, userHeadPortrait }
}

/** What somebody else asks the backend meanwhile. */
export async function asUser(app: Pick<App, 'origin'>, phone: string) {
  const { token, userId } = await logIn(app.origin, phone)
  return {
    userId: Number(userId),
    ask: async <T>(path: string, body: object) => {
      const headers = { 'content-type': 'application/json' }
      const answer = await fetch(`${app.origin}/api/${path}`, {
        method: 'POST',
        headers,
        body: JSON.stringify({ token, ...body }),
      })
      return (await answer.json()) as { code: number; msg?: string; data: T }
    },
  }
}

/** The backend hears of a payment later than the user: until then others do not see it. */
export const paymentHeard = ({ origin }: Pick<App, 'origin'>) => fetch(`${origin}/files/sandbox/heard`)

/** A browser's page as tests know it: with the app on it, or with a phone that shows a page of the app. */
export const pageOn = (build: Build, page: Page, phone?: string) => (build === 'phone' ? phoned(page, phone) : page)

/** Records as the app's storage writes them. */
export const written = (records: Record<string, unknown>) =>
  Object.entries(records).map(([name, value]) => ({
    name,
    value: typeof value === 'string' ? value : JSON.stringify({ type: typeof value, data: value }),
  }))

/** Runs in the browser. */
const keep = (entries: ReturnType<typeof written>) =>
  entries.forEach(({ name, value }) => localStorage.setItem(name, value))

/** The home page, once its guides and the monthly pop-up have been seen, and the guide of courses too. */
export async function openHome(app: App) {
  const now = new Date()
  const showCouponSetmealTime = [now.getFullYear(), now.getMonth() + 1, 1].join('·')
  await app.open('pages/index/index')
  await app.store({ isguide: false, searchGuide: 2, showHotelTip: '1', showCouponSetmealTime, golfAroudTip: true })
  await app.open('pages/index/index')
}

/** Logs in by the sheet that the page shows. */
export async function logInHere(page: Page, phone: string) {
  await page.getByText('已阅读并同意', { exact: true }).tap()
  await page.getByLabel('手机号').locator('input').fill(phone)
  await page.getByLabel('验证码', { exact: true }).locator('input').fill('1234')
  await page.getByText('登录获取礼包').tap()
}

/** The next request of this kind arrives, and its answer gets lost. The browser logs that: empty `app.faults` at the end. */
export const loseAnswer = (page: Page, call: string) =>
  page.route(
    `**/${call}`,
    async route => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

/** Several taps before the first of them is answered, once the page takes them. */
export async function tapQuickly(button: Locator) {
  await button.tap({ trial: true })
  await button.evaluate(element => [1, 2, 3].forEach(() => (element as HTMLElement).click()))
}

/**
 * Taps by finger where a part is, whatever may lie there by then: other taps reach covered pages, too, and wait for
 * what still moves. Each of `waits` is followed by one more tap at the same place, after so many ms.
 */
export async function fingerTap(part: Locator, ...waits: number[]) {
  await part.tap({ trial: true })
  const { x, y, width, height } = (await part.boundingBox())!
  // At the right, where a question that comes has its "yes".
  const finger = { x: x + width * 0.8, y: y + height / 2 }
  const screen = await part.page().context().newCDPSession(part.page())
  // A busy machine hands on taps late, so each one says its time, and none waits for what comes of the one before.
  let time = Date.now()
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: (typeof finger)[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: time / 1000 })
  const tap = () => [touch('touchStart', [finger]), touch('touchEnd', [])]
  const taps = tap()
  for (const wait of waits) {
    await new Promise(done => setTimeout(done, wait))
    time += wait
    taps.push(...tap())
  }
  await Promise.all(taps)
  await screen.detach()
}

/** What people do who are used to double taps. */
export const doubleTap = (part: Locator, wait = 150) => fingerTap(part, wait)

/** The second of two quick taps on a tick or a day counts for nothing: this one is meant. */
export async function tapAgain(part: Locator) {
  await new Promise(done => setTimeout(done, 500))
  await part.tap()
}

/** Moves a finger from the middle of a part, once its page takes it. */
export async function pull(part: Locator, dx: number, dy: number) {
  await part.tap({ trial: true })
  const { x, y, width, height } = (await part.boundingBox())!
  const [left, top] = [x + width / 2, y + height / 2]
  const { mouse } = part.page()
  await mouse.move(left, top)
  await mouse.down()
  await mouse.move(left + dx, top + dy, { steps: 8 })
  await mouse.up()
}

/** The phone of somebody else; close its context at the end. */
export async function otherPhone({ origin, build }: Pick<App, 'origin' | 'build'>, browser: Browser, phone: string) {
  const localStorage = written(await logIn(origin, phone))
  const storageState = { cookies: [], origins: [{ origin, localStorage }] }
  const context = await browser.newContext({ ...base.info().project.use, storageState })
  const page = await context.newPage()
  return pageOn(build, page)
}

interface Steering {
  calls: { service: string; data: unknown }[]
  outcome: Record<string, unknown>
  opened: string[]
  push: (message: { state: string; url: string }) => void
  pages: () => { route: string; options: Record<string, string> }[]
}
declare const device: Steering

/** The phone behind the app: what it was asked, and what it is to answer. */
const deviceOf = ({ logic, phone, backKey }: Places) => ({
  /** A value, "fail" or "cancel" for every later call of a service. */
  outcome: (service: string, answer: unknown) =>
    logic(([service, answer]) => void (device.outcome[service as string] = answer), [service, answer]),
  calls: (service?: string) => logic(name => device.calls.filter(call => !name || call.service === name), service),
  /** What the app was asked to open, pages that do not exist included. */
  opened: () => logic(() => device.opened),
  backKey,
  push: (url: string) => logic(url => device.push({ state: '1', url }), url),
  /** The user opens another app ("hidden"), and comes back ("visible"). */
  turn: (...states: ('hidden' | 'visible')[]) =>
    phone(states => {
      for (const state of states) {
        Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
        document.dispatchEvent(new Event('visibilitychange'))
      }
    }, states),
  /** The page stack, the lowest page first. */
  pages: () => logic(() => device.pages()),
  route: () => logic(() => device.pages().at(-1)?.route),
})

export interface App extends Pick<Places, 'logic' | 'phone'> {
  page: Page
  origin: string
  build: Build
  device: ReturnType<typeof deviceOf>
  open: (route: string, query?: Query) => Promise<void>
  /** Stores records as the app does; pages read them when they are shown. */
  store: (records: Record<string, unknown>) => Promise<void>
  faults: string[]
}

interface Fixtures {
  person: string
  scene: string
  phone: string
  origin: string
  app: App
}

export const test = base.extend<Fixtures, { build: Build; standin: string }>({
  build: [async ({}, use, { project }) => use(project.name as Build), { scope: 'worker' }],
  person: ['13800000001', { option: true }],
  scene: ['', { option: true }],
  phone: ['', { option: true }],

  standin: [
    async ({ build }, use) => {
      const { origin, close } = await startStandin(build)
      await use(origin)
      await close()
    },
    { scope: 'worker' },
  ],

  // The context is that of the test before, cleaned: once it is there, nothing of that test asks the backend any more.
  origin: async ({ standin, context }, use) => {
    await fetch(`${standin}/files/sandbox/new`, { method: 'POST' })
    await use(standin)
    await context.setOffline(false)
  },

  page: async ({ page, origin, person, build, phone }, use) => {
    if (person !== 'guest') {
      // Any page of the same address can write them.
      await page.goto(`${origin}/files/pages/`)
      await page.evaluate(keep, written(await logIn(origin, person)))
    }
    await use(pageOn(build, page, phone))
  },

  app: async ({ page, origin, build, scene }, use) => {
    const faults = watch(page)
    const places = placesOf(page)
    const { logic, phone } = places
    await use({
      page,
      logic,
      phone,
      origin,
      build,
      faults,
      device: deviceOf(places),
      store: records => phone(keep, written(records)),
      open: async (route, query) => {
        // The same address with another "#" would not load the app anew.
        await page.goto('about:blank')
        await page.goto(`${origin}/?scene=${scene}${urlOf(route, query)}`)
        await page.waitForFunction(() => 'device' in globalThis && device.pages().length > 0)
      },
    })
    expect(faults).toEqual([])
  },
})
