import type { NewsItem } from '@/backend/news'
import { requestSearchJsonAjax } from '@/component/common'
import { openVideoChannel } from '@/device'
import { settings } from '@/settings'
import { openPage } from './openPage'
import { topPage } from './pages'

/** Opens a post of the app's video channel; a view counts once it is open. */
export const openFeed = (id: number | string, feedId: string) =>
  openVideoChannel(
    { account: settings.videoChannel, feedId },
    () => requestSearchJsonAjax('search/news/detail', { id }),
    () => {},
  )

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

/** What cannot be read gives way to the start page, unless the user has left it by then. */
export function homeInstead(page: object) {
  if (topPage()?.$vm === page) openPage('/pages/index/index', {}, 'relaunch')
}
