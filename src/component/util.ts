import { launchMiniProgram, shareCard } from '@/device'
import { SureModal, showToast } from '@/globalData'
import { localDate, twoDigits } from '@/rules/days'
import { settings } from '@/settings'

export { beforeAt } from '@/rules/dateLabel'

const day = (date: Date, separator: string) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join(separator)
const time = (date: Date, ...more: number[]) => [date.getHours(), date.getMinutes(), ...more].map(twoDigits).join(':')

/** yyyy-MM-dd HH:mm */
export const formatTime = (date: Date) => `${day(date, '-')} ${time(date)}`
/** yyyy/MM/dd HH:mm:ss */
export const formatTime2 = (date: Date) => `${day(date, '/')} ${time(date, date.getSeconds())}`
/** yyyy-MM-dd HH:mm:ss */
export const formatTime3 = (date: Date) => `${day(date, '-')} ${time(date, date.getSeconds())}`

/** Whole seconds between a time and now, in either direction. */
export const humandate = (text: string, now = Date.now()) =>
  Math.abs(Math.round(now / 1000) - Math.floor(localDate(text).getTime() / 1000))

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
  uni.showModal({
    title: '确认跳转',
    content: '即将打开微信小程序，是否继续？',
    success: ({ confirm }) => {
      if (!confirm) return
      launchMiniProgram(
        { id, path },
        () => {},
        reason => (reason === 'missing' ? SureModal('提示', '请安装或更新微信') : showToast('跳转失败', 1500)),
      )
    },
  })
}
