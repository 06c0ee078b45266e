import type { PkPlayer, PkRule } from '@/backend/pk'
import { allHoles, numbersOf } from '@/rules/game/pk'
import { hasId, sameId } from '@/rules/ids'
import { counts, groupings, isTicked, landlordModes, nameOf, shortReward, spreadText, toggled } from './tables'

export const places = [1, 2, 3, 4] as const
export type Place = (typeof places)[number]
export const pars = [3, 4, 5] as const
export type Par = (typeof pars)[number]

/** Composed when the rule is handed on. */
type Composed = 'title' | 'title2' | 'show' | 'unchange' | 'validHoles' | 'validHoleList' | 'num' | 'gpgxTypeVal'

interface PageOnly {
  /** Holes that count. */
  holes: number[]
  countName: string
  /** Which places give points and strokes. What was chosen before waits while it is off. */
  givesPoints: Place[]
  givesStrokes: Place[]
  potHoles: number
  potPoints: number
}

type Fields = { [Name in Exclude<keyof PkRule, Composed>]: NonNullable<PkRule[Name]> }

/** A rule while it is edited: every field has a value, and a player id of 0 is an empty place. */
export type Draft = Fields & PageOnly

/** Kinds of side matches that have rows of their own. */
const duel = 1
const holeByHole = 2
const landlord = 4
const teams = 5
const both = 9

/** Nobody, who gives nothing. */
const emptyPlace = (place: Place) =>
  ({
    [`userId${place}`]: 0,
    [`headPortrait${place}`]: '',
    [`userName${place}`]: '',
    [`pointspreadType${place}`]: 0,
    [`pointspreadType${place}Txt`]: '不让分',
    [`pointSpread${place}`]: 0,
    [`letrodType${place}`]: '',
    ...Object.fromEntries(
      pars.flatMap(par => [
        [`hole${par}LetrodType${place}`, 1],
        [`hole${par}LetrodType${place}Txt`, '不让杆'],
      ]),
    ),
  }) as Partial<Draft>

export const seat = (place: Place, { userId, headPortrait, name }: PkPlayer) =>
  ({
    [`userId${place}`]: userId,
    [`headPortrait${place}`]: headPortrait ?? '',
    [`userName${place}`]: name,
  }) as Partial<Draft>

const seatAll = (players: PkPlayer[]): Partial<Draft> =>
  Object.assign({}, ...players.slice(0, 4).map((player, index) => seat(places[index], player)))

/** Players in other places than before. What each gives the others goes with him. */
function reseated(old: Draft, players: PkPlayer[]): Partial<Draft> {
  const before = players.map(({ userId }) => places.find(place => sameId(old[`userId${place}`], userId)))
  const given = before.map((from, index) => {
    const names = Object.keys(emptyPlace(from ?? 1)) as (keyof Draft)[]
    const nothing = Object.entries(emptyPlace(places[index]))
    return Object.fromEntries(nothing.map(([name, none], at) => [name, from ? old[names[at]] : none]))
  })
  const givesPoints = places.filter((_, index) => before[index] && old.givesPoints.includes(before[index]))
  return Object.assign({ givesPoints }, ...given, seatAll(players))
}

export function newDraft(type: number | string, typeTxt: string, players: PkPlayer[]): Draft {
  const kind = Number(type)
  const draft = {
    id: 0,
    type,
    typeTxt,
    basicUnit: 1,
    number: { [landlord]: 3, [teams]: 4 }[kind] ?? 2,
    countName: counts[0].name,
    holes: allHoles,
    givesPoints: [],
    givesStrokes: [],
    rewardTypeRf: 0,
    rewardTypeRfTxt: '',
    rewardTypeRg: 0,
    rewardTypeRgTxt: '',
    nyjlTypeId: 0,
    topholeType: 0,
    topholeTypeTxt: '',
    topholeRewardType: 0,
    topholeRewardTypeTxt: '',
    dddyTypeId: 1,
    bdTypeId: 0,
    bdNeedWin: '',
    fzTypeId: kind === landlord ? 0 : 1,
    fzUserId1: 0,
    fzUserId2: 0,
    ddzType: 2,
    lsPkTypeId: 1,
    lsPkType123: '1,2,3',
    gpgxTypeId: 0,
    gpgxChouType: 1,
    potHoles: 5,
    potPoints: 10,
  }
  return Object.assign(draft, ...places.map(emptyPlace), kind === teams ? seatAll(players) : {}) as Draft
}

