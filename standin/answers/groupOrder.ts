/*
 * Answers the calls for group orders: costs, full reductions, caddies, removing a player and
 * booking. Requests are turned into numbers here and the work is left to world.groupOrders.
 */
import type { GroupOrderCalls } from '@/backend/groupOrder'
import { Refusal, needUser, paged, type Answers } from '../answer'

export const groupOrder: Answers<GroupOrderCalls> = {
  'search/golf/getGolfCost': ({ stockId, gradeId, couponId }, visit) => {
    // The stockId is an order's id, which is what orderInfo sends under that name.
    const order = visit.world.golfOrders.find({ id: stockId })
    if (!order) throw new Refusal('球位不存在')
    const coupon = couponId ? Number(couponId) : undefined
    // A missing, zero or unreadable grade counts as 1, while a missing coupon is passed as
    // undefined rather than 0.
    return visit.world.groupOrders.cost(order, Number(gradeId) || 1, coupon, needUser(visit))
  },
  'search/golf/getFullReduction': ({ full }, { world }) => world.groupOrders.offersFor(Number(full)),
  'search/golf/getGolfCaddieList': (ask, { world }) => paged(world.groupOrders.caddiesOf(Number(ask.golfId)), ask),
  'search/golf/addGolfCaddie': ({ golfId, code, name, sex }, visit) => {
    needUser(visit)
    visit.world.groupOrders.addCaddie(Number(golfId), { code, name, sex: Number(sex) })
    return null
  },
  'user/centre/deleteUser': ({ id }, visit) => {
    visit.world.groupOrders.remove(Number(id), needUser(visit))
    return null
  },
  'search/golf/addGolfOrder': (ask, visit) => visit.world.groupOrders.book(ask, needUser(visit)),
}
