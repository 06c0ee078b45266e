import { execSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { createRequire } from 'node:module'
import { homedir } from 'node:os'

const commands = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
const places = ['Google Chrome', 'Chromium'].flatMap(name =>
  ['', homedir()].map(folder => `${folder}/Applications/${name}.app/Contents/MacOS/${name}`),
)

/** The first of several commands that this machine knows, with its path. */
function findCommand(names) {
  try {
    const [path] = execSync(names.map(name => `command -v ${name}`).join(' || '), { encoding: 'utf8' }).split('\n')
    return path
  } catch {
    return ''
  }
}

/** Playwright's own, once `npx playwright install chromium` has brought it. */
function ownBrowser() {
  const path = createRequire(import.meta.url)('@playwright/test').chromium.executablePath()
  return existsSync(path) ? path : ''
}

/** The browser that tests and the bench drive: the small Debian build first, then any Chromium or Chrome there is. */
export const findBrowser = () => findCommand(commands) || places.find(existsSync) || ownBrowser()

/** The commands that bring a browser by themselves; none where somebody would have to type a password. */
export function browserInstallation() {
  const isRoot = process.getuid?.() === 0
  if (!findCommand(['apt-get']) || !(isRoot || canBeRoot())) return []
  const root = isRoot ? '' : 'sudo -n '
  const install = name => `${root}apt-get install -y --no-install-recommends ${name}`
  return [`${root}apt-get update`, `${install('chromium-headless-shell')} || ${install('chromium')}`]
}

function canBeRoot() {
  try {
    execSync('sudo -n true', { stdio: 'ignore' })
    return true
  } catch {
    return false
  }
}
