/*
 * Drives the pay page of a group tee time in a browser, from ticking players to the order and the
 * payment. Tests open the page with the id of a sample and act through the visible texts. The
 * total in the bar is their main witness, since it follows each tick, coupon and price answer.
 * What leaves the page is checked in two places: request bodies gathered by a listener, and the
 * payment calls that the device records. Listeners, routes and device outcomes have to be in place
 * before the tap that needs them.
 */
import { samples } from '../standin/world/samples'
import { expect, tapQuickly, test, type App } from './app'

const groupPage = 'pages/order/toPayConfirm/toPayConfirm'
const player = ({ page }: App, name: string) => page.locator('.player', { hasText: name })
/**
 * Toggles: a tap on a player who is already ticked takes the tick away, which the test about the
 * terms page relies on.
 */
const tick = (app: App, name: string) => player(app, name).getByRole('checkbox').tap()
/**
 * Takes the last match, because the same label can stand in more than one place at once and the
 * layer opened latest is the one meant.
 */
const confirm = ({ page }: App) => page.getByRole('button', { name: '确定', exact: true }).last().tap()
const submit = ({ page }: App) => page.getByText('提交订单')

/** The bodies of all later calls of an endpoint. */
function bodies({ page }: App, endpoint: string) {
  // The array is returned empty and filled by the listener afterwards. Call this before the page
  // can send anything, and read the array only once the request must have gone out.
  const sent: Record<string, unknown>[] = []
  page.on('request', request => {
    if (request.url().endsWith(endpoint)) sent.push(request.postDataJSON())
  })
  return sent
}

test('a friend joins a group, and many taps pay once for the ticked players', async ({ app }) => {
  const { page, device } = app
  const [orders, payments] = [bodies(app, 'addGolfOrder'), bodies(app, 'createqccode')]
  await app.open(groupPage, { id: samples.teeTimeInGroups.id })
  const total = page.locator('.bar .price')
  await expect(total).toHaveText('￥1160')
  await page.getByText('添加打球人').tap()
  await page.getByRole('checkbox', { name: '选择何静' }).tap()
  await confirm(app)
  await expect(page.getByText('添加打球人')).toHaveCount(0)
  await tick(app, '何静')
  // Joining alone does not charge for a friend; the tick does. One player costs 1160, two cost
  // 2320.
  await expect(total).toHaveText('￥2320')
  await player(app, '何静').getByText('选球童').tap()
  await page.getByText('张春兰').tap()
  await confirm(app)

  await page.getByText('选择满减券').tap()
  await page.getByText('满2000元减120元').tap()
  // The default target of a tap is the centre of an element, where the sheet may lie on top. This
  // point near the upper edge hits the mask itself. Leaving that way drops the coupon just picked,
  // so the total stays at 2320.
  await page.locator('.layer .mask').tap({ position: { x: 180, y: 40 } })
  await expect(total).toHaveText('￥2320')
  await page.getByText('选择满减券').tap()
  await page.getByText('满2000元减120元').tap()
  await confirm(app)
  // Only the confirmed coupon counts: 2320 - 120 = 2200.
  await expect(total).toHaveText('￥2200')

  // The terms are not accepted yet, so this tap may only bring the reminder. The count of one
  // order further down also proves that nothing was sent here.
  await submit(app).tap()
  await expect(page.getByText('请阅读并同意预订须知条款')).toBeVisible()
  await page.getByText('我已阅读并同意').tap()
  await device.outcome('payment', true)
  await tapQuickly(submit(app))
  await page.getByText('支付成功').waitFor()
  await expect(page.getByText('2200')).toBeVisible()
  // However many taps landed, one order and one payment request went out. The comparison with a
  // one-element array checks the number of payments too.
  expect(orders).toHaveLength(1)
  expect(orders[0]).toMatchObject({ fullReductionId: 2, payWay: 1 })
  expect(payments).toEqual([expect.objectContaining({ orderType: 2, payType: 1 })])
  expect(payments[0].golfOrderDTO).toMatchObject({ userIds: [1001, 1004] })

  // Past the question for booking names.
  await page.goBack()
  await expect(player(app, '何静')).toContainText('付款人:陈志远')
  // Both players are paid for now, so nothing is left to sum up and submitting asks for a tick
  // first.
  await expect(total).toHaveText('￥0')
  await submit(app).tap()
  await expect(page.getByText('请勾选需要支付的打球人')).toBeVisible()
})

