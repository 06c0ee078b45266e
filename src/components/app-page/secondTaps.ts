/** What one tap chooses or opens, and the next one drops, closes or opens once more. */
const turned = '[role=checkbox], [role=radio], [role=switch], [aria-expanded], [aria-pressed], .picks, uni-picker'

let last = { part: null as Element | null, time: 0 }

/** Two quick taps on a tick, a ticket, a day or a field with wheels mean one. */
export function refuseSecondTaps(page: Element | Document) {
  const look = (event: Event) => {
    const part = (event.target as Element).closest(turned)
    // When the finger was there: a busy phone hears of it later.
    const time = event.timeStamp
    if (part && part === last.part && time - last.time < 400) event.stopPropagation()
    last = { part, time }
  }
  page.addEventListener('click', look, true)
}
