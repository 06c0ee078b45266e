/*
 * Drives the backend from outside, by calls put straight into the server without opening a port.
 * One server lives for all tests here, so what a test stores is still there for the later ones,
 * and the phone numbers and the order of calls matter. Refusals arrive as ordinary answers with a
 * code of their own, which is why the tests look at the code in the body.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { addDays, today } from '@/rules/days'
import { createServer } from './server'
import { courses } from './world/courses'

let server: Awaited<ReturnType<typeof createServer>>
beforeAll(async () => {
  server = await createServer()
})
afterAll(() => server.close())

/**
 * Without a scene the header is sent empty; that is no known scene, so the plain world answers.
 */
const ask = async (path: string, payload: object = {}, scene = '') => {
  const answer = await server.inject({ method: 'POST', url: '/api/' + path, payload, headers: { 'x-scene': scene } })
  return answer.json()
}
const logIn = (phone: string, code = '1234') => ask('user/centre/app/doLogin', { type: 0, phone, code })

it('logs in with the right code only, and makes a user of an unknown number', async () => {
  expect(await logIn('13800000001', '9999')).toMatchObject({ code: 500, msg: '验证码错误，请重新输入' })
  expect((await logIn('13800000001')).data).toMatchObject({ userId: 1001, userName: '陈志远' })
  // The number is unknown until here, so its user starts with the gift untaken: the state goes
  // from 0 to 1, and a second attempt is refused with 500.
  const { token } = (await logIn('13912345678')).data
  expect((await ask('search/index/getUserIsGet', { token })).data).toBe(0)
  await ask('search/index/addUserGet', { token })
  expect((await ask('search/index/getUserIsGet', { token })).data).toBe(1)
  expect((await ask('user/centre/getUserMaxPrice', { token })).data).toBe(50)
  expect((await ask('search/index/addUserGet', { token })).code).toBe(500)
})

it('asks visitors to log in, and takes a path with a leading slash', async () => {
  expect(await ask('user/centre/addUserFrom')).toMatchObject({ code: 600, msg: expect.stringContaining('visit') })
  // The address becomes "/api//search/..."; the server strips slashes at the front before it looks
  // up the path.
  expect((await ask('/search/saas/forward/app/index/getKey', { key: 'en' })).data).toMatchObject({ 首页: 'Home' })
  expect(await ask('search/no/such')).toMatchObject({ code: 404, msg: expect.stringContaining('search/no/such') })
})

it('gives pictures their full addresses', async () => {
  const { data } = await ask('search/golf/hotData')
  expect(data.hotGolfList[0].showPic).toMatch(/^http:\/\/[^/]+\/files\/photos\//)
  // Only the path of the full address is asked for, as the call goes into this server and to no
  // host.
  const picture = await server.inject(new URL(data.hotGolfList[0].showPic).pathname)
  expect(picture.headers['content-type']).toBe('image/webp')
})

it('plays a scene without changing what is stored', async () => {
  const { token } = (await logIn('13800000001')).data
  const day = addDays(today(), 9)
  // Flattens blocks and their windows into one list of times, so a sold-out day gives an empty
  // list however many blocks are answered.
  const times = async (scene: string) => {
    const { data } = await ask(
      'search/golf/getOneDayGolfTtimeNew',
      { token, golfId: courses()[0].courts[0].id, date: day },
      scene,
    )
    return data.flatMap((block: { list31: { times: string[] }[] }) => block.list31.flatMap(window => window.times))
  }
  expect(await times('soldOut')).toEqual([])
  // The same day asked again without the scene must still have times, otherwise the scene would
  // have changed the stored world.
  expect(await times('')).toContain('08:00')
  expect((await ask('user/centre/getUserMaxPrice', { token }, 'noCoupons')).data).toBe(0)
  expect((await ask('user/centre/getUserMaxPrice', { token })).data).toBeGreaterThan(0)
  // Both scenes answer before the path's own code runs, but after the check that the path exists.
  expect((await ask('search/golf/hotData', {}, 'refusing')).code).toBe(500)
  expect(await ask('search/golf/hotData', {}, 'empty')).toMatchObject({ code: 200, data: null })
})

/**
 * Writes the multipart body by hand. The empty line parts the headers from the content, and the
 * boundary in the request's header has to be the one in the body without its two leading dashes.
 */
const upload = (name: string, type: string, body = 'bytes') => {
  const payload = [
    '--edge',
    `content-disposition: form-data; name="file"; filename="${name}"`,
    `content-type: ${type}`,
    '',
    body,
    '--edge--',
    '',
  ].join('\r\n')
  const headers = { 'content-type': 'multipart/form-data; boundary=edge' }
  return server.inject({ method: 'POST', url: '/files/upload/user', payload, headers })
}

it('keeps uploaded pictures and takes nothing else', async () => {
  // The sender's file name plays no part in the path: the server makes it from a running number
  // and the declared type.
  const { data } = JSON.parse((await upload('../../me.png', 'image/png')).body)
  expect(data.resutlt).toMatch(/\/files\/upload\/user\/\d+\.png$/)
  expect((await server.inject(new URL(data.resutlt).pathname)).body).toBe('bytes')
  expect(JSON.parse((await upload('x.svg', 'image/svg+xml')).body).code).toBe(500)
})
