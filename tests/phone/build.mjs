// `npm run build:phone`: the app's phone build that tests steer through `device`, into dist/phone or the folder that
// PHONE_APP names, with a phone around it that browsers play. With --keep the app stays as it was built last, and only
// the phone is made anew.
import { spawnSync } from 'node:child_process'
import { cpSync, readFileSync, writeFileSync } from 'node:fs'
import { buildSync } from 'esbuild'

const out = process.env.PHONE_APP ?? 'dist/phone'

if (!process.argv.includes('--keep')) {
  const { status } = spawnSync(
    process.execPath,
    ['node_modules/@dcloudio/vite-plugin-uni/bin/uni.js', 'build', '-p', 'app', '--outDir', out],
    { stdio: 'inherit', env: { ...process.env, TEST_BUILD: '1' } },
  )
  if (status !== 0) process.exit(status ?? 1)
}

/** The app's own files come from its server, not from the phone's disk. */
const fromServer = text => text.replace(/"file:\/\/" ?\+/g, '""+')

// The platform's runtime, which phones have on board.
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
  minify: true,
  write: false,
  globalName: 'phoneRuntime',
})
writeFileSync(`${out}/phone-runtime.js`, fromServer(outputFiles[0].text) + '\nself.phoneRuntime = phoneRuntime')

for (const file of ['common.js', 'worker.js', 'host.js', 'view.js', 'look.css'])
  cpSync(`tests/phone/${file}`, `${out}/phone-${file}`)
cpSync('tests/phone/index.html', `${out}/index.html`)

const change = (file, how) => writeFileSync(`${out}/${file}`, how(readFileSync(`${out}/${file}`, 'utf8')))
change('uni-app-view.umd.js', fromServer)
change('__uniappview.html', page =>
  page
    .replace(/\s*<\w+ \w+="phone-[^>]+>(<\/script>)?/g, '')
    .replace('<head>', '<head>\n    <script src="phone-common.js"></script>\n    <script src="phone-view.js"></script>')
    .replace('</head>', '  <link href="phone-look.css" rel="stylesheet">\n  </head>'),
)
