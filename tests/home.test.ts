/*
 * Checks the home page as different people and against different backends: a guest, a new user, a
 * user whose coupon is spent, a backend that refuses and one that is empty. Most of it is about
 * timing, since the feeds load on their own and move the page while they arrive. The tests
 * therefore poll, hold an answer back, or wait until the height stands still before they judge.
 * Where navigation matters, they read the pages that the device has opened instead of trusting the
 * screen.
 */
import type { Page } from '@playwright/test'
import { doubleTap, expect, openHome, test } from './app'

/**
 * The requests that a full load must make. They are compared without regard to order, and other
 * requests may come in between.
 */
const feeds = [
  'search/index/getShowData',
  'user/centre/json/userIndex2',
  'search/index/getActivityTopicsList',
  'search/setMeal/setMealList',
  'search/hotel/topicList',
  'search/index/getGuessYouLikeList',
  'search/golf/getLocation',
  'search/golf/getRegionPortionList',
  'search/setMeal/homeSection',
  'search/index/getIndexOrder',
  'user/centre/getUserMaxPrice',
]

/** The endpoints that the page asks, in order. */
function asked(page: Page) {
  const paths: string[] = []
  page.on('request', request => {
    // Keeps what follows /api/, so requests to other addresses are passed over. A doubled slash is
    // evened out: /api//search/x and /api/search/x both give search/x.
    const [, path] = request.url().split('/api/')
    if (path) paths.push(path.replace(/^\//, ''))
  })
  return paths
}

test.describe('a guest', () => {
  test.use({ person: 'guest' })

  test('logs in and sees all feeds load again', async ({ app }) => {
    const { page } = app
    // Listens before the page opens, or the first feeds would be missed.
    const paths = asked(page)
    await openHome(app)
    await expect(page.getByText('登录获取礼包')).toBeVisible()
    await expect.poll(() => paths).toEqual(expect.arrayContaining(feeds))
    await expect(page.getByText('您还有现金券')).toBeHidden()

    await page.getByText('已阅读并同意').tap()
    await page.getByLabel('手机号').locator('input').fill('13800000001')
    await page.getByLabel('验证码').locator('input').fill('1234')
    // Empties the same array that the listener fills. From here on only requests made by logging
    // in count, so the second check cannot pass on the first load.
    paths.length = 0
    await page.getByText('登录获取礼包').tap()
    await expect(page.getByText('登录获取礼包')).toBeHidden()
    await expect.poll(() => paths).toEqual(expect.arrayContaining(feeds))
    for (const text of ['陈志远', '我的球局', '我的订单', '您还有现金券']) {
      await expect(page.getByText(text).first()).toBeVisible()
    }
  })
})

test('every recommendation tab scrolls to its end, and no entry stands twice', async ({ app }) => {
  const { page } = app
  await openHome(app)
  const tabs = page.locator('#navbar .tab')
  const content = page.locator('.recommendations .content')
  // Reaching the bottom loads more, so this scrolls until the height is the same twice in a row.
  // Starting from 0 it takes at least two rounds. If the heights read 3000, 5200, 5200, it returns
  // after the third.
  const toEnd = async () => {
    let height = 0
    for (;;) {
      await page.evaluate(() => scrollTo(0, document.documentElement.scrollHeight))
      await page.waitForTimeout(400)
      const now = await page.evaluate(() => document.documentElement.scrollHeight)
      if (now === height) return
      height = now
    }
  }
  // The number is the least count of cards that must be there at the end of the tab; more are
  // fine.
  for (const { name, card, last } of [
    { name: '热门', card: '.guess, .product', last: 30 },
    { name: '当季精选', card: '.city > .title', last: 10 },
    { name: '经典路线', card: '.package', last: 5 },
    { name: '免签出境', card: '.product', last: 9 },
    { name: '特色榜', card: '.meal', last: 8 },
  ]) {
    await tabs.filter({ hasText: name }).tap()
    await expect(content.locator(card).first()).toBeVisible()
    // On a busy machine the next page may come after the height has stood still for a while.
    await expect(async () => {
      await toEnd()
      expect(await content.locator(card).count(), name).toBeGreaterThanOrEqual(last)
    }).toPass()
    const texts = await content.locator(card).allInnerTexts()
    const chips = await content.locator('.chip').allInnerTexts()
    // A set drops repeats, so 30 cards with one shown twice would give 29 and fail. The chips are
    // checked the same way.
    for (const all of [texts, chips]) expect(new Set(all).size, name).toBe(all.length)
  }

  // Chosen from far below, a tab starts with its first entry, right under the tabs.
  await tabs.first().tap()
  const strip = page.locator('#navbar')
  await expect
    .poll(async () => {
      // Measures the gap between the lower edge of the tabs and the upper edge of the first card.
      // With the tabs at 44 and 40 high, a card at 90 gives the expected 6.
      const [bar, first] = [await strip.boundingBox(), await content.locator('.product').first().boundingBox()]
      return Math.round(first!.y - bar!.y - bar!.height)
    })
    .toBe(6)
})

test('who looks for a coach waits until it is known what he may see', async ({ app }) => {
  const { page, device } = app
  let answer = () => {}
  // The function given to a promise runs at once, so answer already releases the promise by the
  // time anything can call it.
  const held = new Promise<void>(done => (answer = done))
  await page.route('**/search/index/isShow', route => held.then(() => route.continue()))
  await openHome(app)
  await page.getByText('找教练').tap()
  // Gives the tap time to open something too early. An immediate check would pass even if the page
  // did not wait.
  await page.waitForTimeout(500)
  expect(await device.opened()).toEqual([])
  answer()
  await expect.poll(device.route).toBe('packageCollege/pages/index/index')
})

test('a city whose packages are refused shows none of others', async ({ app }) => {
  const { page } = app
  await openHome(app)
  await page.locator('#navbar .tab', { hasText: '免签出境' }).tap()
  const content = page.locator('.recommendations .content')
  await expect(content.locator('.product').first()).toBeVisible()
  const refusal = { code: 500, msg: '暂时没有套餐' }
  // Set after the first products are in sight, so there is something old that the refusal has to
  // clear away.
  await page.route('**/getForeignSetmealList', route => route.fulfill({ json: refusal }))
  await content.locator('.chip').first().tap()
  await expect(content.getByText(refusal.msg)).toBeVisible()
  await expect(content.locator('.product')).toHaveCount(0)
})

test('a control inside a card acts alone, the rest of the card opens it', async ({ app }) => {
  const { page } = app
  await openHome(app)
  const order = page.locator('.mine', { hasText: '我的订单' })
  // Returns what one tap opened, and leaves the page as it was for the next one. A control that
  // also set off its card would show up as a second entry.
  const opened = async (tap: () => Promise<void>) => {
    const before = (await app.device.opened()).length
    await tap()
    await expect.poll(async () => (await app.device.opened()).length).toBeGreaterThan(before)
    const targets = (await app.device.opened()).slice(before)
    // The new page must be on the stack before going back, otherwise the step back could come too
    // early and leave the home page itself.
    await expect.poll(async () => (await app.device.pages()).length).toBe(2)
    await page.goBack()
    await expect.poll(async () => (await app.device.pages()).length).toBe(1)
    return targets
  }
  expect(await opened(() => order.getByText('创建比赛').tap())).toEqual(['/packageScore/pages/addGame/addGame'])
  expect(await opened(() => order.getByText('提醒好友付款').tap())).toEqual([
    expect.stringMatching(/^\/packageScore\/pages\/order\/pitchDetail\/index\?id=\d+$/),
  ])
  expect(await opened(() => page.getByText('320/500升级铂金卡').tap())).toEqual([
    '/packageOther/pages/user/personal2/index',
  ])
  expect(await opened(() => page.getByText('模拟球馆').tap())).toEqual([
    '/packageGolf/pages/Courselist/Courselist?tabbarIndex=3',
  ])
})

test('the page is as it was left, its search bar included', async ({ app }) => {
  const { page } = app
  await openHome(app)
  const bar = page.getByText('目的地/球会/学院/关键字')
  const course = page.locator('.guess .row', { hasText: '三亚椰风湾高尔夫' })
  await course.evaluate(row => row.scrollIntoView({ block: 'center' }))
  await expect(bar).toBeVisible()
  // Feeds above come one second after the other and push the page down.
  let height = 0
  // The left side is read before the assignment on the right, so this compares the last height
  // with the new one and stores the new one. The first call compares with 0 and cannot pass. The
  // pause of 1500 ms is longer than the second between two feeds; a shorter one could mistake a
  // gap for the end.
  const isStill = async () => height === (height = await page.evaluate(() => document.body.scrollHeight))
  await expect.poll(isStill, { intervals: [1500] }).toBe(true)
  const left = await page.evaluate(() => scrollY)
  // The position was noted just before. Tapping the tab of the page that is already open must not
  // move it, or the comparison after the return fails.
  await page.getByText('首页', { exact: true }).tap()
  await course.tap()
  await expect.poll(app.device.route).toContain('Coursedetail')
  await page.goBack()
  // Blocks that were never in sight may be a few px higher or lower than expected.
  await expect.poll(async () => Math.abs((await page.evaluate(() => scrollY)) - left)).toBeLessThan(20)
  await expect(bar).toBeVisible()
  await page.evaluate(() => scrollTo(0, 0))
  await expect(bar).toBeHidden()
})

test.describe('a new user', () => {
  test.use({ scene: 'newUser', person: '13800000005' })

  test('is shown around once and takes the gift', async ({ app }) => {
    const { page } = app
    const offered = page.waitForResponse(response => response.url().endsWith('showCouponSetmeal'))
    await app.open('pages/index/index')
    await offered
    // One thing at a time.
    await doubleTap(page.getByText('不再提醒'))
    await expect(page.locator('.popup')).toBeHidden()
    await doubleTap(page.getByText('我知道了'))
    await page.locator('.popup .close').tap()
    await page.locator('.hotel .words').tap()
    await expect(page.locator('.hotel')).toHaveCount(0)

    await page.locator('.float').tap()
    await page.getByText('领取成功').waitFor()
    await expect.poll(app.device.opened).toContain('/pages/wraps/index')

    await app.open('pages/index/index')
    // On the second visit the popup is offered again, since it was only dismissed once, while the
    // hint about hotels stays away.
    await expect(page.getByText('不再提醒')).toBeVisible()
    await expect(page.locator('.hotel')).toHaveCount(0)
  })
})

test.describe('a spent coupon', () => {
  test.use({ scene: 'noCoupons' })

  test('no longer lowers prices', async ({ app }) => {
    const { page } = app
    await openHome(app)
    // Plants an amount from an earlier visit. The page has to replace it with the backend's answer
    // and show the full price of 680.
    await app.store({ userMaxPrice: 200 })
    const answered = page.waitForResponse('**/getUserMaxPrice')
    await app.open('pages/index/index')
    await answered
    await expect.poll(() => app.phone(() => localStorage.getItem('userMaxPrice'))).toContain('0')
    await expect(page.locator('.sale', { hasText: '碧岭山' })).toContainText('680')
  })
})

test('refused requests leave no empty frames, are told once, and come back with one tap', async ({ app }) => {
  const { page } = app
  // Kept in a constant because unroute finds a function only by identity; an equal one written out
  // again would leave the refusals in place.
  const answers = (url: URL) => url.pathname.startsWith('/api/')
  await page.route(answers, route => route.fulfill({ json: { code: 500, msg: '系统繁忙' } }))
  await openHome(app)
  const again = page.getByText('重新加载')
  await expect(again).toBeInViewport()
  // Many feeds are refused at once, yet there is a single button, and one tap on it has to bring
  // all of them back.
  await expect(again).toHaveCount(1)
  await expect(page.getByText('Tellmoor播报')).toBeHidden()
  await page.unroute(answers)
  await again.tap()
  await expect(page.locator('.slot .carousel').first()).toBeVisible()
  await expect(page.getByText('Tellmoor播报')).toBeVisible()
  await expect(page.locator('.sale').first()).toBeVisible()
  await expect(again).toBeHidden()
})

test.describe('a backend that has nothing to show', () => {
  test.use({ scene: 'empty' })

  test('leaves no empty frames, and lists without a place lead on', async ({ app }) => {
    const { page } = app
    await openHome(app)
    await expect(page.getByText('暂无推荐')).toBeVisible()
    await expect(page.getByText('免会费、免预存')).toBeHidden()
    await app.open('packageGolf/pages/Courselist/Courselist', { tabbarIndex: 2 })
    // The list for this index has nothing to show and offers the domestic courses instead. Those
    // are empty as well, so the last stop must say so.
    await page.getByText('看看国内球场').tap()
    await expect(page.getByText('没有找到球场')).toBeVisible()
    await expect(page.getByText('Tellmoor播报')).toBeHidden()
  })
})
