/*
 * Plays trips that are quoted, joined, paid for, booked on site, deleted or given remarks, from
 * the list and detail pages and through the payment sheet. What the screen shows is checked
 * together with the calls that reached the payment app, and now and then the backend is asked
 * directly as a named user. Held or altered answers stand for a slow or changed service. Most sums
 * start from ￥2680 a place in trip 601, so a ￥50 coupon leaves ￥2630.
 */
import type { TripCard, TripCardPayer } from '../src/backend/tripCard'
import { tripPaidOnSite } from '../standin/world/samples'
import { asUser, expect, logInHere, paymentHeard, tapQuickly, test } from './app'

const route = 'packageA/pages/xck/detail'

test.describe('a friend who gets the link of a quoted trip', () => {
  test.use({ person: 'guest' })

  test('logs in, joins, and pays for a shared room once', async ({ app }) => {
    const { page } = app
    await app.open(route, { id: 601, fromUserId: 1001 })
    const enter = page.getByText('登录获取礼包')
    const join = page.getByText('加入', { exact: true })
    await expect(page.getByText('三亚打球看海')).toBeVisible()
    await expect(enter).toBeHidden()
    await join.tap()
    await logInHere(app.page, '13800000008')
    await expect(app.page.getByText('登录获取礼包')).toBeHidden()

    // The first tap led to the login and joined nobody, so joining takes a second one.
    await join.tap()
    await page.getByText('加入成功').waitFor()
    await expect(page.getByText('8人').first()).toBeVisible()

    // A locator is looked up anew at each use, so this one and the sheet below also serve after
    // the trip has been opened a second time.
    const open = page.locator('.foot-bar').getByText('支付')
    await open.tap()
    const sheet = page.locator('.sheet')
    await expect(sheet.getByText('本人 · 2')).toBeVisible()
    await expect(sheet.getByRole('radio', { name: '双人拼房' })).toBeChecked()
    // A tap on the chosen room leaves it, and nobody is paid for without a name.
    await sheet.getByRole('radio', { name: '双人拼房' }).tap()
    await expect(sheet.getByRole('radio', { name: '双人拼房' })).toBeChecked()
    // Adds a friend without a name. Paying is then refused, and he has to be removed again before
    // the payment can go on.
    await sheet.getByText('添加').last().tap()
    await sheet.getByText('立即支付').tap()
    await expect(page.getByText('请完善球友的预订实名')).toBeVisible()
    await page.getByRole('button', { name: '关闭' }).last().tap()
    await sheet.getByRole('button', { name: '移除' }).last().tap()

    await app.device.outcome('payment', 'fail')
    await sheet.getByText('立即支付').tap()
    await expect(page.getByText('支付失败')).toBeVisible()
    await app.device.outcome('payment', true)
    await tapQuickly(sheet.getByText('立即支付'))
    await expect.poll(() => app.device.route()).toBe('pages/order/order')
    // One call is the failed attempt and one the success; the quick taps on the second attempt
    // must not add a third.
    expect(await app.device.calls('payment')).toHaveLength(2)

    // He finds the trip among his own, and can change nothing of it.
    await app.open('packageA/pages/xck/index')
    const own = page.locator('.card', { hasText: '三亚打球看海' })
    await expect(own.getByRole('button', { name: '编辑' })).toBeHidden()
    await own.getByText('查看').tap()
    await open.tap()
    // His own place is paid, so the sheet offers him one friend and no longer himself.
    await expect(sheet.getByText('球友 · 1')).toBeVisible()
    await expect(sheet.getByText('本人')).toBeHidden()

    // Has to come before the payers are read, because payState 1 is the trace that the payment is
    // expected to leave there.
    await paymentHeard(app)
    const { ask } = await asUser(app, '13800000001')
    const { data } = await ask<TripCardPayer[]>('search/tripCard/payUsers', { orderCode: 'XC000601' })
    // The filter keeps each record of this guest and the list must equal a single one, so joining
    // or paying twice would fail here.
    expect(data.filter(({ userId }) => userId === 1008)).toEqual([
      expect.objectContaining({ payState: 1, isShareRoom: 1, shareRoomUserName: '苏婉清', priceOnlineTotal: 2680 }),
    ])
  })
})

test.describe('a guest who puts a sight on a trip', () => {
  test.use({ person: 'guest' })

  test('finds his own trips once he has logged in', async ({ app }) => {
    await app.open('packageScore/pages/attractionDetails/attractionDetails', { id: 1 })
    await app.page.getByText('加入行程').tap()
    await logInHere(app.page, '13800000001')
    await expect(app.page.getByText('登录获取礼包')).toBeHidden()
    // The trips must be those of the account just used, without the page being opened again.
    await expect(app.page.locator('.trip', { hasText: '大理看海打球' })).toContainText('编辑行程')
  })
})

