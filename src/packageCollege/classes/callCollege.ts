import { call } from '@/device'
import { showToast } from '@/flow/say'

/** Trial lessons and coaches are asked for by phone. */
export const callCollege = (phone: string | null | undefined) => (phone ? call(phone) : showToast('还没有联系电话'))
