/*
 * Passes orders for combined trips of golf and hotel nights on to the sales functions, and shapes
 * a stored trip for its page. Each answer asks for the user first, and the sales functions get the
 * same user, world and time. Only the detail page reads the order itself, together with its shares
 * and the coupon it was made with.
 */
import type { CombinationCalls } from '@/backend/combination'
import { Refusal, needUser, type Answers } from '../answer'
import { roomOf } from '../world/combinationPrices'
import { bookCombination, findCombination, joinCombination, priceCombination } from '../world/combinationSales'
import { changeCombination, redeemCombination } from '../world/olderCombinations'
import { courtsOf, hotelsOf } from './coupons'
import { stateOf } from './orders'

export const combination: Answers<CombinationCalls> = {
  'user/centre/beforeAddCombinationOrder': (ask, visit) =>
    priceCombination(ask, needUser(visit), visit.world, visit.now),
  'user/centre/addCombinationOrder': (ask, visit) => {
    const now = [needUser(visit), visit.world, visit.now] as const
    // The fields present tell three requests apart. Without combinationUserDTOS it is a
    // redemption; with it, combinationTypeDTOS makes it a change, and its absence a new booking.
    if (!('combinationUserDTOS' in ask)) return redeemCombination(ask, ...now)
    return 'combinationTypeDTOS' in ask ? changeCombination(ask, ...now) : bookCombination(ask, ...now)
  },
  'user/centre/addCombinationUser': ({ orderCode }, visit) => {
    const { id, combination } = joinCombination(orderCode, needUser(visit), visit.world, visit.now)
    return { id, couponSourceId: combination!.packageId || null }
  },
  'user/centre/getCombinationOrder': ({ id }, visit) => {
    const user = needUser(visit)
    const found = visit.world.orders.all.find(order => order.id === Number(id))
    // The page asks by id while findCombination works by code, so the order is looked up in two
    // steps.
    const order = found && findCombination(found.code, visit.world)
    // Whoever placed the order or holds a share in it may see it; others get the same answer as
    // for an unknown id.
    if (!order || (order.userId !== user.id && !order.shares.some(({ userId }) => userId === user.id)))
      throw new Refusal('订单不存在')
    const trip = order.combination!
    const coupon = visit.world.coupons.find(trip.couponOrderId)
    const state = stateOf(order, visit)
    // With no shares this is true. It changes only the name shown for state 2, not the state.
    const isAllPaid = order.shares.every(({ state }) => state === 1)
    // Amounts turn from cents into units here, 128050 becoming 1280.5, and a zero unit price or
    // discount shows as null. payId holds the share's own id once that share has state 1,
    // otherwise 0. The last list names each room type once, however many items use it.
    return {
      id: order.id,
      name: order.name,
      endDate: trip.endDate,
      couponId: coupon?.kindId ?? null,
      couponOrderId: trip.couponOrderId,
      oldCouponId: coupon?.kindId ?? null,
      orderCode: order.code,
      golfList: courtsOf(trip, visit),
      hotelList: hotelsOf(trip, visit),
      golfCount: trip.rounds,
      hotelCount: trip.nights,
      state,
      // Once nobody owes anything, the journey waits for the service.
      stateName: { 1: '待付款', 2: isAllPaid ? '待确认' : '已支付', 5: '已确认', 6: '已完成', 7: '已关闭' }[state],
      userId: order.userId,
      roomPrice: order.cents / 100,
      realPrice: trip.unit ? trip.unit / 100 : null,
      userRemark: order.remark,
      combinationInfoDTOS: trip.items,
      combinationUserVOS: order.shares.map(share => ({
        id: share.id,
        userId: share.userId || null,
        userName: share.name,
        realName: share.realName || null,
        couponId: share.couponId || null,
        couponName: share.couponName,
        couponMoney: share.off ? share.off / 100 : null,
        isShareRoom: share.single ? 0 : 1,
        isBigBed: share.bigBed ? 1 : 0,
        englishSurname: share.englishSurname ?? null,
        englishName: share.englishName ?? null,
        payId: share.state === 1 ? share.id : 0,
      })),
      combinationTypeVOS: [...new Set(trip.items.flatMap(({ type, useId }) => (type === 2 ? Number(useId) : [])))].map(
        hotelTypeId => ({ hotelTypeId, name: roomOf(visit.world, hotelTypeId)?.name ?? '' }),
      ),
    }
  },
}
