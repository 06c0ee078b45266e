import { expect, it } from 'vitest'
import { excerpt, publishedAgo } from './rules'

const now = new Date(2027, 0, 10, 12).getTime()

it.each([
  ['2027-01-10 11:59:30', '刚才'],
  ['2027-01-10 10:30:00', '1小时前'],
  ['2026-12-01 12:00:00', '40天前'],
  ['2027-01-11 12:00:00', '刚才'],
  ['soon', '刚才'],
  [null, '刚才'],
])('%s is %s', (time, text) => expect(publishedAgo(time, now)).toBe(text))

it('takes three pictures and the words out of an article', () => {
  const picture = (name: string) => `<p><img alt="" src="https://files.example:8080/a-${name}.png?w=1&h=2"/></p>`
  const { pictures, text } = excerpt(`<p>一号&nbsp;木 &amp; 推杆</p>${['1', '2', '3', '4'].map(picture).join('')}`)
  expect(pictures).toEqual(['1', '2', '3'].map(name => `https://files.example:8080/a-${name}.png?w=1&h=2`))
  expect(text).toBe('一号\u00a0木 & 推杆')
  expect(excerpt(null)).toEqual({ pictures: [], text: '' })
})
