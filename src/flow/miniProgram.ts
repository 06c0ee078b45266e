import { launchMiniProgram, shareCard } from '@/device'
import { askFirst, showToast } from '@/globalData'
import { settings } from '@/settings'

/** Shares a card that opens `path` in the platform's mini program to a WeChat chat. */
export function shareMiniProgram(imageUrl: string, title: string, path: string) {
  shareCard(
    { imageUrl, title, path, miniProgram: settings.miniProgram, webUrl: settings.miniProgramFallback },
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
