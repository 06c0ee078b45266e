import { reactive } from 'vue'
import type { GolfRecordInfo } from '@/backend/game'
import { request } from '@/flow/request'
import { askFirst, showToast, SureModal } from './say'
import { $lang } from '@/locale'
import { changesOf, isReadable, takenBack, toSend, type ScoreEntry } from '@/rules/game/entries'
import { readGame } from '@/rules/game/record'
import { sameId } from '@/rules/ids'
import { stored } from '@/stored'
import { ignore, whenOk } from './answers'
import { answerTo } from './pages'

/**
 * Scores that have been entered stay on the phone until the backend has them: lines are bad on a course. They are sent
 * in their order when they are entered, whenever a scorecard refreshes, and when the network comes back.
 */

const queue = reactive({ entries: [] as ScoreEntry[], read: false })
/**
 * Tells a refusal in the sheet that an entry was made in, as long as that is open, and says whether it did. What is
 * `kept` is sent again by itself.
 */
type Refused = (message: string, kept: boolean) => boolean
const refusals = new Map<number, Refused>()
/** A busy backend refuses, too: the scores of who plays are sent for so long (ms) before that counts. */
const patience = 3600_000
/** So long a game that has ended can be taken up again for scores that it lacks. */
const afterEnd = 24 * 3600_000
/** Games that somebody has ended while scores waited for the line, and whether the user has been asked what to do. */
const ended = new Map<string, boolean>()
/** Refused for good; told together once nothing more is sent. */
const lost: string[] = []
/** Scores of others that were newer, told in the same way. */
const newer = new Set<string>()
/** Those that the backend has taken a moment ago: a phone may end the app before they are looked after. */
let watched: ScoreEntry[] = []
let sending = false
let nextTry: ReturnType<typeof setTimeout> | undefined

const keep = () => stored.set('scoreEntries', [...queue.entries.filter(({ sent }) => !sent), ...watched])

const gameOf = ({ scores, stat }: ScoreEntry) => (scores ?? stat)!.matchCode
const placeOf = (entry: ScoreEntry) => `${gameOf(entry)} ${(entry.scores?.userList[0] ?? entry.stat)?.hole}`

