/*
 * Computes a player's history, badges, footprint map and statistics from the rounds and courses in
 * the world. Nearly all of it is derived on request through roundsOf, clubsOf and badgesOf; adding
 * a footprint is the one call here that changes a user's data. Most statistics use whole rounds
 * alone, since a round cut short would look like a very low score. The footprint calls share
 * walker and clubsIn, so they agree on whose visits and which courses count.
 */
import { readFileSync } from 'node:fs'
import type { BattleFigures, FootprintSummary, RecordCalls } from '@/backend/records'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import { badgesOf } from '../world/badges'
import type { Course } from '../world/courses'
import { parOf } from '../world/games'
import { isIn } from '../world/places'
import { beaten, clubsOf, roundsOf, type PlayedHole, type Round } from '../world/rounds'
import { weatherOn } from '../world/weather'
import { namesOf } from './friends'
import { gradeOf } from './user'

interface Outline {
  features: { properties: { name: string } }[]
}

/**
 * The outlines are read and parsed on first use and then kept for the life of the process, so a
 * changed file needs a restart to show.
 */
let read: Record<string, Outline> | undefined
const outlineOf = (region: string) => {
  read ??= JSON.parse(readFileSync(new URL('../outlines/outlines.json', import.meta.url), 'utf8')) as Record<
    string,
    Outline
  >
  return read[region] ?? refuse('暂无该地区的地图')
}

const sum = (numbers: number[]) => numbers.reduce((all, each) => all + each, 0)
/**
 * No numbers give 0 instead of NaN from 0 / 0.
 */
const average = (numbers: number[]) => (numbers.length ? sum(numbers) / numbers.length : 0)
/**
 * A percentage: 3 of 12 gives 25. An empty whole is divided as 1, so the result is 0.
 */
const share = (part: unknown[], all: unknown[]) => (part.length / (all.length || 1)) * 100
/**
 * Counts holes by strokes against par: -1 is a birdie, 0 a par and 1 a bogey.
 */
const scored = (holes: PlayedHole[], value: number) => holes.filter(hole => hole.value === value).length

/** Whose footprint is asked for: the user's own, or that of the friend who has shared it. */
const walker = (ask: object, visit: Visit) => {
  // A userId that is absent, 0 or not a number falls through to the signed-in user, since 0 and
  // NaN are both falsy.
  const userId = 'userId' in ask ? Number(ask.userId) : 0
  return userId ? (visit.world.users.find(({ id }) => id === userId) ?? refuse('用户不存在')) : needUser(visit)
}
const regionOf = (ask: object) => ('province' in ask ? String(ask.province ?? '') : '')
const clubsIn = ({ world }: Visit, region: string) =>
  world.courses.filter(club => club.country === '中国' && isIn(club, region))

/** A province on the map of the country; a city, or a district of a large one, on the map of a province. */
function placeOn(names: string[], { province, city, district }: Course) {
  // Map names carry endings that course data lacks, hence startsWith: 广东 finds 广东省. A district
  // loses its last character first, so 南山区 is looked up as 南山. 腾冲 is looked up as 保山, the
  // prefecture it belongs to.
  const own = [province, city === '腾冲' ? '保山' : city, district.replace(/.$/, '')]
  return names.find(name => own.some(place => name.startsWith(place)))
}

function battleFigures({ world }: Visit, userId: number, from: string, to: string): BattleFigures {
  // Months are compared as YYYY-MM text, which sorts like time because the parts have fixed width.
  // Both ends count: from 2024-03 to 2024-05 takes in all of March and May.
  const rounds = roundsOf(world, userId).filter(({ game: { date }, whole }) => {
    const month = date.slice(0, 7)
    return whole && month >= from && month <= to
  })
  const holes = rounds.flatMap(round => round.holes)
  // Rounds by tens of strokes: 87 / 10 rounds down to 8 and counts under eightCount. Scores of 100
  // and more go to tenCount together, and scores below 60 fall in no group.
  const tens = (ten: number) => rounds.filter(({ strokes }) => Math.floor(strokes / 10) === ten).length
  const byScore = [...rounds].sort((a, b) => a.strokes - b.strokes)
  // Without rounds both are undefined, so the scores below become 0 and the course names and dates
  // stay undefined.
  const [best, worst] = [byScore.at(0), byScore.at(-1)]
  return {
    averageScore: average(rounds.map(({ strokes }) => strokes)),
    totalGames: rounds.length,
    golfCount: new Set(rounds.map(({ club }) => club)).size,
    sixCount: tens(6),
    sevenCount: tens(7),
    eightCount: tens(8),
    nineCount: tens(9),
    tenCount: rounds.filter(({ strokes }) => strokes >= 100).length,
    birdCount: scored(holes, -1),
    eagleCount: scored(holes, -2),
    albatrossCount: scored(holes, -3),
    parCount: scored(holes, 0),
    doubleParCount: holes.filter(({ gross, par }) => gross >= par * 2).length,
    bestScore: best?.strokes ?? 0,
    bestScoreGolf: best?.club.name,
    bestScoreTime: best?.game.date,
    worstScore: worst?.strokes ?? 0,
    worstScoreGolf: worst?.club.name,
    worstScoreTime: worst?.game.date,
  }
}

