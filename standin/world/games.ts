import { addDays } from '@/rules/days'
import type { Course } from './courses'
import { seeded } from './seed'

/** One player's eighteen holes; null where nothing is recorded yet. */
export interface PlayerScore {
  id: number
  userId: number
  /** The tee played from: 3 black, 4 gold, 5 blue, 6 white, 7 red. */
  tee: string
  /** Strokes, putts and penalties of each hole. */
  strokes: (number | null)[]
  putts: (number | null)[]
  penalties: (number | null)[]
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
  isPrivate: boolean
  players: PlayerScore[]
  watchers: number[]
}

/** Par of the eighteen holes: 72 in all, less one where the court's par is lower. */
const parsOf = (court: { id: number; par: number }) => {
  const pars = [4, 4, 3, 5, 4, 4, 3, 4, 5, 4, 5, 4, 3, 4, 4, 3, 5, 4]
  const turned = pars.slice(court.id % 9).concat(pars.slice(0, court.id % 9))
  if (court.par < 72) turned[turned.indexOf(5)] = 4
  return turned
}

const names = ['周末四人比杆赛', '早场十八洞', '下班后的夜场', '月例赛', '新年第一杆', '老友局']

/** Rounds of the first users over the last year, the next one first. */
export function games(today: string, clubs: Course[], people: { id: number; sex: number; handicap: number }[]): Game[] {
  return Array.from({ length: 24 }, (_, index): Game => {
    const any = seeded(`game ${index}`)
    const coming = index === 0
    const club = clubs[coming ? 0 : any.number(0, 24)]
    const court = club.courts[0]
    const pars = parsOf(court)
    const date = coming ? addDays(today, 1) : addDays(today, -index * 13 - 2)
    const group = [people[0], ...any.some(people.slice(1, 9), 3)]
    return {
      matchCode: `TM${date.replaceAll('-', '')}${String(index + 1).padStart(2, '0')}`,
      name: names[index % names.length],
      courtId: court.id,
      date,
      time: any.from(['07:12', '07:32', '08:00', '12:24', '18:10']),
      state: coming ? 0 : 2,
      ownerId: group[0].id,
      isPrivate: index % 7 === 3,
      players: group.map((person, place) => {
        // Over par in the long run by the handicap; a blow-up hole now and then.
        const over = () =>
          Math.max(-1, Math.round(person.handicap / 18 + any.next() * 2.4 - 1.1) + (any.chance(0.05) ? 2 : 0))
        const played = pars.map(par => (coming ? null : par + over()))
        return {
          id: 8001 + index * 4 + place,
          userId: person.id,
          tee: person.sex === 2 ? '7' : '5',
          strokes: played,
          putts: played.map(strokes => strokes && Math.min(strokes, any.from([1, 2, 2, 2, 3]))),
          penalties: played.map(strokes => strokes && (strokes > 6 ? 1 : 0)),
        }
      }),
      watchers: any.some(people, any.number(2, 8)).map(({ id }) => id),
    }
  })
}
