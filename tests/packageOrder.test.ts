import type { Page } from '@playwright/test'
import { samples } from '../standin/world/samples'
import { asUser, expect, logInHere, paymentHeard, test, type App } from './app'

const orderPage = 'packageGolf/pages/Coursepackage/Setmeal_comfirm/Setmeal_comfirm'
const player = (page: Page, name: string) => page.locator('.player', { hasText: name })
const total = (page: Page) => page.locator('.totals')

/** From the form to a paid order. */
async function submitAndPay({ page, device }: App, amount: string) {
  await device.outcome('payment', true)
  await page.getByText('提交订单', { exact: true }).tap()
  await expect(page.locator('.due .amount')).toHaveText(`¥${amount}`)
  await page.getByText('确认支付').tap()
  const success = page.locator('uni-page', { hasText: '支付成功' })
  await expect(success).toContainText(new RegExp(`支付金额\\s*￥\\s*${amount}`))
  expect(await device.calls('payment')).toContainEqual(
    expect.objectContaining({ data: expect.objectContaining({ amount }) }),
  )
}

test('two shares with a coupon are bought, paid and found in the orders', async ({ app }) => {
  const { page } = app
  await app.open(orderPage, { id: 1 })
  await expect(total(page)).toContainText('1130')
  await page.getByLabel('增加一位打球人').tap()
  await page.getByText('提交订单', { exact: true }).tap()
  await page.locator('uni-modal', { hasText: '您有1位匿名球友需要您支付' }).getByText('确定').tap()
  await page.getByLabel('移除打球人').last().tap()
  await page.getByText('林晓').tap()
  await player(page, '林晓').getByRole('checkbox').tap()

  // The second coupon takes the place of the first.
  for (const worth of ['50', '200']) {
    await player(page, '陈志远').getByText('使用券').tap()
    await page.locator('.ticket', { hasText: worth }).first().tap()
    await expect(player(page, '陈志远')).toContainText(`- ￥${worth}`)
  }
  await expect(total(page)).toContainText('2060')
  await expect(total(page)).toContainText('已减￥200')
  // A coupon serves one player.
  await player(page, '林晓').getByText('使用券').tap()
  await expect(page.locator('.ticket').first()).toBeVisible()
  await expect(page.locator('.ticket', { hasText: '200' })).toHaveCount(0)
  await page.getByLabel('关闭').tap()
  await submitAndPay(app, '2060')

  await app.open('pages/order/order')
  const order = page.locator('.card', { hasText: '云栖湖 2球1晚' }).first()
  await expect(order).toContainText('2060')
})

test('an invited friend takes his place and pays his own share', async ({ app }) => {
  const { page, device } = app
  await app.open(orderPage, { id: 19 })
  await page.getByText('提交订单', { exact: true }).tap()
  await expect(page.getByText('特价优惠需分享好友才能提交订单哦~')).toBeVisible()
  await device.outcome('share', true)
  await page.getByText('选择/邀请球友').tap()
  await expect(player(page, '微信邀请')).toBeVisible()
  const [{ data }] = await device.calls('share')
  const { path, title } = data as { path: string; title: string }
  expect(title).toBe('陈志远约您来一个说走就走的高球之旅！')
  await submitAndPay(app, '2030')
  const link = Object.fromEntries(new URL(path, app.origin).searchParams)
  await paymentHeard(app)

  await app.phone(() => localStorage.clear())
  await app.open(orderPage, link)
  await logInHere(page, '13800000012')
  await expect(player(page, '方雨桐').getByRole('checkbox')).toBeChecked()
  await expect(player(page, '微信邀请')).toHaveCount(0)
  await expect(player(page, '陈志远')).toContainText('已支付')
  await submitAndPay(app, '2030')

  await app.open(orderPage, link)
  await expect(player(page, '方雨桐')).toContainText('已支付')
})

