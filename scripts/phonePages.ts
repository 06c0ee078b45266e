import type { Plugin } from 'vite'

interface Part {
  fileName: string
  code: string
}
const asFunction = ({ fileName, code }: Part) => `'./${fileName}'(exports, require) {${code}}`

/**
 * Tests start the app thousands of times. A text costs next to nothing until its part is needed,
 * in plain letters least.
 */
function asText({ fileName, code }: Part) {
  const text = JSON.stringify(code).replace(
    /[\u0080-\uffff]/g,
    letter => '\\u' + letter.charCodeAt(0).toString(16).padStart(4, '0'),
  )
  return `'./${fileName}': (...given) => new Function('exports', 'require', ${text})(...given)`
}

/**
 * The phone loads one file. In it a page, with what only it needs, is a function that runs when the page first opens.
 * The start page runs at once, while the phone still prepares to show it.
 */
export function phonePages(startPage: string): Plugin {
  const isRoutes = (id: string) => id.endsWith('/pages-json-js')
  let banner = ''
  let globals: string[] = []

  return {
    name: 'phone-pages',
    // A second build makes pages of another kind, of which there are none.
    apply: () => process.env.UNI_COMPILER === 'vue',

    configResolved({ plugins }) {
      // The styles of a page are collected later, in the order of its imports; here they would get another one.
      delete plugins.find(({ name }) => name === 'vite:css-post')!.renderChunk
    },

    transform: {
      // After the plugin that lets browsers load ahead what a late import needs.
      order: 'post',
      handler(code, id) {
        if (!isRoutes(id)) return
        const late = code.replace(/^import (\w+) from '\.\/(.+\.vue)'$/gm, (line, page, file) =>
          file === startPage ? line : `const ${page} = () => import('./${file}')`,
        )
        if (late === code) this.error('The routes import their pages in an unknown way')
        // The start page's own imports run before main.ts, and may need what older phones lack.
        return { code: `import './olderPhones'\n${late}`, map: null }
      },
    },

    // With a promise the runtime goes on before the page is there, and gives it the status bar of the page below.
    renderDynamicImport: ({ moduleId }) =>
      isRoutes(moduleId) ? { left: '({ then: open => open(require(', right: ').default) })' } : null,

    outputOptions(options) {
      banner = String(options.banner)
      globals = Object.entries(options.globals!).map(([name, value]) => `'${name}': ${value}`)
      return {
        ...options,
        banner: '',
        format: 'cjs',
        exports: 'named',
        chunkFileNames: 'part',
        minifyInternalExports: true,
      }
    },

    // It tells that a late import of the start page comes early, as it should here.
    onLog: (_, { plugin }) => (plugin === 'vite:reporter' ? false : null),

    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const parts = Object.values(bundle).filter(file => file.type === 'chunk')
        const start = parts.find(({ isEntry }) => isEntry)!
        for (const part of parts) if (part !== start) delete bundle[part.fileName]
        start.code = `${banner}
(() => {
const done = { ${globals} }
const parts = {
${parts.map(process.env.TEST_BUILD === '1' ? asText : asFunction).join(',\n')}
}
const require = name => {
  if (!(name in done)) parts[name]((done[name] = {}), require)
  return done[name]
}
require('./${start.fileName}')
})()`
      },
    },
  }
}
