import { reactive } from 'vue'
import type { AskOf } from '@/backend'
import type { GolfRecordInfo } from '@/backend/game'
import { request } from '@/flow/request'
import { showToast, SureModal } from '@/globalData'
import { cardColumns, statsOf } from '@/rules/game/card'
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
  /** Players whose strokes were only shown: what somebody else has entered for them meanwhile stays. */
  untouched?: number[]
  /** What the card showed when it was entered, over par: a player's score that is another by now is a newer one, and stays. */
  seen?: Record<number, number | null>
  /** The same in words, for when the backend refuses it and its sheet has gone. */
  words: string
  /** The backend has it, but the record that is shown may be older. */
  sent?: boolean
}

const queue = reactive({ entries: [] as ScoreEntry[], read: false })
/** The sheets that entries were made in: each tells a refusal as long as it is open, and says whether it did. */
const refusals = new Map<number, (message?: string) => boolean>()
/** Games that have just refused an entry whose sheet had gone. Nobody can enter it again, so it is sent once more. */
const refusedOnce = new Set<string>()
/** Refused for good; told together once nothing more is sent. */
const lost: string[] = []
/** Scores of others that were newer, told in the same way. */
const newer = new Set<string>()
let sending = false
let nextTry: ReturnType<typeof setTimeout> | undefined

const keep = () =>
  stored.set(
    'scoreEntries',
    queue.entries.filter(({ sent }) => !sent),
  )

const gameOf = ({ scores, stat }: ScoreEntry) => (scores ?? stat)!.matchCode

/** An older version may have kept something else, or the phone half of it. */
function isReadable(entry?: Partial<ScoreEntry> | null) {
  const { id, userId, scores, stat } = entry ?? {}
  if (!id || !userId || !(scores ?? stat)?.matchCode) return false
  const figures = stat
    ? [stat.hole, stat.gross]
    : scores!.userList?.flatMap?.(one => [one?.id, one?.hole, one?.holeNum])
  return !!figures?.length && figures.every(Number.isFinite)
}

function readQueue() {
  const entries = stored.get('scoreEntries') || []
  queue.entries = entries.filter(isReadable)
  lost.push(...entries.flatMap(entry => (!isReadable(entry) && entry?.words) || []))
  if (queue.entries.length < entries.length) keep()
}

export function scoreEntries(matchCode?: string) {
  if (!queue.read) {
    queue.read = true
    readQueue()
  }
  const mine = queue.entries.filter(({ userId }) => sameId(userId, stored.get('userId')))
  return mine.filter(entry => !matchCode || gameOf(entry) === matchCode)
}

/** Entries of a game that the backend does not have yet. */
export const unsentEntries = (matchCode: string) => scoreEntries(matchCode).flatMap(({ id, sent }) => (sent ? [] : id))

