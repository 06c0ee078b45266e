import { requestUserJsonAjax } from '@/component/common'
import { choosePictures } from '@/device'
import { ignore, whenOk } from '@/flow/answers'
import { upload } from '@/flow/upload'
import { showToast } from '@/globalData'
import type { Id } from '@/rules/ids'

/** Lets the user choose pictures and puts them into a group's album; `added` runs once if any has arrived. */
export function addPhotos(groupId: Id, added: () => void) {
  const add = (paths: string[]) => {
    let waiting = paths.length
    let arrived = 0
    const settle = () => {
      if (--waiting > 0) return
      uni.hideLoading()
      if (arrived < paths.length) showToast('添加失败')
      if (arrived > 0) added()
    }
    const keep = (showPic: string) => {
      const kept = whenOk(() => void arrived++, ignore)
      requestUserJsonAjax('user/centre/addGroupPhoto', { groupId: groupId ?? '', showPic }, kept, ignore, settle)
    }
    if (!waiting) return
    uni.showLoading({ title: '添加中', mask: true })
    upload('user', paths, keep, settle)
  }
  choosePictures({ count: 9 }, add, ignore)
}
