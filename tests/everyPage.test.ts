import { readFileSync } from 'node:fs'
import { test as base, expect, type Page } from '@playwright/test'
import { logIn, startStandin, urlOf, watch, written } from './app'
import { queries } from './queries'

interface Tour {
  /** Opens a page, waits until it has settled and returns what went wrong; refusals only when they are asked for. */
  visit: (url: string, mood?: keyof typeof moods, refusals?: boolean) => Promise<string[]>
}

/** What becomes of every call of the app. */
const moods = {
  refused: { code: 500, msg: '系统繁忙', data: null },
  'without data': { code: 200, msg: '', data: null },
  'without an answer': undefined,
}

// One browser page and one stand-in for all tests of a worker: starting them is what takes time.
const test = base.extend<object, { tour: Tour }>({
  tour: [
    async ({ browser }, use) => {
      const { origin, close } = await startStandin()
      const records = written(await logIn(origin, '13800000001'))
      const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
      const page = await context.newPage()
      await page.addInitScript(records => {
        if (location.protocol === 'about:') return
        localStorage.clear()
        for (const { name, value } of records) localStorage.setItem(name, value)
      }, records)
      const faults = watch(page)
      const refused: Promise<void>[] = []
      let listed: string[] = []
      page.on('response', response => {
        if (!response.url().includes('/api/')) return
        const list = listed
        const note = ({ code, msg }: { code?: number; msg?: string }) =>
          void (code !== 200 && list.push(`answered ${code} "${msg}": ${new URL(response.url()).pathname}`))
        refused.push(response.json().then(note, () => {}))
      })

      const visit: Tour['visit'] = async (url, mood, refusals) => {
        await page.goto('about:blank')
        await page.unrouteAll()
        faults.length = 0
        refused.length = 0
        listed = []
        if (mood) await page.route(origin + '/api/**', route => moods[mood] && route.fulfill({ json: moods[mood] }))
        const settled = quiet(page)
        await page.goto(origin + '/' + url)
        await settled
        // On a busy machine a page, or the one that it gives way to, may be drawn later than its last answer arrives.
        let seen: string[] = []
        await expect
          .poll(async () => (seen = await page.evaluate(look)), { timeout: 3000 })
          .toEqual([])
          .catch(() => {})
        await Promise.all(refused)
        return [...faults, ...(refusals ? listed : []), ...seen]
      }
      await use({ visit })
      await context.close()
      await close()
    },
    { scope: 'worker' },
  ],
})

/** Resolves when no answer has arrived for a while. Calls that are never answered do not count. */
const quiet = (page: Page) =>
  new Promise<void>(resolve => {
    const end = () => {
      page.off('response', wait)
      resolve()
    }
    let timer = setTimeout(end, 3000)
    const wait = () => {
      clearTimeout(timer)
      timer = setTimeout(end, 200)
    }
    page.on('response', wait)
  })

/** What a person would notice. Runs inside the browser. */
function look() {
  const page = Array.from(document.querySelectorAll<HTMLElement>('uni-page')).at(-1)
  if (!page?.innerText.trim()) return ['the page is empty']
  const broken = Array.from(page.querySelectorAll('img')).filter(img => img.complete && img.src && !img.naturalWidth)
  return broken.map(img => `broken picture: ${img.src}`)
}

interface Routes {
  pages: { path: string }[]
  subPackages: { root: string; pages: { path: string }[] }[]
}
const { pages, subPackages } = JSON.parse(readFileSync('src/pages.json', 'utf8')) as Routes
const routes = [pages, ...subPackages.map(({ root, pages }) => pages.map(({ path }) => ({ path: `${root}/${path}` })))]

for (const { path } of routes.flat()) {
  test(path, async ({ tour }) => {
    for (const [index, query] of (queries[path] ?? [{}]).entries()) {
      const url = urlOf(path, query)
      expect.soft(await tour.visit(url, undefined, index === 0), url).toEqual([])
    }
    const url = urlOf(path, queries[path]?.[0])
    for (const mood of Object.keys(moods) as (keyof typeof moods)[]) {
      expect.soft(await tour.visit(url, mood), mood).toEqual([])
    }
  })
}
