/*
 * Turns the strokes of a game into the points of a side match. `pkPoints` walks the holes in
 * playing order and carries the standing, the tied holes and the pot from one to the next, so a
 * hole can't be worked out alone or out of turn. On each hole `sidesOf` forms the sides from the
 * standing so far, the scores decide what is won, and only then is the standing sorted anew. The
 * totals add up the holes and settle the spreads last.
 */
import type { PkRule } from '@/backend/pk'
import { parOf, type Game } from './games'

/** One hole of a side match. Players are those of the game, in their order. */
export interface PkHole {
  hole: number
  /** Null for who takes no part, and for all until everybody has a score. */
  points: (number | null)[]
  /** 1 or 2, or 0 where each plays against each. */
  sides: number[]
  /** Pays for his whole side. */
  pays: boolean[]
  tied: boolean
}

export interface PkPoints {
  holes: PkHole[]
  totals: (number | null)[]
  /** What each has paid into the common pot; null without a pot. */
  pot: number[] | null
}

const numbers = (list?: string | null) => (list ?? '').split(',').filter(Boolean).map(Number)
const slots = [1, 2, 3, 4] as const

/** The sides are new on every hole: they follow from who stands where after the last one. */
function sidesOf(rule: PkRule, standing: number[]): number[][] {
  const type = Number(rule.type)
  const pair = [rule.fzUserId1, rule.fzUserId2].map(Number)
  const others = standing.filter(id => !pair.includes(id))
  const [first, second, third, fourth] = standing
  if (type === 4 && Number(rule.ddzType) !== 3) {
    const one = Number(rule.ddzType) === 1 ? first : second
    return [[one], standing.filter(id => id !== one)]
  }
  if (type !== 4 && type !== 5) return []
  if (type === 4 || Number(rule.fzTypeId) === 0) return [pair, others]
  const outer = [first, fourth]
  // The pair that must not meet may be the outer or the inner one.
  const meet = others.length === 2 && (pair.every(id => outer.includes(id)) || others.every(id => outer.includes(id)))
  // With a standing of 7, 3, 5, 9 and a pair of 7 and 9, first and fourth would be partners, so
  // the sides become 7, 5 and 3, 9. A pair of 3 and 5 ends the same way.
  return meet
    ? [
        [first, third],
        [second, fourth],
      ]
    : [outer, [second, third]]
}

