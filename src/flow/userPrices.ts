import { onShow } from '@dcloudio/uni-app'
import { getCurrentInstance, nextTick, reactive, watch } from 'vue'
import { logins } from '@/flow/logins'
import { request } from '@/flow/request'
import { showToast } from './say'
import { hasId } from '@/rules/ids'
import { estimate } from '@/rules/setMeal/price'
import { settings } from '@/settings'
import { loggedIn, stored } from '@/stored'
import { ignore, newest, whenOk } from './answers'
import { pageOf, topPage, type Owner } from './pages'

const amounts = reactive({ userMaxPrice: 0, golfMaxPrice: 0, hasPayMoney: 0 })

/** Whose they are; undefined until what the phone has kept of them has been read. */
let owner: string | number | false | undefined

function readKept() {
  if (owner !== undefined) return
  owner = loggedIn() && stored.get('userId')
  if (!owner) return
  const paidBefore = stored.get('hasPayMoney')
  amounts.userMaxPrice = Number(stored.get('userMaxPrice')) || 0
  amounts.hasPayMoney = paidBefore === '' ? NaN : Number(paidBefore)
}

/**
 * What prices depend on, the same on all pages. It is enough to read them where something is drawn: that loads them for
 * the page, and again each time the page is shown or somebody logs in.
 */
export const userPrices = {
  /** The user's largest coupon in yuan: for hotels, packages and the rest. */
  get userMaxPrice() {
    return loaded().userMaxPrice
  },
  /** The largest that is valid for tee times. */
  get golfMaxPrice() {
    return loaded().golfMaxPrice
  },
  /**
   * What the user has paid so far; first-order lines show while it is 0 or less. NaN: not known, nothing is promised.
   */
  get hasPayMoney() {
    return loaded().hasPayMoney
  },
}

/** One share of a package with that coupon: cards name the price that its own page and its order do. */
export const packagePrice = (deal: Parameters<typeof estimate>[0] & { id: number }) =>
  estimate(deal, hasId(settings.noCouponPackageIds, deal.id) ? 0 : userPrices.userMaxPrice)

const pages = new WeakSet<object>()

function loaded() {
  readKept()
  const part = getCurrentInstance() as Owner['$'] | null
  const page = part ? pageOf(part) : (topPage()?.$vm as Partial<Owner> | undefined)?.$
  if (page && !pages.has(page)) {
    pages.add(page)
    onShow(load, page)
    // Nothing may change while something is drawn.
    nextTick(() => Math.abs(Date.now() - askedAt) < 3000 || load())
  }
  return amounts
}

watch(logins, load)

/** A guest has none of them, and nothing stays of whoever was there before. */
function forgetOthers() {
  readKept()
  const user = loggedIn() && stored.get('userId')
  if (user === owner) return
  owner = user
  Object.assign(amounts, { userMaxPrice: 0, golfMaxPrice: 0, hasPayMoney: user ? NaN : 0 })
}

/** ms */
let askedAt = 0

export function load() {
  askedAt = Date.now()
  forgetOthers()
  const take = (name: keyof typeof amounts) =>
    newest(
      amounts,
      name,
      whenOk<number>(amount => {
        amounts[name] = Number(amount) || 0
        if (name !== 'golfMaxPrice') stored.set(name, amounts[name])
      }, ignore),
    )
  request('user/centre/getUserMaxPrice', {}, take('userMaxPrice'))
  request('user/centre/getUserMaxPrice', { isGolf: 1 }, take('golfMaxPrice'))
  request('user/centre/getUserHasPayMoney', {}, take('hasPayMoney'), showToast)
}

/** The largest coupon in yuan that is valid at one child course. */
export const loadCourseCoupon = (golfId: number | string, use: (userMaxPrice: number) => void) =>
  request(
    'user/centre/getUserMaxPrice',
    { golfId },
    whenOk(amount => use(Number(amount) || 0), ignore),
  )
