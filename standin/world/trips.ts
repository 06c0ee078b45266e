import type { GolfOption, HotelOption, PlanCalendarEntry, UsableEntry } from '@/backend/setMeal'
import type { ItineraryItem } from '@/backend/setMealOrder'
import { addDays, weekday } from '@/rules/days'
import type { Course } from './courses'
import { roomRates, type Hotel } from './hotels'
import type { Package } from './packages'
import { seeded } from './seed'
import type { TeeSheets } from './teeSheets'

/** Trips with dated days: what they are made of, when they can start and what they cost then. */

interface Night {
  net: number
  profitPrice?: number | null
}

/** Yuan for one who shares a room: rounds in full, half of each night less a discount, in whole tens. */
export function personPrice(rounds: number[], nights: Night[]) {
  const golf = rounds.reduce((sum, price) => sum + price, 0)
  const rooms = nights.reduce(
    (sum, { net, profitPrice }) => sum + (profitPrice ? net / 2 - profitPrice / 4 : (net * 21) / 44),
    0,
  )
  return Math.round(Number(((golf + rooms) / 10).toFixed(6))) * 10
}

export const planPrice = (items: ItineraryItem[]) =>
  personPrice(
    items.filter(({ type }) => type === 1).map(({ price }) => price ?? 0),
    items.filter(({ type }) => type === 2).map(({ price, profitPrice }) => ({ net: price ?? 0, profitPrice })),
  )

interface Shop {
  courses: Course[]
  hotels: Hotel[]
  teeSheets: TeeSheets
}

const courtOf = (club: Course) => ({
  id: club.courts[0].id,
  name: `${club.name} ${club.courts[0].name.split(' ')[0]}`,
})

/** Clubs with a lunch offer sell eight o'clock twice: there an earlier start is unmistakable. */
const usualOffer = (shop: Shop, courtId: number, date: string, today: string) =>
  ['08:00', '07:30']
    .map(time => ({ time, offers: shop.teeSheets.offers(courtId, date, time, today) }))
    .filter(({ offers }) => offers.length === 1 && !offers[0].offLinePay)
    .map(({ time, offers: [offer] }) => ({ time, ...offer }))[0]

/** Everything that belongs to a start on that day; nothing when something of it is taken. */
function startOn(deal: Package, firstDate: string, shop: Shop, today: string) {
  const rounds = deal.courseIds.map((id, index) => {
    const club = shop.courses.find(club => club.id === id)!
    const date = addDays(firstDate, index)
    return { ...courtOf(club), date, offer: usualOffer(shop, club.courts[0].id, date, today) }
  })
  const nights = Array.from({ length: deal.nights }, (_, index) => {
    const hotel = shop.hotels.find(({ id }) => id === deal.hotelIds[Math.min(index, deal.hotelIds.length - 1)])!
    const date = addDays(firstDate, index)
    return { hotel, date, free: hotel.rooms[1].stock > 0, rate: roomRates(hotel.rooms[1], [date])[0] }
  })
  const isFree = rounds.every(({ offer }) => offer) && nights.every(({ free }) => free)
  return isFree ? { rounds, nights } : undefined
}

/** Days on which a trip can start. Some are never on sale. */
function startDays(deal: Package, shop: Shop, today: string): PlanCalendarEntry[] {
  return Array.from({ length: 42 }, (_, index) => addDays(today, index + 4)).flatMap(firstDate => {
    const start = seeded(`${deal.id} ${firstDate}`).chance(0.25) ? undefined : startOn(deal, firstDate, shop, today)
    if (!start) return []
    return {
      firstDate,
      firstDateWeek: weekday(firstDate).replace('周', '星期'),
      secondDate: addDays(firstDate, 1),
      ...(deal.rounds > 2 ? { thirdDate: addDays(firstDate, 2) } : {}),
      price: personPrice(
        start.rounds.map(({ offer }) => offer.payPrice),
        start.nights.map(({ rate }) => rate),
      ),
    }
  })
}

/** What the package page and its order page choose from. The first day on sale is the one that is suggested. */
export function tripOptions(deal: Package, shop: Shop, today: string): UsableEntry[] {
  const calendar = startDays(deal, shop, today)
  const first = calendar[0]
  const start = first && startOn(deal, first.firstDate, shop, today)
  if (!start) return []

  const golf = new Map<number, GolfOption>()
  start.rounds.forEach(({ id, name, date, offer }, index) => {
    const day = index + 1
    const fields = {
      [`day${day}`]: date,
      [`day${day}time`]: offer.time,
      [`day${day}bigTitle`]: offer.bigTitle,
      [`day${day}title`]: offer.title,
      [`day${day}price`]: offer.payPrice,
    }
    golf.set(id, { ...golf.get(id), id, name, ...fields })
  })
  const hotels = new Map<number, HotelOption>()
  start.nights.forEach(({ hotel: { id, name }, date, rate }, index) => {
    const night = index === 0 ? { checkInDate: date, price: rate.net } : { checkInDate2: date, price2: rate.net }
    hotels.set(id, { ...hotels.get(id), type: 2, id, name, profitPrice: rate.profitPrice ?? undefined, ...night })
  })
  const { firstDate, secondDate, thirdDate } = first
  const others = shop.hotels.filter(({ id, city }) => city === deal.city && !hotels.has(id)).slice(0, 2)
  return [
    { type: 1, list: [...golf.values()] },
    ...hotels.values(),
    ...others.map(({ id, name }): HotelOption => ({ type: 2, id, name })),
    { type: 3, firstDate, secondDate, ...(thirdDate ? { thirdDate } : {}) },
    { type: 4, list: calendar },
  ]
}
