/*
 * Checks the favourites list from two sides: the first test marks a course on its own page, the
 * second adds an article by direct backend requests. Both first show that the entry is absent
 * while another entry is visible, so a list that is empty or still loading cannot pass. Then the
 * entry must appear, and disappear once it is removed.
 */
import { asUser, doubleTap, expect, test } from './app'

const list = 'packageOther/pages/user/collect/index'

test('a course is marked, found among the favourites, and let go again', async ({ app }) => {
  const { page } = app
  await app.open(list)
  const course = page.getByText('云栖湖高尔夫俱乐部')
  await expect(page.getByText('海口鹿回溪高尔夫俱乐部')).toBeVisible()
  await expect(course).toHaveCount(0)

  // The guided tour of the course page has been seen.
  await app.store({ golfAroudTip: true })
  await app.open('packageGolf/pages/Courselist/Coursedetail/Coursedetail', { id: 1 })
  // 收藏 is also part of the label 取消收藏, so without the exact match this locator would find the
  // button in either state. Two quick taps must end as marked; if the second undid the first, the
  // wait for 取消收藏 would fail.
  await doubleTap(page.getByLabel('收藏', { exact: true }), 250)
  await page.getByText('收藏成功').waitFor()
  await expect(page.getByLabel('取消收藏')).toBeVisible()

  await app.open(list)
  await course.tap()
  await page.getByLabel('取消收藏').tap()
  await expect(page.getByLabel('收藏', { exact: true })).toBeVisible()
  await page.getByLabel('返回').last().tap()
  await expect(page.getByText('海口鹿回溪高尔夫俱乐部')).toBeVisible()
  await expect(course).toHaveCount(0)
})

test('an article is marked, found, and let go; following its college holds for all it has published', async ({
  app,
}) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000001')
  // Makes the start independent of what the user had marked before. The same pair of collectId and
  // type is added and removed again below.
  await ask('user/centre/deleteCollect', { collectId: 21, type: 4 })
  await app.open(list)
  await page.getByText('文章').tap()
  const article = page.getByText('把球放在离洞三步的地方')
  await expect(page.getByText('六岁以前玩就好')).toBeVisible()
  await expect(article).toHaveCount(0)

  await ask('user/centre/addCollect', { collectId: 21, type: 4 })
  // The page knows nothing of a change made through ask, so the test leaves the tab and returns to
  // get the list loaded again.
  await page.getByText('视频').tap()
  await page.getByText('文章').tap()
  await expect(article).toBeVisible()

  await expect(page.getByText('已关注')).toHaveCount(3)
  // One tap takes the count from 3 to 1: two of the entries share a college, and both must change,
  // not just the one tapped.
  await page.getByText('已关注').first().tap()
  await expect(page.getByText('已关注')).toHaveCount(1)
  await page.getByRole('tab', { name: '关注' }).tap()
  await expect(page.getByText('椰风湾青少年学院')).toBeVisible()
  await expect(page.getByText('云栖湖高尔夫学院')).toHaveCount(0)

  await ask('user/centre/deleteCollect', { collectId: 21, type: 4 })
  await page.getByRole('tab', { name: '收藏' }).tap()
  await expect(page.getByText('六岁以前玩就好')).toBeVisible()
  await expect(article).toHaveCount(0)
})
