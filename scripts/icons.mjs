// node scripts/icons.mjs [heart] [heart-fill] [ticket-duotone] …
// Adds icons of the set to src/look, where <app-icon> finds them. Without names it only writes the files.
import { existsSync, readFileSync, writeFileSync } from 'node:fs'

const read = file => readFileSync(file, 'utf8')
// Browsers load these with the start, and all others after it.
const startFile = 'src/look/startIcons.scss'
const file = 'src/look/icons.scss'
const shownAtStart = read('src/pages/index/menu.ts') + read('src/components/app-page/app-page.vue')
const assets = 'node_modules/@phosphor-icons/core/assets'

const source = name => {
  const kind = /-(fill|duotone|bold)$/.exec(name)?.[1] ?? 'regular'
  return `${assets}/${kind}/${name}.svg`
}
const used = [...(read(startFile) + read(file)).matchAll(/^\.icon-([\w-]+) /gm)].map(([, name]) => name)
const names = [...new Set([...used, ...process.argv.slice(2)])].sort()
const missing = names.filter(name => !existsSync(source(name)))
if (missing.length) throw new Error(`The icon set has no ${missing.join(', ')}`)

const rule = name => {
  const svg = read(source(name))
    .replace(/ fill="currentColor"/, '')
    .replace(/"/g, "'")
    .trim()
  const data = svg.replace(/[%#<>{}]/g, encodeURIComponent)
  return `.icon-${name} {\n  --icon: url("data:image/svg+xml,${data}");\n}\n`
}
const write = (file, names) => writeFileSync(file, `// Written by scripts/icons.mjs\n${names.map(rule).join('')}`)
const isAtStart = name => RegExp(`['"]${name}['"]`).test(shownAtStart)
write(startFile, names.filter(isAtStart))
write(
  file,
  names.filter(name => !isAtStart(name)),
)
console.log(`${names.length} icons`)
