import { samples } from '../standin/world/samples'
import { asUser, expect, tapQuickly, test, type App } from './app'
import { queries } from './queries'

const form = 'packageA/pages/hotel/order'
const [stay] = queries[form]
const book = ({ page }: App) => page.getByText('立即预定', { exact: true })
const agree = ({ page }: App) => page.locator('.uni-modal').getByText('确定').tap()
const total = ({ page }: App) => page.locator('.totals .amount')

async function nameMyself({ page }: App) {
  await page.getByText('输入证件名').tap()
  await page.locator('.layer input').fill('陈志远')
  await page.getByText('保存', { exact: true }).tap()
}

test('two rooms for oneself and a friend with a coupon are booked, paid and read in the order', async ({ app }) => {
  const { page, device } = app
  await app.open(form, stay)
  await expect(book(app)).toBeVisible()
  const oneRoom = Number(await total(app).innerText())
  await page.getByLabel('增加一间房').tap()
  await expect(total(app)).toHaveText(String(oneRoom * 2))

  await book(app).tap()
  await expect(page.getByText('请填写房间1入住人证件名！')).toBeVisible()
  await nameMyself(app)
  await page.getByText('直接添加').tap()
  // Who has a room needs no other.
  await expect(page.locator('.friend', { hasText: '陈志远' })).toHaveCount(0)
  await page.locator('.friend', { hasText: '周启明' }).tap()
  await page.getByText('确定', { exact: true }).tap()
  await expect(page.locator('.guest').nth(1)).toContainText('老周')

  await page.getByText('使用优惠').tap()
  await page.locator('.ticket').first().tap()
  const price = oneRoom * 2 - 50
  await expect(total(app)).toHaveText(String(price))
  await page.locator('textarea').fill('两间房请安排在同一层')

  await book(app).tap()
  await expect(page.locator('.uni-modal')).toContainText('用2间，入住人：陈志远,老周')
  await agree(app)
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
  await expect(page.locator('.due .amount')).toHaveText(`¥${price}`)
  await device.outcome('payment', true)
  await page.getByText('确认支付').tap()
  await agree(app)

  await expect.poll(device.route).toBe('pages/order/order')
  await page.locator('.card', { hasText: '湖景双床房' }).first().getByText('查看详情').tap()
  await expect(page.getByText('付款信息')).toBeVisible()
  for (const text of ['2晚', '2间', '老周', `￥${oneRoom * 2}`, `￥${price}`, '实际支付', '两间房请安排在同一层']) {
    await expect(page.getByText(text).locator('visible=true').first()).toBeVisible()
  }
})

test('somebody else takes the last room between price and order', async ({ app }) => {
  const { page, origin } = app
  await app.open(form, stay)
  await nameMyself(app)
  await expect(book(app)).toBeVisible()

  const other = await asUser({ origin }, '13800000002')
  const [from, , to] = stay.dateArr as string[]
  const ask = { ...stay, hotelTypeId: stay.id, checkInDate: from, checkOutDate: to }
  const dateArr = (stay.dateArr as string[]).slice(0, -1)
  for (let rooms = 20; rooms > 0; rooms--) {
    const { data } = await other.ask<object[]>('search/hotel/hotelTypeStock', { ...ask, dateArr, roomNum: rooms })
    if (!data.length) continue
    const guests = Array.from({ length: rooms }, (_, index) => ({ no: index + 1, realName: `客人${index}` }))
    const order = { ...ask, dateArr, roomNum: rooms, personInfo: JSON.stringify(guests), couponOrderId: 0 }
    const { code } = await other.ask('search/hotel/createOrder', { ...order, priceInfo: JSON.stringify(data[0]) })
    expect(code).toBe(200)
    break
  }

  await book(app).tap()
  await agree(app)
  await expect(page.getByText('您选择的房型刚刚订满，请选择其他房型或日期')).toBeVisible()
  await expect(page.getByText('这几晚没有空房了')).toBeVisible()
  await expect(page.locator('.guest')).toContainText('陈志远')
})

test('a coupon that waits in an unpaid order is taken off no further one', async ({ app }) => {
  const { page, device } = app
  await app.open(form, stay)
  await nameMyself(app)
  const whole = await total(app).innerText()
  await page.getByText('使用优惠').tap()
  await page.locator('.ticket').first().tap()
  await book(app).tap()
  await agree(app)
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
  await page.goBack()
  await expect(total(app)).toHaveText(whole)
  await expect(page.getByText('已减')).toBeHidden()
})

