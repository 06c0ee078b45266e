/*
 * Answers the game calls from an in-memory world: saving and scoring games, joining, chat, score
 * log, rankings and today's list. Handlers that name a game get it through gameOf, which starts
 * the games for today first, and the changing ones then check the caller's role or the game's
 * state before they write. Changes are made in place on the shared game objects, and the reading
 * handlers build their rows from the same objects, so a written score shows at once in the record,
 * the log and the side matches. Places in players, strokes and points are matched by index, so
 * their order carries meaning.
 */
import type { GameCalls, GamePlayer, GameSetup, PlayerRecord } from '@/backend/game'
import { dayText, twoDigits } from '@/rules/days'
import { hitBallRules } from '@/rules/game/tables'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import type { Court, Course } from '../world/courses'
import {
  aGame,
  allHoles,
  holeName,
  ninesOf,
  openGame,
  parOf,
  teeOf,
  type Game,
  type Nine,
  type PlayerScore,
} from '../world/games'
import { isLive } from '../world/golfOrders'
import { pkPoints } from '../world/pkPoints'
import { distance } from '../world/places'
import type { User } from '../world/users'
import { forecast, weatherOn } from '../world/weather'

/** Looks after games for the platform, and may watch them unseen. */
const steward = 1016

/**
 * Starts the games for today before the lookup, so that callers judge a game by its state after
 * that step. Code that reads world.games directly has to call start itself, as todays does.
 */
const gameOf = ({ world, today }: Visit, matchCode?: string) => {
  world.games.start(today)
  return world.games.find(matchCode)
}

/**
 * Without a user the comparison is with undefined, which equals no player's id, so a visitor who
 * is not logged in has no role in any game.
 */
const plays = (game: Game, user?: User) => game.players.some(({ userId }) => userId === user?.id)
const isCaddie = (game: Game, user?: User) => game.caddies.some(({ userId }) => userId === user?.id)
const isOwner = (game: Game, user?: User) => game.ownerId === user?.id
export const takesPart = (game: Game, user?: User) => plays(game, user) || isOwner(game, user) || isCaddie(game, user)
/** Side matches may be kept among those who take part. */
export const seesPk = (game: Game, user?: User) =>
  Number(game.pk.isPrivate ?? 1) !== 0 || takesPart(game, user) || user?.id === steward

/** For who plays in the game or has made it; with `caddies` also for them. */
function needRole(game: Game, visit: Visit, caddies = false) {
  // The user is returned as well as checked, because the score handler needs to know who writes:
  // the id ends up in the log.
  const me = needUser(visit)
  if (!plays(game, me) && !isOwner(game, me) && !(caddies && isCaddie(game, me))) refuse('您不在这个球局中，不能修改')
  return me
}

/**
 * Only state 1 passes: 0 has not begun, and everything above 1 is over. Scores, statistics,
 * leaving and ending a game all go through here.
 */
function needRunning({ state }: Game) {
  if (state === 0) refuse('比赛尚未开始')
  if (state > 1) refuse('比赛已结束')
}

/**
 * The id is that of the player's entry in this game, not the user's id. Mixing them up would
 * refuse the request or hit another player.
 */
const placeOf = (game: Game, id: number) =>
  game.players.find(player => player.id === Number(id)) ?? refuse('该球手已不在球局中')

/**
 * The assertion relies on each court's courseId naming a club of the world; clubs and courts are
 * linked by this id alone.
 */
const clubOf = ({ world }: Visit, court: Court) => world.courses.find(({ id }) => id === court.courseId)!
const courts = ({ world }: Visit) => world.courses.flatMap(club => club.courts)
export const courtOf = (visit: Visit, courtId: unknown) =>
  courts(visit).find(({ id }) => id === Number(courtId)) ?? refuse('没有找到这个球场')
/**
 * One unknown id refuses the whole answer, also where this is called for each row of a list.
 */
export const userOf = ({ world }: Visit, userId: unknown) =>
  world.users.find(({ id }) => id === Number(userId)) ?? refuse('用户不存在')

