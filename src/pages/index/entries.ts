import { openPage } from '@/flow/openPage'

/** Ways out that more than one part of the start page has. */

export const goHomeSearch = () => openPage('/pages/course/search/search', { type: 5, focus: true })

export const openSetMeal = (id: number) =>
  openPage('/packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1', { id })

/** The wallet reads its coupons when it opens, so it is opened anew. */
export const goCoupons = () => openPage('/pages/wraps/index', {}, 'relaunch')
