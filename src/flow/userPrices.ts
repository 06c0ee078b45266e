import { reactive } from 'vue'
import { requestUserJsonAjax } from '@/component/common'
import { showToast } from '@/globalData'
import { loggedIn, stored } from '@/stored'
import { ignore, whenOk } from './answers'

let owner = loggedIn() && stored.get('userId')
const paidBefore = owner ? stored.get('hasPayMoney') : 0

/** What prices on cards depend on, the same on all pages. Pages load what they need each time they are shown. */
export const userPrices = reactive({
  /** The user's largest coupon in yuan: for hotels, packages and the rest. */
  userMaxPrice: 0,
  /** The largest that is valid for tee times. */
  golfMaxPrice: 0,
  /** What the user has paid so far; first-order lines show while it is 0 or less. NaN: not known, nothing is promised. */
  hasPayMoney: paidBefore === '' ? NaN : Number(paidBefore),
})

/** A guest has none of them, and nothing stays of whoever was there before. */
function forgetOthers() {
  const user = loggedIn() && stored.get('userId')
  if (user === owner) return
  owner = user
  Object.assign(userPrices, { userMaxPrice: 0, golfMaxPrice: 0, hasPayMoney: user ? NaN : 0 })
}

export function loadMaxCoupon() {
  forgetOthers()
  requestUserJsonAjax(
    'user/centre/getUserMaxPrice',
    {},
    whenOk(amount => {
      userPrices.userMaxPrice = Number(amount) || 0
      stored.set('userMaxPrice', userPrices.userMaxPrice)
    }, ignore),
  )
}

export function loadGolfCoupon() {
  forgetOthers()
  requestUserJsonAjax(
    'user/centre/getUserMaxPrice',
    { isGolf: 1 },
    whenOk(amount => (userPrices.golfMaxPrice = Number(amount) || 0), ignore),
  )
}

export function loadPaidAmount() {
  forgetOthers()
  requestUserJsonAjax(
    'user/centre/getUserHasPayMoney',
    {},
    whenOk(amount => {
      userPrices.hasPayMoney = Number(amount) || 0
      stored.set('hasPayMoney', userPrices.hasPayMoney)
    }, ignore),
    showToast,
  )
}

/** The largest coupon in yuan that is valid at one child course. */
export const loadCourseCoupon = (golfId: number | string, use: (userMaxPrice: number) => void) =>
  requestUserJsonAjax(
    'user/centre/getUserMaxPrice',
    { golfId },
    whenOk(amount => use(Number(amount) || 0), ignore),
  )
