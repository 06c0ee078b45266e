import type { AskOf } from '@/backend'
import type { GamePlayer, GameSetup, GolfRecordInfo } from '@/backend/game'
import { request } from '@/flow/request'
import { whenOk } from '@/flow/answers'
import { openLogin } from '@/flow/frame'
import { loadSingle, type Single } from '@/flow/load'
import { onlyOnce } from '@/flow/onlyOnce'
import { routeText, scannedJson } from '@/flow/openPage'
import { keepGame, keptGame } from '@/flow/ownGame'
import { forgetEntries, scoreEntries, sendScores, sendWaiting, unsentEntries } from '@/flow/scoreEntries'
import { askFirst, showToast } from '@/flow/say'
import { readGame } from '@/rules/game/record'
import { sameId } from '@/rules/ids'
import { newPlaceCode } from '@/rules/wxCode'
import { stored } from '@/stored'
import { besideOthers } from './setup'

/** What the QR code of a game says. */
interface GameQrLink {
  matchCode: string
  isAdd?: number
  isAddQt?: number
  isAdmin?: number
}

/** Which game a link or a scanned code opens, and whether it invites to play or to serve players as their caddie. */
export function openedGame(query: PageQuery) {
  const scanned = scannedJson<GameQrLink>(query.q)
  const { isAdd, isAddQt } = scanned ?? query
  return {
    matchCode: scanned?.matchCode || query.matchCode || '',
    asPlayer: Number(isAdd) === 1,
    asCaddie: Number(isAddQt) === 1,
    isAdmin: query.isAdmin || scanned?.isAdmin || 0,
  }
}

/** Who has read a game, by its load. */
const readers = new WeakMap<object, string>()

/** Loads a game; scores that wait on the phone go out with it, and leave when the record has them. */
export function loadGame(
  game: Single<GolfRecordInfo>,
  ask: AskOf<'search/golf/game/getGolfRecordInfo'>,
  use: (game: GolfRecordInfo) => void,
  onEnd: (code?: number) => void,
) {
  const token = stored.get('token')
  const known = scoreEntries(ask.matchCode).flatMap(({ id, sent }) => (sent ? id : []))
  loadSingle(
    game,
    (taken, failed, end) => {
      const read: typeof taken = answer => {
        if (answer.data.data) readGame(answer.data.data)
        taken(answer)
      }
      request('search/golf/game/getGolfRecordInfo', ask, read, failed, code => {
        end(code)
        // A busy backend refuses: neither does that keep anybody from scoring his round.
        const kept = game.failed !== 'login' && !game.item && keptGame()
        if (kept && kept.matchCode === ask.matchCode) game.item = kept
        onEnd(code)
      })
    },
    record => {
      readers.set(game, token)
      keepGame(record)
      forgetEntries(known)
      sendWaiting(record)
      use(record)
    },
  )
}

/**
 * For what only players may do: somebody whose login has run out is a spectator to the backend, though he stands on the
 * card. True when the login is asked for; with `guests` everybody without one is asked.
 */
export function asksLogin(game: Single<GolfRecordInfo>, guests = false) {
  const token = stored.get('token')
  if (!token) return guests && openLogin()
  const isThere = game.item?.golfRecordDTOS?.some(({ userId }) => sameId(userId, stored.get('userId')))
  // After a login, what was read before it says nothing.
  const hasRunOut = readers.get(game) === token && (isThere || stored.get('userNoLoginCode'))
  return !!hasRunOut && openLogin()
}

/** Sends a change of a game; one at a time for each page. */
export function changeGame(page: object, change: AskOf<'search/golf/game/updateGolfRecord'>, changed: () => void) {
  onlyOnce(page, 'change', done =>
    request('search/golf/game/updateGolfRecord', change, whenOk(changed), showToast, done),
  )
}

/** The new game of a form: its code, and the players that were sent without an answer. */
const newGames = new WeakMap<object, { wxCode: string; sent?: GamePlayer[] }>()

function newGameOf(page: object) {
  const game = newGames.get(page) ?? { wxCode: newPlaceCode(stored.get('userId')) }
  newGames.set(page, game)
  return game
}

/** Invitation cards find the new game of a form by this code, once it is saved. */
export const codeOfNewGame = (page: object) => newGameOf(page).wxCode

/**
 * How far back to ask for what is said, in ms, when the last answer was asked for so long ago: nothing is missed while the
 * page is covered or the line is gone. On a slow line a question takes up to half a minute.
 */
export const lookBack = (since: number) => Math.max(0, since) + 30_000

type GameBody = AskOf<'search/golf/game/addGolfRecord'>

type Player = { userId: number }
const isAmong = (players?: Player[] | null) => (player: Player) =>
  !!players?.some(({ userId }) => sameId(userId, player.userId))
