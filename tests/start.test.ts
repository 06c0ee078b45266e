import { expect, test } from './app'
import { packedStart, packedStyles } from './start'

test.skip(({ build }) => build === 'phone', 'phones have the app on board')

test('little has to arrive before the first page shows', async ({ app }) => {
  test.skip(!!process.env.TEST_ORIGIN, 'only a build is packed')
  expect(await packedStart(app.page, app.origin), 'kB of JavaScript').toBeLessThan(100)
  expect(await packedStyles(app.origin), 'kB of styles').toBeLessThan(25)
})
