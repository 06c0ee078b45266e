import { describe, expect, it } from 'vitest'
import type { UsableEntry } from '@/backend/setMeal'
import type { ItineraryItem, SetMealOrderUser } from '@/backend/setMealOrder'
import { aSlot } from '@/rules/setMeal/slots'
import {
  cancellationTerms,
  choiceFor,
  rateSurcharge,
  rechecked,
  withRoom,
  withStart,
  withSurcharges,
  withTeeTime,
} from './changes'
import { sheetDays, startOf, stripAnchor, tripOptions, type Plan } from './plan'
import { planPrice, pricedPlan } from './price'
import { tripRefusal } from './refusal'
import { sameRate } from './rooms'

const golf = (id: number, ...days: (1 | 2 | 3)[]) => ({
  id,
  name: `球场${id}`,
  ...Object.fromEntries(
    days.flatMap(day => [
      [`day${day}`, `2027-01-0${day}`],
      [`day${day}time`, '08:00'],
      [`day${day}price`, day * 100],
    ]),
  ),
})
const hotel = {
  type: 2 as const,
  id: 7,
  name: '酒店',
  checkInDate: '2027-01-01',
  price: 400,
  checkInDate2: '2027-01-02',
  price2: 500,
}
const dates = { type: 3 as const, firstDate: '2027-01-01', secondDate: '2027-01-02' }
const start = (firstDate: string, price = 690) => ({ firstDate, firstDateWeek: '星期五', secondDate: '', price })
const options = (...entries: UsableEntry[]) => tripOptions({ usableJson: JSON.stringify(entries) }, '2026-12-29')!
const shape = ({ list }: Plan) =>
  list.map(items => items.map(({ infoId, type, id, day, price }) => [infoId, type, id, day?.slice(8), price].join(' ')))

describe('the first plan', () => {
  it.each<{ rule: string; entries: UsableEntry[]; days: string[][] }>([
    {
      rule: 'takes what stands on its days, rounds first',
      entries: [
        { type: 1, list: [golf(1, 1, 3)] },
        hotel,
        { type: 1, list: [golf(2, 2)] },
        { ...dates, thirdDate: '2027-01-03' },
      ],
      days: [['1 1 1 01 100', '2 2 7 01 400'], ['3 1 2 02 200', '4 2 7 02 500'], ['5 1 1 03 300']],
    },
    {
      rule: 'has no third day unasked',
      entries: [{ type: 1, list: [golf(1, 1, 3)] }, dates],
      days: [['1 1 1 01 100']],
    },
    { rule: 'leaves no empty day', entries: [{ type: 1, list: [golf(1, 2)] }, dates], days: [['1 1 1 02 200']] },
    {
      rule: 'follows the last dates',
      entries: [{ type: 1, list: [golf(1, 1)] }, { ...dates, firstDate: '2027-01-09' }, dates],
      days: [['1 1 1 01 100']],
    },
    { rule: 'is empty without dates', entries: [{ type: 1, list: [golf(1, 1)] }], days: [] },
  ])('$rule', ({ entries, days }) => expect(shape(options(...entries).plan)).toEqual(days))

  it('is nothing when the text is damaged', () => {
    expect([tripOptions({ usableJson: '[{' }), tripOptions({ usableJson: '{}' })]).toEqual([undefined, undefined])
    expect(options({ type: 4, list: [{ ...start('2027-01-01'), firstDateWeek: '' }] })).toBeUndefined()
    expect(tripOptions({})?.plan).toEqual({ list: [] })
  })
})

it('scrolls the strip to the day before the start, and offers 59 days', () => {
  const days = ['2026-12-30', '2026-12-31', '2027-01-01'].map(day => start(day))
  const { calendar, plan } = options({ type: 1, list: [golf(1, 1)] }, dates, { type: 4, list: days })
  expect([startOf(plan), stripAnchor(calendar, plan), stripAnchor(calendar.slice(2), plan)]).toEqual([
    '2027-01-01',
    'id_1',
    'id_0',
  ])
  expect([calendar[0].showDate, calendar[0].showWeek]).toEqual(['12-30', '周五'])
  const sheet = sheetDays(calendar, '2026-12-31')
  expect([sheet.length, sheet[0], sheet[1].off, sheet[58].date]).toEqual([
    59,
    { date: '2027-01-01', price: 690, off: false },
    true,
    '2027-02-28',
  ])
})

