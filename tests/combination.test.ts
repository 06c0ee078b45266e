/*
 * Books journeys for several people, from choosing courses, hotels and coupons to paying a share.
 * The helpers plan a journey through the open sheets and wait for the checked price, after which
 * the tests compare the amount on the form with the one on the payment page. Many tests replace or
 * delay beforeAddCombinationOrder, which gives the price, or addCombinationOrder, which makes the
 * order. Others change the order from a second phone while the form is open. An amount with the
 * class waiting has not been checked yet and must not be read.
 */
import { samples } from '../standin/world/samples'
import { asUser, expect, logInHere, otherPhone, paymentHeard, tapAgain, test, type App } from './app'

const form = 'packageOther/pages/wraps/userForm/index'
const payment = 'packageOther/pages/payment/payment'

/**
 * last() takes the button of the page on top, since pages below it may have one with the same
 * name. exact keeps longer names out.
 */
const button = ({ page }: App, name: string) => page.getByRole('button', { name, exact: true }).last()
const player = ({ page }: App, name: string) => page.locator('.player', { hasText: name })
const amount = ({ page }: App) => page.locator('.bar .amount')

/** Takes the first thing that the open sheet offers, or the one with these words. */
async function take({ page }: App, what: string, words?: string) {
  // Without words, hasText is undefined and filters nothing, so the first match is taken. The
  // choice counts once it is confirmed, which also closes the sheet for the next call.
  const sheet = page.locator('.sheet')
  await sheet.locator(what, { hasText: words }).first().tap()
  await sheet.getByText('确定').tap()
}

/** Next month has all its days, whatever today is. */
async function takeDate(app: App, index: number) {
  await app.page.getByRole('button', { name: '下个月' }).tap()
  // nth counts from zero: index 0 takes the fifth day that can be chosen and index 1 the sixth, so
  // two planned days fall on different dates.
  await take(app, `.grid .day:not(.off) >> nth=${index + 4}`)
}

async function planDay(app: App, index: number) {
  // The cells of the calendar have the class day as well; the dot tells the days of the journey
  // apart from them.
  const day = app.page
    .locator('.day')
    .filter({ has: app.page.locator('.dot') })
    .nth(index)
  await day.getByText('选择球场').tap()
  await take(app, '.place')
  await takeDate(app, index)
  await take(app, '.time', '08:00')
  await day.getByText('选择酒店').tap()
  await take(app, '.place', '海景双床房')
  // Course and hotel of one day get the same index and so the same date.
  await takeDate(app, index)
}

/** A package for fixed days, with its courses and the user's name. */
async function planPackage(app: App) {
  const { page } = app
  await app.open('packageA/pages/setmealBooking/setmealBooking', { id: 1 })
  await page.locator('.day:not(.off)').first().tap()
  await page.locator('.foot-bar').getByText('立即预订').tap()
  await player(app, '陈志远').locator('input').fill('陈志远')
  // Each course that is taken removes one 选择球场, so first() finds the next gap in the second round.
  // The check after the loop fails if the package has more than two.
  for (let left = 2; left > 0; left--) {
    await page.getByText('选择球场').first().tap()
    await take(app, '.place')
    await take(app, '.time')
  }
  await expect(page.getByText('选择球场')).toHaveCount(0)
  // Callers read or submit the amount straight away, so the helper ends only when the price has
  // been checked.
  await expect(amount(app)).not.toHaveClass(/waiting/)
}

