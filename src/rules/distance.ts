type Distance = number | string | null | undefined

/** Kilometres as "850m", "11.7km", in the same form on all pages; empty where they are not known. */
export function distanceText(km: Distance) {
  if (km === null || km === undefined || km === '' || Number.isNaN(Number(km))) return ''
  const metres = Math.round(Number(km) * 1000)
  return metres < 1000 ? `${metres}m` : `${Math.round(metres / 100) / 10}km`
}

export const metresText = (metres: Distance) =>
  distanceText(metres === null || metres === undefined || metres === '' ? '' : Number(metres) / 1000)

interface Place {
  latitude?: number | string | null
  longitude?: number | string | null
}

/** Kilometres as the crow flies; nothing where a place has no coordinates. */
export function kilometresBetween(one: Place, other: Place) {
  if (![one, other].every(({ latitude, longitude }) => Number(latitude) && Number(longitude))) return undefined
  const [[y1, x1], [y2, x2]] = [one, other].map(({ latitude, longitude }) =>
    [latitude, longitude].map(degrees => (Number(degrees) * Math.PI) / 180),
  )
  const half = Math.sin((y2 - y1) / 2) ** 2 + Math.cos(y1) * Math.cos(y2) * Math.sin((x2 - x1) / 2) ** 2
  return 2 * 6371 * Math.asin(Math.min(1, Math.sqrt(half)))
}

/** How far it is to the user: "距您850m". */
export const awayText = (km: Distance) => distanceText(km) && `距您${distanceText(km)}`
