/*
 * Covers finding, watching and paying for classes and booking a lesson with a coach. The payment's
 * outcome is set on the device before an order is submitted, and requests are counted to show that
 * hasty taps make one order. Where a purchase cannot go through, the tests look at the reason
 * shown, at the payments made and at the page the user ends up on.
 */
import { sampleClasses } from '../standin/world/samples'
import { expect, tapQuickly, test, type App, paymentHeard } from './app'

const classes = 'packageCollege/pages'

/**
 * The returned array goes on growing with each matching request, so this has to be called before
 * the action that is counted. endsWith means that an address with a query after the path does not
 * count.
 */
function countCalls({ page }: App, path: string) {
  const calls: string[] = []
  page.on('request', request => void (request.url().endsWith(path) && calls.push(request.url())))
  return calls
}

test('a class is found, watched, bought and found again under the orders', async ({ app }) => {
  const { page, device } = app
  await app.open(`${classes}/recommendation/more/index`)
  await page.getByText('和孩子一起学球').tap()
  await page.getByRole('button', { name: '开始训练' }).tap()
  await expect(page.getByText('1/5')).toBeVisible()
  await expect(page.locator('video')).toHaveCount(1)
  // At 1/5 there is nothing before, so the button has to say so and leave the lesson where it is;
  // the next tap then leads to the second one.
  await page.getByRole('button', { name: '上一节' }).tap()
  await expect(page.getByText('已经是第一节了')).toBeVisible()
  await page.getByRole('button', { name: '下一节' }).tap()
  await expect(page.getByText('滚到呼啦圈里')).toBeVisible()
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible()

  const orders = countCalls(app, 'addCollegeClassOrder')
  await app.open(`${classes}/course/confirm/index`, { id: 5 })
  await expect(page.getByText('陈志远')).toBeVisible()
  await device.outcome('payment', true)
  await tapQuickly(page.getByRole('button', { name: '提交订单' }).last())
  await expect.poll(device.route).toBe('pages/order/order')
  expect(orders).toHaveLength(1)
  await expect(page.getByText('和孩子一起学球').first()).toBeVisible()

  // The class is looked for among the user's own courses after this step, not straight after the
  // order.
  await paymentHeard(app)
  await app.open(`${classes}/course/my/index`)
  await expect(page.getByText('和孩子一起学球')).toBeVisible()
})

test('a class that costs more by now is bought at the price that is shown', async ({ app }) => {
  const { page, device } = app
  const orders = countCalls(app, 'addCollegeClassOrder')
  await app.open(`${classes}/course/confirm/index`, { id: 4 })
  const price = page.locator('.foot-bar .price')
  // The sign is cut off to get a number to add to. If the page shows ￥200, the changed answer
  // below says 300.
  const shown = Number((await price.innerText()).replace('￥', ''))
  // The route is set after the page has read the old price, so the new one first turns up when the
  // order is submitted.
  await page.route('**/getCollegeClassInfo', async route => {
    const { code, data } = await (await route.fetch()).json()
    await route.fulfill({ json: { code, data: { ...data, price: shown + 100 } } })
  })
  await device.outcome('payment', true)
  await page.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('价格已更新')).toBeVisible()
  await expect(price).toHaveText(`￥${shown + 100}`)
  // The first tap may show the new price but must not order. The second tap, with that price in
  // sight, does.
  expect(orders).toEqual([])
  await page.getByRole('button', { name: '提交订单' }).tap()
  await expect.poll(async () => (await device.calls('payment')).length).toBe(1)
})

// Makes one test for each reason. as const keeps the pairs as tuples, so id and reason have types
// of their own.
for (const [id, reason] of [
  [sampleClasses.full, '这一期已经报满'],
  [sampleClasses.bought, '您已购买过这门课程'],
] as const)
  test(`a class that cannot be bought says why and takes no money (${reason})`, async ({ app }) => {
    const { page, device } = app
    await app.open(`${classes}/course/confirm/index`, { id })
    await page.getByRole('button', { name: '提交订单' }).tap()
    await expect(page.getByText(reason)).toBeVisible()
    expect(await device.calls('payment')).toEqual([])
    // The user stays on the page, as no order was made that could be shown elsewhere.
    expect(await device.route()).toBe(`${classes}/course/confirm/index`)
  })

test('a class whose payment is refused waits under the orders', async ({ app }) => {
  // Only the request that prepares the payment fails, so the order itself already exists and has
  // to be found in the list.
  await app.page.route('**/trade/wxpay/createqccode', route =>
    route.fulfill({ status: 500, json: { msg: '支付暂停' } }),
  )
  await app.open(`${classes}/course/confirm/index`, { id: 4 })
  await app.page.getByRole('button', { name: '提交订单' }).tap()
  await expect(app.page.getByText('支付暂停')).toBeVisible()
  await expect.poll(app.device.route).toBe('pages/order/order')
  await app.page.getByText('查看详情').first().tap()
  await expect(app.page.getByText('先拍三段录像')).toHaveText(/^先拍/)
  app.faults.length = 0
})

test('a lesson with a coach is booked once', async ({ app }) => {
  const { page, device } = app
  await app.open(`${classes}/coach/detail/index`, { id: 2 })
  await page.getByText('预约线下体验课').tap()
  await page.getByRole('button', { name: '立即预约' }).tap()
  await expect(page.getByText('请选择日期')).toBeVisible()
  await page.locator('.field').tap()
  // The wheels slide in.
  await page.waitForTimeout(600)
  // The picker's wheels are left as they stand, and confirming them must still give a full hour.
  await page.locator('.uni-picker-container').getByText('完成').last().click()
  await expect(page.locator('.field')).toContainText(':00')
  const name = page.getByLabel('姓名').locator('input')
  // The name is filled in beforehand, so it has to be cleared to reach the message about a missing
  // one.
  await expect(name).toHaveValue('陈志远')
  await name.fill('')
  await page.getByRole('button', { name: '立即预约' }).tap()
  await expect(page.getByText('请填写预约姓名')).toBeVisible()
  await name.fill('陈小满')

  const calls = countCalls(app, 'addCoachReserve')
  await tapQuickly(page.getByRole('button', { name: '立即预约' }).last())
  await expect.poll(device.route).toBe('pages/order/order')
  expect(calls).toHaveLength(1)
  await expect(page.getByText('沈若溪').first()).toBeVisible()
})

test('a lesson whose film did not load plays at the next tap', async ({ app }) => {
  const { page } = app
  await page.route('**/*.mp4', route => route.abort())
  // listIndex counts from zero: 7 is the eighth lesson, shown as 8/8.
  await app.open(`${classes}/video/videoPlay/index`, { courseId: 2, listIndex: 7 })
  await expect(page.getByText('视频正在加载、请稍后!')).toBeVisible()
  await expect(page.getByText('8/8')).toBeVisible()
  // From here the film can load, and the tap on play has to fetch it again without the page being
  // reopened.
  await page.unroute('**/*.mp4')
  await page.getByRole('button', { name: '播放' }).tap()
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible()
  await page.getByRole('button', { name: '下一节' }).tap()
  await expect(page.getByText('已经是最后一节了')).toBeVisible()
})
