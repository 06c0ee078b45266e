import type { GroupTripDay, TripCourt, TripDayPlan, TripHotel } from '@/backend/groupTrips'

/** One day while the trip is being planned. Times are HH:mm. */
export interface DayBlock {
  court?: TripCourt
  playTime: string
  hotel?: TripHotel
  liveTime: string
}

const newDay = (): DayBlock => ({ playTime: '05:00', liveTime: '08:00' })

/** Days come and go at the end; the others keep what was chosen for them. */
export const resized = (days: DayBlock[], count: number): DayBlock[] =>
  Array.from({ length: Math.max(0, count) }, (_, index) => days[index] ?? newDay())

export const addressOf = ({ province, city, address }: Omit<TripCourt, 'id' | 'name'>) =>
  [province, city, address].join('')

/** A day of a published trip, to be changed. Its addresses are whole already. */
export const blockOf = (day: GroupTripDay): DayBlock => ({
  court: day.golfId
    ? {
        id: day.golfId,
        name: day.golfName ?? '',
        address: day.golfAddress,
        slideshow: (day.slideshows ?? '').split('|').filter(Boolean),
      }
    : undefined,
  playTime: day.playTime || newDay().playTime,
  hotel:
    day.hotelId && day.hotelName
      ? {
          id: day.hotelId,
          name: day.hotelName,
          address: day.hotelAddress,
          longitude: day.hotelLongitude,
          latitude: day.hotelLatitude,
        }
      : undefined,
  liveTime: day.liveTime || newDay().liveTime,
})

/** What the backend keeps of the days; nothing while one of them has no course. */
export function scheduleOf(days: DayBlock[]): TripDayPlan[] | undefined {
  const schedule = days.flatMap(({ court, playTime, hotel, liveTime }): TripDayPlan[] => {
    if (!court) return []
    return [
      {
        golfId: court.id,
        playTime,
        ...(hotel && { hotelId: hotel.id }),
        hotelName: hotel?.name ?? '',
        hotelAddress: hotel ? addressOf(hotel) : '',
        longitude: hotel?.longitude ?? '',
        latitude: hotel?.latitude ?? '',
        liveTime,
      },
    ]
  })
  return schedule.length === days.length ? schedule : undefined
}
