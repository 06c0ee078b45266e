/*
 * Walks through choosing a region, then a province, then a city. Each filter is made from the one
 * before, and every step is checked for the list that is open next, the name shown and the fields
 * sent.
 */
import { describe, expect, it } from 'vitest'
import {
  checkedCity,
  checkedProvince,
  checkedRegion,
  noRegion,
  regionFields,
  toggledArea,
  type RegionFilter,
} from './regionFilter'
import { regionTree } from './regionTree'

describe('a region', () => {
  // The tree begins with an entry for everything, ahead of the two regions given.
  const [all, hainan, bare] = regionTree([
    { id: 2, name: '南方', golfProvinceVOS: [{ name: '海南', cityVOS: [{ name: '海口' }, { name: '三亚' }] }] },
    { id: 3, name: '北方', golfProvinceVOS: null },
  ])
  const start: RegionFilter = { showArea: 1, ...noRegion, provinceNames: [], cityNames: [], areaName: '' }
  const region = checkedRegion(start, hainan)
  // Place 0 stands for all of the region or province, so 1 is the first province and 2 the second
  // city.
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
    // Compared by position: region id, province, city. −1 and empty texts mean no choice.
    expect(Object.values(regionFields(filter))).toEqual(sent)
  })

  it('opens again as far as it was chosen', () => {
    // Closed first with 0, each filter opens the list of its last choice: 1 for regions, 2 for
    // provinces, 3 for cities.
    expect([start, region, province, city].map(filter => toggledArea({ ...filter, showArea: 0 }).showArea)).toEqual([
      1, 1, 2, 3,
    ])
  })
})
