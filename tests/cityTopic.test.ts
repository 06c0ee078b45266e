/*
 * Follows a traveller from the home page through a city's guide to a restaurant and its map, and
 * then watches the AI tab of a restaurant. Both tests switch tabs while an answer is under way:
 * late hotels must not appear under food, and coming back to the AI must not ask again.
 */
import { expect, openHome, test } from './app'

test('from the home page to a city, its guide, a restaurant, and the way there', async ({ app }) => {
  const { page, device } = app
  await openHome(app)
  await page.locator('.topic').filter({ hasText: '大理' }).tap()
  await expect(page.getByText('大理球场榜')).toBeVisible()

  await page.getByText('行前攻略').tap()
  await page.getByText('目录').tap()
  await page.locator('.contents').getByText('带多少钱').tap()
  await expect(page.locator('.contents')).toHaveCount(0)
  await expect(page.getByText('球童小费')).toBeInViewport()
  await page.getByLabel('返回').tap()

  // Hotels that come late do not turn up among the restaurants.
  await page.route('**/search/hotel/list', async route => {
    await new Promise(done => setTimeout(done, 500))
    await route.continue()
  })
  // Set up before the tab is tapped, so that awaiting it later proves the delayed answer has come
  // in.
  const hotels = page.waitForResponse('**/search/hotel/list')
  await page.getByRole('tab', { name: 'vu酒店' }).tap()
  await page.getByRole('tab', { name: '地道美食' }).tap()
  await expect(page.getByText('风起湖白族院')).toBeVisible()
  await hotels
  await expect(page.getByText('Top 1', { exact: true })).toHaveCount(0)

  await page.getByText('风起湖白族院').tap()
  await page.getByText('导航到这里').tap()
  expect(await device.calls('map')).toMatchObject([{ data: { name: '风起湖白族院' } }])
})

test('a restaurant asks the AI once, and shows nothing else while the answer comes', async ({ app }) => {
  const { page } = app
  const asked: string[] = []
  page.on('websocket', socket => {
    // Other sockets are passed over, so asked holds the questions to the AI and nothing else.
    if (!socket.url().includes('deepSeek')) return
    socket.on('framesent', ({ payload }) => asked.push(JSON.parse(String(payload)).key))
  })
  const open = (name: string) => page.getByRole('tab', { name }).tap()
  await app.open('packageScore/pages/restaurantDetails/restaurantDetails', { id: 1 })
  await expect(page.getByText('店长说品牌')).toBeVisible()
  expect(asked).toEqual([])

  await open('DeepSeek')
  await expect(page.getByText('加入行程')).toBeHidden()
  // Leaving the tab in the middle of the answer is the point: the return must pick up the same
  // question.
  await open('精选菜式')
  await expect(page.getByText('加入行程')).toBeVisible()
  await open('DeepSeek')
  await expect(page.getByText('大家还喜欢')).toBeVisible({ timeout: 10_000 })
  // One entry means one question, and it has to begin with the restaurant's name and carry an
  // address.
  expect(asked).toEqual([expect.stringMatching(/^餐厅名称 海棠湾渔家灶.*地址 /)])
})
