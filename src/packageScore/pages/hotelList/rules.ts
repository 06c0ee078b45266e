import type { AroundItem } from '@/backend/around'
import type { HotelCard } from '@/backend/hotel'
import { readList } from '@/flow/openPage'

export const hotelTab = 2
export const foodTab = 3
export const placesTab = 4

export const tabs = [
  { tab: hotelTab, title: '酒店', above: '星级度假' },
  { tab: foodTab, title: '美食', above: '当地球友精选' },
  { tab: placesTab, title: '好去处', above: '享受娱乐' },
]

/** The choice that leaves nothing near the course out. */
export const nearby = '球会附近'

const grades = {
  Luxury: '（奢华）',
  Platinum: '（超高端）',
  Upscale: '（高端）',
  Midscale: '（中端）',
  Economy: '（经济）',
  'LONGER STAYS': '（长住）',
}

export interface Choice {
  value: string | number
  name: string
}

const choices: Record<number, Choice[]> = {
  [hotelTab]: Object.entries(grades).map(([value, words]) => ({ value, name: value + words })),
  [foodTab]: ['必吃榜', '特色菜', '老字号'].map((name, index) => ({ value: index + 1, name })),
  [placesTab]: ['球友精选', '甄选必玩', '热门景点', '娱乐购物'].map((name, index) => ({ value: index + 1, name })),
}

/** What can be chosen under a tab, of what there is around the course. A single kind of place is no choice. */
export function choicesOf(tab: number, found: string[]): Choice[] {
  const there = choices[tab].filter(({ value }) => found.map(String).includes(String(value)))
  if (tab === placesTab) return there.length > 1 ? there : []
  return [{ value: tab === hotelTab ? nearby : 0, name: nearby }, ...there]
}

export interface Dish {
  name?: string | null
  title?: string | null
  pic?: string | null
  isCharacteristic?: number | null
  isTopping?: number | null
}

/** The dishes of a restaurant, those first that it is known for. */
export function dishes(goodJson: AroundItem['goodJson']): Dish[] {
  const rank = ({ isCharacteristic, isTopping }: Dish) => (Number(isCharacteristic) || 0) + (Number(isTopping) || 0)
  return readList<Dish>(goodJson).sort((a, b) => rank(b) - rank(a))
}

/** "A|B" with room between. */
export const spaced = (label: string | null | undefined) => (label ?? '').replaceAll('|', ' | ')

export const asHotelCard = ({ label, brandGrade, price, roomList, ...hotel }: AroundItem): HotelCard => ({
  ...hotel,
  label1: label ? brandGrade || spaced(label) : '',
  label2: label ? hotel.label2 : '',
  minPrice: price,
  roomList: (roomList ?? []).map(({ showPic, type }) => ({ showPic: showPic ?? '', type: type ?? '' })),
})
