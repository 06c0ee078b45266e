/*
 * Builds and changes trips in the editor and reads them back from the backend, so that what was
 * dragged, typed or deleted on the screen is compared with what was stored. One account starts
 * with a new trip; another works on trip 601, which can just be viewed, and on trip 602, which can
 * be changed. Several tests write to the backend while the editor is open, to see whose changes
 * survive a save. Unsaved changes have to outlast leaving the app and must not be dropped without
 * a question.
 */
import type { TripCard } from '../src/backend/tripCard'
import { asUser, expect, pull, test, type App } from './app'

// Holds for the first test; the group further down sets another account for itself.
test.use({ person: '13800000005' })

const editor = 'packageA/pages/xck/edit'
/**
 * Matches a part of the row's text, so a short piece such as 度假 finds the hotel, and two rows once
 * it has been copied.
 */
const row = ({ page }: App, name: string) => page.locator('.place-row', { hasText: name })

test('a course, a hotel and a restaurant are put on a new trip, ordered over two days and saved', async ({ app }) => {
  const { page, device } = app
  const { ask } = await asUser(app, '13800000005')
  await app.open('packageGolf/pages/Courselist/Coursedetail/Coursedetail', { id: 3 })
  await page.locator('.tour').tap()
  await page.getByText('加入行程').last().tap()
  await page.getByText('创建新路线“三亚之行”').tap()
  await expect(page.getByText('已加入的行程路线(包含此球会)')).toBeVisible()

  await app.open('packageA/pages/hotel/detail', { id: 4 })
  await expect(page.getByText('椰风湾').first()).toBeVisible()
  await page.mouse.wheel(0, 1500)
  await page.getByText('加入行程', { exact: true }).tap()
  await page.locator('.trip').getByText('加入行程').tap()
  await expect(page.getByText('已加入的行程路线(包含此酒店)')).toBeVisible()
  // The id of the new trip is needed for the direct calls, so it is taken from the first card in
  // the backend's list.
  const { data: cards } = await ask<TripCard[]>('search/tripCard/list', { state: 3 })
  const { id } = cards[0]
  // The restaurant is added behind the pages' back, before the editor is opened and loads the
  // trip.
  await ask('search/tripCard/addProduct', { tripCardId: id, productType: '4', productId: 1 })
  await page.getByText('编辑行程').tap()

  // An array demands exactly these rows in this order, which is the order in which the places were
  // added.
  await expect(page.locator('.place-row .name')).toHaveText([/椰风湾高尔夫/, /椰风湾度假/, '海棠湾渔家灶'])
  await page.getByText('设置出发日期').tap()
  await page.locator('.uni-picker-container').last().getByText('完成').click()
  await page.getByText('开球时间').tap()
  await page.locator('.uni-picker-container:visible').getByText('完成').click()
  await expect(row(app, '椰风湾高尔夫')).toContainText('06:00')
  await page.getByText('加1天').tap()
  await expect(page.locator('.day')).toHaveCount(2)
  await expect(page.locator('.day').first()).toContainText('℃')

  // Pulling the grip up by 140 pixels carries the last row over the other two.
  await pull(row(app, '海棠湾').locator('.grip'), 0, -140)
  await expect(page.locator('.place-row .name').first()).toHaveText('海棠湾渔家灶')
  // Below the list begins the next day.
  await pull(row(app, '椰风湾高尔夫').locator('.grip'), 0, 200)
  await expect(page.getByText('移到下一天行程？')).toBeVisible()
  await page.getByText('确定', { exact: true }).tap()
  // The editor lists the places of the chosen day, so the course that moved on leaves two rows.
  await expect(page.locator('.place-row')).toHaveCount(2)

  // A row is pulled open and copied; the copy goes again and leaves the other one where it is.
  await pull(row(app, '度假').locator('.name'), -120, 0)
  await row(app, '度假').getByText('复制').tap()
  await expect(row(app, '度假')).toHaveCount(2)
  // Deletes the first of two equal rows; exactly one has to remain, which a deletion by name would
  // not achieve.
  await row(app, '度假').first().getByText('删除').tap()
  await page.getByText('确定', { exact: true }).tap()
  await expect(row(app, '度假')).toHaveCount(1)

  await page.getByText('保存并预览').tap()
  await page.getByText('保存成功').waitFor()
  await expect.poll(device.route).toBe('packageA/pages/xck/detail')
  // Earlier pages stay in the document behind the current one, so the last is the one in view.
  const plan = page.locator('uni-page').last()
  // The s flag lets the dots run over line breaks, so the three names are checked in order across
  // both days.
  await expect(plan).toContainText(/海棠湾渔家灶.*椰风湾度假.*椰风湾高尔夫/s)
  const { data: card } = await ask<TripCard>('search/tripCard/openTripCard', { id })
  // Three places and not four, as the copy was deleted before saving.
  expect(card).toMatchObject({ dayNum: 2, productNum: 3 })
  // The numbers run on through the whole trip: restaurant (type 4) and hotel (type 3) are 1 and 2
  // on the first day, and the course (type 1) is 3 on the second. Type is turned into a number
  // first, so that text or number compares alike.
  expect(card.tcList.map(({ list }) => list.map(({ type, no }) => [Number(type), no]))).toEqual([
    [
      [4, 1],
      [3, 2],
    ],
    [[1, 3]],
  ])
})

