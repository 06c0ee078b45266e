import type { HoleStat } from '@/backend/game'
import type { PkRule, PkSettings } from '@/backend/pk'
import { addDays, localDate } from '@/rules/days'
import { refuse } from '../answer'
import type { Court, Course } from './courses'
import { samples } from './samples'
import { seeded } from './seed'
import type { User } from './users'

/** One player's holes by their number, the first at index 0; null where nothing is recorded yet. */
export interface PlayerScore {
  id: number
  userId: number
  /** The tee played from: 3 black, 4 gold, 5 blue, 6 white, 7 red. */
  tee: string
  strokes: (number | null)[]
  stats: HoleStat[]
}

export interface Nine {
  id: number
  /** "A场" */
  site: string
  pars: number[]
}

export interface Privacy {
  /** 1: who wants to watch needs the code `random`. */
  privacyType: number
  random: string
  playerNewsType: number
  enterContestType: number
  joinTheGameType: number
  chatSpeechType: number
}

export interface Game {
  matchCode: string
  name: string
  courtId: number
  /** "yyyy-MM-dd" and "HH:mm" */
  date: string
  time: string
  /** 0 not started, 1 going on, 2 ended, 3 deleted */
  state: 0 | 1 | 2 | 3
  ownerId: number
  /** One or two. The second one's holes are 10 to 18. */
  nines: Nine[]
  /** Numbers of the holes in playing order. */
  order: number[]
  players: PlayerScore[]
  watchers: number[]
  /** Who keeps score for whom. */
  caddies: { userId: number; guests: number[] }[]
  privacy: Privacy
  /** Only a shared game stands among those of today. */
  shared: boolean
  hitBallRule: number
  /** What the invitation cards know that were sent before the game was saved. */
  wxCode: string
  /** Newest last. */
  log: { at: number; hole: number; before: number | null; after: number; writer: number; player: number }[]
  chat: { id: number; at: number; userId: number; text: string }[]
  /** Who has answered a questionnaire, once an answer. */
  surveys: number[]
  /** The side matches, as far as they were set up. */
  pk: Partial<PkSettings>
}

/** Par of the eighteen holes: 72 in all, less one where the court's par is lower. */
const parsOf = (court: { id: number; par: number }) => {
  const pars = [4, 4, 3, 5, 4, 4, 3, 4, 5, 4, 5, 4, 3, 4, 4, 3, 5, 4]
  const turned = pars.slice(court.id % 9).concat(pars.slice(0, court.id % 9))
  if (court.par === 71) turned[turned.indexOf(5)] = 4
  return turned
}

export const ninesOf = (court: Court): Nine[] =>
  court.nines.map((site, place) => {
    const half = place % 2
    return { id: court.id * 10 + place + 1, site, pars: parsOf(court).slice(half * 9, half * 9 + 9) }
  })

export const teeOf = ({ sex }: Pick<User, 'sex'>) => (sex === 2 ? '7' : '5')
export const parOf = (game: Game, hole: number) => game.nines[hole > 9 ? 1 : 0]?.pars[(hole - 1) % 9] ?? 4
/** "B3" is the third hole of the nine "B场". */
export const holeName = (game: Game, hole: number) =>
  `${game.nines[hole > 9 ? 1 : 0].site.replace('场', '')}${((hole - 1) % 9) + 1}`
export const allHoles = (nines: Nine[]) =>
  nines.flatMap((_, half) => [1, 2, 3, 4, 5, 6, 7, 8, 9].map(i => i + half * 9))

export const openGame: Privacy = {
  privacyType: 0,
  random: '',
  playerNewsType: 0,
  enterContestType: 0,
  joinTheGameType: 1,
  chatSpeechType: 1,
}

export const aGame = (
  given: Partial<Game> & Pick<Game, 'matchCode' | 'courtId' | 'date' | 'nines' | 'ownerId'>,
): Game => ({
  name: '老友局',
  time: '08:00',
  state: 1,
  order: allHoles(given.nines),
  players: [],
  watchers: [],
  caddies: [],
  privacy: { ...openGame },
  shared: false,
  hitBallRule: 0,
  wxCode: '',
  log: [],
  chat: [],
  surveys: [],
  pk: {},
  ...given,
})

type Golfer = Pick<User, 'id' | 'sex' | 'handicap'>

