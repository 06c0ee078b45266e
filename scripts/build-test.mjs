// The browser build that tests steer through `window.device`, into dist/test or the folder that TEST_APP names. Its
// backend is on the address that serves it.
import { spawnSync } from 'node:child_process'

const { status } = spawnSync(
  process.execPath,
  ['node_modules/@dcloudio/vite-plugin-uni/bin/uni.js', 'build', '--outDir', process.env.TEST_APP ?? 'dist/test'],
  { stdio: 'inherit', env: { ...process.env, TEST_BUILD: '1' } },
)
process.exit(status ?? 1)
