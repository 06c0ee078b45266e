import type { Locator } from '@playwright/test'
import { samples } from '../standin/world/samples'
import { addDays, today } from '../src/rules/days'
import { doubleTap, expect, fingerTap, test, type App } from './app'
import { queries } from './queries'

const teeTime = 'packageScore/pages/courseOrder/courseOrder'
const deal = 'packageGolf/pages/Coursepackage/Setmeal_comfirm/Setmeal_comfirm'
const hotel = 'packageA/pages/hotel/order'
const courses = 'packageGolf/pages/Courselist/Courselist'
const course = 'packageGolf/pages/Courselist/Coursedetail/Coursedetail'
const card = 'packageScore/pages/gameDetail2/gameDetail2'
const confirm = ({ page }: App) => page.getByRole('button', { name: '确定', exact: true }).last()

async function chooseEight(app: App) {
  await app.open(teeTime, { subId: 1021, date: addDays(today(), 9), index: 0, index31: 0, userRole: 1 })
  await app.page.locator('.field', { hasText: '开球时间' }).tap()
  await app.page.locator('.time', { hasText: '08:00' }).tap()
}

interface Case {
  what: string
  person?: string
  /** Leads to what is tapped twice. */
  find: (app: App) => Promise<Locator>
  /** The page on top afterwards. */
  stays: string
  /** What the backend is asked by this, and how often. */
  asks?: [path: string, times: number]
  shows?: (app: App) => Locator
}

