import type { Page } from '@playwright/test'
import type { GolfCoupon, GolfOrderInfo, NewGolfOrder } from '../src/backend/golfOrder'
import { addDays, today } from '../src/rules/days'
import { samples, secondInvitation } from '../standin/world/samples'
import { asUser, expect, logInHere, otherPhone, paymentHeard, tapAgain, test, urlOf, type App } from './app'
import { moods } from './moods'

const orderPage = 'packageScore/pages/courseOrder/courseOrder'
const course = 1021
/** Four players still fit in at eight. */
const eight = { subId: course, date: addDays(today(), 9), index: 0, index31: 0, userRole: 1 }

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()
const field = (page: Page, name: string) => page.locator('.field', { hasText: name })
const player = (page: Page, name: string) => page.locator('.player', { has: page.locator('.name', { hasText: name }) })
const paySuccess = (app: App) =>
  expect.poll(() => app.device.route()).toBe('packageGolf/pages/Courselist/paysuc/paysuc')

async function openAtEight({ open, page }: App) {
  await open(orderPage, eight)
  await field(page, '开球时间').tap()
  await page.locator('.time', { hasText: '08:00' }).tap()
  await button(page, '确定').tap()
  await expect(field(page, '开球时间')).toContainText('08:00')
}

test('a group of three is booked with coupons and paid', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  await page.getByText('林晓').tap()
  await tapAgain(page.getByText('我的球友'))
  await page.getByRole('checkbox', { name: '选择周启明' }).tap()
  await button(page, '确定').tap()
  await player(page, '林晓').getByRole('checkbox').tap()

  await player(page, '陈志远').getByText('使用券').tap()
  await page.getByText('全平台通用券').first().tap()
  await page.getByText('预订云栖湖度假酒店赠送').tap()
  await page.getByRole('button', { name: '增加一张' }).tap()
  await page.getByText('首单全额返福利券').tap()
  await expect(page.getByText('总共优惠')).toContainText('110')
  await button(page, '确定').tap()
  const price = Number((await player(page, '林晓').locator('.value').first().innerText()).replace(/\D/g, ''))
  const total = String(2 * price - 110)
  await expect(page.getByText('预付合计')).toBeVisible()
  await expect(page.locator('.totals')).toContainText(total)

  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await expect(page.getByText(total)).toBeVisible()
  await page.getByText('确认支付').tap()
  await paySuccess(app)

  const { orderCode } = (await device.pages()).find(({ options }) => options.orderCode)!.options
  await app.open(orderPage, { orderCode })
  await expect(player(page, '陈志远')).toContainText(`访客 ￥${price - 110}`)
  await expect(player(page, '林晓')).toContainText('已支付')
  await expect(player(page, '周启明').getByRole('checkbox')).not.toBeChecked()
})

test('an order is paid after its day has sold out', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').waitFor()
  const { orderCode } = (await device.pages()).at(-1)!.options
  // Back leads past the form: its order has been made.
  expect((await device.pages()).map(({ route }) => route)).not.toContain(orderPage)

  await page.goto('about:blank')
  await page.goto(`${app.origin}/?scene=soldOut${urlOf(orderPage, { orderCode })}`)
  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await paySuccess(app)
})

test('an order that an error page has swallowed may have been made: the way leads to the orders', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  await page.route('**/addGolfOrderNew', async route => {
    await route.fetch()
    await route.fulfill({ contentType: 'text/html', body: '<h1>504 Gateway Time-out</h1>' })
  })
  await page.getByText('立即支付').tap()
  await page.getByText('查看订单', { exact: true }).tap()
  await expect.poll(() => device.route()).toBe('pages/order/order')
})

