import { addDays, monthDay, today } from '../src/rules/days'
import { expect, test } from './app'

const [arrival, departure] = [2, 4].map(days => addDays(today(), days))

test('hotels around a course are searched for two nights, filtered, and opened with the same nights', async ({
  app,
}) => {
  const { page, device } = app
  await app.open('packageA/pages/hotel/index')
  await page.getByText(monthDay(addDays(today(), 3))).tap()
  await page.getByLabel(departure).tap()
  await expect(page.getByText('共2晚')).toBeVisible()

  await page.getByText('选择球会').tap()
  await page.getByText('云栖湖高尔夫俱乐部附近酒店').tap()
  await page.getByText('确定', { exact: true }).tap()

  const hotels = page.locator('.hotel .words .name')
  await expect(hotels.first()).toHaveText('云栖湖度假酒店')
  await expect(page.getByText('距球会').first()).toBeVisible()
  await page.getByText('距离排序').tap()
  await page.getByText('距离排序').tap()
  await expect(hotels.first()).not.toHaveText('云栖湖度假酒店')

  await page.locator('.field input').fill('碧岭')
  await page.locator('.field input').press('Enter')
  await expect(hotels).toHaveText(['碧岭山居酒店'])
  await hotels.tap()
  await expect
    .poll(async () => (await device.opened()).at(-1))
    .toBe(`/packageA/pages/hotel/detail?id=2&type=1&checkInDate=${arrival}&checkOutDate=${departure}`)
  await expect(page.getByText('Jade Ridge Lodge')).toBeVisible()
  await expect(page.locator('.stay').last()).toContainText('共 2 晚')

  await page.goBack()
  await page.goBack()
  await expect.poll(device.route).toBe('packageA/pages/hotel/index')
  await expect(page.getByText('共2晚')).toBeVisible()
})
