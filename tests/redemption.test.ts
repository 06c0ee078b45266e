/*
 * Redeems and pays for combination orders through the pages, with the test deciding how a payment
 * ends. The rounds and nights are filled in one head at a time, each step closed with the confirm
 * button. Afterwards the route, the payment calls, the requests sent or the order as the backend
 * has it tell how the app behaved.
 */
import type { PageResult } from '../src/backend'
import type { CombinationOrderInfo } from '../src/backend/combination'
import type { HeldCoupon } from '../src/backend/coupons'
import { samples } from '../standin/world/samples'
import { asUser, expect, test, urlOf } from './app'

test('a combination coupon is used for a friend', async ({ app }) => {
  const { page, device } = app
  const me = await asUser(app, '13800000001')
  const { list } = (await me.ask<PageResult<HeldCoupon>>('user/centre/getCouponList', { state: 0, pageSize: 99 })).data
  const info = list!.find(({ couponName }) => couponName === '三亚椰风湾 3天2晚含2场球')!
  const confirm = () => page.getByText('确定', { exact: true }).last().tap()
  const head = (index: number) => page.locator('.head[role=button]').nth(index).tap()
  // Picks the open day at `index`, counted from 0, in the next month, so that the day lies ahead
  // whatever today's date is. `day(9)` takes the tenth.
  const day = async (index: number) => {
    await page.getByLabel('下个月').tap()
    await page.locator('.day:not(.off)').nth(index).tap()
    await confirm()
  }

  await app.open('pages/order/combination/combination', { info })
  await confirm()
  await expect(page.getByText('请选择使用人')).toBeVisible()
  await page.getByText('使用人', { exact: true }).tap()
  await page.getByRole('checkbox', { name: '林晓' }).tap()
  await confirm()
  await expect.poll(device.route).toBe('pages/order/combination/combination')
  for (const round of [0, 1]) {
    await head(round)
    await page.locator('.place:visible', { hasText: '三亚椰风湾高尔夫 A场' }).tap()
    await confirm()
    await day(9 + round)
    await page.locator('.time[role=radio]:visible', { hasText: '08:00' }).last().tap()
    // Checked in the first round only: 08:00 does not count while the afternoon is shown. Going
    // back to the morning brings it back, as no time is tapped again before the confirm below.
    if (!round) {
      await page.getByLabel('下午').tap()
      await confirm()
      await expect(page.getByText('请选择打球时间')).toBeVisible()
      await page.getByLabel('上午').tap()
    }
    await confirm()
  }
  for (const night of [0, 1]) {
    await head(2 + night)
    await page.locator('.place:visible').first().tap()
    await confirm()
    await page.locator('.room .line').first().tap()
    await confirm()
    await day(9 + night)
  }
  await confirm()
  // A room alone costs more than the coupon covers.
  await expect.poll(device.route).toBe('pages/order/order')
  await expect(page.locator('.card', { hasText: info.couponName! }).getByText('立即支付')).toBeVisible()
})

test('places in the rooms that nobody fills are paid with the order', async ({ app }) => {
  const { page, device } = app
  const { id } = samples.combinationToPay
  const me = await asUser(app, '13800000001')
  const order = async () => (await me.ask<CombinationOrderInfo>('user/centre/getCombinationOrder', { id })).data
  const confirm = () => page.getByText('确定', { exact: true }).last().tap()

  await app.open('pages/order/composition/index', { id })
  const { date } = (await order()).combinationInfoDTOS!.find(({ type }) => type === 1)!
  await page.locator('.head[role=button]').last().tap()
  await page.locator('.place:visible').first().tap()
  await confirm()
  await page.locator('.room .line').first().tap()
  await page.getByLabel('增加一间').first().tap()
  await confirm()
  // The first day's label starts with the month on show, such as 2025-03. One step forward is
  // enough only when the date is in that month or the next.
  if (date.slice(0, 7) !== (await page.locator('.day').first().getAttribute('aria-label'))!.slice(0, 7))
    await page.getByLabel('下个月').tap()
  await page.getByLabel(date).tap()
  await confirm()
  // Drops everything but digits, so ¥1280 becomes 1280; this holds for whole amounts.
  const price = Number((await page.locator('.foot-bar .price').textContent())!.replace(/\D/g, ''))
  expect(price).toBeGreaterThan(0)

  // An order that is refused or not paid is loaded again, and what was chosen stays.
  const refusal = { code: 500, msg: '价格已更新' }
  await page.route('**/addCombinationOrder', route => route.fulfill({ json: refusal }), { times: 1 })
  await device.outcome('payment', 'fail')
  // Round 0 meets the refusal, so no payment is opened. In round 1 the stub is used up, the order
  // is taken and its payment fails, which makes one call.
  for (const payments of [0, 1]) {
    await page.getByText('立即支付').tap()
    await expect(page.getByText('确认要支付吗？')).toBeVisible()
    // Listened for before the tap, or a quick answer would be missed.
    const loaded = page.waitForResponse('**/getCombinationOrder')
    await confirm()
    await loaded
    expect(await device.calls('payment')).toHaveLength(payments)
    await expect(page.locator('.foot-bar .price')).toHaveText(new RegExp(String(price)))
  }

  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await confirm()
  await expect.poll(async () => (await device.calls('payment')).length).toBe(2)
  await expect(page.getByText('立即支付')).toHaveCount(0)
  await expect.poll(order).toMatchObject({ state: 2, roomPrice: price })
})

test.describe('a friend whose share is free', () => {
  test.use({ person: '13800000002' })

  test('orders nothing when he leaves while the order is looked at', async ({ app }) => {
    const { page, device } = app
    const sent: string[] = []
    page.on('request', request => void sent.push(request.url().split('/').at(-1)!))
    await app.open('pages/order/order')
    await device.push(urlOf('pages/order/composition/index', { id: samples.combinationToPay.id }).slice(1))
    await page.locator('.player input').last().fill('林晓')
    let answer = () => {}
    // Holds the request back until `answer` is called, so that the page can be left in between. It
    // is set only after the page has loaded, whose own first request would hang otherwise.
    await page.route('**/getCombinationOrder', route => void (answer = () => void route.continue()))
    const asked = page.waitForRequest('**/getCombinationOrder')
    await page.getByText('立即支付', { exact: true }).last().tap()
    await asked
    await page.goBack()
    await expect.poll(device.route).toBe('pages/order/order')
    answer()
    // That nothing is sent can't be waited for, so the app gets some time in which a late order
    // would show up in `sent`.
    await page.waitForTimeout(700)
    expect(sent).not.toContain('addCombinationOrder')
  })
})
