/*
 * Plays what changes an account on the phone: saving an address, logging out, changing users,
 * closing the account and logging in by a staff code. Each test taps through the pages, and most
 * then read the phone's localStorage, because a page can look right while records of the user are
 * still stored. Where an answer must be late or refused, the route for it is set before the tap
 * that asks.
 */
import { expect, logIn, logInHere, openHome, test } from './app'

test('a new address is saved, shown and removed', async ({ app }) => {
  const { page } = app
  // Pages lower in the stack stay in the document, so the last one is the page on top. The locator
  // is resolved at each use and follows along as pages open and close.
  const shown = page.locator('uni-page').last()
  await app.open('packageOther/pages/user/setup/setup')
  await page.getByText('收货地址').tap()
  await page.getByText('添加收货地址').tap()

  const save = page.getByRole('button', { name: '保存' })
  await page.getByLabel('姓名').locator('input').fill('王立')
  await page.getByLabel('手机号码').locator('input').fill('13912345678')
  // Saved too early on purpose: without a region the form must refuse and say so.
  await save.tap()
  await expect(page.getByText('请选择所在地区')).toBeVisible()
  await page.getByText('请选择', { exact: true }).tap()
  // The wheels are not turned, so the picker hands over the region it starts with, which the card
  // shows below as 北京市.
  await page.locator('.uni-picker-container').last().getByText('完成').click()
  await page.getByLabel('详细地址').locator('input').fill('长安街 1 号')
  await save.tap()
  await page.getByText('确定', { exact: true }).tap()

  const card = shown.locator('.card', { hasText: '王立' })
  // The first three and the last four digits stay: 13912345678 becomes 139****5678.
  await expect(card).toContainText('139****5678')
  await expect(card).toContainText('北京市')
  // A parcel goes to one place.
  await expect(shown.getByRole('checkbox', { checked: true })).toHaveCount(1)

  await card.tap()
  await expect.poll(app.device.route).toBe('packageOther/pages/user/setup/addresslist/addresslist')
  await card.getByText('删除').tap()
  await page.getByText('确认删除').tap()
  await expect(card).toHaveCount(0)
  await expect(shown.locator('.card')).toHaveCount(2)
})

test('after logging out nothing of the user is left on the phone', async ({ app }) => {
  const { page } = app
  await app.open('pages/user/renew/user')
  // Two records that belong to the user, and the language, which must outlive the logout.
  await app.store({ userMaxPrice: 300, courtSearchHistory: ['云栖湖'], lang: 'zh-Hans' })
  await page.getByText('系统设置').tap()
  await page.getByText('退出登录').tap()
  await page.getByText('确认退出').tap()
  // The whole stack is compared, not just the top page: no page of the user may be left to go back
  // to.
  await expect
    .poll(() => app.device.pages().then(pages => pages.map(({ route }) => route)))
    .toEqual(['pages/index/index'])
  // Names and values end up in one text. Quotes inside a stored value are escaped there, so
  // "token" with its quotes looks for a record of that name.
  const kept = await app.phone(() => JSON.stringify({ ...localStorage }))
  for (const mine of ['陈志远', '云栖湖', 'person-man', '"token"', '"userId"']) expect(kept).not.toContain(mine)
  expect(kept).toContain('"lang"')
})

test('an answer that comes after logging out leaves nothing of the user either', async ({ app }) => {
  const { page } = app
  let answer = () => {}
  // The promise runs its function at once, so answer already releases the request when the route
  // is set. The route has to be there before the page opens and asks.
  const loggedOut = new Promise<void>(resolve => (answer = resolve))
  await page.route('**/json/userIndex', route => loggedOut.then(() => route.continue()))
  await app.open('pages/user/renew/user')
  await page.getByText('系统设置').tap()
  await page.getByText('退出登录').tap()
  const late = page.waitForResponse('**/json/userIndex')
  await page.getByText('确认退出').tap()
  // Only a missing token shows that the logout is through; an answer released earlier would not be
  // late.
  await expect.poll(() => app.phone(() => localStorage.getItem('token'))).toBeNull()
  answer()
  await (await late).finished()
  // The record is missing before the answer is handled, too, so a check without this pause could
  // pass too soon.
  await page.waitForTimeout(300)
  expect(await app.phone(() => localStorage.getItem('userName'))).toBeNull()
})

