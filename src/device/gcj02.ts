interface Point {
  latitude: number
  longitude: number
}

/** The Krasovsky ellipsoid: its half axis in metres, and how flat it is. */
const axis = 6378245
const flatness = 0.00669342162296594

/** Sums `size * sin(turn * x)`, in which x is given in half turns. */
const waves = (x: number, ...parts: [size: number, turn: number][]) =>
  parts.reduce((sum, [size, turn]) => sum + size * Math.sin(turn * x * Math.PI), 0)

/** Chinese maps and the backend use GCJ-02, some hundred metres off the WGS-84 of satellites. Abroad both are one. */
export function toGcj02({ latitude, longitude }: Point): Point {
  if (longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271) {
    return { latitude, longitude }
  }
  const x = longitude - 105
  const y = latitude - 35
  const root = Math.sqrt(Math.abs(x))
  const both = waves(x, [20, 6], [20, 2])
  const north =
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * root +
    ((both + waves(y, [20, 1], [40, 1 / 3], [160, 1 / 12], [320, 1 / 30])) * 2) / 3
  const east =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * root +
    ((both + waves(x, [20, 1], [40, 1 / 3], [150, 1 / 12], [300, 1 / 30])) * 2) / 3

  const angle = (latitude * Math.PI) / 180
  const bend = 1 - flatness * Math.sin(angle) ** 2
  const perNorth = ((axis * (1 - flatness)) / bend ** 1.5) * (Math.PI / 180)
  const perEast = (axis / Math.sqrt(bend)) * Math.cos(angle) * (Math.PI / 180)
  return { latitude: latitude + north / perNorth, longitude: longitude + east / perEast }
}
