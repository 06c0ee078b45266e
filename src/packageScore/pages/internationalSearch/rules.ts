import type { DomesticDestinations, ForeignDestinations } from '@/backend/destinations'

/** A city or country to choose. */
export interface Destination {
  name: string
  /** Its name there. */
  localName?: string | null
  /** Clubs. */
  num?: number | null
  marked?: boolean
  /** Cannot be chosen. */
  off?: boolean
}

/** A province or country with its cities. */
export interface Section {
  name: string
  /** The entry of the index that leads here, and where abroad the part of it. */
  region: string
  part: string
  localName?: string | null
  label?: string | null
  remark?: string | null
  /** Cannot be chosen as a whole. */
  off?: boolean
  cities: Destination[]
}

export interface IndexEntry {
  id: string
  name: string
  /** Abroad: the part whose section a tap leads to, even when the index does not show that part. */
  start?: string
  parts: { id: string; name: string }[]
}

/** What one tab shows, at home and abroad alike. */
export interface Destinations {
  index: IndexEntry[]
  hot: Destination[]
  sections: Section[]
}

/** The entry of what stands above all sections. */
export const top = '999'
const first: IndexEntry = { id: top, name: '精选', parts: [] }
const isShown = ({ downState }: { downState?: number | null }) => Number(downState) === 0
const everywhere = '港澳台'

export const atHome = ({ common, hot, data }: DomesticDestinations): Destinations => ({
  index: [first, ...(common ?? []).map(({ id, area }) => ({ id: String(id), name: area, parts: [] }))],
  hot: (hot ?? []).map(({ name, num, active }) => ({ name, num, marked: !!active })),
  sections: (data ?? []).map(({ regionId2, province, num, cities2 }) => ({
    name: province,
    region: String(regionId2),
    part: String(regionId2),
    remark: num ? `全域${num}个高尔夫球会` : '',
    off: province === everywhere,
    cities: (cities2 ?? []).map(({ name, num, active }) => ({
      name,
      num,
      marked: !!active,
      off: name === everywhere,
    })),
  })),
})

export const abroad = ({ common, hot, data }: ForeignDestinations): Destinations => ({
  index: [
    first,
    ...(common ?? []).filter(isShown).map(({ id, area, regionForeignDownVOS }) => ({
      id: String(id),
      name: area,
      start: regionForeignDownVOS?.length ? String(regionForeignDownVOS[0].id) : undefined,
      parts: (regionForeignDownVOS ?? []).filter(isShown).map(({ id, name }) => ({ id: String(id), name })),
    })),
  ],
  hot: (hot ?? []).map(({ country, localName }) => ({ name: country, localName })),
  sections: (data ?? []).map(({ foreignId, regionId, country, englishName, label, remark, regionCityVOS }) => ({
    name: country,
    region: String(regionId),
    part: String(foreignId),
    localName: englishName,
    label,
    remark,
    cities: (regionCityVOS ?? []).map(({ city, localName, state }) => ({ name: city, localName, off: state === 2 })),
  })),
})

export interface Anchor {
  region: string
  part: string
  /** How far the list is scrolled when the section has come up, in px. */
  offset: number
}

/** A section has come up when its top stands this far below the top of the window. */
const lookAt = 300

/** `tops` are where the sections stand in the window while the list is scrolled by `scrolled`. */
export function anchorsOf(sections: Section[], tops: number[], scrolled: number): Anchor[] {
  const anchors: Anchor[] = [{ region: top, part: top, offset: 0 }]
  sections.forEach(({ region, part }, index) => {
    if (anchors.some(anchor => anchor.part === part)) return
    anchors.push({ region, part, offset: tops[index] - lookAt + scrolled })
  })
  return anchors
}

/** The section that a list is at. */
export const anchorAt = (anchors: Anchor[], scrolled: number): Anchor | undefined =>
  anchors.find(
    ({ offset }, index) =>
      index < anchors.length - 1 && offset < scrolled + 10 && scrolled + 10 < anchors[index + 1].offset,
  ) ?? anchors.at(-1)
