import { samples } from '../standin/world/samples'
import { expect, logInHere, openHome, test } from './app'

test.use({ person: 'guest' })

test('a new phone number logs in with a code and finds the start page behind the sheet', async ({ app }) => {
  const { page } = app
  await app.open('pages/index/index')
  const enter = page.getByText('登录获取礼包')

  await enter.tap()
  await expect(page.getByText('请先阅读并同意协议')).toBeVisible()
  await page.getByText('已阅读并同意').tap()
  await page.getByLabel('手机号').locator('input').fill('13912345678')
  await page.getByText('获取验证码').tap()
  await expect(page.getByText('秒后重新获取')).toBeVisible()
  await page.getByLabel('验证码').locator('input').fill('0000')
  await enter.tap()
  await expect(page.getByText('验证码错误，请重新输入')).toBeVisible()
  const another = page.waitForRequest('**/app/loginCode')
  await page.getByText('获取验证码').tap()
  await another

  await page.getByLabel('验证码').locator('input').fill('1234')
  const gift = page.waitForRequest('**/search/index/addUserGet')
  await enter.tap()
  await gift
  await page.getByText('登录成功').waitFor()
  await expect(enter).toBeHidden()
  const left = await app.phone(() => ['token', 'userNoLoginCode', 'toLogin'].map(key => !!localStorage.getItem(key)))
  expect(left).toEqual([true, false, false])
})

test('who has a token is logged in, even when the gift cannot be asked for', async ({ app }) => {
  const { page } = app
  await app.open('pages/index/index')
  await page.getByText('已阅读并同意').tap()
  await page.route('**/search/index/getUserIsGet', route => route.abort())
  await page.getByLabel('手机号').locator('input').fill('13800000002')
  await page.getByLabel('验证码').locator('input').fill('1234')
  await page.getByText('登录获取礼包').tap()
  await page.getByText('登录成功').waitFor()
  await expect(page.getByText('登录获取礼包')).toBeHidden()
})

for (const route of ['pages/index/index', 'pages/order/order'])
  test(`who looks up the code in another app comes back to his number: ${route}`, async ({ app }) => {
    const { page } = app
    await openHome(app)
    await app.open(route)
    const number = page.getByLabel('手机号').locator('input')
    await number.fill('13800000002')
    await page.getByText('获取验证码').tap()
    await expect(page.getByText('秒后重新获取')).toBeVisible()
    await page.getByText('《用户服务协议》').tap()
    await expect.poll(app.device.route).toBe('pages/agreement/agreement')
    await page.goBack()
    await expect.poll(app.device.route).toBe(route)
    const visit = page.waitForResponse('**/user/centre/addUserFrom')
    await app.device.turn('hidden', 'visible')
    await visit
    await expect(page.getByText('秒后重新获取')).toBeVisible()
    await expect(number).toHaveValue('13800000002')
    await page.getByText('已阅读并同意', { exact: true }).tap()
    await page.getByLabel('验证码', { exact: true }).locator('input').fill('1234')
    await page.getByText('登录获取礼包').tap()
    await page.getByText('登录成功').waitFor()
    await expect(page.getByText('登录获取礼包')).toBeHidden()
  })

test.describe('a login that has ended without a word', () => {
  test.use({ person: '13800000001', scene: 'loginsEnd' })

  test('is made anew where its want is felt', async ({ app }) => {
    const { page } = app
    const sheet = page.getByText('登录获取礼包')
    await app.open('pages/order/order')
    await app.store({ token: 'ended' })
    await app.open('pages/order/order')
    await page.getByLabel('关闭').tap()
    await expect(sheet).toBeHidden()
    await page.getByRole('button', { name: '登录', exact: true }).tap()
    await logInHere(page, '13800000001')
    await expect(page.locator('.card').first()).toBeVisible()

    await app.open('packageOther/pages/user/opinion/index')
    await app.store({ token: 'ended', toLogin: '1' })
    await page.locator('textarea').fill('订单页加载慢')
    await page.getByText('提交', { exact: true }).tap()
    await expect(sheet).toBeVisible()
  })

  test('keeps nobody from the tee time that he was invited to', async ({ app }) => {
    const { page } = app
    const { code: orderCode } = samples.teeTimeToPay
    await app.open('pages/order/order')
    await app.store({ token: 'ended' })
    await app.open('packageScore/pages/courseOrder/courseOrder', { orderCode })
    await logInHere(page, '13800000001')
    await expect(page.locator('.player').first()).toBeVisible()
    await expect(page.locator('uni-modal')).toBeHidden()
  })
})

