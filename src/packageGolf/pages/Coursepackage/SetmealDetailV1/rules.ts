import type { AirportRoute, GolfHotelPoint, SetMealInfo, TrafficInfo } from '@/backend/setMeal'
import type { PlaceMarker } from '@/components/app-map/map'
import { isPriced } from '@/rules/money'
import { isFlashSale } from '@/rules/setMeal/price'
import { $picture } from '@/settings'
import type { RouteDay } from '@/components/deal-route/journey'

/** The id in a scanned "id=1263"; nothing when the code is not one of ours. */
export function scannedId(text: string | undefined) {
  try {
    return Number(decodeURIComponent(text ?? '').split('=')[1]) || undefined
  } catch {
    return undefined
  }
}

/** Tabs leave out what the package doesn't tell. */
export function hasSection(deal: Pick<SetMealInfo, 'setMealExplainSpace' | 'couponExplainSpace'>, anchor: string) {
  if (anchor === 'section1') return Number(deal.setMealExplainSpace) !== 2
  return anchor !== 'section2' || Number(deal.couponExplainSpace) !== 2
}

type Places = Pick<SetMealInfo, 'usableCourtList' | 'usableHotelList'>
type Marked = Partial<Pick<PlaceMarker, 'latitude' | 'longitude'>> & { id: number; name?: string | null }

/** The courses of the route by day; without any, the courses and hotels that can be used. What has no place is left out. */
export function markersOf({ usableCourtList, usableHotelList }: Places, days: RouteDay[]): PlaceMarker[] {
  const mark = ({ id, name, latitude, longitude }: Marked, day = '', address = ''): PlaceMarker[] =>
    Number(latitude) && Number(longitude)
      ? [
          {
            id: Number(id),
            latitude: latitude!,
            longitude: longitude!,
            name: name ?? '',
            width: '12',
            height: '12',
            iconPath: $picture('pdetailv1/ditudian0222.png'),
            customCallout: { display: 'ALWAYS' },
            day,
            address,
          },
        ]
      : []
  const courses = days.flatMap(({ day, items }) =>
    items.filter(({ type }) => type === 1).map(({ id, place }) => ({ id, day, place })),
  )
  if (courses.length) {
    return courses.flatMap(({ id, day, place }) =>
      mark({ ...at(place), id, name: place?.pname }, `DAY${day}`, place?.address ?? ''),
    )
  }
  return [
    ...(usableCourtList ?? []).flatMap(court =>
      mark({ ...at(court), id: Number(court.id) + 10000, name: court.pname }),
    ),
    ...(usableHotelList ?? []).flatMap(hotel => mark({ ...at(hotel), id: Number(hotel.id) + 20000, name: hotel.name })),
  ]
}

type Position = { latitude?: number | string | null; longitude?: number | string | null }
const at = (place: Position | undefined) => ({
  latitude: place?.latitude ?? undefined,
  longitude: place?.longitude ?? undefined,
})

/** Where flights are to lead: each club once, then the hotels. */
export function destinations({ usableCourtList, usableHotelList }: Places): GolfHotelPoint[] {
  const courts = usableCourtList ?? []
  return [
    ...courts
      .filter(({ pname }, index) => courts.findIndex(court => court.pname === pname) === index)
      .map(({ pid, pname, longitude, latitude }) => ({ id: pid, type: 1 as const, name: pname, longitude, latitude })),
    ...(usableHotelList ?? []).map(({ id, name, longitude, latitude }) => ({
      id,
      type: 2 as const,
      name,
      longitude,
      latitude,
    })),
  ]
}

const names = (airport: string | null | undefined) => {
  const [city = '', name = ''] = (airport ?? '').split(' ')
  return { city, name }
}

/** Routes that have flights. How far an airport is from everything stands under its first route only. */
export function airRoutes({ airportList }: TrafficInfo) {
  const seen = new Set<AirportRoute['arrAirport']>()
  return (airportList ?? []).flatMap(route => {
    if (!route) return []
    const { depAirport, arrAirport, hbInfo, mddInfo } = route
    const isFirst = !seen.has(arrAirport)
    seen.add(arrAirport)
    if (!hbInfo?.length) return []
    return {
      from: names(depAirport),
      to: names(arrAirport),
      flights: hbInfo,
      distances: isFirst ? (mddInfo ?? []) : [],
    }
  })
}
export type AirRoute = ReturnType<typeof airRoutes>[number]

/** The backend is still looking for flights. */
export const isSearching = ({ airportList }: TrafficInfo) =>
  Boolean(airportList?.length) && !airportList![0]?.hbInfo?.length

/** Whether the package can be bought: a flash sale runs while its countdown does. */
export function saleState(deal: Pick<SetMealInfo, 'isNowSeckill' | 'isEnd'>) {
  if (!isFlashSale(deal) || Number(deal.isEnd) === 2) return 'open'
  return Number(deal.isEnd) === 1 ? 'over' : 'unknown'
}

/** What somebody without coupons pays, in yuan. */
export const guestPrice = (deal: SetMealInfo) =>
  Number(isFlashSale(deal) && isPriced(deal.seckillPrice) ? deal.seckillPrice : deal.realPrice) || 0