test('what was chosen stays through other rooms, another app and lost answers', async ({ app }) => {
  const { page } = app
  const option = page.locator('.option', { hasText: '不含早' })
  const answer = (path: string, json: object) => page.route(`**/${path}`, route => route.fulfill({ json }))
  await answer('getCouponList', { code: 500, msg: '系统繁忙' })
  await app.open(form, stay)
  await nameMyself(app)
  await expect(page.getByText('优惠券没有查到')).toBeVisible()
  await book(app).tap()
  await expect(page.getByText('现在预订将不使用优惠券')).toBeVisible()
  await page.unroute('**/getCouponList')
  await page.getByText('重新查询').tap()
  await expect(page.getByText('您还有')).toBeVisible()

  // Two prices have the same terms: neither takes the other's place, and neither is called a saving.
  const dearer = page.locator('.option', { hasText: '含双早' }).last()
  await dearer.tap()
  const price = await total(app).innerText()
  await page.getByLabel('增加一间房').tap()
  await expect(total(app)).toHaveText(String(Number(price) * 2))
  await expect(page.getByText('建议分开预订')).toBeHidden()
  await page.getByLabel('减少一间房').tap()
  await expect(total(app)).toHaveText(price)
  await expect(dearer).toHaveAttribute('aria-checked', 'true')

  await option.tap()
  await page.getByText('使用优惠', { exact: true }).tap()
  await page.locator('.ticket').first().tap()
  await page.getByLabel('增加一间房').tap()
  await page.getByLabel('减少一间房').tap()
  await app.device.turn('hidden', 'visible')
  await expect(option).toHaveAttribute('aria-checked', 'true')
  await expect(page.getByText('已减50')).toBeVisible()

  await answer('hotelTypeStock', {
    code: 200,
    data: [{ boardName: '不含早', net: 50, cancellationPolicies: [{ isOver: 1 }] }],
  })
  await page.getByLabel('增加一间房').tap()
  await expect(page.getByText('该酒店无法使用优惠券！')).toBeVisible()
  await expect(total(app)).toHaveText('50')
})

test('an unpaid order that holds the last room can still be paid from the form', async ({ app }) => {
  const { page, device } = app
  await app.open(form, stay)
  await nameMyself(app)
  const price = await total(app).innerText()
  await book(app).tap()
  await agree(app)
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
  await page.route('**/hotelTypeStock', route => route.fulfill({ json: { code: 200, data: [] } }))
  await page.goBack()
  await expect(page.getByText('房间已留在您的待付款订单中')).toBeVisible()
  await page.getByText('继续支付').tap()
  await page.locator('.uni-actionsheet__cell').getByText('继续支付', { exact: true }).tap()
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
  await expect(page.locator('.due')).toContainText(price)
})

test('an unpaid order is paid from its own page', async ({ app }) => {
  const { page, device } = app
  const { id, code: orderCode } = samples.hotelToPay
  await app.open('packageScore/pages/hotelOrderDetail/hotelOrderDetail', { id, orderCode })
  await page.getByText('立即支付').tap()
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
  expect((await device.pages()).at(-1)!.options.childOrderCode).toBe(orderCode)
})

test('an order that is open hears what the hotel has answered', async ({ app }) => {
  const { page, device } = app
  let bookState = 0
  await page.route('**/getHotelOrderInfo', async route => {
    const answer = await route.fetch()
    const { data, ...rest } = (await answer.json()) as { data: object }
    const booking = bookState ? { bookState, bookStateTxt: '预订失败', why: '已满房' } : { bookState }
    await route.fulfill({ json: { ...rest, data: { ...data, ...booking } } })
  })
  await app.open('packageScore/pages/hotelOrderDetail/hotelOrderDetail', { id: samples.hotelWaiting.id })
  await expect(page.getByText('实际支付')).toBeVisible()
  await expect(page.getByText('预订结果')).toBeHidden()
  bookState = 2
  await device.turn('hidden', 'visible')
  await expect(page.getByText('已满房')).toBeVisible()
})

test('quick taps make one order', async ({ app }) => {
  const { page, device } = app
  const asked: string[] = []
  page.on('request', request => asked.push(new URL(request.url()).pathname.replace('/api/', '')))
  await page.route('**/getUserInfoByToken', async route => {
    await new Promise(done => setTimeout(done, 300))
    await route.continue()
  })
  await app.open(form, stay)
  await nameMyself(app)
  await expect(book(app)).toBeVisible()
  await tapQuickly(book(app))
  await agree(app)
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
  await expect(page.locator('.uni-modal')).toBeHidden()
  expect(asked.filter(path => path === 'search/hotel/createOrder')).toHaveLength(1)
  expect(asked.filter(path => path === 'user/centre/getUserInfoByToken')).toHaveLength(1)
})
