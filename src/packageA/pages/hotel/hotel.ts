import type { HotelFacility, HotelInfo, HotelWay } from '@/backend/hotel'
import { readList } from '@/flow/openPage'
import { $picture } from '@/settings'

export const splitText = (text: string | null | undefined, by: ',' | '|') => (text ? text.split(by) : [])

export const noFacilityPicture = $picture('hotel/ss/占位图.png')

/** A facility with its picture: its own, or the one that is filed under its name. */
export const facilities = (json: HotelInfo['serviceFacilityJson']): (HotelFacility & { pic: string })[] =>
  readList<HotelFacility>(json).map(one => ({
    ...one,
    pic: one.pic || (one.name ? $picture(`hotel/ss/${one.name.trim()}.png`) : noFacilityPicture),
  }))

const wayKinds: Record<number, { picture: string; colour: string }> = {
  1: { picture: 'hotel/commonMetro.png', colour: '#eb9a49' },
  2: { picture: 'hotel/commonTrain.png', colour: '#3c507e' },
  3: { picture: 'hotel/commonFlight.png', colour: '#363a45' },
}

/** How to get there. Kinds that nobody knows stay away, but count when the last line is filled. */
export function ways(json: HotelInfo['trafficGuidanceJson']) {
  const all = readList<HotelWay>(json)
  const tiles = all.flatMap(({ label, ...way }) => (wayKinds[label] ? { ...way, ...wayKinds[label] } : []))
  return { tiles, fill: all.length % 2 === 1 }
}
