import { expect, it } from 'vitest'
import { streakOf } from './rules'

it('days before today are done, and today once the user has checked in', () => {
  const vo = { id: 9, day1: 5, day2: 5, day3: 10, day4: 20 }
  const done = (date: number, isDaka: boolean | number) => {
    const { coins, checkedDay } = streakOf({ vo, date, isDaka })
    return [checkedDay, ...coins.map(({ current }) => Number(current))]
  }
  expect(done(3, false)).toEqual([2, 1, 1, 0, 0])
  expect(done(3, 1)).toEqual([3, 1, 1, 1, 0])
  expect(done(1, false)).toEqual([0, 0, 0, 0, 0])
})
