// npx tsx --tsconfig standin/tsconfig.json standin/pictures/drawing/make.ts
// Draws the photographs of ../library anew. A browser paints them once here, as their drawings are too heavy for pages.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { chromium } from '@playwright/test'
import { findBrowser } from '../../../scripts/browser.mjs'
import { scene } from './scene'

/**
 * Counts by time of day: 24 pictures for each place that uses them.
 */
const times = { morning: 7, noon: 7, golden: 7, dusk: 3 }
const some = { morning: 3, noon: 3, golden: 3, dusk: 3 }

/** How many there are of each kind. Numbers without common factors with 10 keep neighbours in a list apart. */
const wanted: [kind: string, counts: Record<string, number>, w: number, h: number][] = [
  ...['lake', 'hills', 'sea', 'palms'].map((place): (typeof wanted)[number] => [place, times, 690, 460]),
  ['hotel', { morning: 7, noon: 7, golden: 7, dusk: 3 }, 690, 460],
  ['room', some, 690, 460],
  ['sight', some, 690, 460],
  ['town', some, 690, 460],
  ['range', { morning: 3, noon: 3, golden: 3 }, 690, 460],
  ['simulator', { noon: 3, dusk: 3 }, 690, 460],
  ['food', { noon: 17 }, 690, 460],
  ['gear-driver', { noon: 1 }, 600, 600],
  ['gear-iron', { noon: 2 }, 600, 600],
  ['gear-putter', { noon: 1 }, 600, 600],
  ['gear', { noon: 3 }, 690, 460],
  ['person-man', { morning: 7, noon: 7, golden: 7 }, 300, 300],
  ['person-woman', { morning: 7, noon: 7, golden: 7 }, 300, 300],
]

const folder = fileURLToPath(new URL('../library/', import.meta.url))
// The folder is emptied first, so pictures of a kind no longer wanted do not stay behind; other
// files put there are lost too. With force a missing folder is no error, and mkdirSync needs it to
// be gone.
rmSync(folder, { recursive: true, force: true })
mkdirSync(folder)
const browser = await chromium.launch({ executablePath: findBrowser(), args: ['--no-sandbox'] })
const page = await browser.newPage()
for (const [kind, counts, w, h] of wanted) {
  for (const [light, count] of Object.entries(counts)) {
    for (let index = 0; index < count; index++) {
      // The name is also the input of the drawing: scene looks in it for the subject and the
      // light, as in lake-dusk-2, and the index makes the pictures of one kind differ.
      const name = `${kind}-${light}-${index}`
      // Base64 is needed because the markup is full of # signs, which would end a plain data
      // address.
      const source = 'data:image/svg+xml;base64,' + Buffer.from(scene(name, w, h)).toString('base64')
      // The function runs inside the page and cannot see this script's variables, so they are
      // handed over as one argument.
      const webp = await page.evaluate(
        async ([source, w, h]) => {
          const picture = new Image()
          picture.src = source as string
          // Without this wait the canvas could be painted before the picture is ready.
          await picture.decode()
          const canvas = Object.assign(document.createElement('canvas'), { width: w, height: h })
          canvas.getContext('2d')!.drawImage(picture, 0, 0)
          // Drops the prefix before the comma and keeps the base64 data.
          return canvas.toDataURL('image/webp', 0.7).split(',')[1]
        },
        [source, w, h] as const,
      )
      writeFileSync(`${folder}${name}.webp`, Buffer.from(webp, 'base64'))
    }
  }
}
await browser.close()
