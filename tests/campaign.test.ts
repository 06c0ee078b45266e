/*
 * Checks that the selected tab follows both taps and scrolling, and that music stops once its page
 * is left.
 */
import { expect, test } from './app'

test('tabs follow the reader, and music ends with its page', async ({ app }) => {
  const { page, device } = app
  await app.open('packageScore/pages/winterActivity/winterActivity')
  const chosen = page.getByRole('tab').and(page.locator('.chosen'))
  await page.getByRole('tab', { name: '三亚地区' }).tap()
  await expect(page.getByText('三亚地区·南国风光')).toBeInViewport()
  await expect(chosen).toHaveText('三亚地区')
  // The pause keeps the wheel from competing with the scrolling that the tap began.
  await page.waitForTimeout(500)
  await page.mouse.wheel(0, -9000)
  await expect(chosen).toHaveText('当季热门')

  await page.getByRole('button', { name: '播放音乐' }).tap()
  await expect(page.getByRole('button', { name: '关闭音乐' })).toBeVisible()
  await page.getByRole('button', { name: '返回' }).tap()
  const acts = async () => (await device.calls('audio')).map(({ data }) => (data as { act: string }).act)
  // The stop has to come from leaving, as nobody taps 关闭音乐.
  await expect.poll(acts).toEqual(['play', 'stop'])
})
