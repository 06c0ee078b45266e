import { expect, test } from './app'

test('the list of courses takes a city from the destination search, and one abroad', async ({ app }) => {
  const { page, device } = app
  await app.open('packageGolf/pages/Courselist/Courselist')
  await page.getByText('选择地区').first().tap()
  // The index leads to a part of the country and follows the list.
  const marked = page.locator('.index .entry.chosen')
  await page.locator('.index').getByText('华东').tap()
  await expect(marked).toHaveText('华东')
  await expect(page.getByText('浙江', { exact: true })).toBeInViewport()
  await page.locator('.section').getByText('杭州', { exact: true }).tap()
  await expect(page.getByText('杭州茶云坞高尔夫俱乐部')).toBeVisible()
  await expect(page.getByText('三亚椰风湾高尔夫俱乐部')).toHaveCount(0)

  await page.getByText('海外', { exact: true }).tap()
  await page.locator('.list').getByText('福冈').tap()
  await page.locator('.list').getByText('普吉', { exact: true }).first().tap()
  await expect(page.getByText('普吉蓝岬高尔夫俱乐部')).toBeVisible()
  expect((await device.opened()).join()).not.toContain(encodeURIComponent('福冈'))
})

test('a name that is typed before the destinations have come is looked for when they are there', async ({ app }) => {
  const { page } = app
  let send = () => {}
  const held = new Promise<void>(resolve => (send = resolve))
  await page.route('**/getForeignRegion2', async route => {
    await held
    await route.continue()
  })
  await app.open('packageScore/pages/internationalSearch/internationalSearch', { tabIndex: 1 })
  await page.locator('.field input').fill('日本')
  await page.locator('.field input').press('Enter')
  send()
  await expect(page.getByText('冲绳琉璃海高尔夫俱乐部')).toBeVisible()
})

test('a question to the AI that is left half-way is asked anew, and cut lines are told', async ({ app }) => {
  const { page } = app
  const closed: Promise<unknown>[] = []
  page.on('websocket', socket => {
    if (socket.url().includes('deepSeek')) closed.push(socket.waitForEvent('close'))
  })
  const ask = async () => {
    await app.open('packageScore/pages/courtOverview/courtOverview', { golfId: 1, id: 1011 })
    await page.getByText('DeepSeek').tap()
  }
  await ask()
  await expect(page.getByText('什么时候去')).toBeVisible()
  await page.getByLabel('返回').tap()
  await closed[0]

  await ask()
  await expect(page.getByText('以订场页面为准')).toBeVisible({ timeout: 10_000 })
  await expect(page.getByText('周边玩乐')).toBeVisible()
  expect(closed).toHaveLength(2)

  await page.routeWebSocket(/deepSeek/, socket => socket.close({ code: 1011 }))
  await ask()
  await expect(page.getByText('没有收到回答')).toBeVisible()
  await expect(page.getByText('周边玩乐')).toBeVisible()
})
