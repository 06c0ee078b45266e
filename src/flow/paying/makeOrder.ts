import { showToast } from '@/flow/say'
import { isErrorPage, whenOk } from '../answers'
import type { Then } from '../load'
import { onlyOnce } from '../onlyOnce'
import { ordering } from './ordering'
import { hasGoneOn, onThisPage } from '../pages'

interface NewOrder<Answer> {
  /** Sends it: `(...then) => requestMasked(path, body, ...then)`. */
  send: (...then: Then<Answer>) => void
  /** Nothing is to be paid: the answer may come without a code. `Answer` says so, too. */
  isFree?: boolean
  /** Notes what the backend has made, also when the user has left the form. */
  made?: (answer: Answer) => void
  /** Leads to the payment, or away. Until it calls `free`, the form makes no other order. */
  goOn: (answer: Answer, free: () => void) => void
  /** Loads anew what the order depends on: it may cost something else by now, and coupons may be gone. */
  refused?: () => void
}

/**
 * The one way to make an order. The form is locked from the tap until the order was refused, or `goOn` frees it: many
 * taps make one order. Who has left by then is told where it waits, and who gets no answer, that it may have been made.
 */
export function makeOrder<Answer>(form: object, { send, isFree, made, goOn, refused }: NewOrder<Answer>) {
  // He has left while his order, or its price, was looked at.
  if (hasGoneOn()) return
  const isHere = onThisPage()
  const { made: ifHere, unanswered } = ordering()
  onlyOnce(form, 'order', free => {
    let isMade = false
    const ordered = whenOk<Answer>(
      answer => {
        // It says that the order was made, and not which one.
        if (!answer && !isFree) return unanswered('没有收到订单号')
        isMade = true
        made?.(answer as Answer)
        if (!isHere()) free()
        ifHere(() => goOn(answer as Answer, free))
      },
      reason => {
        showToast(reason, 3000)
        refused?.()
      },
      '订单没有提交成功，请再试一次',
    )
    send(
      // The order may have been made all the same.
      answer => (isErrorPage(answer) ? unanswered('网络错误') : ordered(answer)),
      unanswered,
      () => isMade || free(),
    )
  })
}
