import type { EquipEvaluation } from '@/backend/equip'
import { request } from '@/flow/request'
import { uploadsOf } from '@/components/evaluation-card/rules'
import { showToast } from './say'
import { isFilm } from '@/rules/webAddress'
import { $picture } from '@/settings'
import { stored } from '@/stored'
import { whenOk } from './answers'
import { turnAtOnce } from './mark'
import { routeText } from './openPage'

/** Likes an evaluation or takes the like back. */
export function likeEvaluation(owner: object, item: EquipEvaluation, changed?: () => void) {
  const likeNum = Number(item.isLike) > 0 ? 1 : 0
  const turn = () => {
    const isLiked = Number(item.isLike) > 0
    item.isLike = isLiked ? 0 : 1
    item.likeNum = (Number(item.likeNum) || 0) + (isLiked ? -1 : 1)
    changed?.()
  }
  turnAtOnce(owner, `like ${item.id}`, turn, (agreed, end) =>
    request('user/equip/updateEvaluationLikeNum', { id: item.id, likeNum }, whenOk(agreed), showToast, end),
  )
}

/** The card that leads others to an evaluation. */
export const evaluationCard = (item: EquipEvaluation | null | undefined) => ({
  title: item?.title ?? '',
  imageUrl: uploadsOf(item ?? {}).find(url => !isFilm(url)) ?? $picture('home/share-yq.png'),
  path: routeText('/packageScore/pages/guardian/home/content/info/index', {
    id: item?.id ?? '',
    fromUserId: stored.get('userId'),
  }),
})
