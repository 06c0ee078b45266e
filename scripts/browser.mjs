import { execSync } from 'node:child_process'

/** The browser that tests and the bench drive: the small Debian build, or the full one. */
export function findBrowser() {
  try {
    return execSync('command -v chromium-headless-shell || command -v chromium', { encoding: 'utf8' }).trim()
  } catch {
    return ''
  }
}
