// `npm test`: everything that must hold, from a fresh clone on. Steps run side by side where they can.
import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { browserInstallation, findBrowser } from './browser.mjs'
import { installPackages } from './install.mjs'

installPackages()
rmSync('test-results', { recursive: true, force: true })
mkdirSync('test-results')

let passed = 0
let failed = 0

/** Runs commands one after the other and tells how they went; their output only when one fails. */
async function step(name, ...commands) {
  const start = Date.now()
  let output = ''
  let ok = true
  for (const command of commands) {
    const [status, text] = await run(command)
    output += text
    ok = status === 0
    if (!ok) break
  }
  if (!ok) console.log(`\n${output.trimEnd()}\n`)
  console.log(`${ok ? 'ok    ' : 'FAILED'} ${name}, ${Math.round((Date.now() - start) / 1000)} s`)
  return ok
}

const run = command =>
  new Promise(resolve => {
    const child = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'] })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', text => (output += text))
    child.on('close', status => resolve([status, output]))
  })

/** A step without tests counts only when it fails. */
async function check(name, ...commands) {
  if (!(await step(name, ...commands))) failed++
}

/** A step of tests, which leave their counts in a file. */
async function tests(name, command, report, counts) {
  const ok = await step(name, command)
  let bad = 0
  try {
    const [good, wrong] = counts(JSON.parse(readFileSync(report, 'utf8')))
    passed += good
    bad = wrong
  } catch {
    // It broke before it could count.
  }
  failed += ok ? bad : Math.max(1, bad)
}

if (!findBrowser()) {
  const commands = browserInstallation()
  if (commands.length) await step('install a browser', ...commands)
  if (!findBrowser()) {
    console.error('The tests need Chrome or Chromium. This brings one: npx playwright install --with-deps chromium')
    process.exit(1)
  }
}

await Promise.all([
  check('types', 'npm run -s types'),
  check('lint and format', 'npm run -s lint'),
  tests(
    'unit tests',
    'npx vitest run --reporter default --reporter json --outputFile test-results/unit.json',
    'test-results/unit.json',
    report => [report.numPassedTests, report.numFailedTests],
  ),
  check('browser build', 'npm run -s build'),
  check('phone build', 'npm run -s build:app'),
  check('browser build for tests', 'npm run -s build:test'),
  check('phone build for tests', 'npm run -s build:phone'),
])
// On their own: a busy machine makes people on a page look slow.
await tests('browser tests on both builds', 'npx playwright test', 'test-results/browser.json', ({ stats }) => {
  if (stats.flaky) console.log(`${stats.flaky} of them passed only at their second run`)
  return [stats.expected + stats.flaky, stats.unexpected]
})

console.log(`${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