test('a bundle is booked for three, a friend joins by link, and the payment is what was shown', async ({
  app,
  browser,
}) => {
  const { page, device } = app
  await app.open('pages/wraps/index')
  const bundle = page.locator('.bundle', { hasText: '三亚椰风湾 3天2晚含2场球' })
  await bundle.getByText('立即出行').tap()
  await page.getByText('添加', { exact: true }).tap()
  await page.getByRole('checkbox', { name: '选择林晓' }).tap()
  await button(app, '确定').tap()
  await device.outcome('share', true)
  await page.getByText('选择/邀请球友 >').tap()
  // The path on this card is what the friend opens further down, so the invitation is tested with
  // the real link.
  const [card] = (await device.calls('share')) as { data: { path: string; title: string } }[]
  expect(card.data.title).toBe('陈志远约您一起去三亚椰风湾 3天2晚含2场球打球，快来确认吧')

  // The user's own coupon is chosen without a tap. The two others need one each, which makes the
  // three 已选择 below.
  for (const name of ['林晓', '微信邀请']) {
    await player(app, name).getByText('未选择').tap()
    await page.locator('.sheet .ticket .name').last().tap()
  }
  await player(app, '林晓').getByText('代付').tap()
  await expect(page.getByText('已选择')).toHaveCount(3)
  await expect(page.getByRole('switch', { name: '是否拼房', checked: true })).toHaveCount(2)

  await button(app, '立即预订').tap()
  await expect(page.getByText('请输入打球人 陈志远 的真实姓名')).toBeVisible()
  // The names follow the order of the places, so the third goes to the place of the invited
  // friend.
  for (const [index, name] of ['陈志远', '林晓', '周启明'].entries())
    await page.locator('.player input').nth(index).fill(name)
  await planDay(app, 0)
  await planDay(app, 1)
  await expect(page.getByText('单房差￥: ')).toHaveCount(2)
  await expect(amount(app)).not.toHaveClass(/waiting/)
  // Everything but digits is dropped, as the form writes ￥ and the payment page ¥: ￥1280 becomes
  // 1280 and is expected as ¥1280.
  const shown = (await amount(app).innerText()).replace(/\D/g, '')
  // An amount such as ￥-- would leave an empty string, which Number turns into 0, so this also
  // catches a missing price.
  expect(Number(shown)).toBeGreaterThan(0)
  await button(app, '立即预订').tap()
  await page.getByText('确认要使用吗？').waitFor()
  await page.locator('uni-modal').getByText('确定').tap()
  await expect.poll(device.route).toBe(payment)
  await expect(page.locator('.due .amount')).toHaveText(`¥${shown}`)

  const joined = await otherPhone(app, browser, '13800000003')
  await joined.goto(`${app.origin}/#${card.data.path}`)
  await expect(joined.locator('.player', { hasText: '周启明' })).toContainText('已选择')
  // Still three: the friend has taken the place kept for him and was not added as a fourth.
  await expect(joined.locator('.player')).toHaveCount(3)
  await joined.context().close()

  await device.outcome('payment', true)
  await button(app, '确认支付').tap()
  await page.locator('uni-modal').getByText('确定').tap()
  await expect(page.locator('.card', { hasText: '三亚椰风湾 3天2晚含2场球' }).first()).toContainText('待确认')
})

test('who goes back from a planned journey is asked before it is lost', async ({ app }) => {
  const { page, device } = app
  const isAsked = page.getByText('放弃已填写的内容？')
  await planPackage(app)
  await page.getByLabel('返回').last().tap()
  await page.getByText('继续填写').tap()
  await expect(isAsked).toBeHidden()
  // Continuing must leave both courses chosen, so no gap may have opened again.
  await expect(page.getByText('选择球场')).toHaveCount(0)
  expect(await device.route()).toBe(form)
  await page.getByLabel('返回').last().tap()
  // exact, because the question itself contains 放弃 too.
  await page.getByText('放弃', { exact: true }).tap()
  await expect.poll(device.route).toBe('packageA/pages/setmealBooking/setmealBooking')
})

