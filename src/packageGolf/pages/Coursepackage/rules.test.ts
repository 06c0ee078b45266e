import { expect, it } from 'vitest'
import { checkedCity, checkedProvince, checkedRegion, noRegion, type RegionFilter } from '@/rules/regionFilter'
import { regionTree } from '@/rules/regionTree'
import { chosenPlace, labelChoices } from './rules'

const [all, south, bare] = regionTree([
  {
    id: 2,
    name: '南方',
    golfProvinceVOS: [
      { name: '海南', cityVOS: [{ name: '海口' }] },
      { name: '香港', cityVOS: null },
    ],
  },
  { id: 3, name: '北方', golfProvinceVOS: null },
])
const start: RegionFilter = { showArea: 1, ...noRegion, provinceNames: [], cityNames: [], areaName: '' }
const region = checkedRegion(start, south)
const province = checkedProvince(region, 1)

it.each([
  { step: 'everything', filter: checkedRegion(region, all), place: '全部地区' },
  { step: 'a region, whose provinces wait', filter: region, place: '' },
  { step: 'a region without provinces', filter: checkedRegion(region, bare), place: '北方' },
  { step: 'all of a region', filter: checkedProvince(region, 0), place: '全南方' },
  { step: 'a province, whose cities wait', filter: province, place: '' },
  { step: 'a province without cities', filter: checkedProvince(region, 2), place: '香港' },
  { step: 'all of a province', filter: checkedCity(province, 0), place: '全海南' },
  { step: 'a city', filter: checkedCity(province, 1), place: '海口' },
])('$step is "$place"', ({ filter, place }) => expect(chosenPlace(filter)).toBe(place))

it('offers the label that the page was opened with first', () => {
  const server = [{ id: 14, label: '2球1晚' }]
  expect(labelChoices(server, { id: '21', label: '3球2晚' }).map(({ id }) => id)).toEqual([0, '21', 14])
  expect(labelChoices(server)).toHaveLength(2)
})
