import { restsBegun, secondTap, takesTaps } from '@/flow/taps'

/** What the phone's runtime keeps of a page: by `fireEvent` it hands on what the page's view tells. */
interface PageRoot {
  __page_container__?: { fireEvent?: (part: number, event: { type: string; timeStamp: number }) => void }
}

/**
 * Phones tell the logic of a tap a moment later, when its page may rest or lie below another: such taps are dropped
 * before any listener hears of them. Where a newer runtime does it in another way, late taps are taken.
 */
export function refuseLateTaps(root: object, page: object) {
  const { __page_container__: view } = root as PageRoot
  const fireEvent = view?.fireEvent
  if (!view || !fireEvent) return
  // One tap is told of each part around it in turn: what the inner one opens does not keep it from the outer ones.
  let last = { time: 0, isTaken: true, rests: 0 }
  view.fireEvent = (part, event) => {
    if (event.type === 'onClick') {
      const time = event.timeStamp
      // Those on maps come without a time.
      if (!time || time !== last.time) {
        const rests = restsBegun(page)
        // On a slow phone the second of two quick taps may be told of when the page has rested already.
        const isSecond = time - last.time < secondTap && rests !== last.rests
        last = { time, isTaken: takesTaps(page) && !isSecond, rests }
      }
      if (!last.isTaken) return
    }
    fireEvent.call(view, part, event)
  }
}
