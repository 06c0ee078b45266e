type Distance = number | string | null | undefined

/** Kilometres as "850m", "11.7km", in the same form on all pages; empty where they are not known. */
export function distanceText(km: Distance) {
  if (km === null || km === undefined || km === '' || Number.isNaN(Number(km))) return ''
  const metres = Math.round(Number(km) * 1000)
  return metres < 1000 ? `${metres}m` : `${Math.round(metres / 100) / 10}km`
}

export const metresText = (metres: Distance) =>
  distanceText(metres === null || metres === undefined || metres === '' ? '' : Number(metres) / 1000)

/** How far it is to the user: "距您850m". */
export const awayText = (km: Distance) => distanceText(km) && `距您${distanceText(km)}`
