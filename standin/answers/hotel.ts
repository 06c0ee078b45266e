import type { HotelCalls } from '@/backend/hotel'
import { addDays } from '@/rules/days'
import { paged, type Answers } from '../answer'
import { roomRates, type Hotel } from '../world/hotels'
import { distance, isIn } from '../world/places'

export const hotel: Answers<HotelCalls> = {
  'search/hotel/allList': (ask, { world }) => {
    const { keyword = '', ids1, sort, pointLatitude, pointLongitude } = ask
    const point = pointLatitude && pointLongitude ? { latitude: pointLatitude, longitude: pointLongitude } : undefined
    const away = (hotel: Hotel) => (point ? distance(point, hotel) : 0)
    const found = world.hotels.filter(
      hotel =>
        (!ids1 || ids1.includes(hotel.id)) &&
        (hotel.name + hotel.englishName + hotel.city + hotel.district).includes(keyword.trim()) &&
        isIn(hotel, ask.province) &&
        isIn(hotel, ask.city) &&
        (!ask.area || hotel.district === ask.area),
    )
    const orders: Record<number, (a: Hotel, b: Hotel) => number> = {
      1: (a, b) => away(a) - away(b),
      2: (a, b) => away(b) - away(a),
      3: (a, b) => a.price - b.price,
      4: (a, b) => b.price - a.price,
    }
    const order = orders[sort ?? 0] ?? (point && orders[1])
    const page = paged(order ? found.sort(order) : found, ask)
    return {
      ...page,
      list: page.list.map(hotel => ({
        id: hotel.id,
        name: hotel.name,
        englishName: hotel.englishName,
        showPic: hotel.pictures[0],
        country: hotel.country,
        province: hotel.province,
        city: hotel.city,
        area: hotel.district,
        label1: hotel.kind,
        label2: hotel.labels.join(','),
        minPrice: hotel.price,
        couponPrice: hotel.level === 5 ? 200 : 100,
        golfNum15: world.courses.filter(course => distance(course, hotel) <= 15).length,
        pointDistance: point && Math.round(away(hotel) * 1000),
        hotelType: 1,
        isGuanZhu: 0,
        roomList: hotel.rooms.slice(0, 2).map(room => ({ showPic: room.pictures[0], type: room.name })),
      })),
    }
  },

  'search/hotel/typeList': ({ hotelId, checkInDate, checkOutDate }, { world }) => {
    const hotel = world.hotels.find(({ id }) => id === Number(hotelId))
    const nights = nightsOf(checkInDate, checkOutDate)
    return (hotel?.rooms ?? []).map(room => {
      const [{ net, profitPrice }] = roomRates(room, nights)
      return {
        id: room.id,
        type: room.name,
        hotelType: 1,
        roomCode: `R${room.id}`,
        showPic: room.pictures[0],
        square: room.square,
        priceAvg: room.stock > 0 ? Math.round(net / nights.length) : 0,
        profitPrice,
        carousel: room.pictures.join(','),
        content: `${room.bed}|${room.floors}|${room.window ? '有窗' : '无窗'}`,
      }
    })
  },
  'search/hotel/hotelTypeStock': ({ hotelTypeId, dateArr, roomNum }, { world }) => {
    const room = world.hotels.flatMap(({ rooms }) => rooms).find(({ id }) => id === Number(hotelTypeId))
    return room && room.stock >= Number(roomNum) ? roomRates(room, dateArr, Number(roomNum)) : []
  },
}

function nightsOf(from: string, to: string) {
  const nights = [from]
  for (let day = addDays(from, 1); day < to && nights.length < 60; day = addDays(day, 1)) nights.push(day)
  return nights
}
