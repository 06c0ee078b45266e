import { expect, it } from 'vitest'
import type { PkRule, PkSettings } from '@/backend/pk'
import { besideOthers } from './rules'

const settings = (ruleList: PkRule[], more: Partial<PkSettings> = {}): PkSettings => ({
  matchCode: 'TM1',
  holesOrder: '1,2,3',
  noPkHoles: '',
  isPrivate: '1',
  chuFaPaiMing: '',
  isRandom: -1,
  ruleList,
  ...more,
})
const rule = (id: number, title: string, basicUnit = 1): PkRule => ({
  id,
  type: 1,
  title,
  basicUnit,
  validHoles: '1,2',
})
const [a, b, c] = [rule(1, 'a'), rule(2, 'b'), rule(3, 'c')]

it.each([
  ['both add one', [a], [a, rule(0, 'mine')], [a, b], ['a 1', 'mine 1', 'b 1']],
  ['both add the same one, or nobody heard that it was stored', [a], [a, rule(0, 'b')], [a, b], ['a 1', 'b 1']],
  ['one goes there', [a, b], [a, b, rule(0, 'mine')], [a], ['a 1', 'mine 1']],
  ['one goes here', [a, b], [b], [b, c], ['b 1', 'c 1']],
  ['each changes another', [a, b], [rule(1, 'a', 5), b], [a, rule(2, 'b', 7)], ['a 5', 'b 7']],
  ['a save has numbered all anew', [a, b], [rule(1, 'a', 5), b], [rule(8, 'a'), rule(9, 'b')], ['a 5', 'b 1']],
  ['one that is changed here goes there', [a, b], [a, rule(2, 'b', 7)], [a], ['a 1', 'b 7']],
])('side matches of two people: %s', (_, read, mine, stored, result) => {
  const { ruleList } = besideOthers(settings(mine), settings(read), settings(stored))
  expect(ruleList.map(({ title, basicUnit }) => `${title} ${basicUnit}`)).toEqual(result)
})

it('leaves what was not changed here as others have set it', () => {
  const mine = settings([], { isPrivate: '0' })
  const stored = settings([], { holesOrder: '2,1,3', isPrivate: 1, noPkHoles: '3' })
  expect(besideOthers(mine, settings([]), stored)).toMatchObject({
    isPrivate: '0',
    holesOrder: '2,1,3',
    noPkHoles: '3',
  })
})
