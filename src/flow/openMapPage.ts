import { allowLocation, locate, openAppSettings, openPlace } from '@/device'
import { showToast } from './say'
import { openPage } from './openPage'

export interface Place {
  longitude?: number | string | null
  latitude?: number | string | null
  name?: string | null
  address?: string | null
}

/** Where a place lies; nobody is led anywhere without it. */
function pointOf({ longitude, latitude }: Place, unknown = '没有这个地点的位置') {
  const point = { longitude: Number(longitude), latitude: Number(latitude) }
  if (point.longitude && point.latitude) return point
  showToast(unknown)
}

/** Opens the system's map app at a place, as the backend describes it. */
export function showOnMap(place: Place, unknown?: string) {
  const point = pointOf(place, unknown)
  if (point) openPlace({ ...point, name: place.name ?? '', address: place.address ?? '' })
}

/** Opens the map page at a place. It shows the way from here, but needs no position for the place itself. */
export function openMapPage(place: Place) {
  const point = pointOf(place)
  if (!point) return
  openPage('/pages/courtorder/map/map', {
    organizationLongitude: point.longitude,
    organizationLatitude: point.latitude,
    name: place.name ?? '',
    address: place.address ?? '',
  })
}

export const noPosition = () => showToast('请授权手机定位')

/** For what needs the user's own position, since the way starts there: leads to the settings if he has refused it. */
export const withPosition = (found: () => void) =>
  locate('wgs84', found, reason => {
    if (reason === 'denied') askForPosition(() => locate('wgs84', found, noPosition))
    else noPosition()
  })

function askForPosition(allowed: () => void) {
  uni.showModal({
    title: '请求授权当前位置',
    content: '需要获取您的地理位置，请确认授权',
    success: ({ confirm }) => {
      if (!confirm) return showToast('拒绝授权')
      openAppSettings(() =>
        allowLocation(isAllowed => {
          if (!isAllowed) return showToast('授权失败')
          uni.showToast({ title: '授权成功', icon: 'success', duration: 1000 })
          allowed()
        }),
      )
    },
  })
}
