import type { Plugin } from 'vite'

/**
 * The start knows every route. Where the files of the pages are, and what each of them imports, is much longer: this
 * plugin leaves it to one small table a package, which is fetched with the first page of that package. It also fetches
 * ahead what `preloadRule` in pages.json names, which the runtime does on phones only.
 */
export function pageTables(startPage: string): Plugin {
  /** Package, and the lines of its table. */
  const tables = new Map<string, string[]>()
  let base = '/'
  const packageOf = (id: string) => /\/page-table-(\w+)\.js$/.exec(id)?.[1] ?? ''

  return {
    name: 'page-tables',
    apply: 'build',
    configResolved: config => void (base = config.base),
    resolveId: id => (packageOf(id) ? id : undefined),
    load: id => tables.get(packageOf(id))?.join('\n'),

    transform(code, id) {
      if (!id.endsWith('/pages-json-js')) return
      const folder = id.slice(0, id.lastIndexOf('/'))
      const loaderOf = new Map<string, string>()
      const short = code
        .replace(/const (\w+)Loader = \(\)=>import\('\.\/((\w+)\/[^']+)'\).*\nconst .*/g, (_, page, file, name) => {
          if (file === startPage) {
            loaderOf.set(page, `() => import('./${file}'), 0`)
            return ''
          }
          const lines = tables.get(name) ?? []
          tables.set(name, lines)
          loaderOf.set(page, `${name}Table, 'p${lines.length}'`)
          lines.push(`export const p${lines.length} = () => import('${folder}/${file}')`)
          return ''
        })
        .replace(
          /\{\s*path:('[^']*'),(?:\s*alias:('[^']*'),)?\s*component:.*\s*loader: (\w+)Loader,\s*meta: (.*)\n\}/g,
          (_, path, alias, page, meta) =>
            `route(${loaderOf.get(page)}, ${path}, ${meta === usual ? 0 : meta}${alias ? ', ' + alias : ''})`,
        )
      const loaders = [...tables.keys()].map(
        name => `const ${name}Table = () => import('${folder}/page-table-${name}.js');`,
      )
      const ahead = [...code.matchAll(/"packages":\["([^\]]+)"\]/g)].flatMap(([, names]) => names.split('","'))
      // Without a network they are fetched when they open.
      const fetches = ahead
        .filter(name => tables.has(name))
        .map(
          name =>
            `${name}Table().then(table => Promise.all(Object.values(table).map(page => page()))).catch(() => {});`,
        )
      return {
        code: `${loaders.join('')}${short}${route}\naddEventListener('load', () => setTimeout(() => {${fetches.join('')}}, 5000))`,
        map: null,
      }
    },

    // The browser fetches the start page together with the start, not after it.
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter(file => file.type === 'chunk')
        const start = chunks.find(({ moduleIds }) => moduleIds.some(id => id.endsWith(`/src/${startPage}`)))
        return [start?.fileName ?? '', ...(start?.imports ?? [])]
          .filter(name => name && !html.includes(name))
          .map(name => ({ tag: 'link', attrs: { rel: 'modulepreload', crossorigin: true, href: base + name } }))
      },
    },
  }
}

/** How most pages look to the runtime. */
const usual = '{"navigationBar":{"style":"custom","type":"default"},"isNVue":false}'

/** A route as the runtime wants it, written once and not for each page. */
const route = `
function route(load, name, path, meta, alias) {
  const loader = () =>
    load()
      .then(found => (name ? found[name]() : found))
      .then(page => setupPage(page.default || page))
  const page = defineAsyncComponent(extend({ loader }, AsyncComponentOptions))
  const setup = () => {
    const query = getApp()?.$route?.query ?? {}
    return () => renderPage(page, query)
  }
  return extend({ path, component: { setup }, loader, meta: meta || ${usual} }, alias && { alias })
}`
