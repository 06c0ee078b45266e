// npm run hostile -- packageA/pages/hotel
// Opens the pages whose routes hold the text, or all, with everything that backends and links get wrong. TEST_ORIGIN
// names a dev server that runs with TEST_BUILD=1; without it, the build of `npm run build:test` is used.
import { spawnSync } from 'node:child_process'

const [route = '', ...options] = process.argv.slice(2)
const { status } = spawnSync(
  process.execPath,
  [
    'node_modules/@playwright/test/cli.js',
    'test',
    '--project=browser',
    'tests/everyPage.test.ts',
    ...(route ? ['-g', route] : []),
    ...options,
  ],
  { stdio: 'inherit', env: { ...process.env, HOSTILE: '1' } },
)
process.exit(status ?? 1)
