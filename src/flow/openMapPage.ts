import { allowLocation, locate, openAppSettings, openPlace } from '@/device'
import { showToast } from '@/globalData'
import { openPage } from './openPage'

export interface Place {
  longitude?: number | string | null
  latitude?: number | string | null
  name?: string | null
  address?: string | null
}

const unknownPlace = '没有这个地点的位置'

/** Opens the system's map app at a place, as the backend describes it. */
export function showOnMap({ longitude, latitude, name, address }: Place, unknown = unknownPlace) {
  const [east, north] = [Number(longitude), Number(latitude)]
  if (!east || !north) return showToast(unknown)
  openPlace({ longitude: east, latitude: north, name: name ?? '', address: address ?? '' })
}

export const noPosition = () => showToast('请授权手机定位')

/** For what needs the user's own position, since the way starts there: leads to the settings if he has refused it. */
export const withPosition = (found: () => void) =>
  locate('wgs84', found, reason => {
    if (reason === 'denied') askForPosition(() => locate('wgs84', found, noPosition))
    else noPosition()
  })

/** Opens the map page at a place. Without its coordinates that page would lead to another one. */
export function openMapPage({ longitude, latitude, name, address }: Place) {
  if (!Number(longitude) || !Number(latitude)) return showToast(unknownPlace)
  withPosition(() =>
    openPage('/pages/courtorder/map/map', {
      organizationLongitude: longitude!,
      organizationLatitude: latitude!,
      name: name ?? '',
      address: address ?? '',
    }),
  )
}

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
