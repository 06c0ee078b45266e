import type { Load } from '../load'
import type { Owner } from '../pages'
import { poll } from '../timers'
import { isAwaited } from './paidFor'

/** Call it in `onLoad`: loads an order again every few seconds while the backend may hear of its payment. */
export function untilKnown(page: Owner, order: Load, codeOf: () => string | null | undefined) {
  const { quiet } = order
  poll(page, 3000, done => {
    const waits = isAwaited(codeOf())
    order.quiet = quiet || waits
    if (waits && !order.loading) order.again?.()
    done()
  })
}