/** A stored rule, ready to be edited. */
export function draftOf(stored: PkRule, type: number | string, typeTxt: string, players: PkPlayer[]): Draft {
  const draft = newDraft(type, typeTxt || (stored.typeTxt ?? ''), players)
  const given = Object.entries(stored).filter(
    ([name, value]) => name in draft && !['type', 'typeTxt'].includes(name) && value !== null && value !== undefined,
  )
  for (const [name, value] of given) {
    // Ids may come as texts; what the user typed stays as it is.
    const isId = typeof draft[name as keyof Draft] === 'number' && !/^(basicUnit|pointSpread)/.test(name)
    Object.assign(draft, { [name]: isId ? Number(value) || 0 : value })
  }
  draft.countName = `${draft.number}人`
  draft.fzTypeId = draft.fzTypeId === 0 ? 0 : 1
  draft.dddyTypeId = Number(stored.dddyTypeId ?? 0)
  draft.rewardTypeRfTxt = shortReward(draft.rewardTypeRfTxt)
  draft.rewardTypeRgTxt = shortReward(draft.rewardTypeRgTxt)
  if (typeof stored.validHoles === 'string') draft.holes = numbersOf(stored.validHoles)
  if (draft.gpgxTypeId === 1) draft.potHoles = Number(stored.gpgxTypeVal) || 5
  if (draft.gpgxTypeId === 2) draft.potPoints = Number(stored.gpgxTypeVal) || 10
  for (const place of places) {
    const id = draft[`pointspreadType${place}`]
    if (id < 2) draft[`pointspreadType${place}Txt`] = id === 1 ? spreadText(draft[`pointSpread${place}`]) : '不让分'
  }
  // Who has left the game plays for no points.
  const ids = players.map(({ userId }) => userId)
  const left = places.filter(place => draft[`userId${place}`] > 0 && !hasId(ids, draft[`userId${place}`]))
  Object.assign(draft, ...left.map(emptyPlace))
  if ([draft.fzUserId1, draft.fzUserId2].some(id => id > 0 && !hasId(ids, id))) {
    Object.assign(draft, { fzUserId1: 0, fzUserId2: 0 })
  }
  draft.givesPoints = places.filter(place => draft[`pointspreadType${place}`] > 0)
  draft.givesStrokes = places.filter(place => pars.some(par => draft[`hole${par}LetrodType${place}`] > 1))
  return emptyAbove(draft)
}

/** Who no longer takes part leaves the rule. The fourth place of a landlord match holds the hitter. */
function emptyAbove(draft: Draft): Draft {
  const gone = places.filter(place => place > draft.number && !(place === 4 && Number(draft.type) === landlord))
  return Object.assign(draft, ...gone.map(emptyPlace), {
    givesPoints: draft.givesPoints.filter(place => !gone.includes(place)),
    givesStrokes: draft.givesStrokes.filter(place => !gone.includes(place)),
  })
}

export type Rows = ReturnType<typeof rowsOf>

/** Which rows a rule shows in a game of so many players. */
export function rowsOf(draft: Draft, players: number) {
  const type = Number(draft.type)
  const isOneOf = (...types: number[]) => types.includes(type)
  const isLandlord = type === landlord
  const isTeams = type === teams
  const items = isTeams || (isLandlord && draft.ddzType === 2)
  return {
    count: !isLandlord && !isTeams,
    landlord: isLandlord,
    grouping: isTeams,
    fixedPair: isTeams && draft.fzTypeId === 0,
    apartPair: isTeams && draft.fzTypeId === 1,
    items,
    hitter: isLandlord && players === 4 && draft.number === 3,
    partners: isLandlord && players === 4 && draft.number === 4,
    points: isOneOf(duel, holeByHole, both, landlord, teams),
    strokes: isOneOf(holeByHole, both, teams),
    strokeConditions: isTeams,
    strokeReward: isOneOf(duel, both),
    holeReward: isOneOf(holeByHole, both, landlord),
    birdies: isTeams,
    birdieAmount: isTeams && draft.nyjlTypeId > 0,
    sweep: isLandlord || isTeams,
    sweepConditions: (isLandlord || isTeams) && draft.bdTypeId > 0,
    sweepNeedsBest: items && isTicked(draft.lsPkType123, 1),
    /** The sweep that needs the worse scores to count by themselves. */
    sweepBelow:
      items && draft.lsPkTypeId === 1 && isTicked(draft.lsPkType123, 2) && !(isTeams && draft.nyjlTypeId === 2),
    tied: isTeams,
    tiedHoles: isOneOf(holeByHole, both, landlord, teams),
    tiedReward: isOneOf(holeByHole, both, landlord, teams) && draft.topholeType > 1,
    pot: isTeams,
  }
}

/** The rule after a choice, with everything that the choice resets. */
export function changed(old: Draft, choice: Partial<Draft>, players: PkPlayer[]): Draft {
  const draft = { ...old, ...choice }
  if (draft.ddzType !== old.ddzType) {
    draft.number = draft.ddzType === 3 ? 4 : 3
    if (draft.ddzType === 3) Object.assign(draft, reseated(draft, players.slice(0, 4)))
    else if (old.ddzType === 3) {
      Object.assign(draft, emptyPlace(4))
      draft.givesPoints = draft.givesPoints.filter(place => place < 4)
    }
  }
  if (draft.number < old.number) emptyAbove(draft)
  if (draft.fzTypeId !== old.fzTypeId) Object.assign(draft, { fzUserId1: 0, fzUserId2: 0 })
  // The amount of a reward that is no longer given would go on counting.
  if (draft.nyjlTypeId !== old.nyjlTypeId) {
    Object.assign(draft, { rewardTypeRf: 0, rewardTypeRfTxt: '', rewardTypeRg: 0, rewardTypeRgTxt: '' })
  }
  const rows = rowsOf(draft, players.length)
  if (draft.bdTypeId === 3 && !rows.sweepBelow) draft.bdTypeId = 0
  if (isTicked(draft.bdNeedWin, 1) && !rows.sweepNeedsBest) draft.bdNeedWin = toggled(draft.bdNeedWin, 1)
  if (draft.bdTypeId !== old.bdTypeId && draft.bdTypeId < 2) draft.bdNeedWin = ''
  return draft
}