test('an order whose payment was left is paid later, with its coupons', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  await page.getByText('林晓').tap()
  await player(page, '林晓').getByRole('checkbox').tap()
  for (const [name, coupon] of Object.entries({ 陈志远: '全平台通用券', 林晓: '首单全额返福利券' })) {
    await player(page, name).getByText('使用券').tap()
    await page.getByText(coupon).first().tap()
    await button(page, '确定').tap()
    await expect(player(page, name)).toContainText('-￥50')
  }
  const total = await page.locator('.totals .amount').innerText()

  await device.outcome('payment', 'cancel')
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await expect(page.getByText('支付失败')).toBeVisible()
  await page.getByText('确定', { exact: true }).tap()
  await expect.poll(() => device.route()).toBe('pages/order/order')

  await device.outcome('payment', true)
  await page.locator('.card', { hasText: '碧岭山高尔夫' }).getByText('立即支付').first().tap()
  await expect.poll(() => device.route()).toBe(orderPage)
  await expect(page.locator('.totals .amount')).toHaveText(total)

  // A refused order loads its prices again.
  const refusal = { code: 500, msg: '价格已更新' }
  await page.route('**/addGolfOrderNew', route => route.fulfill({ json: refusal }), { times: 1 })
  const prices = page.waitForResponse('**/getOneDayGolfTtimeNew')
  await page.getByText('立即支付').tap()
  await prices
  await expect(page.locator('.totals .amount')).toHaveText(total)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await paySuccess(app)
})

test('a time that somebody else has just taken is refused and chosen anew', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  const other = await asUser(app, '13800000012')
  const order: NewGolfOrder = {
    golfId: course,
    name: '',
    reserveDate: eight.date,
    reserveTime: '08:00',
    linkMan: '',
    phone: '',
    remark: '',
    golfCostDTOS: [1, 2, 3, 4].map(place => ({ isPay: 0, childOrderId: 0, userName: `球友${place}` })),
    showPic: '',
    merchantId: 1,
    merchantName: '平台自营',
    bigTitle: '',
    title: '',
    totalPriceOnline: 0,
    totalPriceOffline: 0,
    totalSpecialPrice: 0,
    priceIndex: 0,
  }
  expect((await other.ask('search/golf/addGolfOrderNew', order)).code).toBe(200)

  await page.getByText('立即支付').tap()
  await expect(page.getByText('该开球时间刚刚被订走，请重新选择')).toBeVisible()
  await expect(field(page, '开球时间')).toContainText('--')
  await page.getByText('立即支付').tap()
  await expect(page.getByText('请选择开球时间')).toBeVisible()

  await field(page, '开球时间').tap()
  await expect(page.locator('.time', { hasText: '08:00' })).toHaveCount(0)
  await page.locator('.time').nth(1).tap()
  await button(page, '确定').tap()
  await page.getByText('立即支付').tap()
  await expect.poll(() => device.route()).toBe('packageOther/pages/payment/payment')
})

test('an invited friend takes his place and pays his own share', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  await device.outcome('share', true)
  await device.outcome('payment', true)
  // Whose coupons were looked at last does not give up his own place.
  await player(page, '陈志远').getByText('使用券').tap()
  await button(page, '确定').tap()
  await page.getByText('邀请微信球友').tap()
  await expect(player(page, '微信邀请')).toBeVisible()
  const [{ data }] = await device.calls('share')
  const { path, title } = data as { path: string; title: string }
  expect(title).toBe('陈志远约您一起去碧岭山高尔夫 A场打球，快来确认吧')
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await paySuccess(app)
  const link = Object.fromEntries(new URL(path, app.origin).searchParams)
  await paymentHeard(app)

  await app.phone(() => localStorage.clear())
  await app.open(orderPage, link)
  await logInHere(page, '13800000012')
  await expect(player(page, '方雨桐').getByRole('checkbox')).toBeChecked()
  await expect(player(page, '微信邀请')).toHaveCount(0)
  await expect(player(page, '陈志远')).toContainText('已支付')
  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await paySuccess(app)

  await app.open(orderPage, link)
  await expect(player(page, '方雨桐')).toContainText('已支付')
  await expect(page.locator('.player')).toHaveCount(2)
  await page.getByText('查看订单').tap()
  await expect.poll(() => device.route()).toBe('packageScore/pages/order/pitchDetail/index')
})

