import type { CouponId, GolfCoupon, PriceRow } from '@/backend/golfOrder'
import { hasId, sameId } from '@/rules/ids'
import { minus, sum } from '@/rules/money'

/** Coupons of one kind, shown as one card. It is named by the `couponId` of the first. */
export interface CouponGroup extends GolfCoupon {
  num: number
  ids: CouponId[]
  overlayUse: boolean
  canUse: boolean
  selected: boolean
  pic: string
  tip1: string
  tip2?: string
  tip3?: string
  tip4?: string
}

/** A line of what was chosen; all stackable coupons share one. */
export interface ChosenLine {
  couponName: string
  overlayUse: boolean
  selectNum: number
  allNum: number
  money: number
}

/** Gifts of a hotel add up with each other and with one other coupon. */
export const overlayUse = ({ sourceId }: GolfCoupon) => [1, 2].includes(Number(sourceId))

const isCountCard = ({ type }: GolfCoupon) => Number(type) === 2
const has = (coupons: GolfCoupon[], id: CouponId) => coupons.some(({ couponId }) => sameId(couponId, id))
const without = (coupons: GolfCoupon[], id: CouponId) => coupons.filter(({ couponId }) => !sameId(couponId, id))

/** What coupons are worth on a price: a count card covers it, the others never give money back. */
export const discount = ({ priceOnline }: PriceRow, coupons: GolfCoupon[]) =>
  Math.min(priceOnline, sum(...coupons.map(coupon => (isCountCard(coupon) ? priceOnline : coupon.money))))

export const isCovered = (row: PriceRow, coupons: GolfCoupon[]) => minus(row.priceOnline, discount(row, coupons)) <= 0

function cardOf(coupon: GolfCoupon) {
  const source = Number(coupon.sourceId)
  const everywhere = '所有球场/酒店/套票适用'
  if (overlayUse(coupon)) {
    const tip1 = `预订${coupon.hotelName ?? ''}赠送`
    return { pic: 'c3.png', tip1, tip2: '所有球场适用', tip3: '可叠加', tip4: '(可叠加)' }
  }
  if (source === 171) return { pic: 'c1.png', tip1: everywhere, tip2: '全平台通用券' }
  if (source === 194 || (source >= 196 && source <= 200)) return { pic: 'c2.png', tip1: everywhere, tip2: '全额返福利' }
  return { pic: 'c4.png', tip1: '指定球场适用' }
}

/** The cards for a player who has chosen some of the coupons already. */
export function couponGroups(offered: GolfCoupon[], chosen: GolfCoupon[]): CouponGroup[] {
  const groups = new Map<string, CouponGroup>()
  const alone = chosen.some(coupon => !overlayUse(coupon))
  for (const coupon of offered) {
    const selected = has(chosen, coupon.couponId)
    const kind = JSON.stringify([coupon.sourceId, coupon.hotelName, coupon.money])
    const group = groups.get(kind)
    if (group) {
      group.ids.push(coupon.couponId)
      group.num++
      // Whichever of them was taken, the card is.
      if (selected) group.selected = group.canUse = true
      continue
    }
    groups.set(kind, {
      ...coupon,
      ...cardOf(coupon),
      num: 1,
      ids: [coupon.couponId],
      overlayUse: overlayUse(coupon),
      canUse: selected || overlayUse(coupon) || !alone,
      selected,
    })
  }
  return [...groups.values()]
}

export function chosenLines(row: PriceRow, offered: GolfCoupon[], chosen: GolfCoupon[]): ChosenLine[] {
  const stack = chosen.filter(overlayUse)
  return chosen
    .filter(coupon => !overlayUse(coupon) || coupon === stack[0])
    .map(coupon => {
      const together = overlayUse(coupon) ? stack : [coupon]
      return {
        couponName: coupon.couponName,
        overlayUse: overlayUse(coupon),
        selectNum: together.length,
        allNum: overlayUse(coupon) ? offered.filter(overlayUse).length : 1,
        money: together.some(isCountCard) ? row.priceOnline : sum(...together.map(({ money }) => money)),
      }
    })
}

/** A tap on a card takes its first coupon, or gives back all that were taken of it. */
export function toggled(offered: GolfCoupon[], chosen: GolfCoupon[], { ids }: Pick<CouponGroup, 'ids'>) {
  const others = chosen.filter(({ couponId }) => !hasId(ids, couponId))
  if (others.length < chosen.length) return others
  return [...chosen, ...offered.filter(({ couponId }) => sameId(couponId, ids[0]))]
}

export function oneMore(offered: GolfCoupon[], chosen: GolfCoupon[]) {
  const next = offered.find(coupon => overlayUse(coupon) && !has(chosen, coupon.couponId))
  return next ? [...chosen, next] : chosen
}

export function oneFewer(chosen: GolfCoupon[]) {
  const last = chosen.filter(overlayUse).at(-1)
  return last ? without(chosen, last.couponId) : chosen
}
