import type { Plugin } from 'vite'
import { mended } from './mended'

/**
 * The start knows every route. Where the files of the pages are, and what each of them imports, is much longer: this
 * plugin leaves it to one small table a package, which is fetched with the first page of that package. It also fetches
 * ahead what `preloadRule` in pages.json names, which the runtime does on phones only.
 */
export function pageTables(startPage: string): Plugin {
  /** Package, and the lines of its table. */
  const tables = new Map<string, string[]>()
  const packageOf = (id: string) => /\/page-table-(\w+)\.js$/.exec(id)?.[1] ?? ''

  return {
    name: 'page-tables',
    apply: 'build',
    resolveId: id => (packageOf(id) ? id : undefined),
    load: id => (packageOf(id) ? `export default {${tables.get(packageOf(id))!.join('\n')}}` : undefined),

    transform(code, id) {
      if (!id.endsWith('/pages-json-js')) return
      const folder = id.slice(0, id.lastIndexOf('/'))
      const late = mended(
        code,
        /const \w+Loader = \(\)=>import\('\.\/((\w+)\/[^']+)'\).*\nconst .*/g,
        (_, file, name) => {
          if (file === startPage) return ''
          const lines = tables.get(name) ?? []
          tables.set(name, lines)
          lines.push(`'/${file.replace(/\.\w+$/, '')}': () => import('${folder}/${file}'),`)
          return ''
        },
      )
      const short = mended(
        late,
        /\{\s*path:('[^']*'),(?:\s*alias:('[^']*'),)?\s*component:.*\s*loader: \w+Loader,\s*meta: (.*)\n\}/g,
        (_, path, alias, meta) =>
          alias
            ? `route(${path}, ${meta}, ${alias}, () => import('./${startPage}'))`
            : `route(${path}${meta === usual ? '' : ', ' + meta})`,
      )
      const loaders = [...tables.keys()].map(name => `${name}: () => import('${folder}/page-table-${name}.js'),`)
      const ahead = [...code.matchAll(/"packages":\["([^\]]+)"\]/g)].flatMap(([, names]) => names.split('","'))
      if (!ahead.length) this.error('No package that is fetched ahead was found')
      // Without a network they are fetched when they open.
      const fetches = ahead
        .filter(name => tables.has(name))
        .map(
          name =>
            `tables.${name}().then(table => Promise.all(Object.values(table.default).map(page => page()))).catch(() => {});`,
        )
      return {
        code: `const tables = {${loaders.join('')}};${short}${route}\naddEventListener('load', () => setTimeout(() => {${fetches.join('')}}, 5000))`,
        map: null,
      }
    },
  }
}

/** How most pages look to the runtime. */
const usual = '{"navigationBar":{"type":"default"},"isNVue":false}'

/** A route as the runtime wants it, written once and not for each page. Its table follows from its path. */
const route = `
function route(path, meta = ${usual}, alias, load = () => tables[path.split('/')[1]]().then(table => table.default[path]())) {
  const loader = () => load().then(page => setupPage(page.default || page))
  const page = defineAsyncComponent(extend({ loader }, AsyncComponentOptions))
  const setup = () => {
    const query = getApp()?.$route?.query ?? {}
    return () => renderPage(page, query)
  }
  return extend({ path, component: { setup }, loader, meta }, alias && { alias })
}`
