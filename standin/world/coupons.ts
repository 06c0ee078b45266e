import type { CouponState, CouponType, MerchantCoupon } from '@/backend/coupons'
import { addDays, dayText } from '@/rules/days'
import { refuse } from '../answer'
import type { Package } from './packages'
import { lateCard, samples } from './samples'
import type { User } from './users'

/** What a coupon takes money off. Count cards pay for golf; combinations, classes and goods have roads of their own. */
export type CouponUse = 'golf' | 'hotel' | 'package'

/** One coupon that a user holds. */
export interface Coupon {
  id: number
  userId: number
  /** Coupons of one kind look alike in the wallet. */
  kindId: number
  name: string
  type: CouponType
  /** Yuan of a cash coupon or full reduction, else 0. */
  money: number
  /** Where it comes from: 1 and 2 a hotel, 171 the platform, 196 a welfare, 12 a club. */
  sourceId: number
  hotelName: string
  uses: CouponUse[]
  /** Only at these clubs and hotels; empty: at all. */
  courseIds: number[]
  hotelIds: number[]
  /** What a combination contains. */
  rounds: number
  nights: number
  picture: string
  /** Rounds or lessons on the card, and those that are left. */
  count: number
  left: number
  /** Only its holder may use it. */
  signed: boolean
  givable: boolean
  /** The package order that it was bought with. */
  orderId: number
  /** "yyyy-MM-dd" */
  addTime: string
  endDate: string
  /** ms */
  usedAt?: number
}

/** A coupon that somebody gives away. Whoever takes it first has it. */
interface Gift {
  id: number
  couponId: number
  giverId: number
  takerId?: number
  /** ms */
  takenAt?: number
}

type Kind = Pick<Coupon, 'name'> & Partial<Coupon> & { days: number; holds?: number }

const everywhere: CouponUse[] = ['golf', 'hotel', 'package']
const kinds: Kind[] = [
  { name: '全平台通用券', money: 50, sourceId: 171, uses: everywhere, days: 45 },
  { name: '云栖湖专享券', money: 40, sourceId: 12, courseIds: [1], days: 30 },
  { name: '首单全额返福利券', money: 50, sourceId: 196, uses: everywhere, days: 90, holds: 2 },
  { name: '住店礼遇打球券', money: 30, sourceId: 1, hotelName: '云栖湖度假酒店', days: 60, holds: 2 },
  { name: '住店礼遇打球券', money: 20, sourceId: 2, hotelName: '三亚椰风湾度假酒店', days: 60 },
  {
    name: '云栖湖畅打次卡',
    sourceId: 60,
    type: 2,
    count: 5,
    left: 3,
    courseIds: [1],
    days: 180,
    signed: true,
    givable: false,
  },
  { name: '套票立减券', money: 200, sourceId: 21, uses: ['package'], days: 25 },
  { name: '酒店立减券', money: 200, sourceId: 22, uses: ['hotel'], days: 25 },
  { name: '三亚椰风湾套票立减券（冬季）', type: 1, money: 150, uses: ['package'], days: 26, holds: 3 },
  { name: '碧岭山初级课', type: 9, count: 10, left: 6, uses: [], days: 170 },
  { name: '球包护理兑换券', type: 5, uses: [], days: 120, picture: '/files/photos/range-morning-care.png' },
]

/** What the first user has used up or let expire. */
const gone: Kind[] = [
  { name: '首单全额返福利券', money: 100, uses: everywhere, left: 0, days: 9 },
  { name: '套票立减券', money: 300, uses: ['package'], days: -3 },
  { name: '三亚椰风湾套票立减券', type: 1, money: 150, uses: ['package'], days: -16, holds: 2 },
  { name: '云栖湖畅打次卡', type: 2, count: 5, left: 0, courseIds: [1], days: 12 },
]

/** What a round on a count card would have cost. */
const round = 680

/** A package as a coupon: the rounds and nights of one person. */
const combination = ({ id, name, courseIds, hotelIds, rounds, nights, pictures }: Package) => ({
  kindId: 500 + id,
  name,
  type: 4 as const,
  uses: [],
  courseIds,
  hotelIds: nights ? hotelIds : [],
  rounds,
  nights,
  picture: pictures[0],
})

export class Coupons {
  readonly all: Coupon[] = []
  private readonly gifts: Gift[] = []

  /** Puts coupons of a kind into a user's wallet. */
  give(userId: number, kindId: number, today: string) {
    this.add(userId, { kindId: 301 + kindId, ...kinds[kindId] }, today)
  }

