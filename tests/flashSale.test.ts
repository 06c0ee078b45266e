/*
 * Follows flash sales from the list to the payment and compares the amounts shown, the amount paid
 * and the stock kept by the backend. Prices and sales that the sample data lacks are made by
 * rewriting answers on their way to the page, and the end of a sale by moving the page's clock.
 */
import type { SeckillInfo } from '../src/backend/flashSale'
import { saleForTwo } from '../standin/world/samples'
import { asUser, expect, test } from './app'

const detail = 'packageOther/pages/seckill/seckill_detail/seckill_detail'

test('three pieces of a flash sale are bought at the price shown', async ({ app }) => {
  const { page, device } = app
  const friend = await asUser(app, '13800000002')
  // Asks as another user, past the page under test, so the figures are those of the backend. They
  // must be read once before the purchase to have something to compare with.
  const sale = async () => (await friend.ask<SeckillInfo>('search/setMeal/getSeckillInfo', { id: 1 })).data
  const before = await sale()
  await app.open('packageOther/pages/seckill/seckill')
  await page.getByRole('tab', { name: '华南' }).tap()
  const card = page.locator('.sale', { hasText: '云栖湖 2球1晚' })
  await expect(card).toContainText('￥1130')
  await card.getByText('马上抢').tap()
  await expect.poll(device.route).toBe(detail)
  // From one piece at 1130, two taps lead to 2 × 1130 = 2260 and 3 × 1130 = 3390. Waiting for each
  // total keeps the second tap from coming before the first is counted.
  for (const total of ['2260', '3390']) {
    await page.getByLabel('增加一份').tap()
    await expect(page.locator('.price-side')).toHaveText(`￥${total}`)
  }
  await page.getByText('立即购买').tap()
  await expect(page.locator('.player')).toHaveCount(3)
  await expect(page.locator('.totals')).toContainText('3390')
  await device.outcome('payment', true)
  await page.getByText('提交订单', { exact: true }).tap()
  await page.getByText('确认支付').tap()
  // The s flag lets the dot match line breaks, as the name and the amount may stand on different
  // lines.
  await expect(page.locator('uni-page', { hasText: '支付成功' })).toContainText(/云栖湖 2球1晚.*3390/s)
  expect(await device.calls('payment')).toContainEqual(
    expect.objectContaining({ data: expect.objectContaining({ amount: '3390' }) }),
  )
  await expect.poll(sale).toMatchObject({ sales: before.sales! + 3, stock: before.stock! - 3 })
})

test('a sale for two starts with two shares, whatever was chosen', async ({ app }) => {
  const { page } = app
  await app.open(detail, { id: saleForTwo })
  await page.getByText('立即购买').tap()
  await expect(page.locator('.player')).toHaveCount(2)
})

test('a trip with dated days costs what its sale says, not what its days do', async ({ app }) => {
  const { page } = app
  // Sends the page's request on with another id, then lays the given sale fields over the real
  // answer. The id is set back to 5, so the page finds the one it asked for: asking for sale 5
  // brings the data of sale 1 at a price of 999.
  const change = (path: string, id: number, sale: object) =>
    page.route(`**/${path}`, async route => {
      const answer = await (await route.fetch({ postData: { ...route.request().postDataJSON(), id } })).json()
      await route.fulfill({ json: { ...answer, data: { ...answer.data, id: 5, ...sale } } })
    })
  await change('getSeckillInfo', 1, { priceSpike: 999 })
  await change('getSetMealInfo', 5, { isNowSeckill: 1, seckillPrice: 999 })
  for (const [route, button] of [
    [detail, '立即购买'],
    ['packageScore/pages/travelProduct/travelProduct', '提交订单'],
  ]) {
    await app.open(route, { id: 5 })
    await page.getByText(button).tap()
    // The page opened last comes last in the document, and its total must be the sale price on
    // both ways to the order.
    await expect(page.locator('uni-page').last()).toContainText(/合计.*999/s)
  }
})

test('a sale that has just ended is not sold any more', async ({ app }) => {
  const { page } = app
  // The clock has to be replaced before the page opens, or the page would start its countdown on
  // the real one.
  await page.clock.install()
  await app.open(detail, { id: 16 })
  await expect(page.getByText('立即购买')).toBeVisible()
  // The phone has slept over the end.
  await page.clock.fastForward('16:00')
  await expect(page.locator('.button', { hasText: '已结束' })).toBeVisible()
  await expect(page.getByText('立即购买')).toHaveCount(0)

  // Whoever has kept the order page is refused.
  await app.open('packageGolf/pages/Coursepackage/Setmeal_comfirm/Setmeal_comfirm', { id: 25, num: 2 })
  await expect(page.locator('.player')).toHaveCount(2)
  // The form still opens and shows its two players; the refusal comes only when the order is sent.
  await page.getByText('提交订单', { exact: true }).tap()
  await expect(page.locator('uni-toast')).toContainText('秒杀已结束')
})
