import { expect, test } from 'vitest'
import { changed, draftOf, newDraft, refusal, rowsOf, ruleOf, seat, withHitter, type Draft } from './rules'
import { toggled } from './tables'

const players = ['A', 'B', 'C', 'D'].map((name, index) => ({ name, userId: index + 1 }))
const [a, b, c, d] = players
const draft = (type: number, given: Partial<Draft> = {}): Draft => ({ ...newDraft(type, '', players), ...given })
const two = { ...seat(1, a), ...seat(2, b) }
const three = { ...two, ...seat(3, c) }

test.each<[number, Partial<Draft>, number, string]>([
  [7, {}, 4, 'count'],
  [1, {}, 4, 'count points strokeReward'],
  [2, {}, 4, 'count points strokes holeReward tiedHoles'],
  [9, { topholeType: 2 }, 4, 'count points strokes strokeReward holeReward tiedHoles tiedReward'],
  [4, {}, 3, 'landlord items points holeReward sweep sweepNeedsBest sweepBelow tiedHoles'],
  [4, { ddzType: 1, bdTypeId: 1 }, 4, 'landlord hitter points holeReward sweep sweepConditions tiedHoles'],
  [4, { ddzType: 3, number: 4 }, 4, 'landlord partners points holeReward sweep tiedHoles'],
  [
    5,
    { lsPkType123: '2,' },
    4,
    'grouping apartPair items points strokes strokeConditions birdies sweep sweepBelow tied tiedHoles pot',
  ],
  [
    5,
    { fzTypeId: 0, nyjlTypeId: 2 },
    4,
    'grouping fixedPair items points strokes strokeConditions birdies birdieAmount sweep sweepNeedsBest tied tiedHoles pot',
  ],
])('a match of type %i with %o in a game of %i has its own rows', (type, given, count, rows) => {
  const shown = Object.entries(rowsOf(draft(type, given), count)).filter(([, isShown]) => isShown)
  expect(shown.map(([name]) => name).join(' ')).toBe(rows)
})

test.each<[string, Draft, Partial<Draft>, Partial<Draft>]>([
  [
    'fewer players',
    draft(1, { ...three, number: 3, givesPoints: [3] }),
    { number: 2 },
    { userId3: 0, givesPoints: [] },
  ],
  ['four against the landlord', draft(4), { ddzType: 3 }, { number: 4, userId1: 1, userId4: 4 }],
  [
    'three again',
    draft(4, { ...three, ...seat(4, d), ddzType: 3, number: 4 }),
    { ddzType: 1 },
    { number: 3, userId4: 0 },
  ],
  ['a hitter', draft(4), withHitter(draft(4), b, players), { userId1: 1, userId2: 3, userId3: 4, userId4: 2 }],
  ['other sides', draft(5, { fzUserId1: 1, fzUserId2: 2 }), { fzTypeId: 0 }, { fzUserId1: 0, fzUserId2: 0 }],
  ['the worse score unticked', draft(5, { bdTypeId: 3 }), { lsPkType123: toggled('1,2,3', 2) }, { bdTypeId: 0 }],
  ['birdies after all', draft(5, { bdTypeId: 3, bdNeedWin: '2,' }), { nyjlTypeId: 2 }, { bdTypeId: 0, bdNeedWin: '' }],
  ['another sweep', draft(4, { bdTypeId: 2, bdNeedWin: '2,' }), { bdTypeId: 4 }, { bdNeedWin: '2,' }],
  ['no birdies', draft(5, { nyjlTypeId: 1, rewardTypeRg: 2 }), { nyjlTypeId: 0 }, { rewardTypeRg: 0 }],
  [
    'the better score unticked',
    draft(5, { bdTypeId: 2, bdNeedWin: '1,2,' }),
    { lsPkType123: '2,' },
    { bdNeedWin: '2,' },
  ],
  ['a condition', draft(4, { bdTypeId: 1 }), { bdNeedWin: '1,' }, { bdTypeId: 1, bdNeedWin: '1,' }],
])('%s: what does not fit any more is reset', (_, old, choice, after) => {
  expect(changed(old, choice, players)).toMatchObject(after)
})

