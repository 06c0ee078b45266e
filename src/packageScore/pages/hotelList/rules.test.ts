import { expect, it } from 'vitest'
import { asHotelCard, choicesOf, dishes } from './rules'

it('offers the choices that there are around the course', () => {
  const names = (tab: number, found: string[]) => choicesOf(tab, found).map(({ name }) => name)
  expect(names(2, [])).toEqual(['球会附近'])
  expect(names(2, ['Economy', 'Luxury'])).toEqual(['球会附近', 'Luxury（奢华）', 'Economy（经济）'])
  expect(names(3, ['2'])).toEqual(['球会附近', '特色菜'])
  expect(names(4, ['3'])).toEqual([])
  expect(names(4, ['1', '3'])).toEqual(['球友精选', '热门景点'])
})

it('puts the dishes first that a restaurant is known for, and does without damaged ones', () => {
  const plain = { name: '青菜' }
  const best = { name: '烧鹅', isCharacteristic: 1, isTopping: 1 }
  const good = { name: '虾饺', isCharacteristic: 1 }
  expect(dishes(JSON.stringify([plain, good, null, best]))).toEqual([best, good, plain])
  expect(['', '{"a":1}', '[{"name"', null].map(dishes)).toEqual([[], [], [], []])
})

it('reads a hotel near a course', () => {
  const hotel = { id: 1, name: '云栖', price: 800, label: '湖景|度假', label2: 'A,undefined,,B,C,D' }
  expect(asHotelCard(hotel)).toMatchObject({ minPrice: 800, label1: '湖景 | 度假' })
  expect(asHotelCard({ ...hotel, brandGrade: 'Luxury' }).label1).toBe('Luxury')
})