test('coupons are taken off a quoted trip, and who leaves while it is ordered pays nothing', async ({ app }) => {
  const { page, device } = app
  await app.open('packageA/pages/xck/index')
  await page.locator('.card', { hasText: '三亚打球看海' }).getByText('查看').tap()
  await page.locator('.foot-bar').getByText('支付').tap()
  await page.getByText('使用券').tap()
  await page.locator('.ticket', { hasText: '全平台通用券' }).tap()
  await page.getByText('保存', { exact: true }).tap()
  // The discount is expected in two places of the sheet, and the sum below is 2680 - 50 = 2630.
  await expect(page.getByText('优惠￥50')).toHaveCount(2)
  await expect(page.locator('.totals .price')).toHaveText('￥2630')

  await device.outcome('payment', true)
  let answer = () => {}
  // The request is neither answered nor passed on yet. The handler just keeps a function that lets
  // it go, which the test calls once the page has been left.
  await page.route('**/toPay', route => void (answer = () => void route.continue()))
  // The wait starts before the tap, as a request that left earlier would be missed.
  const sent = page.waitForRequest('**/toPay')
  await page.getByText('立即支付').tap()
  await sent
  // Leaves while the order is on its way, which is the moment this test is about.
  await page.goBack()
  await expect.poll(device.route).toBe('packageA/pages/xck/index')
  answer()
  // The released answer gets time to arrive. Although the payment is set to succeed, the payment
  // app must not open for a page that is gone.
  await page.waitForTimeout(500)
  expect(await device.calls('payment')).toEqual([])
})

test('the service has changed its price: the new one is shown before anything is paid', async ({ app }) => {
  const { page, device } = app
  // Takes the real answer and lowers its price to 2580, once. The page therefore starts with an
  // outdated sum, and later answers carry the true 2680.
  await page.route(
    '**/openTripCard',
    async request => {
      const answer = await request.fetch()
      const body = (await answer.json()) as { data: object }
      return request.fulfill({ json: { ...body, data: { ...body.data, priceOnline: 2580 } } })
    },
    { times: 1 },
  )
  await app.open(route, { id: 601 })
  await device.outcome('payment', true)
  await page.locator('.foot-bar').getByText('支付').tap()
  await expect(page.locator('.totals .price')).toHaveText('￥2580')
  await page.getByText('立即支付').tap()
  // Tapping pay brings the difference to light: the sheet says so and corrects itself, and the
  // buyer has to tap again before any money is asked for.
  await expect(page.getByText('费用已更新')).toBeVisible()
  await expect(page.locator('.totals .price')).toHaveText('￥2680')
  expect(await device.calls('payment')).toEqual([])
})

test('a trip that is paid on site is booked without a payment, and says what is due there', async ({ app }) => {
  const { page, device } = app
  await app.open(route, { id: tripPaidOnSite, fromUserId: 1003 })
  await page.locator('.foot-bar').getByText('预约').tap()
  await page.getByRole('radio', { name: '单人单房' }).tap()
  // A plain string has to match the whole text, so an online amount beside the ￥1690 due on site
  // would fail.
  await expect(page.locator('.totals')).toHaveText('现付:￥1690')
  await expect(page.getByText('本单支付后全额返还现金券')).toBeHidden()
  await page.getByText('立即预约').tap()
  await expect(page.getByText('下单成功')).toBeVisible()
  expect(await device.calls('payment')).toEqual([])
  await page.getByText('查看行程').tap()
  await expect(page.locator('.payer', { hasText: '本人' })).toContainText('到场现付')
})

test('names that were written for a payment are not lost by the way back', async ({ app }) => {
  const { page, device } = app
  const question = page.getByText('放弃已填写的内容？')
  const open = () => page.locator('.foot-bar').getByText('支付').tap()
  const friend = page.locator('.payer', { hasText: '赵老师' })
  // Opens the trip afresh, writes a friend's name into the payment sheet and saves it there
  // without paying. Both halves of the test start from this state.
  const addFriend = async () => {
    await app.open(route, { id: 601 })
    await open()
    await page.getByText('添加').last().tap()
    await page.getByText('完善实名').tap()
    await page.locator('.sheet input').last().fill('赵老师')
    await page.getByText('保存', { exact: true }).tap()
    await expect(friend).toBeVisible()
  }
  // Nothing is lost of who was taken off again.
  await addFriend()
  await page.getByRole('button', { name: '移除' }).last().tap()
  await expect(friend).toBeHidden()
  // The first press closes the sheet and the second leaves the page. With the friend removed there
  // is nothing to lose, so no question may come in between.
  await device.backKey()
  await expect(page.getByText('费用合计')).toBeHidden()
  await device.backKey()
  await expect.poll(device.route).toBe('pages/index/index')

  await addFriend()
  await device.backKey()
  await expect(page.getByText('费用合计')).toBeHidden()
  await device.backKey()
  // This time the name is still unpaid and unsent, so leaving is held up by the question and the
  // sheet can be opened again with it.
  await expect(question).toBeVisible()
  await page.getByText('继续填写').tap()
  await open()
  // Even a cancelled payment has sent the names to the backend, which is why the way back is free
  // afterwards.
  await device.outcome('payment', 'cancel')
  await page.getByText('立即支付').tap()
  await expect(page.getByText('支付失败')).toBeVisible()

  // The backend has them now.
  await page.getByRole('button', { name: '关闭' }).last().tap()
  await device.backKey()
  await expect.poll(device.route).toBe('pages/index/index')
})

