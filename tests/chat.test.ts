/*
 * Exercises the chat with customer service and the chat of a game, mostly where sending goes
 * wrong: a broken line, a page left too early, an answer that is lost. Two things are compared
 * throughout, the entries in the list and the text in the field, because a message should be in
 * one of them and not in both. Other messages are sent through asUser, past the page under test.
 */
import { samples } from '../standin/world/samples'
import { asUser, doubleTap, expect, test } from './app'

const photo = '/files/photos/lake-morning-3.png'

test('a question with a picture is answered, the line breaks, and the next message arrives once', async ({ app }) => {
  const { page } = app
  await app.open('pages/customerService/customerService')
  const said = (text: string) => page.locator('.entry', { hasText: text })
  const field = page.locator('.bar textarea')
  const send = page.getByRole('button', { name: '发送' })
  await expect(said('3 号洞的果岭修好了吗')).toBeVisible()

  // The camera's outcome is set before the album is opened, so that the picture is ready when the
  // page asks for it.
  await app.device.outcome('camera', [app.origin + photo])
  await page.getByRole('button', { name: '更多' }).tap()
  await page.getByRole('button', { name: '相册' }).tap()
  await expect(said('图片收到了')).toBeVisible()
  await field.fill('能开发票吗？')
  await send.tap()
  await expect(said('能开发票吗？')).toHaveCount(1)
  await expect(field).toHaveValue('')

  // Nothing that was typed is lost, and only the failed message says so.
  await page.route('**/msgSend', route => route.abort())
  await field.fill('在吗')
  await send.tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  await expect(field).toHaveValue('在吗')
  // The route has to go before the second try, which sends the text still standing in the field.
  await page.unroute('**/msgSend')
  await send.tap()
  await expect(said('您好，我在')).toBeVisible()
  await expect(said('在吗')).toHaveCount(1)
  // One picture was sent here, so the other has to come from the history.
  await expect(page.locator('.entry .mine .picture')).toHaveCount(2)
})

test('a message that is on its way while the chat is left does not stand in the field again', async ({ app }) => {
  const { page } = app
  await app.open('pages/user/renew/user')
  const openChat = () => app.device.push('/pages/customerService/customerService')
  const field = page.locator('.bar textarea')
  let answer = () => {}
  // A promise runs its function at once, so answer is already the real resolver when the route is
  // set up. Until it is called, the message hangs between page and backend.
  const left = new Promise<void>(resolve => (answer = resolve))
  await page.route('**/msgSend', route => left.then(() => route.continue()))
  await openChat()
  await field.fill('球杆能寄存吗')
  await page.getByRole('button', { name: '发送' }).tap()
  await page.getByLabel('返回').tap()
  await openChat()
  // The outcome is still open here, so the reopened chat keeps the words. Once the request gets
  // through, the field empties and the entry stands in the list once.
  await expect(field).toHaveValue('球杆能寄存吗')
  answer()
  await expect(field).toHaveValue('')
  await expect(page.locator('.entry', { hasText: '球杆能寄存吗' })).toHaveCount(1)
})

test('older messages load above what is read, and new ones wait below it', async ({ app }) => {
  const { page } = app
  await app.open('pages/customerService/customerService')
  await expect(page.getByText('3 号洞的果岭修好了吗')).toBeVisible()
  // Scrolling back takes a negative scrollTop, as in a list laid out from the bottom with the
  // newest message at 0. The browser stops at the oldest loaded message.
  const toOldest = () => page.locator('.chat-room .list').evaluate(view => void (view.scrollTop = -view.scrollHeight))
  await toOldest()
  // What was on the screen stays where it is.
  const seen = page.getByText('那我按时到')
  // The place is taken before the older messages are attached. Were they to push the list, the
  // second box would differ.
  const place = await seen.boundingBox()
  await expect(page.getByText('租一套多少钱')).toBeAttached()
  expect(await seen.boundingBox()).toEqual(place)
  // Older messages may come in several portions, and each one moves the end further up, so
  // scrolling and looking are repeated together.
  await expect(async () => {
    await toOldest()
    await expect(page.getByText('没有更多聊天记录了')).toBeInViewport({ timeout: 500 })
  }).toPass()

  const { ask } = await asUser(app, '13800000001')
  await ask('search/kefu/msgSend', { content: '你好' })
  await page.getByText('条新消息').tap()
  await expect(page.getByText('您好，我在')).toBeInViewport()
})

test('in the chat of a game a double tap sends once, and a message whose answer is lost is not sent again', async ({
  app,
}) => {
  const { page } = app
  const matchCode = samples.gameOn.code
  const sent: string[] = []
  page.on('request', request => {
    if (request.url().endsWith('sendSpeak')) sent.push((request.postDataJSON() as { speak: string }).speak)
  })
  await app.open('packageScore/pages/chatlist/index', { matchCode })
  await expect(page.getByText('后九加油')).toBeVisible()
  const field = page.locator('.bar textarea')
  const send = page.getByRole('button', { name: '发送' })
  await field.fill('好球')
  await doubleTap(send)
  await expect(page.locator('.entry', { hasText: '好球' })).toHaveCount(1)

  await page.route('**/sendSpeak', async route => {
    // fetch hands the message to the backend and abort hides that from the page: it was delivered,
    // but the sender sees an error.
    await route.fetch()
    await route.abort()
  })
  await field.fill('十号洞见')
  await send.tap()
  const { ask } = await asUser(app, '13800000002')
  await expect.poll(() => sent).toHaveLength(2)
  // Somebody else's message shows that the list was loaded anew, and by then the lost one must be
  // in it once.
  await ask('search/golf/game/sendSpeak', { matchCode, speak: '马上到' })
  await expect(page.locator('.entry', { hasText: '马上到' })).toBeVisible({ timeout: 10_000 })
  await expect(page.locator('.entry', { hasText: '十号洞见' })).toHaveCount(1)
  await expect(field).toHaveValue('')

  // Without a line nobody knows: the words stand in the field again until the list has them.
  await page.route('**/getSpeakList', route => route.abort())
  await field.fill('喝一杯')
  await send.tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  await expect(field).toHaveValue('喝一杯')
  await page.unroute('**/getSpeakList')
  await expect(page.locator('.entry', { hasText: '喝一杯' })).toHaveCount(1, { timeout: 10_000 })
  await expect(field).toHaveValue('')
  // Three texts in three requests: neither the double tap nor the failures led to a second
  // sending.
  expect(sent).toEqual(['好球', '十号洞见', '喝一杯'])
})
