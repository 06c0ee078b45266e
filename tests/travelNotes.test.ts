import { expect, test } from './app'

test('from the home menu to a travel note, and on to one of its hotels', async ({ app }) => {
  const { page, device } = app
  const shown = page.locator('uni-page').last()
  await app.open('pages/index/index')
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
  await page.touchscreen.tap(360, 400)
  await expect(shown.getByText(/酒店 \d/)).toBeHidden()

  await hotel.tap()
  await expect.poll(device.route).toBe('packageA/pages/hotel/detail')
  await expect(shown).toContainText(name)
})