  add(userId: number, { days, holds = 1, ...kind }: Kind, today: string) {
    for (let one = 0; one < holds; one++) {
      this.all.push({
        id: 70001 + this.all.length,
        userId,
        kindId: 0,
        type: 3,
        money: 0,
        sourceId: 0,
        hotelName: '',
        uses: ['golf'],
        courseIds: [],
        hotelIds: [],
        rounds: 0,
        nights: 0,
        picture: '',
        count: 1,
        left: kind.count ?? 1,
        signed: false,
        givable: true,
        orderId: 0,
        addTime: today,
        endDate: addDays(today, days),
        ...kind,
      })
    }
  }

  /** What a package order brings: rounds and nights to use any time, or a bundle of cash coupons. */
  deliver(userId: number, deal: Package, orderId: number, today: string) {
    if (deal.rounds) return this.add(userId, { ...combination(deal), orderId, days: 365 }, today)
    const worth = Number(/(\d+)元/.exec(deal.name)?.[1] ?? 0)
    const cash = { kindId: 500 + deal.id, name: deal.name, sourceId: 171, uses: everywhere, orderId, days: 365 }
    if (worth >= 100) this.add(userId, { ...cash, money: 100, holds: Math.floor(worth / 100) }, today)
    if (worth % 100) this.add(userId, { ...cash, kindId: 2500 + deal.id, money: worth % 100 }, today)
  }

  find = (id: unknown) => this.all.find(coupon => coupon.id === Number(id))

  stateOf = ({ left, endDate }: Coupon, today: string): CouponState => (left <= 0 ? 1 : endDate < today ? 3 : 0)

  usable(userId: number, today: string, use?: CouponUse, courseId?: number) {
    return this.all.filter(
      coupon =>
        coupon.userId === userId &&
        this.stateOf(coupon, today) === 0 &&
        (!use || coupon.uses.includes(use)) &&
        (!courseId || !coupon.courseIds.length || coupon.courseIds.includes(courseId)),
    )
  }

  /** What forms are told: lists may begin with what is used or has expired. */
  listed(userId: number, today: string) {
    const own = this.all.filter(coupon => coupon.userId === userId)
    const isGone = (coupon: Coupon) => this.stateOf(coupon, today) > 0
    return [...own.filter(isGone), ...own.filter(coupon => !isGone(coupon))]
  }

  private cash = (...where: Parameters<Coupons['usable']>) =>
    this.usable(...where).flatMap(({ type, money }) => (type === 3 ? money : []))

  /** The largest cash coupon, in yuan. */
  best = (...where: Parameters<Coupons['usable']>) => Math.max(0, ...this.cash(...where))

  /** All cash coupons together, in yuan. */
  total = (userId: number, today: string) => this.cash(userId, today).reduce((total, money) => total + money, 0)

  /** What used coupons have saved, in yuan. */
  saved = (userId: number) =>
    this.all
      .filter(coupon => coupon.userId === userId)
      .reduce((sum, { type, money, count, left }) => sum + (count - left) * (type === 2 ? round : money), 0)

  /** One use of each. */
  spend(ids: number[], now: Date) {
    for (const coupon of this.all.filter(({ id }) => ids.includes(id))) {
      coupon.left--
      coupon.usedAt = now.getTime()
    }
  }

  /** What they were spent on was refunded. */
  giveBack(ids: number[]) {
    for (const coupon of this.all.filter(({ id }) => ids.includes(id))) {
      coupon.left++
      coupon.usedAt = undefined
    }
  }

  /** Answers the number of the gift. The coupon stays with the giver until somebody takes it. */
  offer(couponId: unknown, giver: User, today: string) {
    const coupon = this.find(couponId)
    if (!coupon || coupon.userId !== giver.id) return refuse('没有找到这张票券')
    if (!coupon.givable) refuse('这张票券仅限本人使用，不能赠送')
    if (this.stateOf(coupon, today)) refuse('这张票券已使用或已过期')
    return this.gifts.push({ id: 9001 + this.gifts.length, couponId: coupon.id, giverId: giver.id }) + 9000
  }

  /** A coupon offered twice is taken with either card. */
  gift(id: unknown) {
    const asked = this.gifts.find(gift => gift.id === Number(id)) ?? refuse('没有找到这份赠礼')
    const taken = this.gifts.find(
      ({ couponId, giverId, takerId }) => couponId === asked.couponId && giverId === asked.giverId && takerId,
    )
    return { ...(taken ?? asked), id: asked.id, coupon: this.find(asked.couponId)! }
  }

