// node scripts/icons.mjs [heart] [heart-fill] [ticket-duotone] …
// Adds icons of the set to src/look/icons.scss, where <app-icon> finds them. Without names it only writes the file.
import { existsSync, readFileSync, writeFileSync } from 'node:fs'

const file = 'src/look/icons.scss'
const assets = 'node_modules/@phosphor-icons/core/assets'

const source = name => {
  const kind = /-(fill|duotone|bold)$/.exec(name)?.[1] ?? 'regular'
  return `${assets}/${kind}/${name}.svg`
}
const used = existsSync(file)
  ? [...readFileSync(file, 'utf8').matchAll(/^\.icon-([\w-]+) /gm)].map(([, name]) => name)
  : []
const names = [...new Set([...used, ...process.argv.slice(2)])].sort()
const missing = names.filter(name => !existsSync(source(name)))
if (missing.length) throw new Error(`The icon set has no ${missing.join(', ')}`)

const rules = names.map(name => {
  const svg = readFileSync(source(name), 'utf8')
    .replace(/ fill="currentColor"/, '')
    .replace(/"/g, "'")
    .trim()
  const data = svg.replace(/[%#<>{}]/g, encodeURIComponent)
  return `.icon-${name} {\n  --icon: url("data:image/svg+xml,${data}");\n}\n`
})
writeFileSync(file, `// Written by scripts/icons.mjs\n${rules.join('')}`)
console.log(`${names.length} icons`)