it('offers no day that has passed since the package was written, and starts on the next one', () => {
  const days = ['2027-01-01', '2027-01-05'].map(day => ({ ...start(day), secondDate: '2027-01-06' }))
  const entries = [{ type: 1, list: [golf(1, 1, 2)] }, dates, { type: 4, list: days }]
  const { calendar, plan } = tripOptions({ usableJson: JSON.stringify(entries) }, '2027-01-01')!
  expect([calendar.map(({ firstDate }) => firstDate), startOf(plan)]).toEqual([['2027-01-05'], '2027-01-05'])
})

it('finds the rate that was chosen among those with the same board', () => {
  const rates = [
    { boardName: '含双早', net: 560 },
    { boardName: '无早', net: 480 },
    { boardName: '含双早', net: 490 },
    { boardName: '含双早', net: 0 },
  ]
  const found = (boardName: string, price: number) => sameRate({ type: 2, boardName, price }, rates)?.net
  expect([found('含双早', 200), found('含双早', 560), found('含晚餐', 480)]).toEqual([490, 560, undefined])
})

const item = (type: number, price: number, more: Partial<ItineraryItem> = {}): ItineraryItem => ({
  type,
  price,
  ...more,
})

it.each([
  {
    rule: 'rounds in full, a night at 105/110 of its half',
    items: [item(1, 200), item(1, 300), item(2, 400)],
    one: 690,
    alone: 200,
  },
  {
    rule: 'half of the margin off, and a half ten upwards',
    items: [item(1, 500), item(2, 400, { profitPrice: 100 })],
    one: 680,
    alone: 200,
  },
  { rule: 'below a half ten downwards', items: [item(1, 844.9)], one: 840, alone: 0 },
  { rule: 'a room alone to the cent', items: [item(2, 99.99)], one: 50, alone: 50 },
])('a trip costs $rule', ({ items, one, alone }) => {
  const plan = pricedPlan({ list: [items] }, one)
  expect([plan.oneTotalPrice, plan.halfRoomPrice]).toEqual([one, alone])
  expect(planPrice(plan).share).toBe(one * 100)
})

const round = (infoId: number, day: string) => item(1, 200, { infoId, id: infoId, day, dayTime: '08:00', isOk: true })
const night = (infoId: number, day: string) => item(2, 400, { infoId, id: 7, day, isOk: true, profitPrice: 40 })
const three: Plan = {
  firstDate: '2027-01-01',
  thirdDate: '2027-01-03',
  list: [[round(1, '2027-01-01'), night(2, '2027-01-01')], [round(3, '2027-01-02')], [round(4, '2027-01-03')]],
}
const offer = (payPrice: number, offLinePay = 0) => ({
  payPrice,
  offLinePay,
  stockId: 5,
  bigTitle: '上午场',
  title: '果岭',
})
const state = ({ list }: Plan) =>
  list.map(items => items.map(({ day, isOk }) => `${day?.slice(5)} ${isOk ? 'ok' : '-'}`))

