/*
 * Takes a hotel stay from the calendar of the detail page to the order form, then checks what the
 * page does when nights pass or rooms run out, and how the tabs of the facilities page follow the
 * scroll. The dates are worked out from today, so the tests hold on any day. A stay travels
 * between the pages as a list of days that includes the day of departure, one more than the
 * nights. The price on the card and the total of the form are compared through the coupon that
 * only the card has taken off.
 */
import { addDays, dayText, localDate, today } from '../src/rules/days'
import { hotelWithoutRooms } from '../standin/world/samples'
import { expect, tapAgain, test, type App } from './app'

const detail = 'packageA/pages/hotel/detail'
const form = 'packageA/pages/hotel/order'
const now = localDate(today())
/** The second last day of next month, and three nights later. */
const arrival = dayText(new Date(now.getFullYear(), now.getMonth() + 2, -1))
/**
 * Seen from any day in January 2030 the stay runs from 27 February to 2 March, so it always
 * crosses the end of a month.
 */
const departure = addDays(arrival, 3)

const day = ({ page }: App, date: string) => page.locator(`[aria-label="${date}"]`)
/** Of every hotel this kind of room is always to be had. */
const room = ({ page }: App) => page.locator('.room', { hasText: '双床房' }).first()
/**
 * The month loses its leading zero and the day keeps it: 2030-03-02 becomes 3月02日.
 */
const named = (date: string) => `${Number(date.slice(5, 7))}月${date.slice(8)}日`

test('three nights over the end of a month reach the form, at the price of the card', async ({ app }) => {
  const { page, device } = app
  await app.open(detail, { id: 1 })
  await expect(room(app)).toContainText('预订')

  await page.locator('.stay').tap()
  await day(app, arrival).tap()
  // The day of arrival cannot also be the day of departure, so a second tap on it asks for a later
  // one.
  await tapAgain(day(app, arrival))
  await expect(page.getByText('请选择退房时间！')).toBeVisible()
  await day(app, departure).tap()
  await page.getByText('确认(入住3晚)').tap()
  await expect(page.getByText('选择日期')).toBeHidden()
  await expect(page.locator('.stay')).toContainText('共 3 晚')
  // Strips everything but digits, so ￥1,280 is read as 1280.
  const perNight = Number((await room(app).locator('.price').innerText()).replace(/\D/g, ''))

  // Quick taps open the form once.
  await room(app).getByText('预订', { exact: true }).dblclick()
  await expect.poll(device.route).toBe(form)
  await expect(page.getByText('立即预定')).toBeVisible()
  // Exactly two pages on the stack: the second quick tap did not open another form.
  expect((await device.pages()).map(({ route }) => route)).toEqual([detail, form])
  const { dateArr } = (await device.pages())[1].options
  expect(JSON.parse(dateArr)).toEqual([0, 1, 2, 3].map(days => addDays(arrival, days)))
  // The detail page stays in the document under the form and shows dates too, so the checks are
  // limited to the topmost page.
  const shown = page.locator('uni-page').last()
  await expect(shown).toContainText(named(arrival))
  await expect(shown).toContainText(named(departure))
  await expect(shown).toContainText('3晚')

  // The card takes the largest coupon off each night, the form none before one is chosen.
  const coupon = 200
  const total = Number(await shown.locator('.totals .amount').innerText())
  // A card at 480 a night stands for 680 without the coupon, so three nights make 2040. The margin
  // allows for rounding of less than 1 a night.
  expect(Math.abs(total - 3 * (perNight + coupon))).toBeLessThan(3)
})

