/*
 * Suggests cities, courses, packages and sights for planning a trip. City suggestions start from
 * the names found in the prompt and are filled up by distance, while products are drawn from the
 * world's lists through a seeded picker.
 */
import type { PlannerCalls } from '@/backend/planner'
import type { Answers } from '../answer'
import { cities, cityOf, distance, isIn, type Place } from '../world/places'
import { seeded } from '../world/seed'
import { sights } from '../world/sights'

const favourites = ['三亚', '海口', '昆明', '深圳', '厦门', '杭州']

/** The cities nearest to one, itself first. */
const around = (name: string) => {
  // filter makes a new array, so the sort does not reorder the shared cities list. The centre is
  // at distance 0 from itself and so comes first.
  const centre = cityOf(name)
  return cities
    .filter(({ country }) => country === centre.country)
    .sort((a, b) => distance(a, centre) - distance(b, centre))
    .map(city => city.name)
}

export const planner: Answers<PlannerCalls> = {
  'search/golf/getRecommendCity': ({ prompt }) => {
    const named = cities.filter(({ name }) => prompt.includes(name)).map(({ name }) => name)
    // Neighbours are taken from the first named city in the order of the cities list, not of the
    // prompt.
    const others = named.length ? around(named[0]) : favourites
    // The Set drops a named city that turns up again among its neighbours. With two cities named,
    // four others fill the list to six; with eight named, all eight stay.
    return [...new Set([...named, ...others])]
      .slice(0, Math.max(6, named.length))
      .map(name => ({ name, checked: named.includes(name) }))
  },
  'search/golf/getCityAround': ({ city }) =>
    cities.some(({ name }) => name === city)
      ? around(city)
          .slice(0, 8)
          .map(name => ({ name }))
      : [],
  'search/golf/getGolfSetMealSellByCity': ({ size, city }, { world, now }) => {
    // The same cities in the same order give the same seed; without a city the seed follows the
    // clock.
    const { some } = seeded(city.length ? city.join() : now.getTime())
    const pick = <T extends Place & { id: number; name: string }>(list: T[]) => {
      const inCities = list.filter(place => !city.length || city.some(name => isIn(place, name)))
      return some(inCities, size).map(({ id, name }) => ({ id, name }))
    }
    return {
      golfSellList: pick(world.courses.filter(({ membersOnly }) => !membersOnly)),
      setMealList: pick(world.packages),
      scenicSpotList: pick(sights),
    }
  },
}
