/*
 * Fills a golf bag to its limit of fourteen clubs, records a shaft's brand and model, and moves
 * between the types of clubs by three kinds of gesture. The first test goes from the list of bags
 * into one bag and back, so both pages have to agree on the count. The gestures depend on
 * positions on the screen, which is why the last test pauses before it slides.
 */
import { doubleTap, expect, test, type App } from './app'

const home = 'packageScore/pages/guardian/home/index'

test('a new bag gets fourteen clubs, whatever types they are of, and its ring is full', async ({ app }) => {
  const { page, device } = app
  await app.open(home, { tab: 1 })
  await page.getByText('+创建球包').tap()
  await page.getByLabel('球包名字').locator('input').fill('十四支')
  // One bag, however often it is tapped.
  await page.getByText('完成', { exact: true }).dblclick()
  const bag = page.locator('.bag', { hasText: '十四支' })
  await expect(bag).toHaveCount(1)
  await expect(bag).toContainText('0/14')

  await bag.getByText('添加装备').tap()
  const sheet = page.locator('.sheet')
  await sheet.getByText('球杆', { exact: true }).tap()
  const clubs = {
    木杆: ['1号', '3w', '5w'],
    铁杆: ['4i', '5i', '6i', '7i', '8i', '9i'],
    挖起杆: ['P', '52°', '56°'],
    推杆: ['PU'],
  }
  // The lists above hold 3 + 6 + 3 + 1 = 13 clubs, and the 4h that is spread in here makes the
  // fourteenth.
  for (const [type, codes] of Object.entries({ ...clubs, 混合杆: ['4h'] })) {
    await sheet.getByRole('tab', { name: type, exact: true }).tap()
    // A double tap has to count as one club: were the second tap to take it out again or add
    // another, the bag would not end at 14/14.
    for (const code of codes) await doubleTap(sheet.getByText(code, { exact: true }))
  }
  await sheet.getByText('配置到我的球包').tap()
  await expect(bag).toContainText('14/14')
  await bag.getByText('补充装备').tap()
  await expect(page.getByText('装备已满')).toBeVisible()

  await bag.tap()
  await expect.poll(device.route).toBe('packageScore/pages/guardian/home/package/index')
  await expect(page.getByText('我的球杆共 14 支')).toBeVisible()
  await expect(page.getByLabel('添加球杆')).toHaveCount(0)

  // What is taken out there, the list of bags knows.
  await doubleTap(page.getByLabel('删除球杆'))
  // Without exact the label 删除球杆 would match as well, since getByLabel looks for a part of the
  // label.
  await page.getByLabel('删除', { exact: true }).first().tap()
  await page.getByText('确定删除').tap()
  await expect(page.getByText('我的球杆共 13 支')).toBeVisible()
  await page.getByLabel('返回').last().tap()
  await expect(bag).toContainText('13/14')
})

test('the brand that is recorded for a shaft is the one that the user sees', async ({ app }) => {
  const { page } = app
  await app.open('packageScore/pages/guardian/home/package/index', { id: 41 })
  const shaft = page.locator('.card', { hasText: '杆身' })
  await page.getByText('7i', { exact: true }).tap()
  await shaft.getByText('记录').tap()
  await page.locator('.brand', { hasText: '鹿鸣' }).tap()
  await page.locator('.sheet', { hasText: '输入球杆型号' }).getByText('保存').tap()
  await expect(shaft).toContainText('鹿鸣')
  // The test has typed no model, yet one has to stand on the card beside the brand.
  await expect(shaft).toContainText('S95')

  // The old model does not go with a brand that the user types.
  await shaft.getByText('记录').tap()
  await page.locator('.sheet input').first().fill('自制')
  await page.locator('.sheet').getByText('保存').tap()
  await expect(page.getByText('请输入型号')).toBeVisible()
  await page.locator('.sheet input').last().fill('一号 & 二号')
  await page.locator('.sheet').getByText('保存').tap()
  await expect(shaft).toContainText('一号 & 二号')
  // After a reload nothing is left of the page's memory, so what shows now was really stored.
  await page.reload()
  await page.getByText('7i', { exact: true }).tap()
  await expect(shaft).toContainText('自制')
  // Another card keeps its own brand: recording the shaft must not spill over to it.
  await expect(page.locator('.card', { hasText: '平均击球距离' })).toContainText('远山')
})

/** Moves a finger over the screen. */
async function slide({ page }: App, target: string, by: number) {
  const box = (await page.locator(target).boundingBox())!
  // Playwright's touchscreen offers a tap but no drag, so the touches go through the DevTools
  // protocol, which ties this helper to Chromium.
  const touches = await page.context().newCDPSession(page)
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2]
  // The protocol wants an empty list of points when a touch ends.
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', way = 0) =>
    touches.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [{ x: x + way, y }] })
  await send('touchStart')
  // Offsets count from the start and not from the last step: for 225 the finger goes to 22.5, 45
  // and so on up to 225.
  for (let step = 1; step <= 10; step++) await send('touchMove', (by * step) / 10)
  await send('touchEnd')
}

test('the types of clubs are chosen by a tap, by the marker under them and by the strip above it', async ({ app }) => {
  const { page } = app
  await app.open(home, { tab: 1 })
  const open = page.locator('.labels [aria-selected=true]')
  // slide reads the marker's box once, so a marker still moving would be missed by the finger.
  await page.waitForTimeout(800)
  await slide(app, '.marker', 225)
  await expect(open).toHaveText('铁杆')
  await expect(page.getByText('7号铁杆').first()).toBeVisible()
  // The strip is scrolled by script, without a tap on any tab, so the selected tab has to follow
  // the scroll position.
  await page
    .locator('.strip .uni-scroll-view')
    .last()
    .evaluate(strip => strip.scrollTo({ left: 400 }))
  await expect(open).toHaveText('推杆')
  await slide(app, '.marker', 100)
  await expect(open).toHaveText('其它杆')
  await expect(page.getByText('其它杆').last()).toBeVisible()

  await page.locator('.labels').getByText('铁杆').tap()
  await expect(open).toHaveText('铁杆')
  // The marker is on its way under the tab.
  await page.waitForTimeout(800)
  await slide(app, '.marker', 75)
  await expect(open).toHaveText('挖起杆')
})
