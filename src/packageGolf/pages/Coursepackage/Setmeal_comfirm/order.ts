import type { ComponentPublicInstance } from 'vue'
import type { SetMealInfo } from '@/backend/setMeal'
import type { SetMealOrderInfo } from '@/backend/setMealOrder'
import { request } from '@/flow/request'
import { ignore, whenOk } from '@/flow/answers'
import { openLogin } from '@/flow/frame'
import { loadSingle, single, type Then } from '@/flow/load'
import { onlyOnce } from '@/flow/onlyOnce'
import { makeOrder } from '@/flow/paying/makeOrder'
import { back } from '@/flow/openPage'
import { overReason } from '@/flow/orderedPackage'
import { placesPaidFor, rememberPaidFor } from '@/flow/paying/paidFor'
import { later } from '@/flow/timers'
import { SureModal, showToast } from '@/flow/say'
import { sameId } from '@/rules/ids'
import { isOpen, loadedSlots, paidNow, totals, withPaidFor, type Slot } from '@/rules/setMeal/slots'
import { orderCodeOf, type Refusal } from '@/rules/setMeal/submit'
import { loggedIn, stored } from '@/stored'
import type OrderPlayers from './parts/OrderPlayers.vue'

/** What both forms of a package order know of it. */
export const orderForm = () => ({
  id: 0,
  /** The invitation that the page was opened with, and who has sent it. */
  wxCode: '',
  fromUserId: '',
  /** The place in the order that the user has come to pay for. */
  childOrderId: '',
  /** Shares that were chosen on the page before. */
  count: 0,
  /** Of an order that exists; after it has been sent, all of the backend's answer. */
  orderCode: '',
  /** The order has been sent and not been loaded again since. */
  isSent: false,
  order: single<SetMealOrderInfo>({ lasting: true }),
  goods: single<SetMealInfo>(),
  userList: [] as Slot[],
  /** The first places are on their way. */
  isSeating: true,
  isShared: false,
  acceptsTerms: true,
  /** What the user has seen when he sent the order. */
  agreedPrice: 0,
})

/** What a link to the form says about the order. */
export const opened = ({ id, num, wxCode = '', orderCode = '', fromUserId = '', childOrderId = '' }: PageQuery) => ({
  id: Number(id) || 0,
  count: Math.min(Number(num) || 0, 99),
  wxCode,
  orderCode,
  fromUserId,
  childOrderId,
})

type Form = ReturnType<typeof orderForm> & Pick<ComponentPublicInstance, '$' | '$refs' | '$watch'>

/** Takes more out of an order; false: it can't be read. */
type Read = (order: SetMealOrderInfo) => boolean

/** Loads the order and its package. The order comes first: the user's place may be in it. */
export function loadForm(form: Form, read?: Read) {
  if (form.orderCode || form.wxCode) loadOrder(form, () => loadDeal(form), read)
  else loadDeal(form)
}

/** `then` runs whenever it comes, `ended` once. */
function loadOrder(form: Form, then: () => void, read: Read = () => true, ended?: (came: boolean) => void) {
  const { orderCode, wxCode, id } = form
  loadSingle(
    form.order,
    (taken, ...last) =>
      request(
        'search/setMeal/getSetMealOrderInfo',
        { orderCode, wxCode },
        answer => {
          const { code, data } = answer.data
          // The invitation went out before its order was made: until then there is the package.
          const isEarly = Boolean(!orderCode && id) && !(code === 200 && data)
          taken(isEarly ? { data: { code: 200 } } : answer)
          if (isEarly) then()
        },
        ...last,
      ),
    order => {
      if (!read(order)) return (form.order.item = null)
      const slots = loadedSlots(order.userList, form.userList, form.isSent)
      const asked = slots.filter(
        slot => isOpen(slot) && form.childOrderId && sameId(slot.childOrderId, form.childOrderId),
      )
      const own = slots.filter(slot => isOpen(slot) && sameId(slot.userId, stored.get('userId')))
      // What he wants to pay, else what he owes.
      const [paidFor = []] = [asked, placesPaidFor(order.orderCode, slots), own].filter(({ length }) => length)
      form.userList = form.userList.length ? slots : withPaidFor(slots, paidFor)
      form.id = order.setMealId
      form.orderCode = order.orderCode
      form.isSent = false
      then()
    },
    ended,
  )
}

/**
 * Before an order is checked and sent: a place that the backend holds must not be sent as a new one, and somebody may
 * have paid for it meanwhile.
 */
export function lookAgain(form: Form & { players: Slot[] }, check: () => void, read?: Read) {
  if (!loggedIn()) return void openLogin()
  form.agreedPrice = totals(form.players).totalPrice
  if (!form.isSent && !form.order.item) return check()
  loadOrder(form, ignore, read, came => {
    const order = form.order.item
    if (!came || !order) return
    // Somebody may have cancelled it on another phone.
    const reason = overReason(order)
    if (reason) showToast(reason, 2000)
    else check()
  })
}

/** The same before a new order, which costs today's price: a flash sale may have ended since the form was opened. */
export function lookAtPrice(form: Form, check: () => void) {
  const known = whenOk<SetMealInfo>(deal => {
    if (!deal) return showToast('网络错误')
    form.goods.item = deal
    check()
  })
  onlyOnce(form, 'look', done => request('search/setMeal/getSetMealInfo', { id: form.id }, known, showToast, done))
}

/** What an order tells of its package: enough to pay for it when the package is no longer sold. */
const dealOf = ({ setMealId: id, name, showPic: surfacePlot, price: realPrice }: SetMealOrderInfo): SetMealInfo => ({
  id,
  name: name ?? '',
  surfacePlot,
  realPrice,
})

function loadDeal(form: Form) {
  const { id } = form
  loadSingle(
    form.goods,
    (taken, ...ended) =>
      request(
        'search/setMeal/getSetMealInfo',
        { id },
        answer => {
          const order = answer.data.code === 200 ? null : form.order.item
          taken(order ? { data: { code: 200, data: dealOf(order) } } : answer)
        },
        ...ended,
      ),
    () => (form.$refs.players as InstanceType<typeof OrderPlayers> | undefined)?.getOwnAndTwoFriend(),
  )
}

/** Says what does not come, from the creation of the form on. */
export function watchLoads(form: Form) {
  const { order, goods } = form
  form.$watch(
    () => goods.failed,
    why => {
      if (why !== 'refused' || goods.item || !goods.message) return
      showToast(goods.message, 2000)
      later(form, 1000, back)
    },
  )
  // The form stays on the screen while the order that was sent is looked for.
  form.$watch(
    () => order.failed,
    why => {
      if (why && goods.item && !order.item) showToast(order.message || '网络错误', 2000)
    },
  )
}

export function sayRefusal({ text, isDialog }: Refusal) {
  if (isDialog) SureModal('', text)
  else showToast(text, 2000)
}

/** One package order at a time, on whichever page. */
const packageOrders = {}

/** Sends the order of a form. `goOn` gets what the backend has made; `reload` shows what a refused order may cost by now. */
export function orderPackage(
  form: Form,
  send: (...then: Then<string>) => void,
  goOn: (reply: string, free: () => void) => void,
  reload: () => void,
) {
  makeOrder<string>(packageOrders, {
    send,
    made: reply => {
      form.orderCode = reply
      form.isSent = true
      rememberPaidFor(orderCodeOf(reply), paidNow(form.userList), reply, form.userList)
    },
    goOn,
    refused: () => {
      reload()
      ;(form.$refs.players as InstanceType<typeof OrderPlayers> | undefined)?.dropLostCoupons()
    },
  })
}
