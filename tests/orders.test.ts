import { samples } from '../standin/world/samples'
import { expect, tapQuickly, test, type App } from './app'

const ordersTab = 'pages/order/order'
const tab = ({ page }: App, name: string) => page.locator('.tabs').getByText(name).tap()
const card = ({ page }: App, name: string) => page.locator('.card', { hasText: name })
const stay = '云栖湖度假酒店'
const deal = '椰风湾度假 3球2晚'

test('an order is paid from the orders tab, another one cancelled', async ({ app }) => {
  const { page, device } = app
  await app.open(ordersTab)
  await tab(app, '待付款')
  await card(app, stay).getByText('立即支付').tap()
  await expect(page.getByText('930')).toBeVisible()
  await device.outcome('payment', true)
  await page.getByText('确认支付').tap()
  await page.getByText('支付成功').waitFor()
  await page.getByText('确定', { exact: true }).tap()
  await expect.poll(() => device.route()).toBe(ordersTab)

  await card(app, deal).getByText('取消订单').tap()
  await page.locator('.uni-modal').getByText('取消订单', { exact: true }).tap()
  await expect(card(app, deal)).toHaveCount(0)
  await expect(card(app, stay)).toHaveCount(0)

  await tab(app, '待确认')
  await expect(card(app, stay)).toContainText('待确认')
  await tab(app, '全部')
  await expect(card(app, deal)).toContainText('已取消')
  await card(app, deal).getByText('查看详情').tap()
  await expect(page.locator('.share')).toContainText('已关闭')
  await expect(page.getByText(/增加人|去支付/)).toHaveCount(0)
})

test('an order that was paid before the line dropped is not offered for payment again', async ({ app }) => {
  const { page, device } = app
  await app.open(ordersTab)
  await card(app, stay).getByText('立即支付').tap()
  await device.outcome('payment', true)
  await page.route('**/api/**', route =>
    route.request().url().endsWith('createqccode') ? route.continue() : route.abort(),
  )
  await page.getByText('确认支付').tap()
  await page.getByText('支付成功').waitFor()
  await page.getByText('确定', { exact: true }).tap()
  await expect(card(app, stay)).toBeVisible()
  await expect(card(app, stay).getByText('立即支付')).toHaveCount(0)
  await expect(card(app, deal).getByText('立即支付')).toBeVisible()
})

test('nothing to pay needs no payment app, and a payment page that is left takes its mask along', async ({ app }) => {
  const { page, device } = app
  await app.open(ordersTab)
  await card(app, stay).getByText('立即支付').tap()
  await page.route('**/createqccode', () => {})
  await page.getByText('确认支付').tap()
  await expect(page.getByText('加载中', { exact: true })).toBeVisible()
  await page.goBack()
  await expect(page.getByText('加载中', { exact: true })).toBeHidden()

  await page.route('**/wxpay/pay', route => route.fulfill({ json: { code: 200 } }))
  await app.open('packageOther/pages/payment/payment', { orderType: 7, childOrderCode: 'JD1', totalAmount: 0 })
  await device.outcome('payment', 'missing')
  await page.getByText('确认支付').tap()
  await page.getByText('支付成功').waitFor()
})

test('a refused payment tells why and can be tried again', async ({ app }) => {
  const { page, device } = app
  await app.open(ordersTab)
  await device.outcome('payment', true)
  await card(app, stay).getByText('立即支付').tap()
  // Without a line the next tap is for paying, not for the orders.
  await page.route('**/createqccode', route => route.abort(), { times: 1 })
  await page.getByText('确认支付').tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  await expect(page.getByText('查看订单')).toHaveCount(0)
  await page.route('**/createqccode', route => route.fulfill({ json: { code: 500, msg: '支付通道维护中' } }), {
    times: 1,
  })
  await page.getByText('确认支付').tap()
  await expect(page.getByText('支付通道维护中')).toBeVisible()
  expect(await device.calls('payment')).toEqual([])
  await page.getByText('留在此页').tap()

  await page.getByText('确认支付').tap()
  await page.getByText('支付成功').waitFor()
})

test('many quick taps make one payment', async ({ app }) => {
  const { page, device } = app
  const payments: string[] = []
  page.on('request', request => {
    if (request.url().endsWith('createqccode')) payments.push(request.url())
  })
  await app.open('pages/order/course/index', { id: samples.lessonToPay.id })
  const button = page.getByText('立即支付')
  await device.outcome('payment', 'cancel')
  await tapQuickly(button)
  await expect(page.getByText('支付失败')).toBeVisible()
  expect(payments).toHaveLength(1)

  await device.outcome('payment', true)
  await button.tap()
  await page.getByText('确定', { exact: true }).tap()
  await expect(page.getByText('支付时间:')).toBeVisible()
  expect(payments).toHaveLength(2)
})

test('further pages belong to the search on the screen', async ({ app }) => {
  const { page } = app
  await app.open(ordersTab)
  await expect(page.locator('.card')).toHaveCount(10)
  await page.getByText('筛选').tap()
  await page.getByRole('radio', { name: '练习场' }).tap()
  await page.locator('.layer .mask').tap({ position: { x: 180, y: 40 } })
  await expect(page.locator('.filter')).not.toHaveClass(/on/)
  await page.evaluate(() => scrollTo(0, 99999))
  await expect(page.locator('.card')).toHaveCount(20)

  await page.locator('.field input').fill('练习场')
  await page.locator('.field input').press('Enter')
  await expect(page.locator('.card')).toHaveCount(2)
})

test.describe(() => {
  test.use({ scene: 'charge' })
  test('an extra charge is offered until it is paid', async ({ app }) => {
    const { page, device } = app
    await app.open(ordersTab)
    await page.getByText('查看明细').tap()
    await expect(page.getByText('球童费 100 元')).toBeVisible()
    await device.outcome('payment', true)
    await page.getByText('确认支付').tap()
    await page.locator('uni-page').last().getByText('确认支付').tap()
    await page.getByText('支付成功').waitFor()
    await page.getByText('确定', { exact: true }).tap()
    await expect(card(app, stay)).toBeVisible()
    await expect(page.getByText('您有一笔待支付费用')).toBeHidden()
  })
})

test.describe('who has been booked for', () => {
  test.use({ person: '13800000002' })
  test('pays his own share of a combination from the orders tab', async ({ app }) => {
    const { page, device } = app
    await app.open(ordersTab)
    await card(app, '三亚两场一晚').getByText('立即支付').tap()
    await expect.poll(() => device.route()).toBe('packageOther/pages/wraps/userForm/index')
    await expect(page.locator('.bar .amount')).toHaveText(/^￥\d{3}$/)
  })
})
