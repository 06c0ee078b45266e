// What the app says to its user, and asks him: a line that goes by itself, or a dialog of the system.

/** The shortest time (ms) that a line stays. Tests on a busy machine look up late. */
const shortest = __TEST__ ? 4000 : 1000

/** How long (ms) a line takes to read: a Chinese sign says as much as some letters. */
function readingTime(text: string) {
  const letters = text.replace(/[^\u0020-\u02ff]/g, '').length
  return Math.min(600 + 120 * (text.length - letters) + 45 * letters, 6000)
}

/** The last line, and until when it is to be read. */
let said = { text: '', until: 0 }

/** A line without icon, for as long as it takes to read, or longer; nothing at all when there is no text. */
export function showToast(text?: string | null, duration = 1000) {
  if (!text) return
  const time = Math.max(duration, shortest, readingTime(text))
  said = { text, until: Date.now() + time }
  uni.showToast({ title: text, icon: 'none', duration: time })
}

/** Phones take the line away with the page that is closed: it comes back for the time that is left. */
export function keepToast() {
  const left = said.until - Date.now()
  if (left > 300) uni.showToast({ title: said.text, icon: 'none', duration: left })
}

/** Of the button that goes on, in nearly every dialog. */
const confirmColor = '#FE4A79'

/** Asks before something is done: `yes` runs once the user agrees. */
export function askFirst(
  question: string,
  texts: { title?: string; confirmText?: string; cancelText?: string },
  yes: () => void,
) {
  uni.showModal({
    title: '',
    content: question,
    ...texts,
    confirmColor,
    success: ({ confirm }) => {
      if (confirm) yes()
    },
  })
}

/**
 * A message that has to be read: one button, then `onConfirm`.
 * `unseen` runs in its place where nobody is there any more.
 */
export function SureModal(title: string, content: string, onConfirm?: () => void, unseen?: () => void) {
  uni.showModal({
    title,
    content,
    showCancel: false,
    confirmText: '确定',
    confirmColor,
    success: () => onConfirm?.(),
    fail: () => unseen?.(),
  })
}
