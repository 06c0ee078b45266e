import { describe, expect, it } from 'vitest'
import { regionTree } from '@/rules/regionTree'
import {
  checkedCity,
  checkedProvince,
  checkedRegion,
  excerpt,
  nextSort,
  noRegion,
  noteExcerpt,
  nothingFound,
  packagePrice,
  regionFields,
  toggledArea,
  type Found,
  type RegionFilter,
} from './rules'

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

describe('a region', () => {
  const [all, hainan, bare] = regionTree([
    { id: 2, name: '南方', golfProvinceVOS: [{ name: '海南', cityVOS: [{ name: '海口' }, { name: '三亚' }] }] },
    { id: 3, name: '北方', golfProvinceVOS: null },
  ])
  const start: RegionFilter = { showArea: 1, ...noRegion, provinceArr: [], cityArr: [], areaName: '' }
  const region = checkedRegion(start, hainan)
  const province = checkedProvince(region, 1)
  const city = checkedCity(province, 2)

  it.each([
    {
      step: 'everything, before any region',
      filter: checkedRegion(start, all),
      open: 1,
      name: '全部',
      sent: [-1, '', ''],
    },
    { step: 'a region', filter: region, open: 2, name: '南方', sent: [2, '', ''] },
    { step: 'all of it', filter: checkedProvince(region, 0), open: 0, name: '全南方', sent: [2, '', ''] },
    { step: 'a province', filter: province, open: 3, name: '海南', sent: [2, '海南', ''] },
    { step: 'all of it', filter: checkedCity(province, 0), open: 0, name: '全海南', sent: [2, '海南', ''] },
    { step: 'a city', filter: city, open: 0, name: '三亚', sent: [2, '海南', '三亚'] },
    { step: 'everything again', filter: checkedRegion(city, all), open: 0, name: '全部', sent: [-1, '', ''] },
    { step: 'a region without provinces', filter: checkedRegion(city, bare), open: 2, name: '北方', sent: [3, '', ''] },
  ])('$step: $name', ({ filter, open, name, sent }) => {
    expect([filter.showArea, filter.areaName]).toEqual([open, name])
    expect(Object.values(regionFields(filter))).toEqual(sent)
  })

  it('opens again as far as it was chosen', () => {
    expect([start, region, province, city].map(filter => toggledArea({ ...filter, showArea: 0 }).showArea)).toEqual([
      1, 1, 2, 3,
    ])
  })
})

it('a package costs less by the coupon, "--" when nothing is left, and nothing on request', () => {
  expect([99.9, 50, 40, 0].map(realPrice => packagePrice({ id: 1, name: '', realPrice }, 50))).toEqual([
    49.9,
    '--',
    '--',
    undefined,
  ])
})

it('takes the words out of cut HTML', () => {
  expect(excerpt('<p class="a">早场&nbsp;凉快</p><img src="x')).toBe('早场凉快...')
  expect(excerpt('<p>早场&mdash;凉快&hel')).toBe('早场—凉快...')
  expect(excerpt('<p></p>')).toBe('')
  expect(noteExcerpt('[{"content":"<p>一</p>"},{},{"content":"二"}]')).toBe('一二...')
  expect(['', '{}', '[{', null].map(noteExcerpt)).toEqual(['', '', '', ''])
})
