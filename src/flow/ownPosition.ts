import { locate, openAppSettings } from '@/device'
import { askFirst, showToast } from '@/flow/say'
import { stored } from '@/stored'

/** Why there is no position: a line to show, or "settings" when only the phone's settings help. */
export function locationProblem(message: string) {
  const problems: Record<string, string> = {
    'getLocation:fail auth deny': 'settings',
    'getLocation:fail wifi not enabled': '请开启Wi-Fi',
    'getLocation:fail:ERROR_NOCELL&WIFI_LOCATIONSWITCHOFF': '请开启手机定位信息',
  }
  return problems[message] ?? '请授权手机定位'
}

/** For lists that begin nearby: keeps the user's position, which goes with every request, or says why there is none. */
export const findPosition = (type: 'wgs84' | 'gcj02', found: () => void) =>
  locate(
    type,
    ({ latitude, longitude }) => {
      stored.set('latitude', latitude)
      stored.set('longitude', longitude)
      found()
    },
    (_reason, message) => {
      const problem = locationProblem(message)
      if (problem !== 'settings') return showToast(problem)
      askFirst('获取地理位置需要授权，请在设置中开启位置信息权限。', { title: '授权提示', confirmText: '去设置' }, () =>
        openAppSettings(() => {}),
      )
    },
  )
