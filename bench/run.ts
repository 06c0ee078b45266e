// `npm run bench`: what the app costs at its start and while it is used, beside an empty app of the same toolchain.
import { execSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { chromium, type Browser, type CDPSession, type Page } from '@playwright/test'
import { findBrowser } from '../scripts/browser.mjs'
import { createServer } from '../standin/server'
import { queries } from '../tests/queries'
import { urlOf } from '../tests/app'
import { scrolling } from './scroll'
import { packedStart } from '../tests/start'

const uni = resolve('node_modules/@dcloudio/vite-plugin-uni/bin/uni.js')

async function serve(app: string) {
  const server = await createServer({ app: resolve(app) })
  return server.listen({ host: '127.0.0.1', port: 0 })
}

async function openPage(browser: Browser, slowdown: number): Promise<[Page, CDPSession]> {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
  const page = await context.newPage()
  // The browser keeps logged answers in memory; beside the real backend the app logs none.
  await page.addInitScript('console.debug = () => {}')
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return [page, devtools]
}

const middle = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

/** kB of JavaScript up to the first page, packed as servers send it, and ms up to the first content of a cold start. */
async function start(browser: Browser, origin: string) {
  const [page] = await openPage(browser, 4)
  const kB = await packedStart(page, origin)
  await page.waitForFunction(() => performance.getEntriesByName('first-contentful-paint').length > 0)
  const ms = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime)
  await page.context().close()
  return { ms, kB }
}

/** ms until the played phone shows the first page. Its logic runs in a worker, which no browser slows down. */
async function phoneStart(browser: Browser, origin: string) {
  const [page] = await openPage(browser, 1)
  await page.goto(origin)
  const shown = await page.waitForFunction(() => {
    const view = document.querySelector<HTMLIFrameElement>('iframe[data-top]')?.contentDocument
    return view?.querySelector('#app')?.textContent?.trim() && performance.now()
  })
  const ms = Number(await shown.jsonValue())
  await page.context().close()
  return ms
}

interface Routes {
  pages: { path: string }[]
  subPackages: { root: string; pages: { path: string }[] }[]
}
function allUrls() {
  const { pages, subPackages, tabBar } = JSON.parse(readFileSync('src/pages.json', 'utf8')) as Routes & {
    tabBar: { list: { pagePath: string }[] }
  }
  const tabs = tabBar.list.map(({ pagePath }) => pagePath)
  return [...pages, ...subPackages.flatMap(({ root, pages }) => pages.map(({ path }) => ({ path: `${root}/${path}` })))]
    .filter(({ path }) => !tabs.includes(path))
    .map(({ path }) => urlOf(path, queries[path]?.[0]))
}

/** Opens a page above the start page; ms until it has been drawn. */
const open = (page: Page, url: string) =>
  page.evaluate(async hash => {
    const shown = document.querySelector('uni-page-body')
    const start = performance.now()
    location.hash = hash
    while (document.querySelector('uni-page-body') === shown && performance.now() - start < 5000) {
      await new Promise(requestAnimationFrame)
    }
    await new Promise(requestAnimationFrame)
    return performance.now() - start
  }, url)

async function close(page: Page) {
  await page.goBack()
  await page.waitForTimeout(50)
}

async function openings(browser: Browser, origin: string) {
  const [page] = await openPage(browser, 1)
  await page.goto(origin)
  await page.waitForSelector('uni-page-body')
  const devtools = await page.context().newCDPSession(page)
  const times: { url: string; ms: number }[] = []
  for (const url of allUrls()) {
    await open(page, url)
    await page.waitForTimeout(200)
    await close(page)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    times.push({ url, ms: await open(page, url) })
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
    await close(page)
  }
  await page.context().close()
  return times.sort((a, b) => b.ms - a.ms)
}

/** MB in use after 20 pages were opened and closed, and after 200: twenty pages from all over the app, ten times. */
async function memory(browser: Browser, origin: string) {
  const [page, devtools] = await openPage(browser, 1)
  const urls = allUrls()
  const chosen = Array.from({ length: 20 }, (_, index) => urls[Math.floor((index * urls.length) / 20)])
  await page.goto(origin)
  await page.waitForSelector('uni-page-body')
  const used = async () => {
    await page.waitForTimeout(1000)
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1e6
  }
  const after: number[] = []
  for (let round = 1; round <= 10; round++) {
    for (const url of chosen) {
      await open(page, url)
      await page.waitForTimeout(100)
      await close(page)
    }
    if (round === 1 || round === 10) after.push(await used())
  }
  await page.context().close()
  return after
}