function readQueue() {
  const entries = stored.get('scoreEntries') || []
  const readable = entries.filter(isReadable)
  queue.entries = readable.filter(({ sent }) => !sent)
  for (const entry of readable) if (entry.sent && Date.now() - entry.sent < patience) lookAfter(entry)
  lost.push(...entries.flatMap(entry => (!isReadable(entry) && entry?.words) || []))
  if (queue.entries.length + watched.length < entries.length) keep()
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

export function enterScore(entry: Omit<ScoreEntry, 'id' | 'userId' | 'sent'>, refused: Refused) {
  const last = scoreEntries().at(-1)?.id ?? 0
  const id = Math.max(Date.now(), last + 1)
  queue.entries.push({ ...entry, id, userId: stored.get('userId') })
  refusals.set(id, refused)
  keep()
  sendScores()
  return id
}

/** Others of the same hole that were entered later. */
const entriesAfter = (entry: ScoreEntry) =>
  [...scoreEntries(), ...watched].filter(one => one.id > entry.id && placeOf(one) === placeOf(entry))

/**
 * Who saves a hole also saves what he has seen of the others, and par where he has seen nothing. On a slow line that
 * may arrive after what a friend has just entered for himself: the friend's phone looks for it, and sends it once more.
 */
function lookAfter(entry: ScoreEntry) {
  const { userId, scores, seen, untouched, words, sent = 0 } = entry
  const isLast = () => !entriesAfter(entry).length && sameId(userId, stored.get('userId'))
  const look = () => {
    // What was sent once more has seen nothing: if it goes again, somebody has meant it.
    if (!scores || !seen || !isLast()) return
    const { matchCode } = scores
    const use = whenOk<GolfRecordInfo>(game => {
      if (!game || !isLast()) return
      const own = readGame(game).golfRecordDTOS?.find(player => sameId(player.userId, userId))?.id
      // A phone that was in a pocket looks late: by then friends have put right what was entered for them.
      const isLate = Date.now() - sent > 60_000
      const entered = scores.userList.filter(({ id }) => !untouched?.includes(id) && (!isLate || id === own))
      const userList = takenBack(entered, seen, game)
      if (userList.length) enterScore({ scores: { matchCode, userList }, words }, () => false)
    }, ignore)
    request('search/golf/game/getGolfRecordInfo', { matchCode, isAdmin: 0 }, use, ignore)
  }
  for (const wait of [2000, 6000, 14_000]) setTimeout(look, wait)
  watched.push(entry)
  setTimeout(() => {
    watched = watched.filter(one => one !== entry)
    keep()
  }, 15_000)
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
  for (const [matchCode, isAsked] of ended) if (!isAsked) answerTo(undefined, () => askToResume(matchCode))
}

/** Whoever says no keeps them on the phone, and is asked again by the game's card, or when the app starts anew. */
export function askToResume(matchCode: string) {
  ended.set(matchCode, true)
  const words = scoreEntries(matchCode).flatMap(({ words, sent }) => (sent ? [] : words))
  askFirst(
    [...words, $lang('比赛已结束。继续比赛，成绩会自动上传')].join('\n'),
    { title: $lang('还有成绩没有上传'), confirmText: $lang('继续比赛'), cancelText: $lang('以后再说') },
    () => {
      const goOn = whenOk(() => {
        sendScores()
        showToast($lang('比赛继续进行，成绩齐了请再次结束'), 3000)
      })
      const again = (message: string) => {
        showToast(message)
        answerTo(undefined, () => askToResume(matchCode))
      }
      request('search/golf/game/updateGolfRecord', { matchCode, state: 1 }, goOn, again)
    },
  )
}

/** For a card that has just read its game: the line is there. What was refused waits for its next try. */
export function sendWaiting({ matchCode, state }: GolfRecordInfo) {
  if (state === 1) ended.delete(matchCode)
  const isDue = (entry: ScoreEntry) => !entry.sent && !ended.has(gameOf(entry)) && !(entry.refused && nextTry)
  if (scoreEntries().some(isDue)) sendScores()
}

export function sendScores() {
  if (sending) return
  clearTimeout(nextTry)
  nextTry = undefined
  sendNext(new Set())
}

/**
 * Sends the first entry that waits, and then the others, but for games that do not answer and holes that are refused.
 */
function sendNext(missed: Set<string>) {
  const entry = scoreEntries().find(entry => !entry.sent && !missed.has(gameOf(entry)) && !missed.has(placeOf(entry)))
  if (!entry) {
    // Games that have ended wait for their user.
    if ([...missed].some(one => !ended.has(one))) nextTry = setTimeout(sendScores, 20_000)
    return tellLost()
  }
  sending = true
  const matchCode = gameOf(entry)
  /** As it is now. */
  let game: GolfRecordInfo | undefined
  let settled = false
  const refuse = (why = '', forGood = true) => {
    entry.refused ??= Date.now()
    const isKept = !forGood && Date.now() - entry.refused < patience
    const told = refusals.get(entry.id)?.(why, isKept)
    settled = !isKept
    if (isKept) return keep()
    if (!told) lost.push(`${entry.words}：${why}`)
    forgetEntries([entry.id])
  }
  const answered = (code?: number, msg?: string) => {
    // Without a code it was not the backend that answered; after a login it is asked again.
    if (code === undefined || code === 601) return
    settled = true
    if (code !== 200) {
      const later = game && !entry.stat && entry.seen && entriesAfter(entry).find(({ scores, sent }) => scores && !sent)
      // Somebody may have taken the user out of the game.
      if (!later) return refuse(msg, !!game && ![game.isAddUser, game.isCyz, game.isQt].some(Boolean))
      // The hole has been corrected since: that goes out in its place.
      later.untouched = later.untouched?.filter(id => entry.untouched?.includes(id))
      later.seen = { ...later.seen, ...entry.seen }
      return forgetEntries([entry.id])
    }
    entry.sent = Date.now()
    lookAfter(entry)
    keep()
  }
  const end = (code?: number) => {
    sending = false
    if (settled) refusals.delete(entry.id)
    // These ask for a login or lead elsewhere: nothing more goes out until the user has seen to it.
    if (code === 600 || code === 601 || code === 700) return tellLost()
    if (!settled) missed.add(game && code === 500 ? placeOf(entry) : matchCode)
    sendNext(missed)
  }
  /**
   * The callbacks of a request: the last one settles the entry,
   * others send the next by `then` and say whether they did.
   */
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
  const send = (read?: GolfRecordInfo | null) => {
    // Every game has a player: without any, this is no answer.
    if (!read?.golfRecordDTOS?.length) return false
    game = readGame(read)
    const { strokes, stat, newer: words } = toSend(entry, game)
    const userList = changesOf(strokes, game)
    // Its last scores may have arrived without an answer.
    const isOver = game.state > 1 && (userList.length > 0 || !!stat)
    if (isOver && game.state === 2 && Date.now() - entry.id < afterEnd) {
      if (!ended.has(matchCode)) ended.set(matchCode, false)
      refusals.get(entry.id)?.('', true)
      return false
    }
    if (game.state < 2) ended.delete(matchCode)
    if (isOver || (!strokes.length && !stat)) {
      refuse(['', '', '比赛已结束', '比赛已删除'][game.state] || '该球手已不在球局中')
      return false
    }
    entry.scores = strokes.length ? { matchCode, userList: strokes } : undefined
    entry.stat = stat
    for (const one of words) newer.add(one)
    // The request adds the login to what it sends, which must not be stored.
    const sendStat = () => {
      request('search/golf/game/updateGolfSpecialityJson', { ...stat! }, ...answer())
      return true
    }
    const taken = () => {
      if (stat) return sendStat()
      answered(200)
      return false
    }
    if (!userList.length) return taken()
    request('search/golf/game/updateGolfRecordScore', { matchCode, userList }, ...answer(taken))
    return true
  }
  request('search/golf/game/getGolfRecordInfo', { matchCode, isAdmin: 0 }, ...answer(send))
}
