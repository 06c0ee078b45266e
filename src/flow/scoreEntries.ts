import { reactive } from 'vue'
import type { GolfRecordInfo } from '@/backend/game'
import { request } from '@/flow/request'
import { showToast, SureModal } from './say'
import { isReadable, toSend, type ScoreEntry } from '@/rules/game/entries'
import { sameId } from '@/rules/ids'
import { stored } from '@/stored'
import { ignore } from './answers'
import { answerTo } from './pages'

/**
 * Scores that have been entered stay on the phone until the backend has them: lines are bad on a course. They are sent
 * in their order when they are entered, whenever a scorecard refreshes, and when the network comes back.
 */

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
  const answered = (code?: number, msg?: string) => {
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
  /** The callbacks of a request: the last one settles the entry, others send the next by `then` and say whether they did. */
  const answer = <D>(then?: (data?: D | null) => boolean) => {
    let goesOn = false
    return [
      ({ data: { code, msg, data } }: { data: { code?: number; msg?: string; data?: D | null } }) => {
        if (code === 200 && then) goesOn = then(data)
        else answered(code, msg)
      },
      ignore,
      (code?: number) => goesOn || end(code),
    ] as const
  }
  const matchCode = gameOf(entry)
  const send = (game?: GolfRecordInfo | null) => {
    // Every game has a player: without any, this is no answer.
    if (!game?.golfRecordDTOS?.length) return false
    const { strokes, stat, newer: words } = toSend(entry, game)
    if (!strokes.length && !stat) {
      answered(500, '该球手已不在球局中')
      return false
    }
    if (entry.scores) entry.scores = { matchCode, userList: strokes }
    entry.stat = stat
    for (const one of words) newer.add(one)
    // The request adds the login to what it sends, which must not be stored.
    const sendStat = () => {
      request('search/golf/game/updateGolfSpecialityJson', { ...stat! }, ...answer())
      return true
    }
    if (!strokes.length) return sendStat()
    request('search/golf/game/updateGolfRecordScore', { matchCode, userList: strokes }, ...answer(stat && sendStat))
    return true
  }
  request('search/golf/game/getGolfRecordInfo', { matchCode, isAdmin: 0 }, ...answer(send))
}