/** Some may have joined by themselves, or by a save that nobody has heard of. */
const notYetIn = (stored: Player[] | null | undefined, chosen: GamePlayer[]) =>
  chosen.filter(player => !isAmong(stored)(player))

/** The form of a new game as a change of the one that is there already. Who has joined that meanwhile stays. */
function asChange(body: GameBody, { matchCode, golfRecordDTOS }: GolfRecordInfo, sent: GamePlayer[]): GameBody {
  const [chosen, stored] = [body.userList ?? [], golfRecordDTOS ?? []]
  const gone = stored.filter(isAmong(sent)).filter(player => !isAmong(chosen)(player))
  return {
    ...body,
    matchCode,
    userList: notYetIn(stored, chosen),
    delUserGolfRecordIds: gone.map(({ id }) => id),
  }
}

/**
 * Stores the game of a form and hands on its code; `read` is a game that exists, as the form has found it. When the answer
 * to a new one gets lost, the next try looks for it: friends would otherwise end up in two games.
 */
export function saveGame(page: object, game: GameBody, read: GameSetup | null, then: (matchCode: string) => void) {
  const newGame = game.matchCode ? undefined : newGameOf(page)
  const body = { ...game, wxCode: newGame?.wxCode }
  // Once saved, the page only waits to be replaced: another tap would make a second game.
  let isSaved = false
  onlyOnce(page, 'save', done => {
    const send = (body: GameBody) => {
      if (newGame) newGame.sent = [...(newGame.sent ?? []), ...(game.userList ?? [])]
      request(
        'search/golf/game/addGolfRecord',
        body,
        whenOk(made => {
          const matchCode = made || body.matchCode
          if (!matchCode) return showToast('网络错误')
          isSaved = true
          then(matchCode)
        }),
        showToast,
        code => {
          if (newGame && code && code !== 200) newGame.sent = undefined
          if (!isSaved) done()
        },
      )
    }
    const sent = newGame?.sent
    let goesOn = false
    if (game.matchCode && read) {
      const known = whenOk<GameSetup>(stored => {
        if (!stored) return showToast('网络错误')
        goesOn = true
        send({ ...besideOthers(body, read, stored), userList: notYetIn(stored.userList, body.userList ?? []) })
      })
      const { matchCode } = game
      return request('search/golf/game/setDefault', { matchCode }, known, showToast, () => goesOn || done())
    }
    if (!sent) return send(body)
    request(
      'search/golf/game/getGolfRecordInfo',
      { wxCode: body.wxCode },
      ({ data: { code, data: found } }) => {
        if (!code) return showToast('网络错误')
        goesOn = true
        send(code === 200 && found?.matchCode ? asChange(body, found, sent) : body)
      },
      showToast,
      () => goesOn || done(),
    )
  })
}

/** Turns in the life of a game: what is asked, the button that does it, what is sent and what is said then. */
const turns = {
  1: { question: '确认要结束比赛吗？', act: '确认结束', change: { state: 2 }, done: '比赛已结束' },
  2: { question: '确认要退出比赛吗？', act: '确认退出', change: { exit: 1 }, done: '您已经退出比赛' },
  3: { question: '确认要删除比赛吗？', act: '确认删除', change: { state: 3 }, done: '比赛已删除' },
  4: { question: '确认要继续比赛吗？', act: '确认继续', change: { state: 1 }, done: '赛事重启成功，祝您旗开得胜' },
} as const

/** Ends a game (1), leaves it (2), deletes it (3) or takes it up again (4), after a question. */
export function turnGame(page: object, matchCode: string, type: keyof typeof turns, changed: () => void) {
  // The backend takes no scores of a game that has ended, or of who has left it.
  if (type < 3 && unsentEntries(matchCode).length) {
    sendScores()
    return showToast('还有成绩没有上传，请稍后再试', 2000)
  }
  const { question, act, change, done } = turns[type]
  askFirst(question, { title: '提示  ', confirmText: act }, () =>
    changeGame(page, { matchCode, ...change }, () => {
      showToast(done)
      changed()
    }),
  )
}

/** The share card of a game: it invites to play, or to watch. */
export function gameCard({ matchCode, isCyz }: Pick<GolfRecordInfo, 'matchCode' | 'isCyz'>, invites: boolean) {
  const watch = isCyz ? '我正在火拼中，快来围观吧！' : '我发现有趣的比赛，快来围观吧！'
  const query = { matchCode, fromUserId: stored.get('userId'), isAdd: invites ? 1 : undefined }
  return {
    imageUrl: '/static/imgs/setMealShare.jpg',
    title: invites ? '三缺一，就差你了，快来打球吧！' : watch,
    path: routeText('/packageScore/pages/gameDetail2/gameDetail2', query),
  }
}
