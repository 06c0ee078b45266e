import type { ComponentPublicInstance } from 'vue'
import { quietlyOnce } from './onlyOnce'
import { later } from './timers'

/**
 * Tells the ids of the elements that have come up to `edge`, in px below the top of the window, so that tabs can follow
 * the reader. Call it from `onPageScroll`: late pictures push sections down, so it measures again, at most every 100
 * ms.
 */
export function findPassed(
  owner: ComponentPublicInstance,
  selector: string,
  edge: () => number,
  use: (ids: string[]) => void,
) {
  const found = (elements: UniApp.NodeInfo[]) =>
    use(elements.filter(({ top = 0 }) => top < edge()).map(({ id = '' }) => id))
  quietlyOnce(owner, `passed ${selector}`, done =>
    later(owner, 100, () => {
      done()
      const query = uni.createSelectorQuery().in(owner)
      query.selectAll(selector).boundingClientRect(elements => found((elements ?? []) as UniApp.NodeInfo[]))
      query.exec()
    }),
  )
}
