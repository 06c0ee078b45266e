import { expect, it } from 'vitest'
import { decoded, webAddress } from './webAddress'

it.each(['https://a.cn/?b=1&c=2', 'HTTP://a.cn'])('%s is shown', address => expect(webAddress(address)).toBe(address))

it.each([
  'javascript:alert(1)//https://a.cn',
  'file:///a',
  'data:text/html,x',
  '//a.cn',
  '/files/a',
  'https:///a',
  '',
  null,
])('%s is not shown', address => expect(webAddress(address)).toBe(''))

it.each([
  ['https%3A%2F%2Fa.cn%2F%E7%90%83%3Fb%3D1', 'https://a.cn/球?b=1'],
  ['https://a.cn/?off=50%', 'https://a.cn/?off=50%'],
])('%s reads %s', (text, address) => expect(decoded(text)).toBe(address))
