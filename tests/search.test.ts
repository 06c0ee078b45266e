import type { Page } from '@playwright/test'
import { expect, tapQuickly, test } from './app'

const home = 'packageScore/pages/homeSearch/homeSearch'

/** What an endpoint is asked, call by call. */
function bodies(page: Page, path: string) {
  const asked: Record<string, unknown>[] = []
  page.on('request', request => {
    if (request.url().endsWith(path)) asked.push(request.postDataJSON() as Record<string, unknown>)
  })
  return asked
}

/** Holds back the answers about one keyword until all others are there. */
const late = (page: Page, path: string, keyword: string) =>
  page.route(`**/${path}`, async route => {
    if (JSON.stringify(route.request().postDataJSON()).includes(`"${keyword}"`)) await page.waitForTimeout(1500)
    await route.continue()
  })

test('a search can be found again', async ({ app }) => {
  const { page } = app
  await app.open('pages/course/search/search', { type: 5 })
  const field = page.locator('input')
  await expect(field).toBeFocused()
  await field.fill('海口')
  await page.getByText('海口椰湾高尔夫球会').tap()
  const result = page.locator('.product', { hasText: '海口椰湾高尔夫球会' })
  await expect(result.first()).toBeVisible()
  await page.getByText('取消').tap()

  // What was typed is still there; without it the page shows its history.
  await field.fill('')
  await expect(page.getByText('历史搜索')).toBeVisible()
  await field.fill('100%&海口')
  await field.press('Enter')
  await expect(page.getByText('没找到呢！换个关键字试试看吧')).toBeVisible()
  await expect(page.locator('input')).toHaveValue('100%&海口')
  await page.getByText('取消').tap()
  await field.fill('')
  await expect(page.locator('.group', { hasText: '历史搜索' }).locator('.chip')).toHaveText([
    '100%&海口',
    '海口椰湾高尔夫球会',
  ])
  await field.press('Enter')
  await expect(page.getByText('请输入关键字！')).toBeVisible()
})

test('who types fast sees only what the last text finds', async ({ app }) => {
  const { page } = app
  await late(page, 'search/golf/search', '三亚')
  await app.open('pages/course/search/search')
  await page.locator('input').fill('三亚')
  await page.locator('input').fill('昆明')
  await expect(page.locator('.hit').first()).toContainText('昆明')
  await page.waitForTimeout(1600)
  await expect(page.locator('.hit').first()).toContainText('昆明')

  await late(page, 'search/golf/golfList', '三亚')
  const asked = bodies(page, 'search/golf/golfList')
  await app.open(home, { keywords: '三亚' })
  await expect.poll(() => asked.length).toBe(1)
  for (const text of ['昆', '昆明', '大理']) await page.locator('input').fill(text)
  await expect(page.locator('.product').first()).toContainText('大理')
  await page.waitForTimeout(1600)
  await expect(page.locator('.product', { hasText: '三亚' })).toHaveCount(0)
  expect(asked.map(({ keywords }) => keywords)).toEqual(['三亚', '大理'])
})

test('a search fails only for what it shows, and no unseen button leads home', async ({ app }) => {
  const { page, device } = app
  const refuse = (path: string) => page.route(`**/${path}`, route => route.fulfill({ json: { code: 500, msg: '忙' } }))
  await refuse('search/club/list')
  await app.open(home, { keywords: '昆明' })
  const end = page.getByText('已经到底了哦~立即返回首页')
  await expect(end).toBeVisible()
  await expect(page.getByText('重新加载')).toHaveCount(0)

  await page.locator('input').fill('三亚')
  await page.waitForTimeout(100)
  const { x, y, width, height } = (await end.boundingBox())!
  await page.touchscreen.tap(x + width / 2, y + height / 2)
  await expect(page.locator('.product', { hasText: '三亚' }).first()).toBeVisible()
  expect(await device.route()).toBe(home)

  await refuse('search/golf/golfList')
  await page.locator('input').fill('大理')
  await expect(page.getByText('重新加载')).toBeVisible()
})

test('results are sorted and narrowed to a region', async ({ app }) => {
  const { page } = app
  const asked = bodies(page, 'search/golf/golfList')
  await app.open(home, { keywords: '高尔夫', chooseIndex: 1 })
  const first = page.locator('.product').first()
  await expect(first).toBeVisible()
  await page.getByText('价格排序').tap()
  await page.getByText('价格排序').tap()
  await page.getByText('筛选地区').tap()
  const columns = page.locator('.column')
  await columns.nth(0).getByText('云贵').tap()
  await columns.nth(1).getByText('云南', { exact: true }).tap()
  await columns.nth(2).getByText('昆明').tap()
  await expect(first).toContainText('昆明澄月湖')
  const sent = asked.map(({ sort, regionId, province, city }) => [sort, regionId, province, city])
  const region = sent.at(-1)?.[1]
  expect(region).toBeGreaterThan(0)
  expect(sent).toEqual([
    [-1, 0, '', ''],
    [3, 0, '', ''],
    [4, 0, '', ''],
    [4, 0, '', ''],
    [4, region, '', ''],
    [4, region, '云南', ''],
    [4, region, '云南', '昆明'],
  ])
})

test('a product is put into a trip once, however often it is tapped', async ({ app }) => {
  const { page } = app
  const asked = bodies(page, 'search/tripCard/addProduct')
  await app.open(home, { keywords: '昆明', chooseIndex: 1, tcId: 602 })
  const add = page.getByText('加入行程').first()
  await page.route('**/search/tripCard/addProduct', route => route.abort())
  await add.tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  await page.unrouteAll()
  await tapQuickly(add)
  await page.getByText('添加成功').waitFor()
  expect(asked.slice(1)).toEqual([expect.objectContaining({ tripCardId: '602', productType: '1' })])
  expect(await app.device.route()).toBe(home)
})

test.describe('a spent coupon', () => {
  test.use({ scene: 'noCoupons' })

  test('no longer lowers prices', async ({ app }) => {
    const { page } = app
    await app.open('pages/course/search/search')
    await app.store({ userMaxPrice: 200 })
    await app.open('pages/course/search/search')
    await page.locator('input').fill('碧岭山')
    await expect(page.locator('.hit', { hasText: '碧岭山高尔夫球会' })).toContainText('680')
  })
})
