// The stand-in backend and the app with hot reload, each on its own port (STANDIN_PORT, PORT).
import { spawn } from 'node:child_process'
import './names.mjs'

const run = (...command) => spawn(process.execPath, command, { stdio: 'inherit' })
const children = [
  run('node_modules/tsx/dist/cli.mjs', 'watch', '--tsconfig', 'standin/tsconfig.json', 'standin/server.ts'),
  run('node_modules/@dcloudio/vite-plugin-uni/bin/uni.js'),
]
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, () => {
    for (const child of children) child.kill()
    process.exit()
  })
}
