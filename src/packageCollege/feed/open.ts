import type { CollegeArticle, CollegeClass } from '@/backend/college'
import { request } from '@/flow/request'
import { whenOk } from '@/flow/answers'
import { turnAtOnce } from '@/flow/mark'
import { loadSingle, type Single } from '@/flow/load'
import { openPage, routeText } from '@/flow/openPage'
import type { Address } from '@/routes'
import { showToast } from '@/flow/say'
import type { Id } from '@/rules/ids'
import { $picture } from '@/settings'
import { stored } from '@/stored'
import { kindOf, picturesOf } from './rules'

export function openCollege(id: Id | null | undefined) {
  if (id) openPage('/packageCollege/pages/college/detail/index', { id })
}

/** A series of lessons, or a single class. */
export function openClass({ id, type }: Pick<CollegeClass, 'id' | 'type'>) {
  if (type === 1) openPage('/packageCollege/pages/course/index/index', { id })
  else openPage('/packageCollege/pages/course/detail/index', { id })
}

/** Likes what a college has published, or takes that back. */
export function toggleLike(owner: object, item: CollegeArticle) {
  const path = item.isLike ? 'search/college/deleteArticleLike' : 'search/college/addArticleLike'
  const turn = () => {
    item.likeNum = Math.max(0, Number(item.likeNum ?? 0) + (item.isLike ? -1 : 1))
    item.isLike = !item.isLike
  }
  turnAtOnce(owner, `like ${item.id}`, turn, (agreed, end) =>
    request(path, { id: item.id }, whenOk(agreed), showToast, end),
  )
}

export function loadItem(item: Single<CollegeArticle>, id: string, arrived?: (item: CollegeArticle) => void) {
  loadSingle(item, (...then) => request('search/college/getCollegeArticleInfo', { id }, ...then), arrived)
}

const moment = '/packageCollege/pages/realTime/details/index'
const sharedPages = {
  article: '/packageCollege/pages/article/detail/index',
  film: '/packageCollege/pages/video/detail/index',
  moment,
  '': moment,
} as const

/** The card of something that is shared out of a feed. */
export const feedCard = (item: CollegeArticle) => ({
  ...itemCard(item, sharedPages[kindOf(item)], [...picturesOf(item), ...picturesOf(item, true)]),
  title: item.title ?? '',
})

/** The card that leads others to something that a college has published. */
export const itemCard = (item: CollegeArticle, page: Address, pictures: string[]) => ({
  title: [item.title, 'Tellmoor高球联盟'].filter(Boolean).join('-'),
  path: routeText(page, { id: item.id, fromUserId: stored.get('userId') }),
  imageUrl: pictures[0] ?? $picture('de_20210709112913.png'),
})
