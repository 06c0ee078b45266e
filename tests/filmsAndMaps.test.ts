/*
 * Checks what depends on the scroll position or on layers above the page: a film that pauses,
 * pictures that load late, and maps that must give way. The build decides what runs, since several
 * tests are skipped where the browser does the work itself. Most tests scroll or open something
 * and then poll, because the page reacts a moment after the event.
 */
import { samples } from '../standin/world/samples'
import { expect, test } from './app'

// The played phone.
declare const phone: { redraw: () => Promise<unknown> }

test('a silent film rests while nobody sees it', async ({ app }) => {
  const { page } = app
  // Reads the state of the element itself, so it tells whether the film really runs. The locator
  // is strict: a second video on the page would make it throw.
  const plays = () => page.locator('video').evaluate(film => !(film as HTMLVideoElement).paused)
  const scroll = (to: number) => page.evaluate(top => window.scrollTo(0, top), to)
  await app.open('packageScore/pages/newYearActivity/newYearActivity')
  await expect.poll(plays).toBe(true)
  await scroll(2000)
  await expect.poll(plays).toBe(false)
  await scroll(0)
  await expect.poll(plays).toBe(true)
})

test('a picture far below the screen loads once somebody comes near', async ({ app, build }) => {
  test.skip(build === 'browser', 'browsers see to it themselves')
  await app.open('packageScore/pages/courtStrategy/courtStrategy', { golfId: 1 })
  const last = app.page.locator('.plan .lazy-picture').last()
  // Zero images would also be counted before the plan is drawn, so the frame of the picture has to
  // exist first.
  await expect(last).toBeAttached()
  await expect(last.locator('img')).toHaveCount(0)
  await last.scrollIntoViewIfNeeded()
  await expect(last.locator('img')).toHaveCount(1)
})

test.describe('an iPhone that has thrown a page away', () => {
  test.use({ phone: 'os=ios' })
  test.skip(({ build }) => build === 'browser', 'browsers load the page anew')

  test('draws it with the pictures and the rest of the list that come as one scrolls', async ({ app }) => {
    await app.open('packageGolf/pages/Coursepackage/Coursepackage')
    const pictures = app.page.locator('.card .lazy-picture')
    await expect(pictures.nth(9)).toBeAttached()
    // The count is taken before the page is drawn anew. With 10 pictures, nth(9) is scrolled to
    // afterwards, and the final poll wants at least an eleventh, which shows that the list still
    // grows after the redraw.
    const count = await pictures.count()
    // The function names a global that is only declared here for its type, so it has to run where
    // that global exists and cannot use variables of the test.
    await app.phone(() => phone.redraw())
    const last = pictures.nth(count - 1)
    await last.scrollIntoViewIfNeeded()
    await expect(last.locator('img')).toHaveCount(1)
    await expect.poll(() => pictures.count()).toBeGreaterThan(count)
  })
})

test('a tap on the map of a hotel order shows the hotel on the phone’s own map', async ({ app }) => {
  const { page, device, build } = app
  const { id, code: orderCode } = samples.hotelToPay
  await app.open('packageScore/pages/hotelOrderDetail/hotelOrderDetail', { id, orderCode })
  // The outcome is set before the tap, so that it is in place when the page calls the map.
  await device.outcome('map', true)
  await page.getByText('如何前往').scrollIntoViewIfNeeded()
  await page
    .locator(build === 'phone' ? '.phone-map' : '.map')
    .first()
    .tap()
  await expect.poll(() => device.calls('map')).toMatchObject([{ data: { name: '云栖湖度假酒店' } }])
})

test.describe('a map, which phones draw above all of the page,', () => {
  test.skip(({ build }) => build === 'browser', 'there the page itself draws it')

  test('makes room for a sheet', async ({ app, page }) => {
    await app.open('packageA/pages/xck/edit', { id: 602 })
    const map = page.locator('.phone-map')
    await expect(map).toBeVisible()
    await page.getByText('减1天').tap()
    await expect(map).toBeHidden()
    await page.getByRole('button', { name: '关闭' }).tap()
    await expect(map).toBeVisible()
  })

  test('makes room for the head of the page, and moves with its place', async ({ app, page }) => {
    await app.open('packageScore/pages/courtOverview/courtOverview', { golfId: 1, id: 1011 })
    const map = page.locator('.phone-map')
    const place = page.locator('.app-map')
    const scroll = (to: number) => page.evaluate(top => window.scrollTo(0, top), to)
    // At 300 the map has room, at 600 it must go, and the way back to 300 proves that hiding it is
    // not final.
    await scroll(300)
    await expect(map).toBeVisible()
    await scroll(600)
    await expect(map).toBeHidden()
    await scroll(300)
    await expect(map).toBeVisible()
    // A picture of an article arrives.
    await place.evaluate(async element => {
      // Putting a picture in front pushes the place down without any scrolling, so a map that
      // followed scroll events alone would stay behind.
      const picture = Object.assign(new Image(), { height: 60 })
      element.parentElement!.prepend(picture)
      picture.src = "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg'/%3E"
      await picture.decode()
    })
    // The position of the place is read once, after the picture has been decoded; only the map is
    // polled until it has caught up.
    await expect.poll(async () => (await map.boundingBox())?.y).toBe((await place.boundingBox())!.y)
  })
})