test('players who change places go on giving what they gave', () => {
  const given = { pointspreadType1: 1, pointSpread1: 3, givesPoints: [1 as const] }
  const old = draft(4, { ...seat(1, c), ...seat(2, a), ...seat(3, b), ...given })
  const after = { userId1: 1, pointSpread1: 0, userId3: 3, pointspreadType3: 1, pointSpread3: 3, givesPoints: [3] }
  expect(changed(old, withHitter(old, d, players), players)).toMatchObject({ ...after, userId4: 4 })
  expect(changed(old, { ddzType: 3 }, players)).toMatchObject({ ...after, userId4: 4, pointSpread4: 0 })
})

test.each<[string, Draft]>([
  ['请选择正确的参与者1', draft(1)],
  ['请选择正确的参与者2', draft(1, seat(1, a))],
  ['参与者不能重复', draft(1, { ...seat(1, a), ...seat(2, a) })],
  ['请选择正确的参与者', draft(2, { ...two, number: 3 })],
  ['参与者不能重复', draft(2, { ...two, ...seat(3, a), number: 3 })],
  ['参与者不能重复', draft(4, { ...three, ...seat(4, a) })],
  ['请选择联手的两位球手', draft(4, { ...three, ...seat(4, d), ddzType: 3, number: 4 })],
  ['请选择固定分组的两位球手', draft(5, { fzTypeId: 0, fzUserId1: 1, fzUserId2: 1 })],
  ['', draft(4, three)],
  ['', draft(5)],
  ['', draft(7, two)],
])('says "%s"', (message, rule) => expect(refusal(rule)).toBe(message))

test('a rule is kept with its summary, without what is switched off and who takes no part', () => {
  const rule = ruleOf(draft(1, { ...two, pointspreadType1: 1, pointSpread1: 3, givesPoints: [] }), players)
  expect(rule).toMatchObject({ title: '2人单挂', show: '2人单挂(A;B)', num: 18, gpgxTypeVal: 10, pointspreadType1: 0 })
  expect(rule.validHoles).toBe('1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18')
  expect(rule).not.toHaveProperty('userId3')
  expect(rule).not.toHaveProperty('holes')
  const long = ruleOf(draft(5, { gpgxTypeId: 1, bdTypeId: 1, rewardTypeRg: 2 }), players)
  expect(long).toMatchObject({
    title: '公盘贡献 乱拉 有奖励 有包洞',
    show: '公盘贡献 乱拉 有奖励 有包洞...',
    gpgxTypeVal: 5,
  })
})

test('a stored rule comes back as it was', () => {
  const given = { pointspreadType2: 1, pointSpread2: 2, pointspreadType2Txt: '总分让2分', givesPoints: [2 as const] }
  const rule = ruleOf(draft(5, { id: 9, holes: [1, 10], gpgxTypeId: 1, potHoles: 7, ...given }), players)
  const again = draftOf(rule, 5, '', players)
  expect(again).toMatchObject({ id: 9, holes: [1, 10], potHoles: 7, potPoints: 10, ...given })
  expect(ruleOf(again, players)).toEqual(rule)
  expect(draftOf({ ...rule, validHoles: '' }, 5, '', players).holes).toEqual([])
})

test('who has left the game leaves his place in a rule, and the pair that he was part of', () => {
  const rule = ruleOf(draft(5, { id: 9, fzTypeId: 0, fzUserId1: 1, fzUserId2: 2 }), players)
  const again = draftOf(rule, 5, '', [a, c, d])
  expect(again).toMatchObject({ userId1: 1, userId2: 0, userName2: '', userId3: 3, fzUserId1: 0, fzUserId2: 0 })
  expect(refusal(again)).toBe('请选择正确的参与者2')
})