test('an order for two whose payment was left stays one order and costs the same by every way back', async ({
  app,
}) => {
  const { page, device } = app
  await planPackage(app)
  // Used and expired ones come along, and count for nothing.
  await expect(player(app, '陈志远')).toContainText('您还有400元现金券可使用')
  await player(app, '陈志远').getByText('使用券').tap()
  await page.locator('.ticket', { hasText: '50' }).first().tap()
  await page.locator('.friends').getByText('林晓').tap()
  await player(app, '林晓').locator('input').fill('林晓')
  await expect(amount(app)).not.toHaveClass(/waiting/)
  const shown = (await amount(app).innerText()).replace(/\D/g, '')
  // One round from form to payment. It is run three times, after planning, after going back and
  // from the list of orders, and the amount has to be the same in each.
  const order = async () => {
    await expect(amount(app)).toHaveText(new RegExp(`${shown}$`))
    await button(app, '立即预订').tap()
    await expect(page.locator('.due .amount')).toHaveText(`¥${shown}`)
  }
  await order()
  // Back in the browser's history, not by the button on the page; the form must still know the
  // order that it has already made.
  await page.goBack()
  await order()
  await device.outcome('payment', 'cancel')
  await button(app, '确认支付').tap()
  await page.locator('uni-modal').getByText('确定').tap()

  const card = page.locator('.card', { hasText: '云栖湖 2球1晚湖景房' })
  // Two submits have been made by now, and one card shows that the second did not create another
  // order.
  await expect(card).toHaveCount(1)
  await card.getByText('查看详情').tap()
  await expect(player(app, '陈志远').getByRole('button', { name: '使用券' })).toContainText('- ￥50')
  const sent = page.waitForRequest('**/addCombinationOrder')
  await order()
  const { type, setmealId, selectCouponId } = (await sent).postDataJSON()
  // The reopened order must still be sent as the package it began as, with its id 1. The coupon's
  // id is not fixed, so any positive number will do.
  expect([type, setmealId, selectCouponId > 0]).toEqual([2, 1, true])
  await device.outcome('payment', true)
  await button(app, '确认支付').tap()
  await page.getByText('支付成功').waitFor()
})

test('only the newest price counts, and none is booked that has not been checked', async ({ app }) => {
  const { page } = app
  // Switches the route below while the test runs: late holds back an answer, none breaks the line,
  // all lets answers through.
  let answers: 'late' | 'none' | 'all' = 'all'
  await page.route('**/beforeAddCombinationOrder', async route => {
    if (answers === 'none') return route.abort()
    const answer = await route.fetch()
    if (answers === 'late') {
      // Set back before the pause, so just one request is slow and the one after it overtakes it.
      answers = 'all'
      await new Promise(done => setTimeout(done, 1200))
      const body = await answer.json()
      // 9999 is easy to recognise: if it ever stands on the form, an outdated answer has won.
      return route.fulfill({ json: { ...body, data: { ...body.data, allMyPrice: 9999 } } })
    }
    return route.fulfill({ response: answer })
  })
  await app.open(form, { id: samples.combinationToPay.id })
  await expect(amount(app)).not.toHaveText('￥0')
  // The order's own price stands there until it has been checked.
  await expect(amount(app)).not.toHaveClass(/waiting/)
  const own = await amount(app).innerText()
  const pay = player(app, '林晓').getByText('代付')
  answers = 'late'
  await pay.tap()
  // The second tap undoes the first, so the right price is the one from the start again.
  await tapAgain(pay)
  await page.waitForTimeout(1000)
  await expect(amount(app)).toHaveText(own)

  // The friend's name is needed before booking; without it the form would ask for that and not get
  // as far as the price.
  await player(app, '林晓').locator('input').fill('林晓')
  answers = 'none'
  await pay.tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  answers = 'all'
  // The last price check failed, so the form still shows a price for the earlier choice.
  // Submitting has to fetch the new one and show it instead of ordering.
  await button(app, '立即预订').tap()
  await expect(page.getByText('价格已更新，请确认后再预订')).toBeVisible()
  await expect(amount(app)).not.toHaveText(own)
})

test('who has to log in at the last button keeps the names, and pays what was shown', async ({ app }) => {
  const { page, device } = app
  await app.open(form, { id: samples.combinationToPay.id })
  await player(app, '林晓').locator('input').fill('林晓')
  await expect(page.getByText('为所有人支付')).toBeVisible()
  const own = await amount(app).innerText()
  await page.getByRole('switch', { name: '为所有人支付' }).tap()
  // Waits for the new price, as reading at once could still give the old one.
  await expect(amount(app)).not.toHaveText(own)
  const shown = await amount(app).innerText()

  const expired = { json: { code: 600, msg: '请先登录' } }
  // The login runs out at the very last request, once; the second try is answered by the backend.
  await page.route('**/addCombinationOrder', route => route.fulfill(expired), { times: 1 })
  const order = async () => {
    await button(app, '立即预订').tap()
    await page.locator('uni-modal').getByText('确定').tap()
  }
  await order()
  // Logging in has the price checked again. The wait begins beforehand, so that names and amount
  // are compared after that answer and not before it.
  const checked = page.waitForResponse('**/beforeAddCombinationOrder')
  await logInHere(page, '13800000001')
  await checked
  await expect(player(app, '林晓').locator('input')).toHaveValue('林晓')
  await expect(amount(app)).toHaveText(shown)
  await order()
  await expect.poll(device.route).toBe(payment)
  await expect(page.locator('.due .amount')).toHaveText(shown.replace('￥', '¥'))
})

