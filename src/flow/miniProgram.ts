import { launchMiniProgram, shareCard } from '@/device'
import { askFirst, showToast } from '@/flow/say'
import { settings } from '@/settings'

/** WeChat refuses a card without one. */
const anyPicture = '/static/imgs/setMealShare.jpg'

/** Shares a card that opens `path` in the platform's mini program to a WeChat chat. */
export function shareMiniProgram(picture: string, title: string, path: string) {
  const { miniProgram, miniProgramFallback: webUrl } = settings
  shareCard(
    { imageUrl: picture || anyPicture, title, path, miniProgram, webUrl },
    () => uni.showToast({ title: '分享成功', icon: 'success' }),
    () => showToast('分享失败', 1500),
  )
}

/** Asks, then opens another WeChat mini program. */
export function jumpMiniProgram(id: string, path = 'pages/index/tabbar') {
  askFirst('即将打开微信小程序，是否继续？', { title: '确认跳转' }, () =>
    launchMiniProgram(
      { id, path },
      () => {},
      reason => (reason === 'missing' ? showToast('请安装或更新微信') : showToast('跳转失败', 1500)),
    ),
  )
}
