/*
 * Answers the calls around a game's side contests: reading, saving and deleting rules, swapping
 * holes, and working out the score sheets. Rules and hole order live on the game object in the
 * visit's world, so a change made by one call shows in the next. Changes pass through gameOf,
 * which admits only those who take part, while reading depends on seesPk. Score sheets are
 * computed afresh from the stored rules on each request and are not saved. The remaining calls
 * return fixed choices for the rule editor.
 */
import type { PkCalls, PkOption, PkRule, PkScoreRow, PkType } from '@/backend/pk'
import { needUser, refuse, type Answers, type Visit } from '../answer'
import { holeName, type Game } from '../world/games'
import { pkPoints } from '../world/pkPoints'
import { seesPk, takesPart } from './game'

const types: PkType[] = [
  { id: 1, name: '比杆', describe: '比总杆数，杆少的赢', state: 1 },
  { id: 2, name: '比洞', describe: '一洞一比，赢洞得分', state: 1 },
  { id: 9, name: '比杆比洞', describe: '总杆和每洞输赢一起算', state: 1 },
  { id: 4, name: '斗地主', describe: '每洞一人对两人', state: 1 },
  { id: 5, name: '四人拉丝', describe: '两两一组，比好球、差球和总杆', state: 1 },
  { id: 7, name: '团队对抗', describe: '两队按总成绩定胜负', state: 0 },
]
/**
 * Ids follow the position from 1, so putting a new name in the middle shifts the ids of those
 * after it.
 */
const options = (...names: string[]): PkOption[] => names.map((name, index) => ({ id: index + 1, name }))

const gameOf = (visit: Visit, matchCode: string) => {
  const me = needUser(visit)
  const game = visit.world.games.find(matchCode)
  if (!takesPart(game, me)) refuse('您不在这个球局中，不能修改')
  return game
}

/**
 * Dropping empty pieces before Number matters, because Number('') is 0: '' gives [] instead of
 * [0], and '3,,5' gives [3, 5].
 */
const list = (text?: string | null) => (text ?? '').split(',').filter(Boolean).map(Number)

/** Each save numbers all rules anew. Marks of the page that a rule was edited on are not kept. */
const pageMarks = ['right', 'isStart', 'validHoleList']
function stored(rule: PkRule, visit: Visit): PkRule {
  const kept = Object.entries(rule).filter(([name]) => !pageMarks.includes(name))
  // The new id comes after the spread so that it replaces whatever id the page sent.
  return { ...(Object.fromEntries(kept) as unknown as PkRule), id: visit.world.games.newId() }
}

/**
 * Turns the points of one rule into table rows: one per hole, then a pot row if there is a pot,
 * then the totals. Players appear as numbered columns, so place 0 in game.players becomes score1,
 * user1Team and so on.
 */
function sheetRows(game: Game, rule: PkRule) {
  const { holes, totals, pot } = pkPoints(game, rule)
  const sums = game.players.map(() => 0)
  const each = (values: (number | null)[], name: (place: number) => string) =>
    Object.fromEntries(values.map((value, index) => [name(index + 1), value]))
  const rows = holes.map(({ hole, points, sides, pays, tied }): PkScoreRow => {
    // sums carries over from row to row, so the holes must be handled in order and the sums raised
    // before running is read. A null adds nothing and leaves the running cell null. With points
    // [2, null, -2] and then [1, 1, -2], the running cells are [2, null, -2] and then [3, 1, -4].
    points.forEach((value, place) => (sums[place] += value ?? 0))
    const running = points.map((value, place) => (value === null ? null : sums[place]))
    return {
      hole: holeName(game, hole),
      isDd: tied ? 1 : 0,
      ...each(points, place => `score${place}`),
      ...each(running, place => `totalScore${place}`),
      ...each(sides, place => `user${place}Team`),
      ...each(pays.map(Number), place => `user${place}IsBd`),
    }
  })
  if (pot) rows.push({ hole: '贡献', ...each(pot, place => `score${place}`) })
  rows.push({ hole: '总分', ...each(totals, place => `score${place}`) })
  return rows
}

