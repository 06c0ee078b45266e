// A phone has no `window` and a runtime of its own: starts the built app in that runtime, with a user logged in, and
// opens every page in it beside the stand-in backend.
import { deepEqual } from 'node:assert/strict'
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import vm from 'node:vm'
import { tsImport } from 'tsx/esm/api'

const { buildSync } = createRequire(import.meta.resolve('vite'))('esbuild')
const load = file => tsImport(file, { parentURL: import.meta.url, tsconfig: 'standin/tsconfig.json' })
const { createServer } = await load('../standin/server.ts')
const { queries } = await load('../tests/queries.ts')

/** Stands for whatever the phone has. It never answers. */
const anything = new Proxy(function () {}, {
  get: (_, key) => (key === Symbol.toPrimitive ? () => '' : anything),
  apply: () => anything,
  construct: () => anything,
})
const or = known => new Proxy(known, { get: (target, key) => (key in target ? target[key] : anything) })

let failed = false
let opening = 'the start'
function fail(...reasons) {
  failed = true
  // A line of the built app is longer than a screen.
  console.error(`${opening}:`, ...reasons.map(one => String(one?.stack ?? one).replace(/^(.{200}).*/gm, '$1')))
}
process.on('unhandledRejection', fail)
process.on('uncaughtException', fail)

const backend = await createServer()
const ask = (method, url, payload, type = 'application/json') =>
  backend.inject({ method, url, ...(method === 'POST' && { payload, headers: { 'content-type': type } }) })
let waiting = 0
const stream = {
  async fetch({ method, url, body, headers, sslVerify }, answer) {
    waiting++
    // The runtime hands the setting on turned round.
    if (sslVerify) fail(`any certificate does for ${url}`)
    const { pathname, search } = new URL(url)
    const { statusCode: status, body: data } = await ask(method, pathname + search, body, headers['Content-Type'])
    waiting--
    if (status !== 200) fail(`${status} for ${url}`)
    answer({ ok: true, status, data, headers: {} })
  },
}

const login = await ask('POST', '/api/user/centre/app/doLogin', { type: 0, phone: '13800000001', code: '1234' })
const kept = new Map(Object.entries(login.json().data).map(([key, value]) => [key, String(value)]))
kept.set('agreed', 'true')
const storage = {
  getItem: key => kept.get(key) ?? null,
  setItem: (key, value) => kept.set(key, value),
  removeItem: key => kept.delete(key),
}

/** What the logic tells the view to draw. */
let drawn = ''

const edges = { top: 0, right: 0, bottom: 0, left: 0 }
const system = { osName: 'android', platform: 'android', safeArea: edges, safeAreaInsets: edges }
const modules = { stream, plus: or({ getLanguage: () => 'zh-Hans', getSystemInfoSync: () => system }) }

const scope = vm.createContext({
  console: { ...console, error: fail, debug() {}, log() {}, info() {} },
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  exports: {},
  plus: or({ storage, webview: or({ getWebviewById: id => or({ id, evalJS: code => (drawn += code) }) }) }),
  weex: or({ requireModule: name => modules[name] ?? modules.plus }),
  service: { register: (_, { create }) => Object.assign(scope, create(0, scope).instance) },
})
const run = (code, filename) => vm.runInContext(code, scope, { filename })
const runBuilt = file => run(readFileSync(`dist/build/app/${file}`, 'utf8'), file)

runBuilt('app-config-service.js')
const { outputFiles } = buildSync({
  stdin: {
    resolveDir: '.',
    contents: `
      export * as Vue from 'vue'
      export * as VueShared from '@vue/shared'
      export { initApp } from '@dcloudio/uni-app-plus/dist/uni.vue.js'
      export { default as runtime } from '@dcloudio/uni-app-plus/dist/uni.runtime.esm.js'`,
  },
  alias: { vue: '@dcloudio/uni-app-vue/dist/vue.runtime.esm.prod.js' },
  define: { 'process.env.NODE_ENV': '"production"' },
  bundle: true,
  write: false,
  globalName: 'phone',
})
run(outputFiles[0].text, 'runtime.js')
const { Vue, VueShared, initApp, runtime } = scope.phone

function createVueApp(...all) {
  const app = Vue.createVueApp(...all)
  initApp(app)
  const { mount } = app
  return Object.assign(app, { mount: to => runtime.__registerApp(mount(to)) })
}
Object.assign(scope, runtime, {
  uni: { ...runtime.uni, VueShared, requireGlobal: undefined, restoreGlobal: undefined },
  Vue: { ...Vue, createVueApp },
})

const pause = ms => new Promise(resolve => setTimeout(resolve, ms))
/** Pages are drawn and ask a moment after they open; answers lead to further questions. */
async function settled() {
  do await pause(20)
  while (waiting)
}

const text = value => encodeURIComponent(typeof value === 'object' ? JSON.stringify(value) : value)
let id = 0
/** Some pages leave again by themselves, so each is noted when it stands. */
const opened = new Set()
async function open(path, known) {
  const query = Object.fromEntries(Object.entries(known).map(([key, value]) => [key, text(value)]))
  opening = path
  runtime.__registerPage({ url: path, path, query, openType: 'navigateTo', webview: { id: ++id } })
  opened.add(scope.getCurrentPages().at(-1).route)
  await settled()
}

runBuilt('app-service.js')
const routes = JSON.parse(run('JSON.stringify(__uniConfig.pages)'))
for (const route of routes) {
  for (const query of queries[route] ?? [{}]) await open(`/${route}`, query).catch(fail)
}
opening = 'a web page of others'
if (!/webview-styles.{0,20}plusrequire\W+none/.test(drawn)) fail('it gets the interface of the phone')

opening = 'manifest.json'
const { plus, screenOrientation } = JSON.parse(readFileSync('dist/build/app/manifest.json', 'utf8'))
const { google, apple } = plus.distribute
deepEqual(
  [plus.ssl.untrustedca, screenOrientation, google.targetSdkVersion >= 35, apple.devices],
  ['refuse', ['portrait-primary'], true, 'iphone'],
)
deepEqual([apple.privacyRegisterMode, apple.pushRegisterMode], ['manual', 'manual'])

console.log(`${opened.size} of ${routes.length} pages opened`)
process.exit(failed || opened.size < routes.length ? 1 : 0)
