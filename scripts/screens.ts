// `npm run screens`, after `npm run build:test`: takes the picture that the README begins with from the running app.
import { writeFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { samples } from '../standin/world/samples'
import { logIn, startStandin, urlOf, written } from '../tests/app'
import { findBrowser } from './browser.mjs'

/**
 * Their order here is their order in the picture, from left to right.
 */
const screens = [
  urlOf('pages/index/index'),
  urlOf('packageGolf/pages/Courselist/Coursedetail/Coursedetail', { id: 1 }),
  urlOf('packageScore/pages/gameDetail2/gameDetail2', { matchCode: samples.gameOn.code }),
  urlOf('packageA/pages/xck/detail', { id: 601 }),
]

const { origin } = await startStandin('browser')
const browser = await chromium.launch({ executablePath: findBrowser(), args: ['--no-sandbox'] })
const now = new Date()
/**
 * What follows the login's records wins over them where keys are the same. The last value takes
 * the month from 1 and ends in a fixed 1: in March 2027 it is "2027·3·1".
 */
const records = {
  ...(await logIn(origin, '13800000001')),
  // Guides and pop-ups have been seen.
  isguide: false,
  searchGuide: 2,
  showHotelTip: '1',
  golfAroudTip: true,
  isGuideShow: false,
  showCouponSetmealTime: [now.getFullYear(), now.getMonth() + 1, 1].join('·'),
}
/**
 * The records lie in the storage of the app's origin before a page opens, so each page starts
 * logged in.
 */
const context = await browser.newContext({
  viewport: { width: 375, height: 812 },
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'zh-CN',
  storageState: { cookies: [], origins: [{ origin, localStorage: written(records) }] },
})
const pictures: string[] = []
// The extra second is for what still moves or gets drawn after the last answer.
for (const address of screens) {
  const page = await context.newPage()
  await page.goto(`${origin}/${address}`)
  await page.waitForLoadState('networkidle')
  await page.waitForTimeout(1000)
  pictures.push((await page.screenshot()).toString('base64'))
  await page.close()
}

/**
 * Four pictures of 236 with margins of 5 take 984 of the 1000 pixels, and the rest becomes gaps.
 * Their height of 511 keeps the shape of 375 by 812.
 */
const sheet = await browser.newPage({ viewport: { width: 1000, height: 522 } })
await sheet.setContent(`
  <style>
    body { display: flex; justify-content: space-between; margin: 0; background: #fff }
    img { width: 236px; height: 511px; margin: 5px; border-radius: 16px; box-shadow: 0 0 4px #0005 }
  </style>
  ${pictures.map(picture => `<img src="data:image/png;base64,${picture}">`).join('')}`)
writeFileSync('scripts/screens.jpg', await sheet.screenshot({ type: 'jpeg', quality: 82 }))
// The browser is still open and could keep the process from ending.
process.exit()
