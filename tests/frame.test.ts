/*
 * Checks what surrounds the single pages: the way back, the tab bar, the language, lost
 * connections and calls to the device. A lost connection has two halves here: aborted routes make
 * requests fail, while setOffline changes what the browser reports. Tests that use both lift the
 * routes first, because the return of the line is what makes pages ask again.
 */
import { expect, test } from './app'

test('back on a page that was opened first leads to the start page', async ({ app }) => {
  await app.open('packageGolf/pages/Courselist/Courselist')
  await app.page.getByLabel('返回').tap()
  await expect.poll(app.device.route).toBe('pages/index/index')
})

test('the tab bar leads on and speaks the chosen language', async ({ app }) => {
  await app.open('pages/order/order')
  await app.page.getByText('首页', { exact: true }).tap()
  await expect.poll(app.device.route).toBe('pages/index/index')

  await app.store({ lang: 'en' })
  await app.open('pages/order/order')
  await expect(app.page.getByRole('tab', { name: 'Orders' })).toBeVisible()
})

test('once the network is back, pages ask again for what had failed, and nobody is moved', async ({ app }) => {
  const { page, device } = app
  // The order matters: the aborting routes go while the phone is still offline. Were the line back
  // first, the repeated requests would run into them and fail again.
  const loseAndFind = async () => {
    await page.context().setOffline(true)
    await expect(page.getByText('网络已断开')).toBeVisible()
    await page.unrouteAll()
    await page.context().setOffline(false)
    await expect(page.getByText('网络已连接')).toBeVisible()
  }
  // Only this request fails. The notice awaited below proves that the page has something to ask
  // for again before the line is cut.
  await page.route('**/api/user/centre/getUserAgreement', route => route.abort())
  await app.open('pages/agreement/agreement', { type: 1 })
  await expect(page.getByText('网络不太顺畅')).toBeVisible()
  await loseAndFind()
  await expect(page.getByText('用户协议').first()).toBeVisible()
  // The content alone would not show whether the user was moved away and back, so the route is
  // compared as well.
  expect(await device.route()).toBe('pages/agreement/agreement')

  await page.route('**/api/user/centre/**', route => route.abort())
  await app.open('pages/order/order')
  await expect(page.getByText('网络不太顺畅')).toBeVisible()
  await loseAndFind()
  await expect(page.getByText('待付款').first()).toBeVisible()
  expect(await device.route()).toBe('pages/order/order')
})

test('a page that was opened while the backend was down fills once it is up', async ({ app }) => {
  // The answer does arrive, but with an error status and HTML where the page expects data, which
  // is another case than a broken connection.
  await app.page.route('**/adList', route => route.fulfill({ status: 502, body: '<h1>502 Bad Gateway</h1>' }))
  await app.open('pages/index/index')
  // Waits for at least six recorded faults, so the page has failed repeatedly before the backend
  // recovers.
  await expect.poll(() => app.faults.length).toBeGreaterThan(5)
  await app.page.unrouteAll()
  await expect(app.page.locator('.carousel').first()).toBeVisible()
  // These faults were caused on purpose. Setting the length empties the same array, so whoever
  // else holds it sees it empty too.
  app.faults.length = 0
})

test('who wakes the phone before its line is back stays on his tab', async ({ app }) => {
  const { page, device } = app
  await app.open('pages/order/order')
  const order = page.getByText('立即支付').first()
  await expect(order).toBeVisible()
  await device.turn('hidden')
  await page.route('**/api/**', route => route.abort())
  await page.context().setOffline(true)
  // Listening starts before the phone wakes, otherwise the failure could pass unnoticed. Awaiting
  // it below makes sure that a request was really lost before the line returns.
  const refresh = page.waitForEvent('requestfailed')
  await device.turn('visible')
  await refresh
  await page.unrouteAll()
  await page.context().setOffline(false)
  await expect(page.getByText('网络已连接')).toBeVisible()
  await expect(order).toBeVisible()
  // Seeing the order again is not enough: no page may have been opened on the way.
  expect(await device.opened()).toEqual([])
})

