import { expect, it } from 'vitest'
import type { HotelOrderInfo } from '@/backend/hotel'
import { readOrder, stayDay, termText } from './rules'

const order = { id: 1, hotelName: '云栖湖度假酒店' } as HotelOrderInfo

it('reads guests and price as they were sent, and marks the user', () => {
  const personInfo = JSON.stringify([{ no: 1, id: '1001' }, null, { no: 2, id: '' }])
  const priceInfo = JSON.stringify({ boardName: '含早', cancellationPolicies: [{ isOver: 1 }] })
  const read = readOrder({ ...order, personInfo, priceInfo }, 1001)
  expect(read).toMatchObject({ board: '含早', terms: [{ isOver: 1 }], guests: [{ isSelf: true }, { isSelf: false }] })
  expect(readOrder({ ...order, personInfo }, '').guests.some(({ isSelf }) => isSelf)).toBe(false)
})

it.each([null, 'null', '', '{"a":', '3'])('an order whose texts are %j is still shown', text => {
  expect(readOrder({ ...order, personInfo: text, priceInfo: text }, 1001)).toMatchObject({
    hotelName: '云栖湖度假酒店',
    guests: [],
    board: '',
    terms: [],
  })
})

it('words of days and terms', () => {
  expect(stayDay('2024-03-05')).toBe('03月05日 周二')
  expect(termText({ isOver: 0, from: '2024-03-04 18:00', amount: 120 })).toBe('2024-03-04 18:00 后取消扣 ￥120')
  expect(termText({ isOver: 1 })).toBe('')
})
