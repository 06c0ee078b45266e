// Ends `npm run build:app`: names what still has its sample value, which no package for a store should have.
import { readFileSync } from 'node:fs'
import { loadEnv } from 'vite'

const read = file => readFileSync(file, 'utf8')
const set = loadEnv('production', process.cwd(), 'VITE_')

/** Names of the values that are empty or lead to a sample address. */
function samples(value, name) {
  if (typeof value === 'object')
    return Object.entries(value).flatMap(([key, inner]) => samples(inner, name ? `${name}.${key}` : key))
  return value === '' || /tellmoor\.example|^__UNI__TELLMOOR$/.test(value) ? [name] : []
}

const forgotten = {
  // Without it a build just logs nothing.
  '.env.local': [...read('src/env.d.ts').matchAll(/readonly (VITE_\w+)/g)]
    .map(([, name]) => name)
    .filter(name => name !== 'VITE_LOG_REQUESTS' && !(name in set)),
  'src/manifest.json': samples(JSON.parse(read('src/manifest.json')), ''),
  'src/androidPrivacy.json': samples(JSON.parse(read('src/androidPrivacy.json')), ''),
}
for (const [file, names] of Object.entries(forgotten)) {
  if (names.length) console.log(`\nStill with sample values, ${file}:\n  ${names.join('\n  ')}`)
}
