import { expect, test } from './app'

test.describe('a guest', () => {
  test.use({ person: 'guest' })

  test('reads the agreement before logging in, and nothing in it runs', async ({ app }) => {
    const { page } = app
    const content = '<p onclick="taken=1">第一条</p><img src="x" onerror="taken=1"><script>taken=1</script>'
    await page.route('**/user/centre/getUserAgreement', route =>
      route.fulfill({ json: { code: 200, data: { type: 1, content } } }),
    )
    await app.open('')
    await page.getByText('《用户服务协议》').tap()
    await page.getByText('第一条').tap()
    expect(await page.evaluate(() => 'taken' in globalThis)).toBe(false)
    await page.goBack()
    await expect(page.getByText('登录获取礼包')).toBeVisible()
  })
})

test('a session that has ended asks for a login where the user is', async ({ app }) => {
  const { page } = app
  await app.open('pages/order/order')
  await expect(page.getByText('登录获取礼包')).toBeHidden()
  await app.store({ token: 'ended' })
  await page.reload()
  await expect(page.getByText('登录获取礼包')).toBeVisible()
})

test('an address without a page leads to the start page', async ({ app }) => {
  await app.open('pages/gone/gone')
  await expect.poll(app.device.route).toBe('pages/index/index')
})
