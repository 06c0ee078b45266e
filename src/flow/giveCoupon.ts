import { request } from '@/flow/request'
import { showToast } from './say'
import type { Id } from '@/rules/ids'
import { $picture } from '@/settings'
import { stored } from '@/stored'
import { ignore, whenOk } from './answers'
import { onlyOnce } from './onlyOnce'

const givenBefore = () => stored.get('offeredCoupons') || []

/**
 * Of equal coupons one that has not been offered to a friend yet, or else the longest ago: two gifts are two coupons,
 * and nobody uses one up that a friend is about to take.
 */
export function leastOffered(ids: number[]) {
  const before = givenBefore()
  return [...ids].sort((a, b) => before.indexOf(a) - before.indexOf(b))[0]
}

/**
 * Gets a coupon ready to be given away: `use` receives the number that the share card carries. The coupon stays in the
 * wallet until a friend takes it. It may be used up or gone by now: `refused` can load the wallet again.
 */
export function offerCoupon(
  page: object,
  couponOrderId: NonNullable<Id>,
  use: (shareId: number) => void,
  refused: () => void = ignore,
) {
  const offered = whenOk<number>(
    shareId => {
      if (!shareId) return showToast('网络错误')
      const id = Number(couponOrderId)
      stored.set('offeredCoupons', [...givenBefore().filter(other => other !== id), id].slice(-200))
      use(shareId)
    },
    message => {
      showToast(message, 900)
      refused()
    },
  )
  onlyOnce(page, 'offerCoupon', done =>
    request('user/centre/presentedCouponLog', { id: couponOrderId }, offered, showToast, done),
  )
}

/** The card that leads a friend to the gift. */
export const giftCard = (shareId: number, words = '赠送您优惠券，快来领取吧！', picture = 'home/share-yq.png') => ({
  title: `${stored.get('userName')}${words}`,
  path: `/packageOther/pages/wraps/giveCoupon/giveCoupon?id=${shareId}&fromUserId=${stored.get('userId')}`,
  imageUrl: $picture(picture),
})
