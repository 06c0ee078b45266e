import type { PkPlayer, PkRule, PkSettings, StoredPkSettings } from '@/backend/pk'
import { allHoles, numbersOf } from '@/rules/game/pk'
import { hasId, sameId } from '@/rules/ids'

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

const playersOf = ({ userId1, userId2, userId3, userId4 }: PkRule) =>
  [userId1, userId2, userId3, userId4].map(Number).filter(Boolean)

/** What a rule is about. Two people may add the same one, and one may be stored although nobody has heard of it. */
const matterOf = (rule: PkRule) => {
  return [String(rule.type), rule.title, Number(rule.basicUnit), numbersOf(rule.validHoles), playersOf(rule)]
}
const isAlike = (one: PkRule, other: PkRule) => isSame(matterOf(one), matterOf(other))

/**
 * The rules that are stored by now for those that were read. A save may number all of them anew: then what they are about
 * tells them apart, or at least who plays what.
 */
export function storedNow(read: PkRule[], theirs: PkRule[]) {
  const found = new Map<PkRule, PkRule>()
  const isIt = (one: PkRule, other: PkRule) => one.id === other.id
  const isKind = (one: PkRule, other: PkRule) =>
    String(one.type) === String(other.type) && isSame(playersOf(one), playersOf(other))
  const isNumberedAnew = !read.some(rule => theirs.some(other => isIt(rule, other)))
  for (const fits of isNumberedAnew ? [isAlike, isKind] : [isIt]) {
    for (const rule of read) {
      const taken = [...found.values()]
      const now = !found.has(rule) && theirs.find(other => !taken.includes(other) && fits(rule, other))
      if (now) found.set(rule, now)
    }
  }
  return found
}

/**
 * The settings of this page beside those that are stored by now: others may set up side matches too. What has not been
 * changed here since it was `read` is left to them; their new rules stay, and what they have deleted is gone.
 */
export function besideOthers(mine: PkSettings, read: PkSettings, stored: StoredPkSettings): PkSettings {
  const theirs = stored.ruleList ?? []
  const now = storedNow(read.ruleList, theirs)
  const come = theirs.filter(rule => ![...now.values()].includes(rule))
  const kept = mine.ruleList.flatMap(rule => {
    if (!rule.id) return come.some(other => isAlike(other, rule)) ? [] : rule
    const before = read.ruleList.find(({ id }) => id === rule.id)
    const current = before && now.get(before)
    return isSame(rule, before) ? (current ?? []) : { ...rule, id: current?.id ?? 0 }
  })
  const settings = { ...mine, ruleList: [...kept, ...come] }
  for (const name of ['holesOrder', 'noPkHoles', 'isPrivate', 'chuFaPaiMing', 'isRandom'] as const) {
    if (isSame(mine[name], read[name])) Object.assign(settings, { [name]: stored[name] ?? mine[name] })
  }
  return settings
}

/** The starting order with those who have joined since it was drawn: they come last. */
export function withLate(order: string, players: PkPlayer[]) {
  const drawn = numbersOf(order)
  const late = players.filter(({ userId }) => !hasId(drawn, userId)).map(({ userId }) => userId)
  return drawn.length && late.length ? [...drawn, ...late].join(',') : order
}

/** Somebody who plays in a rule has left the game. */
export const lacksPlayer = (rule: PkRule, players: PkPlayer[]) =>
  playersOf(rule).some(id => !players.some(({ userId }) => sameId(userId, id)))

/** As it is stored: each rule also says hole by hole whether that counts. */
export const withHoleFlags = (settings: PkSettings): PkSettings => ({
  ...settings,
  ruleList: settings.ruleList.map(rule => {
    const valid = numbersOf(rule.validHoles)
    return { ...rule, validHoleList: allHoles.map(hole => (valid.includes(hole) ? 1 : 0)) }
  }),
})
