import type { QuickPick } from '@/backend/golfOrder'
import type { SetMealInfo } from '@/backend/setMeal'
import type { SetMealCoupon, SetMealOrderUser } from '@/backend/setMealOrder'
import { sameId } from '../ids'
import { invitedPlace, isInvited, type Link } from '../invitedPlace'
import { cents, isPriced, minus } from '../money'

/**
 * The players of a package order, one slot a share. Functions take the list and give a new one; amounts of a slot are
 * yuan, as the backend has them, and reckoned in cents. After each change, `priced` brings all of them up to date.
 */
export interface Slot extends SetMealOrderUser {
  /** Names the slot while others come and go around it. Not sent. */
  key: number
}

/** What a share costs, in cents. */
export interface SharePrice {
  share: number
  /** Only trips with rooms have it: what a room alone adds. */
  alone?: number
}

let made = 0
export const aSlot = (given: SetMealOrderUser): Slot => ({ ...given, key: ++made })

export const placeholder = '通知球友'
export const invited = '微信邀请'
/** Nobody has to pay for a place yet, or everything about it is settled. */
export const isOpen = ({ payState }: SetMealOrderUser) => !payState
/** Refunded and closed places are nobody's any more, whose name they may bear. */
export const isHeld = ({ payState }: SetMealOrderUser) => Number(payState ?? 0) < 2
export const nameOf = ({ realName, userName }: SetMealOrderUser) => realName || userName || ''
/** "" when the place belongs to nobody in particular. */
export const ownName = (slot: SetMealOrderUser) => ([placeholder, invited].includes(nameOf(slot)) ? '' : nameOf(slot))

const isFree = ({ userId }: SetMealOrderUser) => !userId
/** Nobody has been asked for this place yet: it is the next one to be given away. */
const isNameless = (slot: SetMealOrderUser) => isOpen(slot) && isFree(slot) && !slot.wxCode
const isSamePlace = (mine: Slot, saved: SetMealOrderUser, isSent: boolean) =>
  mine.childOrderId
    ? mine.childOrderId === saved.childOrderId
    : isHeld(saved) &&
      (sameId(mine.userId, saved.userId) ||
        (mine.wxCode ? mine.wxCode === saved.wxCode : isSent && isFree(mine) && isFree(saved)))

/**
 * The order's slots, each with what has been chosen for it on the page, unless it is settled or somebody else's by now.
 * Behind them stand those that the order does not know yet; after `isSent` it knows them all. Whom somebody wanted to
 * pay for when he sent the order says nothing about who has opened it now.
 */
export function loadedSlots(saved: SetMealOrderUser[] | null | undefined, onPage: Slot[] = [], isSent = false): Slot[] {
  const left = [...onPage]
  const known = (saved ?? []).map(({ checkPay: _, ...slot }) => {
    const index = left.findIndex(mine => isSamePlace(mine, slot, isSent))
    if (index < 0) return aSlot(slot)
    const [mine] = left.splice(index, 1)
    const isMine = isOpen(slot) && (sameId(mine.userId, slot.userId) || (isFree(mine) && isFree(slot)))
    const { childOrderId, payState, payStateTxt } = slot
    return isMine ? { ...slot, ...mine, childOrderId, payState, payStateTxt } : { ...slot, key: mine.key }
  })
  return [...known, ...(isSent ? [] : left.filter(({ childOrderId }) => !childOrderId))]
}

const identity = ({ userId, name, realName, headPortrait, isSelf }: QuickPick) => ({
  userId,
  userName: name,
  realName,
  headPortrait,
  isSelf,
})
const paidByUser = { checkPay: 1, hasCouponCanUse: true }

const isOf =
  ({ userId: id }: QuickPick) =>
  ({ userId }: Slot) =>
    sameId(userId, id)
export const hasPlace = (slots: Slot[], user: QuickPick) => slots.some(isOf(user))

/**
 * Gives the user a slot: the free one that he was invited to, else a new one at the end. Whoever sent the invitation
 * does not take it himself. The backend has to hear of a `taken` slot; when it refuses, `withoutClaim` undoes it.
 */
