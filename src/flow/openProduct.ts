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

/**
 * Opens the form that a package is ordered by. Rooms and days of trips are chosen there: other forms can't sell them.
 * Days have prices of their own, which no flash sale lowers.
 */
export function openPackageForm(id: number | string, type: number | null | undefined, num: number) {
  if (type === 2) openPage('/packageScore/pages/travelConfirm/travelConfirm', { setMealId: id, count: num })
  else if (type === 3)
    openPage('/packageGolf/pages/Coursepackage/Setmeal_comfirm/setmeal3_comfirm', { type: 1, id, num })
  else openPage('/packageGolf/pages/Coursepackage/Setmeal_comfirm/Setmeal_comfirm', { type: 1, id, num })
}

/** Opens a course; what only its members can book is asked for. */
export function openCourse({ id, isVip }: { id: number; isVip?: number | null }) {
  if (Number(isVip) !== 1) return openProduct('course', id)
  showToast('会员场请咨询客服')
}
