import { reactive } from 'vue'
import type { AskOf } from '@/backend'
import type { GolfRecordInfo } from '@/backend/game'
import { requestSearchJsonAjax } from '@/component/common'
import { SureModal } from '@/globalData'
import { statsOf } from '@/rules/game/card'
import { sameId } from '@/rules/ids'
import { stored } from '@/stored'
import { ignore } from './answers'
import { answerTo } from './pages'

/**
 * Scores that have been entered stay on the phone until the backend has them: lines are bad on a course. They are sent
 * in their order when they are entered, whenever a scorecard refreshes, and when the network comes back.
 */

type Scores = AskOf<'search/golf/game/updateGolfRecordScore'>
type Stat = AskOf<'search/golf/game/updateGolfSpecialityJson'>

export interface ScoreEntry {
  id: number
  /** Who has entered it. */
  userId: string | number
  /** One hole of several players, or how one of them played it. */
  scores?: Scores
  stat?: Stat
  /** Players whose scores were only shown: what somebody else has entered for them meanwhile stays. */
  untouched?: number[]
  /** The same in words, for when the backend refuses it and its sheet has gone. */
  words: string
  /** The backend has it, but the record that is shown may be older. */
  sent?: boolean
}

const queue = reactive({ entries: [] as ScoreEntry[], read: false })
/** The sheets that entries were made in: each tells a refusal as long as it is open, and says whether it did. */
const refusals = new Map<number, (message?: string) => boolean>()
/** Refused after that; told together once nothing more is sent. */
const lost: string[] = []
let sending = false

const keep = () =>
  stored.set(
    'scoreEntries',
    queue.entries.filter(({ sent }) => !sent),
  )

export function scoreEntries(matchCode?: string) {
  if (!queue.read) {
    queue.read = true
    queue.entries = stored.get('scoreEntries') || []
  }
  const mine = queue.entries.filter(({ userId }) => sameId(userId, stored.get('userId')))
  return mine.filter(({ scores, stat }) => !matchCode || (scores ?? stat)?.matchCode === matchCode)
}

/** Entries of a game that the backend does not have yet. */
export const unsentEntries = (matchCode: string) => scoreEntries(matchCode).flatMap(({ id, sent }) => (sent ? [] : id))

export function enterScore(
  entry: Pick<ScoreEntry, 'scores' | 'untouched' | 'stat' | 'words'>,
  refused: (message?: string) => boolean,
) {
  const last = scoreEntries().at(-1)?.id ?? 0
  const id = Math.max(Date.now(), last + 1)
  queue.entries.push({ ...entry, id, userId: stored.get('userId') })
  refusals.set(id, refused)
  keep()
  sendScores()
  return id
}

/** Takes entries away that a newer record holds. */
export function forgetEntries(ids: number[]) {
  queue.entries = queue.entries.filter(({ id }) => !ids.includes(id))
  keep()
}

function tellLost() {
  // Whoever has entered them has to know, wherever he is by now.
  if (lost.length) answerTo(undefined, () => SureModal('成绩没有保存', lost.splice(0).join('\n')))
}

export function sendScores() {
  if (sending) return
  const entry = scoreEntries().find(({ sent }) => !sent)
  if (!entry) return tellLost()
  sending = true
  let settled = false
  const answered = ({ data: { code, msg } }: { data: { code?: number; msg?: string } }) => {
    // Without a code it was not the backend that answered.
    if (code === undefined) return
    settled = true
    if (code === 200) {
      entry.sent = true
      keep()
    } else {
      forgetEntries([entry.id])
      if (!refusals.get(entry.id)?.(msg)) lost.push(`${entry.words}：${msg ?? ''}`)
    }
    refusals.delete(entry.id)
  }
  const end = () => {
    sending = false
    if (settled) sendScores()
    else tellLost()
  }
  // The request adds the login to what it sends, which must not be stored.
  if (entry.stat) {
    requestSearchJsonAjax('search/golf/game/updateGolfSpecialityJson', { ...entry.stat }, answered, ignore, end)
    return
  }
  const { matchCode } = entry.scores!
  let goesOn = false
  requestSearchJsonAjax(
    'search/golf/game/getGolfRecordInfo',
    { matchCode, isAdmin: 0 },
    answer => {
      const { code, data: game } = answer.data
      if (code !== 200 || !game) return answered(answer)
      goesOn = true
      entry.scores!.userList = besideOthers(entry, game)
      requestSearchJsonAjax('search/golf/game/updateGolfRecordScore', { ...entry.scores! }, answered, ignore, end)
    },
    ignore,
    () => goesOn || end(),
  )
}

const parOf = ({ golfParInfoVO1: front, golfParInfoVO2: back }: GolfRecordInfo, hole: number) =>
  Number((hole > 9 ? back : front)?.[`hole${((hole - 1) % 9) + 1}`])

/** The scores of an entry for who is still in the game, with what others have entered since. */
function besideOthers({ scores, untouched }: ScoreEntry, game: GolfRecordInfo) {
  return scores!.userList.flatMap(score => {
    const player = game.golfRecordDTOS?.find(({ id }) => id === score.id)
    if (!player) return []
    const known = player[`hole${score.hole}`]
    const stays = untouched?.includes(score.id) && typeof known === 'number'
    return stays ? { ...score, holeNum: parOf(game, score.hole) + known } : score
  })
}

/** The record as it will be once the backend has these entries. */
export function withEntries(game: GolfRecordInfo, entries: ScoreEntry[]): GolfRecordInfo {
  const golfRecordDTOS = (game.golfRecordDTOS ?? []).map(player => {
    const changed = { ...player }
    for (const { scores, stat, userId } of entries) {
      for (const { id, hole, holeNum } of scores?.userList ?? []) {
        if (id === player.id) changed[`hole${hole}`] = holeNum - parOf(game, hole)
      }
      if (stat && sameId(stat.userId ?? userId, player.userId)) {
        const others = statsOf(changed).filter(({ hole }) => Number(hole) !== stat.hole)
        changed.specialityJson = JSON.stringify([...others, stat])
      }
    }
    return changed
  })
  return { ...game, golfRecordDTOS }
}
