import { spawnSync } from 'node:child_process'
import { existsSync, statSync, utimesSync } from 'node:fs'

const installed = 'node_modules/.package-lock.json'
const changed = file => (existsSync(file) ? statSync(file).mtimeMs : 0)

const needed = [20, 19]

/** Installs the packages of the lock file when they are missing or older than it. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < needed[0] || (major === needed[0] && minor < needed[1])) {
    console.error(`Node ${needed.join('.')} or newer is needed, and this is ${process.versions.node}.`)
    process.exit(1)
  }
  if (changed(installed) >= changed('package-lock.json')) return
  console.log('Installing packages ...')
  const { status } = spawnSync('npm', [existsSync(installed) ? 'install' : 'ci', '--no-audit', '--no-fund'], {
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (status !== 0) process.exit(status ?? 1)
  utimesSync(installed, new Date(), new Date())
}