test('what was refused for want of a login loads after it', async ({ app }) => {
  const { page } = app
  await page.route('**/user/centre/getProblemList', route => route.fulfill({ json: { code: 600 } }), { times: 1 })
  await app.open('packageOther/pages/user/commonproblem/commonproblem', { type: 1 })
  await expect(page.getByText('登录后就能看到这里的内容')).toBeVisible()
  await logInHere(page, '13800000002')
  await expect(page.getByText('Q', { exact: true }).first()).toBeVisible()
})

test('a guest who closes the login looks around, and is asked again where it matters', async ({ app }) => {
  const { page, device } = app
  await openHome(app)
  const sheet = page.getByText('登录获取礼包')
  await page.getByLabel('关闭').tap()
  await expect(sheet).toBeHidden()
  for (const tab of ['福利/套餐', '订单', '我的']) {
    await page.getByRole('tab', { name: tab }).tap()
    await expect(page.getByText('登录后就能看到这里的内容')).toBeVisible()
  }

  await page.getByRole('tab', { name: '首页' }).tap()
  const visit = page.waitForResponse('**/user/centre/addUserFrom')
  await page.getByText('高尔夫订场').tap()
  await visit
  await page.getByText('云栖湖高尔夫俱乐部').last().tap()
  await expect.poll(device.route).toContain('Coursedetail')
  await expect(page.getByLabel('收藏')).toBeVisible()
  await expect(sheet).toBeHidden()
  await page.getByLabel('收藏').tap()
  await expect(sheet).toBeVisible()
  await device.backKey()
  await expect(sheet).toBeHidden()
  expect(await device.route()).toContain('Coursedetail')
})

test('who logs in by e-mail through customer service finds his own page behind it', async ({ app }) => {
  const { page } = app
  await app.open('packageGolf/pages/Courselist/Coursedetail/Coursedetail', { id: 1 })
  await page.getByLabel('关闭').tap()
  await page.locator('.tour').tap()
  await page.getByLabel('客服').tap()
  await page.getByText('用邮箱登录').tap()
  await page.getByLabel('邮箱').locator('input').fill('golfer1001@mail.example')
  await page.getByText('已阅读并同意').tap()
  const own = page.waitForResponse('**/user/centre/json/userIndex2')
  await page.getByText('登录获取礼包').tap()
  expect((await (await own).json()).data.name).toBe('陈志远')
  await expect(page.getByText('电话联系')).toBeVisible()
})

test('a shared scorecard is watched without a login', async ({ app }) => {
  const { page } = app
  await app.open('packageScore/pages/gameDetail2/gameDetail2', { matchCode: samples.gameOn.code })
  await expect(page.getByText('围观').first()).toBeVisible()
  await expect(page.getByText('登录获取礼包')).toBeHidden()
})

test.describe('a new iPhone', () => {
  test.use({ phone: 'os=ios' })

  test('asks for consent once, before anything else, and then for the login', async ({ app }) => {
    test.skip(app.build === 'browser', 'Android and browsers ask by themselves')
    const { page, device } = app
    await app.open('pages/index/index')
    await page.getByText('不同意', { exact: true }).tap()
    await expect(page.getByText('同意后才能使用')).toBeVisible()
    await page.getByText('《隐私政策》').first().tap()
    await expect.poll(device.route).toBe('pages/agreement/agreement')
    await page.goBack()
    await page.getByText('同意', { exact: true }).last().tap()
    await expect(page.getByText('登录获取礼包')).toBeVisible()
  })
})
