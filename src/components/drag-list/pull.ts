/** What the finger moves in the view itself, so that a pull of many steps sends the logic one message. */

export interface Drop {
  from: number
  to: number
  /** -1: let go above the list, 1: below it */
  side: number
}

/** One step of a pull, measured from where the finger went down. */
type Step = (dx: number, dy: number, ended: boolean) => void

const box = (element: Element) => element.getBoundingClientRect()

/** Where a finger or a mouse is, and on what. */
type Point = Pick<PointerEvent, 'clientX' | 'clientY' | 'target'>

/**
 * Once the finger has moved 5 px, `begin` says what follows it, if anything does;
 * before that it has `rested` so many ms.
 */
function follow(area: HTMLElement, begin: (dx: number, dy: number, down: Point, rested: number) => Step | null) {
  let down: Point | null = null
  let pull: Step | null | undefined
  let dx = 0
  let dy = 0
  let since = 0

  function start(point: Point) {
    down = point
    pull = undefined
    since = Date.now()
  }
  function move({ clientX, clientY }: Point) {
    if (!down) return
    dx = clientX - down.clientX
    dy = clientY - down.clientY
    if (pull === undefined && Math.hypot(dx, dy) > 5) pull = begin(dx, dy, down, Date.now() - since)
    pull?.(dx, dy, false)
  }
  function end() {
    if (!down) return
    down = null
    pull?.(dx, dy, true)
  }

  // The browser would take pictures away.
  area.ondragstart = () => false
  if ('PointerEvent' in window) {
    area.onpointerdown = event => event.isPrimary && start(event)
    area.onpointermove = event => {
      if (!event.isPrimary || !event.buttons) return
      move(event)
      if (down && pull) area.setPointerCapture(event.pointerId)
    }
    area.onpointerup = area.onpointercancel = event => event.isPrimary && end()
  } else {
    // iPhones with iOS 12 tell of touches only, and know no `touch-action`: what is pulled would scroll the page.
    area.addEventListener('touchstart', ({ touches }) => touches.length === 1 && start(touches[0]))
    area.addEventListener('touchmove', event => {
      move(event.touches[0])
      if (pull || (down?.target as Element).closest('.grip')) event.preventDefault()
    })
    area.addEventListener('touchend', end)
    area.addEventListener('touchcancel', end)
  }
  // A short pull is no tap.
  area.addEventListener('click', tap => pull && tap.stopPropagation(), true)
}

/**
 * Lets items of one size change places: rows up and down, tiles anywhere. The items only look moved until the logic has
 * put them in order; then the function that comes back lets go of them.
 */
export function dragItems(list: HTMLElement, drop: (drop: Drop) => void) {
  let settle = () => {}
  let frame = 0

  follow(list, (dx, dy, down, rested) => {
    const items = Array.from(list.children) as HTMLElement[]
    const places = items.map(box)
    const area = box(list)
    const end = items.length - 1
    const scroller = list.closest('.uni-scroll-view')
    const page = scroller ?? document.scrollingElement!
    const grip = (down.target as Element).closest('.grip')
    const from = items.findIndex(item => item.contains(grip))
    const rows = places[0]?.width > area.width / 2
    if (from < 0 || (rows && Math.abs(dx) > Math.abs(dy))) return null

    // Tiles leave a thumb no room beside them: a swipe up or down that starts at once scrolls the page.
    const isSwipe = rested < 150 && Math.abs(dy) > Math.abs(dx)
    if (!rows && isSwipe && page.scrollHeight > page.clientHeight) {
      const top = page.scrollTop
      return (_, dy) => void (page.scrollTop = top - dy)
    }

    const rowHeight = (places[end].top - places[0].top) / end || 1
    /** Near an edge the list scrolls on, the faster the nearer. */
    const scroll = (at: number) => {
      const { top, bottom } = scroller ? box(scroller) : { top: 0, bottom: innerHeight }
      const near = Math.min(0, at - top - 100) + Math.max(0, at - bottom + 100)
      const more = near < 0 ? box(list).top < top : box(list).bottom > bottom
      if (more) page.scrollTop += near / 8
      return near !== 0
    }

    return function step(dx, dy, ended) {
      const goesOn = scroll(down.clientY + dy)
      cancelAnimationFrame(frame)
      if (goesOn && !ended) frame = requestAnimationFrame(() => step(dx, dy, false))

      // How far the held item is from its place, also when the list has scrolled below the finger.
      const way = dy + area.top - box(list).top
      const x = down.clientX + dx
      const y = down.clientY + way
      const under = places.findIndex(({ left, right, top, bottom }) => x > left && x < right && y > top && y < bottom)
      // A row gives way once nine tenths of it are passed.
      const row = Math.max(0, Math.min(end, from + Math.trunc(way / rowHeight + Math.sign(way) / 10)))
      const to = rows ? row : under < 0 ? from : under

      items.forEach(({ style }, i) => {
        const held = i === from
        const next = places[i > from && i <= to ? i - 1 : i < from && i >= to ? i + 1 : i]
        const left = held ? (rows ? 0 : dx) : next.left - places[i].left
        const top = held ? way : next.top - places[i].top
        style.transform = `translate(${left}px, ${top}px)`
        style.transition = held ? '' : 'transform 0.2s'
        style.zIndex = held ? '1' : ''
      })
      items[from].classList.toggle('held', !ended)
      if (!ended) return

      const was = box(items[from])
      settle = () => {
        for (const { style } of items) style.transform = style.transition = style.zIndex = ''
        const now = box(items[from])
        const back = `translate(${was.left - now.left}px, ${was.top - now.top}px)`
        items[from].animate?.([{ transform: back }, { transform: 'none' }], 150)
      }
      drop({ from, to, side: y < area.top ? -1 : y > area.bottom ? 1 : 0 })
    }
  })
  return () => settle()
}

/** The row whose buttons are uncovered. */
let open: HTMLElement | undefined

/**
 * Lets the first child of a row be pulled to the left until its last part is in sight, one row at a time. What is to
 * stay in sight moves back by `--pulled`.
 */
export const slideRow = (row: HTMLElement) =>
  follow(row, (dx, dy) => {
    const strip = row.firstElementChild as HTMLElement
    const width = (strip.lastElementChild as HTMLElement).offsetWidth
    const start = open === strip ? -width : 0
    if (Math.abs(dx) <= Math.abs(dy)) return null

    if (!start) open?.style.removeProperty('--pulled')
    return (dx, _, ended) => {
      // Either way uncovers the buttons: some hints speak of the right, others of the left.
      if (ended) open = (start ? dx < 5 : Math.abs(dx) > 5) ? strip : undefined
      const left = ended ? (open ? -width : 0) : Math.max(-width, Math.min(0, start + dx))
      strip.style.setProperty('--pulled', `${-left}px`)
      strip.style.transition = ended ? '' : 'none'
    }
  })
