/**
 * Points from edge to edge, closer than anything that can be tapped is wide. Corners are round, so none stands there.
 */
function between(start: number, end: number) {
  const [first, last] = [start + 4, end - 4]
  const points = first < last ? [last] : []
  for (let point = first; point < last; point += 30) points.push(point)
  return points
}

/** What keeps taps off for a moment is not to be seen. */
const seenAt = (x: number, y: number) =>
  document.elementsFromPoint(x, y).find(element => !element.classList.contains('tap-shield')) ?? null

/** Whether nothing of the page lies on what can be seen of a place. */
function isClear(place: Element) {
  const { top, right, bottom, left } = place.getBoundingClientRect()
  const rows = between(Math.max(top, 0), Math.min(bottom, innerHeight))
  const columns = between(Math.max(left, 0), Math.min(right, innerWidth))
  return rows.every(y => columns.every(x => place.contains(seenAt(x, y))))
}

/**
 * Phones draw a map above all of the page, where they have measured it last, and measure again on the event
 * "updateview". So the map hides while anything of the page lies on its place, and is measured whenever that has moved.
 * Returns what ends it.
 */
export function keepClear(place: HTMLElement) {
  const map = place.querySelector<HTMLElement>('uni-map')!
  let seen = ''
  let frame = 0
  let rest: ReturnType<typeof setTimeout> | undefined

  function look() {
    frame = 0
    map.style.display = isClear(place) ? '' : 'none'
    const { top, left, width, height } = place.getBoundingClientRect()
    const now = [map.style.display, left, Math.round(top + document.documentElement.scrollTop), width, height].join()
    if (now === seen) return
    seen = now
    window.dispatchEvent(new CustomEvent('updateview'))
  }
  /** Sheets and what unfolds need a moment to come to rest. */
  function moved() {
    frame ||= requestAnimationFrame(look)
    clearTimeout(rest)
    rest = setTimeout(look, 400)
  }

  // Every change of the page says "updateview"; pictures that arrive and lists that scroll say it to themselves only.
  const events = [
    [window, 'updateview'],
    [window, 'resize'],
    [document, 'scroll'],
    [document, 'load'],
  ] as const
  for (const [where, event] of events) where.addEventListener(event, moved, true)
  moved()
  return () => {
    for (const [where, event] of events) where.removeEventListener(event, moved, true)
    cancelAnimationFrame(frame)
    clearTimeout(rest)
  }
}