test('a card of the paid order leads its friend to the place that was paid for him', async ({ app }) => {
  const { page, device } = app
  await app.open(orderPage, { id: 1 })
  await device.outcome('share', true)
  await page.getByLabel('增加一位打球人').tap()
  await player(page, '通知球友').getByRole('checkbox').tap()
  // The invitation takes that place, too.
  await page.getByText('选择/邀请球友').tap()
  await expect(page.locator('.player')).toHaveCount(2)
  await submitAndPay(app, '2260')
  await page.getByText('告知球友').tap()
  const { path } = (await device.calls('share')).at(-1)!.data as { path: string }
  await app.open('pages/Setmealorder/Setmealorder_detail/Setmealorder_detail', {
    orderCode: new URL(path, app.origin).searchParams.get('orderCode')!,
  })
  await device.outcome('share', true)
  await page.getByText('分享球友').tap()
  expect(await device.calls('share')).toMatchObject([{ data: { path } }])
  const link = Object.fromEntries(new URL(path, app.origin).searchParams)
  await paymentHeard(app)

  await app.phone(() => localStorage.clear())
  await app.open(orderPage, link)
  await logInHere(page, '13800000012')
  await expect(player(page, '方雨桐')).toContainText('已支付')
  await expect(page.locator('.player')).toHaveCount(2)
  await page.getByText('查看订单').tap()
  await expect.poll(device.route).toBe('pages/Setmealorder/Setmealorder_detail/Setmealorder_detail')
})

test('who comes back from the payment finds what he had chosen, and pays the same order', async ({ app }) => {
  const { page, device } = app
  await app.open(orderPage, { id: 1 })
  await page.getByLabel('增加一位打球人').tap()
  await player(page, '通知球友').getByRole('checkbox').tap()
  await player(page, '陈志远').getByText('使用券').tap()
  await page.locator('.ticket', { hasText: '50' }).first().tap()
  await page.getByText('提交订单', { exact: true }).tap()
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')
  await page.goBack()
  await expect(page.getByLabel('移除打球人')).toHaveCount(0)
  await expect(page.locator('.player')).toHaveCount(2)
  await expect(total(page)).toContainText('2210')
  await submitAndPay(app, '2210')
  // Back from there leads to the order, not into buying again.
  await page.goBack()
  await expect.poll(device.route).toBe('pages/Setmealorder/Setmealorder_detail/Setmealorder_detail')
})

test('a package for a friend alone stays one, after a look elsewhere and from the orders', async ({ app }) => {
  const { page, device } = app
  await app.open(orderPage, { id: 1 })
  await page.getByLabel('增加一位打球人').tap()
  await player(page, '通知球友').getByRole('checkbox').tap()
  await page.getByText('林晓').tap()
  await expect(page.locator('.player')).toHaveCount(2)
  await player(page, '陈志远').getByLabel('移除打球人').tap()
  await page.getByText('《预定须知条款》').tap()
  await expect.poll(device.route).toBe('pages/agreement/agreement')
  const shown = page.waitForResponse('**/getOwnAndTwoFriend')
  await page.goBack()
  await shown
  await expect(total(page)).toContainText('1130')
  await expect(page.locator('.player')).toHaveCount(1)
  await page.getByText('提交订单', { exact: true }).tap()
  await expect.poll(device.route).toBe('packageOther/pages/payment/payment')

  const { orderCode } = (await device.pages()).at(-1)!.options
  await app.open(orderPage, { orderCode })
  await expect(total(page)).toContainText('1130')
  await expect(page.locator('.player')).toHaveCount(1)
})

test('an invitation whose order is not made yet shows the package', async ({ app }) => {
  const { page } = app
  for (const json of [
    { code: 200, data: null },
    { code: 500, msg: '订单不存在' },
  ]) {
    await page.route('**/getSetMealOrderInfo', route => route.fulfill({ json }))
    await app.open(orderPage, { fromUserId: 2, wxCode: 'a', orderCode: '', id: 1 })
    await expect(player(page, '陈志远')).toBeVisible()
    await expect(total(page)).toContainText('1130')
  }
})

test('an order paid from its details says so when its buyer comes back', async ({ app }) => {
  const { page, device } = app
  await app.open('pages/Setmealorder/Setmealorder_detail/Setmealorder_detail', {
    orderCode: samples.couponsToPay.code,
  })
  await page.locator('.status').getByText('去支付').tap()
  await submitAndPay(app, '2680')
  await page.goBack()
  await expect(page.locator('.status')).toContainText('已付款')
  expect((await device.pages()).length).toBe(1)
})

