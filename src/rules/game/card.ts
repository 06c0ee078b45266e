import type { GolfRecordInfo, HoleStat, ParSet, PlayerRecord } from '@/backend/game'
import { sameId } from '@/rules/ids'

/**
 * A card has 22 columns: nine holes and "Out", nine holes and "In", "ToPar" and "TOT". Holes stand in playing order, so
 * the first column need not be hole 1.
 */
export interface CardColumn {
  /** "B5"; empty where a game over nine holes has nothing. */
  label: string
  /** Null where the course has none: there a score counts strokes. */
  par: number | null
  /** 1 to 18, or 0 for totals. */
  hole: number
}

export interface CardRow {
  id: number
  userId: number
  userName: string
  headPortrait: string
  /** Tee */
  type: string
  /** One entry a column. Holes and "Out" to "ToPar" are relative to par, "TOT" counts strokes. */
  scores: (number | null)[]
  stats: (HoleStat | undefined)[]
  /** Points and side of the player in the side matches. */
  points: (number | null)[]
  sides: number[]
}

export const OUT = 9
export const IN = 19
export const TO_PAR = 20
export const TOT = 21

export const siteOf = (nine: ParSet | null | undefined) => (nine?.site ?? '').replaceAll('场', '')
const number = (value: unknown) =>
  value === null || value === undefined || value === '' || Number.isNaN(Number(value)) ? null : Number(value)

/** The par of a hole, 1 to 18; null where the course has none. Nine holes may be played twice. */
export const parOf = ({ golfParInfoVO1: front, golfParInfoVO2: back }: GolfRecordInfo, hole: number) =>
  number((hole > 9 ? (back ?? front) : front)?.[`hole${((hole - 1) % 9) + 1}`]) || null

/** The score that a hole begins with: par, or four strokes where the course has none. */
export const usualScore = (par: number | null) => (par ? 0 : 4)

/** "B5" is the fifth hole of the nine "B场". Older games name holes by their numbers alone. */
function holeOf(token: string, front?: ParSet | null, back?: ParSet | null) {
  const [site, digit] = [token.slice(0, -1), Number(token.slice(-1))]
  if (site === siteOf(front)) return digit
  if (back && site === siteOf(back)) return digit + 9
  return /^1\d$/.test(token) ? Number(token) : digit
}

export function sum(scores: (number | null)[]) {
  const known = scores.filter(score => score !== null)
  return known.length ? known.reduce((all, score) => all + score, 0) : null
}

/** In the order of the game. */
export function cardColumns(game: GolfRecordInfo): CardColumn[] {
  const { holeOrder, golfParInfoVO1: front, golfParInfoVO2: back } = game
  const usual = [front, back].flatMap(nine => (nine ? [1, 2, 3, 4, 5, 6, 7, 8, 9].map(i => siteOf(nine) + i) : []))
  const tokens = holeOrder ? holeOrder.split(',').map(token => token.trim()) : usual
  return columnsOf(
    game,
    tokens.map((label, place) => {
      // Two nines without names, or with the same one: the first of two equal tokens is the front nine's.
      const isAgain = tokens.indexOf(label) < place
      return { label, hole: label ? holeOf(label, front, back) + (isAgain ? 9 : 0) : 0 }
    }),
  )
}

/** The card of a game with its holes in this order. */
export function columnsOf(game: GolfRecordInfo, order: Pick<CardColumn, 'label' | 'hole'>[]): CardColumn[] {
  const holes = Array.from({ length: 18 }, (_, position): CardColumn => {
    const { label, hole } = order[position] ?? { label: '', hole: 0 }
    return { label, hole, par: parOf(game, hole) }
  })
  const half = (label: string, of: CardColumn[]): CardColumn => ({
    label: of.some(({ hole }) => hole) ? label : '',
    par: sum(of.map(({ par }) => par)),
    hole: 0,
  })
  const [first, second] = [holes.slice(0, 9), holes.slice(9)]
  return [
    ...first,
    half('Out', first),
    ...second,
    half('In', second),
    { label: 'ToPar', par: null, hole: 0 },
    { ...half('TOT', holes), label: 'TOT' },
  ]
}

/** What stands in each column of a player, given his scores by hole. */
export function cardScores(columns: CardColumn[], scoreOf: (hole: number) => number | null) {
  const holes = columns.map(({ hole }) => (hole ? scoreOf(hole) : null))
  const toPars = holes.map((score, column) => (columns[column].par === null ? null : score))
  const [out, back] = [sum(toPars.slice(0, OUT)), sum(toPars.slice(OUT + 1, IN))]
  const toPar = sum([out, back])
  const total = (columns[TOT].par ?? 0) + (sum(holes) ?? 0)
  return [...holes.slice(0, OUT), out, ...holes.slice(OUT + 1, IN), back, toPar, total]
}

export function statsOf({ specialityJson }: PlayerRecord): HoleStat[] {
  try {
    const stats: unknown = JSON.parse(specialityJson || '[]')
    if (!Array.isArray(stats)) return []
    return stats.filter(Boolean).map((stat: HoleStat) => ({
      hole: Number(stat.hole),
      gross: number(stat.gross),
      pushRod: number(stat.pushRod),
      penaltyStroke: number(stat.penaltyStroke),
      openBall: number(stat.openBall),
    }))
  } catch {
    return []
  }
}

const places = [1, 2, 3, 4] as const

export function cardRows(game: GolfRecordInfo, columns: CardColumn[]): CardRow[] {
  return (game.golfRecordDTOS ?? []).map((player, index) => {
    const stats = statsOf(player)
    const place = places[index] ?? 4
    const ofHole = <T>(find: (hole: number) => T, none: T) => columns.map(({ hole }) => (hole ? find(hole) : none))
    return {
      id: player.id,
      userId: player.userId,
      userName: player.userName ?? '',
      headPortrait: player.headPortrait ?? '',
      type: String(player.type ?? ''),
      scores: cardScores(columns, hole => number(player[`hole${hole}`])),
      stats: ofHole(hole => stats.find(stat => stat.hole === hole), undefined),
      points: ofHole(hole => {
        const scores = game.golfPkScoreListItemVOS?.filter(score => Number(score.hole) === hole).at(-1)
        return number(scores?.[`score${place}`])
      }, null),
      sides: ofHole(hole => {
        const splits = game.listTPM?.filter(({ holeNum }) => Number(holeNum) === hole) ?? []
        const sides = splits.flatMap(split =>
          places.filter(at => sameId(split[`user${at}Id`], player.userId)).map(at => Number(split[`user${at}Team`])),
        )
        return sides.at(-1) ?? 0
      }, 0),
    }
  })
}

/** The column that is played next: the first that lacks somebody's score; -1 when all are there. */
export const nextColumn = (columns: CardColumn[], rows: CardRow[]) =>
  columns.findIndex(({ hole }, column) => hole > 0 && rows.some(({ scores }) => scores[column] === null))

/** On how many holes all of these players have a score. */
export const recordedHoles = (columns: CardColumn[], players: CardRow[]) =>
  players.length
    ? columns.filter(({ hole }, column) => hole && players.every(({ scores }) => scores[column] !== null)).length
    : 0

/** How a score is drawn on the card. */
export function scoreShape(score: number) {
  if (score > 0) return score === 1 ? 'over' : 'over far'
  return score === 0 ? '' : (['birdie', 'eagle'][-score - 1] ?? 'albatross')
}

export const scoreText = (score: number) => (score > 0 ? `+${score}` : String(score).replace('-', '−'))
