import { readFileSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path'

const src = resolve('src')
const { pages, subPackages } = JSON.parse(readFileSync('src/pages.json', 'utf8'))
const routes = [pages, ...subPackages.map(({ root, pages }) => pages.map(({ path }) => ({ path: `${root}/${path}` })))]
const folders = new Set(routes.flat().map(({ path }) => dirname(path)))

/** The folder of the page that a file of `src` belongs to. */
function pageFolder(file) {
  let folder = dirname(file)
  while (folder !== '.' && !folders.has(folder)) folder = dirname(folder)
  return folder
}

/** What several pages use lies above them, or in a shared folder. */
const ownPage = {
  meta: { type: 'problem', schema: [] },
  create({ filename, report }) {
    const file = relative(src, filename)
    const check = ({ source }) => {
      const from = source?.value
      if (typeof from !== 'string' || !/^(\.|@\/)/.test(from)) return
      const target = from.startsWith('@/') ? from.slice(2) : join(dirname(file), from)
      const owner = pageFolder(target)
      if (owner === '.' || file.startsWith(owner + '/')) return
      report({ node: source, message: `This belongs to the page ${owner}: move what others need to a shared folder.` })
    }
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check }
  },
}

export default { rules: { 'own-page': ownPage } }
