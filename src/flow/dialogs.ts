import { showToast } from './say'
import { restFromTaps, secondTap } from './taps'
import { hasGoneOn, topPage } from './pages'

type Question = UniApp.ShowModalOptions & UniApp.ShowActionSheetOptions

/** Who has gone on is asked nothing. What a dialog only says, a line says then. */
function askNobody({ title, content, showCancel, fail }: Question) {
  if (showCancel === false) showToast(content || title || '')
  fail?.({ errMsg: 'showModal:fail left' })
}

/** What is about to be asked. */
let next: string | undefined

/**
 * The second tap of two must not be the answer to what the first one has asked: the system's dialogs come a moment
 * later. Phones would also put the same question on top of itself, once for each tap.
 */
function ask(question: Question) {
  if (hasGoneOn()) {
    askNobody(question)
    return false
  }
  const text = [question.title, question.content, question.itemList].join()
  if (text === next) return false
  next = text
  restFromTaps()
  const page = topPage()?.$vm
  return new Promise<Question>(show =>
    setTimeout(() => {
      next = undefined
      if (!page || page === topPage()?.$vm) show(question)
      else askNobody(question)
    }, secondTap),
  )
}

/** Holds for every question that the system asks for the app. */
export function tameDialogs() {
  for (const dialog of ['showModal', 'showActionSheet'])
    uni.addInterceptor(dialog, { invoke: ask, complete: () => void restFromTaps() })
}
