import { expect, logInHere, test } from './app'

test.use({ person: 'guest' })

test('a newcomer follows an invitation to the gift and the first booking', async ({ app }) => {
  const { page, device } = app
  const visit = page.waitForRequest(
    request => request.url().endsWith('addUserFrom') && !!request.postData()?.includes('1002'),
  )
  await app.open('packageOther/pages/new/index', { fromUserId: 1002 })
  await visit
  await app.store({ golfAroudTip: true })
  await logInHere(page, '13912345678')
  await page.getByText('登录成功').waitFor()

  await page.getByRole('tab', { name: '精选球场' }).tap()
  await page.getByText('云栖湖高尔夫俱乐部').tap()
  await page.getByText('首单立减50元').tap()
  await expect.poll(device.route).toBe('packageScore/pages/newcomerWelfare/newcomerWelfare')
  await page.goBack()

  await page.locator('.tile', { hasText: '周六' }).nth(1).tap()
  await page.locator('.teetime', { hasText: '07:00' }).locator('.price-row').first().tap()
  await page.getByText('使用券').first().tap()
  // The gift of the login.
  await page.getByRole('checkbox', { name: '￥50 无门槛' }).tap()
  await page.getByRole('button', { name: '确定', exact: true }).last().tap()
  await expect(page.locator('.totals')).toContainText('1130')
  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await expect(page.locator('uni-page', { hasText: '支付成功' })).toContainText(/云栖湖高尔夫.*1130/s)
})