console.log('Building both apps ...')
execSync(`node ${uni} build`, { stdio: 'pipe' })
const root = resolve('bench/empty')
const emptyApp = { ...process.env, UNI_INPUT_DIR: root, VITE_ROOT_DIR: root }
execSync(`node ${uni} build --outDir ${resolve('dist/empty')}`, { stdio: 'pipe', env: emptyApp })
execSync('node tests/phone/build.mjs', { stdio: 'pipe' })
const emptyPhone = resolve('dist/emptyPhone')
execSync('node tests/phone/build.mjs', { stdio: 'pipe', env: { ...emptyApp, PHONE_APP: emptyPhone } })
const [app, empty] = [await serve('dist/build/h5'), await serve('dist/empty')]
const [phone, phoneWithout] = [await serve('dist/phone'), await serve(emptyPhone)]
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--no-sandbox', '--disable-background-networking'],
})

// The empty app has a second page that nothing opens: with one alone it would lack the router.
// Turn by turn, so that a busy moment of the machine meets both.
const starts = { app: [] as { ms: number; kB: number }[], empty: [] as { ms: number; kB: number }[] }
const phoneStarts = { app: [] as number[], empty: [] as number[] }
for (let turn = 0; turn < 9; turn++) {
  phoneStarts.empty.push(await phoneStart(browser, phoneWithout))
  phoneStarts.app.push(await phoneStart(browser, phone))
  starts.empty.push(await start(browser, empty))
  starts.app.push(await start(browser, app))
}
const row = (what: string, app: number, empty: number, unit: string, most: string) =>
  console.log(
    `${what.padEnd(42)}${app.toFixed(0).padStart(6)} ${unit}${empty.toFixed(0).padStart(8)} ${unit}   ${(app / empty).toFixed(2)} times, aim ${most}`,
  )
const of = (which: keyof typeof starts, what: 'ms' | 'kB') => middle(starts[which].map(figures => figures[what]))

console.log(`${''.padEnd(42)}${'the app'.padStart(9)}${'empty'.padStart(11)}`)
row('JavaScript before the first page, packed', of('app', 'kB'), of('empty', 'kB'), 'kB', '1.6')
row('first content, processor slowed 4 times', of('app', 'ms'), of('empty', 'ms'), 'ms', '1.5')
row('first page of the phone build', middle(phoneStarts.app), middle(phoneStarts.empty), 'ms', '3')

const long = {
  'the empty page': '',
  'the start page': '#/',
  'the course list': '#/packageGolf/pages/Courselist/Courselist',
  'a course': urlOf('packageGolf/pages/Courselist/Coursedetail/Coursedetail', { id: 1 }),
}
const scrolled = Object.entries(long).map(([name, hash]) => ({
  name,
  hash,
  frames: [] as number[],
  ms: [] as number[],
}))
for (let turn = 0; turn < 5; turn++) {
  for (const { hash, frames, ms } of scrolled) {
    const figures = await scrolling(browser, hash ? app : empty, hash)
    frames.push(figures.frames)
    ms.push(figures.ms)
  }
}
console.log(
  '\nFrames in 4 s of scrolling, processor slowed 4 times, aim three quarters of the empty page; work for each:',
)
for (const { name, frames, ms } of scrolled) {
  console.log(`${middle(frames).toFixed(0).padStart(6)}   ${middle(ms).toFixed(1)} ms  ${name}`)
}

const times = await openings(browser, app)
console.log(
  `\nOpening a page that is loaded, processor slowed 4 times: ${times.length} pages, aim 300 ms; the slowest:`,
)
for (const { url, ms } of times.slice(0, 5)) console.log(`${ms.toFixed(0).padStart(6)} ms  ${url}`)

const [early, late] = await memory(browser, app)
console.log(
  `\nMemory after 20 pages ${early.toFixed(1)} MB, after 200 pages ${late.toFixed(1)} MB: ${((late / early - 1) * 100).toFixed(0)} % more, aim 20 %`,
)
await browser.close()
process.exit()
