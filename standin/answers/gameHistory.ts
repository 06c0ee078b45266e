/*
 * Answers what a user can look up about past and planned games: the list, the days with games,
 * fellow players and clubs visited. All four answers start from gamesOf, which requires a
 * logged-in user, starts the games for today and leaves out those in state 3. Nothing here writes
 * to a game directly.
 */
import type { GameHistoryCalls } from '@/backend/gameHistory'
import { needUser, paged, type Answers, type Visit } from '../answer'

/** The user's games that have not been deleted, the latest first. */
const gamesOf = (visit: Visit) => {
  const { id } = needUser(visit)
  const { games } = visit.world
  games.start(visit.today)
  // The filter makes a new array, so the sort does not disturb the order of the world's own list.
  return games.all
    .filter(({ state, players }) => state !== 3 && players.some(({ userId }) => userId === id))
    .sort((a, b) => `${b.date} ${b.time}`.localeCompare(`${a.date} ${a.time}`))
}

export const gameHistory: Answers<GameHistoryCalls> = {
  'user/centre/getGolfHistoryList': (ask, visit) => {
    // A missing part becomes NaN and, like 0, matches any date. Year 2024 and month 5 without a
    // day find 2024-05-17, since "05" is compared as the number 5.
    const asked = [ask.year, ask.month, ask.day].map(Number)
    const found = gamesOf(visit).filter(({ date }) =>
      date.split('-').every((part, index) => !asked[index] || Number(part) === asked[index]),
    )
    const entries = found.map(({ matchCode, courtId, state, nines, date, time, players }) => {
      const { club } = visit.world.golfOrders.court(courtId)
      return {
        matchCode,
        golfName: club.name,
        address: club.address,
        latitudeGd: club.latitude,
        longitudeGd: club.longitude,
        state,
        parName1: nines[0].site,
        parName2: nines[1]?.site ?? null,
        matchDate: date,
        matchTime: time,
        indexGolfRecordUserVOS: players.map(({ userId, tee }) => {
          const { name, headPortrait, realName } = visit.world.users.find(({ id }) => id === userId)!
          return { type: tee, headPortrait, name, realName: realName || null }
        }),
      }
    })
    return paged(entries, ask)
  },
  'user/centre/getGolfHistoryIsExist': ({ year, month }, visit) => [
    ...new Set(
      gamesOf(visit)
        .map(({ date }) => date)
        .filter(date => date.startsWith(`${year}-${month}`)),
    ),
  ],
  'search/golf/getUserHandicap': (ask, visit) => {
    const me = needUser(visit)
    // The user is among the players of each of these games, which is why the filter below takes
    // him out again.
    const partners = new Set(gamesOf(visit).flatMap(({ players }) => players.map(({ userId }) => userId)))
    const found = visit.world.users
      .filter(({ id, name }) => id !== me.id && partners.has(id) && name.includes(ask.name))
      .map(({ headPortrait, name, handicap }) => ({ headPortrait, name, chaDian: handicap }))
    return paged(found, ask)
  },
  'user/centre/getUserFootprintList': (ask, visit) => {
    // The set tells clubs apart by object, so several games on one club object give one row,
    // placed by the latest game.
    const clubs = new Set(gamesOf(visit).map(({ courtId }) => visit.world.golfOrders.court(courtId).club))
    const found = [...clubs].map(({ city, pictures, name, membersOnly, weekdayPrice }) => {
      return { city, showPic: pictures[0], name, price: membersOnly ? 0 : weekdayPrice }
    })
    return paged(found, { pageNum: ask.page })
  },
}
