type Distance = number | string | null | undefined

const isMissing = (distance: Distance) => distance === null || distance === undefined || distance === ''

/** Metres as "850m", "12.35km"; empty for an unknown distance. */
export function metresText(metres: Distance) {
  if (isMissing(metres)) return ''
  return Number(metres) < 1000 ? `${metres}m` : `${(Number(metres) / 1000).toFixed(2)}km`
}

/** Kilometres between two places as "850m", "2.25km". Exactly one is "1km", or "1000m" where `metres` are preferred. */
export function betweenText(km: Distance, metres = false) {
  if (isMissing(km) || Number.isNaN(Number(km))) return ''
  const away = Math.round(Number(km) * 1000)
  return away < 1000 || (metres && away === 1000) ? `${away}m` : `${away / 1000}km`
}

/** Metres to a shop as "1000m", "1.234km". */
export const shopDistance = (metres: Distance) => (isMissing(metres) ? '' : betweenText(Number(metres) / 1000, true))

/** Kilometres to the user as "距您350米", "距您12.6km"; `whole` leaves out what is behind the point. */
export function awayText(km: Distance, whole = false) {
  if (isMissing(km)) return ''
  const away = Number(km)
  return away < 1 ? `距您${Math.round(away * 1000)}米` : `距您${whole ? Math.round(away) : away}km`
}
