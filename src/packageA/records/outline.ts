interface Feature {
  properties?: { name?: unknown } | null
  geometry?: { type?: unknown; coordinates?: unknown } | null
}

export interface Outline {
  name: string
  /** GeoJSON */
  features: { type: 'FeatureCollection'; features: Feature[] }
  /** Of its regions. */
  names: string[]
  /** The corners of what is worth seeing: far islets would leave little room for the rest. */
  corners: [number, number][]
}

type Box = [west: number, south: number, east: number, north: number]
const sizeOf = ([west, south, east, north]: Box) => (east - west) * (north - south)
const around = (boxes: Box[]): Box => {
  const [west, south, east, north] = [0, 1, 2, 3].map(side => boxes.map(box => box[side]))
  return [Math.min(...west), Math.min(...south), Math.max(...east), Math.max(...north)]
}

/** A region of islets, far apart in the sea, does not count unless it is all there is. */
function cornersOf(features: Feature[]): [number, number][] {
  const regions = features.map(({ geometry }) => {
    const { type, coordinates } = geometry as { type: string; coordinates: unknown[] }
    const polygons = type === 'Polygon' ? [coordinates] : coordinates
    const boxes = polygons.map(polygon => around((polygon as number[][][]).flat().map(([x, y]) => [x, y, x, y])))
    const box = around(boxes)
    return { box, filled: boxes.reduce((sum, each) => sum + sizeOf(each), 0) / sizeOf(box) }
  })
  const dense = regions.filter(({ filled }) => filled > 0.05)
  const [west, south, east, north] = around((dense.length ? dense : regions).map(({ box }) => box))
  return [
    [west, north],
    [east, south],
  ]
}

/** The regions of a GeoJSON text that have a name and a shape; nothing when there is none. */
export function outlineFrom(json: string): Omit<Outline, 'name'> | undefined {
  let features: (Feature | null)[]
  try {
    features = [(JSON.parse(json) as { features?: (Feature | null)[] | null } | null)?.features ?? []].flat()
  } catch {
    return undefined
  }
  const whole = features.filter(
    (feature): feature is Feature =>
      typeof feature?.properties?.name === 'string' &&
      ['Polygon', 'MultiPolygon'].includes(String(feature.geometry?.type)) &&
      Array.isArray(feature.geometry?.coordinates),
  )
  if (!whole.length) return undefined
  return {
    features: { type: 'FeatureCollection', features: whole },
    corners: cornersOf(whole),
    names: whole.map(({ properties }) => String(properties!.name)),
  }
}