export function enterScore(entry: Omit<ScoreEntry, 'id' | 'userId' | 'sent'>, refused: (message?: string) => boolean) {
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

/** Whoever has entered them has to know, wherever he is by now. */
function tellLost() {
  if (lost.length) answerTo(undefined, () => SureModal('成绩没有保存', lost.splice(0).join('\n')))
  if (newer.size) showToast([...newer, '以最新成绩为准'].join('，'), 3000)
  newer.clear()
}

export function sendScores() {
  if (sending) return
  clearTimeout(nextTry)
  sendNext(new Set())
}

/** Sends the first entry that waits, and then the others. Those of games that have not answered `missed` this try. */
function sendNext(missed: Set<string>) {
  const entry = scoreEntries().find(entry => !entry.sent && !missed.has(gameOf(entry)))
  if (!entry) {
    if (missed.size) nextTry = setTimeout(sendScores, 20_000)
    for (const game of refusedOnce) if (!missed.has(game)) refusedOnce.delete(game)
    return tellLost()
  }
  sending = true
  let settled = false
  let refused = false
  const answered = ({ data: { code, msg } }: { data: { code?: number; msg?: string } }) => {
    // Without a code it was not the backend that answered; after a login it is asked again.
    if (code === undefined || code === 601) return
    if (code === 200) {
      entry.sent = true
      keep()
    } else {
      refused = true
      const told = refusals.get(entry.id)?.(msg)
      if (!told && !refusedOnce.has(gameOf(entry))) return void refusedOnce.add(gameOf(entry))
      forgetEntries([entry.id])
      if (!told) lost.push(`${entry.words}：${msg ?? ''}`)
    }
    settled = true
    refusals.delete(entry.id)
  }
  const end = (code?: number) => {
    sending = false
    // These ask for a login or lead elsewhere: nothing more goes out until the user has seen to it.
    if (code === 600 || code === 601 || code === 700) return tellLost()
    if (!settled) missed.add(gameOf(entry))
    if (!refused) refusedOnce.delete(gameOf(entry))
    sendNext(missed)
  }
  const { scores, stat } = entry
  // The request adds the login to what it sends, which must not be stored.
  const send = () =>
    stat
      ? request('search/golf/game/updateGolfSpecialityJson', { ...stat }, answered, ignore, end)
      : request('search/golf/game/updateGolfRecordScore', { ...scores! }, answered, ignore, end)
  /** The strokes of a statistic are a score, too: a backend may keep the two apart. */
  const sendStrokes = ({ matchCode, hole, gross }: Stat, id: number) => {
    let taken = false
    request(
      'search/golf/game/updateGolfRecordScore',
      { matchCode, userList: [{ id, hole, holeNum: Number(gross) }] },
      answer => {
        taken = answer.data.code === 200
        if (taken) send()
        else answered(answer)
      },
      ignore,
      code => taken || end(code),
    )
  }
  let goesOn = false
  request(
    'search/golf/game/getGolfRecordInfo',
    { matchCode: gameOf(entry), isAdmin: 0 },
    answer => {
      const { code, data: game } = answer.data
      if (code !== 200) return answered(answer)
      // Every game has a player: without any, this is no answer.
      if (!game?.golfRecordDTOS?.length) return
      besideOthers(entry, game)
      if (scores && !scores.userList.length) return answered({ data: { code: 500, msg: '该球手已不在球局中' } })
      goesOn = true
      const noted = stat && game.golfRecordDTOS.find(player => sameId(player.userId, stat.userId ?? entry.userId))
      const score = noted?.[`hole${stat!.hole}`]
      const isKnown = typeof score === 'number' && parOf(game, stat!.hole) + score === Number(stat!.gross)
      if (noted && !isKnown) sendStrokes(stat!, noted.id)
      else send()
    },
    ignore,
    code => goesOn || end(code),
  )
}

const parOf = ({ golfParInfoVO1: front, golfParInfoVO2: back }: GolfRecordInfo, hole: number) =>
  Number((hole > 9 ? back : front)?.[`hole${((hole - 1) % 9) + 1}`])

/** The strokes of a player on a hole, unless somebody else has entered others since. */
function newest({ untouched = [], seen }: ScoreEntry, game: GolfRecordInfo, id: number, hole: number, strokes: number) {
  const player = game.golfRecordDTOS?.find(player => player.id === id)
  const score = player?.[`hole${hole}`]
  const known = typeof score === 'number' && parOf(game, hole) + score
  if (!known || known === strokes) return strokes
  if (untouched.includes(id)) return known
  const shown = seen?.[id]
  if (shown === undefined || shown === score) return strokes
  // Who saves a hole saves par for everybody he has not looked at: that takes the place of no score that was entered.
  if (shown === null && score === 0) return strokes
  const label = cardColumns(game).find(column => column.hole === hole)?.label ?? hole
  newer.add(`${player!.userName} Hole ${label} 已被记为${known}杆`)
  return known
}

/** Leaves out who is no longer in the game, and takes over what others have entered since. */
function besideOthers(entry: ScoreEntry, game: GolfRecordInfo) {
  const { scores, stat, userId } = entry
  const players = game.golfRecordDTOS ?? []
  if (scores) {
    const playing = scores.userList.filter(({ id }) => players.some(player => player.id === id))
    scores.userList = playing.map(score => {
      return { ...score, holeNum: newest(entry, game, score.id, score.hole, score.holeNum) }
    })
  }
  const noted = stat && players.find(player => sameId(player.userId, stat.userId ?? userId))
  if (noted) stat.gross = newest(entry, game, noted.id, stat.hole, Number(stat.gross))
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
        changed[`hole${stat.hole}`] = Number(stat.gross) - parOf(game, stat.hole)
      }
    }
    return changed
  })
  return { ...game, golfRecordDTOS }
}
