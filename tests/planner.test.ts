import { expect, tapQuickly, test } from './app'

const planner = 'packageA/pages/xck/intelligentAI'

test('the planner asks for preferences, tells a plan piece by piece, and is left in the middle of it', async ({
  app,
}) => {
  const { page, device } = app
  const closed: boolean[] = []
  page.on('websocket', socket => {
    if (!socket.url().includes('deepSeek')) return
    const index = closed.push(false) - 1
    socket.on('close', () => (closed[index] = true))
  })
  await app.open(planner)
  const confirm = page.getByText('确认选择')
  await expect(confirm).toHaveCount(1)

  const input = page.locator('textarea')
  await input.fill('三亚椰风湾3天怎么安排')
  await page.getByLabel('发送').tap()
  const form = page.locator('.card', { has: confirm })
  const chip = (name: string) => form.locator('.choice', { hasText: name }).first()
  await expect(chip('3天')).toHaveClass(/chosen/)
  await expect(chip('三亚椰风湾')).toHaveClass(/chosen/)
  await expect(input).toHaveValue('')
  await chip('4天').tap()
  await chip('飞机').tap()
  // The city's neighbours come and go, the other choices stay.
  await chip('三亚').tap()
  await chip('海口').tap()
  await expect(chip('琼海')).toBeVisible()
  await expect(chip('4天')).toHaveClass(/chosen/)
  await page.getByLabel('减少成人').last().tap()
  await page.getByLabel('减少成人').last().tap()
  await expect(page.getByText('出行人数最少一人')).toBeVisible()
  await confirm.tap()

  await expect(page.getByText(/^三亚椰风湾3天怎么安排,海口,.*4天,飞机,.*成人1人$/).first()).toBeVisible()
  await expect(confirm).toHaveCount(0)
  await expect(page.getByText('怎么安排', { exact: true })).toBeVisible()
  await page.getByLabel('停止').tap()
  await expect(page.getByText('思考已停止')).toBeVisible()
  await expect(page.getByText('点击咨询在线客服完善行程')).toBeInViewport()

  await input.fill('云栖湖的果岭快吗')
  await tapQuickly(page.getByLabel('发送'))
  await expect(page.getByText('什么时候去').nth(1)).toBeVisible()
  await page.getByLabel('返回').tap()
  await expect.poll(() => device.route()).toBe('pages/index/index')
  await expect.poll(() => closed).toEqual([true, true])
})

test('a question gets its form without courses to offer, and a late answer takes no chosen city away', async ({
  app,
}) => {
  const { page } = app
  await app.open(planner)
  await expect(page.getByText('确认选择')).toHaveCount(1)
  await page.route('**/getGolfSetMealSellByCity', route => route.fulfill({ json: { code: 500, msg: '稍后再试' } }))
  await page.locator('textarea').fill('推荐去哪里打球')
  await page.getByLabel('发送').tap()
  await expect(page.locator('.own-words', { hasText: '推荐去哪里打球' })).toBeVisible()

  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route('**/getCityAround', async route => {
    await released
    await route.continue()
  })
  const chip = (name: string) => page.locator('.card').last().locator('.choice', { hasText: name })
  await chip('三亚').tap()
  await chip('昆明').tap()
  release()
  await expect(chip('琼海')).toBeVisible()
  for (const name of ['三亚', '昆明']) await expect(chip(name)).toHaveClass(/chosen/)
})