/** Simple points that follow from the scores, so that cards, sheets and totals tell one story. */
export function pkPoints(game: Game, rule: PkRule): PkPoints {
  const type = Number(rule.type)
  const unit = Number(rule.basicUnit) || 1
  const taking = slots.slice(0, Number(rule.number) || 2)
  const ids = taking.map(slot => Number(rule[`userId${slot}`])).filter(id => game.players.some(p => p.userId === id))
  // A slot whose player is not in the game leaves `ids` short, and then no hole counts as played
  // and all points stay null.
  const complete = ids.length === taking.length
  const drawn = numbers(game.pk.chuFaPaiMing).filter(id => ids.includes(id))
  let standing = [...drawn, ...ids.filter(id => !drawn.includes(id))]
  // Grows by one with each tied hole in a row if `topholeType` is 2: after two ties a plain win
  // counts 3. A hole without all scores leaves it as it is.
  let carried = 0
  let potHoles = 0
  /** The sides of the hole that is played next are known, those of later ones are not. */
  let waiting = false
  const paid = new Map<number, number>()

  const score = (id: number, hole: number) => {
    const strokes = game.players.find(({ userId }) => userId === id)?.strokes[hole - 1]
    if (!strokes) return null
    const slot = taking.find(slot => Number(rule[`userId${slot}`]) === id)!
    const par = Math.min(5, Math.max(3, parOf(game, hole))) as 3 | 4 | 5
    return strokes + ([0, 0, 0.5, 1, 2][Number(rule[`hole${par}LetrodType${slot}`])] ?? 0)
  }
  // "无奖励", "小鸟1分 老鹰3分", "小鸟2分 老鹰5分"
  const rewards = [[], [0, 1, 3], [0, 2, 5]][
    Math.max(Number(rule.rewardTypeRf) || 1, Number(rule.rewardTypeRg) || 1) - 1
  ]
  // `best` may include an added half stroke, and rounding down keeps 3.5 on a par 4 from earning
  // what a 3 does.
  const bonus = (best: number, hole: number) => rewards?.[Math.floor(parOf(game, hole) - best)] ?? 0

  const left = numbers(game.pk.noPkHoles)
  const valid = typeof rule.validHoles === 'string' ? numbers(rule.validHoles) : game.order
  const holes = game.order
    .filter(hole => valid.includes(hole) && !left.includes(hole))
    .map((hole): PkHole => {
      const scores = new Map(ids.map(id => [id, score(id, hole)]))
      const played = complete && ids.every(id => scores.get(id))
      const of = (id: number) => scores.get(id) ?? 0
      const teams = complete ? sidesOf(rule, standing) : []
      const points = new Map(ids.map(id => [id, 0]))
      const add = (id: number, value: number) => points.set(id, (points.get(id) ?? 0) + value * unit)
      const pays = new Set<number>()

      if (played && teams.length) {
        const [one, two] = teams.map(team => team.map(of).sort((a, b) => a - b))
        // Best, worst and mean score, each positive if the first side is ahead; the mean lets one
        // player meet two. With 4 and 6 against 5 and 5 they are 1, -1 and 0, so with all three
        // ticked nobody wins the hole.
        const items = [
          two[0] - one[0],
          two.at(-1)! - one.at(-1)!,
          two.reduce((sum, each) => sum + each, 0) / two.length - one.reduce((sum, each) => sum + each, 0) / one.length,
        ]
        const ticked = rule.lsPkType123 ?? '1,2,3'
        const won = items.reduce((sum, item, index) => sum + (ticked.includes(`${index + 1}`) ? Math.sign(item) : 0), 0)
        if (won) {
          const [winners, losers] = won > 0 ? teams : teams.toReversed()
          const value = Math.abs(won) + carried + bonus(Math.min(...winners.map(of)), hole)
          // Keeps the sum of the hole at zero when the sides differ in size: one winner against
          // two gets twice the value and each loser pays it once, while two winners get it once
          // each and the single loser pays it twice.
          for (const id of winners) add(id, value * (losers.length / Math.min(winners.length, losers.length)))
          const all = value * winners.length * (losers.length / Math.min(winners.length, losers.length))
          const limit = parOf(game, hole) * 2 + (Number(rule.bdTypeId) === 2 ? 1 : 0)
          // The first loser to reach twice the par, or one more with `bdTypeId` 2, pays for his
          // whole side: on a par 4 that is from 8 or 9 on.
          const payer = Number(rule.bdTypeId) > 0 && losers.length > 1 ? losers.find(id => of(id) >= limit) : undefined
          if (payer) pays.add(payer)
          for (const id of losers) add(id, payer ? (id === payer ? -all : 0) : -all / losers.length)
        }
      } else if (played) {
        for (const id of ids)
          for (const other of ids) {
            const ahead = of(other) - of(id)
            const extra = Math.sign(ahead) * bonus(Math.min(of(id), of(other)), hole)
            const win = Math.sign(ahead) * (1 + carried)
            if (id !== other) add(id, extra + ([1, 9].includes(type) ? ahead : 0) + (type === 1 ? 0 : win))
          }
      }

      // Read before `waiting` changes, so that the first hole without all scores still shows its
      // sides.
      const known = played || !waiting
      waiting ||= !played
      const tied = played && type !== 1 && [...points.values()].every(value => value === 0)
      if (played) {
        // 2 "累计到下一洞", 3 "顶洞作废"
        carried = tied && Number(rule.topholeType) === 2 ? carried + 1 : 0
        // The sort is stable: players with equal scores keep the order they had before the hole.
        standing = standing.toSorted((a, b) => of(a) - of(b))
        // So many holes pay, or so many points are paid in all.
        const perHole = Number(rule.gpgxTypeId) === 1
        const limit = Number(rule.gpgxTypeVal) || 0
        const losers = ids.filter(id => points.get(id)! < 0)
        if (losers.length && (!perHole || potHoles < limit)) {
          potHoles++
          for (const id of losers) {
            const due = Number(rule.gpgxChouType) === 2 ? -points.get(id)! : 1
            // Summed anew for each loser, so that the payments stop at the limit: with 9 of 10
            // paid, two who owe 1 each pay 1 and 0.
            const left = perHole ? due : limit - [...paid.values()].reduce((sum, each) => sum + each, 0)
            paid.set(id, (paid.get(id) ?? 0) + Math.min(due, left))
          }
        }
      }
      return {
        hole,
        points: game.players.map(({ userId }) => (played ? (points.get(userId) ?? null) : null)),
        sides: game.players.map(({ userId }) => (known ? teams.findIndex(team => team.includes(userId)) + 1 : 0)),
        pays: game.players.map(({ userId }) => pays.has(userId)),
        tied,
      }
    })

  const given = new Map(taking.map(slot => [Number(rule[`userId${slot}`]), slot]))
  const spread = (id: number) => {
    const slot = given.get(id)
    return slot && Number(rule[`pointspreadType${slot}`]) === 1 ? Number(rule[`pointSpread${slot}`]) || 0 : 0
  }
  const allSpread = ids.reduce((sum, id) => sum + spread(id), 0)
  return {
    holes,
    totals: game.players.map(({ userId }, place) => {
      if (!ids.includes(userId)) return null
      const won = holes.reduce((sum, { points }) => sum + (points[place] ?? 0), 0)
      // Each pays his spread to every other: with three players and a single spread of 2, its
      // owner gets 2 - 6 = -4 and the others 2 each, so the totals still cancel out.
      return won + allSpread - spread(userId) * ids.length
    }),
    pot: Number(rule.gpgxTypeId) > 0 ? game.players.map(({ userId }) => paid.get(userId) ?? 0) : null,
  }
}
