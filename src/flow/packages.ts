import type { RegionSection, SetMealCard, SetMealSearch } from '@/backend/setMeal'
import { request } from '@/flow/request'
import { ignore } from './answers'
import type { Then } from './load'
import { loadFirst, type PagedList } from './pagedList'

/**
 * Asks for packages that come in one answer, however many there are. Those that are asked for by `ids` stand as these
 * do, unless `sort` says otherwise; no ids ask for nothing.
 */
export function requestPackages(
  ask: SetMealSearch,
  use: Then<SetMealCard[]>[0],
  failed?: (message: string) => void,
  ended: (code?: number) => void = ignore,
) {
  const { ids, sort } = ask
  if (ids && !ids.length) {
    use({ data: { code: 200, data: [] } })
    return ended(200)
  }
  const places = sort ? undefined : ids?.map(String)
  const placeOf = ({ id }: SetMealCard) => places?.indexOf(String(id)) ?? 0
  let goesOn = false
  request(
    'search/setMeal/setMealList',
    // A backend that is told no number sends the first ten.
    ids ? { pageSize: ids.length, ...ask } : ask,
    ({ data: { code, msg, data } }) => {
      const total = Number(data?.total)
      goesOn = !ids && !ask.pageSize && Number(data?.pages) > 1 && total > 0
      if (goesOn) return requestPackages({ ...ask, pageSize: total }, use, failed, ended)
      const list = [...(data?.list ?? [])].sort((one, other) => placeOf(one) - placeOf(other))
      use({ data: { code, msg, data: list } })
    },
    failed,
    code => goesOn || ended(code),
  )
}

/** Loads them into a list. */
export const loadPackages = (list: PagedList<SetMealCard>, ask: SetMealSearch) =>
  loadFirst(list, (_pageNum, ...then) => requestPackages(ask, ...then))

/** A package of several courses is called by them. */
const withCourseNames = (section: RegionSection): RegionSection => ({
  ...section,
  list: section.list?.map(card =>
    card.golfList?.length ? { ...card, name: `${card.golfList.join('+')}·${card.label ?? ''}` } : card,
  ),
})

/** Loads what a region offers, for `region-section`. */
export const loadSections = (list: PagedList<RegionSection>, regionId: number) =>
  loadFirst(list, (_pageNum, use, ...then) =>
    request(
      'search/setMeal/homeSection',
      { id: regionId },
      ({ data: { code, msg, data } }) => {
        const sections = data?.filter(({ list }) => list?.length).map(withCourseNames)
        use({ data: { code, msg, data: sections } })
      },
      ...then,
    ),
  )
