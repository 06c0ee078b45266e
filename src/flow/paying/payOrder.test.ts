import { beforeEach, expect, it, vi } from 'vitest'
import { runtime } from '../../../tests/runtime'
import { payOrder, wechatPayment } from './payOrder'

const phone = vi.hoisted(() => ({ pay: vi.fn() }))
vi.mock('@/device', () => phone)

const fields = { appid: 'a', noncestr: 'b', package: 'c', partnerid: 'd', prepayid: 'e', timestamp: 'f', sign: 'g' }

let orders = 0
beforeEach(() => void orders++)

function start(page = {}, options = {}, payType: 1 | 3 = 1) {
  const heard: string[] = []
  const outcome = { paid: () => heard.push('paid'), failed: () => heard.push('failed') }
  payOrder(page, { ...wechatPayment(7, `JD${orders}`), payType }, outcome, options)
  return heard
}

it.each([
  ['WeChat', 1 as const, { code: 200, ...fields }, { provider: 'wxpay', orderInfo: fields }],
  ['Alipay', 3 as const, { code: 200, data: 'order=1' }, { provider: 'alipay', orderInfo: 'order=1' }],
])('hands the order to %s unchanged', (_app, payType, answer, payment) => {
  const heard = start({}, {}, payType)
  runtime.lastSent().answer(answer)
  expect(phone.pay).toHaveBeenLastCalledWith(expect.objectContaining(payment), expect.anything(), expect.anything())
  phone.pay.mock.lastCall?.[1]()
  expect(heard).toEqual(['paid'])
})

it.each([
  ['a refusal', { code: 500, msg: '订单已关闭' }, '订单已关闭'],
  ['a refusal that looks like a success', { code: 200, msg: '订单已支付' }, '订单已支付'],
  ['an answer without payment', { code: 200, msg: '成功' }, '支付失败'],
  ['no connection', undefined, '网络错误'],
])('%s opens no payment app, tells why and frees the button', (_case, answer, reason) => {
  phone.pay.mockClear()
  const page = {}
  start(page)
  runtime.lastSent().answer(answer)
  expect(runtime.shown.at(-1)).toBe(reason)
  expect(phone.pay).not.toHaveBeenCalled()
  start(page)
  expect(runtime.sent).toHaveLength(2)
})

it('makes one payment of many taps until the payment app has answered', () => {
  const page = {}
  start(page)
  start(page)
  runtime.lastSent().answer({ code: 200, ...fields })
  const heard = start(page)
  expect(runtime.sent).toHaveLength(1)
  phone.pay.mock.lastCall?.[2]('cancel', '')
  start(page)
  expect(runtime.sent).toHaveLength(2)
  expect(heard).toEqual([])
})

it('takes no money again for what has just been paid', () => {
  start()
  runtime.lastSent().answer({ code: 200, ...fields })
  phone.pay.mock.lastCall?.[1]()
  start()
  expect(runtime.sent).toHaveLength(1)
  expect(runtime.shown.at(-1)).toContain('已经支付')
})

it('opens no payment app for a page that was left in the meantime', () => {
  phone.pay.mockClear()
  runtime.pages = [{ route: 'pages/order/order', options: {}, $vm: {} }]
  start()
  runtime.pages = [{ route: 'pages/index/index', options: {}, $vm: {} }]
  runtime.lastSent().answer({ code: 200, ...fields })
  expect(phone.pay).not.toHaveBeenCalled()
})

it('leads nobody away who has left while an order was settled', () => {
  runtime.pages = [{ route: 'pages/order/order', options: {}, $vm: {} }]
  const heard = start({}, { amount: 0 })
  runtime.pages = [{ route: 'pages/index/index', options: {}, $vm: {} }]
  runtime.lastSent().answer({ code: 200 })
  expect([heard, runtime.shown.at(-1)]).toEqual([[], '下单成功'])
})

it('calls no payment failed whose result is unknown, but shows the orders', () => {
  const heard = start()
  runtime.lastSent().answer({ code: 200, ...fields })
  const [, paid, failed] = phone.pay.mock.lastCall!
  failed('unknown', '')
  expect(heard).toEqual([])
  expect(runtime.shown.at(-1)).toContain('还没有收到支付结果')
  expect(runtime.opened).toEqual(['switchTab /pages/order/order'])
  // The user was on his way back to the payment app.
  paid()
  expect(heard).toEqual(['paid'])
})

it('asks before it takes money again for what may have been paid', () => {
  vi.setSystemTime(new Date(2027, 0, 7, 10, 32))
  start()
  runtime.lastSent().answer({ code: 200, ...fields })
  phone.pay.mock.lastCall![1]()
  vi.setSystemTime(new Date(2027, 0, 7, 10, 43))
  phone.pay.mockClear()
  start()
  runtime.lastSent().answer({ code: 500, msg: '订单已支付' })
  expect(runtime.shown.at(-1)).toBe('订单已支付')
  start()
  runtime.lastSent().answer({ code: 200, ...fields })
  expect(runtime.shown.at(-1)).toContain('您在 10:32 付过款')
  expect(phone.pay).toHaveBeenCalledOnce()
  vi.useRealTimers()
})

it('takes no money again when the success comes while the question is there', () => {
  start()
  runtime.lastSent().answer({ code: 200, ...fields })
  const [, paid, failed] = phone.pay.mock.lastCall!
  failed('unknown', '')
  start()
  vi.spyOn(uni, 'showModal').mockImplementationOnce(options => {
    paid()
    options?.success?.({ confirm: true, cancel: false })
  })
  phone.pay.mockClear()
  runtime.lastSent().answer({ code: 200, ...fields })
  expect([phone.pay.mock.calls, runtime.shown.at(-1)]).toEqual([[], expect.stringContaining('已经支付')])
})

it('settles an order with nothing to pay without the payment app', () => {
  phone.pay.mockClear()
  const heard = start({}, { amount: '0' })
  expect(runtime.lastSent()).toMatchObject({
    url: expect.stringMatching(/trade\/wxpay\/pay$/),
    data: { dto: `JD${orders}` },
  })
  runtime.lastSent().answer({ code: 200 })
  expect([heard, phone.pay.mock.calls]).toEqual([['paid'], []])
})
