import { expect, it } from 'vitest'
import { ageText, changedCovers, inOrder } from './rules'

it.each([
  ['2027-03-10 11:59:40', '刚刚'],
  ['2027-03-10 11:30:00', '30分钟前'],
  ['2027-03-10 09:00:00', '3小时前'],
  ['2027-03-09 10:00:00', '1天前'],
  ['2027-03-05 14:20:00', '03月05日14:20'],
  ['2026-12-31 08:05:00', '2026年12月31日08:05'],
  ['2027-03-10 12:10:00', '03月10日12:10'],
])('a trip announced at %s is from %s', (addTime, text) => {
  expect(ageText(addTime, new Date(2027, 2, 10, 12))).toBe(text)
})

it.each([
  [['a', 'b'], 'a', 'new', ['new', 'b']],
  [['a', 'b'], 'a', undefined, ['b']],
  // Somebody else has changed them meanwhile.
  [['a', 'theirs'], undefined, 'new', ['a', 'theirs', 'new']],
  [['theirs'], 'a', 'new', ['theirs', 'new']],
  [['theirs'], 'a', undefined, ['theirs']],
  [['a', 'b', 'theirs'], undefined, 'new', undefined],
])('of the covers %o, %s becomes %s', (covers, old, url, left) => {
  expect(changedCovers(covers, old, url)).toEqual(left)
})

it('puts the owner first, then the creator, each once', () => {
  const member = (userId: number, groupOwner = 0, creator = 0) => ({
    id: userId,
    userId,
    name: '',
    groupOwner,
    creator,
  })
  const order = (...list: ReturnType<typeof member>[]) => inOrder(list).map(({ userId }) => userId)
  expect(order(member(1), member(2, 0, 1), member(3), member(4, 1))).toEqual([4, 2, 1, 3])
  expect(order(member(1), member(2, 1, 1))).toEqual([2, 1])
})
