import { showSending } from './frame'

const running = new WeakMap<object, Set<string>>()

/**
 * One at a time: further taps do nothing until `done` has run, and the page's buttons are dim. Pass `done` on as the
 * request's end callback, so that every outcome frees the button.
 *
 *   onlyOnce(this, 'pay', done => request(path, body, paid, showToast, done))
 */
export function onlyOnce(owner: object, kind: string, start: (done: () => void) => void, show = showSending) {
  const kinds = running.get(owner) ?? new Set()
  running.set(owner, kinds)
  if (kinds.has(kind)) return
  kinds.add(kind)
  const sent = show()
  const done = () => {
    kinds.delete(kind)
    sent()
  }
  try {
    start(done)
  } catch (error) {
    done()
    throw error
  }
}

/** The same for hearts and whatever else goes on beside the page's next step: its buttons stay as they are. */
export const quietlyOnce = (owner: object, kind: string, start: (done: () => void) => void) =>
  onlyOnce(owner, kind, start, () => () => {})