/**
 * May gives 5 / 3, rounded up to 2; December gives 4.
 */
const quarterOf = ({ game }: Round) => Math.ceil(Number(game.date.slice(5, 7)) / 3)

export const records: Answers<RecordCalls> = {
  'user/centre/getGolfHistoricalList': (ask, visit) => {
    // Each round is laid out over the game's full hole order. A hole that was not played gets
    // gross 0 and value 0, so it adds its par to the nine but nothing to the score against par.
    const rounds = roundsOf(visit.world, needUser(visit).id).map(({ game, club, holes: played }) => {
      const { high, text } = weatherOn(club.latitude, game.date)
      // The pars are those of all holes, also where the round has ended early.
      const holes = game.order.map(
        hole =>
          played.find(one => one.hole === hole) ?? {
            hole,
            par: parOf(game, hole),
            gross: 0,
            value: 0,
            stat: undefined,
          },
      )
      // A game of nine holes leaves the second part empty, and its sums are then 0.
      const nines = [holes.slice(0, 9), holes.slice(9)]
      const [first, second] = nines.map(nine => ({
        par: sum(nine.map(({ par }) => par)),
        value: sum(nine.map(({ value }) => value)),
      }))
      return {
        matchCode: game.matchCode,
        matchDate: game.date,
        matchTime: `${game.time}:00`,
        weather: text,
        heat: high,
        wind: 1 + (game.courtId % 3),
        gameName: club.name,
        puttingGreenSpeed: club.greenSpeed,
        par1Value: first.value,
        par2Value: second.value,
        total: first.par,
        total2: second.par,
        holeList: holes.map(({ hole, par, gross, value, stat }) => {
          // Holes without recorded details show null for putts and tee shot but 0 for penalties.
          const { pushRod = null, penaltyStroke = 0, openBall = null } = stat ?? {}
          return { hole, par, gross, value, pushRod, penaltyStroke, openBall }
        }),
      }
    })
    return paged(rounds, ask)
  },

  'user/badge/details': (_, visit) => {
    const me = needUser(visit)
    // Counts the badges that have a day, which marks them as earned. Without a kind it counts all
    // kinds, and the second parameter lets beaten run the same count for other users.
    const lit = (kind?: number, user = me) =>
      badgesOf(visit.world, user).filter(badge => badge.day && (kind === undefined || badge.kind === kind)).length
    return {
      headPortrait: me.headPortrait,
      name: me.name,
      gradeName: gradeOf(me.points).gradeName,
      achievementBadge: lit(0),
      socialBadge: lit(1),
      footprintBadge: lit(2),
      percent: beaten(visit.world, me, user => lit(undefined, user)),
    }
  },
  'user/badge/active': (_, visit) => {
    needUser(visit)
    return null
  },
  'user/badge/list': ({ pageNum, pageSize, type, badgeState }, visit) => {
    // A badgeState of 0 asks for badges under way, that is, not earned but with some progress;
    // untouched ones are left out. Any other number asks for earned ones, and leaving it out gives
    // everything. The total below is counted before paging.
    const found = badgesOf(visit.world, needUser(visit))
      .filter(({ kind }) => type === undefined || kind === Number(type))
      .filter(({ day, done }) => badgeState === undefined || (Number(badgeState) ? day : !day && done))
      .sort((a, b) => b.day.localeCompare(a.day))
      .map(({ title, icon, remarks, needed, done, day }) => ({
        url: `/badge/${icon}.png`,
        width: 128,
        height: 128,
        badgeState: day ? 1 : 0,
        title,
        remarks,
        num: done,
        ruleNum: needed,
        pullingTime: day,
      }))
    return { records: paged(found, { pageNum, pageSize }).list, total: found.length }
  },

  'search/golf/getProvinceList': (_, visit) => [...new Set(clubsIn(visit, '').map(({ province }) => province))],
  'search/golfFootprint/golfFootprintMap': ({ dto }) => ({ json: JSON.stringify(outlineOf(dto)) }),
  'search/golfFootprint/getMatchProvinceByUserId': (ask, visit) => {
    const region = regionOf(ask)
    // The names come from the same outline that the map is drawn from, so each figure can be
    // matched to a shape. No region means the map of the whole country.
    const names = outlineOf(region || '中国').features.map(({ properties }) => properties.name)
    const been = clubsOf(visit.world, walker(ask, visit))
    const here = clubsIn(visit, region).map(club => ({ place: placeOn(names, club), been: been.includes(club) }))
    // No visited course in the region gives an empty list, not a list of zeros.
    if (!here.some(club => club.been)) return []
    // Shapes without a course are dropped. A province with five courses, two of them visited,
    // gives value 2 and provinceCount 5.
    return names.flatMap(name => {
      const clubs = here.filter(({ place }) => place === name)
      return clubs.length ? { name, value: clubs.filter(club => club.been).length, provinceCount: clubs.length } : []
    })
  },
  'search/golfFootprint/detail': (ask, visit): FootprintSummary => {
    const user = walker(ask, visit)
    const here = clubsIn(visit, regionOf(ask))
    // The course counts are limited to the region asked for, but percentage below compares the
    // visited courses of all regions.
    const been = clubsOf(visit.world, user).filter(club => here.includes(club))
    return {
      completeGolfCount: been.length,
      golfCount: here.length,
      percentage: beaten(visit.world, user, other => clubsOf(visit.world, other).length),
      provinceCount: new Set(been.map(({ province }) => province)).size,
      headPortrait: user.headPortrait,
      name: user.name,
    }
  },
  'search/golfFootprint/list': (ask, visit) => {
    const been = clubsOf(visit.world, needUser(visit))
    // A visited course is 2 even if it is for members only; an unvisited one is 0 if for members
    // only and 1 otherwise. Sorting from high to low puts the visited first and keeps the course
    // order within a state.
    return clubsIn(visit, regionOf(ask))
      .map(club => ({ id: club.id, name: club.name, state: been.includes(club) ? 2 : club.membersOnly ? 0 : 1 }))
      .sort((a, b) => b.state - a.state)
  },
  'search/golfFootprint/golfUserIdByFootprintList': (ask, visit) => {
    const been = clubsOf(visit.world, walker(ask, visit))
    const clubs = clubsIn(visit, '').flatMap(club => (been.includes(club) ? [{ id: club.id, name: club.name }] : []))
    return paged(clubs, { pageNum: ask.pageNum }).list
  },
  'search/golfFootprint/add': ({ id }, visit) => {
    const { visited } = needUser(visit)
    const club = visit.world.courses.find(club => club.id === Number(id)) ?? refuse('没有找到这个球场')
    // The check keeps each course id once, so adding a course again changes nothing.
    if (!visited.includes(club.id)) visited.push(club.id)
    return null
  },

  'user/centre/getProgressCurve': (_, visit) => {
    const rounds = roundsOf(visit.world, needUser(visit).id).filter(({ whole }) => whole)
    if (!rounds.length) return null
    // Each list has one entry per round in the same order, so the same index in all of them means
    // the same round.
    const counts = (value: number) => rounds.map(({ holes }) => scored(holes, value))
    // The average strokes on holes of one par within each round, or 0 for a round that has no such
    // hole.
    const averages = (par: number) =>
      rounds.map(({ holes }) => average(holes.filter(hole => hole.par === par).map(({ gross }) => gross)))
    return {
      totalGsList: rounds.map(({ strokes }) => strokes),
      standardCount: counts(0),
      bojiCount: counts(1),
      doubleBojiCount: counts(2),
      plus3Count: counts(3),
      plus4Count: counts(4),
      birdList: counts(-1),
      eagleList: counts(-2),
      parrotList: counts(-3),
      threeHoleList: averages(3),
      fourHoleList: averages(4),
      fiveHoleList: averages(5),
    }
  },
  // The year of the latest round; its quarter stands above the three figures.
  'user/centre/getAnnualSummary': (_, visit) => {
    const all = roundsOf(visit.world, needUser(visit).id).filter(({ whole }) => whole)
    if (!all.length) return null
    // Taking the first round as the latest relies on roundsOf returning the newest first; another
    // order would pick the wrong year and quarter.
    const year = all[0].game.date.slice(0, 4)
    const rounds = all.filter(({ game }) => game.date.startsWith(year))
    // One entry per quarter, with zeros where nothing was played, so the lists below keep four
    // places. The quarter of the latest round cannot be empty, as that round is itself in rounds.
    const figures = [1, 2, 3, 4].map(quarter => {
      const strokes = rounds.filter(round => quarterOf(round) === quarter).map(round => round.strokes)
      return strokes.length
        ? { best: Math.min(...strokes), worst: Math.max(...strokes), average: average(strokes) }
        : { best: 0, worst: 0, average: 0 }
    })
    const latest = figures[quarterOf(all[0]) - 1]
    const holes = rounds.flatMap(round => round.holes)
    // Tee shots are judged on holes above par 3 with details recorded, and the shares below are
    // taken of these holes, not of all.
    const drives = holes.filter(({ par, stat }) => par > 3 && stat)
    const went = (openBall: number) =>
      share(
        drives.filter(({ stat }) => stat!.openBall === openBall),
        drives,
      )
    // Holes with details are the base for the three shares on greens, penalties and putts. A green
    // counts as reached in time when the strokes without putts are at most par - 2: on a par 4, 4
    // strokes with 2 putts leave 2 and count, while 5 with 2 leave 3 and do not.
    const told = holes.filter(({ stat }) => stat)
    return {
      year,
      quarter: quarterOf(all[0]),
      bestPar: latest.best,
      worstPar: latest.worst,
      averagePar: latest.average,
      bestParList: figures.map(({ best }) => best),
      worstParList: figures.map(({ worst }) => worst),
      averageParList: figures.map(({ average }) => average),
      standardCount: scored(holes, 0),
      bojiCount: scored(holes, 1),
      doubleBojiCount: scored(holes, 2),
      plus3Count: scored(holes, 3),
      plus4Count: scored(holes, 4),
      birdCount: scored(holes, -1),
      eagleCount: scored(holes, -2),
      parrotCount: scored(holes, -3),
      openBallOnBall: went(1),
      openBallRight: went(2),
      openBallLeft: went(0),
      standardOnGolfer: share(
        told.filter(({ gross, par, stat }) => gross - (stat!.pushRod ?? 0) <= par - 2),
        told,
      ),
      obErrorRate: share(
        told.filter(({ stat }) => stat!.penaltyStroke),
        told,
      ),
      golfer2Push: share(
        told.filter(({ stat }) => stat!.pushRod === 2),
        told,
      ),
    }
  },

  'user/centre/getUserStatistics': (_, visit) => {
    const me = needUser(visit)
    const { friends } = visit.world
    const figures = (userId: number) => {
      const scores = roundsOf(visit.world, userId)
        .filter(({ whole }) => whole)
        .map(({ strokes }) => strokes)
      // Null, unlike 0, keeps a player without a whole round from looking like the best one in the
      // ranking.
      if (!scores.length) return { cardCount: 0, cardAvg: null, cardBest: null, cardWorst: null }
      return {
        cardCount: scores.length,
        cardAvg: average(scores),
        cardBest: Math.min(...scores),
        cardWorst: Math.max(...scores),
      }
    }
    // Friends are sorted from the lowest average up, and Infinity puts those without one last. Two
    // such friends give Infinity - Infinity, which is NaN, and sort treats that as equal.
    const linkManList = friends
      .of(me)
      .map(({ id, friend, remark }) => ({ id, userId: friend.id, ...namesOf(friend), remark, ...figures(friend.id) }))
      .sort((a, b) => (a.cardAvg ?? Infinity) - (b.cardAvg ?? Infinity))
    const mine = figures(me.id).cardAvg
    // Only strictly lower averages count as ahead, so equal players share a rank. With 90 against
    // friends at 85, 90 and none, one is ahead and the rank is 2. Without an average of one's own
    // the rank is null.
    const ahead = linkManList.filter(({ cardAvg }) => (cardAvg ?? Infinity) < (mine ?? Infinity))
    return { ranking: mine ? 1 + ahead.length : null, linkManList }
  },
  'user/centre/battleAnalysis': ({ startTime, endTime, battleUserId }, visit) => {
    const me = needUser(visit)
    // Both bounds are month text as battleFigures compares it, so plain comparison is enough here,
    // and equal months are allowed.
    if (startTime > endTime) refuse('开始时间不能晚于结束时间')
    return {
      battleUser: battleFigures(visit, me.id, startTime, endTime),
      battleEnemy: battleFigures(visit, Number(battleUserId), startTime, endTime),
    }
  },
}
