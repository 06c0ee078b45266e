import type { World } from '.'

/** Something that waits for money. Whoever creates an order registers it with `world.payables.register`. */
export interface Payable {
  /** The code that payments name. */
  childOrderCode: string
  /** The order it belongs to; one order may be paid in several shares. */
  orderCode: string
  /** As payments name it: 2 tee time, 3 class, 4 combination, 5 travel, 7 hotel, 8 package, 9 extra charge, 10 card. */
  orderType: number
  cents: number
  title: string
  /** Whose shares are paid. */
  userIds: number[]
  /** Unpaid until then (ms), it closes. */
  until?: number
  /** Moves the order on. Runs once, when the money has arrived. */
  settle(now: Date): void
}

type State = 'open' | 'paid' | 'closed'

export class Payables {
  private readonly all = new Map<string, Payable & { state: State }>()
  private readonly payments = new Map<string, string>()

  /** Registering a code again replaces what it stood for. */
  register(payable: Payable) {
    this.all.set(payable.childOrderCode, { ...payable, state: 'open' })
  }

  /** By child code; an order's own code finds its open share, else its last one. */
  find(code: string, now: Date) {
    const shares = [...this.all.values()].filter(({ orderCode }) => orderCode === code)
    const found = this.all.get(code) ?? shares.find(({ state }) => state === 'open') ?? shares.at(-1)
    if (found?.state === 'open' && found.until && found.until <= now.getTime()) found.state = 'closed'
    return found
  }

  /** The order was cancelled or ran out: nothing of it can be paid any more. */
  close(code: string) {
    for (const payable of this.all.values()) {
      const named = payable.childOrderCode === code || payable.orderCode === code
      if (named && payable.state === 'open') payable.state = 'closed'
    }
  }

  /** A payment that waits for the user's confirmation in the payment app. */
  start(payable: Payable) {
    const id = `sandbox-${String(this.payments.size + 1).padStart(4, '0')}`
    this.payments.set(id, payable.childOrderCode)
    return id
  }

  /** The money for a code is there; false when it can't be taken any more. */
  settle(code: string | undefined, now: Date) {
    const payable = code === undefined ? undefined : this.find(code, now)
    if (payable?.state !== 'open') return false
    payable.state = 'paid'
    payable.settle(now)
    return true
  }

  codeOf = (payment: string) => this.payments.get(payment)
}

/** Whether a payment can still be made. */
export const isOpen = ({ payables }: World, payment: string, now = new Date()) => {
  const code = payables.codeOf(payment)
  return code !== undefined && payables.find(code, now)?.state === 'open'
}

/** The payment app reports that the user has paid. */
export const settle = (world: World, payment: string, now = new Date()) =>
  world.payables.settle(world.payables.codeOf(payment), now)