test('a friend takes the place that was paid for him by the card of the order', async ({ app, browser }) => {
  const { page, device } = app
  await openAtEight(app)
  for (const place of [1, 2]) {
    await page.getByRole('button', { name: '增加一位打球人' }).tap()
    await expect(page.locator('.player')).toHaveCount(1 + place)
  }
  await page.getByText('林晓').tap()
  await expect(page.locator('.player')).toHaveCount(3)
  await expect(player(page, '林晓').getByRole('checkbox')).toBeChecked()
  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await paySuccess(app)
  const { orderCode } = (await device.pages()).at(-1)!.options
  await paymentHeard(app)

  const friend = await otherPhone(app, browser, '13800000012')
  await friend.goto(app.origin + urlOf(orderPage, { orderCode, fromUserId: 1001 }))
  await expect(player(friend, '方雨桐')).toContainText('已支付')
  await expect(friend.locator('.player')).toHaveCount(3)
  await friend.context().close()
})

test('a friend who has paid meanwhile is not paid for, and the order goes on without him', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  await page.getByText('林晓').tap()
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').waitFor()
  const { orderCode } = (await device.pages()).at(-1)!.options
  await app.open(orderPage, { orderCode })
  await player(page, '林晓').getByRole('checkbox').tap()
  await page.route('**/addGolfOrderNew', route => route.fulfill({ json: { code: 500, msg: '林晓的球位已支付' } }), {
    times: 1,
  })
  await page.route('**/getGolfOrderInfo', async route => {
    const answer = await (await route.fetch()).json()
    Object.assign(answer.data.golfOrderUserVOS[1], { payState: 1, stateName: '已支付' })
    await route.fulfill({ json: answer })
  })
  await page.getByText('立即支付').tap()
  await expect(player(page, '林晓')).toContainText('已支付')
  await expect(player(page, '陈志远').getByRole('checkbox')).toBeChecked()
  await page.getByText('立即支付').tap()
  await expect.poll(() => device.route()).toBe('packageOther/pages/payment/payment')
})

test('an order is not paid before the coupons that it has stored are there', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  await player(page, '陈志远').getByText('使用券').tap()
  await page.getByText('全平台通用券').first().tap()
  await button(page, '确定').tap()
  const total = await page.locator('.totals .amount').innerText()
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').waitFor()
  const { orderCode } = (await device.pages()).at(-1)!.options

  let answer = () => {}
  await page.route('**/getGolfCoupon', route => void (answer = () => void route.abort()), { times: 1 })
  const asked = page.waitForRequest('**/getGolfCoupon')
  await app.open(orderPage, { orderCode })
  await asked
  await expect(button(page, '立即支付')).toHaveClass(/dull/)
  answer()
  await expect(button(page, '立即支付')).not.toHaveClass(/dull/)
  await button(page, '立即支付').tap()
  await expect(page.getByText('优惠券没有加载出来，正在重新加载')).toBeVisible()
  await expect(page.locator('.totals .amount')).toHaveText(total)
  await button(page, '立即支付').tap()
  await expect.poll(() => device.route()).toBe('packageOther/pages/payment/payment')
})

test('calendar and course are asked for again, and nothing is sold out for want of an answer', async ({ app }) => {
  const { page } = app
  await page.route(/getGolfTtime$|getClubCourtList/, route => route.abort())
  await app.open(orderPage, eight)
  await expect(page.getByText('球场名称没有加载出来')).toBeVisible()
  await field(page, '开球日期').tap()
  await expect(page.locator('.layer').getByText('网络不太顺畅')).toBeVisible()
  await page.unrouteAll()
  await page.locator('.layer').getByText('重新加载').tap()
  await page.getByRole('radio', { name: addDays(eight.date, 1) }).tap()
  await button(page, '确定').tap()
  await page.locator('.time').first().tap()
  await button(page, '确定').tap()
  await page.getByText('重新加载').tap()
  await expect(page.locator('.card').first()).toContainText('碧岭山高尔夫 A场')
})

