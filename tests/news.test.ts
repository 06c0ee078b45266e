import type { Page } from '@playwright/test'
import { expect, test } from './app'

const toFoot = (page: Page) => page.evaluate(() => scrollTo(0, 99999))

test('an article opens from the news list, which keeps its place', async ({ app }) => {
  const { page } = app
  const pages: number[] = []
  page.on('request', request => {
    if (request.url().endsWith('search/news/list')) pages.push(request.postDataJSON().pageNum)
  })
  await app.open('pages/index/newsdetail/newsdetail')
  const cards = page.locator('.news-card')
  // Four entries would not fill the screen.
  await expect(cards).toHaveCount(8)

  const article = cards.filter({ hasText: '云南四城慢打攻略' })
  await article.scrollIntoViewIfNeeded()
  const place = await article.boundingBox()
  await article.tap()
  await expect(page.getByText('昆明松林间的球道')).toHaveClass(/rich-font/)
  await page.getByRole('button', { name: '返回' }).tap()
  await expect.poll(() => article.boundingBox()).toEqual(place)

  await toFoot(page)
  await expect(cards).toHaveCount(12)
  await toFoot(page)
  await expect(page.getByText('已经到底了哦~')).toBeVisible()
  expect(pages).toEqual([1, 2, 3, 4])
})

test('a post of the video channel counts as read once it has opened', async ({ app }) => {
  const { page, device } = app
  const read: unknown[] = []
  page.on('request', request => {
    if (request.url().endsWith('search/news/detail')) read.push(request.postDataJSON().id)
  })
  await app.open('pages/index/newsdetail/newsdetail')
  const post = page.locator('.news-card', { hasText: '上坡推杆总是短' })
  await device.outcome('videoChannel', 'fail')
  await post.tap()
  await expect.poll(() => device.calls('videoChannel')).toHaveLength(1)
  expect(read).toEqual([])
  await device.outcome('videoChannel', true)
  await post.tap()
  await expect.poll(() => read).toEqual([408])
})

test('web pages show web addresses only', async ({ app }) => {
  const { page } = app
  await app.open('pages/web/web', { id: 405 })
  await expect(page.frameLocator('iframe').getByText('三分钟从什么时候开始')).toBeVisible()
  await expect(page.locator('.uni-page-head__title')).toHaveText('新版规则问答：找球时间还是三分钟')

  await app.open('pages/web/web', { url: 'javascript:parent.document.title="x"//https://a.cn' })
  await expect(page.getByText('网页暂时打不开')).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(0)
})

test('the cities of a theme go on where they were, each once', async ({ app }) => {
  const { page, device } = app
  await app.open('packageOther/pages/regionTheme/regionTheme', { id: 5 })
  await expect(page.locator('.month.chosen')).toHaveText('4月')
  await expect(page.locator('.theme.chosen')).toHaveText('江南湖山')
  const cities = page.locator('.city .name')
  await expect(cities).toHaveText(['苏州', '杭州', '南京'])
  await toFoot(page)
  await expect(cities).toHaveText(['苏州', '杭州', '南京', '宁波', '上海'])

  await page.locator('.course').last().tap()
  await expect.poll(device.route).toBe('packageGolf/pages/Courselist/Coursedetail/Coursedetail')
  await page.goBack()
  await expect(cities).toHaveText(['苏州', '杭州', '南京', '宁波', '上海'])

  await page.getByText('12月').tap()
  await expect(page.locator('.theme.chosen')).toHaveText('海岛过冬')
  await expect(cities).toHaveText(['三亚', '万宁', '陵水'])
})

test('a topic of club culture leads to its articles', async ({ app }) => {
  const { page } = app
  await app.open('packageScore/pages/club/club')
  await page.getByRole('button', { name: '规则' }).tap()
  await expect(page.locator('.news-card')).toHaveCount(3)
  await page.getByText('球停在球车道上').tap()
  await expect(page.getByText('可以免罚抛球')).toBeVisible()
  await page.getByText('沙坑里这几个动作').tap()
  await expect(page.locator('video')).toHaveCount(1)
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page.getByText('可以免罚抛球')).toBeVisible()
})
