import { beforeEach, expect, it, vi } from 'vitest'
import '../../tests/runtime'
import { native } from './native'

type Listener = () => void
type Answers = { success: () => void; fail: (error: { errMsg: string }) => void }

/** What happens to the phone while the user pays in another app. */
let phone: Record<'leaves' | 'returns' | 'pays' | 'cancels' | 'loses the line' | 'waits', Listener>
let heard: string[]

beforeEach(() => {
  vi.useFakeTimers()
  const shown = new Set<Listener>()
  const hidden = new Set<Listener>()
  let answer: Answers
  Object.assign(uni, {
    onAppShow: (listener: Listener) => shown.add(listener),
    offAppShow: (listener: Listener) => shown.delete(listener),
    onAppHide: (listener: Listener) => hidden.add(listener),
    offAppHide: (listener: Listener) => hidden.delete(listener),
    requestPayment: (options: Answers) => (answer = options),
  })
  phone = {
    leaves: () => hidden.forEach(listener => listener()),
    returns: () => shown.forEach(listener => listener()),
    pays: () => answer.success(),
    cancels: () => answer.fail({ errMsg: 'requestPayment:fail [payment微信:-2]cancel' }),
    'loses the line': () => answer.fail({ errMsg: 'requestPayment:fail 网络连接出错' }),
    waits: () => vi.advanceTimersByTime(4000),
  }
  heard = []
  native.pay(
    { provider: 'wxpay', orderInfo: {} },
    () => heard.push('paid'),
    reason => heard.push(reason),
  )
})

it.each<[string, (keyof typeof phone)[], string[]]>([
  ['pays and returns', ['leaves', 'pays', 'returns', 'waits'], ['paid']],
  ['returns before the answer', ['leaves', 'returns', 'pays', 'waits'], ['paid']],
  ['returns by the phone’s own way', ['leaves', 'returns', 'waits', 'waits'], ['unknown']],
  ['takes his time', ['leaves', 'waits', 'waits', 'pays'], ['paid']],
  ['looks something up, then pays', ['leaves', 'returns', 'leaves', 'waits', 'pays', 'returns', 'waits'], ['paid']],
  ['stays away long, then pays', ['leaves', 'returns', 'waits', 'leaves', 'pays', 'returns'], ['unknown', 'paid']],
  ['stays away long, then cancels', ['leaves', 'returns', 'waits', 'leaves', 'cancels'], ['unknown', 'cancel']],
  ['cancels', ['leaves', 'cancels', 'returns', 'waits'], ['cancel']],
  ['pays after a failure', ['leaves', 'loses the line', 'pays', 'returns', 'waits'], ['unknown', 'paid']],
  ['hears of a failure after he has paid', ['leaves', 'pays', 'cancels', 'returns', 'waits'], ['paid']],
])('a payment: who %s', (_case, events, answers) => {
  for (const event of events) phone[event]()
  expect(heard).toEqual(answers)
})