/**
 * Holes are numbered from 1 inside the nine, whichever nine it is: pars 4, 3, 5 begin as hole1: 4,
 * hole2: 3, hole3: 5. A par of 0 goes out as null.
 */
const par = ({ id, site, pars }: Nine) => ({
  id,
  site,
  ...Object.fromEntries(pars.map((par, index) => [`hole${index + 1}`, par || null])),
})
/**
 * Uses the local time zone. setDefault cuts the hours and minutes out of this text at characters
 * 11 to 16, so the day part must stay ten characters long, followed by one space.
 */
const time = (at: number) => {
  const date = new Date(at)
  return `${dayText(date)} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`
}

/**
 * Builds one card row. The strokes are stored as gross counts but sent relative to par, and the
 * statistics travel as one JSON text, or null while there are none.
 */
function player(game: Game, { id, userId, tee, strokes, stats }: PlayerScore, visit: Visit): PlayerRecord {
  const { name, headPortrait, handicap } = userOf(visit, userId)
  // On a par 4, five strokes give 1, four give 0 and three give -1. The check on gross passes an
  // unplayed hole on as it is; without it, a null would count as 0 and show as -4.
  const holes = strokes.map((gross, index) => [`hole${index + 1}`, gross && gross - parOf(game, index + 1)])
  return {
    id,
    userId,
    userName: name,
    headPortrait,
    type: tee,
    matchCode: game.matchCode,
    chaDian: handicap,
    ...Object.fromEntries(holes),
    specialityJson: stats.length ? JSON.stringify(stats) : null,
  }
}

/**
 * What is given is spread last and wins over the user's defaults. That way setDefault shows the
 * tee stored in the game instead of the one teeOf would pick.
 */
const member = (visit: Visit, userId: number, given: Partial<GamePlayer> = {}): GamePlayer => {
  const user = userOf(visit, userId)
  return {
    userId,
    userName: user.name,
    headPortrait: user.headPortrait,
    type: teeOf(user),
    sex: user.sex === 2 ? 1 : 0,
    ...given,
  }
}

/**
 * Accepts a hole only if the game's nines contain it, and strokes only from 1 up. The negated
 * comparison also refuses text that is no number: NaN >= 1 is false, whereas a plain check for
 * less than 1 would let NaN through. The hole comes back as a number for use as a key.
 */
function needHole(game: Game, hole: number, strokes: unknown) {
  if (!allHoles(game.nines).includes(Number(hole)) || !(Number(strokes) >= 1)) refuse('成绩有误')
  return Number(hole)
}

/**
 * Score changes in these handlers go through here, which keeps the log complete. The old value
 * must be read before it is replaced, since the log line holds both.
 */
function write(game: Game, to: PlayerScore, hole: number, strokes: number, writer: User, now: Date) {
  needHole(game, hole, strokes)
  const before = to.strokes[hole - 1]
  // Sending an unchanged score again adds no line to the log.
  if (before === strokes) return
  to.strokes[hole - 1] = strokes
  game.log.push({ at: now.getTime(), hole, before, after: strokes, writer: writer.id, player: to.userId })
}

