/*
 * Builds the sample world once and checks that its records hold together: ids and names are unique
 * within a kind, references lead to records, and places lie near the city they name. The tests
 * only read the shared world, so their order does not matter; the first builds a second world to
 * compare with it.
 */
import { describe, expect, it } from 'vitest'
import { createWorld } from '.'
import { cities, distance, isIn } from './places'

const world = createWorld('2027-01-01')
const ids = (records: { id: number }[]) => new Set(records.map(({ id }) => id))
/**
 * Zero passes, so a package may go without a flash price; 50000 itself does not.
 */
const prices = (...all: number[]) => all.every(price => Number.isInteger(price) && price >= 0 && price < 50000)

it('is the same at every start', () => {
  expect(JSON.stringify(createWorld('2027-01-01').packages)).toBe(JSON.stringify(world.packages))
})

describe.each(['users', 'courses', 'ranges', 'halls', 'hotels', 'packages'] as const)('%s', kind => {
  it('have ids and names of their own', () => {
    const records: { id: number; name: string }[] = world[kind]
    expect(ids(records).size).toBe(records.length)
    expect(new Set(records.map(({ name }) => name)).size).toBe(records.length)
  })
})

it('has the records that the app names by id', () => {
  const packages = ids(world.packages)
  const named = [1408, 1409, 1410, 1411, 1262, 1263, 637, 1104, 880]
  expect(named.filter(id => !packages.has(id))).toEqual([])
  expect([ids(world.ranges).has(985), ids(world.halls).has(3443), ids(world.courses).has(1)]).toEqual([
    true,
    true,
    true,
  ])
})

it('sells packages of clubs and hotels that exist, near each other, for less than their parts', () => {
  for (const deal of world.packages) {
    // An unknown id leaves undefined in the list, which fails below under the name of the deal.
    // The non-null marks further down rely on that check.
    const clubs = deal.courseIds.map(id => world.courses.find(course => course.id === id))
    const hotels = deal.hotelIds.map(id => world.hotels.find(hotel => hotel.id === id))
    expect([...clubs, ...hotels], deal.name).not.toContain(undefined)
    for (const hotel of hotels) {
      // One club near enough will do: with clubs at 80 and 20 the minimum is 20, which passes.
      // Without a club it is Infinity, and the hotel fails.
      const nearest = Math.min(...clubs.map(club => distance(club!, hotel!)))
      expect(nearest, `${deal.name}: ${hotel!.name}`).toBeLessThan(60)
    }
    expect(prices(deal.price, deal.marketPrice, deal.flashPrice), deal.name).toBe(true)
    expect(deal.price, deal.name).toBeLessThanOrEqual(deal.marketPrice)
    if (deal.flashPrice) expect(deal.flashPrice, deal.name).toBeLessThan(deal.price)
  }
})

it('puts each hotel of a club beside it, and every place into its city', () => {
  for (const hotel of world.hotels.filter(({ courseId }) => courseId)) {
    const club = world.courses.find(({ id }) => id === hotel.courseId)!
    expect([hotel.city, distance(club, hotel) < 3], hotel.name).toEqual([club.city, true])
  }
  for (const place of [...world.courses, ...world.ranges, ...world.halls, ...world.hotels]) {
    expect(
      distance(
        place,
        cities.find(({ name }) => name === place.city)!,
      ),
      place.name,
    ).toBeLessThan(40)
  }
})

it('keeps games of users on courses that exist', () => {
  // Games name a court, not a course, so the courts of all courses are gathered first.
  const [people, courts] = [ids(world.users), ids(world.courses.flatMap(({ courts }) => courts))]
  for (const game of world.games.all) {
    expect([courts.has(game.courtId), game.players.every(({ userId }) => people.has(userId))], game.name).toEqual([
      true,
      true,
    ])
    // The condition looks at the game, not at the player: it keeps all players of a game in state
    // 2 and none of another.
    for (const { strokes } of game.players.filter(() => game.state === 2)) {
      // Not every round has been played to its end.
      const played = strokes.filter(hole => hole !== null)
      // Holes of 4, 5 and null give 9 / 2 = 4.5; with null counted as a hole it would be 3 and
      // fail. A round without any hole gives NaN, which fails too.
      const average = played.reduce((sum, hole) => sum + hole, 0) / played.length
      expect(average, game.name).toBeGreaterThan(3.5)
      expect(average, game.name).toBeLessThan(7)
    }
  }
})

it('has friends that are users', () => {
  const people = ids(world.users)
  for (const user of world.users) expect(user.friends.filter(id => !people.has(id) || id === user.id)).toEqual([])
})

it.each([
  ['三亚', true],
  ['三亚市', true],
  ['海南省', true],
  ['全海南', true],
  ['中国', true],
  ['', true],
  ['海口', false],
  ['泰国', false],
])('a club of Sanya lies in "%s": %s', (name, inside) => expect(isIn(world.courses[2], name)).toBe(inside))
