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
  /** The shop where a visit is being booked. */
  storeInfo: null as EquipShopInfo | null,
  /** Until the coupon red packet of the start page has faded or was taken. */
  showRedPacket: true,
  previousNetworkType: '',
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