describe('a plan that is changed', () => {
  it('moves to another start, also when the entry forgets the third day', () => {
    const moved = withStart(three, { ...start('2027-02-28'), secondDate: '2027-03-01' })
    expect(state(moved)).toEqual([['02-28 -', '02-28 -'], ['03-01 -'], ['03-02 -']])
    expect(moved.list[0][0].week).toBe('周日')
  })

  it.each([
    {
      rule: 'takes a tee time',
      offers: [offer(250), offer(99, 1), offer(0)],
      day: '2027-01-02',
      refusal: '',
      price: 250,
      all: [['01-01 ok', '01-01 ok'], ['01-02 ok'], ['01-03 ok']],
    },
    {
      rule: 'takes the other days along',
      offers: [offer(250)],
      day: '2027-01-09',
      refusal: '',
      price: 250,
      all: [['01-08 -', '01-08 -'], ['01-09 ok'], ['01-10 -']],
    },
    {
      rule: 'stays when nothing is paid online',
      offers: [offer(250, 1)],
      day: '2027-01-09',
      refusal: '此时段已售罄，请选择其他时间',
      price: 200,
      all: state(three),
    },
    {
      rule: 'stays when several sell it',
      offers: [offer(250), offer(260)],
      day: '2027-01-09',
      refusal: '球位紧张，请选择其他时间或联系客服',
      price: 200,
      all: state(three),
    },
  ])('$rule', ({ offers, day, refusal, price, all }) => {
    const choice = { ...choiceFor(three.list[1][0]), day, dayTime: '09:00' }
    const answer = withTeeTime(three, choice, offers, [{ id: 3, name: '球场3' }])
    expect([answer.refusal, answer.plan.list[1][0].price, state(answer.plan)]).toEqual([refusal, price, all])
  })

  it('takes a room with its own margin', () => {
    const { list } = withRoom(
      three,
      choiceFor(three.list[0][1]),
      { id: 1, type: '双床房' },
      { boardName: '含双早', net: 480 },
      [hotel],
    )
    expect(list[0][1]).toMatchObject({ name: '酒店', price: 480, roomTitle: '双床房', boardName: '含双早', isOk: true })
    expect(list[0][1].profitPrice).toBeUndefined()
  })

  it('believes a price only for the day and time that it was asked for', () => {
    const waiting = withStart(three, { ...start('2027-02-01'), secondDate: '2027-02-02' })
    const [[asked]] = waiting.list
    const later = withStart(waiting, { ...start('2027-02-05'), secondDate: '2027-02-06' })
    expect(rechecked(later, asked, [])).toEqual({ plan: later, refusal: '' })
    expect(rechecked(waiting, asked, [offer(300)]).plan.list[0][0]).toMatchObject({ price: 300, isOk: true })
    expect(rechecked(waiting, asked, []).refusal).toBe('2027-02-01 08:00球位售罄，请重新选择')
  })
})

it('says what a time or a room costs more than the cheapest', () => {
  const times = [800, 900, 850].map(price => ({ date: '', price }))
  expect(withSurcharges(times).map(({ showPrice }) => showPrice)).toEqual([0, 100, 50])
  expect(withSurcharges([{ date: '', price: 0 }])[0].showPrice).toBe(0)
  const rate = { boardName: '', net: 480.5 }
  expect(rateSurcharge(rate, [{ list: [rate] }, {}, { list: [{ boardName: '', net: 420.2 }] }])).toBe(60.3)
  expect(cancellationTerms([{ isOver: 1 }])).toEqual(['不可退改'])
  expect(cancellationTerms([{ cancellTxt: '可退' }, { from: '周五', amount: 90 }])).toEqual([
    '(1)可退',
    '(2)周五后取消酒店扣 ￥90',
  ])
})

describe('an order lacks', () => {
  const open: Plan = { list: [[{ type: 1 }], [{ type: 2 }, { type: 2, isOk: true }]] }
  const alone = { isShareRoom: 0 }
  const named = { checkPay: 1, realName: '陈志远' }
  it.each<{ what: string; slots: SetMealOrderUser[]; text: string | undefined; plan?: Plan }>([
    { what: 'days', slots: [{}], text: '请选择出行日期', plan: { list: [] } },
    {
      what: 'names',
      slots: [
        { checkPay: 1, isSelf: 1 },
        { checkPay: 1, userName: '通知球友' },
        { checkPay: 1, userName: '林晓' },
      ],
      text: '您本人尚未录入证件名\r\n第2位球友尚未录入证件名\r\n第3位球友林晓尚未录入证件名\r\n请输入',
    },
    { what: 'somebody who pays', slots: [named, { userName: '通知球友' }], text: '您有1位匿名球友需要您支付' },
    { what: 'a single room', slots: [named], text: '单人入住请选择单房，或者邀请球友拼房' },
    { what: 'somebody to share with', slots: [named, {}, {}], text: '拼房人数不足，请再选择一位单房或再邀请一位球友' },
    { what: 'no room for who was refunded', slots: [named, {}, { payState: 2 }], text: undefined, plan: three },
    { what: 'checked items', slots: [named, {}, alone], text: '第1天的开球时间,\r\n第2天的入住房型,\r\n请点击确认' },
    { what: 'nothing', slots: [{ ...named, ...alone }], text: undefined, plan: three },
  ])('$what', ({ slots, text, plan = open }) => expect(tripRefusal(slots.map(aSlot), plan)?.text).toBe(text))
})