test('a payment that was left leads to the orders, where the order waits', async ({ app }) => {
  const { page, device } = app
  await app.open(groupPage, { id: samples.teeTimeInGroups.id })
  await player(app, '陈志远').getByText('优惠券').tap()
  await page.getByText('云栖湖专享券').tap()
  // The coupon of this player takes 40 off: 1160 - 40 = 1120.
  await expect(page.locator('.bar .price')).toHaveText('￥1120')
  await page.getByText('我已阅读并同意').tap()
  await device.outcome('payment', 'cancel')
  await submit(app).tap()
  await expect(page.getByText('支付失败')).toBeVisible()
  await page.getByText('确定', { exact: true }).tap()
  await expect.poll(() => device.route()).toBe('pages/order/order')
  await page.locator('.tabs').getByText('待确认').tap()
  await expect(page.locator('.card', { hasText: '云栖湖高尔夫 B场' })).toContainText('帮球友支付')
})

test('an order that is refused for a coupon that is gone is paid without it', async ({ app }) => {
  const { page, device } = app
  await app.open(groupPage, { id: samples.teeTimeInGroups.id })
  await player(app, '陈志远').getByText('优惠券').tap()
  await page.getByText('云栖湖专享券').tap()
  await expect(page.locator('.bar .price')).toHaveText('￥1120')
  const refusal = { json: { code: 500, msg: '优惠券已失效，请重新选择' } }
  // Set only after 1120 was shown, so the coupon is accepted first and refused later. Requests
  // without a couponId still reach the backend, which is how the page gets the plain price of
  // 1160.
  await page.route('**/getGolfCost', route =>
    route.request().postData()?.includes('couponId') ? route.fulfill(refusal) : route.continue(),
  )
  await page.getByText('我已阅读并同意').tap()
  await device.outcome('payment', true)
  await submit(app).tap()
  await expect(page.getByText('价格已更新')).toBeVisible()
  await expect(page.locator('.bar .price')).toHaveText('￥1160')
  // The first submit ended in the new price. Paying takes a second one, and the list of exactly
  // one payment of 1160 confirms that the first charged nothing.
  await submit(app).tap()
  await expect.poll(() => device.calls('payment')).toMatchObject([{ data: { amount: 1160 } }])
})

test('what was chosen stays when the page is shown again, and a new price is shown before it is paid', async ({
  app,
}) => {
  const { page, device } = app
  const orders = bodies(app, 'addGolfOrder')
  await app.open(groupPage, { id: samples.teeTimeInGroups.id })
  const total = page.locator('.bar .price')
  await expect(total).toHaveText('￥1160')
  await page.getByText('添加打球人').tap()
  await page.getByRole('checkbox', { name: '选择何静' }).tap()
  await confirm(app)
  await tick(app, '何静')
  await page.getByText('选择满减券').tap()
  await page.getByText('满2000元减120元').tap()
  await confirm(app)
  // Unticks him. The sum falls from 2320 to 1160, below the 2000 that the coupon asks for, so the
  // page drops it and says so.
  await tick(app, '陈志远')
  await expect(page.getByText('满减券已不适用')).toBeVisible()
  await expect(total).toHaveText('￥1160')

  // The terms, and back.
  const again = page.waitForResponse('**/getGolfCost')
  await page.getByText('《预订须知条款》').tap()
  await expect.poll(device.route).toBe('pages/agreement/agreement')
  await page.goBack()
  // The wait was set up before leaving, so the answer cannot slip by. Without it the checks below
  // could pass on what stood there before the refresh.
  await again
  await expect(player(app, '陈志远').getByRole('checkbox')).not.toBeChecked()
  await expect(total).toHaveText('￥1160')

  // Passes the real answer on with 100 added, for this and all later calls. The page therefore
  // sees 1260 on the first submit and the same 1260 on the second, which may then go through.
  await page.route('**/getGolfCost', async route => {
    const { code, data } = await (await route.fetch()).json()
    await route.fulfill({ json: { code, data: { ...data, totalPrice: data.totalPrice + 100 } } })
  })
  await page.getByText('我已阅读并同意').tap()
  await submit(app).tap()
  await expect(page.getByText('价格已更新')).toBeVisible()
  await expect(total).toHaveText('￥1260')
  expect(orders).toEqual([])
  await submit(app).tap()
  await expect.poll(() => orders.length).toBe(1)
})

test('an order paid at the club is settled without a payment, unless that is refused', async ({ app }) => {
  const { page, device } = app
  await app.open(groupPage, { id: samples.teeTimePaidAtClub.id })
  await expect(page.locator('.bar').last()).toContainText('球会现付')
  await player(app, '何静').getByRole('button', { name: '移除打球人' }).tap()
  await expect(player(app, '何静')).toHaveCount(0)
  await page.getByText('我已阅读并同意').tap()
  // Refuses once only; the second submit reaches the backend.
  await page.route('**/wxpay/pay', route => route.fulfill({ json: { code: 500, msg: '系统繁忙' } }), { times: 1 })
  await submit(app).tap()
  await expect(page.getByText('系统繁忙')).toBeVisible()
  await submit(app).tap()
  await page.getByText('下单成功').waitFor()
  // Neither the refused attempt nor the good one may have opened the payment of the device.
  expect(await device.calls('payment')).toEqual([])
})
