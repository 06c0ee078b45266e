import { expect, test } from 'vitest'
import { blockOf, resized, scheduleOf } from './rules'

const court = { id: 1011, name: 'A场' }
const hotel = { id: 4, name: '度假酒店', province: '海南', city: '三亚', address: '椰风湾大道2号', longitude: 109.7 }

test('days keep their choices while others come and go behind them', () => {
  const [first, second] = resized([], 2)
  first.court = court
  const longer = resized([first, second], 4)
  expect(longer.slice(0, 2)).toEqual([first, second])
  expect(longer[3]).toEqual({ playTime: '05:00', liveTime: '08:00' })
  expect(resized(longer, 1)).toEqual([first])
  expect(resized(longer, -2)).toEqual([])
})

test('a day is sent with its course, and with its hotel if it has one', () => {
  const times = { playTime: '07:30', liveTime: '08:00' }
  expect(scheduleOf([{ court, ...times }])).toEqual([
    { golfId: 1011, ...times, hotelName: '', hotelAddress: '', longitude: '', latitude: '' },
  ])
  expect(scheduleOf([{ court, hotel, ...times }])?.[0]).toMatchObject({
    hotelId: 4,
    hotelAddress: '海南三亚椰风湾大道2号',
    longitude: 109.7,
    latitude: '',
  })
  expect(scheduleOf([{ court, ...times }, { ...times }])).toBeUndefined()
})

test('a published day is sent again as it was', () => {
  const times = { playTime: '07:30', liveTime: '14:00' }
  const day = { golfId: 1011, hotelId: 4, hotelName: '度假酒店', hotelAddress: '海南三亚椰风湾大道2号', ...times }
  const known = { ...day, golfName: 'A场', hotelLongitude: 109.7, hotelLatitude: 18.3, slideshows: 'a|b' }
  expect(blockOf(known).court?.slideshow).toEqual(['a', 'b'])
  expect(scheduleOf([blockOf(known)])).toEqual([{ ...day, longitude: 109.7, latitude: 18.3 }])
})
