import { readFileSync } from 'node:fs'
import { expect, test } from './app'

test.skip(({ build }) => build === 'browser', 'only phones read it')

test('what phones are told of the app: no strange certificates, upright, asked for consent before anything is registered', () => {
  const { plus, screenOrientation } = JSON.parse(readFileSync('dist/phone/manifest.json', 'utf8'))
  expect(screenOrientation).toEqual(['portrait-primary'])
  expect(plus.ssl.untrustedca).toBe('refuse')
  const { google, apple } = plus.distribute
  expect(google.targetSdkVersion).toBeGreaterThanOrEqual(35)
  expect(apple).toMatchObject({ devices: 'iphone', privacyRegisterMode: 'manual', pushRegisterMode: 'manual' })
})
