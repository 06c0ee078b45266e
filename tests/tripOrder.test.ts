/*
 * Orders golf trips on their confirm page, from choosing the day, hotel rooms and tee time to the
 * payment. Helpers at the top press the shared buttons and fill the two nights, whose open choices
 * are counted by their waiting marks. The tests then let the backend refuse, sell out or change a
 * price by answering single requests themselves, and check what the page keeps and what has to be
 * chosen again. The sum shown is read before submitting, to be compared with the amount paid.
 */
import { samples, tripInvitation } from '../standin/world/samples'
import { expect, test, type App } from './app'
import { whenIdle } from './phone/page'

const confirm = 'packageGolf/pages/Coursepackage/Setmeal_comfirm/setmeal3_comfirm'
const submit = ({ page }: App) => page.getByText('提交订单', { exact: true }).tap()
/**
 * Limited to the foot of a layer, because the word also stands in dialogs and inside 确定房型.
 */
const sure = ({ page }: App) => page.locator('.foot').getByText('确定').tap()
const waiting = ({ page }: App) => page.locator('.mark.waiting')
const total = ({ page }: App) => page.locator('.bar .amount')

/** The suggested hotel and its second room for each night. */
async function chooseRooms(app: App) {
  // Two nights are open at the start, so the count has to go 2, 1, 0. Waiting for it in each round
  // makes sure that the last choice has arrived before the next begins.
  for (let left = 2; left > 0; left--) {
    await expect(waiting(app)).toHaveCount(left)
    await chooseRoom(app)
  }
  await expect(waiting(app)).toHaveCount(0)
}

/**
 * Takes the first night that is still open. The first confirmation accepts the suggested hotel,
 * the second the room, which is the second in the list with its first offer.
 */
async function chooseRoom(app: App) {
  const { page } = app
  await page.getByText('确定房型').first().tap()
  await sure(app)
  await page.locator('.layer .room').nth(1).getByRole('radio').first().tap()
  await sure(app)
}

test('a trip starts on another day, tees off later, has a single room and costs what is shown', async ({ app }) => {
  const { page, device } = app
  await app.open(confirm, { type: 1, id: 5, num: 1 })
  const suggested = await page.locator('.tile.chosen').innerText()
  await page.getByText('更多日期').tap()
  // Days without a price are filtered out, and the fourth of the others is taken.
  await page.locator('.layer .day', { hasText: '￥' }).nth(3).tap()
  await sure(app)
  await expect(page.locator('.tile.chosen')).not.toHaveText(suggested)

  // Submitting is tried too early on purpose. The lone traveller is sent to the single room first,
  // and after that the page names the nights that have no room.
  await submit(app)
  await expect(page.getByText('单人入住请选择单房')).toBeVisible()
  await page.locator('.uni-modal').getByText('确定').tap()
  const shared = Number(await total(app).innerText())
  await page.getByRole('radio', { name: '单人单房' }).tap()
  await expect(total(app)).not.toHaveText(String(shared))
  await submit(app)
  await expect(page.locator('.uni-modal')).toContainText(/第1天的入住房型,\s+第2天的入住房型,\s+请点击确认/)
  await page.locator('.uni-modal').getByText('确定').tap()
  await chooseRooms(app)

  const round = page.locator('.item', { hasText: '第二球' })
  const before = await round.locator('.time').innerText()
  await round.getByText('修改时间').tap()
  // The first confirmation leads on to the times; the last cell of the last column is then the
  // latest one offered.
  await sure(app)
  await page.locator('.column').last().locator('.cells > *').last().tap()
  await sure(app)
  await expect(round.locator('.time')).not.toHaveText(before)
  // Moving the tee time must not undo the rooms that were chosen before.
  await expect(waiting(app)).toHaveCount(0)

  const price = await total(app).innerText()
  await device.outcome('payment', true)
  await submit(app)
  // The next page's address has to carry the same price that was read before submitting. The
  // pattern is built from a string, hence the doubled backslashes.
  await expect
    .poll(async () => (await device.opened()).at(-1))
    .toMatch(new RegExp(`/Setmeal_suc\\?id=5&price=${price}&.*&orderCode=TCAU\\d+$`))
  await expect(page.locator('uni-page').last()).toContainText(new RegExp(`海口椰湾 3天2晚.*￥\\s*${price}`, 's'))
  expect(await device.calls('payment')).toMatchObject([{ data: { amount: Number(price) } }])
})

test('a payment that the backend refuses can be made up for without a second place', async ({ app }) => {
  const { page, device } = app
  await app.open(confirm, { id: 5 })
  await chooseRooms(app)
  await page.getByRole('radio', { name: '单人单房' }).tap()
  // Refuses the first attempt to start the payment, after the order itself has gone through.
  await page.route('**/createqccode', route => route.fulfill({ json: { code: 500, msg: '支付通道繁忙' } }), {
    times: 1,
  })
  await submit(app)
  await expect(page.getByText('支付通道繁忙')).toBeVisible()
  // The order exists now, so its times are fixed, and submitting again pays for it instead of
  // changing it.
  await expect(page.getByText('修改时间')).toHaveCount(0)
  const price = await total(app).innerText()
  await device.outcome('payment', true)
  await submit(app)
  await expect.poll(() => device.calls('payment')).toMatchObject([{ data: { amount: Number(price) } }])
})

test('an order that waits for its payment keeps its days', async ({ app }) => {
  const { page, device } = app
  await app.open(confirm, { orderCode: samples.tripToPay.code })
  // Waits for the end of the plan to appear. The count of zero below would also hold on a page
  // that has not loaded.
  await expect(page.getByText('旅程结束')).toBeVisible()
  await expect(page.getByText(/更多日期|修改时间|更换房型/)).toHaveCount(0)
  await device.outcome('payment', 'cancel')
  await submit(app)
  await page.locator('.uni-modal').getByText('确定').tap()
  await expect.poll(device.route).toBe('pages/order/order')
})

