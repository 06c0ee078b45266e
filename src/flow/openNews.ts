import type { NewsItem } from '@/backend/news'
import { request } from '@/flow/request'
import { openVideoChannel } from '@/device'
import { showToast } from './say'
import { settings } from '@/settings'
import { ignore } from './answers'
import { openPage } from './openPage'
import { topPage } from './pages'

/** Opens a post of the app's video channel. Where nothing can open it, it says where the channel is. */
export const openPost = (feedId: string, opened: () => void = ignore) =>
  openVideoChannel({ account: settings.videoChannel, feedId }, opened, reason => {
    if (reason === 'missing') showToast('请到微信视频号搜索“Tellmoor高球联盟”', 2000)
  })

/** The same for a piece of news: a view counts once it is open. */
export const openFeed = (id: number | string, feedId: string) =>
  openPost(feedId, () => request('search/news/detail', { id }))

/**
 * Opens a piece of news by its type. Videos that are posts of the video channel open there with `feeds` "channel"; some
 * lists show them in the app like all others.
 */
export function openNews({ id, type, url }: Pick<NewsItem, 'id' | 'type' | 'url'>, feeds: 'app' | 'channel' = 'app') {
  const kind = Number(type)
  if (kind === 1) openPage('/pages/web/web', { id })
  else if (kind === 2) openPage('/packageOther/pages/news/fwb', { id })
  else if (kind === 3 && feeds === 'channel' && !url?.includes('.mp4')) openFeed(id, url ?? '')
  else if (kind === 3) openPage('/packageOther/pages/advertisement/videodetail/videodetail', { id })
}

/**
 * What cannot be read gives way to the start page, unless the user has left it by then. Whoever has to log in first
 * stays for that.
 */
export function homeInstead(page: object, code?: number) {
  if (code !== 601 && topPage()?.$vm === page) openPage('/pages/index/index', {}, 'relaunch')
}
