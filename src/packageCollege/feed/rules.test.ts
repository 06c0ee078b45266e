import { expect, it, test } from 'vitest'
import { excerpt, kindOf, picturesOf } from './rules'

const item = { id: 1, title: '' }

test.each([
  [1, 'article'],
  [5, 'film'],
  [3, 'moment'],
  [6, ''],
])('type %i is %s', (type, kind) => expect(kindOf({ type })).toBe(kind))

it('finds the pictures of a moment beside or in its text, and one cover for an article', () => {
  const content = '<p>a<IMG width="9" src="/x.png?a=1&amp;b=2"><img alt="none"></p>'
  const moment = { ...item, type: 3, content, showPic: '/1.png,/2.png' }
  expect(picturesOf(moment)).toEqual(['/1.png', '/2.png'])
  expect(picturesOf(moment, true)).toEqual(['/x.png?a=1&b=2'])
  expect(picturesOf({ ...item, type: 1, content })).toEqual(['/x.png?a=1&b=2'])
  expect(picturesOf({ ...item, type: 1 })).toEqual([])
})

it('cuts a text behind 80 characters, without its tags', () => {
  expect(excerpt(`<p>${'球'.repeat(80)}</p>`)).toBe('球'.repeat(80))
  expect(excerpt(`<p>${'球'.repeat(81)}</p>`)).toBe(`${'球'.repeat(77)}...`)
})
