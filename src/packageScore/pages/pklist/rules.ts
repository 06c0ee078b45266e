import type { PkRule, PkSettings, StoredPkSettings } from '@/backend/pk'
import { allHoles, numbersOf } from '@/rules/game/pk'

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
  const come = theirs.filter(rule => !byId(read.ruleList, rule))
  const kept = mine.ruleList.flatMap(rule => {
    if (!rule.id) return come.some(other => isSame(matterOf(other), matterOf(rule))) ? [] : rule
    const now = byId(theirs, rule)
    return now ? (isSame(rule, byId(read.ruleList, rule)) ? now : rule) : []
  })
  const settings = { ...mine, ruleList: [...kept, ...come] }
  for (const name of ['holesOrder', 'noPkHoles', 'isPrivate', 'chuFaPaiMing', 'isRandom'] as const) {
    if (isSame(mine[name], read[name])) Object.assign(settings, { [name]: stored[name] ?? mine[name] })
  }
  return settings
}

/** As it is stored: each rule also says hole by hole whether that counts. */
export const withHoleFlags = (settings: PkSettings): PkSettings => ({
  ...settings,
  ruleList: settings.ruleList.map(rule => {
    const valid = numbersOf(rule.validHoles)
    return { ...rule, validHoleList: allHoles.map(hole => (valid.includes(hole) ? 1 : 0)) }
  }),
})
