import { availableParallelism } from 'node:os'
import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/browser.mjs'

const timezoneId = 'Asia/Shanghai'
// The stand-in backend, which the tests start themselves, writes times as the phone reads them.
process.env.TZ = timezoneId

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  // Tests wait for a good part of their time, as people do.
  workers: Math.ceil(availableParallelism() * 1.5),
  // Where nobody is there to look, one busy moment of the machine fails nothing: `npm test` counts what needed two runs.
  retries: process.env.CI ? 1 : 0,
  // A dev server takes its time, and many cases do. A busy machine may need 10 s to open a page.
  timeout: process.env.TEST_ORIGIN || process.env.HOSTILE ? 300_000 : 120_000,
  expect: { timeout: 25_000 },
  // A dev server has no phone build.
  projects: [{ name: 'browser' }, ...(process.env.TEST_ORIGIN ? [] : [{ name: 'phone' }])],
  reporter: [['line'], ['json', { outputFile: 'test-results/browser.json' }]],
  use: {
    // Starting a page takes more than most tests do on it.
    reuseContext: true,
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId,
    actionTimeout: 25_000,
    launchOptions: {
      executablePath: findBrowser(),
      args: [
        '--no-sandbox',
        '--disable-background-networking',
        // Nothing outside this machine is asked, whatever a page names.
        '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1',
        // Pages live too short to earn back what making them fast costs.
        '--js-flags=--no-opt,--no-maglev,--no-sparkplug',
      ],
    },
  },
})