test.describe('a plan that has a price', () => {
  test.use({ person: '13800000001' })

  test('is only shown, and one that is being changed stays as it is while the app is left', async ({ app }) => {
    const { page } = app
    await app.open(editor, { id: 601 })
    await page.getByText('继续查看').tap()
    await expect(page.getByText('共3天7地点')).toBeVisible()
    await expect(page.getByText('保存并预览')).toHaveCount(0)
    await expect(page.locator('.grip')).toHaveCount(0)

    await app.open(editor, { id: 602 })
    await page.locator('.title input').fill('昆明三人行')
    await page.getByText('减1天').tap()
    await page.getByText('删除DAY1【有1个地点】').tap()
    await page.getByText('确定删除').tap()
    // After the deletion the remaining day has moved up and is called DAY1 itself. It is the last
    // one, so it cannot go.
    await page.getByText('删除DAY1【有0个地点】').tap()
    await expect(page.getByText('至少保留一天')).toBeVisible()
    await page.getByLabel('关闭').tap()
    // Coming back to the app must not load the plan again over the unsaved title and the deleted
    // day.
    await app.device.turn('hidden', 'visible')
    await expect(page.locator('.title input')).toHaveValue('昆明三人行')
    await expect(page.getByText('当天还没有行程')).toBeVisible()
  })
  test('is saved with what is typed meanwhile, and shows a new place on its day', async ({ app }) => {
    const { page, device } = app
    const { ask } = await asUser(app, '13800000001')
    await app.open(editor, { id: 602 })
    await page.locator('.day').last().tap()
    await expect(page.getByText('当天还没有行程')).toBeVisible()
    let answer = () => {}
    // Holds the first save until the title has been typed. A later save is not caught, so it can
    // carry the title.
    await page.route('**/saveTripCard', route => void (answer = () => void route.continue()), { times: 1 })
    const sent = page.waitForRequest('**/saveTripCard')
    // Adding a place saves the plan first and goes on to the search after the answer.
    await page.getByLabel('添加地点').tap()
    await sent
    await page.locator('.title input').fill('昆明三人行')
    answer()
    await expect.poll(device.route).toBe('packageScore/pages/homeSearch/homeSearch')
    const { data: card } = await ask<TripCard>('search/tripCard/openTripCard', { id: 602 })
    // The title was typed after the first save had left, so it can only be stored if the page
    // saved once more before moving on.
    expect(card.title).toBe('昆明三人行')

    await ask('search/tripCard/addProduct', { tripCardId: 602, productType: '4', productId: 1 })
    // The editor stayed open beneath the search, so it has to fetch the plan again on return to
    // show the new place.
    await page.goBack()
    await expect(row(app, '海棠湾渔家灶')).toBeVisible()
  })

  test('keeps what was written on another phone, and asks whose order holds', async ({ app }) => {
    const { page, device } = app
    const { ask } = await asUser(app, '13800000001')
    const planOf = async () => (await ask<TripCard>('search/tripCard/openTripCard', { id: 602 })).data
    await app.open(editor, { id: 602 })
    await page.locator('.title input').fill('昆明三人行')
    // From here on the backend changes while the editor still holds its older copy with an unsaved
    // title.
    const { tcList } = await planOf()
    tcList[0].list[0].remark = '带上雨伞'
    await ask('search/tripCard/saveRemark', { id: 602, tripJson: JSON.stringify(tcList) })
    await ask('search/tripCard/saveMpOrEn', { id: 602, meetingPoint: '翠湖东门', estimatedNum: 3 })
    await page.getByText('保存并预览').tap()
    await expect.poll(device.route).toBe('packageA/pages/xck/detail')
    const saved = await planOf()
    // Changes to different parts are merged: the title comes from this editor, meeting point and
    // remark from the other phone.
    expect(saved).toMatchObject({ title: '昆明三人行', meetingPoint: '翠湖东门' })
    expect(saved.tcList[0].list[0].remark).toBe('带上雨伞')

    await app.open(editor, { id: 602 })
    await page.getByText('加1天').tap()
    // Now both sides have changed the days and their places, which cannot be merged, so saving has
    // to ask.
    await ask('search/tripCard/addProduct', { tripCardId: 602, productType: '4', productId: 1 })
    await page.getByText('保存并预览').tap()
    await page.getByText('载入最新行程').tap()
    await expect(row(app, '海棠湾渔家灶')).toBeVisible()
    // The latest plan replaces the one on the screen. A third day would mean that the one added
    // here had been kept.
    await expect(page.locator('.day')).toHaveCount(2)
  })

  test('asks on the way back whether changes are to be saved', async ({ app }) => {
    const { page, device } = app
    const { ask } = await asUser(app, '13800000001')
    const titleOf = async () => (await ask<TripCard>('search/tripCard/openTripCard', { id: 602 })).data.title
    await app.open(editor, { id: 602 })
    const title = page.locator('.title input')
    const before = await title.inputValue()
    await title.fill('昆明三人行')
    await page.getByLabel('返回').tap()
    await page.getByText('不保存').tap()
    await expect.poll(device.route).toBe('pages/index/index')
    expect(await titleOf()).toBe(before)

    await app.open(editor, { id: 602 })
    await title.fill('昆明三人行')
    await device.backKey()
    await expect(page.getByText('不保存')).toBeVisible()
    // In the phone build a second press closes the question and keeps the page and the title; the
    // third press brings the question back for the answer below.
    if (app.build === 'phone') {
      // Who presses the key twice has answered nothing.
      await device.backKey()
      await expect(page.getByText('不保存')).toBeHidden()
      expect(await title.inputValue()).toBe('昆明三人行')
      await device.backKey()
    }
    // The exact match matters, because 不保存 and 保存并预览 contain the same word.
    await page.getByText('保存', { exact: true }).tap()
    await expect.poll(device.route).toBe('pages/index/index')
    expect(await titleOf()).toBe('昆明三人行')
  })
})
