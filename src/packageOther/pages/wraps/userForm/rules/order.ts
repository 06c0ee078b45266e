import type { CombinationAsk, CombinationItem, CombinationPlayer } from '@/backend/combination'
import { twoDigits } from '@/rules/days'
import { sameId, type Id } from '@/rules/ids'
import { sum, type Yuan } from '@/rules/money'
import { roomTypeId, type BookedCoupon, type BookedPackage, type Day, type DaySurcharges } from '@/rules/tripDays'
import type { Player } from './players'

export interface CombinationForm {
  /** 2: a package is booked directly. */
  type: number
  coupon: BookedCoupon
  booked: BookedPackage
  /** The order exists. */
  already: boolean
  users: Player[]
  days: Day[]
  userId: Id
}

/** A night stands before the round of the same day. */
function itemLines(days: Day[]): CombinationItem[] {
  return days.flatMap(({ course, hotel }) => [
    ...(hotel
      ? [
          {
            type: 2 as const,
            date: hotel.startDate,
            time: hotel.checkInTime,
            useId: roomTypeId(hotel),
            name: hotel.name,
          },
        ]
      : []),
    ...(course
      ? [
          {
            type: 1 as const,
            date: course.startDate,
            time: `${course.startTime}:00`,
            useId: course.id,
            stockId: course.stockId,
            name: course.name,
          },
        ]
      : []),
  ])
}

const playerLine = (player: Player, already: boolean): CombinationPlayer => ({
  id: already ? player.id : 0,
  userId: player.userId,
  couponId: player.couponId,
  realName: player.realname,
  isShareRoom: player.spell ? 1 : 0,
  isBigBed: player.isBigBed ? 1 : 0,
  isBehalf: player.isBehalf ? 1 : 0,
})

const body = ({ type, coupon, booked, already, users, days, userId }: CombinationForm) => ({
  combinationInfoDTOS: itemLines(days),
  combinationUserDTOS: users.map(player => playerLine(player, already)),
  couponOrderId: coupon.couponOrderId,
  name: coupon.couponName,
  orderCode: coupon.orderCode,
  type,
  ...(type === 2 && {
    setmealId: booked.id ?? undefined,
    selectCouponId: users.find(user => sameId(user.userId, userId))?.couponId ?? 0,
  }),
})

/** The form as the price check takes it. */
export const checkBody = (form: CombinationForm): CombinationAsk => ({
  ...body(form),
  couponId: form.coupon.couponId,
})

/** The form as it is ordered: with the names in the passports, and a package in place of the coupon. */
export const orderBody = (form: CombinationForm, more: { userRemark: string; myPrice: number }) => ({
  ...body(form),
  ...more,
  combinationUserDTOS: form.users.map(player => ({
    ...playerLine(player, form.already),
    englishSurname: player.englishSurname,
    englishName: player.englishName,
  })),
  ...(form.type === 2 && { couponId: form.booked.id }),
})

/** What a price depends on: neither names nor beds. */
export const priceKey = (body: CombinationAsk) =>
  JSON.stringify(body, (field, value: unknown) => (field === 'realName' || field === 'isBigBed' ? undefined : value))

/** Whether names as in the passport are needed. Orders don't tell the country, only the names that it has made players give. */
export const isAbroad = ({ countryState }: BookedPackage, users: Player[]) =>
  Number(countryState) === 1 || users.some(({ englishSurname }) => englishSurname)

/** What is still missing, in the order of the form. */
export function missing({
  users,
  days,
  booked,
}: Pick<CombinationForm, 'users' | 'days' | 'booked'>): string | undefined {
  if (!users.length) return '请添加使用人'
  const abroad = isAbroad(booked, users)
  for (const { name, realname, englishSurname, englishName } of users) {
    if (!realname.trim()) return `请输入打球人 ${name} 的真实姓名`
    if (abroad && !englishSurname.trim()) return `请输入打球人 ${name} 的英文姓`
    if (abroad && !englishName.trim()) return `请输入打球人 ${name} 的英文名`
  }
  for (const [index, { showCourt, showHotel, course, hotel }] of days.entries()) {
    if (showCourt && !course) return `请选择第${index + 1}天的择球场`
    if (showHotel && !hotel) return `请选择第${index + 1}天的酒店`
  }
  return undefined
}

/**
 * What courses, nights and rooms add for each of these players, as it stands beside the amount: "含假日差￥60、单房差￥280".
 * `alone` would share a room and has no partner.
 */
export function extraCosts(costs: DaySurcharges[], players: Player[], alone?: Player) {
  const each = (of: (day: DaySurcharges) => Yuan) => sum(...costs.map(of))
  const singles = players.filter(player => !player.spell || player === alone).length
  const all = players.length > 1 ? '每人' : ''
  const parts: [string, number][] = [
    [`${all}球差`, each(({ course }) => course?.extraPrice)],
    [`${all}假日差`, each(({ hotel }) => hotel?.extraPrice)],
    [`${singles < players.length ? '单住' : all}单房差`, singles ? each(({ hotel }) => hotel?.onePrice) : 0],
  ]
  const names = parts.flatMap(([name, amount]) => (amount > 0 ? `${name}￥${amount}` : []))
  return names.length ? `含${names.join('、')}` : ''
}

/** Nothing of it can be paid any more. */
export const isSettled = ({ state, stateName }: Pick<BookedCoupon, 'state' | 'stateName'>) =>
  (Number(state) === 2 && stateName === '已支付') || [5, 6, 7].includes(Number(state))

let sequence = -1

/** "ZH", the time to the millisecond and a running number: the app makes the code, so that friends can be invited at once. */
export function newOrderCode(now = new Date()) {
  if (sequence < 0) sequence = Math.floor(Math.random() * 10000)
  sequence = sequence + 1 >= 10000 ? 1 : sequence + 1
  const parts = [now.getFullYear() % 100, now.getMonth() + 1, now.getDate()]
  const time = [...parts, now.getHours(), now.getMinutes(), now.getSeconds()].map(twoDigits).join('')
  return `ZH${time}${String(now.getMilliseconds()).padStart(3, '0')}${String(sequence).padStart(4, '0')}`
}
