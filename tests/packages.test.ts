import { expect, test } from './app'

const catalogue = 'packageGolf/pages/Coursepackage/Coursepackage'

test('a package is found by length and place, and further pages belong to what was chosen', async ({ app }) => {
  const { page } = app
  const asked: Record<string, unknown>[] = []
  page.on('request', request => {
    const body = request.url().endsWith('setMealList') && (request.postDataJSON() as Record<string, unknown>)
    if (body && !body.ids) asked.push(body)
  })
  await app.open(catalogue, { labelId: 21, labelName: '3球2晚' })
  const cards = page.locator('.product')
  await expect(cards.first()).toContainText('3球2晚')
  expect(asked[0]).toMatchObject({ labelId: '21', pageNum: 1, regionId: -1 })

  await page.locator('.filters').getByText('3球2晚').tap()
  await page.locator('.panel').getByText('查看全部').tap()
  await expect.poll(() => asked.at(-1)).toMatchObject({ labelId: 0 })

  // A region alone is no choice yet: page 2 still belongs to all of them.
  await page.getByText('全部地区').tap()
  await page.locator('.entry', { hasText: '海南' }).tap()
  await page.locator('.filters').getByText('全部地区').tap()
  await cards.last().scrollIntoViewIfNeeded()
  await expect.poll(() => asked.at(-1)).toMatchObject({ pageNum: 2, regionId: -1 })

  // With another order it counts, and the bar says so.
  await page.locator('.filters').getByText('智能排序').tap()
  await page.locator('.panel').getByText('最新发布').tap()
  await expect.poll(() => asked.at(-1)).toMatchObject({ pageNum: 1, sort: 4 })
  expect(asked.at(-1)).not.toMatchObject({ regionId: -1 })
  await page.locator('.filters').getByText('海南').tap()
  await page.locator('.entry', { hasText: '全海南' }).tap()
  await expect(page.locator('.product .place').first()).toHaveText(/海口|三亚|万宁|琼海|陵水/)
  await expect(page.locator('.product', { hasText: '深圳' })).toHaveCount(0)
  await page.getByText('海口椰湾 3天2晚').tap()
  await expect
    .poll(app.device.opened)
    .toContain('/packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1?id=5')
})
