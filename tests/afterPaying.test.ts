/*
 * Follows orders through paying and what comes after: booking names, refunds of single shares,
 * reminders to friends and the list that players are picked from. The tests start from a fresh
 * booking or from sample orders and tell the phone how a payment or a share ends before tapping.
 * The last tests cover orders that fail to load and a friend who stands in two lists.
 */
import { addDays, today } from '../src/rules/days'
import { samples } from '../standin/world/samples'
import { expect, test, type App } from './app'

const orderPage = 'packageScore/pages/courseOrder/courseOrder'
const detailPage = 'packageScore/pages/order/pitchDetail/index'
const friendsPage = 'packageScore/pages/group/list/index'
/**
 * The day is counted from today, so the booking lies nine days ahead whenever the tests run.
 */
const eight = { subId: 1021, date: addDays(today(), 9), index: 0, index31: 0, userRole: 1 }

/**
 * The exact name keeps 确定 apart from 确定提交. Pages below stay in the document, so the last match is
 * the one on top.
 */
const button = ({ page }: App, name: string) => page.getByRole('button', { name, exact: true }).last()
/**
 * Matches a part of the text: 林晓 would find a row of 林晓晓 as well.
 */
const player = ({ page }: App, name: string) => page.locator('.player', { hasText: name })

test('a paid order gets its booking names, and one share of it is refunded', async ({ app }) => {
  const { page, device } = app
  await app.open(orderPage, eight)
  await page.getByText('我的球友 >').tap()
  await page.getByRole('checkbox', { name: '选择林晓' }).tap()
  await page.getByRole('checkbox', { name: '选择周启明(老周)' }).tap()
  await button(app, '确定').tap()
  for (const friend of ['林晓', '周启明']) await player(app, friend).getByRole('checkbox').tap()
  // Has to come before the tap that pays, since the phone answers with what is set at that moment.
  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()

  await page.getByText('支付成功').waitFor()
  await expect(page.getByText('138****0001')).toBeVisible()
  await page.getByText('马上完善').tap()
  // Submitted twice too early: first the form misses the name of player 3, then the dialog for it
  // refuses an empty one.
  await button(app, '确定提交').tap()
  await expect(page.getByText('请完善打球人3预订姓名')).toBeVisible()
  await page.getByText('点击完善').tap()
  await button(app, '确定').tap()
  await expect(page.getByText('请输入姓名或者选择历史球友')).toBeVisible()
  await page.locator('.entry input').fill('林晓晓')
  await button(app, '确定').tap()
  await button(app, '确定提交').tap()
  await page.getByText('保存成功').waitFor()

  await button(app, '查看订单').tap()
  await expect.poll(() => device.route()).toBe(detailPage)
  // The row goes by the booking name typed above from here on.
  const friend = player(app, '林晓晓')
  await expect(friend).toContainText('已支付')
  await friend.getByText('申请退款').tap()
  await page.locator('.uni-modal').getByText('申请退款', { exact: true }).tap()
  await expect(page.getByText('原因不能为空')).toBeVisible()
  // The refusal has ended the first attempt, so the refund is asked for anew, this time with a
  // reason.
  await friend.getByText('申请退款').tap()
  await page.getByPlaceholder('请输入原因').locator('visible=true').fill('临时有事')
  await page.locator('.uni-modal').getByText('申请退款', { exact: true }).tap()
  await expect(friend).toContainText('退款审核中')
  await expect(friend.getByText('申请退款')).toHaveCount(0)
  // Refunds go by share: the one under review offers no second request, while the other can still
  // be asked for.
  await expect(player(app, '周启明').getByText('申请退款')).toBeVisible()
})

test('who pays from an order finds it paid on the way back', async ({ app }) => {
  const { page, device } = app
  await app.open(detailPage, { id: samples.teeTimeToPay.id })
  await player(app, '陈志远').getByText('去付款').tap()
  await device.outcome('payment', true)
  await page.getByText('立即支付').tap()
  await page.getByText('确认支付').tap()
  await page.getByText('支付成功').waitFor()
  await page.goBack()
  // One step back reaches the order, so no page of the payment may be left in between. The order
  // page was opened before the payment and has to show the new state.
  await expect.poll(device.route).toBe(detailPage)
  await expect(player(app, '陈志远')).toContainText('已支付')
})

test.describe('a friend whose share is paid', () => {
  test.use({ person: '13800000002' })

  test('sees the order, but not what others may do with it', async ({ app }) => {
    const { page, device } = app
    await app.open(detailPage, { id: samples.teeTime.id })
    await expect(player(app, '林晓')).toContainText('付款人: 陈志远')
    await expect(page.getByText('申请退款')).toHaveCount(0)
    // The button is there for him too, but his share was paid by somebody else, so it only
    // explains why there is nothing to refund.
    await button(app, '退款').tap()
    await expect(page.getByText('您还没支付，无需退款，如有疑问请联系客服')).toBeVisible()

    await device.outcome('share', true)
    await button(app, '提醒球友付款').tap()
    const [{ data }] = await device.calls('share')
    // The path must carry the order code and end with the id of the friend who shares, not of the
    // one who paid.
    expect(data).toMatchObject({ path: expect.stringMatching(/courseOrder\?orderCode=GF\d+&fromUserId=1002$/) })
  })
})

/**
 * Both pages load by the same call. The action is a text that must show only once the order is
 * there.
 */
const orders = [
  { kind: 'an order', route: detailPage, id: samples.teeTime.id, action: '再次预定' },
  {
    kind: 'an order in groups',
    route: 'pages/order/toPayConfirm/toPayConfirm',
    id: samples.teeTimeInGroups.id,
    action: '提交订单',
  },
]
for (const { kind, route, id, action } of orders) {
  test(`${kind} that cannot be loaded offers nothing to tap but another try`, async ({ app }) => {
    const { page } = app
    // Only the first request fails, so the second try reaches the backend. The failure is in the
    // body, with HTTP status 200, and does not count as a fault.
    await page.route('**/getGolfOrderInfo', route => route.fulfill({ json: { code: 500, msg: '系统繁忙' } }), {
      times: 1,
    })
    await app.open(route, { id })
    await expect(page.getByText('系统繁忙').first()).toBeVisible()
    await expect(page.getByText(action)).toHaveCount(0)
    await page.getByText('重新加载').tap()
    await expect(page.getByText(action)).toBeVisible()
  })
}

test('who follows an invitation gets a friend, and a player of all lists is picked once', async ({ app }) => {
  const { page } = app
  await app.open(friendsPage, { fromUserId: 1016, checkMany: 1, disableds: 1001 })
  await expect(page.getByRole('checkbox', { name: '选择叶承泽' })).toBeVisible()
  // Unfolding a list brings up the same friend a second time, hence two marks for one player.
  await page.getByText('展开').first().tap()
  const marks = page.getByRole('checkbox', { name: '选择林晓' })
  await expect(marks).toHaveCount(2)
  await marks.first().tap()
  await expect(marks.last()).toBeChecked()
  // Ticked by one mark and unticked by the other: both must stand for one choice. With nobody
  // chosen the button to confirm goes away.
  await marks.last().tap()
  await expect(marks.first()).not.toBeChecked()
  await expect(button(app, '确定')).toHaveCount(0)
})
