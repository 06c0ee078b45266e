import { gzipSync } from 'node:zlib'
import type { Page } from '@playwright/test'

/** kB of files, packed as servers send them. */
async function packed(addresses: string[]) {
  const sizes = addresses.map(async address => gzipSync(await (await fetch(address)).text()).length)
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / 1000
}

/** The styles that a browser waits for before it draws anything. */
export async function packedStyles(origin: string) {
  const page = await (await fetch(origin)).text()
  return packed([...page.matchAll(/<link rel="stylesheet".*? href="(.+?)"/g)].map(([, path]) => origin + path))
}

/** Opens the app where it starts and returns the kB of JavaScript up to its first page, packed as servers send it. */
export async function packedStart(page: Page, origin: string) {
  await page.addInitScript(() =>
    new MutationObserver((_, observer) => {
      if (!document.querySelector('uni-page-body')) return
      performance.mark('page')
      observer.disconnect()
    }).observe(document, { childList: true, subtree: true }),
  )
  await page.goto(origin)
  await page.waitForSelector('uni-page-body')
  const scripts = await page.evaluate(() => {
    const shown = performance.getEntriesByName('page')[0].startTime
    const loaded = performance.getEntriesByType('resource').filter(({ startTime }) => startTime < shown)
    return loaded.map(({ name }) => name).filter(name => name.endsWith('.js'))
  })
  return packed(scripts)
}
