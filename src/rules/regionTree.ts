import type { RegionNode } from '@/backend/golf'

export interface CityEntry {
  name: string
}

export interface ProvinceEntry {
  /** Only the first one of a region has it: the region's own. */
  id?: number
  name: string
  cityVOS: CityEntry[]
}

export interface RegionEntry {
  id: number
  name: string
  golfProvinceVOS: ProvinceEntry[]
}

/** The regions as columns to choose from. Each column starts with an entry for all of it: "全部", "全海南". */
export const regionTree = (regions: RegionNode[], all = { id: -1, name: '全部' }): RegionEntry[] => [
  { ...all, golfProvinceVOS: [] },
  ...regions.map(({ id, name, golfProvinceVOS: provinces }) => ({
    id,
    name,
    golfProvinceVOS: provinces
      ? [
          { id, name: '全' + name, cityVOS: [] },
          ...provinces.map(({ name, cityVOS: cities }) => ({
            name,
            cityVOS: cities ? [{ name: '全' + name }, ...cities.map(({ name }) => ({ name }))] : [],
          })),
        ]
      : [],
  })),
]