test('a day that failed to load is asked for again with its times', async ({ app }) => {
  const { page } = app
  await page.route('**/getOneDayGolfTtimeNew', route => route.abort(), { times: 1 })
  await app.open(orderPage, eight)
  await expect(page.getByText('网络不太顺畅')).toBeVisible()
  await field(page, '开球时间').tap()
  await page.locator('.time', { hasText: '08:00' }).tap()
  await button(page, '确定').tap()
  await expect(page.locator('.totals .amount')).toBeVisible()

  await page.route('**/getOneDayGolfTtimeNew', route => route.abort(), { times: 1 })
  await field(page, '开球时间').tap()
  await page.getByText('下一天').tap()
  await page.getByText('重新加载').tap()
  await expect(page.locator('.time', { hasText: '08:00' })).toBeVisible()
})

test('looking at other days changes nothing until a time is confirmed', async ({ app }) => {
  const { page } = app
  await openAtEight(app)
  const booked = await page.locator('.card').first().innerText()
  const total = await page.locator('.totals').innerText()

  await field(page, '开球日期').tap()
  await page.getByRole('radio', { name: addDays(eight.date, 1) }).tap()
  await button(page, '确定').tap()
  await page.getByText('下一天').tap()
  await page.locator('.time', { hasText: '12:' }).first().tap()
  await page.getByText('返回日历').tap()
  await page.getByRole('button', { name: '关闭' }).last().tap()
  expect(await page.locator('.card').first().innerText()).toBe(booked)
  expect(await page.locator('.totals').innerText()).toBe(total)

  await field(page, '开球时间').tap()
  await expect(page.locator('.time.chosen')).toContainText('08:00')
  await page.getByText('下一天').tap()
  await expect(page.locator('.time.chosen')).toContainText('08:00')
  await button(page, '确定').tap()
  await expect(field(page, '开球日期')).toContainText(addDays(eight.date, 1))
})

test('a price paid at the club is booked without a payment, once the phone number is known', async ({ app }) => {
  const { page, device } = app
  const user = await asUser(app, '13800000001')
  await page.route('**/getUserInfoByToken', route => route.fulfill({ json: { code: 200, data: {} } }), { times: 1 })
  await openAtEight(app)
  await page.getByText('选择价格').tap()
  await page.getByText('会员', { exact: true }).tap()
  await expect(player(page, '陈志远')).toContainText('预约')

  await page.getByText('立即预约').tap()
  await page.getByRole('button', { name: '保存' }).tap()
  await expect(page.getByText('请输入手机号码')).toBeVisible()
  await page.locator('input').last().fill('13900001234')
  await page.getByRole('button', { name: '保存' }).tap()
  await expect(page.getByText('现付订单温馨提示')).toBeVisible()
  await page.getByText('再想想').tap()
  expect(
    (await user.ask('search/golf/getGolfReserve', { date: `${eight.date} 08:00`, userIds: [user.userId] })).data,
  ).toEqual([])

  await page.getByText('立即预约').tap()
  await page.getByText('确认预约').tap()
  await paySuccess(app)
  expect(await device.calls('payment')).toEqual([])
})

test('a player who is booked elsewhere holds the order up until another day is chosen', async ({ app }) => {
  const { page, device } = app
  await app.open(orderPage, { ...eight, subId: 1011, date: addDays(today(), 6) })
  await page.getByText('林晓').tap()
  const warning = page.getByText('林晓当天08:00已预订碧岭山高尔夫 A场')
  await expect(warning).toBeVisible()
  await page.getByText('确定', { exact: true }).last().tap()
  await page.getByText('立即支付').tap()
  await expect(warning).toBeVisible()
  await page.getByText('确定', { exact: true }).last().tap()

  await field(page, '开球时间').tap()
  await page.getByText('下一天').tap()
  await page.locator('.time').first().tap()
  await button(page, '确定').tap()
  await page.getByText('立即支付').tap()
  await expect.poll(() => device.route()).toBe('packageOther/pages/payment/payment')
})

