import type { MapMarker } from '@/components/app-map/map'
import { locateUser } from './locateUser'
import { settings } from '@/settings'
import { stored } from '@/stored'

interface Named {
  status: number
  result?: { location?: { lat: number; lng: number }; formatted_address?: string }
}

/** Asks the map service what stands at a point. Builds without its key, and failures, keep the marker as it is. */
export function namedMarker(marker: MapMarker, use: (marker: MapMarker) => void) {
  if (!settings.mapKey) return
  uni.request({
    url: 'https://api.map.baidu.com/reverse_geocoding/v3/',
    sslVerify: true,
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

interface Region {
  country: string
  province: string
  city: string
}

interface Divisions {
  result?: { ad_info?: { nation?: string; province?: string; city?: string } }
}

/**
 * Where a point is, which the phone also keeps from then on. Builds without the key of the service take the place that
 * the backend knows.
 */
export function regionAt(
  { latitude, longitude }: { latitude: number; longitude: number },
  use: (at: Region) => void,
  unknown: () => void,
) {
  const keep = (at: Region) => {
    stored.set('locationCountry', at.country)
    stored.set('locationProvince', at.province)
    stored.set('locationCity', at.city)
    use(at)
  }
  // Whatever is asked from now on is asked from there.
  stored.set('latitude', latitude)
  stored.set('longitude', longitude)
  if (!settings.regionKey) {
    return locateUser(
      city => use({ country: stored.get('locationCountry'), province: stored.get('locationProvince'), city }),
      unknown,
    )
  }
  uni.request({
    url: 'https://apis.map.qq.com/ws/geocoder/v1/',
    sslVerify: true,
    data: { location: `${latitude},${longitude}`, key: settings.regionKey },
    success: ({ data }) => {
      const { nation = '', province = '', city = '' } = (data as Divisions | null)?.result?.ad_info ?? {}
      if (province || city) keep({ country: nation, province, city })
      else unknown()
    },
    fail: ({ errMsg }) => {
      console.info('the map service names no region:', errMsg)
      unknown()
    },
  })
}