test('a plan is priced by the service, and deleted only while it has not been', async ({ app }) => {
  const { page } = app
  await app.open('packageA/pages/xck/index')
  const card = page.locator('.card', { hasText: '昆明周末之行' })
  await card.getByText('查看').tap()
  await page.getByText('询价', { exact: true }).tap()
  // Without a departure date the request is turned down, so the plan stays unpriced and can still
  // be deleted below.
  await expect(page.getByText('请设置出发日期后再发起询价')).toBeVisible()
  await page.getByText('点击可填入发起人备注').tap()
  await page.locator('.sheet input').fill('带雨具')
  await page.getByText('保存', { exact: true }).tap()
  await page.getByText('保存成功').waitFor()
  await page.getByRole('button', { name: '返回' }).tap()

  await card.getByRole('button', { name: '删除' }).tap()
  await page.getByText('确定删除', { exact: true }).tap()
  await expect(card).toBeHidden()
  // A card in another state serves as the counterpart: it must not offer the deletion.
  await expect(page.locator('.card', { hasText: '海口火山球局' }).getByRole('button', { name: '删除' })).toBeHidden()
})

test('an attempt that came to nothing opens again with its friends and coupon', async ({ app }) => {
  const { page, device } = app
  const total = page.locator('.totals .price')
  // Expects the list of trips to be on the screen, so the test goes back to it before the second
  // use.
  const open = async () => {
    await page.locator('.card', { hasText: '三亚打球看海' }).getByText('查看').tap()
    await page.locator('.foot-bar').getByText('支付').tap()
  }
  await app.open('packageA/pages/xck/index')
  await open()
  await page.getByRole('checkbox', { name: '为许岚支付' }).tap()
  await page.getByText('使用券').tap()
  await page.locator('.ticket', { hasText: '全平台通用券' }).tap()
  await page.getByText('保存', { exact: true }).tap()
  // Two places and one coupon: 2 * 2680 - 50 = 5310. The same sum after reopening shows that
  // friend and coupon were both kept.
  await expect(total).toHaveText('￥5310')
  await device.outcome('payment', 'cancel')
  await page.getByText('立即支付').tap()
  await expect(page.getByText('支付失败')).toBeVisible()

  await page.goBack()
  await open()
  await expect(total).toHaveText('￥5310')
  // Takes the ticks away from the boxes in sight. A hidden box is passed over, because a tap on it
  // would wait until the test ran out of time.
  for (const box of await page.locator('.payer .choice').all()) if (await box.isVisible()) await box.tap()
  await page.getByText('立即支付').tap()
  await expect(page.getByText('请选择要支付的球友')).toBeVisible()
  // The one call is the cancelled attempt; paying for nobody must not add another.
  expect(await device.calls('payment')).toHaveLength(1)
})

test('two copies of a place keep remarks of their own', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000001')
  const { data: card } = await ask<TripCard>('search/tripCard/openTripCard', { id: 602 })
  const [day] = card.tcList
  // Repeats the places of the first day, so a day with one place gets two that are alike. Only
  // their position tells them apart, and the plan is saved as this single day.
  const tripJson = JSON.stringify([{ ...day, list: [...day.list, ...day.list] }])
  await ask('search/tripCard/saveTripCard', { ...card, tripJson })
  await app.open(route, { id: 602 })
  await page.getByText('点击可填入发起人备注').last().tap()
  await page.locator('.sheet input').fill('第二场')
  await page.getByText('保存', { exact: true }).tap()
  // If remarks were kept by place instead of by copy, the text would show up twice.
  await expect(page.getByText('第二场')).toHaveCount(1)
  // Opens the trip again to see that the backend kept the remark with the last copy.
  await app.open(route, { id: 602 })
  await expect(page.locator('.remarks').last()).toContainText('第二场')
  await expect(page.getByText('第二场')).toHaveCount(1)
})