test('who logs in after the login of somebody else has ended finds nothing of him', async ({ app }) => {
  const { page } = app
  const tab = (name: string) => page.getByText(name, { exact: true }).last().tap()
  await openHome(app)
  await app.store({ courtSearchHistory: ['望雪台'] })
  // Both tabs are loaded for the first user, so that there is something of his that could be left
  // over.
  await tab('订单')
  await expect(page.getByText('碧岭山高尔夫 A场').first()).toBeVisible()
  await tab('福利/套餐')
  await expect(page.locator('.user')).toContainText('陈志远')
  await app.store({ token: 'ended' })
  await app.device.turn('hidden', 'visible')
  // With these calls failing, no fresh data can cover what is left of the first user. The code 500
  // stands in the body while the HTTP status stays 200, so watch counts no fault.
  await page.route(/getOrderList|getCouponList|userIndex/, route =>
    route.fulfill({ json: { code: 500, msg: '系统繁忙' } }),
  )
  await logInHere(page, '13800000002')
  await expect(page.locator('.user')).toContainText('林晓')
  await tab('订单')
  await expect(page.getByText('重新加载')).toBeVisible()
  await expect(page.getByText('碧岭山高尔夫 A场')).toHaveCount(0)
  expect(await app.phone(() => JSON.stringify({ ...localStorage }))).not.toContain('望雪台')
})

test('an account that the backend keeps stays logged in', async ({ app }) => {
  const { page } = app
  // The route set last is asked first, so the later answer(200) wins over answer(500).
  const answer = (code: number) =>
    page.route('**/user/centre/cancellation', route => route.fulfill({ json: { code, msg: '您还有未完结的订单' } }))
  const cancel = async () => {
    await page.getByText('注销账号').tap()
    await page.getByText('我要注销').tap()
    await page.getByText('确认注销').tap()
  }
  await app.open('packageOther/pages/user/setup/setup')
  await answer(500)
  await cancel()
  await expect(page.getByText('您还有未完结的订单')).toBeVisible()
  expect(await app.phone(() => localStorage.getItem('token'))).toBeTruthy()

  await answer(200)
  await cancel()
  // Once the backend has agreed, one more confirmation leads to the home page.
  await page.getByText('确认注销').tap()
  await expect.poll(app.device.route).toBe('pages/index/index')
  expect(await app.phone(() => localStorage.getItem('token'))).toBeNull()
})

test.describe('a scanned staff code', () => {
  test.use({ person: 'guest' })

  test('logs in only with a token that the backend knows, and who wants to', async ({ app, origin }) => {
    const { page } = app
    // Asks the backend directly for a valid token; the phone itself stays without a login.
    const { token } = await logIn(origin, '13800000002')
    // The code is encoded here as a part of the link, and urlOf encodes the whole link once more,
    // so the app has to decode twice.
    const open = (code: object) =>
      app.open('pages/user/renew/user', {
        q: `https://x.example/staff?info=${encodeURIComponent(JSON.stringify(code))}`,
      })
    await open({ token: 'invented', adminUserId: 7 })
    await expect(page.getByText('登录获取礼包')).toBeVisible()
    expect(await app.phone(() => localStorage.getItem('token'))).toBeNull()

    await open({ token, adminUserId: 7, latitude: '', longitude: '' })
    const question = page.getByText('登录「林晓」的账号？')
    await page.getByText('取消', { exact: true }).tap()
    await expect(question).toBeHidden()
    expect(await app.phone(() => localStorage.getItem('token'))).toBeNull()

    await open({ token, adminUserId: 7, latitude: '', longitude: '' })
    await expect(question).toBeVisible()
    // The exact text keeps the button apart from the question, which begins with the same word.
    await page.locator('.uni-modal').getByText('登录', { exact: true }).tap()
    await expect(page.getByText('林晓', { exact: true })).toBeVisible()
    await expect(page.getByText('登录获取礼包')).toBeHidden()
    expect(await app.phone(() => localStorage.getItem('sessionId'))).toContain('admin-7')
  })
})
