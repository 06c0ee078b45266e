import type { Browser } from '@playwright/test'
import { logIn, written } from '../tests/app'

/**
 * Moves a page down and up again for four seconds. `frames` are those drawn with the processor slowed 4 times, which a
 * busy machine lowers; `ms` is the page's own work for each frame, which it hardly changes.
 */
export async function scrolling(browser: Browser, origin: string, hash: string) {
  // The guide for first visits would hold the course page still.
  const localStorage = written({ ...(await logIn(origin, '13800000001')), golfAroudTip: true, isGuideShow: false })
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    locale: 'zh-CN',
    storageState: { cookies: [], origins: [{ origin, localStorage }] },
  })
  const page = await context.newPage()
  await page.addInitScript('console.debug = () => {}')
  await page.goto(`${origin}/${hash}`)
  await page.waitForSelector('uni-page-body')
  await page.waitForTimeout(4000)
  // The empty page has nothing to move.
  if (!hash) await page.addStyleTag({ content: 'uni-page-body { min-height: 4000px }' })

  const move = () =>
    page.evaluate(async () => {
      const start = performance.now()
      let frames = 0
      for (let ms = 0; ms < 4000; ms = performance.now() - start) {
        scrollTo(0, 1.5 * Math.min(ms, 4000 - ms))
        await new Promise(requestAnimationFrame)
        frames++
      }
      return frames
    })
  const devtools = await context.newCDPSession(page)
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  const work = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000
  }

  // The first time, lists and pictures load.
  await move()
  const before = await work()
  const drawn = await move()
  const ms = ((await work()) - before) / drawn
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  const frames = await move()
  await context.close()
  return { frames, ms }
}