test('a count card from the wallet books the tee time that was chosen with it', async ({ app }) => {
  const { page } = app
  const user = await asUser(app, '13800000001')
  const ask = { golfId: 1011, userId: user.userId, totalPrice: 0 }
  const coupons = (await user.ask<GolfCoupon[]>('search/golf/getGolfCoupon', ask)).data
  const card = coupons.find(({ type }) => type === 2)!
  await app.open(orderPage, {
    couponName: card.couponName,
    userCouponId: card.couponId,
    stockId: 1,
    golfSubId: 1011,
    info: {
      id: 1,
      name: '云栖湖高尔夫',
      startTime: '08:00',
      startDate: eight.date,
      merchantId: 1,
      merchantName: '球会',
    },
  })
  await expect(field(page, '开球日期')).toContainText(eight.date)
  await expect(field(page, '开球时间')).toContainText('08:00')
  await field(page, '开球时间').tap()
  await expect(page.getByText('返回日历')).toHaveCount(0)

  // Something was to pay online, and the card pays it: nobody warns of no-shows.
  await expect(page.locator('.totals')).toContainText('预付合计：￥0')
  await page.getByText('立即预约').tap()
  await paySuccess(app)
})

test('an order costs what its own block does, whatever the day has sold or got since', async ({ app }) => {
  const { page, device } = app
  const user = await asUser(app, '13800000001')
  for (const { code } of [samples.teeTimeToPay, samples.teeTimeSoldOut]) {
    const order = (await user.ask<GolfOrderInfo>('user/centre/getGolfOrderInfo', { orderCode: code })).data
    await app.open(orderPage, { orderCode: code })
    await expect(page.locator('.card').first()).toContainText(order.ttimeBigTitle!)
    await expect(page.locator('.totals .amount')).toHaveText(String(order.golfOrderUserVOS![0].priceOnline))
    await page.getByText('立即支付').tap()
    await expect.poll(() => device.route()).toBe('packageOther/pages/payment/payment')
  }
})

test.describe('of a friend', () => {
  test.use({ person: '13800000012' })

  test('an order is paid although its day is no longer listed', async ({ app }) => {
    const { page, device } = app
    await app.open(orderPage, { orderCode: samples.teeTimeOnClosedDay.code })
    await expect(page.getByText('立即支付')).toBeVisible()
    await page.route('**/getOneDayGolfTtimeNew', route => route.fulfill({ json: { code: 200, data: null } }))
    await page.route('**/getGolfOrderInfo', async route => {
      const { data, ...answer } = await (await route.fetch()).json()
      await route.fulfill({ json: { ...answer, data: { ...data, priceIndex: '1' } } })
    })
    await app.open(orderPage, { orderCode: samples.teeTimeOnClosedDay.code })
    await device.outcome('payment', true)
    await page.getByText('立即支付').tap()
    await page.getByText('确认支付').tap()
    await paySuccess(app)
  })
})

