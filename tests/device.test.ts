import { samples } from '../standin/world/samples'
import { expect, test } from './app'

test.skip(({ build }) => build === 'phone', 'phones have payment apps and maps of their own')

test('without a payment app, the person at the browser answers for it', async ({ app }) => {
  const { page } = app
  await app.open('pages/order/course/index', { id: samples.lessonToPay.id })
  const pay = page.getByText('立即支付')
  const sheet = page.getByRole('dialog', { name: '微信支付' })

  await pay.tap()
  await expect(sheet.getByText('￥')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(sheet).toHaveCount(0)
  await expect(page.getByText('支付失败')).toBeVisible()

  await pay.tap()
  await sheet.getByText('支付成功').tap()
  await expect(page.getByText('支付时间:')).toBeVisible()
})

test('a map moves with the finger', async ({ app }) => {
  const { page } = app
  await app.open('pages/courtorder/map/map', { organizationLatitude: 22.5, organizationLongitude: 114 })
  const pin = page.getByRole('button', { name: '地点' })
  const { x, y } = (await pin.boundingBox())!
  await page.mouse.move(x + 10, y + 10)
  await page.mouse.down()
  await page.mouse.move(x + 70, y - 90, { steps: 5 })
  await page.mouse.up()
  await expect.poll(async () => Math.round((await pin.boundingBox())!.x - x)).toBe(60)
})
