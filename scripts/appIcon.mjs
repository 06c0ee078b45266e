// node scripts/appIcon.mjs: draws scripts/appIcon.svg in each size that the manifest names.
import { readFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { findBrowser } from './browser.mjs'

const drawing = readFileSync('scripts/appIcon.svg', 'utf8')
const manifest = readFileSync('src/manifest.json', 'utf8')
const sizes = new Set([...manifest.matchAll(/static\/app\/icons\/(\d+)\.png/g)].map(([, size]) => Number(size)))

const browser = await chromium.launch({ executablePath: findBrowser(), args: ['--no-sandbox'] })
const page = await browser.newPage()
await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${drawing}`)
for (const size of sizes) {
  await page.setViewportSize({ width: size, height: size })
  await page.screenshot({ path: `src/static/app/icons/${size}.png` })
}
await browser.close()
console.log(`${sizes.size} sizes`)
