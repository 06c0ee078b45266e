import { askFirst } from '@/flow/say'
import { $lang } from '@/locale'
import { onThisPage } from './pages'

/**
 * For the `leave` of an `unsaved` page whose form cannot be kept for later. It may be saved, and the page closed, while the
 * phone still asks: the answer does not close the page below, too.
 */
export function askToLeave(go: () => void) {
  const isHere = onThisPage()
  askFirst(
    $lang('放弃已填写的内容？'),
    { confirmText: $lang('放弃'), cancelText: $lang('继续填写') },
    () => isHere() && go(),
  )
}
