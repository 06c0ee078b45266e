import type { Locator } from '@playwright/test'
import { expect, tapAgain, test } from './app'

const board = 'packageA/pages/orderWeather/orderWeather'
const followed = 'packageA/pages/golfWeatherCare/golfWeatherCare'

/** Pulls a row to the left and taps the button behind it. */
async function letGo(row: Locator) {
  const { x, y, width, height } = (await row.boundingBox())!
  const { mouse } = row.page()
  await mouse.move(x + width - 60, y + height / 2)
  await mouse.down()
  await mouse.move(x + 40, y + height / 2, { steps: 5 })
  await mouse.up()
  await row.locator('.delete').tap()
}

test('a course is followed with two of its nines, found on the board and let go again', async ({ app }) => {
  const { page, device } = app
  const add = page.getByText('添加关注球会')
  const card = page.locator('uni-page').last().locator('.care', { hasText: '碧岭山高尔夫球会' })
  await app.open(board)
  await page.getByText('更换球会').tap()
  await add.tap()
  await page.getByPlaceholder('搜索城市/球会').or(page.locator('.filter input')).fill('碧岭山')
  await page.keyboard.press('Enter')
  await page.getByText('碧岭山高尔夫球会').tap()

  const confirm = page.getByText('确定', { exact: true })
  await confirm.tap()
  await expect(page.getByText('请选择球场')).toBeVisible()
  await page.locator('.option', { hasText: 'B场' }).tap()
  await confirm.tap()
  // The first choice is taken back, so the second one becomes the front nine.
  const nine = (name: string) => page.locator('.option', { hasText: name })
  await nine('C场').tap()
  await nine('D场').tap()
  await nine('C场').tap()
  await confirm.tap()
  await expect(page.getByText('请选择两个球局')).toBeVisible()
  await tapAgain(nine('C场'))
  await expect(page.getByText('已选 前9:D场 后9:C场')).toBeVisible()
  await confirm.tap()

  await expect.poll(() => device.route()).toBe(followed)
  await expect(card).toContainText('前9:D场 后9:C场')
  await card.getByText('碧岭山高尔夫球会').tap()
  await expect.poll(() => device.pages()).toHaveLength(1)
  await expect(page.locator('.club')).toHaveText('碧岭山高尔夫球会')
  await expect(page.locator('.nines')).toContainText('D场')

  await page.getByText('更换球会').tap()
  await letGo(card)
  await expect(card).toHaveCount(0)
  await expect(page.locator('.care').first()).toBeVisible()
})

test.describe('who follows no course yet', () => {
  test.use({ person: '13800000005' })
  test('chooses one from the board', async ({ app }) => {
    await app.open(board)
    await app.page.getByText('更换球会').tap()
    await expect.poll(() => app.device.route()).toBe('packageA/pages/weatherGolf/weatherGolf')
  })
})

test('a watched game is no longer listed once the user stops watching', async ({ app }) => {
  await app.open('packageA/pages/observationRecord/observationRecord')
  const rows = app.page.locator('.slide-row')
  await expect(rows.first()).toBeVisible()
  const name = await rows.first().innerText()
  const count = await rows.count()
  await letGo(rows.first())
  await expect.poll(async () => [await rows.count(), await rows.first().innerText()]).not.toEqual([count, name])
})
