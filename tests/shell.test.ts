import { expect, test } from './app'

test('the app starts at the home tab', async ({ app }) => {
  await app.open('')
  expect(await app.device.route()).toBe('pages/index/index')
})
