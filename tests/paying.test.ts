import { addDays, today } from '../src/rules/days'
import { samples } from '../standin/world/samples'
import { expect, logInHere, paymentHeard, test, urlOf, type App, type Query } from './app'
import { whenIdle } from './phone/page'
import { queries } from './queries'

const ordersTab = 'pages/order/order'

interface Way {
  name: string
  route: string
  query: Query
  /** From the opened page to what can be sent. */
  fill?: (app: App) => Promise<void>
  button: string
  /** A question comes before the order. */
  asks?: boolean
  /** What makes or changes the order. */
  order: string
  /** The page opens the payment app by itself. */
  direct?: boolean
}

const agreeToTerms = ({ page }: App) => page.getByText('我已阅读并同意').tap()

const ways: Way[] = [
  {
    name: 'a tee time',
    route: 'packageScore/pages/courseOrder/courseOrder',
    query: { subId: 1021, date: addDays(today(), 9), index: 0, index31: 0, userRole: 1 },
    button: '立即支付',
    order: 'addGolfOrderNew',
  },
  {
    name: 'a share of an order in groups',
    route: 'pages/order/toPayConfirm/toPayConfirm',
    query: { id: samples.teeTimeInGroups.id },
    fill: agreeToTerms,
    button: '提交订单',
    order: 'addGolfOrder',
    direct: true,
  },
  {
    name: 'a package',
    route: 'packageGolf/pages/Coursepackage/Setmeal_comfirm/Setmeal_comfirm',
    query: { id: 1 },
    button: '提交订单',
    order: 'addSetMail220617',
  },
  {
    name: 'a trip',
    route: 'packageGolf/pages/Coursepackage/Setmeal_comfirm/setmeal3_comfirm',
    query: { orderCode: samples.tripToPay.code },
    button: '提交订单',
    order: 'addSetMail221101',
    direct: true,
  },
  {
    name: 'the nights of a coupon',
    route: 'packageOther/pages/wraps/userForm/index',
    query: { id: samples.combinationToPay.id },
    fill: async ({ page }) => {
      await page.locator('.player', { hasText: '林晓' }).locator('input').first().fill('林晓')
      await expect(page.locator('.bar .amount')).not.toHaveClass(/waiting/)
    },
    button: '立即预订',
    asks: true,
    order: 'addCombinationOrder',
  },
  {
    name: 'a hotel room',
    route: 'packageA/pages/hotel/order',
    query: queries['packageA/pages/hotel/order'][0],
    fill: async ({ page }) => {
      await page.getByText('输入证件名').tap()
      await page.locator('.layer input').fill('陈志远')
      await page.getByText('保存', { exact: true }).tap()
    },
    button: '立即预定',
    asks: true,
    order: 'createOrder',
  },
  {
    name: 'a journey',
    route: 'packageScore/pages/travelConfirm/travelConfirm',
    query: { setMealId: 39, count: 2 },
    fill: ({ page }) => expect(page.getByText('2人拼房')).toBeVisible(),
    button: '确认支付',
    order: 'addSetMailTravel',
    direct: true,
  },
]

const aClass: Way = {
  name: 'a class',
  route: 'packageCollege/pages/course/confirm/index',
  query: queries['packageCollege/pages/course/confirm/index'][0],
  button: '提交订单',
  order: 'addCollegeClassOrder',
  direct: true,
}

declare const plus: { payment: object }
declare const device: { paid?: (answer: object) => void }

async function openForm(app: App, { route, query, fill, button }: Way) {
  await app.open(ordersTab)
  await expect(app.page.locator('.card').first()).toBeVisible()
  await app.device.push(urlOf(route, query).slice(1))
  await expect.poll(app.device.route).toBe(route)
  await expect(shown(app, button)).toBeVisible()
  await fill?.(app)
}
const shown = ({ page }: App, text: string) => page.locator('uni-page').last().getByText(text, { exact: true }).last()
async function tapTenTimes(app: App, text: string) {
  await shown(app, text).tap({ trial: true })
  await shown(app, text).evaluate(async button => {
    for (let tap = 0; tap < 10; tap++) {
      ;(button as HTMLElement).click()
      await new Promise(done => setTimeout(done, 30))
    }
  })
}
const agree = ({ page }: App) => page.locator('.uni-modal').getByText('确定').tap()