/** Somebody who has played the first `played` holes as his handicap says. */
function aPlayer(game: Game, person: Golfer, id: number, played = 0): PlayerScore {
  const any = seeded(`round ${game.matchCode} ${person.id}`)
  const strokes: (number | null)[] = Array(18).fill(null)
  const stats: HoleStat[] = []
  for (const hole of game.order.slice(0, played)) {
    // Over par in the long run by the handicap; a blow-up hole now and then.
    const over = Math.max(
      -1,
      Math.round((person.handicap ?? 27) / 18 + any.next() * 2.4 - 1.1) + (any.chance(0.05) ? 2 : 0),
    )
    const gross = parOf(game, hole) + over
    strokes[hole - 1] = gross
    stats.push({
      hole,
      gross,
      pushRod: Math.min(gross, any.from([1, 2, 2, 2, 3])),
      penaltyStroke: gross > 6 ? 1 : 0,
      openBall: any.from([0, 1, 1, 1, 2, 3, 4]),
    })
  }
  return { id, userId: person.id, tee: teeOf(person), strokes, stats }
}

/** What is said on the course. */
const talk = [
  '这洞保帕就赢',
  '好球！',
  '沙坑救得漂亮',
  '果岭比想象的快',
  '今天手感来了',
  '三推，心态崩了',
  '前面一组有点慢',
  '抓到小鸟啦',
  '下一洞小心水障碍',
  '打完一起吃饭',
]

const names = ['周末四人比杆赛', '早场十八洞', '下班后的夜场', '月例赛', '新年第一杆', '老友局']

export class Games {
  readonly all: Game[] = []
  private lastId = 10_000

  constructor(private readonly today: string) {}

  newId = () => ++this.lastId
  newCode = () => `TM${this.today.replaceAll('-', '')}${this.newId()}`

  find(matchCode: unknown) {
    return this.all.find(game => game.matchCode === matchCode) ?? refuse('球局不存在')
  }

  join(game: Game, person: Golfer, tee = teeOf(person)) {
    if (game.players.some(({ userId }) => userId === person.id)) refuse('该球手已在球局中')
    if (game.players.length > 3) refuse('球局已满四人')
    game.players.push({ ...aPlayer(game, person, this.newId()), tee })
    game.watchers = game.watchers.filter(id => id !== person.id)
  }

  /** The game that a user plays now or next. */
  next(userId: number | undefined, today: string, fits: (game: Game) => boolean = () => true) {
    this.start(today)
    return this.all
      .filter(game => game.state < 2 && game.players.some(player => player.userId === userId) && fits(game))
      .sort((a, b) => b.state - a.state || a.date.localeCompare(b.date))
      .at(0)
  }

  /** Games begin with their day. */
  start(today: string) {
    for (const game of this.all) if (game.state === 0 && game.date <= today) game.state = 1
  }
}

/** Two against two with new sides on every hole, and a match between the first two. */
function sampleRules(people: User[], nines: Nine[]): PkRule[] {
  const rule = (id: number, number: number, given: Partial<PkRule> & Pick<PkRule, 'type'>): PkRule => {
    const rule: PkRule = { id, number, basicUnit: 1, validHoles: allHoles(nines).join(','), num: 18, ...given }
    people.slice(0, number).forEach(({ id, name, headPortrait }, index) => {
      const slot = (index + 1) as 1 | 2 | 3 | 4
      rule[`userId${slot}`] = id
      rule[`userName${slot}`] = name
      rule[`headPortrait${slot}`] = headPortrait
    })
    return rule
  }
  const pot = { gpgxTypeId: 2, gpgxTypeVal: 10, gpgxChouType: 1 }
  const sides = { fzTypeId: 1, bdTypeId: 1, dddyTypeId: 1, topholeType: 2, topholeTypeTxt: '累计到下一洞', ...pot }
  const names = people.map(({ name }) => name)
  return [
    rule(7001, 4, {
      type: 5,
      typeTxt: '四人拉丝',
      title: '公盘贡献 乱拉 有包洞',
      show: '公盘贡献 乱拉 有包洞(陈志...',
      ...sides,
    }),
    rule(7002, 2, { type: 2, typeTxt: '比洞', title: '2人单挂', show: `2人单挂(${names.slice(0, 2).join(';')})` }),
  ]
}

