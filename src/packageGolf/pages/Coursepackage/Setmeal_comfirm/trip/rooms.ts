import type { HotelStockOption, HotelType } from '@/backend/hotel'
import type { ItineraryItem } from '@/backend/setMealOrder'
import { request } from '@/flow/request'
import { ignore } from '@/flow/answers'
import type { Then } from '@/flow/load'
import { addDays } from '@/rules/days'

const nightAt = (hotelId: number, day: string) => ({ hotelId, checkInDate: day, checkOutDate: addDays(day, 1) })

/** The kinds of rooms that a hotel has on a day. */
export const askRooms = (hotelId: number, day: string, ...then: Then<HotelType[]>) =>
  request('search/hotel/typeList', nightAt(hotelId, day), ...then)

/** On which terms a room is sold for that night. */
export const askRates = (hotelId: number, day: string, room: HotelType, ...then: Then<HotelStockOption[]>) => {
  const { id: hotelTypeId, hotelType, roomCode } = room
  const ask = { ...nightAt(hotelId, day), dateArr: [day], hotelType, hotelTypeId, roomCode, roomNum: 1 }
  request('search/hotel/hotelTypeStock', ask, ...then)
}

/** What the room that was chosen for a night costs now; `known` gets nothing when it is gone. */
export function askRate(
  { id = 0, day, roomTitle, boardName, price }: ItineraryItem,
  known: (rate: HotelStockOption | undefined) => void,
) {
  askRooms(
    id,
    day ?? '',
    ({ data: { data: rooms } }) => {
      if (!Array.isArray(rooms)) return
      const room = rooms.find(({ type, priceAvg }) => type === roomTitle && priceAvg)
      if (!room) return known(undefined)
      const rated = ({ data: { data: rates } }: { data: { data?: HotelStockOption[] | null } }) => {
        if (!Array.isArray(rates)) return
        const change = ({ net }: HotelStockOption) => Math.abs(Number(net) - Number(price))
        const alike = rates.filter(rate => rate.boardName === boardName)
        known(alike.sort((one, other) => change(one) - change(other)).at(0))
      }
      askRates(id, day ?? '', room, rated, ignore, ignore)
    },
    ignore,
    ignore,
  )
}