/** The side matches as the card shows them: points of all rules together, and the sides up to the hole played next. */
function pkMarks(game: Game, user?: User) {
  // For a viewer who may not see the side matches the rule list is empty, and the rest follows
  // from that: no sides, null for the points of each hole, and no gamePkScore fields at all.
  const rules = seesPk(game, user) ? (game.pk.ruleList ?? []) : []
  const drawn = rules.some(({ type, fzTypeId }) => Number(type) === 4 || (Number(type) === 5 && Number(fzTypeId) === 1))
  const all = rules.map(rule => pkPoints(game, rule))
  // Keeps "no points yet" apart from a sum of zero: 2, null and -1 give 1, while only nulls, or no
  // values, give null. The totals below turn that null into 0, the points of single holes do not.
  const sum = (values: (number | null | undefined)[]) => {
    const known = values.filter(value => typeof value === 'number')
    return known.length ? known.reduce((total, value) => total + value, 0) : null
  }
  // Names the fields score1, score2 and so on by the player's index in the game. The points are
  // read by the same index, so both lists must keep the same order.
  const ofPlaces = (value: (place: number) => number | null) =>
    Object.fromEntries(game.players.map((_, place) => [`score${place + 1}`, value(place)]))
  // Sides are taken from the first rule that has put anyone on a side; the sides of further rules
  // are not shown. If no rule forms sides, the list is empty.
  const teams = all.find(({ holes }) => holes.some(({ sides }) => sides.some(Boolean)))?.holes ?? []
  // The first hole on which nobody has points is the one played next, and it is still included.
  // With points on the first three holes, next is 3 and the slice keeps four entries. Once all
  // holes have points, next is -1 and the whole list stays.
  const next = teams.findIndex(({ points }) => points.every(value => value === null))
  // Rules without a pot are left out here, so that gamePkScoreGpgx can be null when no rule has
  // one, instead of a row of zeros.
  const pots = all.flatMap(({ pot }) => (pot ? [pot] : []))
  return {
    pkRankingState: drawn ? 1 : 0,
    listTPM: teams.slice(0, next < 0 ? undefined : next + 1).map(({ hole, sides }) => ({
      holeNum: hole,
      ...Object.fromEntries(game.players.map(({ userId }, place) => [`user${place + 1}Id`, userId])),
      ...Object.fromEntries(sides.map((side, place) => [`user${place + 1}Team`, side])),
    })),
    golfPkScoreListItemVOS: game.order.map(hole => ({
      hole,
      ...ofPlaces(place => sum(all.map(({ holes }) => holes.find(each => each.hole === hole)?.points[place]))),
    })),
    ...(rules.length
      ? {
          gamePkScore: game.players.map((_, place) => sum(all.map(({ totals }) => totals[place])) ?? 0),
          gamePkScoreGpgx: pots.length ? game.players.map((_, place) => sum(pots.map(pot => pot[place])) ?? 0) : null,
        }
      : {}),
  }
}

/**
 * The ms value is a span to look back, not a point in time: 60000 keeps what was said in the last
 * minute. sendSpeak appends to the chat, so reversing puts the latest line of a game first.
 */
const said = (games: Game[], ms: number, visit: Visit) =>
  games
    .flatMap(({ matchCode, chat }) => chat.map(line => ({ ...line, matchCode })))
    .filter(({ at }) => at > visit.now.getTime() - ms)
    .reverse()
    .map(({ id, at, userId, text, matchCode }) => {
      const { name, headPortrait } = userOf(visit, userId)
      return { id, matchCode, userId, userName: name, headPortrait, message: text, redisTime: time(at), couponNum: 0 }
    })

/**
 * A latitude that is missing or 0 counts as no position and gives 0 without measuring.
 */
export const near = (club: Course, ask: { latitude: string | number; longitude: string | number }) =>
  Number(ask.latitude) ? distance({ latitude: ask.latitude, longitude: ask.longitude }, club) : 0

/** Shared games of today, as far as their players let others in. */
const todays = ({ world, today }: Visit) => {
  // Has to run before the filter, which looks at the state of each game.
  world.games.start(today)
  return world.games.all.filter(game => {
    // A game gets its shared mark from updateGolfRecordShareState; state 3 and any
    // enterContestType other than 0 keep it off the list.
    return game.shared && game.date === today && game.state < 3 && !game.privacy.enterContestType
  })
}