/** Rounds of the first users over the last year and the next one, two games of today, and what others play today. */
export function sampleGames(today: string, clubs: Course[], people: User[]) {
  const games = new Games(today)
  const add = (given: Parameters<typeof aGame>[0], players: Golfer[], played: number) => {
    const game = aGame(given)
    game.players = players.map((person, place) => aPlayer(game, person, 8001 + games.all.length * 4 + place, played))
    games.all.push(game)
    return game
  }
  for (let index = 0; index < 24; index++) {
    const any = seeded(`game ${index}`)
    const coming = index === 0
    const court = clubs[coming ? 0 : any.number(0, 24)].courts[0]
    const date = coming ? addDays(today, 1) : addDays(today, -index * 13 - 2)
    const group = [people[0], ...any.some(people.slice(1, 9), 3)]
    const given = {
      matchCode: `TM${date.replaceAll('-', '')}${String(index + 1).padStart(2, '0')}`,
      name: names[index % names.length],
      courtId: court.id,
      date,
      time: any.from(['07:12', '07:32', '08:00', '12:24', '18:10']),
      state: coming ? (0 as const) : (2 as const),
      ownerId: group[0].id,
      nines: ninesOf(court),
      privacy: index % 7 === 3 ? { ...openGame, privacyType: 1, random: '260108' } : { ...openGame },
      watchers: any.some(people, any.number(2, 8)).map(({ id }) => id),
    }
    // A thunderstorm has ended one of them after twelve holes.
    add(given, group, coming ? 0 : index === 8 ? 12 : 18)
  }

  // Two lucky rounds: an eagle, and a hole in one.
  for (const [game, par, gross] of [
    [games.all[4], 5, 3],
    [games.all[5], 3, 1],
  ] as const) {
    const hole = game.order.find(hole => parOf(game, hole) === par)!
    const { strokes, stats } = game.players[1]
    strokes[hole - 1] = gross
    Object.assign(
      stats.find(stat => stat.hole === hole)!,
      { gross, pushRod: gross === 1 ? 0 : 1, penaltyStroke: 0 },
    )
  }

  // A birdie on a par 5 in every other round of the first user.
  for (const game of games.all.filter((_, index) => index % 2)) {
    const hole = game.order.findLast(hole => parOf(game, hole) === 5)!
    const { strokes, stats } = game.players[0]
    strokes[hole - 1] = 4
    Object.assign(
      stats.find(stat => stat.hole === hole)!,
      { gross: 4, pushRod: 1, penaltyStroke: 0 },
    )
  }

  const lake = clubs[0].courts[0]
  const ofToday = { courtId: lake.id, nines: ninesOf(lake), date: today }
  const on = add(
    { ...ofToday, matchCode: samples.gameOn.code, name: names[0], time: '07:32', ownerId: people[0].id },
    people.slice(0, 4),
    10,
  )
  on.watchers = people.slice(4).map(({ id }) => id)
  on.pk = {
    ruleList: sampleRules(people.slice(0, 4), on.nines),
    chuFaPaiMing: on.players.map(({ userId }) => userId).join(','),
  }
  const said = ['今天风不大', '前九打得不错', '后九加油']
  const morning = localDate(today).getTime()
  on.chat = said.map((text, index) => ({
    id: index + 1,
    at: morning + index * 90_000,
    userId: people[index].id,
    text,
  }))
  on.log = on.order.slice(0, 10).flatMap((hole, turn) =>
    on.players.map(({ userId: player, strokes }) => {
      return { at: morning + turn * 60_000, hole, before: null, after: strokes[hole - 1]!, writer: on.ownerId, player }
    }),
  )
  // One score was wrong at first.
  const last = on.log.at(-1)!
  on.log.push({ ...last, at: last.at + 30_000, before: last.after + 1, writer: last.player })
  last.after++
  add(
    { ...ofToday, matchCode: samples.gameToStart.code, name: names[5], time: '08:10', ownerId: people[2].id },
    [people[2], people[5]],
    0,
  )
  const four = people.slice(8, 12)
  const without = add(
    { ...ofToday, matchCode: samples.gameWithoutOne.code, name: names[4], time: '09:00', ownerId: four[0].id },
    four,
    0,
  )
  without.pk = { ruleList: sampleRules(four, without.nines), chuFaPaiMing: four.map(({ id }) => id).join(',') }
  without.players = without.players.filter(({ userId }) => userId !== four[1].id)
  games.join(without, people[12])
  for (let index = 0; index < 14; index++) {
    const any = seeded(`today ${index}`)
    const court = any.from(clubs.slice(0, 40)).courts[0]
    const group = any.some(people.slice(6), any.number(2, 4))
    const given = {
      matchCode: `TM0091${String(index).padStart(2, '0')}`,
      name: names[index % names.length],
      courtId: court.id,
      date: today,
      nines: ninesOf(court),
      ownerId: group[0].id,
      shared: true,
      privacy: index % 5 === 2 ? { ...openGame, privacyType: 1, random: '260108' } : { ...openGame },
      watchers: any.some(people, any.number(0, 6)).map(({ id }) => id),
    }
    const game = add(given, group, any.number(0, 17))
    game.chat = group.map(({ id: userId }, place) => ({
      id: 100 + index * 4 + place,
      at: morning + (index * 4 + place) * 60_000,
      userId,
      text: talk[(index + place * 5) % talk.length],
    }))
  }
  const nameless = ninesOf(lake).map(({ id, pars }) => ({ id, site: '', pars: [pars[0], 0, ...pars.slice(2)] }))
  add(
    { ...ofToday, matchCode: samples.gameOnNewCourse.code, nines: nameless, ownerId: people[13].id },
    people.slice(13, 15),
    0,
  )
  return games
}
