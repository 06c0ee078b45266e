import { asUser, expect, test } from './app'

const user = 'packageOther/pages/user'

test('a game that is deleted from the history leaves the calendar, too', async ({ app }) => {
  const { page } = app
  await app.open(`${user}/calendar/index`)
  await expect(page.getByText('进行中')).toBeVisible()

  await app.open(`${user}/history/index`)
  const running = page.locator('.game', { hasText: '比赛进行中' })
  await expect(running).toHaveCount(1)
  await running.getByLabel('删除').tap()
  await page.getByText('确认删除').tap()
  await expect(running).toHaveCount(0)
  expect(await app.device.route()).toBe(`${user}/history/index`)

  await app.open(`${user}/calendar/index`)
  await expect(page.getByText('这一天没有球局')).toBeVisible()
})

test('the company is edited where the profile shows it', async ({ app }) => {
  const { page } = app
  const field = page.getByLabel('公司').locator('input')
  const save = page.getByText('保存')
  await app.open(`${user}/personal2/index`)
  await page.getByText('公司', { exact: true }).tap()
  await field.fill('A&B 100%设计')
  let answer = () => {}
  await page.route('**/updateUserCard', route => void (answer = () => void route.continue()))
  await page.route('**/getUserCardInfo', () => {})
  await save.tap()
  await expect(save).toHaveCSS('opacity', '0.5')
  answer()
  // The profile knows it before it has loaded again.
  await page.getByText('A&B 100%设计').tap()
  await expect(field).toHaveValue('A&B 100%设计')
  await expect(save).toHaveCSS('opacity', '1')
})

test('a partner who has been added for an invitation is not added again', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000001')
  await app.open(`${user}/addPlayer/addPlayer`)
  await page.getByLabel('用户姓名').locator('input').fill('新球友')
  await app.device.outcome('share', true)
  await page.getByText('邀请加入').tap()
  await page.locator('uni-modal').getByText('确定').tap()
  await page.getByText('保存', { exact: true }).tap()
  await page.getByText('保存成功').waitFor()
  const { data } = await ask<{ name: string }[]>('user/centre/getLinkManList', { key: '新球友' })
  expect(data).toHaveLength(1)
})

test.describe('a question that only the phone’s back key answers', () => {
  test.skip(({ build }) => build === 'browser', 'browsers have no such key')
  test.use({ person: '13800000016' })

  test('has been answered with no', async ({ app }) => {
    const { page, device } = app
    await app.open('packageScore/pages/today/index', { golfId: 1 })
    await page.locator('.game', { hasNotText: '私密球局' }).first().tap()
    await expect(page.getByText('需要隐身访问记分卡吗？')).toBeVisible()
    await device.backKey()
    await expect(page.getByText('需要隐身访问记分卡吗？')).toBeHidden()
    expect(await device.opened()).toEqual([])
    expect(await device.route()).toBe('packageScore/pages/today/index')
  })
})
