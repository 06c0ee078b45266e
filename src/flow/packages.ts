import type { RegionSection, SetMealCard, SetMealSearch } from '@/backend/setMeal'
import { request } from '@/flow/request'
import { loadFirst, type PagedList } from './pagedList'

/** Loads packages that come in one answer, however many there are. */
export const loadPackages = (list: PagedList<SetMealCard>, ask: SetMealSearch) =>
  loadFirst(list, (_pageNum, use, failed, ended) => {
    const send = (ask: SetMealSearch) => {
      let goesOn = false
      request(
        'search/setMeal/setMealList',
        ask,
        ({ data: { code, msg, data } }) => {
          // A backend that is told no number may send the first ten of them.
          goesOn = !ask.pageSize && Number(data?.pages) > 1
          if (goesOn) send({ ...ask, pageSize: data!.total })
          else use({ data: { code, msg, data: data?.list ?? [] } })
        },
        failed,
        code => goesOn || ended(code),
      )
    }
    // An empty list might be taken for no choice at all; nothing has the id 0.
    send(ask.ids && !ask.ids.length ? { ...ask, ids: [0] } : ask)
  })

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
