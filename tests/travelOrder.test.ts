/*
 * Drives the confirm page of one travel package and holds the total on its bar against the amount
 * that reaches the payment app. The page is opened with a package and a head count, travellers and
 * rooms are stepped up or down, and the simulated device answers the payment with an outcome that
 * has to be set before the pay button is tapped. The sums rest on ￥2850 a head, so two cost ￥5700
 * and four ￥11400.
 */
import type { TravelRooms } from '../src/backend/travel'
import { asUser, expect, tapQuickly, test, type App } from './app'

const order = 'packageScore/pages/travelConfirm/travelConfirm'
const total = ({ page }: App) => page.locator('.bar .total')
// A busy browser drops a touch now and then, and these must count.
const step = ({ page }: App, name: string) => page.getByRole('button', { name }).first().click()
const pay = ({ page }: App) => page.getByText('确认支付', { exact: true }).tap()
/** Yuan that the payment app was opened with. */
const paid = async (app: App) => {
  const [payment] = await app.device.calls('payment')
  return (payment?.data as { amount: number } | undefined)?.amount
}

test('a journey for three with one single room and a coupon is paid at exactly the total shown', async ({ app }) => {
  const { page, device } = app
  await app.open(order, { setMealId: 39, count: 2 })
  await expect(total(app)).toHaveText('￥5700')
  await step(app, '增加一位出行人')
  await step(app, '增加半间房')
  await expect(page.getByText(/^1 \* ￥\d+ = ￥\d+$/)).toBeVisible()
  await page.getByText('未选择').tap()
  await page.locator('.layer').getByText('套票立减券', { exact: true }).tap()
  await expect(page.getByText('已减￥200')).toBeVisible()
  await step(app, '多一人参加')

  const { ask } = await asUser(app, '13800000001')
  const rooms = { setMealId: 39, count: 3, roomCount: 2 }
  // Asks the backend for the supplement of the same rooms, since three travellers in two rooms
  // leave one of them alone. The total is then 2850 * 3 = 8550, plus needPrice, less the ￥200 of
  // the coupon.
  const { data } = await ask<TravelRooms>('search/setMeal/json/addSetMailTravelBefore', rooms)
  await expect(total(app)).toHaveText(`￥${2850 * 3 + data.needPrice - 200}`)
  await device.outcome('payment', true)
  await pay(app)
  await expect(page.locator('.uni-modal')).toContainText('支付成功')
  await page.locator('.uni-modal').getByText('确定').tap()
  await expect.poll(device.route).toBe('pages/order/order')
  expect(await paid(app)).toBe(2850 * 3 + data.needPrice - 200)
  await expect(page.getByText('芭提雅暖冬 3球3晚').first()).toBeVisible()
})

test('travellers who join a moment before the payment are paid for, once', async ({ app }) => {
  const { page, device } = app
  await app.open(order, { setMealId: 39, count: 3 })
  await expect(total(app)).toHaveText('￥8550')
  let orders = 0
  // Price questions leave 400 ms late, so the quick taps on pay can fall before the answer for the
  // fourth traveller.
  await page.route('**/addSetMailTravelBefore', async route => {
    await new Promise(resolve => setTimeout(resolve, 400))
    await route.continue()
  })
  // Counts orders and not price questions, because addSetMailTravelBefore does not end this way.
  page.on('request', request => void (orders += Number(request.url().endsWith('/addSetMailTravel'))))
  await device.outcome('payment', 'cancel')
  await step(app, '增加一位出行人')
  await expect(total(app)).toHaveText('￥11400')
  const button = page.getByText('确认支付', { exact: true })
  await tapQuickly(button)
  await expect(page.getByText('支付失败')).toBeVisible()
  expect([await paid(app), orders]).toEqual([11400, 1])
  await page.locator('.uni-modal').getByText('确定').tap()
  await expect.poll(device.route).toBe('pages/order/order')

  // Somebody further books a place of his own; the order waits at its whole price.
  await page.locator('.card', { hasText: '芭提雅暖冬' }).first().tap()
  await expect(page.locator('.status')).toContainText('￥11400')
  await expect(page.getByText('去支付')).toHaveCount(1)
  await page.getByText('增加人').tap()
  await expect(total(app)).toHaveText('￥2850')
  await page.goBack()
  await page.goBack()
  await device.outcome('payment', true)
  await page.locator('.card', { hasText: '芭提雅暖冬' }).first().getByText('立即支付').tap()
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
  await pay(app)
  await expect.poll(async () => (await device.calls('payment')).length).toBe(2)
  // The first call is the cancelled one, whose amount was checked above. The payment page hands
  // the sum over as a string, and toMatchObject would not take the number 11400 for it.
  expect(await device.calls('payment')).toMatchObject([{}, { data: { amount: '11400' } }])
})

test('no order leaves for rooms that are not there', async ({ app }) => {
  const { page, device } = app
  await app.open(order, { setMealId: 39, count: 6 })
  await expect(total(app)).toHaveText('￥17100')
  // Six fill three rooms in pairs, 6 * 2850 = 17100; a seventh needs a fourth room.
  await step(app, '增加一位出行人')
  await expect(page.getByText('这一团只剩3间房').first()).toBeVisible()
  await pay(app)
  // A call that must not come cannot be polled for, so a wrong payment gets half a second to show
  // up.
  await page.waitForTimeout(500)
  expect(await device.calls('payment')).toEqual([])
  await step(app, '减少一位出行人')
  await expect(page.getByText('6人拼房')).toBeVisible()
})
