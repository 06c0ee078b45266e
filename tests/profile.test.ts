import { expect, logIn, test } from './app'

test('each row of the profile is saved by itself, and a refused one shows what is kept', async ({ app }) => {
  const { page } = app
  const saved: object[] = []
  page.on('requestfinished', request => {
    if (!request.url().endsWith('/updateUserCard')) return
    const { mailbox, school, sex, isShow } = request.postDataJSON() as Record<string, unknown>
    saved.push({ mailbox, school, sex, isShow })
  })
  await app.open('packageOther/pages/user/personal2/index')
  const row = (name: string) => page.locator('.row', { hasText: name }).first()
  const done = page.getByRole('button', { name: '完成' })

  await row('邮箱').tap()
  await page.locator('.sheet input').fill('nowhere')
  await done.tap()
  await expect(page.getByText('请输入正确的邮箱')).toBeVisible()
  await expect(row('邮箱')).toContainText('golfer1001@mail.example')
  // It can be corrected.
  await expect(page.locator('.sheet input')).toHaveValue('nowhere')
  await app.device.backKey()

  // What was typed for another row is not taken over.
  await row('学校').tap()
  await done.tap()
  await row('性别').tap()
  await page.getByRole('button', { name: '女', exact: true }).tap()
  await page.getByText('在名片中展示真名').tap()
  await expect
    .poll(() => saved.slice(-4))
    .toEqual([{ mailbox: 'nowhere' }, { school: '' }, { sex: '1' }, { isShow: '1' }])

  // What never arrived does not stay.
  await page.route('**/user/centre/updateUserCard', route => route.abort(), { times: 1 })
  await row('车牌').tap()
  await page.locator('.sheet input').fill('粤B12345')
  await done.tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  await expect(row('车牌')).toContainText('请填写车牌号')

  await page.reload()
  await expect(row('性别')).toContainText('女')
  await expect(page.getByRole('radio', { name: '在名片中展示真名' })).toBeChecked()
})

test('a nickname is kept when the back key closes the page', async ({ app }) => {
  const { page, device, origin } = app
  await app.open('packageOther/pages/user/personal2/index')
  const field = page.locator('.nickname input')
  await field.fill('远山')
  // Nor does a bad moment of the line lose it.
  await page.route('**/updateNameHead', route => route.abort(), { times: 1 })
  await field.blur()
  await expect(page.getByText('网络错误')).toBeVisible()
  await device.backKey()
  await expect.poll(device.route).toBe('pages/index/index')
  await expect.poll(async () => (await logIn(origin, '13800000001')).userName).toBe('远山')
})

test.describe('who has checked in for a week', () => {
  test.use({ person: '13800000006' })

  test('goes on with the coin of the last day', async ({ app }) => {
    const { page } = app
    await app.open('packageOther/pages/user/checkin/index')
    await expect(page.getByText('已连续签到 7 天')).toBeVisible()
    await page.getByRole('button', { name: '第7天' }).tap()
    await expect(page.locator('.alert')).toContainText(/8\s*天.*50\s*积分/s)
  })
})
