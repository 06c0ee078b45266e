import type { PageResult } from '../src/backend'
import type { HeldCoupon, PhysicalOrder } from '../src/backend/coupons'
import { asUser, expect, test } from './app'

const wallet = 'packageOther/pages/wraps/wraps'

test('goods that a store has refused can be had from another one', async ({ app }) => {
  const { page } = app
  await app.open('pages/wraps/index')
  await page.locator('.ticket', { hasText: '球帽兑换券' }).tap()
  await expect(page.getByText('门店名称:云栖湖球具店')).toBeVisible()
})

test('an exchange coupon is sent to an address, and shows its code once it is collected instead', async ({ app }) => {
  const { page, device } = app
  const me = await asUser(app, '13800000001')
  const { list } = (await me.ask<PageResult<HeldCoupon>>('user/centre/getCouponList', { state: 0, pageSize: 99 })).data
  const { couponOrderId } = list!.find(({ couponName }) => couponName === '球包护理兑换券')!
  const order = async () =>
    (await me.ask<PhysicalOrder | null>('user/centre/physical/getOrder', { couponOrderId })).data
  const coupon = page.locator('.ticket', { hasText: '球包护理兑换券' })
  const confirm = page.getByText('确定', { exact: true }).last()

  await app.open(wallet)
  await page.locator('.ticket').nth(9).scrollIntoViewIfNeeded()
  await coupon.tap()
  await confirm.tap()
  await expect(page.getByText('请选择门店')).toBeVisible()
  await page.getByText('海棠球具邮寄中心').tap()
  await confirm.tap()
  await expect.poll(device.route).toBe('packageOther/pages/user/setup/addresslist/addresslist')
  await page.locator('.card:visible').first().tap()
  await expect.poll(device.route).toBe(wallet)
  await page.getByText('预约成功').waitFor()
  expect(await order()).toMatchObject({ shopName: '海棠球具邮寄中心', bookDate: null })

  await coupon.tap()
  await page.getByText('重新预约').tap()
  await page.locator('uni-modal').getByText('重新预约').tap()
  await expect.poll(device.route).toBe(wallet)
  expect(await order()).toMatchObject({ state: 1 })

  await coupon.tap()
  await page.getByText('云栖湖球具店').tap()
  await confirm.tap()
  await page.getByLabel('下个月').tap()
  await page.locator('.day:not(.off)').first().tap()

  // The day has just been taken: the month is asked for again.
  const refusal = { code: 500, msg: '这一天已约满' }
  await page.route('**/physical/addOrder', route => route.fulfill({ json: refusal }), { times: 1 })
  const days = page.waitForResponse('**/getCouponUseTime')
  await confirm.tap()
  await days
  await page.locator('.day:not(.off)').first().tap()
  await confirm.tap()
  await page.getByText('预约成功').waitFor()
  await coupon.tap()
  await expect(page.getByLabel('二维码')).toBeVisible()
  const { qrCode } = (await order())!
  await expect(page.getByText(`兑换码 ${qrCode}`)).toBeVisible()
  await page.getByText('刷新').tap()
  await expect(page.getByText(`兑换码 ${qrCode}`)).toHaveCount(0)
})
