import { ignore, isErrorPage } from './answers'
import type { Then } from './load'

/**
 * Sends what must not be done twice. Where no answer comes, it may have arrived all the same: `look` asks for what it
 * changes, and if `isThere` finds it, that counts as the answer.
 *
 *   sendOnce((...then) => request(path, trip, ...then), (...then) => request(list, {}, ...then), isThere, ok, fail, end)
 */
export function sendOnce<Known>(
  send: (...then: Then<null>) => void,
  look: (...then: Then<Known>) => void,
  isThere: (known: Known) => boolean,
  ...[onSuccess, onFail, onEnd]: Then<null>
) {
  let isLost = false
  const lost = (message: string) => {
    isLost = true
    let found = false
    const seen = ({ data: { data } }: { data: { data?: Known | null } }) => void (found = !!data && isThere(data))
    look(seen, ignore, () => {
      if (found) onSuccess({ data: { code: 200 } })
      else onFail(message)
      onEnd(found ? 200 : undefined)
    })
  }
  send(
    answer => (isErrorPage(answer) ? lost('网络错误') : onSuccess(answer)),
    lost,
    code => isLost || onEnd(code),
  )
}
