// `npm start`: everything that is needed to use the app in a browser, at one address.
import { spawn } from 'node:child_process'
import { createServer } from 'node:net'
import { installPackages } from './install.mjs'

installPackages()

const isFree = port =>
  new Promise(resolve => {
    const server = createServer().once('error', () => resolve(false))
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)))
  })
async function freePort(from) {
  while (!(await isFree(from))) from++
  return from
}

const port = await freePort(Number(process.env.PORT ?? 8787))
const standinPort = await freePort(port + 1)
// The sample backend speaks China's time, as the app reads it.
const env = { ...process.env, TZ: 'Asia/Shanghai', PORT: String(port), STANDIN_PORT: String(standinPort) }

let stopping = false
const children = [
  ['node_modules/tsx/dist/cli.mjs', '--tsconfig', 'standin/tsconfig.json', 'standin/server.ts'],
  ['node_modules/@dcloudio/vite-plugin-uni/bin/uni.js'],
].map(command => {
  const child = spawn(process.execPath, command, { env, stdio: ['ignore', 'pipe', 'pipe'] })
  let output = ''
  for (const stream of [child.stdout, child.stderr])
    stream.on('data', text => (output = (output + text).slice(-10_000)))
  child.on('exit', code => {
    if (stopping) return
    console.error(output)
    stop(code || 1)
  })
  return child
})

function stop(code = 0) {
  stopping = true
  for (const child of children) child.kill()
  process.exit(code)
}
process.on('SIGINT', () => stop())
process.on('SIGTERM', () => stop())

const address = `http://127.0.0.1:${port}/`
// The answer comes from the stand-in backend through the app's server, so both are there.
const answers = () =>
  fetch(address + 'api/search/golf/examineState', { method: 'POST' }).then(
    ({ ok }) => ok,
    () => false,
  )
while (!(await answers())) await new Promise(resolve => setTimeout(resolve, 100))

console.log(`
  Open ${address}
  Log in with the phone number 13800000001 and the code 1234. Ctrl+C ends the app.
`)