  take(id: unknown, taker: User, now: Date) {
    const { coupon, giverId, takerId } = this.gift(id)
    if (takerId) refuse(takerId === taker.id ? '您已领取过这张票券' : '手慢了，这张票券已被其他球友领取')
    if (giverId === taker.id) refuse('不能领取自己赠送的票券')
    if (coupon.userId !== giverId || this.stateOf(coupon, dayText(now))) refuse('这张票券已使用或已过期')
    coupon.userId = taker.id
    coupon.addTime = dayText(now)
    Object.assign(
      this.gifts.find(gift => gift.id === Number(id))!,
      { takerId: taker.id, takenAt: now.getTime() },
    )
  }
}

/** Coupons that have been exchanged: their goods wait at a store, were refused there, or have been fetched. */
export const exchanged = { waiting: 78001, refused: 78002, fetched: 78003 }

/** The first user has some of everything, the others what everybody gets. */
export function sampleCoupons(today: string, users: User[], packages: Package[]) {
  const coupons = new Coupons()
  const [me, ...others] = users
  const ago = (days: number) => ({ addTime: addDays(today, -days) })
  const deal = (id: number) => packages.find(one => one.id === id)!
  kinds.forEach((kind, index) => coupons.add(me.id, { kindId: 301 + index, ...ago(12 + index), ...kind }, today))
  gone.forEach((kind, index) => coupons.add(me.id, { kindId: 401 + index, ...ago(80 + index), ...kind }, today))
  const bundle = { ...combination(deal(2)), kindId: 451, name: '三亚椰风湾 3天2晚含2场球', rounds: 2, nights: 2 }
  coupons.add(me.id, { ...bundle, courseIds: [3], hotelIds: [4], days: 112, holds: 3, ...ago(2) }, today)
  coupons.add(me.id, { ...bundle, left: 0, days: 40, ...ago(60) }, today)
  // Two alike: the one that ends first is only for its holder.
  const { days, ...welcome } = kinds[2]
  coupons.add(me.id, { ...welcome, kindId: 303, holds: 1, days: days - 60, givable: false, ...ago(14) }, today)
  const { couponsBought, couponsOfOneClub } = samples
  coupons.add(me.id, { ...combination(deal(1)), orderId: couponsBought.id, days: 176, ...ago(4) }, today)
  coupons.add(me.id, { ...combination(deal(3)), orderId: couponsOfOneClub.id, days: 168, ...ago(12) }, today)
  coupons.add(me.id, { ...combination(deal(1)), kindId: 452, left: 0, days: 20, ...ago(70) }, today)
  coupons.add(me.id, { ...combination(deal(3)), kindId: 453, days: -9, ...ago(190) }, today)
  for (const { id } of others) coupons.add(id, { kindId: 301, ...ago(12), ...kinds[0] }, today)
  // A friend gives hers away: gift 9001 waits for somebody.
  coupons.offer(coupons.usable(others[0].id, today)[0].id, others[0], today)
  // The sample orders were made with it.
  coupons.add(0, { ...bundle, id: 79001, courseIds: [3], hotelIds: [4], days: 112 }, today)
  const care = kinds.find(({ type }) => type === 5)!
  const goods = { waiting: '手套兑换券', refused: '球帽兑换券', fetched: '球巾兑换券' }
  for (const [how, name] of Object.entries(goods) as [keyof typeof goods, string][])
    coupons.add(me.id, { ...care, kindId: exchanged[how], name, id: exchanged[how], ...ago(20) }, today)
  coupons.add(
    me.id,
    { ...lateCard, kindId: 454, type: 2, count: 10, left: 4, courseIds: [15], days: 90, ...ago(30) },
    today,
  )
  return coupons
}

/** Coupons that merchants have given to a phone number, and where goods are exchanged. */
export const merchantCoupons = (phone: string, today: string): MerchantCoupon[] =>
  phone === '13800000001'
    ? [
        {
          appId: 'wx00000000000care',
          mpId: 'gh_00000000care',
          money: 50,
          name: '球具护理抵用券',
          endDate: addDays(today, 82),
          merchantName: '云栖湖球具店',
        },
      ]
    : []

export const stores = [
  {
    id: 1,
    name: '云栖湖球具店',
    address: '深圳市龙岗区云栖湖路88号会所一层',
    picture: 'range-morning-store',
    ifCourier: 0,
  },
  { id: 2, name: '海棠球具邮寄中心', address: '深圳市南山区望海路1260号', picture: 'town-noon-store', ifCourier: 1 },
]
