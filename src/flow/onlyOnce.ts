const running = new WeakMap<object, Set<string>>()

/**
 * One at a time: further taps do nothing until `done` has run. Pass `done` on as the request's end callback, so that
 * every outcome frees the button.
 *
 *   onlyOnce(this, 'pay', done => requestPayJsonAjax(path, body, paid, showToast, done))
 */
export function onlyOnce(owner: object, kind: string, start: (done: () => void) => void) {
  const kinds = running.get(owner) ?? new Set()
  running.set(owner, kinds)
  if (kinds.has(kind)) return
  kinds.add(kind)
  const done = () => void kinds.delete(kind)
  try {
    start(done)
  } catch (error) {
    done()
    throw error
  }
}
