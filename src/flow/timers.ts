import { onUnmounted, type ComponentPublicInstance } from 'vue'
import { twoDigits } from '@/rules/days'

/** Runs `step` every `ms` until the page or component is gone, or the returned function is called. */
export function poll(owner: ComponentPublicInstance, ms: number, step: () => void) {
  // An answer may come after its page has gone.
  if (owner.$.isUnmounted) return () => {}
  const timer = setInterval(step, ms)
  const stop = () => clearInterval(timer)
  onUnmounted(stop, owner.$)
  return stop
}

/** Runs `step` once after `ms`, unless the page or component is gone by then. */
export function later(owner: ComponentPublicInstance, ms: number, step: () => void) {
  const stop = poll(owner, ms, () => {
    stop()
    step()
  })
}

/**
 * Tells at once and then every second how many seconds are left until `end` (a time in ms), 0 at last. It reckons from
 * the clock, so a locked screen does not hold it up.
 */
export function countdown(owner: ComponentPublicInstance, end: number, show: (seconds: number) => void) {
  let stop = () => {}
  const tick = () => {
    const left = Math.max(0, Math.round((end - Date.now()) / 1000))
    show(left)
    if (left === 0) stop()
    return left
  }
  if (tick() > 0) stop = poll(owner, 1000, tick)
  return () => stop()
}

/** Seconds as days and two-digit hours, minutes and seconds. */
export function clock(seconds: number) {
  return {
    d: Math.floor(seconds / 86400),
    h: twoDigits((seconds % 86400) / 3600),
    m: twoDigits((seconds % 3600) / 60),
    s: twoDigits(seconds % 60),
  }
}