/** The hitter stands beside a landlord match; the other three play it. */
export function withHitter(old: Draft, hitter: PkPlayer, players: PkPlayer[]): Partial<Draft> {
  const others = players.filter(({ userId }) => !sameId(userId, hitter.userId)).slice(0, 3)
  return { ...reseated(old, others), ...seat(4, hitter) }
}

/**
 * The pair that stays together or apart, after a tap on a player: a third takes the place of the one who was chosen
 * first. Id 0 lifts it.
 */
export function withPartner({ fzUserId1, fzUserId2 }: Draft, userId: number): Partial<Draft> {
  if (!userId) return { fzUserId1: 0, fzUserId2: 0 }
  if (!fzUserId1) return { fzUserId1: userId }
  return { fzUserId1: fzUserId2 || fzUserId1, fzUserId2: userId }
}
export const hasPair = ({ fzUserId1, fzUserId2 }: Draft) =>
  fzUserId1 > 0 && fzUserId2 > 0 && !sameId(fzUserId1, fzUserId2)

export const pairNames = ({ fzUserId1, fzUserId2 }: Draft, players: PkPlayer[]) =>
  players
    .filter(({ userId }) => hasId([fzUserId1, fzUserId2], userId))
    .map(({ name }) => name)
    .join(',')

/** Why the rule cannot be kept yet; empty when it can. */
export function refusal(draft: Draft): string {
  const type = Number(draft.type)
  const ids = places.map(place => draft[`userId${place}`])
  for (const place of places.slice(0, draft.number)) {
    const id = ids[place - 1]
    if (id < 1) return `请选择正确的参与者${place < 3 ? place : ''}`
    if (hasId(ids.slice(0, place - 1), id)) return '参与者不能重复'
  }
  if (type === landlord && draft.ddzType !== 3 && hasId(ids.slice(0, 3), ids[3])) return '参与者不能重复'
  if (type === landlord && draft.ddzType === 3 && !hasPair(draft)) return '请选择联手的两位球手'
  if (type === teams && draft.fzTypeId === 0 && !hasPair(draft)) return '请选择固定分组的两位球手'
  return ''
}

function titleOf(draft: Fields, countName: string) {
  const type = Number(draft.type)
  const reward = draft.rewardTypeRf > 1 || draft.rewardTypeRg > 1 ? ' 有奖励' : ''
  const tied = draft.topholeRewardType > 0 ? ' 收顶洞' : ''
  const sweep = draft.bdTypeId > 0 ? ' 有包洞' : ''
  if (type === teams) {
    const pot = draft.gpgxTypeId > 0 ? '公盘贡献 ' : ''
    return pot + nameOf(groupings, draft.fzTypeId) + reward + tied + sweep
  }
  if (type === landlord) {
    const hitter = draft.ddzType !== 3 && draft.userId4 > 0 ? ' 有打手' : ''
    return nameOf(landlordModes, draft.ddzType) + hitter + reward + tied + sweep
  }
  return countName + reward + tied
}

/** The rule as the game keeps it. */
export function ruleOf(draft: Draft, players: PkPlayer[]): PkRule {
  const { holes, countName, givesPoints, givesStrokes, potHoles, potPoints, ...fields } = draft
  const rule: PkRule = fields
  for (const place of places) {
    const nothing = emptyPlace(place)
    // What is switched off must not count.
    const reset = Object.entries(nothing).filter(
      ([name]) =>
        (/^pointspread/i.test(name) && !givesPoints.includes(place)) ||
        (/letrod/i.test(name) && !givesStrokes.includes(place)),
    )
    Object.assign(rule, Object.fromEntries(reset))
    if (place > 2 && draft[`userId${place}`] < 1) {
      for (const name of Object.keys(nothing)) delete rule[name as keyof PkRule]
    }
  }
  const ids = places.map(place => draft[`userId${place}`])
  const who = players.filter(({ userId }) => hasId(ids, userId)).map(({ name }) => name)
  const title = titleOf(draft, countName)
  const show = `${title}(${who.join(';')})`
  return {
    ...rule,
    title,
    show: show.length > 18 ? `${show.slice(0, 15)}...` : show,
    unchange: 0,
    validHoles: holes.join(','),
    num: holes.length,
    gpgxTypeVal: draft.gpgxTypeId === 1 ? potHoles : potPoints,
  }
}
