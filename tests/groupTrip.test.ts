/*
 * Follows a group trip through several accounts: it is published, its ride is offered, a friend
 * signs up and takes the seat, and another person comes too late. The first test looks up the id
 * of the trip it made and uses it for the rest, so its steps depend on each other. Logins are
 * swapped by storing another session before the next person acts. Several answers are lost on
 * purpose, and the page has to end up right although the backend did its part. The second test
 * edits a trip that exists already and reads it back as somebody else.
 */
import type { GroupTrip } from '../src/backend/groupTrips'
import { addDays, today } from '../src/rules/days'
import { asUser, expect, logIn, loseAnswer, test } from './app'

const route = 'packageScore/pages/group/travel'
const [owner, friend, late] = ['13800000001', '13800000002', '13800000003']

test('a trip is published, a friend joins it and takes the last seat of a ride, and the next one is refused', async ({
  app,
}) => {
  const { page } = app
  await app.open(`${route}/publish/index`, { groupId: 601 })
  const publish = page.getByText('立即发布')
  await publish.tap()
  await expect(page.getByText('请填写活动名称')).toBeVisible()
  // The sign-up stays open until the day before the trip, whenever that begins.
  const start = addDays(today(), 1).replace(/^\d+/, year => String(Number(year) + 1))
  for (const end of ['开始日期', '结束日期']) {
    await page.getByRole('button', { name: end }).tap()
    await page.waitForTimeout(600)
    // Each date has its own picker, and only the open one may be touched.
    const wheels = page.locator('.uni-picker-container:visible')
    await wheels.getByText(`${start.slice(0, 4)}年`).click()
    await wheels.getByText('完成').click()
    await expect(page.getByRole('button', { name: end })).toHaveText(start)
  }
  // The deadline follows from the start: a trip on 2031-03-15 closes on 2031-03-14.
  await expect(page.locator('.row', { hasText: '报名截止时间' })).toContainText(addDays(start, -1))
  // The ampersand has to survive the way to the backend and back, because the list is searched for
  // exactly this name.
  await page.locator('.app-page input').fill('周末约球 & 温泉')
  await publish.tap()
  await expect(page.locator('uni-toast').getByText('请选择球场')).toBeVisible()

  // A package narrows the courses down, and the course the hotels.
  await page.getByText('选择套票一键轻松出行').tap()
  await page.getByText('椰风湾度假 3球2晚').tap()
  await page.locator('.row', { hasText: '打球' }).tap()
  await page.getByText('三亚椰风湾高尔夫俱乐部').tap()
  await page.getByText('三亚椰风湾高尔夫 B场').tap()
  await page.getByText('确定', { exact: true }).tap()
  await page.getByText('请选择酒店').tap()
  await page.getByText('三亚椰风湾度假酒店').tap()
  await page.getByText('确定', { exact: true }).tap()
  await expect(page.getByText('三亚椰风湾度假酒店')).toBeVisible()
  // It has arrived all the same, and so has what follows.
  await loseAnswer(page, 'travel/group/publish')
  await publish.tap()
  // The answer to the first tap was lost, so the user tries again. This must succeed without
  // making a second trip, which the empty rest of the list proves below.
  await publish.tap()
  await expect(page.getByText('发布成功!')).toBeVisible()

  const backend = await asUser(app, owner)
  const trips = await backend.ask<{ list: { id: number; name: string }[] }>('search/travel/group/list', {
    groupId: 601,
  })
  const [{ id }, ...others] = trips.data.list.filter(({ name }) => name === '周末约球 & 温泉')
  expect(others).toEqual([])

  // The owner takes one person along.
  await app.open(`${route}/detail/index`, { id })
  await page.getByRole('tab', { name: '球友拼车' }).tap()
  await page.getByRole('button', { name: '发起拼车' }).tap()
  const sheet = page.locator('.sheet')
  // Locators are looked up anew on each use, so this one still works after the sheet has closed
  // and opened again.
  const offer = sheet.getByText('确定', { exact: true })
  await sheet.locator('input').fill('16600000001')
  // This seat is the one that shows as free once the ride is offered, and the one the two guests
  // compete for.
  await sheet.getByRole('button', { name: '增加一个座位' }).tap()
  await offer.tap()
  await expect(page.getByText('请选择正确时间')).toBeVisible()
  await sheet.locator('.field').tap()
  // The wheels slide in; a tap on the way would hit another year.
  await page.waitForTimeout(600)
  const picker = page.locator('.uni-picker-container').last()
  await picker
    .locator('uni-picker-view')
    .getByText(`${Number(today().slice(0, 4)) + 1}年`)
    .click()
  await picker.getByText('完成').click()
  await offer.tap()
  await expect(page.locator('uni-toast').getByText('请选择地点')).toBeVisible()
  for (const [row, name] of [
    ['上车地点', '凤凰机场'],
    ['目的地地点', '度假酒店'],
  ]) {
    // The outcome has to be set before the tap, since the tap is what asks the device for a place.
    await app.device.outcome('place', { name, latitude: 18.3, longitude: 109.4 })
    await sheet.locator('.row', { hasText: row }).tap()
  }
  await loseAnswer(page, 'carsharing/release')
  await offer.tap()
  await expect(page.getByText('剩余座位：1')).toBeVisible()
  await expect(sheet).toHaveCount(0)
  // What was offered is changed, not typed anew.
  await loseAnswer(page, 'carsharing/cancel')
  // The cancelling arrives but its answer is lost. The sheet must still open with the old phone
  // number, and the old offer must be gone before the new one is made.
  await page.getByText('重新编辑').tap()
  await page.getByText('确定', { exact: true }).last().tap()
  await expect(sheet.locator('input')).toHaveValue('16600000001')
  await expect(page.getByText('剩余座位：1')).toHaveCount(0)
  await offer.tap()
  await expect(page.getByText('剩余座位：1')).toBeVisible()

  // The friend chooses whom to play with, and finds a seat.
  await app.store(await logIn(app.origin, friend))
  await app.open(`${route}/detail/index`, { id })
  await page.getByText('立即报名').tap()
  await expect(page.getByText('请选择报名的组')).toBeVisible()
  // Counting starts at 0, so this is the second radio with that label.
  await page.getByRole('radio', { name: '加入第1组' }).nth(1).tap()
  await page.getByText('立即报名').tap()
  await expect(page.getByText('已报名: 1/16')).toBeVisible()
  await expect(page.getByText('重新换分组')).toBeVisible()

  // This page loads while the seat is still free and is not refreshed afterwards. It is the
  // outdated view needed for the refusal at the end.
  const next = await page.context().newPage()
  await app.store(await logIn(app.origin, late))
  await next.goto(`${app.origin}/#/${route}/detail/index?id=${id}`)
  await next.getByRole('tab', { name: '球友拼车' }).tap()
  await expect(next.getByText('申请拼座')).toBeVisible()

  // Both pages live in one browser context, so the friend's session has to be put back before the
  // friend acts.
  await app.store(await logIn(app.origin, friend))
  await page.getByRole('tab', { name: '球友拼车' }).tap()
  await page.getByText('申请拼座').tap()
  await expect(page.getByText('取消拼座')).toBeVisible()
  await expect(page.getByText('剩余座位：0')).toBeVisible()

  // Somebody else still sees the seat.
  await app.store(await logIn(app.origin, late))
  await next.getByText('申请拼座').tap()
  await expect(next.getByText('座位已满')).toBeVisible()
  // The refusal also brings the outdated page up to date: the offer to join is gone, not just
  // answered with a message.
  await expect(next.getByText('已满座')).toHaveCount(2)
  await expect(next.getByText('申请拼座')).toHaveCount(0)
  app.faults.length = 0
})

test.describe('its author', () => {
  test.use({ person: '13800000004' })

  test('a published trip is changed and keeps its days and whom to call', async ({ app }) => {
    const { page } = app
    await app.open(`${route}/publish/index`, { groupId: 601, id: 7001 })
    // Waits for the saved schedule to arrive. Publishing earlier could send a form that is only
    // half filled.
    await expect(page.getByText('三亚椰风湾高尔夫 B场')).toBeVisible()
    await page.locator('.app-page input').fill('改到下周')
    await page.getByText('立即发布').tap()
    await expect(page.getByText('发布成功!')).toBeVisible()
    const { ask } = await asUser(app, friend)
    const { data } = await ask<GroupTrip>('search/travel/group/detail', { id: 7001 })
    // Only the name was typed. The contact comes from the saved trip and would be missing here if
    // the form sent back only what it shows.
    expect(data).toMatchObject({ name: '改到下周', contactName: '何静', contactPhone: '13800000004' })
    expect(data.startDate).toContain(addDays(today(), 14))
    // Three days have two nights, so the last day has no hotel.
    expect(data.schedule!.map(({ hotelName }) => hotelName)).toEqual(['三亚椰风湾度假酒店', '三亚椰风湾度假酒店', ''])
  })
})
