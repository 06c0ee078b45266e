import { askPermission, openAppSettings, type Permission } from '@/device'
import { askFirst } from './say'
import { $lang } from '@/locale'
import { showReason } from './frame'

const pictures = ['相册和存储权限', '用于选择您要上传的图片，以及把图片保存到相册'] as const
const reasons: Record<Permission, readonly [title: string, reason: string]> = {
  ACCESS_FINE_LOCATION: ['位置信息权限', '用于推荐您附近的球场、计算距离和导航'],
  CAMERA: ['相机权限', '用于拍摄头像、球局和要上传的图片'],
  READ_EXTERNAL_STORAGE: pictures,
  WRITE_EXTERNAL_STORAGE: pictures,
}

/** Goes on when the user may, at once where nobody has to be asked. While the system asks, the page says what for. */
export function withPermission(permission: Permission, allowed: () => void) {
  const hide = showReason(reasons[permission])
  askPermission(
    permission,
    () => {
      hide()
      allowed()
    },
    reason => {
      hide()
      if (reason === 'denied') offerSettings(permission)
    },
  )
}

/** The system doesn't ask a second time, so without this the button would do nothing for ever. */
function offerSettings(permission: Permission) {
  const [title, reason] = reasons[permission]
  askFirst($lang(reason), { title: $lang(title), confirmText: $lang('去设置') }, () => openAppSettings(() => {}))
}
