import type { ComponentPublicInstance } from 'vue'
import { newest } from './answers'
import { placeOf } from './placeOf'
import { later } from './timers'

const isNear = (a: number, b: number) => Math.abs(a - b) < 3

/** Another tab has opened under what sticks at the top: from far down in one list to the start of the next. */
export const toStart = (owner: object, selector: string, head = 88) =>
  placeOf(owner, selector, (top, scrolled) => {
    if (scrolled > top - head) uni.pageScrollTo({ scrollTop: top - head, duration: 0 })
  })

/**
 * Scrolls an element up to the edge of what sticks at the top (`head`, in px). For three seconds the page follows when
 * late pictures push the element away, unless the user scrolls.
 */
export function scrollTo(owner: ComponentPublicInstance, selector: string, head: () => number) {
  const ifNewest = newest(owner, 'scrollTo', (step: () => void) => step())
  let goal: number | undefined
  let hasArrived = false
  let looks = 15
  const look = () =>
    placeOf(owner, selector, (top, scrolled) => {
      const place = Math.max(0, Math.round(top - head()))
      if (isNear(scrolled, place)) {
        hasArrived = true
        goal = place
      } else if (goal === undefined || isNear(scrolled, goal)) {
        uni.pageScrollTo({ scrollTop: place, duration: goal === undefined ? 300 : 0 })
        goal = place
      } else if (hasArrived) return
      if (looks--) later(owner, 200, () => ifNewest(look))
    })
  look()
}
