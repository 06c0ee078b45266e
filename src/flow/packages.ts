import type { SetMealCard, SetMealSearch } from '@/backend/setMeal'
import { requestSearchJsonAjax } from '@/component/common'
import { loadFirst, type PagedList } from './pagedList'

/** Loads packages that come in one answer, however many there are. */
export const loadPackages = (list: PagedList<SetMealCard>, ask: SetMealSearch) =>
  loadFirst(list, (_pageNum, use, ...then) =>
    requestSearchJsonAjax(
      'search/setMeal/setMealList',
      ask,
      ({ data: { code, msg, data } }) => use({ data: { code, msg, data: data?.list ?? [] } }),
      ...then,
    ),
  )