const cases: Case[] = [
  {
    what: 'a package is ordered once',
    async find({ open, page }) {
      await open(deal, { id: 1 })
      await expect(page.locator('.totals')).toContainText('1130')
      return page.getByText('提交订单', { exact: true })
    },
    stays: 'packageOther/pages/payment/payment',
    asks: ['addSetMail220617', 1],
  },
  {
    what: 'a package without a coupon is not ordered yet',
    async find({ open, page }) {
      await open(deal, { id: 1 })
      await page.getByText('使用券').first().tap()
      await page.locator('.ticket').first().tap()
      await page.getByText('使用券').first().tap()
      return page.getByText('不使用优惠券')
    },
    stays: deal,
    asks: ['addSetMail220617', 0],
  },
  {
    what: 'a tee time is chosen, not ordered',
    async find(app) {
      await chooseEight(app)
      return confirm(app)
    },
    stays: teeTime,
    asks: ['addGolfOrderNew', 0],
    shows: ({ page }) => page.locator('.field', { hasText: '08:00' }),
  },
  {
    what: 'friends are chosen for a tee time, which is not ordered',
    async find(app) {
      const { page } = app
      await chooseEight(app)
      await confirm(app).tap()
      await page.getByText('我的球友').tap()
      await page.getByRole('checkbox', { name: '选择周启明' }).tap()
      return confirm(app)
    },
    stays: teeTime,
    asks: ['addGolfOrderNew', 0],
    shows: ({ page }) => page.locator('.player', { hasText: '周启明' }),
  },
  {
    what: 'one ticket is chosen for a tee time',
    async find(app) {
      const { page } = app
      await chooseEight(app)
      await confirm(app).tap()
      await page.getByText('使用券').first().tap()
      return page.locator('.coupon').last()
    },
    stays: teeTime,
    shows: ({ page }) => page.locator('.summary', { hasText: /已选：\s*住店礼遇打球券\s*1张\D*-￥20\s*总共优惠/ }),
  },
  {
    what: 'one friend is invited to a package, and pays for himself',
    async find({ open, page, device }) {
      await open(deal, { id: 1 })
      await expect(page.locator('.totals')).toContainText('1130')
      await device.outcome('share', true)
      return page.getByText('邀请多位球友AA制')
    },
    stays: deal,
    shows: ({ page }) => page.locator('body', { hasText: /购买数量\s*2[^]*合计：?\s*￥?\s*1130/ }),
  },
  {
    what: 'a stay ends on a day, where no other begins',
    async find({ open, page }) {
      await open('packageA/pages/hotel/detail', { id: 1 })
      await page.locator('.stay').tap()
      await page.getByLabel(addDays(today(), 9)).tap()
      return page.getByLabel(addDays(today(), 11))
    },
    stays: 'packageA/pages/hotel/detail',
    shows: ({ page }) => page.getByText('确认(入住2晚)'),
  },
  {
    what: 'a room keeps its terms when a coupon is chosen',
    async find({ open, page }) {
      await open(hotel, queries[hotel][0])
      await page.getByText('使用优惠').tap()
      return page.locator('.ticket').last()
    },
    stays: hotel,
    shows: ({ page }) => page.locator('.chosen', { hasText: '含双早' }),
  },
  {
    what: 'a coupon is shared, not used',
    async find({ open, page, device }) {
      await open('pages/wraps/index')
      await device.outcome('share', true)
      await page.getByText('赠送').first().tap()
      return page.getByText('微信分享')
    },
    stays: 'pages/wraps/index',
  },
  {
    what: 'an order is not cancelled before the user has agreed',
    async find({ open, page }) {
      await open('pages/order/order')
      const cancel = page.locator('.card', { hasText: '厦门福州 闽海两城' }).getByText('取消订单')
      // The dialog's own button comes to lie on it.
      await cancel.evaluate(button => scrollBy(0, button.getBoundingClientRect().top - 425))
      return cancel
    },
    stays: 'pages/order/order',
    shows: ({ page }) => page.locator('.uni-modal', { hasText: '取消' }),
  },
  {
    what: 'the sheet of a hole stays open',
    person: '13800000003',
    async find({ open, page }) {
      await open(card, { matchCode: samples.gameToStart.code })
      return page.getByRole('button', { name: '周启明 A5', exact: true })
    },
    stays: card,
    shows: ({ page }) => page.getByText('保存本洞成绩'),
  },
  {
    what: 'a hole is saved, and its game is shared with nobody',
    person: '13800000003',
    async find({ open, page, device }) {
      await open(card, { matchCode: samples.gameToStart.code })
      await device.outcome('share', true)
      await page.getByRole('button', { name: '周启明 A5', exact: true }).tap()
      await page.getByRole('button', { name: '周启明 +1', exact: true }).tap()
      return page.getByText('保存本洞成绩')
    },
    stays: card,
    asks: ['updateGolfRecordShareState', 0],
  },
  {
    what: 'one friend joins',
    async find({ open, page }) {
      await open(deal, { id: 1 })
      return page.getByText('林晓', { exact: true })
    },
    stays: deal,
    shows: ({ page }) => page.locator('.number', { hasText: /^购买数量\s*2\s*$/ }),
  },
  {
    what: 'one page is left',
    async find(app) {
      const { page } = app
      await app.open('pages/agreement/agreement')
      // The guide of courses has been seen.
      await app.store({ golfAroudTip: true })
      await app.device.push(`/${courses}`)
      await page.locator('.card.course .main').first().tap()
      await expect.poll(app.device.route).toBe(course)
      return page.locator('uni-page').last().getByLabel('返回')
    },
    stays: courses,
  },
  {
    what: 'one trip is made',
    person: '13800000005',
    async find({ open, page }) {
      await open(course, { id: 3 })
      await page.locator('.tour').tap()
      await page.getByText('加入行程').last().tap()
      return page.getByText('创建新路线“三亚之行”')
    },
    stays: course,
    asks: ['tripCard/addProduct', 1],
  },
  {
    what: 'a place is put into a trip once',
    async find({ open, page }) {
      await open('packageScore/pages/homeSearch/homeSearch', {
        chooseIndex: 1,
        keywords: '三亚',
        regionId: -1,
        tcId: 603,
      })
      return page.getByText('加入行程').first()
    },
    stays: 'packageScore/pages/homeSearch/homeSearch',
    asks: ['tripCard/addProduct', 1],
  },
  {
    what: 'an article stays liked',
    async find({ open, page }) {
      await open('packageCollege/pages/article/detail/index', { id: 24 })
      return page.getByText('78', { exact: true })
    },
    stays: 'packageCollege/pages/article/detail/index',
    shows: ({ page }) => page.getByText('79', { exact: true }),
  },
  {
    what: 'wheels open once',
    async find({ open, page }) {
      await open('packageOther/pages/user/personal2/index')
      return page.locator('.row', { hasText: '生日' })
    },
    stays: 'packageOther/pages/user/personal2/index',
    shows: ({ page }) => page.locator('.uni-picker-container:visible'),
  },
  {
    what: 'a link opens its page once',
    async find({ open, page }) {
      await open(courses)
      return page.locator('.card.course .main').first()
    },
    stays: course,
    asks: ['getGolfParent', 1],
  },
]

for (const { what, person, find, stays, asks, shows } of cases)
  test.describe(() => {
    if (person) test.use({ person })
    test(`two quick taps: ${what}`, async ({ app }) => {
      const part = await find(app)
      const asked: string[] = []
      app.page.on('request', request => asked.push(request.url()))
      await doubleTap(part, 200)
      // What the second one would have done takes its time.
      await app.page.waitForTimeout(1000)
      await expect.poll(app.device.route).toBe(stays)
      if (asks) expect(asked.filter(url => url.includes(asks[0]))).toHaveLength(asks[1])
      if (shows) await expect(shows(app)).toBeVisible()
    })
  })

test('who sees late what his tap has changed, and taps once more, takes one player out', async ({ app }) => {
  const { page } = app
  await app.open(teeTime, { subId: 1021, date: addDays(today(), 9), index: 0, index31: 0, userRole: 1 })
  for (const players of [2, 3, 4]) {
    await page.getByRole('button', { name: '增加一位打球人' }).tap()
    await expect(page.locator('.player')).toHaveCount(players)
  }
  const busy = () => {
    const end = performance.now() + 700
    while (performance.now() < end);
  }
  await page.evaluate(`addEventListener('click', ${busy}, { once: true })`)
  await fingerTap(page.getByLabel('移除打球人').nth(1), 800)
  await page.waitForTimeout(1000)
  await expect(page.locator('.player')).toHaveCount(3)
})
