import { addDays, today, weekday } from '../src/rules/days'
import { expect, logInHere, test, type App } from './app'

const list = 'packageGolf/pages/Courselist/Courselist'
const detail = 'packageGolf/pages/Courselist/Coursedetail/Coursedetail'

/** The next day of the coming week with that name; tee times begin tomorrow. */
const next = (name: string) =>
  [1, 2, 3, 4, 5, 6, 7].map(days => addDays(today(), days)).find(day => weekday(day) === name)!
const tile = ({ page }: App, date: string) =>
  page
    .locator('.tile', { hasText: weekday(date) })
    .filter({ has: page.getByText(String(Number(date.slice(8))), { exact: true }) })
const card = ({ page }: App, begin: string) => page.locator('.teetime', { hasText: begin })

test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    if (location.protocol !== 'about:') localStorage.setItem('golfAroudTip', '{"type":"boolean","data":true}')
  }),
)

test('from the list through a course to the order of exactly what was tapped', async ({ app }) => {
  const { page, device } = app
  await app.open(list)
  await page.getByText('碧岭山高尔夫球会').tap()
  await page.getByRole('tab', { name: 'B场' }).tap()
  const sunday = next('周日')
  await tile(app, sunday).tap()
  await card(app, '10:30').getByText('会员').tap()

  await expect.poll(device.route).toBe('packageScore/pages/courseOrder/courseOrder')
  const { options } = (await device.pages()).at(-1)!
  const { offer, ...place } = options
  expect(place).toEqual({ subId: '1022', date: sunday, index: '0', index31: '1', userRole: '2' })
  expect(JSON.parse(offer)).toMatchObject({ remark: '上午场 18洞', timeBegin: '10:30' })
})

test('answers that come late are never shown for another day or course', async ({ app }) => {
  const { page } = app
  const [sunday, monday] = [next('周日'), next('周一')]
  await app.open(detail, { id: 2 })
  await expect(card(app, '07:00')).toBeVisible()

  // Only on weekends the morning has a second window.
  await page.route('**/getOneDayGolfTtimeNew', async route => {
    if (route.request().postDataJSON().date === sunday) await new Promise(done => setTimeout(done, 800))
    await route.continue()
  })
  const lateAnswer = async () => {
    await page.waitForResponse(answer => answer.request().postData()?.includes(sunday) ?? false)
    await page.waitForTimeout(300)
  }
  const sundays = lateAnswer()
  await tile(app, sunday).tap()
  await tile(app, monday).tap()
  await sundays
  await expect(card(app, '07:00')).toBeVisible()
  await expect(card(app, '10:30')).toBeHidden()

  // The other course has not told its days yet: nothing can be booked there.
  await page.route('**/getGolfTtime', () => {})
  const again = lateAnswer()
  await tile(app, sunday).tap()
  await page.getByRole('tab', { name: 'B场' }).tap()
  await again
  await expect(page.locator('.teetime')).toHaveCount(0)
})

test('a day that cannot be loaded offers nothing to book until it is tried again', async ({ app }) => {
  const { page } = app
  await app.open(detail, { id: 2 })
  await expect(card(app, '07:00')).toBeVisible()
  await page.route('**/getOneDayGolfTtimeNew', route => route.abort())
  await tile(app, next('周一')).tap()
  await expect(page.locator('.teetime')).toHaveCount(0)
  await page.getByText('预约球位').tap()
  await expect(page.getByText('选择联系客服方式')).toBeVisible()
  await page.getByRole('button', { name: '关闭' }).tap()
  await page.unroute('**/getOneDayGolfTtimeNew')
  await page.getByText('重新加载').tap()
  await expect(card(app, '07:00')).toBeVisible()
})

test('a club without courses offers nothing to book, and waits for nothing', async ({ app }) => {
  const { page } = app
  await page.route('**/getGolfParent', async route => {
    const answer = await (await route.fetch()).json()
    await route.fulfill({ json: { ...answer, data: { ...answer.data, branchVOS: [] } } })
  })
  await app.open(detail, { id: 2 })
  await expect(page.locator('.games')).toBeVisible()
  await expect(page.getByText('预约球位')).toBeHidden()
  await expect(page.locator('.blank')).toHaveCount(0)
})

test('the list asks for what its controls say, page by page', async ({ app }) => {
  const { page, device } = app
  const asked = async (act: () => Promise<unknown>) => {
    const request = page.waitForRequest('**/search/golf/golfList')
    await act()
    const { sort, country, pageNum } = (await request).postDataJSON()
    return { sort, country, pageNum }
  }
  expect(await asked(() => app.open(list))).toEqual({ sort: 1, country: 0, pageNum: 1 })
  await expect(page.locator('.course')).toHaveCount(10)
  expect(await asked(() => page.mouse.wheel(0, 20000))).toEqual({ sort: 1, country: 0, pageNum: 2 })
  await expect(page.locator('.course')).toHaveCount(20)
  await page.getByLabel('回到顶部').tap()

  expect(await asked(() => page.getByRole('button', { name: '亚太甄选' }).tap())).toEqual({
    sort: 6,
    country: -1,
    pageNum: 1,
  })
  await expect(page.locator('.course', { hasText: '普吉' })).toBeVisible()
  expect(await asked(() => page.getByText('精选球场').tap())).toEqual({ sort: 1, country: -1, pageNum: 1 })

  await device.outcome('location', 'denied')
  await page.getByText('距离最近').tap()
  await page.getByText('取消', { exact: true }).tap()
  await device.outcome('location', { latitude: 18.25, longitude: 109.51 })
  expect(await asked(() => page.getByText('距离最近').tap())).toEqual({ sort: 2, country: -1, pageNum: 1 })
  expect(await asked(() => page.getByRole('tab', { name: '国内' }).tap())).toEqual({ sort: 1, country: 0, pageNum: 1 })
})

test.describe('a guest with a link', () => {
  test.use({ person: 'guest' })

  test('logs in and sees prices less the coupon', async ({ app }) => {
    const { page } = app
    await app.open(detail, { id: 1, fromUserId: 1002 })
    const price = card(app, '07:00').locator('.price-row').first()
    await expect(price).toContainText('预订')
    await expect(price).not.toContainText('已省')
    await logInHere(page, '13800000001')
    await expect(price).toContainText('已省￥50')
  })

  test('finds the coupon on the cards of every list', async ({ app }) => {
    const { page } = app
    await app.open(list)
    const saved = page.getByText('已省￥')
    await expect(saved.first()).toContainText('已省￥0')
    await logInHere(page, '13800000001')
    await expect(saved.first()).toContainText('已省￥50')
  })
})
