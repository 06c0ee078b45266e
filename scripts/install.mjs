import { spawnSync } from 'node:child_process'
import { existsSync, statSync, utimesSync } from 'node:fs'

const installed = 'node_modules/.package-lock.json'
const changed = file => (existsSync(file) ? statSync(file).mtimeMs : 0)

/** Installs the packages of the lock file when they are missing or older than it. */
export function installPackages() {
  if (changed(installed) >= changed('package-lock.json')) return
  console.log('Installing packages ...')
  const { status } = spawnSync('npm', [existsSync(installed) ? 'install' : 'ci', '--no-audit', '--no-fund'], {
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (status !== 0) process.exit(status ?? 1)
  utimesSync(installed, new Date(), new Date())
}
