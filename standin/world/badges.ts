/*
 * Measures a user's progress toward badges from the rounds he has played. A badge holds a target
 * count and a function that turns the rounds into a list of dates, one for each thing that counts.
 * The tables hold these as tuples, which are joined once into a list when the module loads.
 * badgesOf then runs the functions on the user's rounds and reads progress from the length of the
 * list and the winning day from its place in it.
 */
import type { BadgeKind } from '@/backend/records'
import type { World } from '.'
import { cities } from './places'
import { roundsOf, type Round } from './rounds'
import type { User } from './users'

interface Badge {
  kind: BadgeKind
  title: string
  /** Of its picture. */
  icon: string
  remarks: string
  /** How often it takes. */
  needed: number
  /** The days on which the user has done it, the first one first. */
  days: (rounds: Round[], user: User) => string[]
}

/**
 * Gives a date for each hole, not each round: three fitting holes in one round give its date three
 * times.
 */
const holesThat =
  (fits: (hole: Round['holes'][number]) => boolean): Badge['days'] =>
  rounds =>
    rounds.flatMap(({ game, holes }) => holes.filter(fits).map(() => game.date))

const roundsThat =
  (fits: (round: Round) => boolean): Badge['days'] =>
  rounds =>
    rounds.filter(fits).map(({ game }) => game.date)

/** Each thing counts on the day of its first time. */
const different =
  <T>(things: (round: Round, user: User) => T[]): Badge['days'] =>
  (rounds, user) => {
    // A Map keeps the order of insertion, so the dates come out in the order of the first times.
    const first = new Map<T, string>()
    for (const round of rounds)
      for (const thing of things(round, user)) if (!first.has(thing)) first.set(thing, round.game.date)
    return [...first.values()]
  }

const partners = different(({ game }, user) => game.players.map(({ userId }) => userId).filter(id => id !== user.id))
const clubs = different(({ club }) => [club.id])
const provinces = different(({ club }) => (club.country === '中国' ? [club.province] : []))
/**
 * Strictly fewer strokes: 99 counts as under 100 and 100 does not. Rounds that are not whole are
 * left out, however low their score.
 */
const under = (strokes: number) => roundsThat(round => round.whole && round.strokes < strokes)

/**
 * Title, icon, remarks, needed and days, in this order. The remarks hold a backslash and an n as
 * two characters, not a line break.
 */
const achievements: [string, string, string, number, Badge['days']][] = [
  ['初次下场', 'golf', '完成第一场球', 1, roundsThat(() => true)],
  ['十场达人', 'golf', '累计完成\\n10 场球', 10, roundsThat(() => true)],
  ['百场传奇', 'medal', '累计完成\\n100 场球', 100, roundsThat(() => true)],
  ['首只小鸟', 'bird', '抓到第一只小鸟', 1, holesThat(({ value }) => value === -1)],
  ['小鸟成群', 'bird', '累计抓到\\n30 只小鸟', 30, holesThat(({ value }) => value === -1)],
  ['老鹰展翅', 'eagle', '抓到一只老鹰', 1, holesThat(({ value }) => value === -2)],
  ['一杆进洞', 'star', '一杆把球打进洞', 1, holesThat(({ gross }) => gross === 1)],
  ['保帕高手', 'target', '累计打出\\n100 个标准杆', 100, holesThat(({ value }) => value === 0)],
  ['破百', 'trophy', '18 洞少于 100 杆', 1, under(100)],
  ['破九十', 'trophy', '18 洞少于 90 杆', 1, under(90)],
  ['破八十', 'trophy', '18 洞少于 80 杆', 1, under(80)],
]
const social: typeof achievements = [
  ['不再独行', 'friends', '和一位球友同组', 1, partners],
  ['五湖球友', 'friends', '和 5 位\\n不同的球友同组', 5, partners],
  ['球友满天下', 'friends', '和 30 位\\n不同的球友同组', 30, partners],
  ['四人成局', 'chat', '四人同组打 10 场', 10, roundsThat(({ game }) => game.players.length === 4)],
]
const footprints: typeof achievements = [
  ['五座球场', 'flag', '去过 5 家球会', 5, clubs],
  ['十座球场', 'flag', '去过 10 家球会', 10, clubs],
  ['三十座球场', 'flag', '去过 30 家球会', 30, clubs],
  ['走遍三省', 'map', '在 3 个省市打过球', 3, provinces],
  ['走遍十省', 'map', '在 10 个省市打过球', 10, provinces],
  ...[...new Set(cities.filter(({ country }) => country === '中国').map(({ province }) => province))].map(
    (province): (typeof achievements)[number] => {
      return [
        `${province}足迹`,
        'place',
        `在${province}打一场球`,
        1,
        roundsThat(({ club }) => club.province === province),
      ]
    },
  ),
]

/**
 * The place of a list becomes the kind of its badges: 0 achievements, 1 social, 2 footprints.
 * Reordering the lists changes the kinds.
 */
const badges = [achievements, social, footprints].flatMap((of, kind) =>
  of.map(([title, icon, remarks, needed, days]): Badge => {
    return { kind: kind as BadgeKind, title, icon, remarks, needed, days }
  }),
)

/** Every badge there is, as far as the user has come. */
export function badgesOf(world: World, user: User) {
  // The dates must run from the oldest round on, or the first times and the winning day come out
  // wrong.
  const rounds = roundsOf(world, user.id).reverse()
  return badges.map(badge => {
    const days = badge.days(rounds, user)
    // With 10 needed, 12 dates give done 10 and the tenth date as the day; 7 dates give done 7 and
    // no day.
    return { ...badge, done: Math.min(days.length, badge.needed), day: days[badge.needed - 1] ?? '' }
  })
}
