import { addDays, localDate, today } from '../src/rules/days'
import { expect, tapQuickly, test, type App } from './app'

const remark = '3 & 5 号木'
/** The shop stays closed on Mondays. */
const monday = [1, 2, 3, 4, 5, 6, 7].map(days => addDays(today(), days)).find(date => localDate(date).getDay() === 1)!
const wednesday = addDays(monday, 2)

const choose = async ({ page }: App, date: string) => {
  await page.getByText('选择日期').tap()
  // The sheet slides in first.
  await page.waitForTimeout(500)
  if (!(await page.getByLabel(date, { exact: true }).isVisible())) await page.getByLabel('下个月').tap()
  await page.getByLabel(date, { exact: true }).tap()
  await page.getByText('确定', { exact: true }).tap()
}

test('a visit to a shop is booked once, and its remark arrives whole', async ({ app }) => {
  const { page, device } = app
  const sent: Record<string, unknown>[] = []
  page.on('request', request => {
    if (request.url().endsWith('addShopOrder')) sent.push(request.postDataJSON())
  })
  await app.open('packageScore/pages/merchant/home/index', { id: 1086 })
  await page.getByText('预约到店').tap()

  const book = page.getByText('提交预约')
  await book.tap()
  await expect(page.getByText('请选择到店时间!')).toBeVisible()
  await page.getByText('选择到店时间', { exact: true }).tap()
  // The sheet rises first.
  await page.waitForTimeout(500)
  // The wheel shows two rows on each side, and takes a moment to turn.
  for (const row of ['02点', '04点', '06点', '30分']) {
    await page.getByText(row).click()
    await page.waitForTimeout(500)
  }
  // A slow pull by four rows, of which the platform tells nothing.
  const { x, y, width, height } = (await page.locator('.uni-picker-view-group').first().boundingBox())!
  await page.mouse.move(x + 20, y + height - 20)
  await page.mouse.down()
  for (let way = 8; way <= 208; way += 8) {
    // Let go beside the wheel, where a mouse taps nothing.
    await page.mouse.move(x + width + way - 180, y + height - 20 - way)
    await page.waitForTimeout(70)
  }
  await page.mouse.up()
  await page.getByText('确定', { exact: true }).tap()
  await expect(page.getByText('10:30')).toBeVisible()
  await page.locator('textarea').fill(remark)

  await choose(app, monday)
  await book.tap()
  await expect(page.getByText('本店周一店休')).toBeVisible()

  await choose(app, wednesday)
  // Only the shop knows whether it has been booked.
  await page.route('**/addShopOrder', route => route.abort(), { times: 1 })
  await book.tap()
  await expect(page.getByText('致电店铺')).toBeVisible()
  await page.getByText('留在此页').tap()
  await tapQuickly(book)
  await expect(page.getByText('预约成功!')).toBeVisible()
  await book.evaluate(button => (button as HTMLElement).click())
  await expect(page.getByText('查看预约进度')).toBeVisible()
  await expect(page.getByText(remark)).toBeVisible()
  expect(await device.route()).toBe('packageScore/pages/merchant/appointSuccess/index')
  expect(sent).toHaveLength(3)
  expect(sent[2]).toMatchObject({ bookDate: wednesday, bookTime: '10:30', uremark: remark, shopId: 1086 })
  await page.getByText('查看预约进度').tap()
  await expect.poll(device.route).toBe('packageScore/pages/merchant/home/index')
  app.faults.length = 0
})

test('a claim waits on the phone with its place and photos, and is sent once', async ({ app }) => {
  const { page, device, origin } = app
  const sent: Record<string, unknown>[] = []
  page.on('request', request => {
    if (request.url().endsWith('claimAddOrUpdate')) sent.push(request.postDataJSON())
  })
  const form = 'packageGolf/pages/Showcase/exclusive/exclusive'
  await app.open(form)
  await device.outcome('place', { name: '地图位置', address: '海滨路18号', latitude: 22.52, longitude: 113.95 })
  await device.outcome('camera', [`${origin}/files/photos/gear-shop-1.png`])
  await page.getByText('选择位置').first().tap()
  await page.getByLabel('店铺名称').locator('input').fill('远山球杆工坊')
  await page.locator('.photo').last().tap()
  await expect(page.locator('.photo').last().locator('img')).toHaveAttribute('src', /upload|files\/(?!xcx)/)
  await page.getByText('保存草稿').tap()
  await expect.poll(device.route).toBe('pages/index/index')

  await app.open(form)
  await expect(page.getByLabel('详细地址').locator('input')).toHaveValue('海滨路18号')
  await device.outcome('camera', [`${origin}/files/photos/gear-shop-2.png`])
  await page.locator('.photo').first().tap()
  await expect(page.locator('.photo').first().locator('img')).toHaveAttribute('src', /upload|files\/(?!xcx)/)
  await page.getByText('选择版本').tap()
  await page.getByText('专卖店').tap()
  await page.getByText('确定', { exact: true }).tap()
  await page.getByLabel('联系电话').locator('input').fill('13800000001')
  await page.getByLabel('验证码').locator('input').fill('1234')
  await tapQuickly(page.getByText('提交意向'))
  await expect(page.getByText('您的信息已提交系统审核')).toBeVisible()
  expect(sent).toHaveLength(1)
  expect(sent[0]).toMatchObject({ name: '远山球杆工坊', type: 4, nowLatitude: 22.52, status: 1 })
  expect(String(sent[0].imgs).split(',').filter(Boolean)).toHaveLength(2)
})

test('nobody is led to a shop whose place is not known', async ({ app }) => {
  await app.open('packageScore/pages/merchant/home/index', { id: 1088 })
  await app.page.getByText('导航', { exact: true }).tap()
  await expect(app.page.getByText('没有这个地点的位置')).toBeVisible()
  expect(await app.device.opened()).toEqual([])
})

test('a visit is booked at the shop on the screen, also when a bad line does not load it again', async ({ app }) => {
  const { page, device } = app
  const shop = 'packageScore/pages/merchant/home/index'
  await app.open(shop, { id: 1086 })
  await expect(page.getByText('远山球杆工坊').first()).toBeVisible()
  await device.push(`/${shop}?id=1088`)
  await expect(page.getByText('老陈修杆铺').first()).toBeVisible()
  await page.route('**/getEquipShopInfo', route => route.abort())
  await page.getByLabel('返回').last().tap()
  await page.getByText('预约到店').last().tap()
  await expect.poll(device.route).toBe('packageScore/pages/merchant/storeAppointment/index')
  await expect(page.locator('.picture-row', { hasText: '远山球杆工坊' })).toBeVisible()
  app.faults.length = 0
})