test('a stay that is only chosen goes to the form, and a cheap night takes its place', async ({ app }) => {
  const { page, device } = app
  await app.open(detail, { id: 1 })
  await page.locator('.stay').tap()
  await day(app, arrival).tap()
  // Closes the calendar with an arrival but no departure. The choice is kept, so booking asks for
  // the missing day instead of starting over.
  await page.getByLabel('关闭').tap()
  await room(app).getByText('预订', { exact: true }).tap()
  await expect(page.getByText('请选择退房时间！')).toBeVisible()
  await day(app, departure).tap()
  await page.getByLabel('关闭').tap()
  await expect(page.locator('.stay')).toContainText(named(departure))
  await room(app).getByText('预订', { exact: true }).tap()
  await expect.poll(device.route).toBe(form)
  expect(JSON.parse((await device.pages())[1].options.dateArr)).toHaveLength(4)

  await page.goBack()
  await page.locator('.night').first().tap()
  await expect(page.locator('.stay')).toContainText('共 1 晚')
  await page.locator('.stay').tap()
  await day(app, arrival).tap()
  // With an arrival alone there are no nights to count, so the button carries the bare word. The
  // single night taken before must not linger as a departure.
  await expect(page.getByText('确认', { exact: true })).toBeVisible()
})

test('a page that was left open over night sells no night that is past', async ({ app }) => {
  const { page } = app
  // The clock has to be replaced before the page opens, so that its dates and timers run on the
  // one that is moved below.
  await page.clock.install()
  await app.open(detail, { id: 1, checkInDate: today(), checkOutDate: addDays(today(), 2) })
  await expect(page.locator('.stay')).toContainText('今天')
  await page.clock.fastForward('24:00:00')
  // Only the clock of the page jumps; today() here still gives the old day. The page now stands at
  // today() + 1, and its new stay of one night names today() + 3.
  await expect(page.locator('.stay')).toContainText(named(addDays(today(), 3)))
  await expect(page.locator('.stay')).toContainText('共 1 晚')
  await expect(room(app)).toContainText('预订')
})

test('where no room is found, the way on is one that helps', async ({ app }) => {
  const { page } = app
  const nothing = page.getByText('该时间段没有可预订的房型！')
  await page.route('**/typeList', route => {
    const { keyword } = route.request().postDataJSON() as { keyword: string[] }
    // Only a search with a filter comes back empty. Once the button drops the filter, the request
    // goes through and finds rooms again.
    return keyword.length ? route.fulfill({ json: { code: 200, data: [] } }) : route.continue()
  })
  await app.open(detail, { id: 1 })
  await page.getByRole('checkbox', { name: '自助餐' }).tap()
  await expect(nothing).toBeVisible()
  await page.getByText('查看全部房型').tap()
  await expect(room(app)).toContainText('预订')
  await expect(page.getByRole('checkbox', { name: '自助餐' })).not.toBeChecked()

  // No other night would bring one.
  await app.open(detail, { id: hotelWithoutRooms })
  await expect(nothing).toBeVisible()
  await expect(page.getByText('咨询客服')).toBeVisible()
  await expect(page.getByText('换个日期')).toBeHidden()
})

test('tabs of the page about facilities follow the scroll, and lead to their parts', async ({ app }) => {
  const { page } = app
  await app.open('packageA/pages/hotel/sheShi/hotelDetail1', { id: 1 })
  const tab = (name: string) => page.locator('.bar .tab', { hasText: name })
  const top = async (part: number) => Math.round((await page.locator(`#section${part}`).boundingBox())!.y)
  await tab('设施服务').tap()
  // A part that was led to comes to rest 160 px below the top of the window.
  await expect.poll(() => top(2)).toBe(160)
  // Sends the click straight to the element, without scrolling to it or checking that it is in
  // sight. The part grows, and the next tab must still land at 160, so positions from before are
  // of no use.
  await page.getByText('展开全部').dispatchEvent('click')
  await tab('周边信息').tap()
  await expect.poll(() => top(4)).toBe(160)
  // The wheel acts on whatever lies under the pointer, so the pointer is put over the page first.
  await page.mouse.move(180, 500)
  // A little way up from the fourth part is enough to fall back into the third; the long turn
  // after it runs into the top and must end at the first tab.
  await page.mouse.wheel(0, -60)
  await expect(tab('交通指引')).toHaveClass(/chosen/)
  await page.mouse.wheel(0, -5000)
  await expect(tab('酒店亮点')).toHaveClass(/chosen/)
})
