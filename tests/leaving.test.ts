import { expect, test } from './app'
import { queries } from './queries'

/** Forms that are not kept while they are being filled in. */
const forms = [
  'pages/order/composition/index',
  'pages/settle/settle',
  'packageCollege/pages/coach/appointment/index',
  'packageCollege/pages/unauthorized/form/index',
  'packageGolf/pages/Courselist/membership/index',
  'packageOther/pages/orderKp/orderHasKpAdd',
  'packageOther/pages/user/addPlayer/addPlayer',
  'packageOther/pages/user/company/index',
  'packageOther/pages/user/dynamics/dynamicsAdd',
  'packageOther/pages/user/opinion/index',
  'packageOther/pages/user/personal/personal',
  'packageOther/pages/user/setup/add/add',
  'packageScore/pages/courseOrder/courseOrder',
  'packageScore/pages/group/addfriend/index',
  'packageScore/pages/group/travel/publish/index',
  'packageScore/pages/guardian/home/evaluation/index',
  'packageScore/pages/merchant/storeAppointment/index',
]

for (const route of forms) {
  test(`${route} asks before what was written is lost, and only then`, async ({ app }) => {
    const { page, device } = app
    const field = page.locator('input:enabled, textarea:enabled').first()
    const question = page.getByText('放弃已填写的内容？')
    const query = queries[route]?.[0]
    await app.open(route, query)
    await expect(field).toBeVisible()
    await page.waitForTimeout(500)
    await device.backKey()
    await expect.poll(device.route).toBe('pages/index/index')

    await app.open(route, query)
    await field.fill('远山')
    await device.backKey()
    await expect(question).toBeVisible()
    await page.getByText('继续填写').tap()
    expect(await device.route()).toBe(route)
    await expect(field).toHaveValue('远山')
  })
}

test('a form that is saved while it asks does not take the page below with it', async ({ app }) => {
  const { page, device } = app
  const below = 'packageOther/pages/user/personal2/index'
  await app.open(below)
  await page.getByText('公司', { exact: true }).tap()
  await expect.poll(device.route).toBe('packageOther/pages/user/company/index')
  await page.locator('input').first().fill('远山')
  let answer = () => {}
  const held = new Promise<void>(resolve => (answer = resolve))
  await page.route('**/updateUserCard', route => held.then(() => route.continue()))
  await page.getByText('保存', { exact: true }).tap()
  await device.backKey()
  const giveUp = page.getByText('放弃', { exact: true })
  await giveUp.waitFor()
  answer()
  await expect.poll(device.route).toBe(below)
  await giveUp.tap()
  await page.waitForTimeout(500)
  expect(await device.route()).toBe(below)
})
