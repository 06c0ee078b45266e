import type { ComponentPublicInstance } from 'vue'
import { asAnswer } from './pages'

/** Changes several values at once; the callback runs when the screen shows them. */
export function setData<T extends Pick<ComponentPublicInstance, '$nextTick'>>(
  this: T,
  changes: Partial<T>,
  callback?: () => void,
) {
  // eslint-disable-next-line no-restricted-syntax -- the type above checks the names
  Object.assign(this, changes)
  if (callback) this.$nextTick(asAnswer(callback))
}
