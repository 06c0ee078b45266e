import { expect, it } from 'vitest'
import type { GolfTtime, PriceRow } from '@/backend/golfOrder'
import { couponPrice } from '@/rules/couponPrice'
import {
  courseEntries,
  dearest,
  entryPage,
  firstOrder,
  footPrice,
  greenCare,
  mostCashBack,
  priceKind,
  readScene,
  sections,
  shownDay,
  isFull,
  teeTimeCards,
} from './rules'

const row = (priceOnline: number, priceOffline = 0, userRole = 1): PriceRow => ({
  userRole,
  priceName: '访客',
  priceOnline,
  priceOffline,
})
const block = (...list32: PriceRow[]): GolfTtime => ({ remark: '上午场', title: '果岭', list31: [], list32 })

it.each([
  { day: '2027-01-03', month: '一月', shown: [3, '周日', false] },
  { day: '2027-11-30', month: '十一月', shown: [30, '周二', true] },
  { day: '2027-01-02', workday: 1 as const, month: '一月', shown: [2, '周六', true] },
])('a day is read in the own zone: $day', ({ day, month, workday, shown }) => {
  const entry = shownDay({ date: day, price: 680, workday })
  expect([entry.day, entry.week, entry.workday]).toEqual(shown)
  expect(entry.month).toBe(month)
})

it('a forecast needs an icon; its parts may be missing', () => {
  expect(shownDay({ date: '2027-01-03', price: 1, textDay: '晴', tempMax: 0 }).weather).toBeUndefined()
  expect(shownDay({ date: '2027-01-03', price: 1, iconDay: 'a', textDay: '晴', tempMax: 0 }).weather?.text).toBe('晴0℃')
  expect(shownDay({ date: '2027-01-03', price: 1, iconDay: 'a' }).weather?.text).toBe('')
})

it('every window is a card with its place in the backend’s lists, also when a block has none', () => {
  const window = (timeBegin: string) => ({ timeBegin, timeEnd: '10:00', times: [] })
  const blocks = [
    { ...block(row(1)), list31: null },
    { ...block(row(1), row(0, 2)), list31: [window('09:00'), window('07:00')] },
  ]
  expect(teeTimeCards(blocks).map(card => [card.index, card.index31, card.window.timeBegin])).toEqual([
    [1, 0, '09:00'],
    [1, 1, '07:00'],
  ])
})

it('calls a day full when every start is taken, and not while starts are unknown', () => {
  const day = (...times: (string[] | null)[]): GolfTtime[] => [
    { ...block(row(1)), list31: times.map(some => ({ timeBegin: '07:00', timeEnd: '10:00', times: some })) },
  ]
  expect([day([], []), day([], ['07:10']), day([], null), day()].map(isFull)).toEqual([true, false, false, false])
})

it.each([
  { rule: 'paid online', price: row(680), kind: 'online' },
  { rule: 'free', price: row(0), kind: 'online' },
  { rule: 'paid at the club', price: row(0, 380), kind: 'atClub' },
  { rule: 'a fee now, the rest at the club', price: row(100, 380), kind: 'fee' },
])('$rule', ({ price, kind }) => expect(priceKind(price)).toBe(kind))

it.each([
  { rule: 'the dearest row counts', rows: [row(680), row(980), row(0, 5000)], coupon: 50, paid: 0, back: 930 },
  { rule: 'no more than 20000', rows: [row(25000)], coupon: 50, paid: 0, back: 20000 },
  { rule: 'nothing when the coupon covers it', rows: [row(40)], coupon: 50, paid: 0, back: 0 },
  { rule: 'nothing after the first order', rows: [row(680)], coupon: 0, paid: 1, back: 0 },
  { rule: 'nothing at the club', rows: [row(0, 380)], coupon: 0, paid: 0, back: 0 },
])('what comes back: $rule', ({ rows, coupon, paid, back }) =>
  expect(couponPrice(dearest(block(...rows)), coupon, paid, mostCashBack).cashBack).toBe(back),
)

it.each([
  { rule: 'no blocks', blocks: [], foot: { amount: '--' }, first: undefined },
  { rule: 'a block without prices', blocks: [block()], foot: { amount: '--' }, first: undefined },
  {
    rule: 'online',
    blocks: [block(row(680))],
    foot: { amount: 630, note: '预估到手价' },
    first: { price: 680, reduced: 630 },
  },
  { rule: 'at the club', blocks: [block(row(0, 380))], foot: { amount: 380, note: '球会现付' }, first: undefined },
  { rule: 'cheap', blocks: [block(row(50))], foot: { amount: 0, note: '预估到手价' }, first: undefined },
])('the first price of the day: $rule', ({ blocks, foot, first }) => {
  expect(footPrice(blocks, 50)).toEqual(foot)
  expect(firstOrder(blocks, 0)).toEqual(first)
})

it.each([
  [1, 1, '打孔铺沙'],
  [1, 0, '铺沙'],
  [0, 1, '打孔'],
  [null, undefined, '正常'],
])('greens sanded %s, holed %s: %s', (sanded, hole, care) =>
  expect(greenCare({ id: 1, name: '', sanded, hole })).toBe(care),
)

it('sections: a text may be a note and a block of its own; pictures belong to articles', () => {
  const { mustRead, courseNotes } = sections([
    { title: '预订须知', detail: '<p>字</p>', isIndent: 0 },
    { title: '会所介绍与提示', detail: '<p>字</p>' },
    { title: '球道视频', detail: 'HTTPS://a.cn/b.mp4' },
    { title: '球场介绍', detail: '<p>字</p>', picUrl: 'a.png' },
    { title: '会员', detail: null },
  ])
  expect(mustRead.map(({ title, detail }) => [title, detail])).toEqual([
    ['预订须知', '<p>字</p>'],
    ['会所介绍与提示', '<p class="rich-p">字</p>'],
  ])
  expect(courseNotes.map(({ title, isVideo }) => [title, isVideo])).toEqual([
    ['会所介绍与提示', false],
    ['球道视频', true],
  ])
  expect(sections(null).mustRead).toEqual([])
})

it('course entries open the page that they name, else the one of their place', () => {
  const club = { id: 1, name: '', isCollect: 0 }
  const entry = (title: string) => ({ id: 1, golfId: 1, title, picUrl: '' })
  const three = courseEntries(club)
  expect(three.map((_, index) => entryPage(index, three)?.split('/').at(-1))).toEqual([
    'courtOverview',
    'courtStrategy',
    'hotelList',
  ])
  const opened = (...titles: string[]) => {
    const entries = courseEntries({ ...club, details: titles.map(entry) })
    return entries.map((_, index) => entryPage(index, entries)?.split('/').at(-1))
  }
  expect(opened('怎么打', '交通指引1', '住哪里')).toEqual(['courtStrategy', 'hotelList'])
  expect(opened('球会概述', '球道攻略')).toEqual(['courtOverview', 'courtStrategy'])
  expect(opened('一', '二', '三', '四')[3]).toBeUndefined()
})

it.each([
  { scene: 'id%3D12%26invite_code%3DAB', read: { id: '12', invite_code: 'AB' } },
  { scene: 'id=12&id=13', read: { id: '13' } },
  { scene: 'id=%E0%A4%A', read: {} },
  { scene: undefined, read: {} },
])('a scanned code: $scene', ({ scene, read }) => expect(readScene(scene)).toEqual(read))
