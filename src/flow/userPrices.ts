import type { AskOf } from '@/backend'
import { requestUserJsonAjax } from '@/component/common'
import { showToast } from '@/globalData'
import { stored } from '@/stored'
import { ignore, whenOk } from './answers'

/** What prices on cards depend on: the user's largest coupon, and whether the first order is still to come. */

/** The largest coupon in yuan: for tee times (`isGolf`), at one child course (`golfId`), or for anything ({}). */
export const loadMaxCoupon = (ask: AskOf<'user/centre/getUserMaxPrice'>, use: (userMaxPrice: number) => void) =>
  requestUserJsonAjax(
    'user/centre/getUserMaxPrice',
    ask,
    whenOk(amount => use(Number(amount) || 0), ignore),
  )

/** What the user has paid so far; first-order lines show while it is 0 or less. */
export const loadPaidAmount = (use: (hasPayMoney: number) => void) =>
  requestUserJsonAjax(
    'user/centre/getUserHasPayMoney',
    {},
    whenOk(amount => {
      const hasPayMoney = Number(amount) || 0
      stored.set('hasPayMoney', hasPayMoney)
      use(hasPayMoney)
    }, ignore),
    showToast,
  )