export function withOwnSlot(all: Slot[], me: QuickPick, link: Link) {
  const held = all.filter(isHeld)
  const free = invitedPlace(
    held.filter(({ childOrderId }) => childOrderId),
    me.userId,
    link,
  )
  // Who was refunded begins anew when he is invited again.
  const own = held.find(isOf(me)) ?? (isInvited(me.userId, link) ? undefined : all.find(isOf(me)))
  // He opened the invitation before its order was made, and has got a place of his own meanwhile.
  const isEarly = own && !own.childOrderId && free
  const slots = isEarly ? all.filter(slot => slot !== own) : all
  // He comes back to an order to pay what he owes, unless he has decided otherwise.
  if (own && !isEarly && isOpen(own) && own.checkPay == null)
    return { slots: changed(slots, own, { isSelf: 1, ...paidByUser }) }
  if (own && !isEarly) return { slots }
  if (!free) return { slots: [...slots, aSlot({ ...identity(me), ...paidByUser })] }
  const taken = { ...free, ...identity(me), ...(isOpen(free) ? paidByUser : {}) }
  return { slots: slots.map(slot => (slot === free ? taken : slot)), taken }
}

/**
 * What is left of a form when somebody else has logged in there: the places of the order, and nothing chosen for them.
 */
export const savedOnly = (slots: Slot[]): Slot[] =>
  slots
    .filter(({ childOrderId }) => childOrderId)
    .map(slot => (isOpen(slot) ? { ...slot, ...noCoupon, checkPay: undefined, isSelf: 0 } : { ...slot, isSelf: 0 }))

/** The user pays for these slots and no others, if there are any. */
export const withPaidFor = (slots: Slot[], paid: Slot[]) =>
  paid.length ? slots.map(slot => ({ ...slot, ...(paid.includes(slot) ? paidByUser : { checkPay: 0 }) })) : slots

/** Somebody else was faster: his slot stays his, and the user gets a new one. */
export function withoutClaim(slots: Slot[], taken: Slot, me: QuickPick) {
  const lost = { userName: invited, realName: null, headPortrait: null, isSelf: 0, checkPay: 0, wxCode: null }
  const others = slots.map(slot => (slot.key === taken.key ? { ...slot, ...unpaid, ...lost, userId: 0 } : slot))
  return [...others, aSlot({ ...identity(me), ...paidByUser })]
}

/** Friends who can still be added with a tap. */
export const chips = (friends: QuickPick[], slots: Slot[]) =>
  friends.filter(friend => !hasPlace(slots.filter(isHeld), friend))

/** Places that the backend holds are taken by their invitations only. */
export const nextPlace = (slots: Slot[]) => slots.find(slot => isNameless(slot) && !slot.childOrderId)

/** He takes a place that is nobody's yet, with what was chosen for it. */
export function withFriend(slots: Slot[], friend: QuickPick) {
  const named = { ...identity(friend), name: friend.name }
  const place = nextPlace(slots)
  return place ? changed(slots, place, named) : [...slots, aSlot(named)]
}

type Limits = Pick<SetMealInfo, 'minCount' | 'inventory'>

/** Why there can't be one more; a friend counts like any other. What the order has already is no longer in stock. */
export const fullReason = (slots: Slot[], { inventory }: Limits) =>
  Number(inventory) > 0 && slots.filter(({ childOrderId }) => !childOrderId).length >= Number(inventory)
    ? `库存仅剩${inventory}套，赶紧下单吧！`
    : ''

export const withPlace = (slots: Slot[], headPortrait: string) => [
  ...slots,
  aSlot({ headPortrait, userName: placeholder }),
]

/** Places for anybody, up to `count` in all, that the user pays himself. */
export const withPaidPlaces = (slots: Slot[], count: number, headPortrait: string) => [
  ...slots,
  ...Array.from({ length: Math.max(0, count - slots.length) }, () =>
    aSlot({ headPortrait, userName: placeholder, ...paidByUser }),
  ),
]

/** Why the last one can't go. */
export function lastStaysReason(slots: Slot[], { minCount }: Limits) {
  if (slots.length <= 1) return '至少选择一位打球人'
  if (slots.length <= Number(minCount)) return `特惠套餐${minCount}份起购`
  return slots.at(-1)?.childOrderId ? '剩下的打球人请在订单详情取消或关闭' : ''
}

/** Why a slot can't be deleted. */
export const staysReason = (slots: Slot[], { childOrderId }: Slot) =>
  childOrderId ? '请在订单详情中移除或关闭此球友' : slots.length <= 1 ? '至少选择一位打球人' : ''

export const changed = (slots: Slot[], { key }: Slot, change: SetMealOrderUser) =>
  slots.map(slot => (slot.key === key ? { ...slot, ...change } : slot))

