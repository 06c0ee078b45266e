import { openPage } from '@/flow/openPage'
import { openProduct } from '@/flow/openProduct'

/** Ways out that more than one part of the start page has. */

export const goHomeSearch = () => openPage('/pages/course/search/search', { type: 5, focus: true })

export const openSetMeal = (id: number) => openProduct('package', id)
