import { expect, it } from 'vitest'
import { excerpt, nextSort, noteExcerpt, nothingFound, type Found } from './rules'

it.each<{ rule: string; tab: string; found: Found; nothing: boolean }>([
  { rule: 'a mixed search has found nothing at first', tab: '全部', found: {}, nothing: true },
  { rule: 'anything found counts, club articles too', tab: '全部', found: { courses: 0, clubs: 2 }, nothing: false },
  { rule: 'a single search has to be answered', tab: '球会', found: {}, nothing: false },
  { rule: 'an empty answer says so', tab: '球会', found: { courses: 0 }, nothing: true },
  { rule: 'landmarks wait for both', tab: '地标', found: { news: 0 }, nothing: false },
  { rule: 'landmarks without either', tab: '地标', found: { news: 0, clubs: 0 }, nothing: true },
  { rule: 'hotels never say so', tab: '酒店', found: { hotels: 0 }, nothing: false },
])('$rule', ({ tab, found, nothing }) => expect(nothingFound(tab, found)).toBe(nothing))

it('sorting goes round, and starts anew from any other code', () => {
  const codes: [number, number] = [2, 5]
  expect([-1, 2, 5, 3].map(sort => nextSort(codes, sort))).toEqual([2, 5, -1, 2])
})

it('takes the words out of cut HTML', () => {
  expect(excerpt('<p class="a">早场&nbsp;凉快</p><img src="x')).toBe('早场凉快...')
  expect(excerpt('<p>早场&mdash;凉快&hel')).toBe('早场—凉快...')
  expect(excerpt('<p></p>')).toBe('')
  expect(noteExcerpt('[{"content":"<p>一</p>"},{},{"content":"二"}]')).toBe('一二...')
  expect(['', '{}', '[{', null].map(noteExcerpt)).toEqual(['', '', '', ''])
})
