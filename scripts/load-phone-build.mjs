// The phone runs the whole build, one file, when the app starts, and has no `window`: loads it once in the same way.
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import vm from 'node:vm'

const require = createRequire(import.meta.url)

/** Stands for whatever the phone has. */
const anything = new Proxy(function () {}, {
  get: (_, key) => (key === Symbol.toPrimitive ? () => '' : anything),
  apply: () => anything,
  construct: () => anything,
})
const or = known => new Proxy(known, { get: (target, key) => (key in target ? target[key] : anything) })

const loaded = []
const scope = vm.createContext({
  console,
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  plus: anything,
  getApp: anything,
  UniServiceJSBridge: anything,
  getCurrentPages: () => [],
  __uniConfig: {},
  __definePage: path => loaded.push(path),
  Vue: or(require('vue')),
  uni: or({ VueShared: require('@vue/shared'), restoreGlobal: undefined }),
})

const { pages, subPackages = [] } = JSON.parse(readFileSync('src/pages.json', 'utf8'))
const routes = pages.length + subPackages.reduce((sum, { pages }) => sum + pages.length, 0)
try {
  vm.runInContext(readFileSync('dist/build/app/app-service.js', 'utf8'), scope)
} catch (error) {
  // The source is one line: only the end of the stack is readable.
  console.error(error.message, '\n', error.stack.split('\n').slice(-6).join('\n'))
  process.exit(1)
}
if (loaded.length !== routes) {
  console.error(`${loaded.length} of ${routes} pages loaded`)
  process.exit(1)
}
console.log(`${routes} pages loaded`)
process.exit()