test('who was refunded is invited again, pays for his place and shares a room', async ({ app }) => {
  const { page, device } = app
  const link = { fromUserId: 1002, wxCode: tripInvitation, orderCode: samples.tripOfFriend.code, id: 5 }
  await app.open(confirm, link)
  const own = page.locator('.player', { hasText: '本人' })
  // The refunded place stays in the list and a new one follows it, so the same person appears
  // twice and just the second is ticked to be paid.
  await expect(own).toHaveCount(2)
  await expect(own.first()).toContainText('已退款')
  await expect(own.last().getByRole('checkbox')).toBeChecked()
  const price = Number(await total(app).innerText())
  await device.outcome('payment', true)
  await submit(app)
  await expect.poll(() => device.calls('payment')).toMatchObject([{ data: { amount: price } }])
})

test.describe('a day that has just sold out', () => {
  test.use({ scene: 'overtaken' })
  test('is refused, and everything else stays', async ({ app }) => {
    const { page } = app
    await app.open(confirm, { id: 5 })
    await chooseRooms(app)
    await page.getByRole('radio', { name: '单人单房' }).tap()
    await page.locator('.player input').fill('陈志远先生')
    await page.locator('textarea').fill('需要儿童座椅')
    const price = await total(app).innerText()
    await submit(app)
    await expect(page.getByText('该出发日期刚刚售罄，请选择其他日期')).toBeVisible()
    // The refusal concerns the day alone: price, rooms, name, remark and single room have to stand
    // as they were.
    await expect(total(app)).toHaveText(price)
    await expect(waiting(app)).toHaveCount(0)
    await expect(page.locator('.player input')).toHaveValue('陈志远先生')
    await expect(page.locator('textarea')).toHaveValue('需要儿童座椅')
    await expect(page.getByRole('radio', { name: '单人单房' })).toHaveAttribute('aria-checked', 'true')
    // Another day keeps them, too.
    await page.locator('.tile').nth(1).tap()
    // Rooms belong to a date, so both nights are open again, while the name stays.
    await expect(waiting(app)).toHaveCount(2)
    await expect(page.locator('.player input')).toHaveValue('陈志远先生')
  })
})

test('a tee time that has changed its price, and a room that is gone, can be chosen anew', async ({ app }) => {
  const { page, device } = app
  await app.open(confirm, { id: 5 })
  await chooseRooms(app)
  await page.getByRole('radio', { name: '单人单房' }).tap()
  const price = Number(await total(app).innerText())
  // Lets one submission fail with the message of a changed price, after which the page is expected
  // to ask for its offers again.
  const refuse = async () => {
    const refusal = { json: { code: 500, msg: '价格已更新，请重新确认' } }
    await page.route('**/addSetMail221101', route => route.fulfill(refusal), { times: 1 })
    await submit(app)
    await expect(page.getByText(refusal.json.msg)).toBeVisible()
  }
  // Raises the tee times by 100 over what the backend really asks, so the total can only grow if
  // the page fetched them anew after the refusal.
  await page.route('**/getGolfMerchant*', async route => {
    const answer = await (await route.fetch()).json()
    for (const offer of answer.data) offer.payPrice += 100
    return route.fulfill({ json: answer })
  })
  await refuse()
  await expect.poll(async () => Number(await total(app).innerText())).toBeGreaterThan(price)
  // The rooms are still to be had, so the new price must not reopen the nights.
  await expect(waiting(app)).toHaveCount(0)
  await page.unroute('**/getGolfMerchant*')
  // The rooms are asked for anew, too.
  await whenIdle(page)

  // An empty list is a valid answer and means that no room is left, so both nights lose their
  // choice.
  await page.route('**/hotelTypeStock', route => route.fulfill({ json: { code: 200, data: [] } }))
  await refuse()
  await expect(page.getByText('已订满，请重新选择')).toBeVisible()
  await expect(waiting(app)).toHaveCount(2)
  await page.unroute('**/hotelTypeStock')

  // Here the request itself fails, which must not be told as sold out; the page has to offer
  // another try.
  await page.route('**/hotelTypeStock', route => route.abort())
  await page.getByText('确定房型').first().tap()
  await sure(app)
  await expect(page.getByText('房价没有加载出来').first()).toBeVisible()
  await expect(page.getByText('该房型已订满')).toHaveCount(0)
  await page.unroute('**/hotelTypeStock')
  await page.getByText('重新加载').first().tap()
  await page.locator('.layer .room').first().getByRole('radio').first().tap()
  await sure(app)
  // The reloaded list gave the first night a room; the other is filled by the helper in the usual
  // way.
  await expect(waiting(app)).toHaveCount(1)
  await chooseRoom(app)
  await device.outcome('payment', true)
  await submit(app)
  // Two refused submissions came before, and the payment app must have opened for neither.
  await expect.poll(() => device.calls('payment')).toHaveLength(1)
})

test('a trip that is sold from two shares on starts with two', async ({ app }) => {
  const { page } = app
  await page.route('**/getSetMealInfo', async route => {
    const answer = await (await route.fetch()).json()
    // Changes just the smallest number of shares in the real answer, so the rest of the trip stays
    // as the backend gives it.
    return route.fulfill({ json: { ...answer, data: { ...answer.data, minCount: 2 } } })
  })
  await app.open(confirm, { id: 5 })
  await expect(page.locator('.player')).toHaveCount(2)
  // Two is the lower limit here, so taking one away brings the message.
  await page.getByRole('button', { name: '减少' }).first().tap()
  await expect(page.getByText('特惠套餐2份起购')).toBeVisible()
})
