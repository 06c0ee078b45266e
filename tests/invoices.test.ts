import { samples } from '../standin/world/samples'
import { expect, tapAgain, test, type App } from './app'

const form = 'packageOther/pages/orderKp/orderHasKpAdd'
const detail = 'packageOther/pages/orderKp/orderHasKp'
const card = ({ page }: App, name: string) => page.locator('.card', { hasText: name })
const hotel = '拾光岭花园酒店'
const lesson = '七天学会打高尔夫'
const finished = ({ page }: App) => page.locator('.tabs').getByText('已完成').tap()
const field = ({ page }: App, label: string) => page.locator('.row', { hasText: label }).locator('input')
/** From now on the finance office has decided about every invoice. */
const decided = ({ page }: App) => page.setExtraHTTPHeaders({ 'x-scene': 'invoiced' })

test('one invoice over two orders, from the orders tab to its file', async ({ app }) => {
  const { page, device } = app
  await app.open('pages/order/order')
  await finished(app)
  await card(app, '云栖湖 2球1晚').getByText('申请发票').tap()
  await expect(card(app, hotel).getByRole('checkbox')).toBeChecked()
  // Some orders have their invoice, so "all" starts without its tick: the first tap sets it, the second takes all off.
  const all = page.getByRole('checkbox').filter({ hasText: '全选' })
  await all.tap()
  await tapAgain(all)
  await expect(page.getByText('已选 0 个订单')).toBeVisible()
  await card(app, hotel).getByRole('checkbox').tap()
  await card(app, lesson).getByRole('checkbox').tap()
  // A look at an order changes no tick.
  await card(app, hotel).getByRole('link').tap()
  await expect(page.getByText('付款信息')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('预计金额共: ¥3920.00')).toBeVisible()
  await page.getByText('申请开票').tap()

  await expect(page.getByText('已选 2 个订单 预计发票金额共: ¥3920')).toBeVisible()
  await field(app, '发票抬头').fill('远帆 & 同行 100%')
  await page.getByText('提交申请').tap()
  await page.getByText('取消', { exact: true }).tap()
  await page.getByText('提交申请').tap()
  await page.getByText('确定', { exact: true }).tap()
  await expect(page.getByText('已提交，等待财务处理')).toBeVisible()
  await expect(page.getByText('远帆 & 同行 100%')).toBeVisible()
  await expect(page.getByText('查看发票')).toHaveCount(0)

  await decided(app)
  await page.getByLabel('返回').last().tap()
  await card(app, lesson).getByText('查看发票').tap()
  await device.outcome('document', true)
  const files = ['.pdf', '-orders.pdf'].map(name => page.waitForResponse(answer => answer.url().endsWith(name)))
  await page.getByText('查看发票').tap()
  for (const file of await Promise.all(files)) expect((await file.body()).subarray(0, 5).toString()).toBe('%PDF-')
  await expect.poll(() => device.calls('document')).toHaveLength(2)

  await app.open('pages/order/order')
  await finished(app)
  await expect(card(app, hotel)).toContainText('查看发票')
})

test('an invoice that was sent back is applied for again', async ({ app }) => {
  const { page, device } = app
  await app.open(detail, { orderCode: samples.tripDone.code, orderName: '海口椰湾 3天2晚' })
  await page.getByText('重新申请').tap()
  await expect(page.getByText('订单名称 海口椰湾 3天2晚')).toBeVisible()
  await page.getByText('个人或事业单位').tap()
  await expect(field(app, '税号')).toHaveCount(0)
  await page.getByText('提交申请').tap()
  await page.getByText('确定', { exact: true }).tap()
  await expect(page.getByText('已提交，等待财务处理')).toBeVisible()
  expect((await device.pages()).map(({ route }) => route)).toEqual([detail])
})

test('what is typed survives a look at another app', async ({ app }) => {
  const { page } = app
  await app.open(form, { orderCode: samples.hotelDone.code, orderName: hotel })
  const tax = field(app, '税号')
  await expect(tax).toHaveValue('91440300MA5EXAMP19')
  await tax.fill('91440300MA5OTHER01')
  const asked = page.waitForResponse('**/getOrderPayMoneyAndInvoice')
  await app.device.turn('hidden', 'visible')
  await asked
  await expect(tax).toHaveValue('91440300MA5OTHER01')
})

test('files that do not open are told of', async ({ app }) => {
  const { page, device } = app
  await app.open(detail, { orderCode: samples.combinationDone.code })
  await device.outcome('download', 'fail')
  await page.getByText('查看发票').tap()
  await expect(page.getByText('发票打开失败，请稍后再试')).toBeVisible()
  expect(await device.calls('document')).toEqual([])
})

test('a package order counts down and leads back into buying', async ({ app }) => {
  const { page, device } = app
  await page.route('**/getSetMealOrderInfo', async route => {
    const answer = await (await route.fetch()).json()
    await route.fulfill({ json: { ...answer, data: { ...answer.data, endTime: 90000 } } })
  })
  await app.open('pages/order/order')
  await card(app, '厦门福州 闽海两城').locator('.name').tap()
  await expect(page.getByText('剩余24小时59分自动关闭')).toBeVisible()
  await page.getByText('展开全部').tap()
  await expect(page.getByText('展开全部')).toHaveCount(0)
  await page.getByText('去支付').first().tap()
  const confirm = '/packageGolf/pages/Coursepackage/Setmeal_comfirm/setmeal3_comfirm?orderCode='
  await expect.poll(async () => (await device.opened()).at(-1)).toContain(confirm)
  await expect(page.locator('.player')).toHaveCount(3)
  await expect(page.locator('uni-page').last()).toContainText('厦门福州 闽海两城')
})
