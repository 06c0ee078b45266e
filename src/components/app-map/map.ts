/** What maps are given, in the runtime's own words. Backends send coordinates as numbers or texts. */
export interface MapPoint {
  latitude: number | string
  longitude: number | string
}

export interface MapMarker extends MapPoint {
  id: number
  /** Shown after a tap. */
  title?: string
  iconPath?: string
  width?: number | string
  height?: number | string
  /** A bubble over the marker: "ALWAYS" open, else after a tap. */
  callout?: { content: string; display?: 'ALWAYS' | 'BYCLICK'; color?: string; bgColor?: string }
  /** The same, with the marker's `day` over its `name`. */
  customCallout?: { display: 'ALWAYS' | 'BYCLICK' }
  day?: string
  name?: string
}

/** A place that a map app can lead to. */
export type PlaceMarker = MapMarker & { name: string; address: string }

export interface MapLine {
  points: MapPoint[]
  /** px */
  width?: number
  color?: string
  dottedLine?: boolean
}

export const bubbleOf = ({ callout, customCallout, day, name, title = '' }: MapMarker) => ({
  text: callout?.content || (customCallout ? [day, name].filter(Boolean).join('\n') : title),
  always: (callout ?? customCallout)?.display === 'ALWAYS',
})

interface Pixel {
  x: number
  y: number
}

/** Web Mercator: the pixel of a point on a world that is 256 px wide at zoom 0 and doubles with each level. */
export function pixelAt({ latitude, longitude }: MapPoint, zoom: number): Pixel {
  const world = 256 * 2 ** zoom
  const sine = Math.sin((Number(latitude) * Math.PI) / 180)
  return {
    x: (Number(longitude) / 360 + 0.5) * world,
    y: (0.5 - Math.atanh(sine) / (2 * Math.PI)) * world,
  }
}

export function pointAt({ x, y }: Pixel, zoom: number) {
  const world = 256 * 2 ** zoom
  return {
    latitude: (Math.asin(Math.tanh((0.5 - y / world) * 2 * Math.PI)) * 180) / Math.PI,
    longitude: (x / world - 0.5) * 360,
  }
}