/** An answer with other prices, those in JSON texts included. */
function withPrices(value: unknown, change: (price: number) => number): unknown {
  if (Array.isArray(value)) return value.map(part => withPrices(part, change))
  if (typeof value === 'string' && /^(\[\{|\{")/.test(value))
    return JSON.stringify(withPrices(JSON.parse(value), change))
  if (typeof value !== 'object' || value === null) return value
  const isPrice = (name: string, part: unknown): part is number =>
    /price|^net$/i.test(name) && typeof part === 'number' && part > 100
  return Object.fromEntries(
    Object.entries(value).map(([name, part]) => [name, isPrice(name, part) ? change(part) : withPrices(part, change)]),
  )
}

// The price of a combination is what the backend asks beside its coupons: often nothing.
for (const way of [...ways, aClass].filter(({ order }) => order !== 'addCombinationOrder')) {
  test(`${way.name} without a price is not sold`, async ({ app }) => {
    const { page } = app
    await page.route(`${app.origin}/api/**`, async route => {
      const answer = await route.fetch()
      return route.fulfill({ json: withPrices(await answer.json(), () => 0) })
    })
    await app.open(way.route, way.query)
    await expect(page.locator('.button', { hasText: '咨询客服' }).last()).toBeVisible()
    await expect(page.locator('.button', { hasText: way.button })).toHaveCount(0)
    // Answers may still be on their way.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
  })
}

/** From the form to what the payment app is asked for. */
async function payNow(app: App, way: Way) {
  const { device } = app
  await shown(app, way.button).tap()
  if (way.asks) await agree(app)
  if (!way.direct) await shown(app, '确认支付').tap()
  await expect.poll(async () => (await device.calls('payment')).length).toBe(1)
  const [{ data }] = await device.calls('payment')
  return Number((data as { amount: number | string }).amount)
}

for (const way of [...ways, aClass]) {
  test(`${way.name} is not offered for payment again while the backend has not heard of it`, async ({ app }) => {
    const { page, device } = app
    const offers = async () => {
      await app.open(ordersTab)
      await page.getByRole('tab', { name: '待付款' }).tap()
      await page.waitForLoadState('networkidle')
      await expect(page.locator('.card').first()).toBeVisible()
      return page.locator('.card', { has: page.getByText('立即支付', { exact: true }) }).allInnerTexts()
    }
    let paid = ''
    await page.route('**/files/sandbox/paid/*', route => {
      paid = route.request().url()
      return route.fulfill({ json: { code: 200, data: true } })
    })
    await openForm(app, way)
    await device.outcome('payment', true)
    await payNow(app, way)
    await expect(page.getByText('支付成功').last()).toBeVisible()
    const early = await offers()

    await fetch(paid, { method: 'POST' })
    await paymentHeard(app)
    // Once it is known, the order leaves its place on the page to the next one.
    expect((await offers()).slice(0, early.length)).toEqual(early)
  })
}

for (const way of ways) {
  test(`many taps on a slow line pay ${way.name} once, and it stays paid when the line goes`, async ({ app }) => {
    const { page, device } = app
    const asked: string[] = []
    await openForm(app, way)
    await device.outcome('payment', true)
    await page.route(/\/(createqccode|addGolfOrder\w*|addSetMail\w+|addCombinationOrder|createOrder)$/, async route => {
      asked.push(route.request().url().split('/').at(-1)!)
      await new Promise(done => setTimeout(done, 800))
      await route.continue()
    })
    const prepared = page.waitForResponse('**/createqccode', { timeout: 60_000 })
    await tapTenTimes(app, way.button)
    if (way.asks) await agree(app)
    if (!way.direct) {
      await expect(shown(app, '确认支付')).toBeVisible()
      await page.waitForLoadState('networkidle')
      await tapTenTimes(app, '确认支付')
    }
    await prepared
    await page.route('**/api/**', route => route.abort())
    await expect(page.getByText('支付成功').last()).toBeVisible()
    expect(asked).toEqual([way.order, 'createqccode'])
    expect(await device.calls('payment')).toHaveLength(1)
  })

  test(`who leaves while ${way.name} is ordered is told, and no payment opens`, async ({ app }) => {
    const { page, device } = app
    await openForm(app, way)
    await device.outcome('payment', true)
    let answer = () => {}
    await page.route(`**/${way.order}`, route => void (answer = () => void route.continue()))
    const sent = page.waitForRequest(`**/${way.order}`)
    await shown(app, way.button).tap()
    if (way.asks) await agree(app)
    await sent
    await page.goBack()
    await expect.poll(device.route).toBe(ordersTab)
    await expect(page.getByText('加载中', { exact: true })).toBeHidden()
    answer()
    await expect(page.getByText('订单已提交')).toBeVisible()
    await page.waitForTimeout(300)
    expect([await device.route(), await device.calls('payment')]).toEqual([ordersTab, []])
  })
}

test('who has left when the line drops hears that his order may have been made', async ({ app }) => {
  const { page, device } = app
  await openForm(app, ways[0])
  let drop = () => {}
  await page.route(`**/${ways[0].order}`, route => void (drop = () => void route.abort()))
  const sent = page.waitForRequest(`**/${ways[0].order}`)
  await shown(app, ways[0].button).tap()
  await sent
  await page.goBack()
  await expect.poll(device.route).toBe(ordersTab)
  drop()
  await expect(page.getByText('订单可能已经提交，请查看订单列表')).toBeVisible()
})

for (const way of ways) {
  test(`${way.name} costs what it did after a look elsewhere and a login at the last button`, async ({ app }) => {
    const { page, device } = app
    await openForm(app, way)
    const total = page
      .locator('uni-page')
      .last()
      .locator('.bar .amount, .bar .total, .totals .amount, .bar .price')
      .last()
    const yuan = async () => Number((await total.innerText()).replace('￥', ''))
    await expect.poll(yuan).toBeGreaterThan(0)
    const price = await yuan()
    await app.device.turn('hidden', 'visible')
    // What has been asked for with one login is not taken with another.
    await whenIdle(page)
    await app.store({ token: 'ended' })
    await shown(app, way.button).evaluate(button => (button as HTMLElement).click())
    // Some forms ask the backend before they ask the user.
    const login = page.getByText('登录获取礼包')
    await login.or(page.locator('.uni-modal')).first().waitFor()
    if (!(await login.isVisible())) await agree(app)
    await logInHere(page, '13800000001')
    await expect(login).toHaveCount(0)
    await whenIdle(page)
    await expect.poll(yuan).toBe(price)

    await device.outcome('payment', true)
    expect(await payNow(app, way)).toBe(price)
  })
}

// An order in groups names no price.
for (const way of ways.filter(({ order }) => order !== 'addGolfOrder')) {
  test(`the price of ${way.name} has changed: the new one is shown, then paid`, async ({ app }) => {
    const { page, device } = app
    let isOld = true
    await page.route(`${app.origin}/api/**`, async route => {
      isOld &&= !route.request().url().endsWith(way.order)
      if (!isOld) return route.continue()
      const answer = await route.fetch()
      return route.fulfill({ json: withPrices(await answer.json(), price => price - 10) })
    })
    const total = page.locator('uni-page').last().locator('.bar .amount, .bar .total, .totals .amount').last()
    const yuan = async () => Number((await total.innerText()).replace('￥', ''))
    await openForm(app, way)
    await device.outcome('payment', true)
    await expect.poll(yuan).toBeGreaterThan(0)
    const before = await yuan()
    await shown(app, way.button).tap()
    if (way.asks) await agree(app)
    await expect(page.getByText(/价格?已更新/)).toBeVisible()
    await expect.poll(yuan).toBeGreaterThan(before)

    const price = await yuan()
    expect(await payNow(app, way)).toBe(price)
  })
}

test.describe('an extra charge', () => {
  test.use({ scene: 'charge' })

  test('is not asked for again while the backend has not heard of its payment', async ({ app }) => {
    const { page, device } = app
    await page.route('**/files/sandbox/paid/*', route => route.fulfill({ json: { code: 200, data: true } }))
    await app.open(ordersTab)
    await page.getByText('查看明细').tap()
    await page.getByText('确认支付').tap()
    await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
    await device.outcome('payment', true)
    await shown(app, '确认支付').tap()
    await page.getByText('支付成功').waitFor()
    const asked = page.waitForResponse('**/userGoodsNoPay')
    await agree(app)
    await asked
    await expect(page.locator('.card').first()).toBeVisible()
    await expect(page.getByText('您有一笔待支付费用')).toHaveCount(0)
  })
})

const couponsGone = [
  {
    ...ways.find(({ order }) => order === 'addGolfOrderNew')!,
    list: 'getGolfCoupon',
    choose: async ({ page }: App) => {
      await page.getByText('使用券').tap()
      await page.getByText('全平台通用券').first().tap()
      await page.locator('.total .button').tap()
    },
  },
  {
    ...ways.find(({ order }) => order === 'createOrder')!,
    list: 'getCouponList',
    choose: async ({ page }: App) => {
      await page.getByText('使用优惠').tap()
      await page.locator('.ticket').first().tap()
    },
  },
  {
    ...ways.find(({ order }) => order === 'addSetMailTravel')!,
    list: 'getSetMealCoupon',
    choose: async ({ page }: App) => {
      await page.getByText('未选择').tap()
      await page.locator('.layer').getByText('套票立减券', { exact: true }).tap()
    },
  },
  ...ways
    .filter(({ order }) => ['addSetMail220617', 'addSetMail221101'].includes(order))
    .map(way => ({
      ...way,
      list: 'getSetMealCoupon',
      choose: async ({ page }: App) => {
        await page.getByText('使用券').tap()
        await page.locator('.ticket', { hasText: '50' }).first().tap()
      },
    })),
  {
    name: 'a trip for several',
    route: 'packageA/pages/xck/detail',
    query: { id: 601 },
    fill: ({ page }: App) => page.locator('.foot-bar').getByText('支付').tap(),
    button: '立即支付',
    asks: false,
    order: 'toPay',
    direct: true,
    list: 'getCanUseCoupon',
    choose: async ({ page }: App) => {
      await page.getByText('使用券').tap()
      await page.locator('.ticket', { hasText: '全平台通用券' }).tap()
      await page.getByText('保存', { exact: true }).tap()
    },
  },
]
for (const way of couponsGone) {
  test(`${way.name} is refused with a coupon that is gone, and paid without it`, async ({ app }) => {
    const { page, device } = app
    await app.open(way.route, way.query)
    await way.fill?.(app)
    const total = page.locator('.totals .amount, .totals .total, .totals .price').first()
    const yuan = async () => Number((await total.innerText()).replace('￥', ''))
    await expect(shown(app, way.button)).toBeVisible()
    const whole = await yuan()
    await way.choose(app)
    await expect.poll(yuan).toBeLessThan(whole)

    await page.route(`**/${way.list}`, route => route.fulfill({ json: { code: 200, data: [] } }))
    const refusal = { code: 500, msg: '优惠券已失效，请重新选择' }
    await page.route(`**/${way.order}`, route => route.fulfill({ json: refusal }), { times: 1 })
    await device.outcome('payment', true)
    await shown(app, way.button).tap()
    if (way.asks) await agree(app)
    // The hotel's own words stay: the room may be gone as well.
    await expect(
      page.getByText(way.order === 'createOrder' ? refusal.msg : '优惠券已失效，已从订单中取下'),
    ).toBeVisible()
    await expect.poll(yuan).toBe(whole)

    expect(await payNow(app, way)).toBe(whole)
  })
}

test('who comes back from paying a hotel room goes on with the same order', async ({ app }) => {
  const { page, device } = app
  const way = ways.find(({ order }) => order === 'createOrder')!
  await openForm(app, way)
  const codes: string[] = []
  for (const choice of ['', '继续支付', '再订一单']) {
    await shown(app, way.button).tap()
    if (choice) await page.getByText(choice, { exact: true }).tap()
    if (choice !== '继续支付') await agree(app)
    await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
    codes.push((await device.pages()).at(-1)!.options.childOrderCode)
    await page.goBack()
    await expect.poll(device.route).toBe(way.route)
    await expect(page.locator('.totals .amount')).toBeVisible()
  }
  expect(codes[1]).toBe(codes[0])
  expect(codes[2]).not.toBe(codes[0])
})

test('only what has been paid is called paid', async ({ app }) => {
  const { page, device } = app
  for (const way of ways.filter(({ name }) => /tee time|package/.test(name))) {
    await openForm(app, way)
    await page.locator('.player').getByRole('checkbox').first().tap()
    await shown(app, way.order === 'addGolfOrderNew' ? '立即预约' : way.button).tap()
    if (way.order === 'addGolfOrderNew') await agree(app)
    await page.getByText('下单成功').waitFor()
    await expect(page.getByText(/支付成功|支付金额/)).toHaveCount(0)
  }
  await page.route('**/getGolfOrderInfo', route => route.fulfill({ json: { code: 500, msg: '订单不存在' } }))
  await app.open('packageGolf/pages/Courselist/paysuc/paysuc', { orderCode: 'GF1' })
  await expect(page.getByText('订单不存在').first()).toBeVisible()
  await expect(page.getByText('成功')).toHaveCount(0)
  expect(await device.calls('payment')).toEqual([])
})

const aHotelRoom = { childOrderCode: samples.hotelToPay.code, totalAmount: 680, orderType: 7 }
const hotelCard = ({ page }: App) => page.locator('.card', { hasText: '酒店订单' }).first()

test('a payment counts that comes after the app has given up waiting', async ({ app, build }) => {
  test.skip(build === 'browser', 'only phones have payment apps')
  const { page } = app
  await app.open('packageOther/pages/payment/payment', aHotelRoom)
  await app.logic(() => {
    plus.payment = {
      getChannels: (got: (channels: object[]) => void) => got([{ id: 'wxpay' }]),
      request: (_channel: object, _order: object, paid: () => void) => Object.assign(device, { paid }),
    }
  })
  await page.getByText('确认支付').tap()
  await expect.poll(() => app.logic(() => 'paid' in device)).toBe(true)
  // He looks something up, goes back there, and does so again for longer.
  await app.device.turn('hidden', 'visible', 'hidden')
  await page.waitForTimeout(3500)
  expect(await app.device.route()).toBe('packageOther/pages/payment/payment')
  await app.device.turn('visible')
  await expect(hotelCard(app).getByText('立即支付')).toBeVisible()
  await app.device.turn('hidden')
  await app.logic(() => device.paid!({}))
  await app.device.turn('visible')
  await expect(hotelCard(app)).toContainText('支付确认中')
})

test('who starts the app anew is asked before he pays a second time', async ({ app }) => {
  const { page, device } = app
  await app.open('packageOther/pages/payment/payment', aHotelRoom)
  await device.outcome('payment', 'unknown')
  await page.getByText('确认支付').tap()
  await expect.poll(device.route).toBe(ordersTab)

  await app.open(ordersTab)
  await hotelCard(app).getByText('立即支付').tap()
  await device.outcome('payment', true)
  await page.getByText('确认支付').tap()
  const question = page.locator('.uni-modal')
  await expect(question).toContainText(/您在 \d\d:\d\d 打开过支付/)
  await question.getByText('咨询客服', { exact: true }).tap()
  await expect(page.getByText('选择联系客服方式')).toBeVisible()
  expect(await device.calls('payment')).toEqual([])
})
