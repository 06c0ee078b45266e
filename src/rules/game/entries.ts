import type { AskOf } from '@/backend'
import type { GolfRecordInfo, PlayerRecord } from '@/backend/game'
import { sameId } from '@/rules/ids'
import { cardColumns, parOf, statsOf, usualScore } from './card'

type Scores = AskOf<'search/golf/game/updateGolfRecordScore'>
type Stat = AskOf<'search/golf/game/updateGolfSpecialityJson'>
type Strokes = Scores['userList'][number]

/** One hole as it was entered: the strokes of several players, how one of them played it, or both. */
export interface ScoreEntry {
  id: number
  /** Who has entered it. */
  userId: string | number
  scores?: Scores
  stat?: Stat
  /** Players whose strokes were only shown: what somebody else has entered for them meanwhile stays. */
  untouched?: number[]
  /**
   * What the card showed when it was entered, over par:
   * a player's score that is another by now is a newer one, and stays.
   */
  seen?: Record<number, number | null>
  /** The same in words, for when the backend refuses it and its sheet has gone. */
  words: string
  /** When the backend refused it first. */
  refused?: number
  /** When the backend took it: the record that is shown may be older. */
  sent?: number
}

/** An older version may have kept something else, or the phone half of it. */
export function isReadable(entry?: Partial<ScoreEntry> | null) {
  const { id, userId, scores, stat } = entry ?? {}
  if (!id || !userId || !(scores ?? stat)?.matchCode) return false
  const strokes = scores ? scores.userList?.flatMap?.(one => [one?.id, one?.hole, one?.holeNum]) : []
  const figures = strokes?.concat(stat ? [stat.hole, Number(stat.gross)] : [])
  return !!figures?.length && figures.every(Number.isFinite)
}

function strokesOf(game: GolfRecordInfo, player: PlayerRecord, hole: number) {
  const score = player[`hole${hole}`]
  return typeof score === 'number' ? (parOf(game, hole) ?? 0) + score : undefined
}

/** What stands for who has been looked at by nobody, when somebody saves the hole. */
const usualOf = (game: GolfRecordInfo, hole: number) => usualScore(parOf(game, hole))

/** Somebody has entered other strokes since the card showed what this entry was to change. */
function isNewer({ untouched = [], seen }: ScoreEntry, game: GolfRecordInfo, player: PlayerRecord, hole: number) {
  if (untouched.includes(player.id)) return true
  const [shown, score] = [seen?.[player.id], player[`hole${hole}`]]
  // Who saves a hole saves par for everybody he has not looked at: that takes the place of no score that was entered.
  return shown !== undefined && shown !== score && !(shown === null && score === usualOf(game, hole))
}

/**
 * What goes out for an entry now that the record is `game`: nothing for who has left the game, and the strokes that
 * others have entered since stay. `newer` tells of these, where others were entered here.
 */
export function toSend(entry: ScoreEntry, game: GolfRecordInfo) {
  const players = game.golfRecordDTOS ?? []
  const newer: string[] = []
  const newest = ({ id, hole, holeNum }: Strokes): Strokes[] => {
    const player = players.find(player => player.id === id)
    if (!player) return []
    const known = strokesOf(game, player, hole)
    if (!known || known === holeNum || !isNewer(entry, game, player, hole)) return [{ id, hole, holeNum }]
    if (!entry.untouched?.includes(id)) {
      const label = cardColumns(game).find(column => column.hole === hole)?.label ?? hole
      newer.push(`${player.userName} Hole ${label} 已被记为${known}杆`)
    }
    return [{ id, hole, holeNum: known }]
  }
  const strokes = (entry.scores?.userList ?? []).flatMap(newest)

  const { stat } = entry
  const noted = stat && players.find(({ userId }) => sameId(userId, stat.userId ?? entry.userId))
  if (!noted) return { strokes, stat: undefined, newer }
  const { hole, gross } = stat
  const own = strokes.find(({ id }) => id === noted.id) ?? newest({ id: noted.id, hole, holeNum: Number(gross) })[0]
  // A backend may keep statistics apart from scores: strokes that it does not have go out as a score, too.
  const isKnown = strokes.includes(own) || strokesOf(game, noted, hole) === own.holeNum
  return { strokes: isKnown ? strokes : [...strokes, own], stat: { ...stat, gross: own.holeNum }, newer }
}

/** What the record does not have yet. Writing the rest could take back what others enter meanwhile. */
export const changesOf = (strokes: Strokes[], game: GolfRecordInfo) =>
  strokes.filter(({ id, hole, holeNum }) => {
    const player = game.golfRecordDTOS?.find(player => player.id === id)
    return player && strokesOf(game, player, hole) !== holeNum
  })

/** Strokes that were stored, and in whose place the score of before stands again, or par where there was none. */
export const takenBack = (strokes: Strokes[], seen: ScoreEntry['seen'], game: GolfRecordInfo) =>
  changesOf(strokes, game).filter(({ id, hole }) =>
    game.golfRecordDTOS?.some(player => {
      return player.id === id && player[`hole${hole}`] === (seen?.[id] ?? usualOf(game, hole))
    }),
  )

/** The record as it will be once the backend has these entries. */
export function withEntries(game: GolfRecordInfo, entries: ScoreEntry[]): GolfRecordInfo {
  const golfRecordDTOS = (game.golfRecordDTOS ?? []).map(player => {
    const changed = { ...player }
    for (const { scores, stat, userId } of entries) {
      for (const { id, hole, holeNum } of scores?.userList ?? []) {
        if (id === player.id) changed[`hole${hole}`] = holeNum - (parOf(game, hole) ?? 0)
      }
      if (stat && sameId(stat.userId ?? userId, player.userId)) {
        const others = statsOf(changed).filter(({ hole }) => hole !== stat.hole)
        changed.specialityJson = JSON.stringify([...others, stat])
        changed[`hole${stat.hole}`] = Number(stat.gross) - (parOf(game, stat.hole) ?? 0)
      }
    }
    return changed
  })
  return { ...game, golfRecordDTOS }
}
