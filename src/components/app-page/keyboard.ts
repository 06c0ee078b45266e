let isOpen = false

/**
 * Phones lift the page until the field that is typed in stands above the keyboard:
 * in a sheet, all that is below it, too.
 */
function liftSheet(event: Event & { height?: number }) {
  if (event.type === 'keyboardchange') isOpen = !!event.height
  if (isOpen && event.type !== 'focusin') return
  const field = document.activeElement
  const sheet = field?.closest('.layer > .sheet, .layer > .container')
  if (!sheet || !field?.matches('input, textarea')) return
  const { bottom } = sheet.getBoundingClientRect()
  // The keyboard leaves half of the screen, where the field itself comes first.
  const height = Math.min(bottom - field.getBoundingClientRect().top, innerHeight / 2)
  // A sheet that is still rising ends below the screen.
  const position = { top: Math.min(bottom, innerHeight) - height, height }
  plus.webview.currentWebview().setSoftinputTemporary({ mode: 'adjustPan', position })
}

/** The platform sets what it lifts at the same events, right before. */
export function liftSheets() {
  for (const event of ['focusin', 'click', 'keyboardchange']) document.addEventListener(event, liftSheet)
}
