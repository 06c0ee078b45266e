import type { HoleStat } from '@/backend/game'
import type { World } from '.'
import type { Course } from './courses'
import { parOf, type Game } from './games'
import type { User } from './users'

export interface PlayedHole {
  hole: number
  par: number
  gross: number
  /** Relative to par. */
  value: number
  stat: HoleStat | undefined
}

/** What a player has scored in a game that has ended, in playing order. */
export interface Round {
  game: Game
  club: Course
  holes: PlayedHole[]
  strokes: number
  /** No hole is missing, so that its strokes compare with other rounds. */
  whole: boolean
}

/** The latest first. */
export function roundsOf(world: World, userId: number): Round[] {
  return world.games.all
    .filter(({ state, players }) => state === 2 && players.some(player => player.userId === userId))
    .sort((a, b) => `${b.date} ${b.time}`.localeCompare(`${a.date} ${a.time}`))
    .map(game => {
      const { strokes, stats } = game.players.find(player => player.userId === userId)!
      const holes = game.order.flatMap(hole => {
        const gross = strokes[hole - 1]
        const par = parOf(game, hole)
        const stat = stats.find(stat => stat.hole === hole)
        return gross === null ? [] : [{ hole, par, gross, value: gross - par, stat }]
      })
      return {
        game,
        club: world.golfOrders.court(game.courtId).club,
        holes,
        strokes: holes.reduce((sum, { gross }) => sum + gross, 0),
        whole: holes.length === 18,
      }
    })
    .filter(({ holes }) => holes.length > 0)
}

/** All clubs that somebody has been to, the first one first. */
export function clubsOf(world: World, user: User): Course[] {
  const played = roundsOf(world, user.id).map(({ club }) => club)
  const marked = world.courses.filter(({ id }) => user.visited.includes(id))
  return [...new Set([...played.reverse(), ...marked])]
}

/** How many of the other users have less of something, in percent. */
export function beaten(world: World, user: User, amount: (user: User) => number) {
  const others = world.users.filter(other => other !== user)
  const mine = amount(user)
  return Math.round((others.filter(other => amount(other) < mine).length / others.length) * 100)
}