export const noCoupon = { couponOrderId: 0, couponName: '', couponType: null, couponmoney: null, specialPrice: 0 }
const unpaid = { ...noCoupon, checkPay: 0 }

/** The user pays for the slot, or leaves it to its player. */
export const togglePay = (slots: Slot[], slot: Slot) => changed(slots, slot, slot.checkPay ? unpaid : { checkPay: 1 })

export const withCoupon = (slots: Slot[], slot: Slot, coupon: SetMealCoupon | null) =>
  changed(
    slots,
    slot,
    coupon
      ? {
          couponOrderId: coupon.couponId,
          couponName: coupon.couponName,
          couponType: coupon.type,
          couponmoney: coupon.money,
          specialPrice: Number(coupon.money) || 0,
        }
      : noCoupon,
  )

/** No coupon serves two players. */
export const couponsOfOthers = (slots: Slot[], { key }: Slot) =>
  slots.flatMap(slot => (slot.key !== key && slot.couponOrderId ? slot.couponOrderId : []))

/** The place that an invitation leads to keeps the code that it has; one for nobody in particular leads to the next. */
export function withInvitation(slots: Slot[], slot: Slot | undefined, wxCode: string, headPortrait: string) {
  const known = slot ? slots.find(({ key }) => key === slot.key) : slots.find(isNameless)
  if (!known) {
    const added = aSlot({ headPortrait, name: invited, userName: invited, wxCode })
    return { slots: [...slots, added], wxCode }
  }
  // The backend hears of new codes with the order only: without one, a card leads to the next free place of the order.
  const code = known.wxCode || (known.childOrderId ? '' : wxCode)
  const name = Number(known.userId) > 0 ? {} : { userName: invited }
  return { slots: changed(slots, known, { ...name, wxCode: code }), wxCode: code }
}

/** Every open slot at today's price; what is settled stays as it was paid. A coupon pays for no room alone. */
export const priced = (slots: Slot[], { share, alone }: SharePrice): Slot[] =>
  slots.map(slot => {
    const single = alone !== undefined && slot.isShareRoom === 0
    const room = alone === undefined ? {} : { isShareRoom: single ? 0 : 1 }
    if (!isOpen(slot)) return { ...slot, ...room }
    const extra = single ? alone : 0
    const left = Math.max(0, share - cents(slot.specialPrice))
    return { ...slot, ...room, reservePrice: (share + extra) / 100, totalPrice: (left + extra) / 100 }
  })

const isPaidNow = (slot: Slot) => isOpen(slot) && Boolean(slot.checkPay)
export const paidNow = (slots: Slot[]) => slots.filter(isPaidNow)

/** What the user pays now and what his cash coupons take off, in yuan, and whether a friend will pay for himself. */
export function totals(slots: Slot[]) {
  const sum = (some: Slot[], amount: (slot: Slot) => number | null | undefined) =>
    some.reduce((total, slot) => total + cents(amount(slot)), 0) / 100
  const paid = paidNow(slots)
  return {
    totalPrice: sum(paid, ({ totalPrice }) => totalPrice),
    specialPrice: sum(
      paid.filter(({ couponType }) => Number(couponType) === 3),
      ({ specialPrice }) => specialPrice,
    ),
    showAATips: slots.some(({ userId, checkPay, isSelf }) => Boolean(userId) && !checkPay && !isSelf),
  }
}

/** What an order tells about a share that is not paid here and now. */
export function storedLines({ payState, payWay, payUserName, reservePrice, totalPrice, couponName }: SetMealOrderUser) {
  const total = `￥${totalPrice}`
  const off = isPriced(reservePrice) ? minus(reservePrice, totalPrice) : 0
  const fees =
    totalPrice == null ? [] : [total, off > 0 ? `￥${reservePrice} - ￥${off} = ${total}` : total, `已退款${total}`]
  const isSettled = Boolean(payState) && payState !== 3
  return [
    { label: '预订费用', value: payState ? fees[payState] : '', struck: payState === 2 },
    { label: '票券信息', value: couponName },
    { label: payWay === 4 ? '预约人' : '支付人', value: isSettled ? payUserName : '' },
    { label: '付款方式', value: payWay === 4 ? '球会现付' : '' },
  ].filter(({ value }) => value)
}

export const sentSlots = (slots: Slot[]): SetMealOrderUser[] => slots.map(({ key: _, ...slot }) => slot)
