import { expect, it } from 'vitest'
import { streakOf } from './rules'

it('days before today are done, and today once the user has checked in', () => {
  const vo = { id: 9, day1: 5, day2: 5, day3: 10, day4: 20 }
  const done = (date: number, isDaka: boolean | number) => {
    const { coins, checkedDay, due } = streakOf({ vo, date, isDaka })
    return [checkedDay, due, coins.map(({ current }) => Number(current)).join('')]
  }
  expect(done(3, false)).toEqual([2, 3, '1100'])
  expect(done(3, 1)).toEqual([3, 0, '1110'])
  expect(done(1, false)).toEqual([0, 1, '0000'])
  // The row is over, the check-ins are not.
  expect(done(5, false)).toEqual([4, 4, '1110'])
  expect(done(5, true)).toEqual([5, 0, '1111'])
})
