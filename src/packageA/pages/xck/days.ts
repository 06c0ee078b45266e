import { pixelAt, type MapLine, type MapMarker, type MapPoint } from '@/components/app-map/map'
import type { SavedTripCard, TripCard, TripCardDay, TripCardProduct } from '@/backend/tripCard'
import { numberPlaces } from '@/rules/tripCard'
import { $picture } from '@/settings'

export interface PlaceKind {
  name: string
  icon: string
  /** What its time is called, and when it can be. */
  time: string
  from: string
  to: string
}

/** By `type`; packages have neither name nor time. */
export const placeKinds: Partial<Record<string, PlaceKind>> = {
  1: { name: '球场', icon: 'flag-pennant', time: '开球时间', from: '06:00', to: '15:00' },
  3: { name: '酒店', icon: 'bed', time: '入住时间', from: '13:00', to: '23:59' },
  4: { name: '餐厅', icon: 'fork-knife', time: '就餐时间', from: '11:00', to: '20:00' },
  5: { name: '景点', icon: 'binoculars', time: '到达时间', from: '06:00', to: '23:59' },
}

/** What the service writes itself, and the days, which are saved as text. */
const notSaved = /^(add|admin)Time$|^adminUser|^price(On|Off)line$|^tcList$/

export const savable = (card: TripCard) =>
  Object.fromEntries(Object.entries(card).filter(([name]) => !notSaved.test(name))) as Omit<SavedTripCard, 'tripJson'>

/** Days come without a list when nothing is planned for them. */
export const daysOf = ({ tcList }: Pick<TripCard, 'tcList'>) =>
  (tcList ?? []).map(day => ({ ...day, list: day.list ?? [] }))

/** The places by their `pdId` and a number, since copies share that. */
export function placesOf(days: TripCardDay[]) {
  const places = new Map<string, TripCardProduct>()
  for (const place of days.flatMap(({ list }) => list)) {
    let copy = 0
    while (places.has(`${place.pdId} ${copy}`)) copy++
    places.set(`${place.pdId} ${copy}`, place)
  }
  return places
}

const orderOf = (days: TripCardDay[]) =>
  JSON.stringify(days.map(({ date, list }) => [date ?? '', list.map(({ pdId }) => pdId)]))

/**
 * The days as they are `now`, with what has been changed `here` since they were `read`. Days and places keep one order:
 * that from here if it is new. `torn`: they have been ordered anew elsewhere as well.
 */
export function withChanges(here: TripCardDay[], read: TripCardDay[], now: TripCardDay[]) {
  const [own, before, newest] = [here, read, now].map(orderOf)
  const [old, known] = [read, now].map(placesOf)
  const changed = new Map(
    [...placesOf(here)].map(([name, place]) => {
      const was = { ...old.get(name) } as Record<string, unknown>
      const changes = Object.entries(place).filter(([field, value]) => value !== was[field])
      return [name, { ...(known.get(name) ?? place), ...Object.fromEntries(changes) }]
    }),
  )
  const days = own === before ? now : here
  const names = new Map([...placesOf(days)].map(([name, place]) => [place, name]))
  return {
    torn: own !== before && newest !== before && newest !== own,
    days: days.map(day => ({ ...day, list: day.list.map(place => changed.get(names.get(place)!) ?? place) })),
  }
}

/** Numbers the places from 1. Other editors of the same plans draw the rows at `y`. */
export function arrange(days: TripCardDay[]) {
  numberPlaces(days)
  for (const { list } of days) {
    list.forEach((place, index) => {
      place.y = place.y2 = index * 72 + 50
    })
  }
}

const isLocated = ({ longitude }: TripCardProduct) => Boolean(Number(longitude))
const mean = (values: unknown[]) => values.reduce((sum: number, value) => sum + Number(value), 0) / values.length

/** The map begins where cities are told apart; places that lie further apart have to fit on it too. */
function scaleFor(points: MapPoint[], centre: MapPoint) {
  const fits = (zoom: number) => {
    const middle = pixelAt(centre, zoom)
    return points.every(point => {
      const { x, y } = pixelAt(point, zoom)
      // The way back stands in the upper left corner.
      const isHidden = x - middle.x < -80 && y - middle.y < -10
      return Math.abs(x - middle.x) < 150 && Math.abs(y - middle.y) < 70 && !isHidden
    })
  }
  return [10, 9, 8, 7, 6, 5, 4].find(fits) ?? 3
}

/** The numbers of all places, the way through them, and that of the chosen day over it. */
export function routeMap(days: TripCardDay[], chosen: number, dotted: boolean) {
  const pointsOf = (day?: TripCardDay) =>
    (day?.list ?? []).filter(isLocated).map(({ latitude, longitude }) => ({
      latitude: latitude ?? 0,
      longitude: longitude ?? 0,
    }))
  const markers = days.flatMap(({ list }, index): MapMarker[] =>
    list.filter(isLocated).map(({ no, latitude, longitude }) => ({
      id: no ?? 0,
      latitude: latitude ?? 0,
      longitude: longitude ?? 0,
      iconPath: $picture('tripCard/nothing.png'),
      width: 1,
      height: 1,
      callout: {
        content: String(no),
        display: 'ALWAYS',
        color: index === chosen ? '#ffffff' : '#1f2421',
        bgColor: index === chosen ? '#1f2421' : '#ffffff',
      },
    })),
  )
  const ofDay = pointsOf(days[chosen])
  const polyline: MapLine[] = [{ points: days.flatMap(pointsOf), width: 2, color: '#87CEFA', dottedLine: dotted }]
  if (ofDay.length > 1) polyline.push({ points: ofDay, width: 2, color: '#3090fd' })
  const centre = markers.length
    ? {
        longitude: mean(markers.map(({ longitude }) => longitude)),
        latitude: mean(markers.map(({ latitude }) => latitude)),
      }
    : undefined
  return { markers, polyline, centre, scale: centre ? scaleFor(markers, centre) : 10 }
}