test('a start without a line ends well: the start page fills, in the chosen language', async ({ app }) => {
  const { page } = app
  await page.route('**/api/**', route => route.abort())
  await app.open('pages/index/index')
  // Values can be stored only once a page of the app is there, hence the first opening. The second
  // one starts with them.
  await app.store({ lang: 'en', isguide: false, searchGuide: 2 })
  await app.open('pages/index/index')
  // The chosen language is en, yet without the backend the tab still reads 订单. It turns to Orders
  // when the line is back.
  await expect(page.getByRole('tab', { name: '订单' })).toBeVisible()
  await page.context().setOffline(true)
  await expect(page.getByText('网络已断开')).toBeVisible()
  await page.unrouteAll()
  await page.context().setOffline(false)
  await expect(page.getByRole('tab', { name: 'Orders' })).toBeVisible()
  await expect(page.locator('.guess, .product').first()).toBeVisible()
})

test('a place on the map is handed to the map app, once the position is known', async ({ app }) => {
  // The ampersand and the spaces would break an address that is put together without escaping, so
  // they test that name and place name pass through the page options whole.
  const place = { latitude: 22.71, longitude: 114.2, name: '云栖湖 & 练习场', address: '云栖湖路 88 号' }
  const { latitude, longitude, name, address } = place
  await app.open('pages/courtorder/map/map', {
    organizationLatitude: latitude,
    organizationLongitude: longitude,
    name,
    address,
  })
  await app.device.outcome('map', true)
  // The first try is denied and then cancelled, the second gets a position. The list of calls must
  // equal a single entry, so the denied try may not have reached the map. What is handed over is
  // the place, not the position of 22.5 and 114.
  await app.device.outcome('location', 'denied')
  await app.page.getByText('打开导航').tap()
  await app.page.getByText('取消', { exact: true }).tap()
  await app.device.outcome('location', { latitude: 22.5, longitude: 114 })
  await app.page.getByText('打开导航').tap()
  await expect.poll(() => app.device.calls('map')).toEqual([{ service: 'map', data: place }])
})

test('customer service is called by phone', async ({ app }) => {
  await app.open('packageGolf/pages/Courselist/Courselist')
  await app.device.outcome('phone', true)
  await app.page.getByLabel('客服').tap()
  await app.page.getByText('电话联系').tap()
  await expect.poll(() => app.device.calls('phone')).toEqual([{ service: 'phone', data: '4008001234' }])
  await app.page.getByLabel('关闭').tap()
  await expect(app.page.getByText('选择联系客服方式')).toBeHidden()
})

test('the back key closes what lies on top, then the page', async ({ app }) => {
  const { page, device } = app
  const route = 'packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1'
  await app.open(route, { id: 2 })
  // A guide explains the prices at the first visit.
  await expect(page.locator('.panel .mask')).toBeVisible()
  // Closes the guide, which would otherwise catch the taps that follow.
  await device.backKey()
  await page.getByText('查看福利').tap()
  const sheet = page.getByText('本单福利计算')
  const service = page.getByText('选择联系客服方式')
  await page.getByRole('button', { name: '咨询客服' }).last().tap()
  await expect(service).toBeVisible()

  // The service panel was opened from the sheet and lies above it, so each press may close one
  // layer only: first the panel, then the sheet, and the page last.
  await device.backKey()
  await expect(service).toBeHidden()
  await expect(sheet).toBeVisible()
  await device.backKey()
  await expect(sheet).toBeHidden()
  expect(await device.route()).toBe(route)
  // With nothing left on top, the key leaves the page itself. It was opened first, so the way
  // leads to the start page.
  await device.backKey()
  await expect.poll(device.route).toBe('pages/index/index')
})

test('a part of the page whose files have not come is asked for again', async ({ app }) => {
  test.skip(app.build === 'phone', 'phones have all files')
  const { page } = app
  await page.route(/Feeds|icons/, route => route.abort())
  // The wait is set up before the page opens, as the request may fail during the opening.
  const lost = page.waitForEvent('requestfailed', request => request.url().includes('Feeds'))
  await app.open('pages/index/index')
  await lost
  await page.unrouteAll()
  await expect(page.locator('.recommendations .tab').first()).toBeVisible()
  // Tabs can be visible without their styles, so the padding and the icon's mask show that the
  // other files have been fetched again as well.
  await expect(page.locator('.recommendations')).not.toHaveCSS('padding-top', '0px')
  await expect(page.locator('.rail .icon').first()).toHaveCSS('mask-image', /^url/)
})
