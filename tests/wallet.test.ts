import type { Page, Request } from '@playwright/test'
import type { PageResult } from '../src/backend'
import type { HeldCoupon } from '../src/backend/coupons'
import { addDays, today } from '../src/rules/days'
import { lateCard } from '../standin/world/samples'
import { asUser, expect, logInHere, test } from './app'

const wallet = 'pages/wraps/index'
const tomorrow = addDays(today(), 1)
const ticket = (page: Page, name: string) => page.locator('.ticket', { hasText: name }).first()
const confirm = (page: Page) => page.getByText('确定', { exact: true }).last().tap()

test("a count card books tomorrow's tee time and has one round less", async ({ app }) => {
  const { page, device } = app
  await app.open(wallet)
  await expect(ticket(page, '云栖湖畅打次卡')).toContainText('3 次')
  await ticket(page, '云栖湖畅打次卡').tap()
  await confirm(page)
  await expect(page.getByText('请选择球场')).toBeVisible()
  await page.getByText('云栖湖高尔夫 A场').tap()
  await confirm(page)
  if (tomorrow.endsWith('-01')) await page.getByLabel('下个月').tap()
  await page.getByLabel(tomorrow).tap()
  await confirm(page)
  await page.getByText('08:00').tap()
  await confirm(page)
  await page.getByText('预订', { exact: true }).first().tap()

  await expect.poll(device.route).toBe('packageScore/pages/courseOrder/courseOrder')
  await expect(page.getByText(tomorrow)).toBeVisible()
  await page.getByText('立即预约').tap()
  await expect.poll(device.route).toBe('packageGolf/pages/Courselist/paysuc/paysuc')

  await app.open(wallet)
  await expect(ticket(page, '云栖湖畅打次卡')).toContainText('2 次')
})

test('another day forgets the time that was chosen before', async ({ app }) => {
  const { page } = app
  await app.open(wallet)
  await ticket(page, '云栖湖畅打次卡').tap()
  await page.getByText('云栖湖高尔夫 A场').tap()
  await confirm(page)
  await page.getByLabel('下个月').tap()
  const days = page.locator('.day:not(.off)')
  await days.nth(3).tap()
  await confirm(page)
  await page.getByText('08:00').tap()
  await page.getByLabel('返回').last().tap()
  await days.nth(5).tap()
  await confirm(page)
  await confirm(page)
  await expect(page.getByText('请选择时间')).toBeVisible()
})

test('a coupon that is given away goes to the guest who logs in for it, and to nobody else', async ({ app }) => {
  const { page, device } = app
  const giver = await asUser(app, '13800000001')
  const late = await asUser(app, '13800000003')
  const held = async () =>
    (await giver.ask<PageResult<HeldCoupon>>('user/centre/getCouponList', { state: 0 })).data.total
  const before = await held()
  await app.open(wallet)
  await ticket(page, '全平台通用券').getByText('赠送球友').tap()
  await page.getByText('微信分享').tap()
  const [share] = await device.calls('share')
  const { path } = share.data as { path: string }
  const [route, query] = path.slice(1).split('?')
  const gift = Object.fromEntries(new URLSearchParams(query))

  await app.phone(() => localStorage.clear())
  await app.open(route, gift)
  await logInHere(page, '13911112222')
  await page.getByLabel('领取').tap()
  await page.getByText('领取成功').waitFor()
  await confirm(page)
  await expect.poll(device.route).toBe('pages/index/index')
  expect(await held()).toBe(before - 1)

  await app.open(route, gift)
  await expect(page.getByText('已被领取')).toBeVisible()
  await expect(page.getByLabel('领取')).toHaveCount(0)
  expect((await late.ask('user/centre/presentedCoupon', { id: gift.id })).msg).toContain('已被其他球友领取')
})

