import { defineConfig, type Plugin } from 'vite'
import uniPlugin from '@dcloudio/vite-plugin-uni'
import { writeCharts } from './scripts/charts'
import { pageTables } from './scripts/pageTables'
import { phonePages } from './scripts/phonePages'
import { runtimeParts } from './scripts/runtimeParts'

// The plugin is CommonJS: depending on the loader its function sits under `default`.
const uni = (uniPlugin as unknown as { default?: typeof uniPlugin }).default ?? uniPlugin

const port = Number(process.env.PORT ?? 8787)
const standin = `http://127.0.0.1:${process.env.STANDIN_PORT ?? 8788}`

const startPage = 'pages/index/index.vue'

/** Styles of a component that comes late would be missing on the phone, so it is imported like any other. */
const nothingLate: Plugin = {
  name: 'nothing-late',
  enforce: 'pre',
  transform: code => code.replace(/const (\w+) = fetchedPart\(\(\) => import\((.+?)\)\)/g, 'import $1 from $2'),
}

writeCharts()

export default defineConfig({
  plugins: [
    uni(),
    process.env.UNI_PLATFORM === 'app'
      ? [nothingLate, phonePages(startPage)]
      : [pageTables(startPage), runtimeParts(startPage)],
  ],
  // What iPhones with iOS 12 can read: no newer syntax, and styles with their prefixes.
  build: process.env.UNI_PLATFORM === 'app' ? { target: 'es2015', cssTarget: ['ios12'] } : {},
  define: { __TEST__: JSON.stringify(process.env.TEST_BUILD === '1') },
  // Two servers side by side would overwrite each other's prepared libraries.
  cacheDir: `node_modules/.vite/${port}`,
  server: {
    host: '127.0.0.1',
    port,
    strictPort: true,
    proxy: { '/api': { target: standin, ws: true }, '/files': { target: standin } },
  },
})
