import { expect, it } from 'vitest'
import { changedCovers, inOrder } from './rules'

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
