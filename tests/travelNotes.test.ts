import { expect, openHome, test } from './app'

test('from the home menu to a travel note, and on to one of its hotels', async ({ app }) => {
  const { page, device } = app
  const shown = page.locator('uni-page').last()
  await openHome(app)
  await page.getByText('行程定制').first().tap()
  await expect.poll(device.route).toBe('packageOther/pages/travelindex/travelindex')

  const note = shown.locator('.note.front').first()
  const title = await note.locator('.title').innerText()
  await note.tap()
  await expect.poll(device.route).toBe('packageScore/pages/travelNoteDetail/travelNoteDetail')
  await expect(shown.getByText(title)).toBeVisible()

  const hotel = shown.locator('.place', { hasText: '酒店' }).first()
  const name = await hotel.locator('.name').innerText()
  // The catalogue leads to the same places, and is still open after a look at one.
  await shown.getByText('目录').tap()
  await shown
    .locator('.section', { hasText: /酒店 \d/ })
    .getByText(name, { exact: true })
    .tap()
  await expect.poll(device.route).toBe('packageA/pages/hotel/detail')
  await expect(shown).toContainText(name)
  await page.goBack()
  await expect(shown.getByText(/酒店 \d/)).toBeVisible()
  await shown.locator('.mask').tap({ position: { x: 360, y: 400 } })
  await expect(shown.getByText(/酒店 \d/)).toBeHidden()

  await hotel.tap()
  await expect.poll(device.route).toBe('packageA/pages/hotel/detail')
  await expect(shown).toContainText(name)
})

test('a ready-made trip from Guangzhou is marked, and leads to its packages', async ({ app }) => {
  const { page, device } = app
  const shown = page.locator('uni-page').last()
  await app.open('pages/travel2/index')
  await shown.getByText('广州', { exact: true }).tap()
  await expect(shown.getByText('海口三天两场')).toBeVisible()
  await expect(shown.getByText('海南东线四天三场')).toBeHidden()
  await shown.getByText('海口三天两场').tap()
  await expect.poll(device.route).toBe('pages/travel2/traveldetail/index')

  await shown.getByLabel('收藏', { exact: true }).tap()
  await expect(shown.getByLabel('取消收藏')).toBeVisible()
  await shown.getByText('去购买').tap()
  await expect(shown.getByText('搭配套票')).toBeInViewport()
  await shown.locator('.deal').first().tap()
  await expect.poll(device.route).toBe('packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1')
})
