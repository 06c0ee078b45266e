import { expect, it, vi } from 'vitest'
import type { Day } from '@/rules/tripDays'
import {
  checkBody,
  extraCosts,
  isSettled,
  missing,
  newOrderCode,
  orderBody,
  priceKey,
  type CombinationForm,
} from './order'
import { aPlayer } from './players'

const course = { id: 11, name: 'A场', startDate: '2027-01-09', startTime: '07:32', stockId: 5 }
const hotel = { id: 4, name: '酒店', startDate: '2027-01-09', checkInTime: '14:00' }
const day = (given: Partial<Day> = {}): Day => ({
  chineseOrdinal: '',
  showCourt: true,
  showHotel: true,
  fixed: '',
  ...given,
})
const coupon = { couponId: 451, couponOrderId: 70020, couponName: '套票', orderCode: 'ZH1' }
const me = aPlayer({
  userId: 1001,
  name: '陈志远',
  realname: '陈志远',
  id: 7,
  couponId: 70020,
  spell: true,
  isBehalf: true,
})
const form = (given: Partial<CombinationForm> = {}): CombinationForm => ({
  type: 0,
  coupon,
  booked: {},
  already: false,
  users: [me],
  days: [day({ course, hotel })],
  userId: 1001,
  ...given,
})

it('lists the night before the round, and players with their coupons', () => {
  expect(checkBody(form())).toEqual({
    combinationInfoDTOS: [
      { type: 2, date: '2027-01-09', time: '14:00', useId: 4, name: '酒店' },
      { type: 1, date: '2027-01-09', time: '07:32:00', useId: 11, stockId: 5, name: 'A场' },
    ],
    combinationUserDTOS: [
      { id: 0, userId: 1001, couponId: 70020, realName: '陈志远', isShareRoom: 1, isBigBed: 0, isBehalf: 1 },
    ],
    couponOrderId: 70020,
    couponId: 451,
    name: '套票',
    orderCode: 'ZH1',
    type: 0,
  })
})

const type = { id: 43, type: '双床房', limit: 2, num: 1 }
it.each([
  { of: 'a room that the list names', hotel: { ...hotel, hotelTypeId: 42, types: [type] }, useId: 42 },
  { of: 'a room that was chosen', hotel: { ...hotel, hotelTypeId: 0, types: [type] }, useId: 43 },
])('books $of', ({ hotel, useId }) =>
  expect(checkBody(form({ days: [day({ hotel })] })).combinationInfoDTOS).toMatchObject([{ useId }]),
)

it('keeps the lines of an existing order, and names nobody for an invited friend', () => {
  const users = [me, aPlayer({ name: '微信邀请' })]
  const lines = checkBody(form({ already: true, users })).combinationUserDTOS
  expect(lines.map(({ id, userId, isShareRoom }) => [id, userId, isShareRoom])).toEqual([
    [7, 1001, 1],
    [0, undefined, 0],
  ])
})

it('orders a package by its own number, with the cash coupon and the names in the passports', () => {
  const abroad = { ...me, couponId: 5, englishSurname: 'CHEN', englishName: 'ZHIYUAN' }
  const packaged = form({ type: 2, booked: { id: 33 }, users: [abroad] })
  const more = { userRemark: '', myPrice: 1040 }
  expect(checkBody(packaged)).toMatchObject({ setmealId: 33, selectCouponId: 5, couponId: 451 })
  const body = orderBody(packaged, more)
  expect(body).toMatchObject({ setmealId: 33, selectCouponId: 5, couponId: 33, myPrice: 1040 })
  expect(body.combinationUserDTOS[0]).toMatchObject({ englishSurname: 'CHEN', englishName: 'ZHIYUAN' })
  expect(orderBody(form(), more)).not.toHaveProperty('couponId')
})

it('asks for a new price when something else than names and beds has changed', () => {
  const key = (changes: object) => priceKey(checkBody(form({ users: [{ ...me, ...changes }] })))
  expect(key({ realname: '陈', isBigBed: true })).toBe(key({}))
  for (const changes of [{ spell: false }, { couponId: 1 }, { isBehalf: false }]) expect(key(changes)).not.toBe(key({}))
})

const friend = aPlayer({ name: '林晓', realname: '林晓' })
it.each([
  { given: { users: [] }, says: '请添加使用人' },
  { given: { users: [me, { ...friend, realname: ' ' }] }, says: '请输入打球人 林晓 的真实姓名' },
  { given: { booked: { countryState: 1 }, users: [friend] }, says: '请输入打球人 林晓 的英文姓' },
  {
    given: { users: [{ ...friend, englishSurname: 'LIN', englishName: 'XIAO' }, friend] },
    says: '请输入打球人 林晓 的英文姓',
  },
  {
    given: { booked: { countryState: 1 }, users: [{ ...friend, englishSurname: 'LIN' }] },
    says: '请输入打球人 林晓 的英文名',
  },
  { given: { days: [day({ course, hotel }), day({ hotel })] }, says: '请选择第2天的择球场' },
  { given: { days: [day({ course })] }, says: '请选择第1天的酒店' },
  { given: { days: [day({ course, showHotel: false })] }, says: undefined },
])('says $says', ({ given, says }) => expect(missing(form(given))).toBe(says))

it.each([
  { state: 1, stateName: '待付款', settled: false },
  { state: 2, stateName: '待支付', settled: false },
  { state: 2, stateName: '已支付', settled: true },
  { state: 5, stateName: '', settled: true },
])('state $state $stateName', ({ settled, ...order }) => expect(isSettled(order)).toBe(settled))

it('makes codes of the time and a number that runs on', () => {
  const now = new Date(2024, 2, 5, 14, 7, 9, 42)
  vi.spyOn(Math, 'random').mockReturnValue(0.99985)
  const codes = [newOrderCode(now), newOrderCode(now), newOrderCode(now)]
  expect(codes).toEqual(['9999', '0001', '0002'].map(number => `ZH240305140709042${number}`))
})

it('names what the amount holds besides the package', () => {
  const surcharge = { type: 2 as const, useId: 4, date: '', onePrice: 280, extraPrice: 60 }
  const costs = [{ hotel: surcharge }, { hotel: { ...surcharge, extraPrice: 0 } }]
  const sharing = { ...friend, spell: true }
  expect(extraCosts(costs, [me])).toBe('含假日差￥60')
  expect(extraCosts(costs, [me], me)).toBe('含假日差￥60、单房差￥560')
  expect(extraCosts(costs, [me, sharing], sharing)).toBe('含每人假日差￥60、单住单房差￥560')
  expect(extraCosts([{}], [me])).toBe('')
})
