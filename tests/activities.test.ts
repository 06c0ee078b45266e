/*
 * Plays the sign-up for games for points and the tabs of a campaign page. Sign-ups are followed
 * through the dialog to the page they open, and back. Two tests meddle with an answer, one by
 * holding it back and one by aborting it, to see what the page does without it.
 */
import { expect, test } from './app'

test('who signs up for a game for points creates a game and finds a place in the ranking', async ({ app }) => {
  const { page, device } = app
  await app.open('packageOther/pages/activity/integralrank/index')
  await page.getByText('去报名').tap()
  await page.getByText('立即参与').tap()
  const dialog = page.locator('uni-modal')
  await expect(dialog).toContainText('报名成功')
  await dialog.getByText('确定').tap()
  await expect.poll(device.route).toBe('packageScore/pages/addGame/addGame')
  await page.goBack()
  await expect(page.locator('.me')).toContainText('陈志远')
  // Demands a number, so a row without a place fails.
  await expect(page.locator('.place')).toContainText(/\d+名/)

  // Refused the second time, which leads nowhere.
  await app.open('packageOther/pages/activity/signupdetail/index', { id: 1 })
  // Relies on the sign-up above: the world is new for each test, so a refusal needs both in the
  // same one.
  await page.getByText('立即参与').tap()
  await expect(page.locator('uni-toast')).toContainText('已报名')
  expect(await device.route()).toBe('packageOther/pages/activity/signupdetail/index')
})

test('a sign-up that is answered late leaves the page alone that the user has gone to', async ({ app }) => {
  const { page, device } = app
  let answer = () => {}
  await page.route('**/addActivityGameUserDTO', async route => {
    // The way to release the request exists only once the request has reached this route. The test
    // therefore waits for it before leaving the page; until then answer does nothing.
    await new Promise<void>(resolve => (answer = resolve))
    await route.continue()
  })
  await app.open('packageOther/pages/activity/signupdetail/index', { id: 2 })
  const asked = page.waitForRequest('**/addActivityGameUserDTO')
  await page.getByText('立即参与').tap()
  await asked
  await page.getByText('积分榜').tap()
  await expect.poll(device.route).toBe('packageOther/pages/activity/integralrank/index')
  answer()
  await expect(page.locator('uni-toast')).toContainText('报名成功')
  // The toast may show on any page, but the dialog would lead away from where the user is now.
  await expect(page.locator('uni-modal')).toBeHidden()
})

test('the tabs of a campaign lead to its parts and follow the page', async ({ app }) => {
  const { page, device } = app
  // An aborted request has no response, and watch skips the browser's own message about it, so the
  // test does not fail for it.
  await page.route('**/travel/project/activityList', route => route.abort())
  await app.open('packageScore/pages/activityModel/activityModel')
  const chosen = page.locator('.tab.chosen')
  // News come although the routes have failed.
  await page.getByRole('tab', { name: '最新资讯' }).tap()
  await expect(page.locator('.news-card').first()).toBeInViewport()
  await expect(chosen).toHaveText('最新资讯')
  await page.waitForTimeout(700)
  // No tab is tapped here: the mark has to move because the page has been scrolled.
  await page.evaluate(() => scrollTo(0, 0))
  await expect(chosen).toHaveText('热卖行程')
  await page.getByText('去购买').first().tap()
  await expect.poll(device.route).toBe('packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1')
})
