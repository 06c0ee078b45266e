/*
 * Answers the general search box and the hotel list. The search gathers provinces, cities,
 * districts, courses and hotels in that fixed order, with a type number on each hit telling the
 * page what it is. The hotel list filters by ranking label and keyword, sorts if asked, and then
 * adds distance and nearby courses to the hotels of the page alone.
 */
import type { GolfSearchHit, SearchCalls } from '@/backend/search'
import { paged, type Answers } from '../answer'
import type { Course } from '../world/courses'
import { gradeOf, type Hotel } from '../world/hotels'
import { cities, distance, says } from '../world/places'
import { here } from './golf'

/**
 * The price is 0 for courses that are members only or closed for winter. The price for paying at
 * the club does not depend on either and is null unless the club offers it.
 */
const courseHit = (club: Course): GolfSearchHit => ({
  type: club.country === '中国' ? 3 : 4,
  name: club.name,
  country: club.country,
  province: club.province,
  city: club.city,
  price: club.membersOnly || club.closedForWinter ? 0 : club.weekdayPrice,
  minPriceOffLinePay: club.payAtClub ? club.weekdayPrice : null,
})

/** Records of which one text is the typed one, each of these texts once. */
const called = <T>(typed: string, records: T[], name: (record: T) => string, latin = (_record: T) => '') =>
  records.filter(
    (record, index) =>
      (name(record).includes(typed) || latin(record).startsWith(typed.toLowerCase())) &&
      records.findIndex(other => name(other) === name(record)) === index,
  )

/** Rankings of a city's hotels by their title. */
const ranked: Record<string, (hotel: Hotel) => boolean> = {
  // These keys are the exact tripLabel values that the hotel list accepts. The limit is exclusive,
  // so a hotel at 600 is not 实惠.
  奢华: ({ level }) => level === 5,
  近球场: ({ courseId }) => courseId > 0,
  实惠: ({ price }) => price < 600,
}

export const search: Answers<SearchCalls> = {
  'search/golf/search': ({ keyword }, { world }) => {
    const typed = keyword.trim()
    // An empty text must stop here, because includes('') and startsWith('') are true for any text
    // and would match every record.
    if (!typed) return []
    const { courses, hotels } = world
    // Several cities share a province and several courses a district, so called keeps the first
    // record of each name. Its Latin spelling matches from the start and ignores the case typed,
    // while the name itself matches anywhere.
    return [
      ...called(typed, cities, city => city.province).map(({ province, country }) => ({
        type: 1,
        name: province,
        province,
        country,
      })),
      ...called(
        typed,
        cities,
        city => city.name,
        city => city.pinyin,
      ).map(({ name, province }) => ({ type: 2, name, city: name, province, isProvince: 0 })),
      ...called(typed, courses, club => club.district).map(({ district, city }) => ({
        type: 2,
        name: district,
        city: district,
        province: city,
        isProvince: 1,
      })),
      ...courses
        .filter(club => says(typed, club, club.name, club.englishName))
        .slice(0, 8)
        .map(courseHit),
      ...hotels
        .filter(hotel => says(typed, hotel, hotel.name, hotel.englishName))
        .slice(0, 5)
        .map(({ name, province, city }) => ({ type: 5, name, province, city })),
    ]
  },
  'search/hotel/list': (ask, { world }) => {
    // Without a label all hotels pass this part of the test. An unknown label finds no ranking,
    // which !! turns into false, so the list comes back empty instead of unfiltered.
    const found = world.hotels.filter(
      hotel =>
        (ask.tripLabel ? !!ranked[ask.tripLabel]?.(hotel) : true) &&
        says(ask.keyword, hotel, hotel.name, hotel.englishName, hotel.district, hotel.kind),
    )
    // The sort works on the new array from filter, so world.hotels keeps its order. It has to come
    // before paging, or each page would be sorted on its own.
    if (ask.sort === 8) found.sort((a, b) => b.score - a.score)
    const page = paged(found, ask)
    return {
      ...page,
      list: page.list.map(hotel => ({
        id: hotel.id,
        name: hotel.name,
        showPic: hotel.pictures[0],
        city: hotel.city,
        qcDistance: distance(here(ask), hotel),
        level: hotel.level,
        price: hotel.price,
        brandGrade: hotel.level === 5 ? gradeOf(hotel) : '',
        label1: hotel.kind,
        label2: ['undefined', ...hotel.labels].join(','),
        golfNum15: world.courses.filter(course => distance(course, hotel) <= 15).length,
      })),
    }
  },
}
