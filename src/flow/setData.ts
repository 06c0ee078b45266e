import type { ComponentPublicInstance } from 'vue'

/** Changes several values at once; the callback runs when the screen shows them. */
export function setData<T extends ComponentPublicInstance>(this: T, changes: Partial<T>, callback?: () => void) {
  Object.assign(this, changes)
  if (callback) this.$nextTick(callback)
}