/**
 * Two ways to reach the payment page with a share still open. The keys complete the titles of the
 * tests made below.
 */
const sharesToPay = {
  'of an order': async (app: App) => {
    await app.open(form, { id: samples.combinationToPay.id })
    await player(app, '林晓').locator('input').fill('林晓')
    await button(app, '立即预订').tap()
    await app.page.locator('uni-modal').getByText('确定').tap()
  },
  'of a new booking': async (app: App) => {
    await planPackage(app)
    await button(app, '立即预订').tap()
  },
}
for (const [kind, order] of Object.entries(sharesToPay)) {
  test(`a share ${kind} that has been paid on another phone meanwhile is not paid again`, async ({ app }) => {
    const { page, device } = app
    await order(app)
    await expect.poll(device.route).toBe(payment)
    // The code of the user's own share is taken from the options of the page on top, since the
    // other phone has to pay exactly that one.
    const { childOrderCode: orderCode } = (await device.pages()).at(-1)!.options
    const { ask } = await asUser(app, '13800000001')
    // Prepares and settles the payment outside the page, which therefore still offers the button.
    const made = await ask('trade/wxpay/createqccode', { code: '', orderType: 4, payType: 1, orderCode })
    // The id stands beside the usual data of an answer and not in its declared type, hence the way
    // over unknown.
    const { prepayid } = made as unknown as { prepayid: string }
    await fetch(`${app.origin}/files/sandbox/paid/${prepayid}`, { method: 'POST' })
    await paymentHeard(app)

    await button(app, '确认支付').tap()
    await page.getByText('留在此页').tap()
    await page.goBack()
    // Going back has to show the share as paid and offer no further booking.
    await expect(player(app, '陈志远')).toContainText('已支付')
    await expect(page.getByText('立即预订')).toHaveCount(0)
  })
}

test('nothing is ordered while the coupons that pay for it did not load', async ({ app }) => {
  const { page } = app
  // Just the first request for coupons fails, so the form opens without any and a later request
  // can succeed.
  await page.route('**/getGolfCouponByUser', route => route.abort(), { times: 1 })
  await app.open('pages/wraps/index')
  await page.locator('.bundle', { hasText: '三亚椰风湾 3天2晚含2场球' }).getByText('立即出行').tap()
  await expect(page.getByText('未选择')).toBeVisible()
  await button(app, '立即预订').tap()
  await expect(page.getByText('您的票券还没有加载出来')).toBeVisible()
  // Nobody picks a coupon here: after the message they have to be loaded again and the fitting one
  // chosen.
  await expect(page.getByText('已选择')).toBeVisible()
})

test('a coupon that stands behind ten used ones pays for the trip', async ({ app }) => {
  const { page } = app
  await page.route('**/getGolfCouponByUser', async route => {
    const ask = route.request().postDataJSON()
    // The backend is asked for its first page whatever the app wants, so the real coupons can be
    // served as page 2.
    const answer = await (await route.fetch({ postData: { ...ask, pageNum: 1 } })).json()
    const used = Array.from({ length: 10 }, (_, index) => ({
      ...answer.data.list[0],
      couponId: 90001 + index,
      state: 1,
    }))
    // Page 1 gets the ten used copies, numbered 90001 to 90010, and page 2 keeps the real list. On
    // page 2 the last argument is false, which Object.assign ignores. The form finds the good
    // coupon only if it goes on to the second page.
    Object.assign(answer.data, { pageNum: ask.pageNum, pages: 2 }, ask.pageNum === 1 && { list: used })
    await route.fulfill({ json: answer })
  })
  await app.open('pages/wraps/index')
  await page.locator('.bundle', { hasText: '三亚椰风湾 3天2晚含2场球' }).getByText('立即出行').tap()
  await expect(page.getByText('已选择')).toBeVisible()
})

