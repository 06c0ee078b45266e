import { request } from '@/flow/request'
import { choosePictures } from '@/device'
import { ignore, whenAll } from '@/flow/answers'
import { cover } from '@/flow/mask'
import { upload } from '@/flow/upload'
import { showToast } from '@/flow/say'

/** Lets the user choose pictures and puts them into a group's album; `added` runs after the last one. */
export function addPhotos(groupId: number | string, added: () => void) {
  const add = (paths: string[]) => {
    const uncover = cover('添加中')
    const settled = whenAll(paths.length, allWell => {
      uncover()
      if (!allWell) showToast('添加失败')
      added()
    })
    upload(
      'user',
      paths,
      showPic => request('user/centre/addGroupPhoto', { groupId, showPic }, ignore, ignore, settled),
      () => settled(),
    )
  }
  choosePictures({ count: 9 }, add, ignore)
}
