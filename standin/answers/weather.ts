/*
 * Answers the calls of the weather pages from the world that a visit carries: the weather page of
 * one club, the games a user watches, the list of clubs with their weather, and the courses a user
 * follows. The list rows take their weather by latitude and today's date through one helper, so a
 * club reads alike in both lists. Changes to follows first pass through helpers that refuse
 * unknown courses, nines and follows, and only then reach the world. Calls that read or change a
 * user's own follows insist on a login, while the weather page and the club list also work without
 * one.
 */
import type { FollowedNines, OrderWeather, WeatherCalls } from '@/backend/weather'
import { localDate, weekday } from '@/rules/days'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import type { Course, Court } from '../world/courses'
import { ninesOf, type Game, type Nine } from '../world/games'
import { isLive } from '../world/golfOrders'
import { forecast, weatherOn } from '../world/weather'
import { clubOf } from './around'
import { courtOf, near, userOf } from './game'

/** "星期六" */
const dayOfWeek = (day: string) => weekday(day).replace('周', '星期')

/**
 * Puts two sources together: the present temperature comes from the forecast at the visit's time,
 * the day's high, low and icon from the weather of today's date. The list rows spread the result
 * in last, so a row key called temp, icon, tempMax or tempMin would be overwritten. The non-null
 * marks rely on forecast filling in weatherNowJson and its now.
 */
function weatherAt({ latitude }: Course, { now, today }: Visit) {
  const { icon, high, low } = weatherOn(latitude, today)
  return { temp: forecast(latitude, now).weatherNowJson!.now!.temp, icon, tempMax: high, tempMin: low }
}

/**
 * Turns a game into a row for the list of watched games. The game's courtId must lead to a club,
 * because the picture is read from it without a check.
 */
const watched = (game: Game, { world }: Visit) => ({
  matchCode: game.matchCode,
  showPic: clubOf(world, game.courtId)!.pictures[0],
  gameName: game.name,
  matchDate: game.date,
  dayOfWeek: dayOfWeek(game.date),
  matchTime: game.time,
  lookerTotal: game.watchers.length,
})

/** The user's next tee time at a club. */
function bookedAt(club: Course, visit: Visit): OrderWeather['orderWeatherVO'] {
  // The visit's today decides what still counts as coming, so the answer follows the visit's date
  // and not a clock read here.
  const { world, user, today } = visit
  // filter makes a new array, so the sort after it leaves the world's own list of orders in its
  // order. The earliest date and time comes first and at(0) takes it, or undefined if nothing is
  // left.
  const order = world.golfOrders.all
    .filter(({ courtId, date, shares }) => {
      // A share that is no longer live does not count, so an order the user has dropped out of is
      // not shown as the next tee time.
      const mine = shares.some(({ userId, state }) => userId === user?.id && isLive(state))
      // Dates are compared as text, which needs them written year first with padded numbers. The
      // time is not looked at, so a round earlier today still counts. The club is compared as an
      // object, so an order on another course of the same club counts too.
      return mine && date >= today && clubOf(world, courtId) === club
    })
    .sort((a, b) => localDate(`${a.date} ${a.time}`).getTime() - localDate(`${b.date} ${b.time}`).getTime())
    .at(0)
  // null tells the app that there is no booking to show at this club.
  if (!order) return null
  // Shares without a user are left out here, and both the portraits and lookerTotal are taken from
  // this list, so the number always fits the pictures. Four live shares of which one has no userId
  // give three portraits and a total of 3.
  const players = order.shares.filter(({ userId, state }) => userId && isLive(state))
  return {
    id: order.id,
    showPic: club.pictures[0],
    golfName: club.name,
    matchNiaDate: order.date,
    dayOfWeek: dayOfWeek(order.date),
    matchTime: order.time,
    userName: players.map(({ headPortrait }) => ({ headPortrait })),
    lookerTotal: players.length,
  }
}

/**
 * Checks what a follow is to be made of and builds it anew. The names of the nines are taken from
 * the course and not from the request, so a stored follow can't carry a name that doesn't belong
 * to its id. An unknown nine ends the call before anything is stored.
 */
function needNines(ask: FollowedNines, visit: Visit): FollowedNines {
  // From here on golfId is the id of the course that was found, not the value as it was sent.
  const { id: golfId } = courtOf(visit, ask.golfId)
  const nines = ninesOf(courtOf(visit, golfId))
  // Ids may arrive as text, so they are made numbers before the comparison: '12' finds the nine
  // with id 12. The search covers the nines of this course alone, so a nine of another course is
  // refused as well.
  const nineOf = (parId: number | string) =>
    nines.find(({ id }) => id === Number(parId)) ?? refuse('该球场没有这个球局')
  // The first nine is required on every course. The second is asked for only where there is more
  // than one, otherwise a course with a single nine could never be followed.
  const front = nineOf(ask.parId1)
  // Some courses have but one.
  const back = nines.length > 1 ? nineOf(ask.parId2) : undefined
  // A course with one nine gets empty texts for the second id and name, so the follow has the same
  // four fields either way.
  return { golfId, parId1: front.id, parId1Name: front.site, parId2: back?.id ?? '', parId2Name: back?.site ?? '' }
}

