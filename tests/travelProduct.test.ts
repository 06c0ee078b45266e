/*
 * Follows a buyer from product and campaign pages to the form that takes the order, and checks
 * that the chosen package, count and price arrive there. Some tests read the last address the
 * device opened, others the texts of the page that follows. Two of them disturb the network, with
 * a refused answer or a lost line, to see that nothing stale is sold and no order leaves unasked.
 */
import { expect, test } from './app'

test('a travel product leads through its days to the order of as many as were chosen', async ({ app }) => {
  const { page, device } = app
  await app.open('packageScore/pages/travelProduct/travelProduct', { id: 7 })
  await expect(page.getByText('星级:').first()).toBeAttached()
  await page.getByRole('button', { name: '增加一份' }).tap()
  // One tap raises the count from one to two, and 2 * 4270 = 8540; the order form below has to
  // repeat that sum.
  await expect(page.locator('.price-side')).toHaveText('￥8540')
  await page.locator('#day2').scrollIntoViewIfNeeded()
  await page.getByRole('tab', { name: '费用信息' }).tap()
  await expect(page.locator('#cost')).toBeInViewport()
  await page.getByText('提交订单').tap()
  await expect.poll(async () => (await device.opened()).at(-1)).toMatch(/travelConfirm\?setMealId=7&count=2$/)
  await expect(page.locator('.bar .total')).toHaveText('￥8540')
})

test('a trip with dated days leads to the form that sells days, for as many as were chosen', async ({ app }) => {
  const { page } = app
  await app.open('packageScore/pages/travelProduct/travelProduct', { id: 5 })
  await page.getByRole('button', { name: '增加一份' }).tap()
  await page.getByText('提交订单').tap()
  await expect(page.getByText('选择日期')).toBeVisible()
  await expect(page.locator('.player')).toHaveCount(2)
})

test('a package with a price for groups costs what its order takes', async ({ app }) => {
  const { page } = app
  await app.open('packageScore/pages/travelProduct/travelProduct', { id: 10 })
  await expect(page.locator('.price-side')).toHaveText('￥2720')
  await page.getByText('提交订单').tap()
  await expect(page.locator('.totals')).toContainText('2720')
})

test('the campaign sells the route that is chosen last', async ({ app }) => {
  const { page, device } = app
  await app.open('packageScore/pages/travelActivity/travelActivity', { that: 0, id: 1262 })
  // The taps follow each other without waiting for answers, so a late answer for an earlier route
  // must not replace the last choice.
  await page.getByText('定制路线二', { exact: true }).tap()
  await page.getByText('定制路线一', { exact: true }).tap()
  await page.getByText('定制路线二', { exact: true }).tap()
  await expect(page.getByText('百佳海南站 定制路线二')).toBeVisible()
  const refusal = { code: 500, msg: '线路调整中' }
  // The refusal is given once, so the tap on the other route further down gets the real answer
  // again.
  await page.route('**/getSetMealInfo', route => route.fulfill({ json: refusal }), { times: 1 })
  await page.getByText('定制路线一', { exact: true }).tap()
  await expect(page.getByText(refusal.msg)).toBeVisible()
  // With no route loaded there must be no button left that would still sell the previous one.
  await expect(page.getByText('立即报名')).toHaveCount(0)
  await page.getByText('定制路线二', { exact: true }).tap()
  await page.getByText('立即报名').tap()
  await expect.poll(async () => (await device.opened()).at(-1)).toMatch(/SetmealDetailV1\?id=1263$/)
  await expect(page.locator('uni-page').last()).toContainText('百佳海南站 定制路线二')
})

test('an order that was tried without a line is not made by itself once it returns', async ({ app }) => {
  const { page } = app
  const sent: string[] = []
  page.on('request', request => void sent.push(request.url().split('/').at(-1)!))
  await app.open('packageScore/pages/travelConfirm/travelConfirm', { setMealId: 7, count: 2 })
  await expect(page.locator('.bar .total')).toHaveText('￥8540')
  await page.context().setOffline(true)
  await page.getByLabel('增加一位出行人').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  // Counts from the opening of the page, as the listener was set before it. More than two means
  // that the question for the price was sent again while the line was down.
  await expect.poll(() => sent.filter(path => path === 'addSetMailTravelBefore').length).toBeGreaterThan(2)
  // Empties the array in place, because the listener goes on pushing into this same one. From here
  // it holds what leaves after the line is back.
  sent.length = 0
  await page.context().setOffline(false)
  await expect(page.locator('.total.unsure')).toHaveCount(0)
  await page.waitForTimeout(500)
  expect(sent).toContain('addSetMailTravelBefore')
  // Whole names are compared here, so the price question just expected does not pass for an order.
  expect(sent).not.toContain('addSetMailTravel')
})
