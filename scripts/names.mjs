// Writes src/types/names.d.ts: every route of pages.json, and every component that templates place by its tag.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'

const file = 'src/types/names.d.ts'
const { pages, subPackages } = JSON.parse(readFileSync('src/pages.json', 'utf8'))
/**
 * Pages of a subpackage get its root in front: root "packageA" and path "pages/xck/detail" give
 * 'packageA/pages/xck/detail'.
 */
const routes = [
  ...pages.map(({ path }) => path),
  ...subPackages.flatMap(({ root, pages }) => pages.map(({ path }) => `${root}/${path}`)),
].map(path => `\n  | '${path}'`)
/**
 * A folder counts only when it holds a .vue file of its own name.
 */
const components = readdirSync('src/components')
  .filter(name => existsSync(`src/components/${name}/${name}.vue`))
  .map(name => {
    // Raises the first letter and each one after a dash, and drops the dash: "tab-bar" gives
    // "TabBar".
    const tag = name.replace(/(^|-)(\w)/g, (_, dash, letter) => letter.toUpperCase())
    return `\n    ${tag}: (typeof import('@/components/${name}/${name}.vue'))['default']`
  })

const text = `// Written by scripts/names.mjs
import 'vue'

export type Route =${routes.join('')}

declare module 'vue' {
  interface GlobalComponents {${components.join('')}
  }
}
`
// An unchanged text is not written again, so nothing that watches the file is woken.
if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeFileSync(file, text)
