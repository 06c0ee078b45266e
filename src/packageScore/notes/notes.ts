import type { TravelNote, TravelNoteMenu, TravelNoteSection } from '@/backend/travel'
import { openPage, readJson } from '@/flow/openPage'
import { plainWords } from '@/rules/entities'

export interface NoteSection {
  /** HTML */
  content: string
  /** 1 courses, 2 hotels, 3 sights, anything else restaurants. */
  type: number
  /** Nothing stands for a place that the note does not describe. */
  places: (TravelNoteMenu | undefined)[]
}

/** The sections of a note with the places that they link to; nothing if their text is damaged. */
export function noteSections(json?: string | null, menus?: TravelNoteMenu[] | null): NoteSection[] | undefined {
  if (!json) return []
  const sections = readJson<(TravelNoteSection | null)[]>(json)
  if (!Array.isArray(sections)) return undefined
  return sections.map(section => ({
    content: section?.content ?? '',
    type: Number(section?.type),
    places: [section?.ids ?? []].flat().map(id => {
      const found = menus?.filter(menu => String(menu.id) === String(id))
      return found?.find(({ type }) => Number(type) === Number(section?.type)) ?? found?.[0]
    }),
  }))
}

/**
 * Courses, hotels, sights and restaurants in the order in which notes name them. A place that its note does not describe
 * keeps its rank free.
 */
export function rankedPlaces(notes: Pick<TravelNote, 'cutContent' | 'menus'>[]) {
  const groups: (TravelNoteMenu | undefined)[][] = [[], [], [], []]
  const read = notes.map(({ cutContent, menus }) => noteSections(cutContent, menus))
  if (read.includes(undefined)) return groups
  for (const { type, places } of read.flatMap(sections => sections ?? []))
    groups[[1, 2, 3].includes(type) ? type - 1 : 3].push(...places)
  return groups
}

/** What a place says about itself, as one plain text. */
export const plainDetail = (html?: string | null) =>
  plainWords(
    (html ?? '')
      .replace(/<[^>]*>/g, '')
      .replace(/<.*/g, '')
      .replaceAll('&nbsp;', ''),
  ).trim()

export function openNotePlace({ type, id }: TravelNoteMenu) {
  const kind = Number(type)
  if (kind === 1) openPage('/packageGolf/pages/Courselist/Coursedetail/Coursedetail', { id })
  else if (kind === 2) openPage('/packageA/pages/hotel/detail', { id, type: 1 })
  else if (kind === 4) openPage('/packageScore/pages/restaurantDetails/restaurantDetails', { id })
  else openPage('/packageScore/pages/attractionDetails/attractionDetails', { id })
}
