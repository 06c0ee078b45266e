import { expect, test } from './app'

test('an article is liked, and the feed behind it shows it', async ({ app }) => {
  const { page } = app
  await app.open('packageCollege/pages/college/detail/index', { id: 1 })
  await page.getByRole('tab', { name: '球技提升' }).tap()
  const row = page.locator('.card', { hasText: '冬天打球前的十分钟热身' })
  const like = row.getByRole('button', { name: '点赞' })
  const likes = Number(await like.innerText())
  await row.getByText('冬天打球前的十分钟热身').tap()

  const inArticle = page.locator('.foot-bar').getByRole('button', { name: '点赞' })
  await expect(inArticle).toHaveText(String(likes))
  await inArticle.tap()
  await expect(inArticle).toHaveText(String(likes + 1))
  await page.getByRole('button', { name: '返回' }).last().tap()
  await expect(like).toHaveText(String(likes + 1))

  await like.tap()
  await expect(like).toHaveText(String(likes))
})
