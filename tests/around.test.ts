/*
 * Drives the list of places around a golf course, with its tabs, its favourites and the way on to
 * a restaurant, and then a club's page with its AI tab. Slow and failing answers are staged with
 * page.route, while the expectations read the visible page and the route that the device reports.
 * Routes and listeners stand ready before the tap that needs them.
 */
import { expect, test } from './app'

const course = 'packageGolf/pages/Courselist/Coursedetail/Coursedetail'
const surroundings = 'packageScore/pages/hotelList/hotelList'

test('from a course to a restaurant near it', async ({ app }) => {
  const { page, device } = app
  await page.addInitScript(() => {
    // Init scripts run on about: pages too, where touching localStorage can throw, so the protocol
    // is looked at first.
    if (location.protocol !== 'about:') localStorage.setItem('golfAroudTip', '{"type":"boolean","data":true}')
  })
  await app.open(course, { id: 1 })
  await page.getByText('球会酒店、吃喝玩乐').tap()
  await expect.poll(device.route).toBe(surroundings)
  await expect(page.getByText('云栖湖高尔夫俱乐部').last()).toBeVisible()

  // Hotels that come late do not turn up among the restaurants.
  await page.route('**/search/golf/around', async route => {
    if (route.request().postDataJSON().type === 2) await new Promise(done => setTimeout(done, 600))
    await route.continue()
  })
  // The wait starts before the tap, or a quick answer could be missed. A request without a body
  // gives null for postDataJSON, hence the ?.
  const hotels = page.waitForResponse(answer => answer.request().postDataJSON()?.brandGrade === 'Upscale')
  await page.getByText('Upscale（高端）').tap()
  await page.getByRole('tab', { name: '美食' }).tap()
  await expect(page.getByText('云栖湖畔小馆')).toBeVisible()
  await hotels
  // A count of zero passes at once, so it proves something here because the late hotels have
  // arrived and had 200 ms to be drawn.
  await page.waitForTimeout(200)
  await expect(page.locator('.restaurant').first()).toBeVisible()
  await expect(page.locator('.hotel')).toHaveCount(0)

  await page.getByText('云栖湖畔小馆').tap()
  await expect.poll(device.route).toBe('packageScore/pages/restaurantDetails/restaurantDetails')
  await expect(page.locator('uni-page').last()).toContainText('云栖湖畔小馆')
})

test('a place near a course is a favourite only once the backend says so', async ({ app }) => {
  const { page } = app
  await app.open(surroundings, { id: 1011, name: { title: 'A & B #1' } })
  await expect(page.getByText('A & B #1')).toBeVisible()
  const mark = page.getByRole('button', { name: '收藏' }).first()
  // With times: 1 the first tap fails and the second one, on the same button, reaches the backend.
  await page.route('**/aroundShouChang', route => route.fulfill({ json: { code: 500, msg: '忙' } }), { times: 1 })
  await mark.tap()
  await page.getByText('收藏失败').waitFor()
  await expect(page.getByRole('button', { name: '取消收藏' })).toHaveCount(0)
  await mark.tap()
  await expect(page.getByRole('button', { name: '取消收藏' })).toHaveCount(1)
})

test('a club that says nothing about itself shows its facts, and the AI is asked about it once', async ({ app }) => {
  const { page, device } = app
  const questions: string[] = []
  page.on('websocket', socket => socket.on('framesent', ({ payload }) => questions.push(String(payload))))
  await app.open('packageScore/pages/courtOverview/courtOverview', { golfId: 16, id: 1161 })
  await page.getByText('预定球场').waitFor()
  await page.getByText('美食', { exact: true }).tap()
  expect(questions).toEqual([])

  await page.getByText('DeepSeek').tap()
  await page.getByText('怎么安排').waitFor()
  await page.getByText('周边玩乐').waitFor()
  // Filtering by the club's name leaves other frames on the socket out of the count.
  expect(questions.filter(question => question.includes('球会名称 东莞半山晴高尔夫俱乐部英文名称 '))).toHaveLength(1)
  await expect(page.locator('.chosen', { hasText: '美食' })).toBeVisible()

  await page.getByText('预定', { exact: true }).tap()
  await expect.poll(device.route).toBe(course)
  await expect(page.locator('uni-page').last()).toContainText('东莞半山晴高尔夫俱乐部')
})
