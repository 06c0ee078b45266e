import type { CombinationOrderUser, OrderChange } from '@/backend/combination'
import type { Id } from '@/rules/ids'
import { times } from '@/rules/money'
import type { BookedCoupon, ChosenHotel, Day } from '@/rules/tripDays'

export interface Player {
  key: number
  /** The line in the order, else 0. */
  id: number
  userId: Id
  name: string
  /** As in the identity card, for the hotel. */
  realname: string
  couponId: Id
  /** Came with a coupon: another one can't be chosen. */
  disabled: boolean
}

/** The players of an order, each with the name and the coupon that he has been given on the page. */
export const playersOf = (users: CombinationOrderUser[] | null | undefined, onPage: Player[] = []): Player[] =>
  (users ?? []).map(({ id, userId, userName, realName, couponId }, key) => {
    const mine = onPage.find(player => player.id > 0 && player.id === Number(id))
    return {
      key,
      id: Number(id) || 0,
      userId,
      name: userName ?? '',
      realname: mine?.realname || (realName ?? ''),
      couponId: couponId || mine?.couponId,
      disabled: Boolean(couponId),
    }
  })

/** Yuan for the places in the rooms that nobody fills, at the dearest price; nothing for rooms of unknown size. */
export function emptyPlaces(rooms: ChosenHotel['types'], players: number): number | undefined {
  if (!rooms?.length || rooms.some(({ limit }) => !limit)) return undefined
  const places = rooms.reduce((sum, { limit, num }) => sum + (limit ?? 0) * (num || 1), 0)
  const dearest = Math.max(0, ...rooms.map(({ roomPrice }) => Number(roomPrice) || 0))
  return times(dearest, Math.max(0, places - players))
}

/** The order as it is sent. */
export const changedOrder = (
  coupon: BookedCoupon,
  users: Player[],
  rounds: Day[],
  hotel: ChosenHotel,
  roomPrice: number,
): OrderChange => ({
  combinationInfoDTOS: [
    ...rounds.flatMap(({ course }) =>
      course
        ? {
            date: course.startDate,
            time: `${course.startTime}:00`,
            useId: course.id,
            stockId: course.stockId,
            type: 1 as const,
            name: course.name,
          }
        : [],
    ),
    { date: hotel.startDate, time: hotel.checkOutTime, useId: hotel.id, type: 2, name: hotel.name },
  ],
  combinationTypeDTOS: (hotel.types ?? []).map(({ id: hotelTypeId, num, type: name }) => ({ hotelTypeId, num, name })),
  combinationUserDTOS: users.map(({ couponId, realname: realName, userId, id }) => ({
    couponId: couponId ?? undefined,
    realName,
    userId: userId ?? undefined,
    id,
  })),
  couponOrderId: coupon.couponOrderId,
  name: coupon.couponName,
  orderCode: coupon.orderCode,
  roomPrice,
})
