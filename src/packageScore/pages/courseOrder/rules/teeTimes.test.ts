import { describe, expect, it } from 'vitest'
import type { GolfTtime } from '@/backend/golfOrder'
import {
  chosenTime,
  firstTime,
  noTeeTime,
  orderedTime,
  pickTime,
  priceRows,
  refreshed,
  tappedTime,
  timeLists,
} from './teeTimes'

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

  it('takes the block that has a price where another has none', () => {
    const [unpriced, priced] = [block([['08:00']], -0.1), block([['08:00']], 600)]
    expect(timeLists([unpriced, priced]).morningList[0]).toMatchObject({ price: 600.1, priceIndex: 1 })
    expect(timeLists([priced, unpriced]).morningList[0]).toMatchObject({ price: 600.1, priceIndex: 0 })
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
    expect(chosenTime(on(blocks, 0, '08:00'), lunch)).toMatchObject({ priceIndex: 1, priceIndexAll: [] })
    expect(chosenTime(on(blocks, 0, '08:00'), {})).toMatchObject({ time: '08:00', priceIndex: 0 })
  })
})

describe('a block is known by its titles and times, whatever the day has lost or got since', () => {
  const from = (timeBegin: string, timeEnd: string, price: number, given: Partial<GolfTtime> = {}): GolfTtime => ({
    ...block([], price),
    list31: [{ timeBegin, timeEnd, times: [timeBegin] }],
    ...given,
  })
  const dawn = from('06:00', '06:40', 280, { remark: '清晨场' })
  const morning = from('07:00', '09:30', 780)
  const late = from('10:30', '11:30', 880)
  const afternoon = from('12:00', '14:30', 680, { remark: '下午场' })
  const priceOf = (teeTime: ReturnType<typeof on>) => priceRows(teeTime)[0]?.priceOnline

  it.each([
    { rule: 'as it was', blocks: [morning, late, afternoon], price: 880 },
    { rule: 'behind a new one', blocks: [dawn, morning, late], price: 880 },
    { rule: 'after others have gone', blocks: [late], price: 880 },
  ])('$rule', ({ blocks, price }) => {
    const before = on([morning, late, afternoon], 1, '10:30')
    expect(priceOf(refreshed(before, blocks))).toBe(price)
    expect(priceOf(tappedTime(on(blocks, 1), { ...late, timeBegin: '10:30' }))).toBe(price)
    const order = { ttimeBigTitle: late.remark, ttimeTitle: late.title }
    expect(priceOf(orderedTime(on(blocks, 1, '11:00'), order))).toBe(price)
  })

  it('and a block without titles is, however the backend writes none', () => {
    const untitled = { ...late, remark: null, title: undefined } as unknown as GolfTtime
    expect(priceOf(orderedTime(on([morning, untitled], 0, '11:00'), { ttimeBigTitle: '', ttimeTitle: null }))).toBe(880)
  })

  it('an order whose block is gone costs what its places were booked at, with their coupons', () => {
    const place = {
      childOrderId: 1,
      userId: 1,
      priceName: '访客',
      priceOnline: 799.9,
      specialPrice: 80.1,
      priceOffline: 0,
    }
    const order = { ttimeBigTitle: late.remark, ttimeTitle: late.title, golfOrderUserVOS: [place] }
    for (const blocks of [
      [dawn, morning],
      [morning, afternoon, dawn, dawn],
      [morning, { ...late, list32: null }],
    ]) {
      expect(priceRows(orderedTime(on(blocks, 2, '10:30'), order))).toEqual([
        { userRole: 1, priceName: '访客', priceOnline: 880, priceOffline: 0 },
      ])
    }
    expect(priceRows(orderedTime(on([morning], 0, '10:30'), { ...order, golfOrderUserVOS: [] }))).toEqual([])
  })

  it('what others have taken since it was tapped leaves no time chosen', () => {
    const offer = { ...late, timeBegin: '10:30' }
    expect(tappedTime(on([morning, afternoon], 1), offer).time).toBe('')
    const full = { ...late, list31: [{ timeBegin: '10:30', timeEnd: '11:30', times: [] }] }
    expect(tappedTime(on([morning, full], 1), offer).time).toBe('')
    expect(refreshed(on([morning, late], 1, '10:30'), [morning, full]).time).toBe('')
  })
})
