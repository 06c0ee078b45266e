import { expect, it } from 'vitest'
import { saleClock, shuffled, soldPercent } from './rules'

const now = new Date(2027, 0, 1, 12).getTime()

it.each([
  { left: 30 * 3600 + 5 * 60 + 10, shown: '30:05:09', isOpen: true },
  { left: 3600, shown: '00:59:59', isOpen: true },
  { left: 1, shown: '00:00:00', isOpen: true },
  { left: 0, shown: '00:00:00', isOpen: false },
  { left: -60, shown: '00:00:00', isOpen: false },
])('$left seconds before its end a sale shows $shown', ({ left, shown, isOpen }) => {
  const end = new Date(now + left * 1000).toTimeString().slice(0, 8)
  const day = left > 12 * 3600 ? '2027-01-02' : '2027-01-01'
  const sale = { endTime: `${day} ${end}`, isEnd: 2 }
  const { h, m, s, ...state } = saleClock(sale, now)
  expect([h, m, s].join(':')).toBe(shown)
  expect(state).toEqual({ isOpen, over: isOpen ? '' : '已结束' })
  expect(saleClock({ ...sale, stock: 0 }, now)).toMatchObject({ isOpen: false, over: isOpen ? '已抢光' : '已结束' })
})

it('neither sells nor ends what the backend has not decided', () => {
  expect(saleClock({ endTime: '', isEnd: 0 }, now)).toEqual({ h: '00', m: '00', s: '00', isOpen: false, over: '' })
})

it('counts nothing sold of nothing as 0 %', () => {
  expect([soldPercent({ sales: 0, stock: 0 }), soldPercent({ sales: 2, stock: 1 })]).toEqual([0, 66])
})

it('shuffles only what weighs the same', () => {
  const sales = [{ seckillSort: 1 }, { seckillSort: 3, id: 1 }, { seckillSort: null }, { seckillSort: 3, id: 2 }]
  const chances = [0, 0.9, 0, 0.1]
  expect(shuffled(sales, () => chances.shift()!)).toEqual([sales[3], sales[1], sales[0], sales[2]])
})
