import type { AroundItem } from '@/backend/around'
import { openPage } from './openPage'

/** Opens a place near another one: a course, a hotel, a restaurant or a sight. */
export function openAround({ type, id }: Pick<AroundItem, 'type' | 'id'>) {
  const kind = Number(type)
  if (kind === 1) openPage('/packageGolf/pages/Courselist/Coursedetail/Coursedetail', { id })
  if (kind === 2) openPage('/packageA/pages/hotel/detail', { id, type: 1 })
  if (kind === 3) openPage('/packageScore/pages/restaurantDetails/restaurantDetails', { id })
  if (kind === 4) openPage('/packageScore/pages/attractionDetails/attractionDetails', { id })
}