test('a coupon that a friend has taken leaves the wallet when it is offered again', async ({ app }) => {
  const { page } = app
  const friend = await asUser(app, '13800000002')
  await app.open(wallet)
  const offered = page.waitForResponse('**/presentedCouponLog')
  await ticket(page, '全平台通用券').getByText('赠送球友').tap()
  await friend.ask('user/centre/presentedCoupon', { id: (await (await offered).json()).data })
  await page.getByText('取消', { exact: true }).tap()
  await ticket(page, '全平台通用券').getByText('赠送球友').tap()
  await expect(page.getByText('没有找到这张票券')).toBeVisible()
  await expect(ticket(page, '全平台通用券')).toHaveCount(0)
})

test('two gifts from one pile are two coupons', async ({ app }) => {
  const { page } = app
  const given: unknown[] = []
  page.on('request', request => {
    if (request.url().includes('presentedCouponLog')) given.push(request.postDataJSON().id)
  })
  await app.open('pages/wraps/index')
  const pile = page.locator('.ticket', { hasText: '现金红包x2' }).first()
  for (const gift of [1, 2]) {
    await pile.getByText('赠送球友').tap()
    await page.getByText('取消', { exact: true }).tap()
    expect(new Set(given).size).toBe(gift)
  }
})

test('a ticket that a friend may still take is not used for a booking', async ({ app }) => {
  const { page } = app
  await app.open('pages/wraps/index')
  const bundle = page.locator('.bundle', { hasText: '三亚椰风湾 3天2晚含2场球' })
  const offered = page.waitForRequest('**/presentedCouponLog')
  await bundle.getByText('赠送球友').tap()
  await page.getByText('取消', { exact: true }).tap()
  const couponOf = (request: Request) => request.postDataJSON()?.combinationUserDTOS?.[0].couponId
  const priced = page.waitForRequest(couponOf)
  await bundle.getByText('立即出行').tap()
  expect(couponOf(await priced)).not.toBe((await offered).postDataJSON().id)
})

test('lost answers make no empty wallet', async ({ app }) => {
  const { page } = app
  const lost = { json: { code: 500, msg: '系统繁忙' } }
  await page.route(/getCouponList|userIndex/, route => route.fulfill(lost))
  await app.open('pages/wraps/index')
  await expect(page.getByText('重新加载')).toBeVisible()
  await expect(page.locator('.user')).toContainText('陈志远')
  await expect(page.locator('.user')).toContainText('剩余 -- 张')
})

test('a card beyond the tenth coupon is booked with once, and another day can still be chosen', async ({ app }) => {
  const { page, device } = app
  const card = ticket(page, lateCard.name)
  const book = page.getByText('预订', { exact: true }).first()
  const order = 'packageScore/pages/courseOrder/courseOrder'
  for (const [route, time, left] of [
    ['packageScore/pages/cardBag/cardBag', '08:00', 3],
    ['packageOther/pages/wraps/wraps', '08:10', 2],
  ] as const) {
    await app.open(route)
    for (const last of left === 2 ? [9, 18] : []) await page.locator('.ticket').nth(last).scrollIntoViewIfNeeded()
    await card.tap()
    await page.getByRole('radio', { name: '松隐湖高尔夫 A场' }).tap()
    await confirm(page)
    if (tomorrow.endsWith('-01')) await page.getByLabel('下个月').tap()
    await page.getByLabel(tomorrow).tap()
    await confirm(page)
    await page.getByText(time).tap()
    await confirm(page)
    await book.tap()
    await expect.poll(device.route).toBe(order)
    const coupons = page.waitForResponse('**/getCouponList')
    await page.goBack()
    await coupons
    await expect.poll(device.route).toBe(route)
    await book.tap()
    await expect.poll(device.route).toBe(order)

    await page.locator('.button:not(.dull)', { hasText: '立即预约' }).tap()
    await expect.poll(device.route).toBe('packageGolf/pages/Courselist/paysuc/paysuc')
    await page.goBack()
    await expect.poll(device.route).toBe(route)
    await expect(book).toBeHidden()
    await expect(card).toContainText(`${left} 次`)
  }
})
