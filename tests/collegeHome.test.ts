/*
 * Looks at the college home page as three kinds of visitor see it: somebody who follows nobody
 * yet, somebody in a city with colleges, and somebody in a city without any. The first test
 * follows a college under one tab and expects its posts under another. Sharing is checked by the
 * data handed to the device, not by anything on the screen.
 */
import { expect, test } from './app'

const home = 'packageCollege/pages/index/index'

test.describe('somebody new', () => {
  // A different user than in the other tests, because the tab for followed colleges has to start
  // out empty.
  test.use({ person: '13800000005' })

  test('follows a college from its training plan, finds what it publishes, and likes it', async ({ app }) => {
    const { page, device } = app
    await app.open(home)
    // It opens where the training camps are told of.
    await expect(page.getByRole('tab', { name: '精选' })).toHaveClass(/chosen/)

    await page.getByRole('tab', { name: '关注' }).tap()
    await page.getByText('去精选看看').tap()
    await page.getByText('+ 关注').first().tap()
    await expect(page.getByText('已关注').first()).toBeVisible()

    await page.getByRole('tab', { name: '关注' }).tap()
    // The same post may also sit in a tab that is hidden, so only a visible row is taken.
    const row = page.locator('.row', { hasText: '推杆总是短' }).locator('visible=true')
    await expect(row).toContainText('云栖湖高尔夫学院')
    const like = row.getByLabel('点赞')
    // Likes are compared with the number found, up by one and back again, so the test depends on
    // no fixed count.
    const before = Number(await like.innerText())
    await like.tap()
    await expect(like).toHaveText(String(before + 1))
    await like.tap()
    await expect(like).toHaveText(String(before))

    await device.outcome('share', true)
    await row.getByText('分享').tap()
    await page.getByText('分享给微信好友').tap()
    // Taking the first call apart fails if nothing was shared.
    const [{ data }] = await device.calls('share')
    expect(data).toMatchObject({ title: expect.stringContaining('推杆总是短') })
  })
})

test('a college that is not on the platform yet is told so', async ({ app }) => {
  const { page, device } = app
  await app.open(home)
  // The city is stored while the app is open, and the page is then opened again so that it reads
  // the new value.
  await app.store({ locationCity: '深圳' })
  await app.open(home)
  await expect(page.getByRole('tab', { name: '精选' })).toHaveClass(/chosen/)
  await page.getByRole('tab', { name: '深圳' }).tap()
  await expect(page.locator('.venue', { hasText: 'Tellmoor体验学院' })).toContainText('样板')

  await device.outcome('share', true)
  await page.locator('.venue', { hasText: '碧岭山青少年学院' }).getByText('通知商家').tap()
  const [{ data }] = await device.calls('share')
  expect(data).toMatchObject({ path: '/packageGolf/pages/Showcase/quotation/quotation' })
})

test('a city without a college leads on to the chosen classes', async ({ app }) => {
  const { page } = app
  await page.route('**/search/college/list', route => route.fulfill({ json: { code: 200, data: { records: [] } } }))
  await app.open(home)
  await expect(page.getByRole('tab', { name: '精选' })).toHaveClass(/chosen/)
  // The first tab stands for the city, whatever its name; with no records it has to offer the way
  // to 精选.
  await page.getByRole('tab').first().tap()
  await page.getByText('去精选看看').tap()
  await expect(page.getByText('精选训练计划')).toBeVisible()
})
