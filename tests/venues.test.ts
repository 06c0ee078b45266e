import { expect, tapQuickly, test, type App } from './app'

/** The bodies of all calls of an endpoint from now on. */
function bodies({ page }: App, path: string) {
  const sent: Record<string, unknown>[] = []
  page.on('request', request => {
    if (request.url().endsWith(path)) sent.push(request.postDataJSON())
  })
  return sent
}

const venues = [
  {
    name: '云栖湖练习场',
    page: 'train/trainGround',
    id: 986,
    place: 'addTrainPlace',
    taps: ['闲时会员', '练习垫Mat'],
    body: { trainId: '986', userIdentity: '闲时会员', pattern: '练习垫Mat' },
    seconds: ':00',
  },
  {
    name: '小白球俱乐部（科技园店）',
    page: 'simulation/simulation',
    id: 3444,
    place: 'addSimulationPlace',
    taps: ['学员', '嘉宾', '普通训练'],
    body: { simulationId: '3444', userIdentity: '嘉宾', pattern: '普通练习' },
    seconds: '',
  },
]

for (const { name, page: route, id, place, taps, body, seconds } of venues) {
  test(`a bay at ${name} is booked once and stands among the orders`, async ({ app }) => {
    const { page } = app
    const sent = bodies(app, place)
    await app.open(`packageGolf/pages/Courselist/${route}`, { id })
    for (const tap of taps) await page.getByText(tap, { exact: true }).tap()

    const book = page.getByText('立即预订')
    // The next full hour, until another one is chosen.
    const [first, last] = [page.locator('.field').first(), page.locator('.field').last()]
    await expect(first).toContainText(':00')
    const [soon, later] = [(await first.innerText()).trim(), (await last.innerText()).trim()]
    expect(Date.parse(later) - Date.parse(soon)).toBe(3600_000)
    const year = Number(soon.slice(0, 4))
    await first.tap()
    // The wheels slide in; a tap on the way would hit another year.
    await page.waitForTimeout(600)
    const picker = page.locator('.uni-picker-container').last()
    await picker
      .locator('uni-picker-view')
      .getByText(`${year + 1}年`)
      .click()
    await picker.getByText('完成').click()
    const [start, end] = [soon, later].map(time => time.replace(/^\d+/, text => String(Number(text) + 1)))
    await expect(first).toHaveText(start)
    await expect(last).toHaveText(end)

    await page.route(`**/${place}`, route => route.fulfill({ json: { code: 500, msg: '打位已满' } }), { times: 1 })
    await book.tap()
    await expect(page.getByText('打位已满')).toBeVisible()
    await tapQuickly(book)
    await page.getByText('预约成功').waitFor()

    await expect(page.locator('.card', { hasText: name }).filter({ hasText: start })).toHaveCount(1)
    expect(sent).toHaveLength(2)
    expect(sent[1]).toMatchObject({ ...body, startTime: start + seconds, endTime: end + seconds })
  })
}

test('a hall without a mini program is booked here, also in the hour that has begun', async ({ app }) => {
  const { page, device } = app
  await page.clock.install()
  // The list is that of the user's city, which the first start of a phone doesn't know yet.
  await app.open('pages/user/renew/user')
  await expect.poll(() => app.phone(() => localStorage.getItem('locationCity'))).toBeTruthy()
  await app.open('packageGolf/pages/Courselist/Courselist', { tabbarIndex: 3 })
  await page.getByText('果岭客室内高尔夫').tap()
  await expect.poll(device.route).toBe('packageGolf/pages/Courselist/simulation/simulation')
  await page.clock.fastForward('01:00:00')
  await page.getByText('立即预订').tap()
  await page.getByText('预约成功').waitFor()
})

test('a refused membership card is corrected and goes back under review', async ({ app }) => {
  const { page } = app
  await app.open('packageGolf/pages/Courselist/membership/index', { id: 1 })
  await page.getByLabel('卡号:').locator('input').fill('YX-80621')
  await page.route('**/updateUserCar', route => route.abort(), { times: 1 })
  const submit = page.getByText('重新提交', { exact: true })
  await submit.tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  await submit.tap()
  await expect(page.getByText('提交成功!')).toBeVisible()
  await expect(submit).toHaveCount(0)
  await expect(page.getByText('YX-80621')).toBeVisible()
})

test('courses are narrowed by region, sorted, and a marked one is let go with each new list', async ({ app }) => {
  const { page } = app
  const sent = bodies(app, 'golfList')
  const last = () => sent.at(-1)
  await app.open('pages/selCourt/selCourt')
  const tap = (text: string) => page.getByText(text, { exact: true }).tap()
  await page.getByText('选择', { exact: true }).first().tap()
  await expect(page.getByText('已选择:云栖湖高尔夫俱乐部')).toBeVisible()

  for (const text of ['地区', '华南', '广东', '珠海']) await tap(text)
  await expect.poll(last).toMatchObject({ province: '广东', city: '珠海', sort: 1 })
  await expect(page.getByText('已选择:云栖湖高尔夫俱乐部')).toHaveCount(0)
  // All of the region: neither the province nor the city of before.
  for (const text of ['地区', '全华南']) await tap(text)
  await expect.poll(last).toMatchObject({ province: '', city: '', regionId: expect.any(Number) })

  for (const text of ['价格', '价格', '价格', '距离', '距离', '距离']) await tap(text)
  await expect.poll(() => sent.slice(-6).map(({ sort }) => sort)).toEqual([3, 4, 3, 2, 5, 2])
})
