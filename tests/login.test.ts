import { expect, logInHere, test } from './app'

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
  await page.getByLabel('验证码').locator('input').fill('0000')
  await enter.tap()
  await expect(page.getByText('验证码错误，请重新输入')).toBeVisible()

  await page.getByLabel('验证码').locator('input').fill('1234')
  const gift = page.waitForRequest('**/search/index/addUserGet')
  await enter.tap()
  await gift
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(enter).toBeHidden()
  const left = await page.evaluate(() =>
    ['token', 'userNoLoginCode', 'toLogin'].map(key => !!localStorage.getItem(key)),
  )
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
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(page.getByText('登录获取礼包')).toBeHidden()
})

test('what was refused for want of a login loads after it', async ({ app }) => {
  const { page } = app
  await page.route('**/user/centre/getProblemList', route => route.fulfill({ json: { code: 600 } }), { times: 1 })
  await app.open('packageOther/pages/user/commonproblem/commonproblem', { type: 1 })
  await expect(page.getByText('登录后就能看到这里的内容')).toBeVisible()
  await logInHere(page, '13800000002')
  await expect(page.getByText('Q', { exact: true }).first()).toBeVisible()
})