export const game: Answers<GameCalls> = {
  'search/golf/game/getGolfRecordInfo': ({ matchCode, isAdmin, wxCode }, visit) => {
    const { world, user, now } = visit
    // The wxCode is looked at only when no match code came along. If it leads to no game either,
    // the request is refused before gameOf is asked.
    const invited = !matchCode && wxCode ? world.games.all.find(game => game.wxCode === wxCode) : undefined
    if (!matchCode && !invited) refuse('球局还没有保存，请稍后再打开')
    const game = gameOf(visit, invited?.matchCode ?? matchCode)
    // The steward leaves no trace only if the request also says isAdmin; otherwise he is listed as
    // a watcher like others.
    const unseen = Number(isAdmin) === 1 && user?.id === steward
    // Reading a game changes it: a logged-in user with no part in it joins the watchers, once,
    // however often the page is opened. It happens before the answer is built, so lookerTotal
    // already counts this visit.
    if (user && !takesPart(game, user) && !unseen && !game.watchers.includes(user.id)) game.watchers.push(user.id)
    const court = courtOf(visit, game.courtId)
    const club = clubOf(visit, court)
    const { high, low, text } = weatherOn(club.latitude, game.date)
    // Wind and pressure are those of the present moment, while the temperatures above belong to
    // the date of the game.
    const wind = forecast(club.latitude, now).weatherNowJson!.now!
    return {
      matchCode: game.matchCode,
      gameName: game.name,
      matchDate: game.date,
      matchTime: game.time,
      state: game.state,
      golfId: court.id,
      pid: club.id,
      golfName: club.name,
      severalCount: club.courts.length,
      latitude: club.latitude,
      longitude: club.longitude,
      address: club.address,
      golfParInfoVO1: par(game.nines[0]),
      golfParInfoVO2: game.nines[1] ? par(game.nines[1]) : null,
      holeOrder: game.order.map(hole => holeName(game, hole)).join(','),
      golfRecordDTOS: game.players.map(each => player(game, each, visit)),
      isAddUser: isOwner(game, user) ? 1 : 0,
      isCyz: plays(game, user) ? 1 : 0,
      isQt: isCaddie(game, user) ? 1 : 0,
      lookerTotal: game.watchers.length,
      lookerList: game.watchers.map(id => {
        const { name, headPortrait } = userOf(visit, id)
        return { userName: name, headPortrait }
      }),
      questionnaireSurvey: game.surveys.filter(id => id === user?.id).length,
      ...pkMarks(game, user),
      weather: {
        low: `低温 ${low}℃`,
        high: `高温 ${high}℃`,
        tem: high,
        type: text,
        pressure: wind.pressure,
        fengxiang: wind.windDir,
        fengli: `${wind.windScale}级`,
        win_meter: '3m/s',
      },
      hitBallRuleTxt: hitBallRules[game.hitBallRule],
      puttingGreenSpeed: court.greenSpeed,
      speakTotal: game.chat.length,
    }
  },
  'search/golf/game/updateGolfRecordScore': ({ matchCode, userList }, visit) => {
    const game = gameOf(visit, matchCode)
    // Caddies may write scores, so they are let in here, unlike when the game's setup is changed.
    const me = needRole(game, visit, true)
    needRunning(game)
    // Finds all places before the first score is written. If one of the players has left the game,
    // the request is refused with no score changed.
    const places = userList.map(({ id }) => placeOf(game, id))
    userList.forEach(({ hole, holeNum }, index) => {
      write(game, places[index], Number(hole), Number(holeNum), me, visit.now)
    })
    return null
  },
  // Statistics are kept apart from scores: neither writes the other.
  'search/golf/game/updateGolfSpecialityJson': (ask, visit) => {
    const game = gameOf(visit, ask.matchCode)
    const me = needRole(game, visit, true)
    needRunning(game)
    // Here the user's own id counts, not the id of the entry. If it is left out, the caller is
    // meant, so an owner or caddie who does not play has to name a player.
    const userId = Number(ask.userId ?? me.id)
    const to = game.players.find(player => player.userId === userId) ?? refuse('该球手已不在球局中')
    const hole = needHole(game, ask.hole, ask.gross)
    const gross = Number(ask.gross)
    // Keeps one entry for each hole: the former one is removed before the new one is added. The
    // comparison needs the numeric hole that needHole returned.
    to.stats = to.stats.filter(stat => stat.hole !== hole)
    const { pushRod, penaltyStroke, openBall } = ask
    to.stats.push({ hole, gross, pushRod, penaltyStroke, openBall })
    return null
  },
  'search/golf/game/updateGolfRecord': ({ matchCode, userList, state, exit }, visit) => {
    const game = gameOf(visit, matchCode)
    // Caddies pass only with a request that carries a userList, which is where the tees are
    // changed.
    const me = needRole(game, visit, !!userList)
    for (const { id, type } of userList ?? []) placeOf(game, id).tee = String(type)
    // Leaving takes a running game and at least one player who stays behind, so a game does not
    // lose its last player this way.
    if (exit) {
      needRunning(game)
      if (game.players.length < 2) refuse('最后一位不能退出！')
      game.players = game.players.filter(({ userId }) => userId !== me.id)
    }
    // A game can be ended only from state 1: one not yet begun, or already over, is refused. State
    // values other than 1, 2 and 3 change nothing.
    if (state === 2) needRunning(game)
    if (state === 1 || state === 2 || state === 3) game.state = state
    return null
  },
  'search/golf/game/addNewGolfRecord': ({ matchCode, userId }, visit) => {
    const me = needUser(visit)
    const game = gameOf(visit, matchCode)
    if (game.state > 1) refuse('比赛已结束')
    // Bringing in somebody else needs a role in the game. Joining oneself, with one's own id or
    // none, needs joinTheGameType to be on, except for the owner.
    if (userId && Number(userId) !== me.id) needRole(game, visit)
    else if (!game.privacy.joinTheGameType && !isOwner(game, me)) refuse('该球局不允许主动加入')
    visit.world.games.join(game, userOf(visit, userId || me.id))
    return null
  },
  'search/golf/game/addNewGolfRecordQt': ({ matchCode, userIds }, visit) => {
    const me = needUser(visit)
    const game = gameOf(visit, matchCode)
    // The ids come as one text: "12,15" becomes 12 and 15. A single one who does not play in the
    // game refuses them all.
    const guests = userIds.split(',').map(Number)
    if (!guests.every(id => game.players.some(({ userId }) => userId === id))) refuse('该球手已不在球局中')
    // Replaces the caller's former entry, so a second request changes the guests instead of
    // listing the caddie twice.
    game.caddies = [...game.caddies.filter(({ userId }) => userId !== me.id), { userId: me.id, guests }]
    // A caddie takes part, so he no longer counts as a watcher.
    game.watchers = game.watchers.filter(id => id !== me.id)
    return null
  },
  'search/golf/game/updateGolfRecordShareState': ({ key }, visit) => {
    // The key holds the match code here.
    gameOf(visit, key).shared = true
    return null
  },

  'search/golf/game/setDefault': ({ golfId, matchCode, id }, visit) => {
    const me = needUser(visit)
    const { world } = visit
    const game = matchCode ? gameOf(visit, matchCode) : undefined
    const stored = game && courtOf(visit, game.courtId)
    const club = world.courses.find(club => club.id === Number(golfId))
    // Set only when a club was asked for that is not the one the game is stored with; then its
    // first court is proposed. Without a game, any known club counts as such a move.
    const moved = club && club.id !== stored?.courseId ? club.courts[0] : undefined
    // The first that applies wins: the court asked for, the first court of a newly chosen club,
    // the court of the game, and at last the first court of the first club.
    const court = id ? courtOf(visit, id) : (moved ?? stored ?? world.courses[0].courts[0])
    const here = clubOf(visit, court)
    // Compares the objects themselves, which works because courtOf hands out the world's own
    // courts instead of copies.
    const same = game && court === stored
    const parList = ninesOf(court)
    // The stored nines, name and hole order make sense only on the stored court. On another court
    // the setup starts again from that court's first two nines.
    const [out, back]: (Nine | undefined)[] = same ? game.nines : parList
    const setup: GameSetup = {
      matchCode: game?.matchCode ?? null,
      gameName: same ? game.name : here.name,
      golfId: court.id,
      golfName: court.name,
      childNumber: here.courts.length,
      parList: parList.map(par),
      parId1: out?.id ?? '',
      parId2: back?.id ?? '',
      parName: [out, back].flatMap(nine => nine?.site ?? []).join('/'),
      holesOrder: same ? game.order.join(',') : '',
      userList: game
        ? game.players.map(({ id, userId, tee }) => member(visit, userId, { userGolfRecordId: id, type: tee }))
        : [member(visit, me.id, { userGolfRecordId: 0 })],
      gradeId: me.points >= 500 ? 5 : 4,
      matchDate: game?.date ?? visit.today,
      matchTime: game?.time ?? time(visit.now.getTime()).slice(11, 16),
      ...(game?.privacy ?? openGame),
      hitBallRule: game?.hitBallRule ?? 0,
      matchNum: world.games.all.filter(each => plays(each, me)).length,
    }
    return setup
  },
  'search/golf/game/addGolfRecord': (ask, visit) => {
    const me = needUser(visit)
    const { games } = visit.world
    const court = courtOf(visit, ask.golfId)
    const all = courts(visit).flatMap(ninesOf)
    // Unknown or missing ids fall out, and the order of the two stays. One nine is enough; none is
    // refused below.
    const nines = [ask.parId1, ask.parId2].flatMap(id => all.find(nine => nine.id === Number(id)) ?? [])
    if (!nines.length) refuse('请选择半场')
    const stored = ask.matchCode ? gameOf(visit, ask.matchCode) : undefined
    // An existing game can be changed by a player or its owner, and only until it is over.
    if (stored) {
      needRole(stored, visit)
      if (stored.state > 1) refuse('比赛已结束')
    }
    const gone = ask.delUserGolfRecordIds ?? []
    const kept = stored?.players.filter(({ id }) => !gone.includes(id)) ?? []
    // A userGolfRecordId of 0, or none, marks a player who is new to the game. Others are in it
    // already and would otherwise be entered twice.
    const added = (ask.userList ?? []).filter(({ userGolfRecordId }) => !Number(userGolfRecordId))
    if (!kept.length && !added.length) refuse('请添加球员')
    // Counts after the removals: three players less one, plus two new ones, makes four and is
    // still accepted.
    if (kept.length + added.length > 4) refuse('最多选择四个球员')
    // The empty date is only a placeholder until Object.assign fills it in below.
    const game =
      stored ?? aGame({ matchCode: games.newCode(), courtId: court.id, date: '', nines, ownerId: me.id, state: 0 })
    // Comes after the checks on nines, role and number of players, so a request refused by these
    // leaves no half-made game behind.
    if (!stored) games.all.push(game)
    // Must be worked out before Object.assign replaces the nines. The ids are compared in order,
    // so swapping the two nines counts as a change and resets the hole order.
    const sameNines = nines.map(({ id }) => id).join() === game.nines.map(({ id }) => id).join()
    // Fields left empty fall back to a default or to what the game had. Players are set to the
    // kept ones only; the new ones follow further down.
    Object.assign(game, {
      name: ask.gameName || clubOf(visit, court).name,
      courtId: court.id,
      date: ask.matchDate || visit.today,
      time: ask.matchTime?.slice(0, 5) || game.time,
      nines,
      order: sameNines ? game.order : allHoles(nines),
      players: kept,
      hitBallRule: Number(ask.hitBallRule ?? game.hitBallRule),
      wxCode: ask.wxCode || game.wxCode,
    })
    const { privacy } = game
    for (const name of [
      'privacyType',
      'playerNewsType',
      'enterContestType',
      'joinTheGameType',
      'chatSpeechType',
    ] as const) {
      // Settings that were not sent keep their present value. A 0 that was sent is kept too, which
      // || would lose.
      privacy[name] = Number(ask[name] ?? privacy[name])
    }
    privacy.random = String(ask.random ?? privacy.random)
    // Joining has to follow Object.assign, which would otherwise overwrite the new players with
    // the kept ones.
    for (const { userId, type } of added) games.join(game, userOf(visit, userId), type || undefined)
    // Runs again now that the date is set, as the game may be due today.
    games.start(visit.today)
    return game.matchCode
  },
  'search/golf/game/getGolfParentAndChild': ({ key, golfId, ...ask }, visit) => {
    const { world, user, today } = visit
    // Where the user plays next is chosen already.
    const chosen = user && world.games.next(user.id, today)?.courtId
    // With a known club the answer is its courts; otherwise it is the list of clubs, where a club
    // with a single court already carries that court's id.
    const club = world.courses.find(({ id }) => id === Number(golfId))
    if (club)
      return paged(
        club.courts.map(({ id, name }) => ({ id, name, select: id === chosen ? 1 : 0 })),
        ask,
      )
    // Searches name and city as one text, so a key may match either, or run from the end of one
    // into the other.
    const found = world.courses.filter(({ name, city }) => !key || `${name} ${city}`.includes(key.trim()))
    return paged(
      found.map(({ id, name, pictures, courts }) => ({
        id,
        name,
        logo: pictures[0],
        childNumber: courts.length,
        ...(courts.length === 1 ? { childId: courts[0].id, childName: courts[0].name } : {}),
        select: courts.some(({ id }) => id === chosen) ? 1 : 0,
      })),
      ask,
    )
  },
  'search/golf/game/getGolfPar': ({ id }, visit) => ninesOf(courtOf(visit, id)).map(par),
  'search/golf/getUserGolfOrderList': (_ask, visit) => {
    const me = needUser(visit)
    return visit.world.golfOrders.all
      .filter(({ date, shares }) => {
        // Dates are compared as text, which follows the calendar as long as both are written year
        // first with leading zeros. The caller needs a live share of his own in the order.
        return date >= visit.today && shares.some(({ userId, state }) => userId === me.id && isLive(state))
      })
      .map(order => {
        const court = courtOf(visit, order.courtId)
        const club = clubOf(visit, court)
        const live = order.shares.filter(({ state }) => isLive(state))
        const ids = live.map(({ userId }) => userId)
        // Shows a user with several live shares once, but keeps each place that has no user: the
        // ids 7, 7, 0, 0 leave the first, third and fourth.
        const places = live.filter(({ userId }, place) => !userId || ids.indexOf(userId) === place)
        return {
          golfOrderId: order.id,
          orderCode: order.code,
          golfName: `${club.name} ${court.name}`,
          pid: club.id,
          golfId: court.id,
          reserveDate: order.date,
          reserveTime: order.time,
          // A place that nobody has taken yet stands there, too.
          orderPlayerVOS: places.map(({ userId, name }) =>
            userId ? member(visit, userId) : { userId, userName: name },
          ),
        }
      })
  },

  'search/golf/game/getSpeakList': ({ matchCode, time }, visit) =>
    said([gameOf(visit, matchCode)], Number(time), visit),
  'search/golf/game/getMsgList': ({ matchCode, time }, visit) => {
    if (matchCode) return said([gameOf(visit, matchCode)], Number(time), visit)
    // Private games keep their talk to themselves.
    const open = visit.world.games.all.filter(({ privacy }) => !privacy.privacyType)
    return said(open, Number(time), visit)
  },
  'search/golf/getCompetitionRanking': ({ type, ...ask }, visit) => {
    const whole = visit.world.games.all.filter(({ state, privacy }) => state === 2 && !privacy.privacyType)
    const rows = whole.flatMap(game =>
      game.players.map(({ userId, strokes }) => {
        // An unplayed hole becomes NaN, which fails both comparisons below and so is not counted
        // as under par.
        const over = strokes.map((gross, index) => (gross ?? NaN) - parOf(game, index + 1))
        const isHio = strokes.includes(1) ? 1 : 0
        // The type picks one of these, counted from 1: total against par, holes two or more under,
        // holes one under, watchers. Strokes 5, 3, 3 on pars 4, 4, 3 give 1, -1, 0, so the first
        // three figures are 0, 0 and 1. With a hole-in-one the second figure is 1.
        const figures = [
          over.reduce((sum, one) => sum + one, 0),
          isHio || over.filter(one => one < -1).length,
          over.filter(one => one === -1).length,
          game.watchers.length,
        ]
        const { name, headPortrait } = userOf(visit, userId)
        return { name, headPortrait, matchCode: game.matchCode, num: figures[Number(type) - 1], isHio }
      }),
    )
    const fewestFirst = Number(type) === 1
    // Type 1 ranks ascending and keeps zero and negative totals. The others drop rows without a
    // positive figure and rank descending, type 2 with holes-in-one in front. An unknown type has
    // no figure, so its list is empty.
    const ranked = rows
      .filter(({ num }) => fewestFirst || num > 0)
      .sort((a, b) => (fewestFirst ? a.num - b.num : (Number(type) === 2 && b.isHio - a.isHio) || b.num - a.num))
    return paged(ranked, ask)
  },
  'search/golf/game/sendSpeak': ({ matchCode, speak }, visit) => {
    const me = needUser(visit)
    const game = gameOf(visit, matchCode)
    if (!speak.trim()) refuse('请输入内容')
    if (!game.privacy.chatSpeechType) refuse('该球局已关闭聊天')
    // Trimming served only the check; the text is stored as typed.
    game.chat.push({ id: visit.world.games.newId(), at: visit.now.getTime(), userId: me.id, text: speak })
    return null
  },
  'search/golf/getGolfRecordLog': ({ dto, ...ask }, visit) => {
    const game = gameOf(visit, dto)
    // Takes a reversed copy, because the log itself must stay in the order of writing. Reversing
    // in place would turn it over at each request.
    const rows = game.log.toReversed().map(({ at, hole, before, after, writer, player }) => ({
      updateTime: time(at),
      hole: holeName(game, hole),
      beforeCount: before,
      afterCount: after,
      updateUser: userOf(visit, writer).name,
      addUser: userOf(visit, player).name,
    }))
    return paged(rows, ask)
  },

  'search/golf/getGolfToday': ({ province, golfId, ...ask }, visit) => {
    const rows = todays(visit)
      .map(game => ({ game, club: clubOf(visit, courtOf(visit, game.courtId)) }))
      .filter(({ club }) => (!province || club.province === province) && (!golfId || club.id === Number(golfId)))
      .map(({ game, club }) => {
        // The names of the players are left out if the game is private or if playerNewsType is
        // set.
        const isPrivate = game.privacy.privacyType === 1
        return {
          id: game.players[0]?.id ?? 0,
          matchCode: game.matchCode,
          golfName: club.name,
          distance: Math.round(near(club, ask) * 1000),
          privacyType: game.privacy.privacyType,
          random: isPrivate ? game.privacy.random : null,
          isAdmin: visit.user?.id === steward ? 1 : 0,
          indexGolfRecordUserVOS:
            isPrivate || game.privacy.playerNewsType
              ? []
              : game.players.map(({ userId }) => {
                  const { name, headPortrait } = userOf(visit, userId)
                  return { name, headPortrait }
                }),
          popularity: game.watchers.length,
        }
      })
    // Sorting the whole list before it is cut into pages keeps the nearest clubs on the first
    // page. Without a position all distances are 0 and the order stays as it was.
    return paged(
      rows.sort((a, b) => a.distance - b.distance),
      ask,
    )
  },
  'search/golf/getGolfTodayProvince': (_ask, visit) => {
    // Counts the same games that getGolfToday lists. The map keeps its keys in the order of
    // insertion, so the provinces appear in the order of their first game.
    const counts = new Map<string, number>()
    for (const { courtId } of todays(visit)) {
      const { province } = clubOf(visit, courtOf(visit, courtId))
      counts.set(province, (counts.get(province) ?? 0) + 1)
    }
    return [...counts].map(([province, num]) => ({ province, num }))
  },

  'user/centre/addQuestionnaireSurvey': ({ matchCode }, visit) => {
    const me = needUser(visit)
    // Each call adds an entry, and getGolfRecordInfo reports how many of them are the viewer's.
    gameOf(visit, matchCode).surveys.push(me.id)
    return null
  },
  'user/centre/getQuestionnaireLabel': () => ({
    list: [
      '果岭快',
      '球道平整',
      '沙坑多',
      '风景好',
      '球童专业',
      '餐厅不错',
      '出发准时',
      '练习场大',
      '停车方便',
      '适合新手',
    ],
  }),
}