test('an order is found and paid where the backend writes numbers as texts and leaves the user out', async ({
  app,
}) => {
  const { page, device } = app
  await page.route(`${app.origin}/api/**`, async route => {
    const isFriends = route.request().url().endsWith('getOwnAndTwoFriend')
    if (isFriends) return route.fulfill({ json: { code: 200, data: null } })
    const answer = await (await route.fetch()).json()
    return route.fulfill({ json: moods['numbers as texts'].answer!(answer) })
  })
  await app.open('pages/order/order')
  await page.locator('.card', { hasText: '鹿回溪' }).getByText('立即支付').tap()
  await expect(player(page, '陈志远').getByRole('checkbox')).toBeChecked()
  await expect(player(page, '周启明').getByRole('checkbox')).not.toBeChecked()
  await expect(page.locator('.totals .amount')).toHaveText('1080')
  await button(page, '立即支付').tap()
  await expect.poll(() => device.route()).toBe('packageOther/pages/payment/payment')

  await app.open(orderPage, { ...eight, userRole: 2 })
  await expect(player(page, '陈志远')).toContainText('会员 ￥380现付')
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

test('who has booked for a friend alone comes back to pay for her, not for a place of his own', async ({ app }) => {
  const { page, device } = app
  await openAtEight(app)
  await page.getByText('林晓').tap()
  await player(page, '陈志远').getByLabel('移除打球人').tap()
  await expect(page.locator('.player')).toHaveCount(1)
  await tapAgain(button(page, '立即预约'))
  await page.getByText('确定', { exact: true }).last().tap()
  await paySuccess(app)

  const { orderCode } = (await device.pages()).at(-1)!.options
  await app.open(orderPage, { orderCode })
  await expect(page.locator('.totals .amount')).toHaveText('680')
  await expect(page.locator('.player')).toHaveCount(1)
  await button(page, '立即支付').tap()
  await expect(page.getByText('支付金额')).toBeVisible()
})

test('the share that is to be paid is the one that was tapped', async ({ app }) => {
  const { page } = app
  await app.open('packageScore/pages/order/pitchDetail/index', { orderCode: samples.teeTimeToPay.code })
  await page.locator('.player', { hasText: '周启明' }).getByText('去付款').tap()
  await expect(player(page, '周启明').getByRole('checkbox')).toBeChecked()
  await expect(player(page, '陈志远').getByRole('checkbox')).not.toBeChecked()
})

test('who pays for nobody in an order that is partly paid is shown the order, not a success', async ({ app }) => {
  const { page, device } = app
  await app.open(orderPage, { orderCode: samples.teeTime.code })
  await expect(player(page, '许岚')).toContainText('代付')
  await button(page, '立即预约').tap()
  await expect(page.getByText('请勾选要支付的打球人')).toBeVisible()
  await page.locator('textarea').fill('晚到十分钟')
  await button(page, '立即预约').tap()
  await page.getByText('确定', { exact: true }).last().tap()
  await expect.poll(() => device.route()).toBe('packageScore/pages/order/pitchDetail/index')
  await expect(page.getByText('去付款').first()).toBeVisible()
})

test('who leaves the payment of a tee time is told where his order waits, unless it is void', async ({ app }) => {
  const { page, device } = app
  const waits = page.getByText('订单还没有支付，可在订单列表继续支付')
  await app.open('pages/agreement/agreement')
  const { code: orderCode } = samples.teeTimeToPay
  const payment = { orderCode, childOrderCode: orderCode, totalAmount: 1080, orderType: 2 }
  await device.push(urlOf('packageOther/pages/payment/payment', payment).slice(1))
  await page.route('**/createqccode', route => route.fulfill({ json: { code: 500, msg: '订单已取消' } }))
  await page.getByText('确认支付').tap()
  await page.getByText('留在此页').tap()
  await page.goBack()
  await expect.poll(device.route).toBe('pages/agreement/agreement')
  await page.waitForTimeout(500)
  await expect(waits).toBeHidden()

  await device.push(urlOf(orderPage, eight).slice(1))
  await expect(page.locator('.totals .amount')).toHaveText('680')
  await button(page, '立即支付').tap()
  await page.getByText('确认支付').waitFor()
  await page.goBack()
  await expect(waits).toBeVisible()
})

test('who gets no code for his order is led to his orders, not to a second one', async ({ app }) => {
  const { page, device } = app
  await page.route('**/addGolfOrderNew', async route => {
    await route.fetch()
    return route.fulfill({ json: { code: 200, data: null } })
  })
  await app.open(orderPage, eight)
  await page.getByText('立即支付').tap()
  await page.getByText('查看订单', { exact: true }).tap()
  await expect.poll(() => device.route()).toBe('pages/order/order')
  await expect(page.locator('.card').first()).toContainText('碧岭山高尔夫')
})

test('who was refunded is invited again and pays for the new place', async ({ app }) => {
  const { page, device } = app
  const { code } = samples.teeTimeAgain
  await app.open(orderPage, { orderCode: code, wxCode: secondInvitation, fromUserId: 1002 })
  await expect(player(page, '陈志远').first()).toContainText('已退款')
  await expect(player(page, '陈志远').last().getByRole('checkbox')).toBeChecked()
  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await paySuccess(app)
})

test('of two friends who follow the same card, the slower one pays for a place of his own', async ({ app }) => {
  const { page, device } = app
  const friend = await asUser(app, '13800000012')
  const { code } = samples.teeTimeAgain
  const order = (await friend.ask<GolfOrderInfo>('user/centre/getGolfOrderInfo', { orderCode: code })).data
  const { childOrderId: id } = order.golfOrderUserVOS!.find(({ wxCode }) => wxCode === secondInvitation)!
  await page.route('**/orderUserJoin', async route => {
    const place = { id, userName: '', realName: '', orderCode: code, wxCode: secondInvitation }
    expect((await friend.ask('search/golf/orderUserJoin', place)).code).toBe(200)
    await route.continue()
  })
  await app.open(orderPage, { orderCode: code, wxCode: secondInvitation, fromUserId: 1002 })
  await expect(page.getByText('该球位已被其他球友领取')).toBeVisible()
  await expect(player(page, '方雨桐').getByRole('checkbox')).not.toBeChecked()
  await expect(player(page, '陈志远').last().getByRole('checkbox')).toBeChecked()
  await page.getByText('立即支付').tap()
  await expect.poll(() => device.route()).toBe('packageOther/pages/payment/payment')
})

test('nobody joins or pays a tee time that was cancelled: the way leads to a new one', async ({ app }) => {
  const { page, device } = app
  const { code } = samples.teeTimeToPay
  const closed = page.getByText('该订单已关闭，请重新下单')
  await app.open(orderPage, { orderCode: code })
  await expect(player(page, '陈志远').getByRole('checkbox')).toBeChecked()
  const { ask } = await asUser(app, '13800000001')
  expect((await ask('user/centre/updateGolfOrder', { dto: code })).code).toBe(200)
  await page.getByText('立即支付').tap()
  await expect(closed).toBeVisible()

  await app.open(orderPage, { orderCode: code, fromUserId: 1002 })
  await expect(closed).toBeVisible()
  await expect(page.locator('.player')).toHaveCount(0)
  await page.getByText('确定', { exact: true }).last().tap()
  await expect.poll(() => device.route()).toBe('packageGolf/pages/Courselist/Coursedetail/Coursedetail')
})

test('a question that orders is answered by its button alone, not by the back key', async ({ app }) => {
  test.skip(app.build === 'browser', 'there is no such key')
  const { page, device } = app
  await openAtEight(app)
  await player(page, '陈志远').getByRole('checkbox').tap()
  const orders: string[] = []
  page.on('request', request => request.url().includes('addGolfOrderNew') && orders.push(request.url()))
  const question = page.getByText('您未选择需要支付的球位')
  await page.getByText('立即预约').tap()
  await expect(question).toBeVisible()
  await device.backKey()
  await expect(question).toBeHidden()
  await page.getByText('立即预约').tap()
  await expect(question).toBeVisible()
  expect(orders).toEqual([])
  await page.getByText('确定', { exact: true }).last().tap()
  await paySuccess(app)
})

test.describe('with an empty phone', () => {
  test.use({ person: 'guest' })

  test('a new user books what is paid at the club once his name and avatar are known', async ({ app }) => {
    const { page, device } = app
    await app.open(orderPage, eight)
    await logInHere(page, '13911112222')
    await page.getByText('选择价格').tap()
    await page.getByText('会员', { exact: true }).tap()
    await button(page, '立即预约').tap()
    await expect(page.getByText('请完善您的头像与昵称')).toBeVisible()
    await page.getByText('确定', { exact: true }).last().tap()

    await page.locator('.nickname input').fill('小满')
    await device.outcome('camera', ['/files/photos/person-woman-noon-1005.png'])
    await page.getByText('点击完善头像').tap()
    await expect(page.locator('.name-head .face img')).not.toHaveAttribute('src', /default-portrait/)
    await page.getByRole('button', { name: '返回' }).last().tap()

    await button(page, '立即预约').tap()
    await page.getByText('确认预约').tap()
    await paySuccess(app)
  })
})
