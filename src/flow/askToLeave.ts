import { askFirst } from '@/flow/say'
import { $lang } from '@/locale'

/** For the `leave` of an `unsaved` page whose form cannot be kept for later. */
export const askToLeave = (go: () => void) =>
  askFirst($lang('放弃已填写的内容？'), { confirmText: $lang('放弃'), cancelText: $lang('继续填写') }, go)
