import type { RegionSection } from '@/backend/setMeal'

/** A package of several courses is called by them. */
export function withCourseNames(section: RegionSection): RegionSection {
  const list = section.list?.map(card =>
    card.golfList?.length ? { ...card, name: `${card.golfList.join('+')}·${card.label ?? ''}` } : card,
  )
  return { ...section, list }
}
