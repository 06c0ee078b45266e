import type { CityEntry, ProvinceEntry, RegionEntry } from './regionTree'

/** What is chosen in the columns of `region-columns`, and how far they are open. */
export interface RegionFilter {
  /** 0 closed; 1 regions, 2 provinces too, 3 cities too. */
  showArea: number
  /** The id of the chosen region; -1 for all of them. */
  indexProvinceId: number
  /** Where the chosen province and city stand in the two lists below; -1 while none is chosen. */
  indexProvince: number
  indexCity: number
  provinceNames: ProvinceEntry[]
  cityNames: CityEntry[]
  areaName: string
}

export const noRegion = { indexProvinceId: -1, indexProvince: -1, indexCity: -1 }

export function checkedRegion(filter: RegionFilter, region: RegionEntry): RegionFilter {
  const chosen = { ...filter, ...noRegion, indexProvinceId: region.id, areaName: region.name }
  return region.id === -1
    ? { ...chosen, showArea: filter.provinceNames.length ? 0 : 1 }
    : { ...chosen, showArea: 2, provinceNames: region.golfProvinceVOS }
}

/** The first entry of each list stands for all of it. */
export function checkedProvince(filter: RegionFilter, index: number): RegionFilter {
  const { name, cityVOS } = filter.provinceNames[index]
  return {
    ...filter,
    indexProvince: index,
    indexCity: -1,
    areaName: name,
    showArea: index === 0 ? 0 : 3,
    cityNames: index === 0 ? [] : cityVOS,
  }
}

export const checkedCity = (filter: RegionFilter, index: number): RegionFilter => ({
  ...filter,
  indexCity: index,
  areaName: filter.cityNames[index].name,
  showArea: 0,
})

/** Opens the lists as far as something is chosen in them, or closes them. */
export function toggledArea(filter: RegionFilter): RegionFilter {
  const { showArea, indexProvince, indexCity } = filter
  return { ...filter, showArea: showArea ? 0 : indexCity !== -1 ? 3 : indexProvince !== -1 ? 2 : 1 }
}

/** What searches send. */
export const regionFields = (filter: RegionFilter) => ({
  regionId: filter.indexProvinceId,
  province: filter.indexProvince > 0 ? filter.provinceNames[filter.indexProvince].name : '',
  city: filter.indexCity > 0 ? filter.cityNames[filter.indexCity].name : '',
})
