import { showToast } from './say'
import type { Address } from '@/routes'
import { addDays, today } from '@/rules/days'
import { openPage } from './openPage'

export type ProductKind = 'course' | 'hotel' | 'sight' | 'package'

const details: Record<ProductKind, Address> = {
  course: '/packageGolf/pages/Courselist/Coursedetail/Coursedetail',
  hotel: '/packageA/pages/hotel/detail',
  sight: '/packageScore/pages/attractionDetails/attractionDetails',
  package: '/packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1',
}

/** Opens the detail page of a recommended product; a hotel for one night from the day after tomorrow. */
export function openProduct(kind: ProductKind, id: number | string) {
  const stay = { type: 1, checkInDate: addDays(today(), 2), checkOutDate: addDays(today(), 3) }
  openPage(details[kind], kind === 'hotel' ? { id, ...stay } : { id })
}

/** Opens a course; what only its members can book is asked for. */
export function openCourse({ id, isVip }: { id: number; isVip?: number | null }) {
  if (Number(isVip) !== 1) return openProduct('course', id)
  showToast('会员场请咨询客服')
}
