import type { HotelStockOption, HotelType } from '@/backend/hotel'
import type { ItineraryItem } from '@/backend/setMealOrder'
import { request } from '@/flow/request'
import { ignore } from '@/flow/answers'
import type { Then } from '@/flow/load'
import { addDays } from '@/rules/days'
import { isPriced } from '@/rules/money'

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

/** The rate on the same terms; of several with one name, the one that costs about the same. */
export function sameRate({ boardName, price }: ItineraryItem, rates: HotelStockOption[]) {
  const difference = ({ net }: HotelStockOption) => Math.abs(Number(net) - Number(price))
  return rates
    .filter(rate => rate.boardName === boardName && isPriced(rate.net))
    .sort((one, other) => difference(one) - difference(other))
    .at(0)
}

/** What the room that was chosen for a night costs now; `known` gets nothing when it is gone. */
export function askRate(item: ItineraryItem, known: (rate: HotelStockOption | undefined) => void) {
  const { id = 0, day, roomTitle } = item
  askRooms(
    id,
    day ?? '',
    ({ data: { data: rooms } }) => {
      if (!Array.isArray(rooms)) return
      const room = rooms.find(({ type, priceAvg }) => type === roomTitle && priceAvg)
      if (!room) return known(undefined)
      const rated = ({ data: { data: rates } }: { data: { data?: HotelStockOption[] | null } }) => {
        if (Array.isArray(rates)) known(sameRate(item, rates))
      }
      askRates(id, day ?? '', room, rated, ignore, ignore)
    },
    ignore,
    ignore,
  )
}
