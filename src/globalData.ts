import type { EquipShopInfo } from '@/backend/shops'
import { settings } from '@/settings'

/** What the whole app shares for one run. Sizes are px unless they say otherwise. */
export const globalData = {
  /** The phone, as the visit report tells it. */
  mobile: {} as Record<string, string>,
  /** Where top bars put their back and home buttons; the same on every phone. */
  Custom: { top: 48, height: 32, width: 87, left: 281, right: 368, bottom: 80 },
  /** The phone's safe area starts below a notch. */
  hasNotch: false,
  data: {
    servers: settings.filesBase,
    qrcode: 'tz_',
  },
  /** The shop whose page was opened last. */
  storeInfo: null as EquipShopInfo | null,
  /** Until the coupon red packet of the start page has faded or was taken. */
  showRedPacket: true,
  previousNetworkType: '',
}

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
  const time = Math.max(duration, 1000, readingTime(text))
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

/** A message that has to be read: one button, then `onConfirm`. `unseen` runs in its place where nobody is there any more. */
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

export function phoneCheck(text: string): { type: boolean; msg?: string } {
  if (!text) return { type: false, msg: '手机号不能为空！' }
  if (text.length !== 11) return { type: false, msg: '输入手机号码长度只能为11位！' }
  return /^1[3-9]\d{9}$/.test(text) ? { type: true } : { type: false, msg: '手机号不存在！' }
}

/** Turns null and "null" into empty texts, in place and at every depth. */
export function nullToStr<T>(value: T): T | '' {
  if (typeof value !== 'object' || value === null) return ''
  const record = value as Record<string, unknown>
  for (const key of Object.keys(record)) {
    const field = record[key]
    if (field === null || field === 'null') record[key] = ''
    else if (typeof field === 'object') nullToStr(field)
  }
  return value
}