test('an order asks for what its buyer owes, also while his friends do not load', async ({ app }) => {
  const { page } = app
  await page.route('**/getOwnAndTwoFriend', route => route.fulfill({ json: { code: 500, msg: '系统繁忙' } }))
  await app.open(orderPage, { orderCode: samples.couponsToPay.code })
  await expect(page.getByText('系统繁忙')).toBeVisible()
  await submitAndPay(app, '2680')
})

test('the share that is to be paid is the one that was tapped', async ({ app }) => {
  const { page } = app
  await app.open('pages/Setmealorder/Setmealorder_detail/Setmealorder_detail', { orderCode: samples.tripToPay.code })
  await page.locator('.share', { hasText: '林晓' }).getByText('去支付').tap()
  await expect(player(page, '林晓').getByRole('checkbox')).toBeChecked()
  await expect(player(page, '陈志远').getByRole('checkbox')).not.toBeChecked()
})

test('what was ordered in time is paid, though its package is no longer sold', async ({ app }) => {
  const { page } = app
  await app.open(orderPage, { orderCode: samples.couponsLate.code })
  await page.getByText('林晓').tap()
  await page.getByText('提交订单', { exact: true }).tap()
  await expect(page.getByText('预定请咨询客服')).toBeVisible()
  await player(page, '林晓').getByLabel('移除打球人').tap()
  await submitAndPay(app, '1980')

  await app.open(orderPage, { orderCode: samples.couponsOffSale.code })
  await submitAndPay(app, '560')
})

test('an order that was cancelled on another phone says so', async ({ app }) => {
  const { page } = app
  await app.open(orderPage, { orderCode: samples.couponsToPay.code })
  await expect(total(page)).toContainText('2680')
  const { ask } = await asUser(app, '13800000001')
  await ask('user/centre/updateGolfSetMealOrder', { dto: samples.couponsToPay.code })
  await page.getByText('提交订单', { exact: true }).tap()
  await expect(page.getByText('该订单已关闭！')).toBeVisible()
  await expect(page.getByText('查看订单')).toBeVisible()
})

test('an order that was sent without a line does not leave by itself once it returns', async ({ app }) => {
  const { page } = app
  const sent: string[] = []
  page.on('request', request => void sent.push(request.url().split('/').at(-1)!))
  await app.open(orderPage, { orderCode: samples.couponsToPay.code })
  await expect(total(page)).toContainText('2680')
  await page.context().setOffline(true)
  await page.getByText('提交订单', { exact: true }).tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  sent.length = 0
  await page.context().setOffline(false)
  await expect.poll(() => sent).toContain('getSetMealOrderInfo')
  await page.waitForTimeout(1000)
  expect(sent).not.toContain('addSetMail220617')
})

test('a sale that has ended since the form was opened sells nothing before its new price is seen', async ({ app }) => {
  const { page } = app
  const sent: string[] = []
  page.on('request', request => void sent.push(request.url().split('/').at(-1)!))
  await app.open(orderPage, { id: 1 })
  await expect(total(page)).toContainText('1130')
  await page.route('**/getSetMealInfo', async route => {
    const answer = await (await route.fetch()).json()
    return route.fulfill({ json: { ...answer, data: { ...answer.data, isNowSeckill: 0 } } })
  })
  await page.getByText('提交订单', { exact: true }).tap()
  await expect(page.getByText('价格已更新，请确认后提交')).toBeVisible()
  await expect(total(page)).toContainText('1280')
  expect(sent).not.toContain('addSetMail220617')
})

test.describe('where numbers come as texts', () => {
  test.use({ scene: 'texts' })

  test('packages are ordered with a coupon, and paid from the orders', async ({ app }) => {
    const { page } = app
    await app.open(orderPage, { id: 1 })
    await player(page, '陈志远').getByText('使用券').tap()
    await page.locator('.ticket', { hasText: '200' }).first().tap()
    await submitAndPay(app, '930')
    await app.open('pages/order/order')
    await page.getByRole('tab', { name: '待付款' }).tap()
    await page.locator('.card', { hasText: '价格' }).getByText('立即支付').last().tap()
    await expect(page.getByText('提交订单', { exact: true })).toBeVisible()
  })
})

