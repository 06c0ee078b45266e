import { existsSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import fastify, { type FastifyRequest } from 'fastify'
import formbody from '@fastify/formbody'
import multipart from '@fastify/multipart'
import serveFiles from '@fastify/static'
import websocket from '@fastify/websocket'
import type { RequestCommonFields } from '@/backend'
import { dayText } from '@/rules/days'
import { Body, Refusal, type Visit } from './answer'
import { answers } from './answers'
import { chat } from './chat'
import { picture } from './pictures'
import { isScene, staged } from './scenes'
import { takeUploads } from './uploads'
import { createWorld, type World } from './world'
import { isOpen, settle } from './world/payables'
import { workTypes } from './workTypes'

type AnyAnswer = (ask: RequestCommonFields, visit: Visit) => unknown

interface Options {
  /** Folder of a built app, which is served on the same address. */
  app?: string
  /** Prints every call. */
  log?: boolean
  /** How long it takes until the payment app has told this backend of a payment, in ms. */
  payDelay?: number
}

/** Three seconds of a low note, for all music. */
const tune = Buffer.concat([
  Buffer.from('52494646e45d000057415645666d74201000000001000100401f0000401f00000100080064617461c05d0000', 'hex'),
  Buffer.from(Array.from({ length: 24_000 }, (_, at) => 128 + Math.round(20 * Math.sin(at / 8)))),
])

function newWorld() {
  const now = new Date()
  return createWorld(dayText(now), now)
}

/** The backend, its files and, when built, the app itself on one address. Each server has a world of its own. */
export async function createServer({ app: built = '', log = false, payDelay = 2000 }: Options = {}) {
  const server = fastify({ bodyLimit: 5 * 1024 * 1024, forceCloseConnections: true })
  await server.register(formbody)
  await server.register(multipart)
  await server.register(websocket)
  let world = newWorld()
  let allHeard = Promise.resolve()

  server.post('/api/*', async (request, reply) => {
    const path = (request.params as { '*': string })['*'].replace(/^\/+/, '')
    const scene = sceneOf(request)
    const ask = (request.body ?? {}) as RequestCommonFields
    if (scene === 'slow') await new Promise(resolve => setTimeout(resolve, 2000))
    const answer = answerTo(path, ask, scene, request)
    if (log) console.log(answer.code, path)
    if (answer.code === 404) reply.code(404)
    const text = JSON.stringify(answer, scene === 'texts' ? asText : undefined)
    return reply.type('application/json; charset=utf-8').send(withAddresses(text, request))
  })

  function answerTo(path: string, ask: RequestCommonFields, scene: Visit['scene'], request: FastifyRequest) {
    const answer = Object.hasOwn(answers, path) && (answers as unknown as Record<string, AnyAnswer>)[path]
    if (!answer) return { code: 404, msg: `没有这个接口：${path}`, data: null }
    if (scene === 'refusing') return { code: 500, msg: '系统繁忙，请稍后再试', data: null }
    if (scene === 'empty') return { code: 200, msg: '成功', data: null }
    const now = new Date()
    world.golfOrders.runOut(now)
    const caller = world.users.find(({ id }) => id === world.sessions.get(ask.token))
    try {
      const data = answer(ask, { ...staged(scene, world, caller), scene, today: dayText(now), now })
      return { code: 200, msg: '成功', ...(data instanceof Body ? data.fields : { data: data ?? null }) }
    } catch (error) {
      if (error instanceof Refusal) return { code: error.code, msg: error.message, data: null }
      request.log.error(error)
      console.error(path, error)
      return { code: 500, msg: '系统繁忙，请稍后再试', data: null }
    }
  }

  server.get('/api/websocket/deepSeek', { websocket: true }, socket => chat(socket))

  await server.register(serveFiles, { root: fileURLToPath(new URL('media', import.meta.url)), serve: false })
  const uploads = takeUploads(server)
  server.get('/files/*', (request, reply) => {
    const path = (request.params as { '*': string })['*']
    const upload = uploads.get(path)
    reply.header('x-content-type-options', 'nosniff').header('cache-control', 'max-age=3600')
    if (upload) return reply.type(upload.type).send(upload.bytes)
    const invoice = world.invoices.file(path)
    if (invoice) return reply.type('application/pdf').send(invoice)
    if (/^(upload|invoice)\//.test(path)) return reply.code(404).send()
    if (/\.(mp4|mov|webm)$/.test(path)) return reply.sendFile('round.mp4')
    if (path.endsWith('.mp3')) return reply.type('audio/wav').send(tune)
    if (path.startsWith('pages/')) return reply.type('text/html; charset=utf-8').send(webPage(world, path))
    if (path === 'xcx/WorkType.json') return workTypes
    const drawn = picture(path)
    if (!drawn) return reply.code(404).send()
    return reply.type(typeof drawn === 'string' ? 'image/svg+xml' : 'image/webp').send(drawn)
  })

  // The payment app of this world: it takes the money, and the backend hears of it later than the user.
  server.post('/files/sandbox/paid/:id', request => {
    const { id } = request.params as { id: string }
    const paidIn = world
    const taken = isOpen(paidIn, id)
    const tell = () => void settle(paidIn, id)
    if (payDelay) allHeard = new Promise(done => setTimeout(() => done(tell()), payDelay).unref())
    else tell()
    return { code: 200, data: taken }
  })
  // Answers once the backend knows of every payment.
  server.get('/files/sandbox/heard', async () => {
    await allHeard
    return { code: 200, data: null }
  })

  // Forgets what has been done since the start.
  server.post('/files/sandbox/new', () => {
    world = newWorld()
    return { code: 200, data: null }
  })

  // Browsers keep the app's files, as golfers' do, and what they have made of them.
  if (built && existsSync(built)) await server.register(serveFiles, { root: built, decorateReply: false, maxAge: '1h' })
  return server
}

const asText = (name: string, value: unknown) => (typeof value === 'number' && name !== 'code' ? String(value) : value)

/** Records name pictures by path; the app, which runs elsewhere on a phone, needs their full addresses. */
const withAddresses = (answer: string, { protocol, host }: FastifyRequest) =>
  answer.replace(/(?<![\w.:/-])\/files\//g, `${protocol}://${host}/files/`)

/** The web page that a piece of news leads to. */
function webPage({ news }: World, path: string) {
  const { title, content } = news.find(({ title }) => path.includes(title)) ?? { title: '没有这个网页', content: '' }
  return `<!doctype html><html lang="zh"><meta name="viewport" content="width=device-width"><title>${title}</title>
    <style>body{margin:24px 20px;font:18px/1.7 sans-serif;color:#1f2421}</style><h2>${title}</h2>${content}</html>`
}

/** From the header, or from "?scene=" of the address that the app was opened at. */
function sceneOf({ headers }: FastifyRequest): Visit['scene'] {
  const { referer } = headers
  const scene = headers['x-scene'] ?? (referer && URL.canParse(referer) && new URL(referer).searchParams.get('scene'))
  return isScene(scene) ? scene : ''
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const server = await createServer({ log: process.env.STANDIN_LOG === '1' })
  await server.listen({ host: '127.0.0.1', port: Number(process.env.STANDIN_PORT ?? 8788) })
}
