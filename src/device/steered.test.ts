/*
 * Checks how `steered` notes calls and answers them from set outcomes, and how `reasonOf` sorts
 * messages. `./steer` is replaced by the `steering` record, and the device underneath is three
 * mocks. The payment step from `./web` runs for real against a stubbed `uni.request`.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { DevicePort, Failed } from './port'
import { reasonOf } from './reason'

/**
 * `vi.mock` is lifted above the imports, so what its factory uses has to be lifted along with it.
 */
const steering = vi.hoisted(() => ({ calls: [] as unknown[], outcome: {} as Record<string, unknown> }))
vi.mock('./steer', () => ({
  noteCall: (service: string, data: unknown) => steering.calls.push({ service, data }),
  steeredOutcome: (service: string) => steering.outcome[service],
  noteOpened() {},
  listenForPush() {},
}))
/**
 * Succeeds within the call itself, which is why awaiting a single microtask is enough for the
 * payment tests.
 */
const request = vi.fn(({ success }) => success({ data: { data: true } }))
vi.stubGlobal('uni', { request, showToast: vi.fn() })
/**
 * Imported only after `uni` is stubbed, as a static import would run before that.
 */
const { steered } = await import('./steered')
const { settings } = await import('@/settings')

const plain = { pay: vi.fn(), call: vi.fn(), locate: vi.fn() }
/**
 * Three mocks are enough, because the wrapper looks a method up only when it is called.
 */
const device = steered(plain as unknown as DevicePort)
const told = vi.fn()
const failed: Failed = (reason, message) => told(reason, message)

// `outcome` may be replaced because the mock reads it afresh at each call. Clearing the mocks
// forgets their calls but keeps what `request` does.
beforeEach(() => {
  steering.calls.length = 0
  steering.outcome = {}
  vi.clearAllMocks()
})

it('leaves a call to the plain form until an outcome is set, and notes it in both cases', async () => {
  device.call('4008001234')
  expect(plain.call).toHaveBeenCalledOnce()
  steering.outcome.phone = true
  device.call('4008001234')
  expect(plain.call).toHaveBeenCalledOnce()
  expect(steering.calls).toEqual(Array(2).fill({ service: 'phone', data: '4008001234' }))
})

it.each([
  { outcome: { latitude: 1, longitude: 2 }, answer: [{ latitude: 1, longitude: 2 }] },
  { outcome: 'denied', answer: ['denied', 'getLocation:fail auth deny'] },
  { outcome: { fail: 'getLocation:fail wifi not enabled' }, answer: ['fail', 'getLocation:fail wifi not enabled'] },
])('answers $outcome', async ({ outcome, answer }) => {
  steering.outcome.location = outcome
  device.locate('gcj02', told, failed)
  // The answer has to wait for the microtask, as a phone's would.
  expect(told).not.toHaveBeenCalled()
  await Promise.resolve()
  expect(told).toHaveBeenCalledExactlyOnceWith(...answer)
})

// In the Alipay text the id ends at the "%" of "%22", which is no word character, leaving
// sandbox-0008.
it.each([
  { payment: { provider: 'wxpay', orderInfo: { prepayid: 'sandbox-0007' } } as const, reported: 'sandbox-0007' },
  { payment: { provider: 'alipay', orderInfo: 'a=%22sandbox-0008%22&sign=x' } as const, reported: 'sandbox-0008' },
])('reports the payment $reported before it counts as paid', async ({ payment, reported }) => {
  steering.outcome.payment = true
  device.pay(payment, told, failed)
  await Promise.resolve()
  expect(told).toHaveBeenCalledExactlyOnceWith()
  expect(request.mock.calls.map(([{ url }]) => url)).toEqual([`${settings.filesBase}sandbox/paid/${reported}`])
  expect(steering.calls).toEqual([{ service: 'payment', data: payment }])
})

// "wx2027" holds no sandbox number, so the outcome `true` is not enough and `settle` reports
// "missing".
it('never calls a real payment paid in a browser', async () => {
  steering.outcome.payment = true
  device.pay({ provider: 'wxpay', orderInfo: { prepayid: 'wx2027' } }, told, failed)
  await Promise.resolve()
  expect(told).toHaveBeenCalledExactlyOnceWith('missing', '请在手机 App 中支付')
})

it.each([
  ['[payment微信:-2]用户取消', 'cancel'],
  ['chooseImage:fail cancel', 'cancel'],
  ['用户关闭验证界面 30003', 'cancel'],
  ['getLocation:fail auth deny', 'denied'],
  ['[Share微信:-8]客户端未安装', 'missing'],
  ['requestPayment:fail service not found', 'missing'],
  ['timeout', 'fail'],
])('takes "%s" as %s', (message, reason) => expect(reasonOf(message)).toBe(reason))
