import { addDays } from '@/rules/days'

/** What a coupon is good for. */
export type CouponUse = 'golf' | 'hotel' | 'package'

/** One coupon that a user holds. */
export interface Coupon {
  id: number
  userId: number
  /** Coupons of one kind look alike in the wallet. */
  kindId: number
  name: string
  /** 1 off a minimum amount, 2 count card, 3 cash */
  type: 1 | 2 | 3
  /** Yuan; 0 for a count card. */
  money: number
  /** Where it comes from: 1 and 2 a hotel, 171 the platform, 196 a welfare, 12 a club. */
  sourceId: number
  hotelName: string
  uses: CouponUse[]
  /** Only at these clubs; empty: at all. */
  courseIds: number[]
  /** Rounds on the card, and those that are left. */
  count: number
  left: number
  /** "yyyy-MM-dd" */
  addTime: string
  endDate: string
  /** ms */
  usedAt?: number
}

type Kind = Pick<Coupon, 'name' | 'money'> & Partial<Coupon> & { days: number; holds?: number }

const everywhere: CouponUse[] = ['golf', 'hotel', 'package']
const kinds: Kind[] = [
  { name: '全平台通用券', money: 50, sourceId: 171, uses: everywhere, days: 45 },
  { name: '云栖湖专享券', money: 40, sourceId: 12, courseIds: [1], days: 30 },
  { name: '首单全额返福利券', money: 50, sourceId: 196, uses: everywhere, days: 90, holds: 2 },
  { name: '住店礼遇打球券', money: 30, sourceId: 1, hotelName: '云栖湖度假酒店', days: 60, holds: 2 },
  { name: '住店礼遇打球券', money: 20, sourceId: 2, hotelName: '三亚椰风湾度假酒店', days: 60 },
  { name: '云栖湖畅打次卡', money: 0, sourceId: 60, type: 2, count: 5, left: 3, courseIds: [1], days: 180 },
  { name: '套票立减券', money: 200, sourceId: 21, uses: ['package'], days: 25 },
  { name: '酒店立减券', money: 180, sourceId: 22, uses: ['hotel'], days: 25 },
]

export class Coupons {
  readonly all: Coupon[] = []

  /** Puts coupons of a kind into a user's wallet. */
  give(userId: number, kindId: number, today: string) {
    const { days, holds = 1, ...kind } = kinds[kindId]
    for (let one = 0; one < holds; one++) {
      this.all.push({
        id: 70001 + this.all.length,
        userId,
        kindId: 301 + kindId,
        type: 3,
        sourceId: 0,
        hotelName: '',
        uses: ['golf'],
        courseIds: [],
        count: 1,
        left: 1,
        addTime: addDays(today, -12 - kindId),
        endDate: addDays(today, days),
        ...kind,
      })
    }
  }

  usable(userId: number, today: string, use?: CouponUse, courseId?: number) {
    return this.all.filter(
      coupon =>
        coupon.userId === userId &&
        coupon.left > 0 &&
        coupon.endDate >= today &&
        (!use || coupon.uses.includes(use)) &&
        (!courseId || !coupon.courseIds.length || coupon.courseIds.includes(courseId)),
    )
  }

  /** The largest cash coupon, in yuan. */
  best = (...where: Parameters<Coupons['usable']>) => Math.max(0, ...this.usable(...where).map(({ money }) => money))

  /** All cash coupons together, in yuan. */
  total = (userId: number, today: string) => this.usable(userId, today).reduce((total, { money }) => total + money, 0)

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
}

/** The first user has some of everything, the others what everybody gets. */
export function sampleCoupons(today: string, users: { id: number }[]) {
  const coupons = new Coupons()
  kinds.forEach((_, kind) => coupons.give(users[0].id, kind, today))
  for (const { id } of users.slice(1)) coupons.give(id, 0, today)
  return coupons
}
