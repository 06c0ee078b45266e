import type { GolfCost, NewGolfOrder } from '@/backend/golfOrder'
import type { Player } from './players'
import { totals } from './prices'
import type { TeeTime } from './teeTimes'

/** What an order is made of. */
export interface Ordered {
  subId: number | string
  subName: string
  teeTime: TeeTime
  showBigTitle: string
  showSmallTitle: string
  remark: string
  userList: Player[]
  orderCode: string
  merchant: { merchantId: number; merchantName: string }
}

function costOf({ checkPay, userId, name, realName, wxCode, coupons, priceInfo, share }: Player): GolfCost {
  const who: GolfCost = {
    isPay: checkPay ? 1 : 0,
    childOrderId: share?.childOrderId ?? 0,
    userId,
    userName: name,
    realName: realName || undefined,
    wxCode: wxCode || undefined,
  }
  if (!checkPay || !priceInfo) return who
  const { priceOnline, priceOffline, specialPrice, userRole, priceName } = priceInfo
  const couponIds = coupons.length ? coupons.map(({ couponId }) => couponId) : undefined
  return { ...who, couponIds, priceOnline, priceOffline, specialPrice, userRole, priceName }
}

export function orderBody(order: Ordered): NewGolfOrder {
  const { totalPriceOnline, totalPriceOffline, specialPrice } = totals(order.userList)
  return {
    golfId: order.subId,
    name: order.subName,
    reserveDate: order.teeTime.date,
    reserveTime: order.teeTime.time,
    linkMan: '',
    phone: '',
    remark: order.remark,
    golfCostDTOS: order.userList.map(costOf),
    showPic: '',
    ...order.merchant,
    bigTitle: order.showBigTitle,
    title: order.showSmallTitle,
    totalPriceOnline,
    totalPriceOffline,
    totalSpecialPrice: specialPrice,
    priceIndex: order.teeTime.priceIndex,
    orderCode: order.orderCode || undefined,
  }
}
