/*
 * Checks that a like given inside an article reaches the feed behind it, that a search is
 * remembered, and that a post without text still opens. The feed and the article are two pages
 * showing one count, and going back must not leave an old number.
 */
import { expect, test } from './app'

test('an article is liked, and the feed behind it shows it', async ({ app }) => {
  const { page } = app
  await app.open('packageCollege/pages/college/detail/index', { id: 1 })
  await page.getByRole('tab', { name: '球技提升' }).tap()
  const row = page.locator('.card', { hasText: '冬天打球前的十分钟热身' })
  const like = row.getByRole('button', { name: '点赞' })
  // Read before the article is opened, as the number that both pages are measured against.
  const likes = Number(await like.innerText())
  await row.getByText('冬天打球前的十分钟热身').tap()

  const inArticle = page.locator('.foot-bar').getByRole('button', { name: '点赞' })
  await expect(inArticle).toHaveText(String(likes))
  await inArticle.tap()
  await expect(inArticle).toHaveText(String(likes + 1))
  await page.getByRole('button', { name: '返回' }).last().tap()
  // Nothing reloads the feed here, so the article's like has to be carried over to it.
  await expect(like).toHaveText(String(likes + 1))

  await like.tap()
  // Taken back from the feed this time, which shows that it knows about the like and not just the
  // number.
  await expect(like).toHaveText(String(likes))
})

test('a search is remembered, and each kind of what it finds has a tab', async ({ app }) => {
  const { page } = app
  await app.open('packageCollege/pages/search/index')
  const field = page.locator('input').last()
  await field.fill('推杆')
  await field.press('Enter')
  await expect(page.getByText('闻仲谦')).toBeVisible()
  await page.getByRole('tab', { name: '课程' }).tap()
  await expect(page.getByText('推杆只练三件事')).toBeVisible()
  // The coach was found by the same search, so his absence shows that the tab filters by kind.
  await expect(page.getByText('闻仲谦')).toHaveCount(0)
  await page.getByText('取消').last().tap()
  await expect(page.getByText('搜索历史')).toBeVisible()
  await expect(page.getByText('推杆', { exact: true })).toBeVisible()
})

test('a moment may be pictures alone', async ({ app }) => {
  await app.open('packageCollege/pages/realTime/details/index', { id: 48 })
  await expect(app.page.locator('.pictures .picture')).toHaveCount(2)
  await expect(app.page.getByText('没有找到这篇文章')).toHaveCount(0)
})
