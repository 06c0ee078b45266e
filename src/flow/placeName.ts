import type { MapMarker } from '@/components/app-map/map'
import { settings } from '@/settings'

interface Named {
  status: number
  result?: { location?: { lat: number; lng: number }; formatted_address?: string }
}

/** Asks the map service what stands at a point. Builds without its key, and failures, keep the marker as it is. */
export function namedMarker(marker: MapMarker, use: (marker: MapMarker) => void) {
  if (!settings.mapKey) return
  uni.request({
    url: 'https://api.map.baidu.com/reverse_geocoding/v3/',
    data: {
      ak: settings.mapKey,
      output: 'json',
      coordtype: 'gcj02ll',
      ret_coordtype: 'gcj02ll',
      location: `${marker.latitude},${marker.longitude}`,
    },
    success: ({ data }) => {
      const { status, result } = (data ?? {}) as Named
      if (status !== 0 || !result?.location) return console.info('the map service names no place:', status)
      const { lat, lng } = result.location
      use({ ...marker, latitude: lat, longitude: lng, title: result.formatted_address })
    },
    fail: ({ errMsg }) => console.info('the map service names no place:', errMsg),
  })
}
