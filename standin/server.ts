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
import { createWorld } from './world'

type AnyAnswer = (ask: RequestCommonFields, visit: Visit) => unknown

/** The backend, the files and, when built, the app itself on one address. */
export async function createServer({ app: built = '' } = {}) {
  const server = fastify({ bodyLimit: 50 * 1024 * 1024 })
  await server.register(formbody)
  await server.register(multipart)
  await server.register(websocket)
  const world = createWorld(dayText(new Date()))

  server.post('/api/*', async (request, reply) => {
    const path = (request.params as { '*': string })['*'].replace(/^\/+/, '')
    const answer = (answers as unknown as Record<string, AnyAnswer>)[path]
    if (!answer) return reply.code(404).send({ code: 404, msg: `没有这个接口：${path}` })
    const ask = (request.body ?? {}) as RequestCommonFields
    const now = new Date()
    const user = world.users.find(({ id }) => id === world.sessions.get(ask.token))
    try {
      const data = answer(ask, { world, user, scene: sceneOf(request), today: dayText(now), now })
      return { code: 200, msg: '成功', ...(data instanceof Body ? data.fields : { data }) }
    } catch (error) {
      if (error instanceof Refusal) return { code: error.code, msg: error.message, data: null }
      throw error
    }
  })

  if (built && existsSync(built)) await server.register(serveFiles, { root: built })
  return server
}

/** A named situation: from the header, or from "?scene=" of the address that the app was opened at. */
function sceneOf(request: FastifyRequest) {
  const { referer, 'x-scene': picked } = request.headers
  return String(picked ?? (referer && new URL(referer).searchParams.get('scene')) ?? '')
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const server = await createServer()
  await server.listen({ host: '127.0.0.1', port: Number(process.env.STANDIN_PORT ?? 8788) })
}
