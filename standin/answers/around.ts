/*
 * Answers what lies near a club, hotel, restaurant, sight or pair of coordinates, and gives a week
 * of weather for a club. A request is turned into a centre, then the places of the wanted kind
 * less than 60 away are sorted by distance and given the fields of their kind. The list, its
 * filter choices and the grouped outings all draw on that one search, so they agree on what counts
 * as near.
 */
import type { AroundAsk, AroundCalls, AroundItem, AroundPlace, PlaceKind } from '@/backend/around'
import { addDays } from '@/rules/days'
import { needUser, paged, Refusal, type Answers, type Visit } from '../answer'
import type { Course } from '../world/courses'
import { placeMark } from '../world/favourites'
import { dishesOf, foodLists } from '../world/guides'
import { gradeOf, type Hotel } from '../world/hotels'
import { distance } from '../world/places'
import { restaurants, sights, type Sight } from '../world/sights'
import { weatherOn } from '../world/weather'

const marked = (visit: Visit, kind: PlaceKind, id: number) =>
  visit.world.favourites.has(visit.user?.id, placeMark(kind), id) ? 1 : 0

/**
 * Takes the id of a club or of one of its courts and gives the club for either, so callers need
 * not know which they hold. An unknown id gives undefined.
 */
export const clubOf = ({ courses }: Visit['world'], id: number | string) =>
  courses.find(club => club.id === Number(id) || club.courts.some(court => court.id === Number(id)))

function centreOf({ world }: Visit, { id, idType, aroundLatitude, aroundLongitude }: AroundAsk) {
  // Coordinates win over the id, but only when both are nonzero numbers; a missing, zero or
  // unreadable one falls through to the lookup by id.
  if (Number(aroundLatitude) && Number(aroundLongitude))
    return { latitude: aroundLatitude!, longitude: aroundLongitude! }
  if (Number(idType) === 1) return clubOf(world, id)
  const places = { 2: world.hotels, 3: restaurants, 4: sights }[Number(idType)]
  return places?.find(place => place.id === Number(id))
}

const course = (club: Course) => ({
  price: club.membersOnly || club.closedForWinter ? 0 : club.weekdayPrice,
  offLinePay: club.payAtClub ? 1 : 0,
  area: club.district,
})

const hotel = (hotel: Hotel) => {
  // With no room left in stock the price is 0, whatever the hotel itself asks.
  const price = hotel.rooms.some(({ stock }) => stock > 0) ? hotel.price : 0
  return {
    price,
    fhPrice: price,
    level: hotel.level,
    area: hotel.district,
    brandGrade: gradeOf(hotel),
    label: hotel.kind,
    label2: ['undefined', ...hotel.labels].join(','),
    roomList: hotel.rooms.slice(0, 2).map(({ pictures, name }) => ({ showPic: pictures[0], type: name })),
  }
}

const restaurant = (table: Sight) => ({
  price: table.price,
  level: Number(table.level),
  label: table.tag,
  goodJson: JSON.stringify(dishesOf(table)),
  typeCuisine: '当地菜',
  isHot: Number(table.level) >= 4.7 ? 1 : 0,
})

const sight = ({ price, level }: Sight) => ({ price, level: Number(level) })

function placesAround(visit: Visit, ask: AroundAsk): AroundItem[] {
  const centre = centreOf(visit, ask)
  if (!centre) return []
  const type = Number(ask.type)
  // Types above 4 are finer kinds of sight: type 8 is listed as kind 4, while the filter at the
  // end still keeps only sights whose own kind is 8.
  const kind = (type > 4 ? 4 : type) as PlaceKind
  // Shared by the four kinds. It drops the place the question is about, comparing kind as well as
  // id because ids are looked up separately for each kind. The extra fields are spread last, so
  // they win over the common ones.
  const near = <T extends Course | Hotel | Sight>(places: T[], more: (place: T) => Partial<AroundItem>) =>
    places
      .map(place => ({ place, away: distance(centre, place) }))
      .filter(({ place, away }) => away < 60 && !(kind === Number(ask.idType) && place.id === Number(ask.id)))
      .sort((a, b) => a.away - b.away)
      .map(({ place, away }): AroundItem => ({
        id: place.id,
        type: kind,
        name: place.name,
        showPic: place.pictures[0],
        distance: away,
        province: place.province,
        city: place.city,
        isSc: marked(visit, kind, place.id),
        ...more(place),
      }))
  if (kind === 1) return near(visit.world.courses, course)
  if (kind === 2) return near(visit.world.hotels, hotel)
  if (kind === 3) return near(restaurants, restaurant)
  return near(
    sights.filter(place => type === 4 || place.kind === type),
    sight,
  )
}