test('who owes nothing himself is led to no payment, and a missing price is asked about', async ({ app }) => {
  const { page, device } = app
  const answer = (data: unknown) => ({ json: { code: 200, data } })
  await page.route('**/beforeAddCombinationOrder', route => route.fulfill(answer(null)))
  await app.open(form, { id: samples.combinationToPay.id })
  // No data means no known price, which must not be shown as 0: a journey without a price is
  // something to ask about, not a free one.
  await expect(amount(app)).toHaveText('￥--')
  await expect(page.locator('.bar').getByText('咨询客服')).toBeVisible()

  // Of two routes for the same address Playwright takes the one added last, so this replaces the
  // empty answer above. The journey costs 820, but the user's own part is 0.
  await page.route('**/beforeAddCombinationOrder', route => route.fulfill(answer({ allMyPrice: 0, totalPrice: 820 })))
  await page.route('**/addCombinationOrder', route => route.fulfill(answer('ZH005006_9')))
  await page.route('**/wxpay/pay', route => route.fulfill(answer(null)))
  await app.open(form, { id: samples.combinationToPay.id })
  await player(app, '林晓').locator('input').fill('林晓')
  await expect(amount(app)).toHaveText('￥0')
  // The order still has to be settled with the backend although no money moves, so this request
  // must come while the device sees no payment.
  const settled = page.waitForRequest('**/wxpay/pay')
  await button(app, '立即预订').tap()
  await settled
  await expect(page.getByText('已提交订单')).toBeVisible()
  expect(await device.calls('payment')).toEqual([])
})

test('a journey that costs nothing is booked once, and leads back', async ({ app }) => {
  const { page, device } = app
  // Unlike in the test before, the whole journey is free and not just the user's part.
  const free = { json: { code: 200, data: { allMyPrice: 0, totalPrice: 0 } } }
  await page.route('**/beforeAddCombinationOrder', route => route.fulfill(free))
  // Nothing is to be paid, so there is no code.
  await page.route('**/addCombinationOrder', route => route.fulfill({ json: { code: 200, data: null } }))
  await app.open('pages/wraps/index')
  await app.open(form, { id: samples.combinationToPay.id })
  await player(app, '林晓').locator('input').fill('林晓')
  await expect(amount(app)).toHaveText('￥0')
  await button(app, '立即预订').tap()
  await expect(page.getByText('已提交订单')).toBeVisible()
  // It is enough that the form is left; which page follows is not laid down here.
  await expect.poll(device.route).not.toBe(form)
})

test('a friend who has joined since the journey was opened keeps his place in it', async ({ app }) => {
  const { page } = app
  await app.open(form, { id: samples.combinationToPay.id })
  await player(app, '林晓').locator('input').fill('林晓')
  const friend = await asUser(app, '13800000003')
  // The friend joins through the backend, so the open form learns of it when the booking is
  // submitted.
  await friend.ask('user/centre/addCombinationUser', { orderCode: samples.combinationToPay.code })
  await button(app, '立即预订').tap()
  await expect(player(app, '周启明')).toBeVisible()
  await expect(player(app, '林晓').locator('input')).toHaveValue('林晓')
  const confirm = page.locator('uni-modal').getByText('确定')
  const again = page.getByText('价格已更新，请确认后再预订')
  // A third traveller may change the price or not. or() waits for whichever comes first, the
  // question or the notice, and after the notice the booking is submitted once more to reach the
  // question.
  await expect(confirm.or(again)).toBeVisible()
  if (await again.isVisible()) await button(app, '立即预订').tap()
  const sent = page.waitForRequest('**/addCombinationOrder')
  await confirm.tap()
  const names = (await sent).postDataJSON().combinationUserDTOS.map(({ userId }: { userId: number }) => userId)
  // The friend who joined comes third. Had the form sent the list it was opened with, his id would
  // be missing.
  expect(names).toEqual([1001, 1002, 1003])
})
