import type { PkPlayer, PkRule, PkSettings, StoredPkSettings } from '@/backend/pk'
import { allHoles, numbersOf } from '@/rules/game/pk'
import { hasId } from '@/rules/ids'

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** What a rule is about. Two people may add the same one, and one may be stored although nobody has heard of it. */
function matterOf(rule: PkRule) {
  const { type, title, basicUnit, validHoles, userId1, userId2, userId3, userId4 } = rule
  const players = [userId1, userId2, userId3, userId4].map(Number).filter(Boolean)
  return [String(type), title, Number(basicUnit), numbersOf(validHoles), players]
}

/**
 * The settings of this page beside those that are stored by now: others may set up side matches too. What has not been
 * changed here since it was `read` is left to them; their new rules stay, and what they have deleted is gone.
 */
export function besideOthers(mine: PkSettings, read: PkSettings, stored: StoredPkSettings): PkSettings {
  const theirs = stored.ruleList ?? []
  const byId = (rules: PkRule[], { id }: PkRule) => rules.find(rule => rule.id === id)
  // A backend may number all rules anew when somebody saves: then what a rule is about tells it from the others.
  const now = new Map(
    read.ruleList.map(before => [
      before.id,
      byId(theirs, before) ??
        theirs.find(rule => !byId(read.ruleList, rule) && isSame(matterOf(rule), matterOf(before))),
    ]),
  )
  const come = theirs.filter(rule => ![...now.values()].includes(rule))
  const kept = mine.ruleList.flatMap(rule => {
    if (!rule.id) return come.some(other => isSame(matterOf(other), matterOf(rule))) ? [] : rule
    const stored = now.get(rule.id)
    return stored ? (isSame(rule, byId(read.ruleList, rule)) ? stored : { ...rule, id: stored.id }) : []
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

/** As it is stored: each rule also says hole by hole whether that counts. */
export const withHoleFlags = (settings: PkSettings): PkSettings => ({
  ...settings,
  ruleList: settings.ruleList.map(rule => {
    const valid = numbersOf(rule.validHoles)
    return { ...rule, validHoleList: allHoles.map(hole => (valid.includes(hole) ? 1 : 0)) }
  }),
})
