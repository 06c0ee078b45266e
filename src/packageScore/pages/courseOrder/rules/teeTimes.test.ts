import { describe, expect, it } from 'vitest'
import type { GolfTtime } from '@/backend/golfOrder'
import { chosenTime, firstTime, noTeeTime, pickTime, refreshed, timeLists } from './teeTimes'

const block = (times: string[][], ...prices: number[]): GolfTtime => ({
  remark: '上午场',
  title: '果岭',
  list31: times.map(some => ({ timeBegin: '07:00', timeEnd: '13:00', times: some })),
  list32: prices.map((priceOnline, role) => ({
    userRole: role + 1,
    priceName: '访客',
    priceOnline,
    priceOffline: 0.1,
  })),
})
const on = (blocks: GolfTtime[], priceIndex = 0, time = '') => ({
  ...noTeeTime('2027-01-09'),
  blocks,
  priceIndex,
  time,
})

describe('the times of a day', () => {
  it('lists each time once, at the lowest price of the blocks that offer it', () => {
    const { morningList, afternoonList } = timeLists([
      block([['11:59', '08:00'], ['12:00']], 680),
      block([['08:00']], 900, 580.2),
      block([['08:00', '08:10']], 600),
      block([['09:00']]),
    ])
    expect(morningList).toEqual([
      { time: '08:00', price: 580.3, priceIndex: 1, hasMore: true, priceIndexAll: [0, 1, 2] },
      { time: '08:10', price: 600.1, priceIndex: 2, hasMore: false, priceIndexAll: [2] },
      { time: '11:59', price: 680.1, priceIndex: 0, hasMore: false, priceIndexAll: [0] },
    ])
    expect(afternoonList.map(({ time }) => time)).toEqual(['12:00'])
  })

  it.each([
    { rule: 'the asked window of the asked block', index: 1, window: 1, first: [1, '10:00'] },
    { rule: 'another window of that block', index: 1, window: 2, first: [1, '09:00'] },
    { rule: 'another block when that one is sold out', index: 2, window: 0, first: [0, '08:00'] },
    { rule: 'another block when that one has no price', index: 3, window: 0, first: [0, '08:00'] },
    { rule: 'the first block for a position that does not exist', index: 9, window: 0, first: [0, '08:00'] },
  ])('starts with $rule', ({ index, window, first }) => {
    const blocks = [block([['08:00']], 1), block([['09:00'], ['10:00'], []], 1), block([[]], 1), block([['06:00']])]
    const { priceIndex, time } = firstTime(on(blocks, index), window)
    expect([priceIndex, time]).toEqual(first)
  })

  it('offers a choice only among blocks that have the picked time', () => {
    const blocks = [block([['08:00']], 680), block([['08:00', '09:00']], 580)]
    expect(pickTime(on(blocks), '08:00')).toMatchObject({ time: '08:00', priceIndex: 1, priceIndexAll: [0, 1] })
    expect(pickTime(on(blocks), '09:00')).toMatchObject({ time: '09:00', priceIndex: 1, priceIndexAll: [] })
    expect(pickTime(on(blocks), '13:00')).toMatchObject({ time: '', priceIndexAll: [] })
  })

  it('takes a time that was chosen elsewhere in the block that was offered there', () => {
    const lunch = { ...block([['08:00']], 840), title: '含午餐' }
    const blocks = [block([['08:00']], 680), lunch]
    expect(chosenTime(on(blocks, 0, '08:00'), '含午餐')).toMatchObject({ priceIndex: 1, priceIndexAll: [] })
    expect(chosenTime(on(blocks, 0, '08:00'), '')).toMatchObject({ time: '08:00', priceIndex: 0 })
  })

  it('keeps the chosen block, not the cheapest one, when the same day is loaded again', () => {
    const blocks = [block([['08:00']], 680), { ...block([['08:00']], 580), title: '含午餐' }]
    expect(refreshed(on(blocks, 0, '08:00'), blocks)).toMatchObject({ time: '08:00', priceIndex: 0 })
    expect(refreshed(on([], 0, '08:00'), [block([[]], 680), block([['09:00']], 580)]).time).toBe('')
  })
})
