import { expect, test, type App } from './app'

const detail = 'packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1'
const confirm = '/packageGolf/pages/Coursepackage/Setmeal_comfirm/Setmeal_comfirm'

test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    if (location.protocol !== 'about:') localStorage.setItem('packageNum', '{"type":"number","data":1}')
  }),
)

const price = ({ page }: App) => page.locator('.bar .price-side')
const grade = ({ page }: App, name: string) => page.getByRole('tab', { name })

test('a grade is bought at the price shown, never at that of the one before', async ({ app }) => {
  const { page, device } = app
  await app.open(detail, { id: 2 })
  // The sample user's largest coupon takes 200 off.
  await expect(price(app)).toContainText('2480')

  let arrive = () => {}
  const late = new Promise<void>(done => (arrive = done))
  await page.route('**/getSetMealInfo', async route => {
    if (route.request().postDataJSON().id === '1193') await late
    await route.continue()
  })
  await grade(app, '畅打').tap()
  await page.getByText('立即囤券').tap()
  // The first grade is asked for last: what the other one answers afterwards is not shown.
  await grade(app, '轻松').tap()
  await expect(price(app)).toContainText('1980')
  arrive()
  await page.waitForTimeout(300)
  await expect(price(app)).toContainText('1980')
  await page.getByText('立即囤券').tap()
  await expect.poll(async () => (await device.opened()).slice(-1)).toEqual([`${confirm}?type=1&id=637&num=1`])
  expect((await device.opened()).filter(url => url.startsWith(confirm))).toHaveLength(1)
  // Without a coupon yet.
  await expect(page.locator('uni-page').last()).toContainText(/合计.*2180/s)
})

test('a grade that can not be loaded leaves the one that is shown for sale', async ({ app }) => {
  const { page, device } = app
  await app.open(detail, { id: 2 })
  await expect(price(app)).toContainText('2480')
  await page.route('**/getSetMealInfo', route => route.abort())
  await grade(app, '轻松').tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  await expect(grade(app, '经典')).toHaveClass(/chosen/)
  await page.unroute('**/getSetMealInfo')
  // When the line returns, nothing else takes its place.
  await page.context().setOffline(true)
  await page.context().setOffline(false)
  await page.waitForTimeout(1000)
  await expect(price(app)).toContainText('2480')
  await page.getByText('立即囤券').tap()
  await expect.poll(device.opened).toContain(`${confirm}?type=1&id=2&num=1`)
})

test('packages of each kind lead to their own confirm page', async ({ app }) => {
  const { page, device } = app
  for (const [id, button, url, shown] of [
    [10, '单独购买', `${confirm}?type=1&id=10&num=2&isBuy=1`, '合计：￥2720'],
    [10, '发起组团', `${confirm}?type=1&id=10&num=2&isBuy=0`, '合计：￥2240'],
    [
      5,
      '立即囤券',
      '/packageGolf/pages/Coursepackage/Setmeal_comfirm/setmeal3_comfirm?type=1&id=5&num=1',
      '海口椰湾 3天2晚',
    ],
    [7, '立即囤券', '/packageScore/pages/travelConfirm/travelConfirm?setMealId=7&count=1', '4270'],
  ] as const) {
    await app.open(detail, { id })
    const [, sum] = shown.split('合计：￥')
    if (sum) await expect(page.getByRole('button', { name: button })).toContainText(sum)
    await page.getByText(button).tap()
    await expect.poll(device.opened).toContain(url)
    await expect(page.locator('uni-page').last()).toContainText(shown)
  }
})

test('an anchor keeps its place while pictures above it arrive', async ({ app }) => {
  const { page } = app
  await app.open(detail, { id: 2 })
  await page.getByText('展开全部').tap()
  await page.addStyleTag({ content: '* { overflow-anchor: none }' })
  await page.getByRole('tab', { name: '行程精选' }).tap()
  await page.waitForTimeout(400)
  // What a late picture does.
  await page.locator('#section1').evaluate(section => (section.style.paddingTop = '600px'))
  const top = () => page.locator('#routes').evaluate(route => Math.round(route.getBoundingClientRect().top))
  await expect.poll(top).toBeGreaterThan(170)
  await expect.poll(top).toBeLessThan(200)
  await expect(page.getByRole('tab', { name: '行程精选' })).toHaveClass(/chosen/)
})