test('a package that its coupon covers is ordered without a payment', async ({ app }) => {
  const { page, device } = app
  await page.route('**/getSetMealCoupon', async route => {
    const answer = (await (await route.fetch()).json()) as { data: { money: number }[] }
    await route.fulfill({ json: { ...answer, data: answer.data.map(coupon => ({ ...coupon, money: 5000 })) } })
  })
  await page.route('**/addSetMail220617', route => route.fulfill({ json: { code: 200, data: 'TC1_2' } }))
  const settled = page.waitForRequest('**/wxpay/pay')
  await page.route('**/wxpay/pay', route => route.fulfill({ json: { code: 200 } }))
  await app.open(orderPage, { id: 1 })
  await page.getByText('使用券').tap()
  await page.locator('.ticket').first().tap()
  await page.getByText('提交订单', { exact: true }).tap()
  await settled
  await expect.poll(() => device.route()).toBe('packageGolf/pages/Coursepackage/Setmeal_suc/Setmeal_suc')
})

test('a group purchase brings friends into the order that was made', async ({ app }) => {
  const { page, device } = app
  await app.open(orderPage, { id: 10, isBuy: 0 })
  await page.getByText('林晓').tap()
  for (const name of ['陈志远', '林晓']) await player(page, name).getByRole('checkbox').tap()
  await page.getByText('提交订单', { exact: true }).tap()
  await expect(page.locator('.seat')).toHaveText(['团长', '林晓'])
  await page.getByText('邀请好友拼单').tap()
  const [{ data }] = await device.calls('share')
  expect(data).toMatchObject({ path: expect.stringMatching(/Setmeal_comfirm\?orderCode=\w+/) })
})

test.describe('when somebody else is faster', () => {
  test.use({ scene: 'overtaken' })
  test('the order is refused with its reason, and the form keeps what it holds', async ({ app }) => {
    const { page, device } = app
    await app.open(orderPage, { id: 10, isBuy: 0 })
    await page.getByText('林晓').tap()
    await page.getByText('提交订单', { exact: true }).tap()
    await expect(page.locator('uni-toast')).toContainText('该套餐刚刚售罄')
    await expect(player(page, '林晓')).toBeVisible()
    expect(await device.route()).toBe(orderPage)
  })
})

test('dates are chosen for a package and handed to the booking form', async ({ app }) => {
  const { page, device } = app
  await page.route('**/getSetMealWeather', route => route.abort())
  await page.route('**/getSetMealRoomType', route => route.abort(), { times: 1 })
  await app.open('packageA/pages/setmealBooking/setmealBooking', { id: 1 })
  await page.getByText('重新加载').tap()
  await expect(page.getByText('酒店房型')).toBeVisible()
  await page.getByText('3球2晚').tap()
  await page.locator('.foot-bar').getByText('立即预订').tap()
  await expect(page.locator('uni-toast')).toContainText('请选择日期')
  await page.locator('.day:not(.off)').first().tap()
  await expect(page.locator('.day.within')).toHaveCount(3)
  const days = (await page.locator('.foot-bar .dates').innerText()).split(' 至 ')
  await page.locator('.foot-bar').getByText('立即预订').tap()
  await expect.poll(device.route).toBe('packageOther/pages/wraps/userForm/index')
  const form = page.locator('uni-page').last()
  await expect(form).toContainText('3球2晚')
  for (const day of days) await expect(form).toContainText(day)
})

test('a grade is booked under its own name and for its own days', async ({ app }) => {
  const { page } = app
  await app.open('packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1', { id: 2 })
  await page.locator('.guide').first().tap()
  await page.getByText('可约').first().tap()
  await expect(page.locator('.day.within')).toHaveCount(3)
  await page.getByText('轻松').last().tap()
  await expect(page.locator('.day.within')).toHaveCount(2)
  await page.locator('.foot-bar').getByText('立即预订').tap()
  await expect(page.locator('.subject')).toHaveText('三亚海湾日落 2球2晚')

  // Each night comes with the day that it belongs to.
  await page.getByText('选择酒店').last().tap()
  await page.locator('.sheet .place').first().tap()
  await page.locator('.sheet').last().getByText('确定').tap()
  await expect(page.locator('.sheet .day.chosen')).toHaveCount(1)
  await page.locator('.sheet').last().getByText('确定').tap()
  const [first, second] = await page.locator('.title .date').allInnerTexts()
  expect(first).not.toBe(second)
  await expect(page.locator('.times', { hasText: '入住日期' })).toContainText(second)
})
