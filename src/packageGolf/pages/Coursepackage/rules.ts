import { sameId } from '@/rules/ids'
import type { RegionFilter } from '@/rules/regionFilter'

export interface PackageLabel {
  id: number | string
  label: string
}

/** The labels to choose from. The one that the page was opened with stands before all others. */
export const labelChoices = (labels: PackageLabel[], opened?: PackageLabel): PackageLabel[] => [
  { id: 0, label: '查看全部' },
  ...(opened ? [opened] : []),
  ...labels.filter(({ id }) => !sameId(id, opened?.id)),
]

export const sorts = [
  { text: '默认排序', code: 0 },
  { text: '价格从低到高', code: 2 },
  { text: '价格从高到底', code: 3 },
  { text: '最新发布', code: 4 },
]

/** The name of the chosen place; none while a further column waits for a choice. */
export function chosenPlace(filter: RegionFilter) {
  const { indexProvinceId, indexProvince, indexCity, provinceNames, cityNames, areaName } = filter
  if (indexProvinceId === -1) return '全部地区'
  const waits = indexProvince === -1 ? provinceNames.length : indexProvince > 0 && indexCity === -1 && cityNames.length
  return waits ? '' : areaName
}

/** As many columns as the choice has reached, and the one after it. */
export const openColumns = ({ indexProvinceId, indexProvince, provinceNames }: RegionFilter) =>
  indexProvince > 0 ? 3 : indexProvinceId !== -1 && provinceNames.length ? 2 : 1