export const pk: Answers<PkCalls> = {
  'search/golf/pk/getGolfPk': ({ matchCode }, visit) => {
    const game = visit.world.games.find(matchCode)
    // The defaults cover a game whose contest settings were not saved yet; isPrivate falls back to
    // 1.
    const { ruleList, chuFaPaiMing = '', noPkHoles = '', isPrivate = 1, isRandom = -1 } = game.pk
    if (!ruleList?.length) return null
    const shared = {
      matchCode,
      holesOrder: game.order.join(','),
      isPrivate: Number(isPrivate),
      golfParInfoVO1: { id: game.nines[0].id, site: game.nines[0].site },
      golfParInfoVO2: game.nines[1] ? { id: game.nines[1].id, site: game.nines[1].site } : null,
    }
    // Someone who may not see the rules still learns that they exist and gets the hole order and
    // nines, with the rule fields blanked. A game without rules gives null to everyone, as checked
    // above.
    if (!seesPk(game, visit.user)) return { ...shared, noPkHoles: '', ruleList: [], chuFaPaiMing: '', isRandom: -1 }
    return { ...shared, noPkHoles, ruleList, chuFaPaiMing, isRandom }
  },
  'search/golf/pk/getGolfPkType': () => types,
  'search/golf/pk/getGolfPkSave': (ask, visit) => {
    const game = gameOf(visit, ask.matchCode)
    const { holesOrder, ruleList, chuFaPaiMing, noPkHoles, isPrivate, isRandom } = ask
    // Only a save that carries rules is barred once state is above 1; the other settings and the
    // hole order can still change.
    if (ruleList && game.state > 1) refuse('比赛已结束')
    if (holesOrder) {
      // Both sides are sorted by number and compared as text, so the new order must hold exactly
      // the same holes, duplicates included. toSorted copies, which leaves order and game.order in
      // their own sequence.
      const order = list(holesOrder)
      // An order for other nines than those of the game would lose holes.
      if (order.toSorted((a, b) => a - b).join() !== game.order.toSorted((a, b) => a - b).join()) refuse('球洞顺序有误')
      game.order = order
    }
    const rules = ruleList?.map(rule => stored(rule, visit))
    for (const [name, value] of Object.entries({ ruleList: rules, chuFaPaiMing, noPkHoles, isPrivate, isRandom })) {
      // Undefined means the field was not sent and keeps its old value. Null, '' and 0 are stored,
      // so a caller can clear a field.
      if (value !== undefined) Object.assign(game.pk, { [name]: value })
    }
    return null
  },
  'search/golf/pk/delGolfPkRule': ({ id, matchCode }, visit) => {
    const game = gameOf(visit, matchCode)
    if (game.state > 1) refuse('比赛已结束')
    const rules = game.pk.ruleList ?? []
    // Ids change with each save, so a page opened before the latest save can hold an id that is
    // gone, and is refused here.
    if (!rules.some(rule => rule.id === Number(id))) refuse('该规则已删除')
    game.pk.ruleList = rules.filter(rule => rule.id !== Number(id))
    return null
  },
  'search/golf/pk/getGolfPkScore': ({ matchCode }, visit) => {
    const game = visit.world.games.find(matchCode)
    if (!seesPk(game, visit.user)) refuse('此记分卡PK规则不公开')
    const rules = game.pk.ruleList ?? []
    return {
      userList: game.players.map(({ userId }) => {
        return { userName: visit.world.users.find(({ id }) => id === userId)?.name }
      }),
      typeList: rules.map(({ id, typeTxt, title }, index) => {
        // A type used by one rule is label enough. When two rules share it, position and title
        // tell them apart: two 比杆 rules, the first titled A and the second untitled, become "1 比杆
        // A" and "2 比杆".
        const isNamed = rules.every((other, at) => at === index || other.typeTxt !== typeTxt)
        return { id, title: isNamed ? typeTxt : `${index + 1} ${typeTxt} ${title ?? ''}`.trim() }
      }),
      scoreList: rules.map(rule => ({ id: rule.id, itemList: sheetRows(game, rule) })),
    }
  },
  'search/golf/pk/updateHolePm': ({ matchCode, hole1, hole2 }, visit) => {
    const game = gameOf(visit, matchCode)
    // indexOf gives -1 for a hole outside the order, and the check below stops that before the
    // swap could write to index -1.
    const [one, other] = [hole1, hole2].map(hole => game.order.indexOf(Number(hole)))
    if (one < 0 || other < 0) refuse('没有这个球洞')
    ;[game.order[one], game.order[other]] = [game.order[other], game.order[one]]
    return null
  },

  'search/golf/pk/getGolfPkPointspread': () => options('总分让分', '前九让1分', '后九让1分'),
  'search/golf/pk/getGolfPkTophole': () => options('不处理', '累计到下一洞', '顶洞作废'),
  'search/golf/pk/getGolfPkTopholeReward': () => options('赢洞全收', '帕收1洞 鸟收2洞 鹰全收', '鸟收1洞 鹰全收'),
  'search/golf/pk/getGolfPkReward': () => options('无奖励', '小鸟1分 老鹰3分', '小鸟2分 老鹰5分'),
  'search/golf/pk/getGolfPkLetrod': () => options('不让杆', '让半杆', '让1杆', '让2杆'),
}