const grades = ['Luxury', 'Platinum', 'Upscale', 'Midscale', 'Economy', 'LONGER STAYS']

/** Kinds of place that each group around a course takes in. */
const groups: Record<number, Record<string, number[]>> = {
  1: { 打完球放松: [7, 14], 一起聚聚: [11, 12] },
  2: { 城市特色: [10], 带孩子去: [6], 乡村半日: [15] },
  3: { 经典必打卡: [5], 展览馆: [16] },
  4: { 购物中心: [8], 商业街: [9], 夜晚去处: [12, 13] },
}

function groupsAround(visit: Visit, id: number | string, type: number) {
  // No coordinates are passed, so the club's own position is the centre. Type 4 brings in sights
  // of every kind, which makes the lookup in sights below sure to succeed.
  const places = placesAround(visit, { id, idType: 1, type: 4 })
  const found: Record<string, AroundPlace[]> = {}
  for (const [title, kinds] of Object.entries(groups[type] ?? {})) {
    // The places arrive nearest first, so the cut keeps the six nearest of each title.
    const own = places
      .map(place => ({ place, sight: sights.find(({ id }) => id === place.id)! }))
      .filter(({ sight }) => kinds.includes(sight.kind))
      .slice(0, 6)
    // A title with nothing near is left out, and aroundSecondary relies on this: it offers a group
    // only when the result has a key.
    if (!own.length) continue
    found[title] = own.map(({ place, sight }) => ({
      id: place.id,
      type: 4,
      name: place.name,
      showPic: place.showPic,
      level: place.level,
      tag: sight.kind === 5 ? '必打卡' : '',
      introductionState: 1,
      introductionTitle: sight.tag,
      price: place.price || null,
      city: place.city,
      distance: place.distance,
    }))
  }
  return found
}

export const aroundPlaces: Answers<AroundCalls> = {
  'search/golf/around': (ask, visit) => {
    // Each test lets other kinds through. A hotel is held to the grade only if the asked grade is
    // one of the known ones, and a restaurant to the food list only if label2 is above zero, so
    // other values mean no filter.
    const found = placesAround(visit, ask).filter(
      ({ type, id, brandGrade }) =>
        (type !== 2 || !grades.includes(ask.brandGrade ?? '') || brandGrade === ask.brandGrade) &&
        (type !== 3 || !(Number(ask.label2) > 0) || foodLists(id).includes(Number(ask.label2))),
    )
    return paged(found, ask)
  },
  'search/golf/aroundSecondary': (ask, visit) => {
    const type = Number(ask.type)
    if (type === 4) return Object.keys(groups).filter(group => Object.keys(groupsAround(visit, ask.id, +group)).length)
    const found = placesAround(visit, ask)
    if (type === 2) return grades.filter(grade => found.some(({ brandGrade }) => brandGrade === grade))
    return ['1', '2', '3'].filter(list => found.some(({ id }) => foodLists(id).includes(Number(list))))
  },
  'search/golf/aroundEntertainment': ({ id, type }, visit) => groupsAround(visit, id, Number(type)),
  'search/golf/aroundShouChang': ({ id, type }, visit) => {
    const { favourites } = visit.world
    const user = needUser(visit).id
    const kind = placeMark(Number(type))
    // The same call marks and unmarks, so a second one undoes the first.
    if (favourites.has(user, kind, id)) favourites.remove(user, kind, id)
    else favourites.add(user, kind, id)
    return null
  },
  'search/golf/detail/getGolfWeather': ({ golfId }, { world, today }) => {
    const club = clubOf(world, golfId)
    if (!club) throw new Refusal('没有找到这个球场')
    return Array.from({ length: 7 }, (_, ahead) => {
      const { sky, high } = weatherOn(club.latitude, addDays(today, ahead))
      return { high: `高温 ${high}℃`, smallPicHref: `/files/xcx/weather/${sky}.png` }
    })
  },
}