/**
 * Searches among the follows of the logged-in user alone, so an id that belongs to somebody else
 * is refused just like one that doesn't exist. Changing and deleting both take their id from here.
 */
const followOf = ({ id }: { id: number }, visit: Visit) =>
  visit.world.follows.of(needUser(visit).id).find(follow => follow.id === Number(id)) ?? refuse('未关注该球会')

/**
 * 0 means that there is no price to show, for members' clubs and for clubs closed for winter. The
 * club list depends on this: it sends null in place of 0 and sorts such clubs to the end.
 */
const priceOf = ({ membersOnly, closedForWinter, weekdayPrice }: Course) =>
  membersOnly || closedForWinter ? 0 : weekdayPrice

/**
 * Each key is the path of a call, and its function gets the request's fields and the visit. Where
 * a request is split with a rest pattern, the rest is handed on for the position or the paging.
 */
export const weather: Answers<WeatherCalls> = {
  'search/orderWeather/detail': ({ golfId: askedId, ...ask }, visit) => {
    // user may be missing here, which is why its id is read with a question mark instead of
    // through needUser: the page also opens for somebody who isn't logged in.
    const { world, now, user, today } = visit
    // The app may send the id of a course or of a club as text. The number is used both to find
    // the club and, further down, to pick the course within it.
    const id = Number(askedId)
    // Stays undefined if the id leads to no club. The lines below then fall back on the user's
    // games and follows.
    const asked = clubOf(world, id)
    // With a club asked for, only a game at that club will do, on whichever of its courses.
    // Without one, a game anywhere is taken and decides which club the page shows.
    const game = world.games.next(user?.id, today, ({ courtId }) => !asked || clubOf(world, courtId) === asked)
    // Read once and used twice: the first follow can decide the club, and later the follow of the
    // chosen course supplies the names of the nines.
    const followed = world.follows.of(user?.id)
    // The order of the choices matters: the club asked for, then the club of the next game, then
    // that of the first followed course, and last the nearest one to the position in the request.
    // toSorted works on a copy, so the world keeps its own order of clubs.
    const club =
      asked ??
      clubOf(world, game?.courtId ?? followed[0]?.golfId ?? 0) ??
      world.courses.toSorted((a, b) => near(a, ask) - near(b, ask))[0]
    // Prefers the course of the game, then the course whose id was asked for, then the club's
    // first. If the id asked for is the club's own and none of its courses has that id, the first
    // course is shown.
    const court: Court | undefined = club.courts.find(court => court.id === (game?.courtId ?? id)) ?? club.courts.at(0)
    // The answer carries the id of a course, since follows are stored by course. The club's id
    // stands in only if the club has no courses, and pid always holds the club's id.
    const golfId = court?.id ?? club.id
    // Matched by course and not by club: a follow of the club's other course doesn't mark this
    // one.
    const follow = followed.find(follow => follow.golfId === golfId)
    // The game's own nines come first, because a round may be played on a chosen pair in a chosen
    // order. The element type admits undefined since a course may have one nine or none, and the
    // second name is then left undefined.
    const nines: (Nine | undefined)[] = game?.nines ?? (court ? ninesOf(court) : [])
    // Taken out of the spread because the app expects it under the name indices1d; the remaining
    // parts of the forecast go out under their own names.
    const { indices1dJson, ...weather } = forecast(club.latitude, now)
    // The names of the nines come from the game if there is one, even when the course is followed.
    // A follow supplies them only without a game, and without either they are those of the
    // course's first two nines. Date, time, code and players fall back to today, empty texts and
    // an empty list.
    return {
      golfId,
      pid: club.id,
      city: club.city,
      golfName: club.name,
      latitude: club.latitude,
      longitude: club.longitude,
      address: club.address,
      parName1: game || !follow ? nines[0]?.site : follow.parId1Name,
      parName2: game || !follow ? nines[1]?.site : follow.parId2Name,
      matchDate: game?.date ?? today,
      matchTime: game?.time ?? '',
      matchCode: game?.matchCode ?? '',
      userName: (game?.players ?? []).map(({ userId, tee }) => {
        // The tee belongs to the player's place in this game, the names and the portrait to the
        // user, so the two are joined by userId.
        const { name, headPortrait, realName } = userOf(visit, userId)
        return { type: tee, headPortrait, realName, name }
      }),
      orderWeatherVO: bookedAt(club, visit),
      ...weather,
      indices1d: indices1dJson,
    }
  },
  'search/orderWeather/golfLocationByWeather': ({ key }, { now }) => forecast(Number(key.split(',')[1]) || 22.5, now),
  'search/orderWeather/getSpectatorsByLooker': ({ type, ...ask }, visit) => {
    // games is taken out as a whole and called as an object, so that its methods keep their this.
    const { games } = visit.world
    // Comes before the filter, which goes by the state of the games, so that the states are read
    // after this call and not before it.
    games.start(visit.today)
    // Without a login the test is falsy for every game, so the answer is an empty page and not a
    // refusal.
    const mine = games.all.filter(({ watchers, state }) => {
      // Type 2 lists games with a state below 2, any other type those below 3. A game in state 2
      // is thus listed for type 1 and left out for type 2. The type may arrive as text, hence the
      // Number.
      return visit.user && watchers.includes(visit.user.id) && state < (Number(type) === 2 ? 2 : 3)
    })
    // Newest date first. The sort works on the filtered copy, so the world's list of games isn't
    // reordered.
    return paged(
      mine.sort((a, b) => b.date.localeCompare(a.date)).map(game => watched(game, visit)),
      ask,
    )
  },
  'search/golf/deleteGolfRecordLooker': ({ matchCode }, visit) => {
    // Comes first, so that a visitor without a login is refused before the game is looked up.
    const me = needUser(visit)
    const game = visit.world.games.find(matchCode)
    // Replaces the list with one that lacks the user. Somebody who wasn't watching changes nothing
    // and gets the same answer, so the call can be repeated.
    game.watchers = game.watchers.filter(id => id !== me.id)
    return null
  },

  'search/orderWeather/golfList': ({ keywords, sort, ...ask }, visit) => {
    // Searches name, province and city as one text, so a keyword may be part of any of them; upper
    // and lower case must fit. Without keywords every club stays. The result is a new array, and
    // so the sorts below can work in place without touching the world's courses.
    const found = visit.world.courses.filter(
      ({ name, province, city }) => !keywords || `${name} ${province} ${city}`.includes(keywords.trim()),
    )
    // Keeps clubs without a price at the end in both directions. With prices of 800, none and 500,
    // sort 3 sees 800, Infinity and 500 and gives 500, 800, none; sort 4 sees 800, 0 and 500 and
    // gives 800, 500, none.
    const dear = (club: Course) => priceOf(club) || (Number(sort) === 3 ? Infinity : 0)
    // Any sort other than 2, 3 and 4 leaves the clubs in the world's order.
    if (Number(sort) === 2) found.sort((a, b) => near(a, ask) - near(b, ask))
    // Two clubs without a price give Infinity minus Infinity, which is NaN. As NaN is falsy, the
    // comparison goes on to the ids just as it does for equal prices, so the order stays the same
    // from page to page.
    if (Number(sort) === 3) found.sort((a, b) => dear(a) - dear(b) || a.id - b.id)
    // Here clubs without a price count as 0 and so come after every positive price, again ordered
    // by id among themselves.
    if (Number(sort) === 4) found.sort((a, b) => dear(b) - dear(a) || a.id - b.id)
    // The page is cut out before the rows are built, so distance, price and weather are worked out
    // for the clubs of this page alone. This call answers with the bare list and not with the
    // paging around it.
    return paged(found, ask).list.map(club => ({
      id: club.id,
      name: club.name,
      showPic: club.pictures[0],
      province: club.province,
      city: club.city,
      qcDistance: near(club, ask),
      price: priceOf(club) || null,
      offLinePay: club.payAtClub ? 1 : 0,
      ...weatherAt(club, visit),
    }))
  },
  'search/orderWeather/getCareCountByUserId': (_ask, visit) => visit.world.follows.of(needUser(visit).id).length,
  'search/orderWeather/golfWeatherCareList': ({ golfName, ...ask }, visit) => {
    // The rows are built before the search by name, because a follow holds a course id and the
    // names of its nines but not the club's name.
    const rows = visit.world.follows.of(needUser(visit).id).map(({ id, golfId, parId1Name, parId2Name }) => {
      // Relies on every stored follow naming a course that leads to a club; needNines sees to that
      // for follows added or changed through the calls below.
      const club = clubOf(visit.world, golfId)!
      const { name, pictures, province, city } = club
      return {
        id,
        golfId,
        pip: club.id,
        golfName: name,
        showPic: pictures[0],
        province,
        city,
        parId1Name,
        parId2Name,
        ...weatherAt(club, visit),
      }
    })
    // The search runs before paging, so the pages count the matches and not all follows.
    return paged(
      rows.filter(row => !golfName || row.golfName.includes(golfName.trim())),
      ask,
    )
  },
  'search/orderWeather/golfWeatherCareAdd': (ask, visit) => {
    // Arguments are evaluated from left to right: the login is checked first, then the course and
    // its nines. If either refuses, add is not reached and nothing is stored.
    visit.world.follows.add(needUser(visit).id, needNines(ask, visit))
    return null
  },
  'search/orderWeather/updateWeatherCare': (ask, visit) => {
    // followOf runs first, so a follow that isn't the user's is refused before the new course is
    // looked at. The follow keeps its id and gets a new course and nines.
    visit.world.follows.change(followOf(ask, visit).id, needNines(ask, visit))
    return null
  },
  'search/orderWeather/deleteWeatherCare': (ask, visit) => {
    // The id is the one found among the user's own follows, never the one sent, so nobody can
    // remove another user's follow.
    visit.world.follows.remove(followOf(ask, visit).id)
    return null
  },
}
